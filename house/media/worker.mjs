import { setPriority } from 'node:os';
import { register } from 'tsx/esm/api';

// Auctions go first. Only Linux knows a priority for a single thread.
if (process.platform === 'linux') setPriority(10);

// Threads begin without the compiler that the house itself is started with.
register();
export const { drawPicture } = await import('./draw.ts');
