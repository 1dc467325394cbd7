import { createHash } from 'node:crypto';
import { mkdirSync, mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createHouse } from '../house';
import { answer } from '../server';
import { services } from '../services';
import { updates } from './service';

const own = 'QuorlensAppOwnDeployment00000001';

test('a deployment tells what a build lacks, and hands out the app’s own script', async () => {
  const app = mkdtempSync(join(tmpdir(), 'app-'));
  const house = createHouse();
  const withUpdates = { ...services, handlers: { updates: updates(app) } };
  const ask = (path: string) =>
    answer(house, withUpdates, new Request(`http://localhost:8080/updates/${path}`));
  const check = async (deploymentKey: string, label = '', appVersion = '1.0.0') =>
    (await ask(`check?${new URLSearchParams({ deploymentKey, label, appVersion })}`)).json();

  expect(await check(own)).toBeNull();
  house.releases.offer('1.0.0');
  expect((await ask(`check?deploymentKey=${own}`)).status).toBe(503);

  const scripts = join(app, '_expo/static/js/web');
  mkdirSync(scripts, { recursive: true });
  for (const name of ['a.js', 'b.js', 'b.js.map']) writeFileSync(join(scripts, name), name);
  const update = (await check(own)) as { packageHash: string };
  expect(update).toMatchObject({ label: 'v1', appVersion: '1.0.0', packageSize: 8 });
  expect(await check(own, 'v1')).toBeNull();
  expect(await check(own, '', '1.10.0')).toBeNull();
  house.releases.offer('2.0.0');
  expect(await check(own, 'v1')).toMatchObject({ label: 'v2', appVersion: '2.0.0' });

  // A house that has closed meanwhile has forgotten its releases; the app has not.
  await check(own, 'v7');
  expect(house.releases.offer()).toMatchObject({ label: 'v8' });

  const script = Buffer.from(await (await ask(`packages/${update.packageHash}`)).arrayBuffer());
  expect(createHash('sha256').update(script).digest('hex')).toBe(update.packageHash);

  const branches = house.releases.branches(Date.now());
  for (const { ios, android, version } of branches) {
    const key = ios ?? android!;
    expect(await check(key, '', version)).toMatchObject({ label: 'v1', appVersion: version });
  }
});
