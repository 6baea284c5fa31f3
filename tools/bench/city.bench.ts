import { gzipSync } from 'node:zlib';
import type { Response } from 'playwright-core';
import type { Bench } from './figures';
import type { Tools } from './tools';

/**
 * What comes over the line until the city stands, where the host has logged its player in. A phone's line brings one MB
 * a second.
 */
export const bench: Bench<'city.line', Tools> = {
  figures: { 'city.line': { unit: 'MB', reach: 3.5, aim: 2.5 } },
  async measure({ browser, site }) {
    const context = await browser.newContext({ viewport: { width: 720, height: 1280 } });
    try {
      const page = await context.newPage();
      await page.route('**/launch.js', (route) => route.continue({ url: `${site}launch.js?host=kit&account=rich` }));
      const files: Promise<number>[] = [];
      const sizeOf = async (response: Response) => gzipSync(await response.body()).length;
      // What comes later than the city is left where it is.
      page.on('response', (response) => files.push(sizeOf(response).catch(() => 0)));
      // The client asks for it once it has shown the city.
      const city = page.waitForRequest(/getGameConfig/, { timeout: 120_000 });
      await page.goto(site);
      await city;
      const bytes = (await Promise.all(files)).reduce((sum, size) => sum + size, 0);
      return { 'city.line': bytes / 1e6 };
    } finally {
      await context.close();
    }
  },
};
