// Everything that a change must pass, in parallel. The last line counts the tests.
import { existsSync, readFileSync, rmSync } from 'node:fs';
import { findChromium } from './chromium';
import { exportApp, exportWebApp, root, run } from './project';
import { ensureWebKit } from './webkit';

type Outcome = {
  code: number;
  /** Shown when the step fails. */
  output: string;
  /** Shown always. */
  remarks?: string;
  passed?: number;
  failed?: number;
};
type Step = { name: string; run: () => Promise<Outcome> };

const counts = (text: string, before: string) => {
  const match = new RegExp(`${before}(\\d+) passed, (\\d+) failed`).exec(text);
  return { passed: Number(match?.[1] ?? 0), failed: Number(match?.[2] ?? 0) };
};

const checks: Step[] = [
  { name: 'format', run: () => run('prettier', ['--check', '.']) },
  { name: 'lint', run: () => run('eslint', ['.', '--max-warnings', '0']) },
  { name: 'import rules', run: () => run('depcruise', ['src', 'house']) },
  { name: 'types', run: () => run('tsc', []) },
  {
    name: 'unit tests',
    run: async () => {
      const report = `${root}dist/unit-tests.json`;
      const jest = ['--ci', '--maxWorkers=4', '--json', `--outputFile=${report}`];
      rmSync(report, { force: true });
      const outcome = await run('jest', jest);
      if (!existsSync(report)) return { ...outcome, code: 1 };
      const { numPassedTests, numFailedTests } = JSON.parse(readFileSync(report, 'utf8'));
      return { ...outcome, passed: numPassedTests, failed: numFailedTests };
    },
  },
  { name: 'phone bundles', run: () => exportApp(['ios', 'android'], `${root}dist/phones`) },
  {
    name: 'web app',
    run: async () => {
      await exportWebApp();
      return { code: 0, output: '' };
    },
  },
];

/** People wait for pages, not the other way round: journeys get the machine to themselves. */
const journeys: Step = {
  name: 'browser journeys',
  run: async () => {
    const outcome = await run('tsx', ['e2e/run.ts']);
    const [remarks] = /^At the second try[^]*/m.exec(outcome.output) ?? [];
    return { ...outcome, remarks, ...counts(outcome.output, 'Journeys: ') };
  },
};

findChromium();
ensureWebKit();
const total = { passed: 0, failed: 0 };
async function take(step: Step) {
  const start = Date.now();
  const outcome: Outcome = await step.run().catch((error: unknown) => ({
    code: 1,
    output: error instanceof Error ? (error.stack ?? error.message) : String(error),
    passed: 0,
    failed: 0,
  }));
  const counted = outcome.passed !== undefined;
  total.passed += outcome.passed ?? 0;
  // A step without tests of its own counts as one failure, so that the last line tells the truth.
  total.failed += Math.max(outcome.failed ?? 0, outcome.code === 0 ? 0 : 1);
  const seconds = ((Date.now() - start) / 1000).toFixed(0);
  const detail = counted ? `, ${outcome.passed} passed, ${outcome.failed} failed` : '';
  console.log(`${outcome.code === 0 ? '✓' : '✗'} ${step.name} (${seconds} s${detail})`);
  const details = outcome.code === 0 ? outcome.remarks : outcome.output;
  if (details) console.log(details.trim());
}

await Promise.all(checks.map(take));
await take(journeys);
console.log(`${total.passed} passed, ${total.failed} failed`);
process.exit(total.failed > 0 ? 1 : 0);
