type Optional = string | null | undefined;

/** A missing or empty text comes back as it is. */
const onText =
  (change: (text: string) => string) =>
  <Text extends Optional>(text: Text): Text extends string ? string : Text =>
    (text ? change(text) : text) as Text extends string ? string : Text;

export const capitalizeFirstLetter = onText((text) =>
  text.trim() ? text.charAt(0).toUpperCase() + text.slice(1) : '',
);

export const capitalizeEachWord = onText((text) =>
  text.replace(/\w\S*/g, (word) => word.charAt(0).toUpperCase() + word.slice(1).toLowerCase()),
);

/** States and types as the house's API writes them, from services that write them in capitals. */
export const capitalizeOnlyFirstLetter = (text = ''): string =>
  capitalizeFirstLetter(text.toLowerCase());

export const parseTitle = (text: Optional): string =>
  text ? `${capitalizeOnlyFirstLetter(text)} ` : '';

export const textToUpperCase = onText((text) => text.toUpperCase());

/**
 * Dates, places, collections and the sale room's labels leave accented letters as they are. All other
 * texts in capitals take `toUpperCase`.
 */
export const toCapitals = (text: string): string =>
  text.replace(/[a-z]+/g, (letters) => letters.toUpperCase());

export const removeHtmlTags = onText((text) =>
  text
    .replace(/<\/?[^>]+(>|$)/g, '')
    .replaceAll('&nbsp;', ' ')
    .replaceAll('&amp;', '&')
    .replaceAll('&quot;', '"'),
);

/** Whether a text holds something that looks like a tag. */
export const validHTML = (text: Optional): boolean => /<[A-Za-z][\s\S]*>/.test(text ?? '');

export const removeNewLineFromString = onText((text) => text.replace(/[\r\n]/g, ''));

export const removeBreaksAndNonBreakingSpaces = onText((text) =>
  text.replace(/[\r\n\u2028]/g, '').replace(/&nbsp;|<br>/g, ' '),
);

export const replaceImageTextForParagraphList = onText((text) =>
  removeBreaksAndNonBreakingSpaces(text)
    .replace('<img', '<img class="article-paragraph-image"')
    .replaceAll('text-align: center', 'text-align: left'),
);

export function removeLastChar(text: string, character: string): string {
  let end = text.length;
  while (character && text.endsWith(character, end) && end > 0) end -= character.length;
  return text.slice(0, end);
}

export const trimStringEndingWithHtml = onText((text) => text.replace(/.html$/, ''));

export const removeUrlPrefix = onText((text) => text.replace(/^(\w+:)?\/\//, ''));

export const isNotAlphanumericOrSpace = (text: Optional): boolean =>
  /[^A-Za-z0-9\s]/.test(text ?? '');

export const filterUndefinedAndEmptyStringsFromList = (
  texts: readonly (string | undefined)[],
): string[] => texts.filter((text): text is string => Boolean(text?.trim()));
