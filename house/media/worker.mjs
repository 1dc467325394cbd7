// Threads begin without the compiler that the house itself is started with.
import { register } from 'tsx/esm/api';

register();
export const { drawPicture } = await import('./draw.ts');
