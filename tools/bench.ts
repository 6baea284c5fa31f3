/*
 * Runs the benches of one folder and complains about figures beyond their reach. `main` builds
 * everything, opens one browser, then measures the `.page.ts` files inside pages of a built site
 * and the `.bench.ts` files in Node, which get the addresses of two more sites. Files and pages
 * take their turns one by one, so they don't compete for the processor. `print` shows the values
 * at once and hands back the complaints, which come out after browser and servers have closed.
 */
import { readdirSync } from 'node:fs';
import { basename, resolve } from 'node:path';
import { parseArgs } from 'node:util';
import type { Browser, Page } from 'playwright-core';
import { build, preview, type InlineConfig } from 'vite';
import { startSandbox } from '../sandbox/server';
import { median, type Bench } from './bench/figures';
import type { Tools } from './bench/tools';
import { buildAll } from './buildAll';
import { launch } from './chromium';
import { sandboxPlugin } from './client';
import { WrongWord } from './WrongWord';

/**
 * Relative to the working directory, so this has to run from the project's root.
 */
const FOLDER = 'tools/bench';

/** Lets the page measure time in small steps. */
const headers = { 'Cross-Origin-Opener-Policy': 'same-origin', 'Cross-Origin-Embedder-Policy': 'require-corp' };

/**
 * A filter may match any part of the file name; without filters every file of the kind is wanted.
 */
function filesOf(kind: string, filters: string[]) {
  const isWanted = (file: string) => !filters.length || filters.some((filter) => file.includes(filter));
  return readdirSync(FOLDER).filter((file) => file.endsWith(kind) && isWanted(file));
}

async function serve(name: string, config: InlineConfig, world = false) {
  const outDir = resolve('build/bench', name);
  // The folder and its emptying come last and override the given config, so nothing of an earlier
  // build is served.
  await build({ logLevel: 'error', ...config, build: { ...config.build, outDir, emptyOutDir: true } });
  const plugins = world ? [sandboxPlugin(await startSandbox({ folder: 'build/bench/accounts' }))] : [];
  // Port 0 lets the system pick a free one, so several servers can be open at once.
  const server = await preview({ logLevel: 'error', plugins, build: { outDir }, preview: { port: 0, headers } });
  return { address: server.resolvedUrls!.local[0]!, close: () => server.close() };
}

function pages(files: string[]) {
  // `list.page.ts` gets the entry name `list.page` and comes out as `list.page.js`, without a
  // hash, because `main` asks for exactly that path.
  const input = Object.fromEntries(files.map((file) => [basename(file, '.ts'), `${FOLDER}/${file}`]));
  const output = { entryFileNames: '[name].js', keepNames: true };
  // `strict` keeps the export `bench` of each entry, which `measureInPage` reads after importing
  // the script.
  return serve('pages', {
    configFile: false,
    publicDir: 'build/public',
    build: { target: 'es2022', rolldownOptions: { input, output, preserveEntrySignatures: 'strict' } },
  });
}

/** Lets the page ask how long its scripts have run. */
async function countScripts(page: Page) {
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Performance.enable', { timeDomain: 'threadTicks' });
  await page.exposeFunction('scriptTime', async () => {
    const { metrics } = await devtools.send('Performance.getMetrics');
    // The browser counts in seconds since the start, so 0.25 becomes 250 ms; callers take the
    // difference of two readings.
    return metrics.find(({ name }) => name === 'TaskDuration')!.value * 1000;
  });
}

/** Measures in a page that is new, with a memory of its own. */
async function measureInPage(browser: Browser, address: string, script: string) {
  const page = await browser.newPage({ viewport: { width: 720, height: 1280 } });
  page.on('pageerror', (error) => console.error(error.stack ?? error));
  // The address itself answers with an empty document, so nothing but the bench runs there.
  // Scripts and other files still come from the server.
  await page.route(address, (route) => route.fulfill({ contentType: 'text/html', body: '<!doctype html>', headers }));
  await page.goto(address);
  await countScripts(page);
  // This function runs in the page and sees no variables from here, so the path goes in as an
  // argument. Only plain data can come back, hence the figures and values instead of `bench`
  // itself.
  const found = await page.evaluate(async (script) => {
    const { bench } = (await import(script)) as { bench: Bench };
    return { figures: bench.figures, pages: bench.pages ?? 1, values: await bench.measure() };
  }, script);
  await page.close();
  return found;
}

/** The median of as many pages as the bench asks for. */
async function measureInPages(browser: Browser, address: string, script: string) {
  const { figures, pages, values } = await measureInPage(browser, address, script);
  const all = [values];
  // The first page tells how many are wanted and counts as one of them: for 5, four more follow.
  while (all.length < pages) all.push((await measureInPage(browser, address, script)).values);
  // The median is taken for each figure alone, so two figures may stem from different pages.
  const middle = Object.keys(figures).map((name) => [name, median(all.map((values) => values[name]!))]);
  return { figures, values: Object.fromEntries(middle) as Record<string, number> };
}

function print(figures: Bench['figures'], values: Record<string, number>) {
  const late: string[] = [];
  for (const [name, { unit, reach, isLeast }] of Object.entries(figures)) {
    const value = values[name]!;
    console.log(`${name} ${value.toFixed(value < 100 ? 2 : 0)} ${unit}`);
    // A value equal to its reach passes. The comparison is negated so that NaN, which fails both
    // tests, counts as late too.
    if (!(isLeast ? value >= reach : value <= reach)) late.push(`${name} is beyond its reach of ${reach} ${unit}`);
  }
  return late;
}

const names = [...filesOf('.page.ts', []), ...filesOf('.bench.ts', [])].map((file) => file.split('.')[0]);

export const HELP = `npm run bench -- [NAMES]
  NAMES          measure only what is called so: ${names.join(', ')}; everything if left out`;

export async function main(args: string[]) {
  const { positionals: filters } = parseArgs({ args, allowPositionals: true });
  const inPage = filesOf('.page.ts', filters);
  const inNode = filesOf('.bench.ts', filters);
  // Checked before the long build, so a mistyped name fails at once.
  if (!inPage.length && !inNode.length) throw new WrongWord(`Nothing is called '${filters.join("' or '")}'`);
  await buildAll();
  const browser = await launch(['--js-flags=--expose-gc']);
  const late: string[] = [];
  // Whatever is opened goes in here, and `finally` closes it in this order even if a bench throws:
  // the browser first, then the servers it talks to.
  const open: { close(): Promise<void> }[] = [browser];
  try {
    if (inPage.length) {
      const built = await pages(inPage);
      open.push(built);
      for (const file of inPage) {
        const { figures, values } = await measureInPages(browser, built.address, `/${basename(file, '.ts')}.js`);
        late.push(...print(figures, values));
      }
    }
    if (inNode.length) {
      // Without `configFile: false` Vite looks for the project's own config, and `true` puts the
      // sandbox behind this site; the bare one gets neither.
      const site = await serve('site', { build: { rolldownOptions: { input: ['index.html', 'gallery.html'] } } }, true);
      const bare = await serve('bare', { root: `${FOLDER}/bare`, configFile: false, publicDir: false });
      open.push(site, bare);
      const tools: Tools = { browser, site: site.address, bare: bare.address };
      for (const file of inNode) {
        const { bench } = (await import(`./bench/${file.replace(/\.ts$/, '')}.ts`)) as { bench: Bench<string, Tools> };
        late.push(...print(bench.figures, await bench.measure(tools)));
      }
    }
  } finally {
    for (const one of open) await one.close();
  }
  for (const line of late) console.error(line);
}
