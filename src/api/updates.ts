import { envelope, integer, optional, text, type Codec } from './codec';

/** The branch list is written by hand: what is no text counts as absent. */
const perhapsText: Codec<string | undefined> & { optional: true } = {
  ...optional(text),
  decode: (json) => (typeof json === 'string' ? json : undefined),
};

/** One entry of the list of over-the-air update branches. */
export const gitBranchDecoder = envelope({
  branch: text,
  ios: perhapsText,
  android: perhapsText,
  version: text,
  date: integer,
});

/** The notice that a newer build of the app is in the app store. */
export type BinaryUpdate = { updateAppVersion: boolean; appVersion: string };
