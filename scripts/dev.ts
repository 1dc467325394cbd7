// The app with hot reload: in the browser through the house, on a phone through Expo Go.
import { spawn } from 'node:child_process';
import { join } from 'node:path';
import { root } from './project';

const metro = '8081';
process.env.HOST ??= '0.0.0.0';
process.env.HOUSE_APP ??= `http://localhost:${metro}`;
await import('../house/main');

const server = spawn(join(root, 'node_modules/.bin/expo'), ['start', '--port', metro], {
  cwd: root,
  stdio: 'inherit',
});
server.on('exit', (code) => process.exit(code ?? 0));
