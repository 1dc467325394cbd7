import { exportApp, root } from './project';

const { code, output } = await exportApp(['web', 'ios', 'android'], `${root}dist/release`);
console.log(output.trim());
process.exit(code);
