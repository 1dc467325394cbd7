import type { ProductInteractionType } from '@/analytics/labels';
import { productInteractionType as press } from '@/analytics/labels';
import { CSS_CLASSES } from '@/core/vocabulary/appConstants';
import { StringConstants } from '@/localisation/stringConstants';
import { textsOf } from '@/localisation/translations';
import { capitalizeFirstLetter, filterUndefinedAndEmptyStringsFromList } from '@/utils';

const texts = textsOf('LotCollapsible_Utils');

type Texts<Name extends string> = Partial<Record<Name, string>>;

/** A text as the house keeps it, plain or HTML, as one paragraph of HTML. */
export function readyStringForWebView(text: string): string {
  const html = text.replace(/\r\n|\r|\n/g, '<br>');
  return html.startsWith('<p>') ? html : `<p>${html}</p>`;
}

const inCatalogue = (paragraphs: (string | undefined)[], separator: string) =>
  `<div class="${CSS_CLASSES.webviewCataloguing}">${filterUndefinedAndEmptyStringsFromList(
    paragraphs,
  )
    .map(readyStringForWebView)
    .join(separator)}</div>`;

/** What a lot is, in the order in which a catalogue tells it. */
const fragments = [
  'signedDate',
  'description',
  'yearRange',
  'objectDate',
  'medium',
  'country',
  'dimensions',
  'circa',
  'executed',
] as const;

type DescribedLot = Texts<(typeof fragments)[number]>;

export const hasDescription = (lot: DescribedLot): boolean =>
  fragments.some((name) => lot[name]?.trim());

export const getDescription = (lot: DescribedLot): string =>
  inCatalogue(
    fragments.map((name) => lot[name]),
    ' ',
  );

export const getConditionReportInfo = (
  report: string | undefined,
  disclaimer: string | undefined,
  disclaimers: readonly { content: string }[] = [],
): string =>
  inCatalogue([report, disclaimer, ...disclaimers.map(({ content }) => content)], '<br>');

type CatalogueSection = { title: string; html: string; press: ProductInteractionType };

const sections = [
  ['saleroomNotice', StringConstants.saleroomNotice, press.ClickSaleroomNotice],
  ['provenance', texts.provenance_string, press.ClickProvenance],
  ['exhibited', texts.exhibited_string, press.ClickExhibited],
  ['literature', texts.literature_string, press.ClickLiterature],
  ['catalogueNote', texts.catalogueNote_string, press.ClickCatalogueNote],
  ['signatureDetails', texts.signatureDetails_string, press.ClickSignatureDetails],
] as const;

/** The sections of the catalogue that have something to say about a lot. */
export const getCatalogueSections = (
  lot: Texts<(typeof sections)[number][0]>,
): CatalogueSection[] =>
  sections.flatMap(([name, title, kind]) => {
    const text = lot[name];
    return text
      ? { title: title(), html: readyStringForWebView(capitalizeFirstLetter(text)), press: kind }
      : [];
  });
