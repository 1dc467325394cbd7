import { createHash } from 'node:crypto';
import { readdir, readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import { notFound, routes, type Handler } from '../http';

const isOlder = (version: string, than: string) =>
  version.localeCompare(than, 'en', { numeric: true }) < 0;

/** The exported app's scripts, one behind the other; nothing before the first export. */
async function readScript(app: string): Promise<Buffer | undefined> {
  const folder = join(app, '_expo/static/js/web');
  const names = await readdir(folder).catch((): string[] => []);
  const scripts = names.filter((name) => name.endsWith('.js')).sort();
  if (scripts.length === 0) return undefined;
  return Buffer.concat(await Promise.all(scripts.map((name) => readFile(join(folder, name)))));
}

const hashOf = (script: Buffer) => createHash('sha256').update(script).digest('hex');

const slices = 30;

/** Takes a few seconds, as over a phone's line, so that its progress can be seen. */
function slowly(bytes: Buffer): ReadableStream<Uint8Array> {
  const length = Math.ceil(bytes.length / slices);
  let sent = 0;
  return new ReadableStream({
    async pull(controller) {
      await pause(100);
      controller.enqueue(bytes.subarray(sent, (sent += length)));
      if (sent >= bytes.length) controller.close();
    },
  });
}

/** New versions of the app's script. What is handed out is the script of the app that is exported. */
export function updates(app: string): Handler {
  return routes({
    'GET /check': async ({ house, url: { searchParams } }) => {
      const asked = (name: string) => searchParams.get(name) ?? '';
      house.releases.noteRunning(asked('deploymentKey'), asked('label'));
      const release = house.releases.latest(asked('deploymentKey'));
      const isNews =
        release &&
        release.label !== asked('label') &&
        !isOlder(release.appVersion, asked('appVersion'));
      if (!isNews) return Response.json(null);
      const script = await readScript(app);
      if (!script) return new Response('No app has been exported yet', { status: 503 });
      const packageHash = hashOf(script);
      return Response.json({
        ...release,
        description: `Commit ${packageHash.slice(0, 40)}`,
        isMandatory: false,
        packageHash,
        packageSize: script.length,
      });
    },
    'GET /packages/:hash': async ({ params }) => {
      const script = await readScript(app);
      if (!script || hashOf(script) !== params.hash) return notFound();
      const headers = {
        'content-type': 'application/octet-stream',
        'content-length': String(script.length),
      };
      return new Response(slowly(script), { headers });
    },
  });
}

/** Branches of the app's script, for the developers' switch. */
export const branches: Handler = ({ house }) =>
  Response.json(house.releases.branches(house.store.now()));
