import { spawn, type SpawnOptions } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));
export const webApp = join(root, 'dist/web');

type Finished = { code: number; output: string };

/** Runs a command of the project's own packages and collects what it prints. */
export function run(
  command: string,
  args: string[],
  options: SpawnOptions = {},
): Promise<Finished> {
  return new Promise((resolve) => {
    const child = spawn(join(root, 'node_modules/.bin', command), args, {
      cwd: root,
      stdio: ['ignore', 'pipe', 'pipe'],
      ...options,
    });
    let output = '';
    child.stdout?.on('data', (text) => (output += text));
    child.stderr?.on('data', (text) => (output += text));
    child.on('error', (error) => resolve({ code: 1, output: `${output}${error.message}` }));
    child.on('close', (code) => resolve({ code: code ?? 1, output }));
  });
}

type Platform = 'web' | 'ios' | 'android';

/** Runs the bundler as for a release. */
export const runExpo = (args: string[]): Promise<Finished> =>
  run('expo', args, {
    env: { ...process.env, EXPO_OFFLINE: '1', CI: '1', NODE_ENV: 'production' },
  });

export async function exportApp(platforms: Platform[], folder: string): Promise<Finished> {
  const chosen = platforms.flatMap((platform) => ['-p', platform]);
  const finished = await runExpo(['export', ...chosen, '--output-dir', folder]);
  if (finished.code === 0 && platforms.includes('web')) nameFiles(folder);
  return finished;
}

/** Only now have the files the names by which the page fetches some beforehand. */
function nameFiles(folder: string): void {
  const page = join(folder, 'index.html');
  const files = readdirSync(folder, { recursive: true }) as string[];
  const text = readFileSync(page, 'utf8').replace(/%([\w*-]+\.\w+)%/g, (_, pattern: string) => {
    const wanted = new RegExp(`/${pattern.replaceAll('.', '\\.').replaceAll('*', '[^/]*')}$`);
    const named = files.filter((file) => wanted.test(file));
    if (named.length === 0) throw new Error(`The export has no ${pattern}, which its page needs.`);
    return named.map((file) => `/${file}`).join(' ');
  });
  writeFileSync(page, text);
}

/** Exports the app for the browser, unless the last export was made from the same files. */
export async function exportWebApp(): Promise<void> {
  const stamp = join(webApp, '.made-from');
  const sources = fingerprint([
    'src',
    'assets',
    'public',
    'app.json',
    'babel.config.cjs',
    'metro.config.cjs',
    'package-lock.json',
    '.env.local',
  ]);
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === sources) return;
  console.log('Preparing the app…');
  const { code, output } = await exportApp(['web'], webApp);
  if (code !== 0) throw new Error(`The app could not be exported.\n${output}`);
  writeFileSync(stamp, sources);
}

/** Of files, and of the variables that a build takes. */
function fingerprint(paths: string[]): string {
  const hash = createHash('sha256');
  const variables = Object.entries(process.env).filter(([name]) => /^EXPO_PUBLIC_/.test(name));
  hash.update(JSON.stringify(variables.sort()));
  const add = (path: string) => {
    const full = join(root, path);
    if (!existsSync(full)) return;
    if (statSync(full).isDirectory()) {
      for (const name of readdirSync(full).sort()) add(join(path, name));
    } else if (!/\.test\.tsx?$/.test(path)) {
      hash.update(path).update(readFileSync(full));
    }
  };
  paths.forEach(add);
  return hash.digest('hex');
}
