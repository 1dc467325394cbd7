import { readFile } from 'node:fs/promises';
import { projectFile } from '../files';
import { notFound, type Handler } from '../http';

/** What the app's builds are given to show that they may play films. */
const token = 'house';

/** A lot's film, or the part of it that a player asks for. */
export const film: Handler = async ({ request, url, params }) => {
  if (url.searchParams.get('bcov_auth') !== token) return new Response('No', { status: 403 });
  if (!/^\w+$/.test(params.id ?? '')) return notFound();
  const file = await readFile(projectFile('house/films', `${params.id}.mp4`)).catch(
    () => undefined,
  );
  if (!file) return notFound();

  const headers = { 'content-type': 'video/mp4', 'accept-ranges': 'bytes' };
  const range = /^bytes=(\d+)-(\d*)$/.exec(request.headers.get('range') ?? '');
  if (!range) return new Response(new Uint8Array(file), { headers });
  const start = Number(range[1]);
  const end = Math.min(file.length - 1, range[2] ? Number(range[2]) : Infinity);
  if (start > end) return new Response(null, { status: 416 });
  return new Response(new Uint8Array(file.subarray(start, end + 1)), {
    status: 206,
    headers: { ...headers, 'content-range': `bytes ${start}-${end}/${file.length}` },
  });
};
