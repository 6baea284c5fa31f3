import { mkdirSync } from 'node:fs';
import type { CDPSession, Page } from 'playwright-core';

export interface Point {
  x: number;
  y: number;
}

/** One open page of the client, played as a person would: by mouse, fingers and keys. */
export class ClientPage {
  private red: string[] = [];
  private devtools: Promise<CDPSession> | undefined;

  constructor(readonly page: Page) {
    page.on('console', (line) => line.type() === 'error' && this.red.push(line.text()));
    page.on('pageerror', (error) => this.red.push(String(error.stack ?? error)));
  }

  /** The red lines so far. Those that a test takes don't fail it any more. */
  takeErrors() {
    return this.red.splice(0);
  }

  /** Keeps a picture of the page as `build/shots/NAME.png`. */
  async shot(name: string) {
    mkdirSync('build/shots', { recursive: true });
    return this.page.screenshot({ path: `build/shots/${name}.png` });
  }

  /** The colour at a point of the page, as it is seen: [red, green, blue]. */
  async pixel(x: number, y: number) {
    const png = await this.page.screenshot({ clip: { x, y, width: 1, height: 1 } });
    return this.page.evaluate(async (data) => {
      const image = await createImageBitmap(await (await fetch(data)).blob());
      const context = new OffscreenCanvas(1, 1).getContext('2d')!;
      context.drawImage(image, 0, 0);
      return Array.from(context.getImageData(0, 0, 1, 1).data).slice(0, 3);
    }, `data:image/png;base64,${png.toString('base64')}`);
  }

  async tap(x: number, y: number) {
    await this.page.mouse.click(x, y, { delay: 40 });
  }

  async drag(from: Point, to: Point, steps = 12) {
    await this.page.mouse.move(from.x, from.y);
    await this.page.mouse.down();
    await this.page.mouse.move(to.x, to.y, { steps });
    await this.page.mouse.up();
  }

  /** Several fingers go their ways at the same time, each from its first to its last point. */
  async fingers(...ways: Point[][]) {
    const devtools = await this.session();
    const at = (step: number) => ways.map((way, id) => ({ id, ...way[Math.min(step, way.length - 1)]! }));
    await devtools.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: at(0) });
    for (let step = 1; step < Math.max(...ways.map((way) => way.length)); step++) {
      await devtools.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: at(step) });
    }
    await devtools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  }

  /** Types as a Chinese input method does: the half-typed letters first, then what they become. */
  async compose(letters: string, text: string) {
    const devtools = await this.session();
    for (let end = 1; end <= letters.length; end++) {
      const half = letters.slice(0, end);
      await devtools.send('Input.imeSetComposition', { text: half, selectionStart: end, selectionEnd: end });
    }
    await devtools.send('Input.insertText', { text });
  }

  private session() {
    return (this.devtools ??= this.page.context().newCDPSession(this.page));
  }
}
