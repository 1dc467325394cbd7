import { readFile } from 'node:fs/promises';
import { transformAsync } from '@babel/core';
import { build, type Plugin } from 'esbuild';
import { AuctionQuery } from '@/api/auction';
import { openTestHouse } from '../house/fixture';
import { openBrowser } from '../scripts/chromium';
import { root } from '../scripts/project';
import { median, type Measurement } from './measurement';
import type { measures } from './salePage';

/** The house's sale of two thousand lots. */
const auctionId = 'l10415';

const time = (work: () => unknown) => {
  const start = performance.now();
  work();
  return performance.now() - start;
};

async function askForSale(): Promise<string> {
  const { data } = await openTestHouse().query('customer', AuctionQuery.query, {
    auctionId,
  });
  return JSON.stringify(data);
}

function measureDecoding(answer: string): Measurement {
  const json: unknown = JSON.parse(answer);
  const runs = Array.from({ length: 40 }, () => [
    time(() => JSON.parse(answer)),
    time(() => AuctionQuery.parse(json)),
  ]);
  const [parsing, decoding] = [0, 1].map((part) => median(runs.map((run) => run[part]!)));
  return {
    name: 'Decoding an auction of 2,000 lots',
    value: decoding! / parsing!,
    unit: 'times',
    ratioTo: 'JSON.parse of the same text',
    aim: '2 or less',
  };
}

/** Components as the app's own bundler compiles them. */
const reactCompiler: Plugin = {
  name: 'react-compiler',
  setup: ({ onLoad }) =>
    onLoad({ filter: /(src|bench)\/.*\.tsx?$/ }, async ({ path }) => {
      const compiled = await transformAsync(await readFile(path, 'utf8'), {
        filename: path,
        babelrc: false,
        configFile: false,
        plugins: ['babel-plugin-react-compiler'],
        parserOpts: { plugins: ['typescript', 'jsx'] },
      });
      return { contents: compiled?.code ?? '', loader: path.endsWith('x') ? 'tsx' : 'ts' };
    }),
};

/** The store and a page of lots as a script for the browser. */
async function buildPage(): Promise<string> {
  const { outputFiles } = await build({
    entryPoints: [`${root}bench/salePage.tsx`],
    bundle: true,
    write: false,
    globalName: 'page',
    jsx: 'automatic',
    alias: { 'react-native': 'react-native-web' },
    resolveExtensions: ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.js', '.json'],
    loader: { '.js': 'jsx', '.png': 'dataurl', '.ttf': 'dataurl' },
    define: { 'process.env.NODE_ENV': '"production"', 'process.env': '{}', __DEV__: 'false' },
    logLevel: 'error',
    plugins: [reactCompiler],
  });
  return outputFiles[0]!.text;
}

declare const page: { measures: typeof measures };

export async function run(): Promise<Measurement[]> {
  const answer = await askForSale();
  const browser = await openBrowser();
  try {
    const window = await browser.newPage({ viewport: { width: 390, height: 844 } });
    window.on('pageerror', (error) => console.log(error));
    await window.setContent('<div id="root"></div>');
    await window.addScriptTag({ content: await buildPage() });
    await window.evaluate((json) => page.measures.open(json), answer);
    const { reading, applying } = await window.evaluate(() => page.measures.apply(10_000));

    const devtools = await window.context().newCDPSession(window);
    await devtools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
    const { idle, busy, framesBehind } = await window.evaluate(() =>
      page.measures.draw(200, 1000, 5),
    );
    return [
      measureDecoding(answer),
      {
        name: 'Applying 10,000 events to it',
        value: applying / reading,
        unit: 'times',
        ratioTo: 'JSON.parse of their frames',
      },
      {
        name: 'Drawing 200 lots at 1,000 events a second, on a processor slowed four times',
        value: busy / idle,
        unit: 'of the frames',
        ratioTo: 'the same page at rest',
        aim: '0.83 or more',
      },
      {
        // A slow device rests for up to nine frames after a long redraw; more would be a backlog.
        name: 'Until the last of those events is seen',
        value: framesBehind,
        unit: 'frames',
        ratioTo: 'one frame of the page',
        aim: '12 or less',
      },
    ];
  } finally {
    await browser.close();
  }
}
