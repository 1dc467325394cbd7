import { isServerError, neverCame } from './pageSilence';

/** What browsers ask of the house themselves for the pages in their frames, which tell too little. */

/** The code of iOS for an address that is no page. */
const unsupported = -1002;

const parse = (url: string) => new URL(url, window.location.href);

export const isOwnOrigin = (url: string): boolean => parse(url).origin === window.location.origin;

/**
 * The code with which a page would fail. Of a frame nobody learns it: Safari keeps the status to
 * itself, and where nothing can be reached, most browsers are silent. Of other sites nothing can be
 * told. Headers go with this request alone: the house answers it with a cookie that stands for them.
 */
export async function findTrouble(
  url: string,
  request: { headers?: Record<string, string>; signal: AbortSignal },
): Promise<number | undefined> {
  // Scripts in an address would run as the app's own.
  if (!/^https?:$/.test(parse(url).protocol)) return unsupported;
  if (!isOwnOrigin(url)) return undefined;
  try {
    // A redirect may lead to another site, which would not answer.
    const { status, body } = await fetch(url, { ...request, redirect: 'manual' });
    void body?.cancel();
    return isServerError(status) ? status : undefined;
  } catch {
    return neverCame;
  }
}

export type SentForm = { url: string; isPost: boolean; body: URLSearchParams | FormData };

/** What a form sends, as the browser would send it. */
export function readForm({ target, submitter }: SubmitEvent): SentForm {
  const form = target as HTMLFormElement;
  // Asked for by attribute: a field of the same name hides the form's own property.
  const said = (name: string) =>
    submitter?.getAttribute(`form${name}`) ?? form.getAttribute(name) ?? '';
  const url = new URL(said('action') || form.baseURI, form.baseURI);
  const fields = new FormData(form, submitter);
  const texts = new URLSearchParams(
    [...fields].map(([name, value]) => [name, typeof value === 'string' ? value : value.name]),
  );
  const isPost = said('method').toLowerCase() === 'post';
  if (!isPost) url.search = texts.toString();
  const body = said('enctype') === 'multipart/form-data' ? fields : texts;
  return { url: url.href, isPost, body };
}
