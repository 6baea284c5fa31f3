import { mkdirSync } from 'node:fs';
import type { CDPSession, Page, Request, Response } from 'playwright-core';
import type * as Engine from '../../src/engine';

export interface Point {
  x: number;
  y: number;
}

/** How far a colour is from grey, up to 255. */
export function strengthOf(colour: string) {
  const parts = colour.match(/../g)!.map((part) => parseInt(part, 16));
  return Math.max(...parts) - Math.min(...parts);
}

/** How long it waits for a part: the server may still have to read the client's code, on a machine that does more. */
const PATIENCE = 300_000;

/** One open page of the client, played as a person would: by mouse, fingers and keys. */
export class ClientPage {
  private red: string[] = [];
  private devtools: Promise<CDPSession> | undefined;
  /** What the page has asked for and not got yet. */
  private readonly coming = new Set<Request>();
  /** Files are missing on purpose: the browser says so in its own time. */
  lacksFiles = false;

  constructor(readonly page: Page) {
    page.on('console', (line) => line.type() === 'error' && this.hear(line.text()));
    page.on('pageerror', (error) => this.hear(String(error.stack ?? error)));
    page.on('request', (request) => this.coming.add(request));
    page.on('requestfinished', (request) => this.coming.delete(request));
    page.on('requestfailed', (request) => this.coming.delete(request));
    page.on('response', (response) => response.status() >= 500 && void this.hearAnswer(response));
  }

  /** The browser only says that something failed: the server says what. */
  private async hearAnswer(response: Response) {
    const text = await response.text().catch(() => '');
    this.hear(`${response.status()} for ${response.url()}: ${text.slice(0, 2000)}`);
  }

  private hear(line: string) {
    if (!this.lacksFiles || !line.startsWith('Failed to load resource')) this.red.push(line);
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

  /** The colours at points of the page, as the client draws them now: "ff8800". */
  colours(points: readonly (readonly [x: number, y: number])[]) {
    return this.ask('', (_, { frames }, points) => {
      // Who comes back to a page finds it drawn anew. What is drawn can be read until the script ends.
      document.dispatchEvent(new Event('visibilitychange'));
      frames.frame(0);
      const canvas = document.querySelector('canvas')!;
      const { left, top, width } = canvas.getBoundingClientRect();
      const context = new OffscreenCanvas(canvas.width, canvas.height).getContext('2d')!;
      context.drawImage(canvas, 0, 0);
      const { data } = context.getImageData(0, 0, canvas.width, canvas.height);
      const dotAt = (at: number, from: number) => Math.floor(((at - from) * canvas.width) / width);
      return points!.map(([x, y]) => {
        const i = (dotAt(y, top) * canvas.width + dotAt(x, left)) * 4;
        return (0x1000000 + (data[i]! << 16) + (data[i + 1]! << 8) + data[i + 2]!).toString(16).slice(1);
      });
    }, points);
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

  /**
   * Asks a part of the stage, as soon as it is to be seen: `ask('list', (list) => list.scrollY)`. The function runs in
   * the page and sees nothing of the test. Without a name it gets the stage. Who hurries lets a second pass unseen with
   * each frame until then.
   */
  async ask<T, A>(name: string, look: (part: any, engine: typeof Engine, also: A) => T, also?: A, hurries = false): Promise<T> {
    // The test runner would rewrite an import that is not text.
    const engine = await this.page.evaluateHandle<typeof Engine>("import('/src/engine/index.ts')");
    const asked = await this.page.evaluateHandle<typeof look>(`(${look})`);
    return this.page.evaluate(
      async ({ name, asked, engine, also, patience, hurries }) => {
        const find = (group: Engine.Group): Engine.Visual | null => {
          for (let i = group.count - 1; i >= 0; i--) {
            const child = group.at(i)!;
            if (!child.visible) continue;
            const found = child.name === name ? child : child instanceof engine.Group ? find(child) : null;
            if (found) return found;
          }
          return null;
        };
        const latest = performance.now() + patience;
        // What was tapped or typed before has done its work by then.
        await new Promise((done) => requestAnimationFrame(done));
        let part = name ? find(engine.stage) : engine.stage;
        while (!part && performance.now() < latest) {
          await new Promise((done) => requestAnimationFrame(done));
          if (hurries) {
            const { draw } = engine.frames;
            engine.frames.draw = () => {};
            for (let i = 0; i < 50; i++) engine.frames.frame(20);
            engine.frames.draw = draw;
          }
          part = find(engine.stage);
        }
        if (!part) throw new Error(`"${name}" is not to be seen`);
        return asked(part, engine, also as A);
      },
      { name, asked, engine, also, patience: PATIENCE, hurries },
    );
  }

  /** Waits until all that was asked for is loaded and shown. */
  async settle() {
    let isMaking;
    do {
      isMaking = await this.ask('', async (_, { assets, frames }) => {
        await new Promise<void>((done) => frames.after(300, done));
        return assets['loading'].size > 0;
      });
    } while (isMaking || this.coming.size);
  }

  /** What the scripts of the page keep in memory, in MB. */
  async memory() {
    const devtools = await this.session();
    for (let i = 0; i < 3; i++) await devtools.send('HeapProfiler.collectGarbage');
    const { usedSize } = await devtools.send('Runtime.getHeapUsage');
    return usedSize / 2 ** 20;
  }

  /** How long the page has worked so far, in milliseconds: the processor's time, so that other programs do not count. */
  async workTime() {
    const devtools = await this.session();
    await devtools.send('Performance.enable', { timeDomain: 'threadTicks' });
    const { metrics } = await devtools.send('Performance.getMetrics');
    return 1000 * metrics.find(({ name }) => name === 'TaskDuration')!.value;
  }

  /** Taps a point of the stage. */
  async tapStage({ x, y }: Point) {
    const stageWidth = await this.ask('', ({ width }) => width);
    const page = (await this.page.locator('canvas').boundingBox())!;
    await this.tap(page.x + (x * page.width) / stageWidth, page.y + (y * page.width) / stageWidth);
  }

  /** Where a part of the stage lies on the page. */
  async boxOf(name: string) {
    const part = await this.ask(name, (part, { stage }) => {
      const [from, to] = [part.toStage(0, 0), part.toStage(part.width, part.height)];
      return { x: from.x, y: from.y, width: to.x - from.x, height: to.y - from.y, stage: stage.width };
    });
    const page = (await this.page.locator('canvas').boundingBox())!;
    const scale = page.width / part.stage;
    return {
      x: page.x + part.x * scale,
      y: page.y + part.y * scale,
      width: part.width * scale,
      height: part.height * scale,
    };
  }

  async middleOf(name: string): Promise<Point> {
    const { x, y, width, height } = await this.boxOf(name);
    return { x: x + width / 2, y: y + height / 2 };
  }

  /** Taps a part of the stage by its name, once it lies still and nothing covers it. */
  async tapOn(name: string) {
    await this.ask(
      name,
      async (part, { frames, stage }, patience) => {
        const middle = () => part.toStage(part.width / 2, part.height / 2);
        const isFree = (x: number, y: number) => {
          const hit = stage.pick(x, y);
          return stage.touchesOn && (!hit || part.holds(hit) || hit.holds(part));
        };
        const latest = performance.now() + patience;
        for (let last = { x: NaN, y: NaN }, at = middle(); last.x !== at.x || last.y !== at.y || !isFree(at.x, at.y); ) {
          if (performance.now() > latest) throw new Error(`${part.name} cannot be tapped`);
          await new Promise<void>((done) => frames.after(50, done));
          last = at;
          at = middle();
        }
      },
      PATIENCE,
    );
    const { x, y } = await this.middleOf(name);
    await this.tap(x, y);
  }

  private session() {
    return (this.devtools ??= this.page.context().newCDPSession(this.page));
  }
}
