import { drawHeroes } from '../../sandbox/battle/draw';
import { begin, setupOf } from '../../sandbox/battle/fight';
import { ready } from '../../sandbox/battle/ready';
import { Random } from '../../src/engine/core/random';
import type { Bench } from './figures';
import type { Tools } from './tools';

/** Five against five with assists, spirits and magic wares. */
const PAGE = 'gallery.html?page=battle&foe=heroes&speed=4&seed=14';
const BATTLES = 150;

/** A whole battle on the screen, without a graphics card: what it is told is only counted. */
async function watch({ browser, site }: Tools) {
  const context = await browser.newContext({ viewport: { width: 720, height: 1280 } });
  try {
    await context.addInitScript(() => {
      const gl = WebGL2RenderingContext.prototype as unknown as Record<string, unknown>;
      const counted = Object.assign(globalThis, { pictures: 0, drawn: 0 });
      for (const name of ['drawElements', 'drawArrays', 'drawElementsInstanced', 'clear', 'bufferData', 'bufferSubData']) gl[name] = () => {};
      // Words are painted on canvases.
      for (const name of ['texImage2D', 'texSubImage2D']) {
        gl[name] = (...order: unknown[]) => void (order.at(-1) instanceof ImageBitmap && counted.pictures++);
      }
      const next = requestAnimationFrame.bind(globalThis);
      let last = 0;
      counted.requestAnimationFrame = (draw) => next((now) => {
        if (now > last) counted.drawn++;
        last = now;
        draw(now);
      });
    });
    const page = await context.newPage(), devtools = await context.newCDPSession(page);
    let files = 0;
    // The code of the result comes with the last blow.
    page.on('request', (request) => request.resourceType() !== 'script' && files++);
    await devtools.send('Performance.enable', { timeDomain: 'threadTicks' });
    const look = async () => {
      const { metrics } = await devtools.send('Performance.getMetrics');
      const ms = 1000 * metrics.find(({ name }) => name === 'ScriptDuration')!.value;
      const { pictures, drawn } = await page.evaluate(() => {
        const { pictures, drawn } = globalThis as unknown as { pictures: number; drawn: number };
        return { pictures, drawn };
      });
      return { ms, drawn, loads: files + pictures };
    };
    const until = (...states: string[]) => page.waitForFunction(
      (states) => states.includes((globalThis as unknown as { battleIs: string }).battleIs), states, { polling: 100, timeout: 120_000 },
    );
    // The sandbox paints what it is asked for the first time.
    for (let i = 0; i < 2; i++) {
      await page.goto(site + PAGE);
      await until('running');
    }
    const from = await look();
    await until('won', 'lost');
    const to = await look();
    return { frame: (to.ms - from.ms) / (to.drawn - from.drawn), loads: to.loads - from.loads };
  } finally {
    await context.close();
  }
}

/** The part of their time in which battles stand still, because somebody winds up a rage skill. */
function standing() {
  let still = 0, all = 0;
  for (let seed = 1; seed <= BATTLES; seed++) {
    const random = new Random(seed), wish = { grade: 50, rare: 6 };
    const battle = begin(setupOf(drawHeroes(random, wish), drawHeroes(random, wish), seed));
    for (; !battle.isEnd; all++) {
      if (battle.isPause) still++;
      battle.step();
    }
  }
  return (100 * still) / all;
}

/** A battle as players see it. */
export const bench: Bench<'fight.frame' | 'fight.loads' | 'fight.standing', Tools> = {
  figures: {
    'fight.frame': { unit: 'ms', reach: 2, aim: 1 },
    'fight.loads': { unit: 'loads', reach: 0 },
    'fight.standing': { unit: '%', reach: 30, aim: 25 },
  },
  async measure(tools) {
    ready();
    const { frame, loads } = await watch(tools);
    return { 'fight.frame': frame, 'fight.loads': loads, 'fight.standing': standing() };
  },
};
