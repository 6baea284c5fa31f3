import { expect, test } from 'vitest';
import { open } from '../../../tests/browser/browser';
import type * as Engine from '../index';

declare const engine: typeof Engine;

const drawing = '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 30 20"><rect width="15" height="20" fill="red"/></svg>';

test('the browser decodes drawings and bitmaps, keeps texts over a reload, and reports what is missing once', async () => {
  const client = await open('/tests/browser/pages/rectangle.html');
  client.lacksFiles = true;
  const load = async () => {
    const content = "import * as engine from '/src/engine/index.ts'; window.engine = engine;";
    await client.page.addScriptTag({ type: 'module', content });
    await client.page.waitForFunction(() => 'engine' in window);
    return client.page.evaluate(async (svg) => {
      const { assets, storage } = engine;
      const canvas = new OffscreenCanvas(40, 10);
      canvas.getContext('2d')!.fillRect(0, 0, 40, 10);
      const png = await (await canvas.convertToBlob()).arrayBuffer();
      const { read } = assets;
      assets.read = async (url) => {
        if (url === 'art/a.svg') return new TextEncoder().encode(svg);
        return url === 'art/b.png' ? new Uint8Array(png) : read(url);
      };
      const [a, b] = await Promise.all([assets.get('art/a.svg'), assets.get('art/b.png')]);
      const painter = new OffscreenCanvas(30, 20).getContext('2d')!;
      painter.drawImage(a.$image, 0, 0);
      const dot = (x: number) => Array.from(painter.getImageData(x, 10, 1, 1).data);
      const gone = () => assets.get('/src/gone.png').then(() => 'there', () => 'gone');
      const before = storage.read('seen');
      storage.write('seen', 'yes');
      return { a: [a.width, a.height, dot(5), dot(25)], b: [b.width, b.height], gone: [await gone(), await gone()], before };
    }, drawing);
  };
  const first = await load();
  expect(first).toEqual({ a: [30, 20, [255, 0, 0, 255], [0, 0, 0, 0]], b: [40, 10], gone: ['gone', 'gone'], before: null });
  expect(client.takeErrors().filter((line) => line.includes('AssetError'))).toHaveLength(1);
  await client.page.reload();
  expect((await load()).before).toBe('yes');
  client.takeErrors();
});
