/*
 * Opens the built client and a bare page by turns, seven times each, and compares the medians of
 * the time to the first draw call. Each opening has a browser context of its own, so nothing
 * cached by an earlier one helps it. The size of the scripts is taken from the client alone.
 */
import { gzipSync } from 'node:zlib';
import { median, type Bench } from './figures';
import type { Tools } from './tools';

const RUNS = 7;

/** Opens a page as a newcomer would, and answers when its first picture was drawn and which scripts came until then. */
async function firstScreen({ browser }: Tools, address: string) {
  const context = await browser.newContext({ viewport: { width: 720, height: 1280 } });
  try {
    // Runs before the page's own scripts, so even the very first draw goes through the wrapper.
    await context.addInitScript(() => {
      const gl = WebGL2RenderingContext.prototype;
      for (const name of ['drawElements', 'drawArrays', 'drawElementsInstanced'] as const) {
        const draw = gl[name] as (...args: unknown[]) => void;
        gl[name] = function (this: WebGL2RenderingContext, ...args: unknown[]) {
          draw.apply(this, args);
          // Only the first draw leaves a mark; later ones find it there.
          if (!performance.getEntriesByName('drawn').length) performance.mark('drawn');
        };
      }
    });
    const page = await context.newPage();
    const scripts: Promise<Buffer>[] = [];
    page.on('response', (response) => {
      if (response.request().resourceType() === 'script') scripts.push(response.body());
    });
    await page.goto(address);
    await page.waitForFunction(() => performance.getEntriesByName('drawn').length, undefined, { timeout: 20_000 });
    // Each script is packed by itself, as a server would send it. Those that answer after this
    // point are not in the sum.
    const bytes = (await Promise.all(scripts)).reduce((sum, script) => sum + gzipSync(script).length, 0);
    // The mark's startTime counts from the beginning of the navigation, so loading is included.
    return { bytes, ms: await page.evaluate(() => performance.getEntriesByName('drawn')[0]!.startTime) };
  } finally {
    await context.close();
  }
}

export const bench: Bench<'start.js_gzip' | 'start.vs_bare', Tools> = {
  figures: {
    'start.js_gzip': { unit: 'kB', reach: 400, aim: 250 },
    'start.vs_bare': { unit: 'x', reach: 2, aim: 1.3 },
  },
  async measure(tools) {
    const ours: number[] = [];
    const bare: number[] = [];
    let bytes = 0;
    for (let i = 0; i < RUNS; i++) {
      const screen = await firstScreen(tools, tools.site);
      bytes = screen.bytes;
      ours.push(screen.ms);
      bare.push((await firstScreen(tools, tools.bare)).ms);
    }
    return { 'start.js_gzip': bytes / 1000, 'start.vs_bare': median(ours) / median(bare) };
  },
};
