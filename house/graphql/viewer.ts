import type { Client } from '../store/types';
import type { Context } from './endpoint';

/** The client behind a request that makes no sense without one. */
export function clientOf({ viewer }: Context): Client {
  if (!viewer) throw new Error('You must be signed in');
  return viewer;
}
