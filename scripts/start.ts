import { exportWebApp } from './project';

await exportWebApp();
await import('../house/main');
