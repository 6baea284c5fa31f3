import type { Browser, Page } from 'playwright-core';
import { WrongWord } from './WrongWord';

/** What takes longer does not come, in ms. */
export const LONGEST = 60_000;

/**
 * For a page that is only looked at: without a graphics card, drawing takes longer than all else, so it waits until the
 * picture is taken.
 */
const DRAW_LATE = `import('/src/engine/index.ts').then(({ frames }) => {
  let draw = frames.draw;
  Object.defineProperty(frames, 'draw', { get: () => () => {}, set: (to) => void (draw = to) });
  window.drawNow = () => draw();
}, () => {});`;

/** Follows what a page loads. */
function watchLoads(page: Page) {
  let loading = 0;
  let last = 0;
  const loads = {
    asked: 0,
    async quiet(ms: number) {
      const began = Date.now();
      while (Date.now() - Math.max(began, last) < ms || (loading && Date.now() - began < ms + LONGEST)) await page.waitForTimeout(50);
    },
  };
  const count = (change: number) => () => {
    loading += change;
    if (change > 0) loads.asked++;
    last = Date.now();
  };
  page.on('request', count(1)).on('requestfinished', count(-1)).on('requestfailed', count(-1));
  return loads;
}

interface Size {
  width: number;
  height: number;
}

/** The size that a word like '720x1280' names. */
export function sizeIn(word: string): Size {
  const [, width, height] = /^(\d+)x(\d+)$/.exec(word)?.map(Number) ?? [];
  if (!width || !height) throw new WrongWord(`'${word}' is no size: write 720x1280`);
  return { width, height };
}

export interface StillPage {
  page: Page;
  /** Waits until the page has loaded nothing for so long, in ms. */
  quiet(ms: number): Promise<void>;
  /** Draws what the page shows into a file. */
  take(file: string): Promise<void>;
}

/** A page that one takes pictures of. */
export async function stillPage(browser: Browser, viewport: Size): Promise<StillPage> {
  const page = await browser.newPage({ viewport, locale: 'zh-CN' });
  const loads = watchLoads(page);
  await page.addInitScript(DRAW_LATE);
  return {
    page,
    quiet: loads.quiet,
    async take(file) {
      const { asked } = loads;
      // What is drawn asks for its characters, also from the browser's memory.
      const isReading = await page.evaluate("window.drawNow?.(), document.fonts.status === 'loading'");
      await loads.quiet(200);
      if (isReading || loads.asked > asked) await page.evaluate('window.drawNow?.()');
      await page.screenshot({ path: file });
    },
  };
}
