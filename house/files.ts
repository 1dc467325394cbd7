import { join } from 'node:path';

/** A file of the project. npm starts every script in the project's own folder. */
export const projectFile = (...path: string[]) => join(process.cwd(), ...path);
