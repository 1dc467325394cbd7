import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';

import { projectFile } from '../files';

/** Where sign-ins outlast a restart of the house, as JSON text. */
export type Keep = { read: () => string | undefined; write: (text: string) => void };

export const noKeep: Keep = { read: () => undefined, write: () => undefined };

/** What was kept; nothing when the text is damaged: clients then sign in again. */
export function readKept<Kept>({ read }: Keep): Partial<Kept> {
  try {
    return JSON.parse(read() ?? '{}') as Partial<Kept>;
  } catch {
    return {};
  }
}

/** Each port has its own house. */
export const keepFile = (port: number) =>
  projectFile('node_modules/.cache', `house-sign-ins-${port}.json`);

/** A file that only its owner can read. */
export function fileKeep(port: number): Keep {
  const file = keepFile(port);
  return {
    read: () => {
      try {
        return readFileSync(file, 'utf8');
      } catch {
        return undefined;
      }
    },
    write: (text) => {
      mkdirSync(dirname(file), { recursive: true });
      writeFileSync(file, text, { mode: 0o600 });
    },
  };
}
