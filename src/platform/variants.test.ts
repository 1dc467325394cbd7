import { readdirSync } from 'node:fs';
import { join } from 'node:path';

test('the bundler finds every browser variant: it ends as the file for phones does', () => {
  const files = readdirSync(join(__dirname, '..'), { recursive: true }).map(String);
  const variants = files.filter((file) => file.includes('.web.'));
  expect(variants).not.toEqual([]);
  expect(variants.filter((file) => !files.includes(file.replace('.web.', '.')))).toEqual([]);
});
