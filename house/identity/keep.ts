import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';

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

/** A file that only its owner can read; each port has its own house. */
export function fileKeep(port: number): Keep {
  const folder = projectFile('node_modules/.cache');
  const file = `${folder}/house-sign-ins-${port}.json`;
  return {
    read: () => {
      try {
        return readFileSync(file, 'utf8');
      } catch {
        return undefined;
      }
    },
    write: (text) => {
      mkdirSync(folder, { recursive: true });
      writeFileSync(file, text, { mode: 0o600 });
    },
  };
}
