import type { Entry } from './collector';
import { forOwnMachine, readBody, routes, type Handler } from '../http';

const streamOf = (path: string) => path.replace(/^\/|\/$/g, '') || 'events';

const receive: Handler = async ({ house, request, path }) => {
  const body = await readBody(request);
  const entries = (Array.isArray(body) ? body : [body]).filter(
    (entry): entry is Entry => typeof entry === 'object' && entry !== null,
  );
  house.collector.add(streamOf(path), entries);
  return new Response(null, { status: 204 });
};

const read: Handler = ({ house, path }) => Response.json(house.collector.list(streamOf(path)));

export const collector = routes({ 'POST /*': receive, 'GET /*': forOwnMachine(read) });
