/** Text that is HTML already. Everything else is escaped when it is put into a page. */
export class Html {
  constructor(readonly text: string) {}
}

type Part = Html | string | number | false | null | undefined | readonly Part[];

const entities: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
};

function render(part: Part): string {
  if (part instanceof Html) return part.text;
  if (part === false || part === undefined || part === null) return '';
  if (typeof part === 'object') return part.map(render).join('');
  return String(part).replace(/[&<>"']/g, (char) => entities[char]!);
}

export const html = (texts: TemplateStringsArray, ...parts: Part[]): Html =>
  new Html(String.raw({ raw: texts }, ...parts.map(render)));

type PageOptions = {
  title: string;
  language?: string;
  /** "narrow" for a form, "wide" for tables. */
  width?: 'narrow' | 'wide';
  status?: number;
  headers?: HeadersInit;
};

/** A page of the house, in its own hand. */
export function page(body: Html, options: PageOptions): Response {
  const { title, language = 'en', width = '', status, headers } = options;
  const text = html`<!doctype html>
    <html lang="${language}">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <title>${title} | Quorlen’s</title>
        <link rel="icon" href="data:," />
        <link rel="stylesheet" href="/media/house.css" />
      </head>
      <body class="${width}">
        ${body}
      </body>
    </html>`.text;
  const all = new Headers(headers);
  all.set('content-type', 'text/html; charset=utf-8');
  all.set('cache-control', 'no-store');
  return new Response(text, { status, headers: all });
}

export function readCookie(request: Request, name: string): string | undefined {
  const cookies = request.headers.get('cookie')?.split(/; */) ?? [];
  return cookies.find((cookie) => cookie.startsWith(`${name}=`))?.slice(name.length + 1);
}
