// Runs every measurement in bench/. Each value is a ratio to something measured in the same run.
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { Measurement } from '../bench/measurement';
import { root } from './project';

const wanted = process.argv[2] ?? '';
const files = readdirSync(join(root, 'bench')).filter(
  (name) => name.endsWith('.bench.ts') && name.includes(wanted),
);

for (const file of files) {
  const { run }: { run: () => Promise<Measurement[]> } = await import(
    pathToFileURL(join(root, 'bench', file)).href
  );
  for (const { name, value, unit, ratioTo, aim } of await run()) {
    console.log(`${name}: ${value.toFixed(2)} ${unit} (to ${ratioTo}${aim ? `; aim ${aim}` : ''})`);
  }
}
process.exit(0);
