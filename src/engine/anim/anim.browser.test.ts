/*
 * Draws ten skeletons in a real browser page and checks both colours and the number of draw calls.
 * The figures are built on the test's side and handed into the page, where the engine loads them,
 * poses them and draws twenty frames. Two pixels are then read back.
 */
import { expect, test } from 'vitest';
import { heroFigure } from '../../../sandbox/art/figures/hero';
import { open, WHOLE } from '../../../tests/browser/browser';
import { strengthOf } from '../../../tests/browser/ClientPage';
import type * as Browser from '../browser';
import type * as Engine from '../index';

/**
 * For types alone; the object itself is put on `window` by the module script below.
 */
declare const engine: typeof Engine & typeof Browser;

test('ten heroes of their own files stand on the page, move, and are drawn in one go', async () => {
  const client = await open('/tests/browser/pages/rectangle.html', WHOLE);
  const content = `import * as engine from '/src/engine/index.ts'; import * as browser from '/src/engine/browser.ts';
    window.engine = { ...engine, ...browser };`;
  await client.page.addScriptTag({ type: 'module', content });
  await client.page.waitForFunction(() => 'engine' in window);
  const files = await Promise.all(Array.from({ length: 10 }, async (_, i) => {
    const { data, atlas } = heroFigure({ id: i + 20, camp: 1 + (i % 6) });
    // Arguments of `evaluate` are serialised on their way to the page, so the picture's bytes
    // travel as text.
    return { data, atlas: atlas.json, picture: Buffer.from(await atlas.picture()).toString('base64') };
  }));
  const calls = await client.page.evaluate(async (heroes) => {
    const { skeletons, stage, frames, readers, startScreen } = engine;
    document.body.replaceChildren();
    await startScreen({ background: 0x8fa888 });
    for (const [i, { data, atlas, picture }] of heroes.entries()) {
      const image = await readers.image(Uint8Array.from(atob(picture), (c) => c.charCodeAt(0)), async () => null);
      skeletons.add(`hero${i}`, data, [{ atlas, image }]);
      const hero = skeletons.make(`hero${i}`)!;
      hero.x = 90 + (i % 5) * 130;
      hero.y = 400 + Math.floor(i / 5) * 300;
      hero.mirrored = i > 4;
      hero.greyed = i === 9;
      stage.add(hero);
      hero.play('loading');
    }
    const gl = WebGL2RenderingContext.prototype, { drawElements } = gl;
    let count = 0;
    // Counts and then calls the real function, so the frames are still drawn.
    gl.drawElements = function (...order) {
      count++;
      drawElements.apply(this, order);
    };
    // Nothing is awaited in this loop, so no frame of the browser's own can slip in and add to the
    // count.
    for (let i = 0; i < 20; i++) {
      skeletons.advance(1 / 60);
      frames.frame(16);
    }
    gl.drawElements = drawElements;
    return count;
  }, files);
  // Both points lie 55 above where a hero stands: the first at 90, 400 and the greyed tenth at
  // 610, 700.
  const [first, greyed] = await client.colours([[90, 345], [610, 645]]);
  expect(first).not.toBe('8fa888');
  expect(strengthOf(greyed!)).toBeLessThan(3);
  // One call a frame for all ten, though each has its own picture, five are mirrored and one is
  // greyed.
  expect(calls).toBe(20);
});
