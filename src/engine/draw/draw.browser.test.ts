/*
 * Opens pages of the engine in a real browser, changes what stands on the stage and compares the
 * colours found at chosen points with those expected. Functions given to evaluate run inside the
 * page and see nothing of the variables around them, so what later steps need is laid down on the
 * page's window. Within a test the steps build on each other: each starts from the stage that the
 * one before left, so they can't be reordered or dropped singly. Other tests count draw calls,
 * listen to events or look at what remains in use.
 */
import { expect, test } from 'vitest';
import { open, WHOLE } from '../../../tests/browser/browser';
import type { ClientPage } from '../../../tests/browser/ClientPage';
import type { Engine } from '../../../tests/browser/pages/engine';

declare const engine: Engine;

/**
 * Written as the colours come back: six hex digits without a sign. Half clear red over it gives
 * 8f2030, as (255 + 32) / 2 is about 0x8f, and 0x40 and 0x60 are halved.
 */
const GROUND = '204060';

async function openPage(page: string) {
  const client = await open(`/tests/browser/pages/${page}.html`, WHOLE);
  // The page sets this title itself; before that, the engine may not be there to be used.
  await client.page.waitForFunction(() => document.title === 'ready');
  return client;
}

/** How many points of an area are not the ground's colour. */
async function inked(client: ClientPage, x: number, y: number, width: number, height: number) {
  // Walks the area row by row: with a width of 310, i = 311 is the second point of the second row.
  // Softened edges count as ink too, since only the exact ground colour is left out.
  const points = Array.from({ length: width * height }, (_, i) => [x + (i % width), y + Math.floor(i / width)] as const);
  return (await client.colours(points)).filter((colour) => colour !== GROUND).length;
}

// Every private name of PixiJS that the drawing uses takes part in this picture.
test('each kind of visual is drawn as it should be', async () => {
  const client = await openPage('scene');
  await client.shot('scene');
  const expected: Record<string, [x: number, y: number, colour: string]> = {
    picture: [30, 30, 'ff0000'],
    'grey blue': [150, 110, '000000'],
    'grey without green': [150, 30, '4c4c4c'],
    'turned by 45°': [310, 20, 'ff0000'],
    mirrored: [390, 30, '00ff00'],
    'half clear, stretched': [520, 30, '8f2030'],
    'cut in nine': [150, 150, 'ff0000'],
    'round corner': [341, 141, GROUND],
    'filled shape': [390, 190, 'ff8800'],
    pie: [530, 190, '88ff00'],
    'beside the pie': [480, 160, GROUND],
    'inside the clip': [30, 490, 'ff0000'],
    'below the clip': [60, 565, GROUND],
    'in a round mask': [250, 500, '00ff00'],
    'beside a round mask': [205, 485, GROUND],
    'in a loose mask': [500, 500, '00ff00'],
    'beside a loose mask': [470, 530, GROUND],
    'masked by a clear edge': [322, 482, GROUND],
    frozen: [650, 490, '00ff00'],
    'half dark': [70, 650, '603010'],
    white: [310, 650, 'ffffff'],
    'clear edge stays clear': [262, 602, GROUND],
    snapshot: [35, 755, 'ff0000'],
    'snapshot of a group off the stage': [410, 790, 'ff0000'],
  };
  // Names and points stay in step because an object keeps its text keys in the order they were
  // written. Comparing whole objects shows all wrong places by name at once, not just the first.
  const found = await client.colours(Object.values(expected).map(([x, y]) => [x, y]));
  expect(Object.fromEntries(Object.keys(expected).map((name, i) => [name, found[i]]))).toEqual(
    Object.fromEntries(Object.entries(expected).map(([name, [, , colour]]) => [name, colour])),
  );
  // Here only the amount of ink counts, not its exact place: more than 3000 of 310 * 40 = 12400
  // points, and below more than 2500 of 7250.
  expect(await inked(client, 20, 280, 310, 40)).toBeGreaterThan(3000);
  expect(await inked(client, 20, 405, 145, 50)).toBeGreaterThan(2500);
});

test('what moves, hides, changes places or parents is drawn so', async () => {
  const client = await openPage('engine');
  // Each point lies 10 pixels inside a box of 50 whose corner is at x 0, 100 or 200, so a box that
  // moves by 100 goes from one point to the next.
  const at = [[10, 10], [110, 10], [210, 10]] as const;
  await client.page.evaluate(() => {
    const { stage, Group, Shape } = engine;
    const box = (colour: number) => new Shape().rect({ x: 0, y: 0, width: 50, height: 50 }, colour);
    const [left, right] = [stage.add(new Group()), stage.add(new Group())];
    right.x = 100;
    const [red, green] = [left.add(box(0xff0000)), left.add(box(0x00ff00))];
    Object.assign(window, { left, right, red, green });
  });
  // The change is sent as text, so that "with" can be used, which strict code forbids. It lets the
  // steps name both the engine's classes and the objects on window directly; where both have a
  // name, the engine's wins.
  const look = async (change: string) => {
    await client.page.evaluate(`with (window) with (engine) { ${change} }`);
    return client.colours(at);
  };
  const none = GROUND;
  expect(await look('')).toEqual(['00ff00', none, none]);
  // Adding a child again brings it to the front: red now covers green, which was added last
  // before.
  expect(await look('left.add(red)')).toEqual(['ff0000', none, none]);
  expect(await look('red.visible = false')).toEqual(['00ff00', none, none]);
  // Red keeps its own x of 0 when it changes parents, so it lands at 0 + 100, the place of its new
  // group.
  expect(await look('red.visible = true; right.take(red)')).toEqual(['00ff00', 'ff0000', none]);
  expect(await look('right.x = 200')).toEqual(['00ff00', none, 'ff0000']);
  // Scrolling by 100 takes red from 200 back to 100. The matrix ignores the colour that comes in:
  // its fifth column adds 255 to red and blue, so green turns to ff00ff, while the last row keeps
  // alpha.
  expect(await look('right.scrollX = 100; left.matrices = [[0,0,0,0,255, 0,0,0,0,0, 0,0,0,0,255, 0,0,0,1,0]]')).toEqual([
    'ff00ff',
    'ff0000',
    none,
  ]);
  // Red moves to 200 while its group is off the stage. The last value must show once the group is
  // back, not the 100 from before.
  expect(await look('left.add(red); red.x = 100; left.removeSelf(); red.x = 200; right.scrollX = 0; right.x = 0; right.add(left)')).toEqual([
    'ff00ff',
    none,
    'ff00ff',
  ]);
  expect(await look('right.frozen = true')).toEqual(['ff00ff', none, 'ff00ff']);
  expect(await look('right.alpha = 0')).toEqual([none, none, none]);
  // Left moves inside the frozen group, which must still show the change. Green goes to 100 and
  // red to 100 + 200 = 300, beyond all three points.
  expect(await look('right.alpha = 1; left.x = 100')).toEqual([none, 'ff00ff', none]);
  expect(await look('left.x = 0')).toEqual(['ff00ff', none, 'ff00ff']);
  expect(await look('right.greyed = true')).toEqual(['4c4c4c', none, '4c4c4c']);
  expect(await look('right.greyed = false; red.visible = false; left.matrices = null')).toEqual(['00ff00', none, none]);
  expect(await look('right.clear(); stage.add(green)')).toEqual(['00ff00', none, none]);
  // Its last place was in a frozen group that is gone.
  expect(await look('right.take(green)')).toEqual(['00ff00', none, none]);
  expect(await look('stage.add(green); right.removeSelf(); green.clear()')).toEqual([none, none, none]);
  // The same shape, emptied in the step before, takes a new drawing and a new place together.
  expect(await look('green.x = 100; green.rect({ x: 0, y: 0, width: 50, height: 50 }, 0x00ff00)')).toEqual([none, '00ff00', none]);
  expect(await look('stage.add(right); right.take(green)')).toEqual([none, '00ff00', none]);
  expect(await look('stage.add(green); right.removeSelf(); green.visible = false')).toEqual([none, none, none]);
  // Moving a hidden shape must not bring it back, yet the new place has to count when it is shown
  // in the next step.
  expect(await look('green.x = 0')).toEqual([none, none, none]);
  expect(await look('green.visible = true')).toEqual(['00ff00', none, none]);
  // What a frozen group has hidden from the start.
  expect(await look('green.removeSelf(); red.x = 0; red.visible = false; right.add(red); stage.add(right)')).toEqual([none, none, none]);
  expect(await look('red.visible = true')).toEqual(['ff0000', none, none]);
});

test('released pictures vanish, and a lost graphics context comes back with all that was shown', async () => {
  const client = await openPage('engine');
  await client.page.evaluate(() => {
    const { stage, Label, ImageTexture, Picture, Shape } = engine;
    const canvas = document.createElement('canvas');
    canvas.width = canvas.height = 50;
    const context = canvas.getContext('2d')!;
    context.fillStyle = '#ff0000';
    context.fillRect(0, 0, 50, 50);
    // Two textures share one canvas, so disposing one must leave the other's picture standing.
    const textures = [new ImageTexture(50, 50, canvas), new ImageTexture(50, 50, canvas)];
    textures.forEach((texture, i) => (stage.add(new Picture(texture)).x = i * 100));
    const frozen = stage.add(new Shape().rect({ x: 200, y: 0, width: 50, height: 50 }, 0x00ff00));
    frozen.frozen = true;
    const label = stage.add(new Label('战'));
    label.y = 100;
    label.size = 100;
    Object.assign(window, { textures });
  });
  const points = [[10, 10], [110, 10], [210, 10]] as const;
  expect(await client.colours(points)).toEqual(['ff0000', 'ff0000', '00ff00']);
  const ink = await inked(client, 0, 100, 100, 125);
  // Makes sure that the label is really there; otherwise the comparison after the loss could hold
  // with no ink on both sides.
  expect(ink).toBeGreaterThan(1000);
  await client.page.evaluate(() => (window as any).textures[1].dispose());
  expect(await client.colours(points)).toEqual(['ff0000', GROUND, '00ff00']);

  await client.page.evaluate(async () => {
    const canvas = document.querySelector('canvas')!;
    // Asking a canvas again for the same kind of context returns the one it has, so this loses the
    // context that the engine draws with.
    const lose = canvas.getContext('webgl2')!.getExtension('WEBGL_lose_context')!;
    const heard = (type: string) => new Promise((done) => canvas.addEventListener(type, done, { once: true }));
    // Both listeners are set before the context is lost, so that neither event can be missed.
    const lost = heard('webglcontextlost'), back = heard('webglcontextrestored');
    lose.loseContext();
    await lost;
    // The page is told first, and can bring it back only then.
    await new Promise((done) => setTimeout(done));
    lose.restoreContext();
    await back;
  });
  // The disposed picture must stay away: bringing back the textures must not revive it.
  expect(await client.colours(points)).toEqual(['ff0000', GROUND, '00ff00']);
  expect(await inked(client, 0, 100, 100, 125)).toBe(ink);
});

test('a picture that becomes much smaller keeps its colours', async () => {
  const client = await openPage('engine');
  await client.page.evaluate(() => {
    const { stage, ImageTexture, Picture } = engine;
    const pictures = ['#ff0000', '#00ff00'].map((colour, i) => {
      // Without a size of its own, a canvas is 300 by 150. A width of 40 is then less than a
      // seventh, and the points 5 pixels inside are still covered.
      const canvas = document.createElement('canvas');
      const context = canvas.getContext('2d')!;
      context.fillStyle = colour;
      context.fillRect(0, 0, canvas.width, canvas.height);
      const picture = stage.add(new Picture(new ImageTexture(canvas.width, canvas.height, canvas)));
      picture.y = i * 200;
      return picture;
    });
    Object.assign(window, { pictures });
  });
  const points = [[5, 5], [5, 205]] as const;
  expect(await client.colours(points)).toEqual(['ff0000', '00ff00']);
  await client.page.evaluate(() => (window as any).pictures.forEach((picture: any) => (picture.width = 40)));
  expect(await client.colours(points)).toEqual(['ff0000', '00ff00']);
});

test('grey and white pictures are drawn together with coloured ones', async () => {
  const { page } = await openPage('engine');
  const calls = await page.evaluate(() => {
    const { stage, frames, Shape, Label } = engine;
    for (let i = 0; i < 100; i++) {
      const shape = stage.add(new Shape().rect({ x: i * 5, y: 0, width: 4, height: 4 }, 0xff0000));
      const label = stage.add(new Label(`${i}`));
      // Every second shape is greyed and every third label gets a matrix that adds 255 to red,
      // green and blue, which makes it white. Plain, grey and white pieces thus alternate in the
      // order of drawing.
      shape.greyed = i % 2 === 0;
      if (i % 3 === 0) label.matrices = [[1, 0, 0, 0, 255, 0, 1, 0, 0, 255, 0, 0, 1, 0, 255, 0, 0, 0, 1, 0]];
    }
    const gl = WebGL2RenderingContext.prototype;
    const { drawElements } = gl;
    let count = 0;
    // An ordinary function, not an arrow, because the real drawElements needs the context it was
    // called on as "this".
    gl.drawElements = function (...order) {
      count++;
      drawElements.apply(this, order);
    };
    // Draws one frame at once, within the same call, so the count holds this frame alone. All 200
    // visuals must fit into a single draw call.
    frames.frame(0);
    gl.drawElements = drawElements;
    return count;
  });
  expect(calls).toBe(1);
});

test('a text input takes composed words, keeps its limit, and ends with a tap elsewhere', async () => {
  const client = await openPage('engine');
  const { page } = client;
  await page.evaluate(() => {
    const input = engine.stage.add(new engine.TextInput());
    Object.assign(input, { x: 100, y: 200, width: 300, height: 50, size: 40, limit: 3 });
    const heard: string[] = [];
    input.on('change', () => heard.push(input.text));
    input.on('composed', () => heard.push('composed'));
    input.on('blur', () => heard.push('blur'));
    Object.assign(window, { input, heard });
  });
  await client.tap(150, 220);
  // Playwright's keyboard can't compose words, so the browser's own protocol plays the input
  // method.
  const devtools = await page.context().newCDPSession(page);
  for (const text of ['n', 'ni', 'nihao']) {
    await devtools.send('Input.imeSetComposition', { text, selectionStart: text.length, selectionEnd: text.length });
  }
  await devtools.send('Input.insertText', { text: '你好' });
  await page.keyboard.insertText('ab');
  const box = await page.evaluate(() => document.activeElement!.getBoundingClientRect().toJSON() as DOMRect);
  expect([box.x, box.width]).toEqual([100, 300]);
  await client.tap(600, 900);
  // The letters being composed cause no change, although "nihao" is longer than the limit of 3.
  // The finished word counts 2, so of "ab" only the "a" still fits.
  expect(await page.evaluate(() => (window as any).heard)).toEqual(['你好', 'composed', '你好a', 'blur']);
  expect(await page.evaluate(() => document.activeElement === document.body)).toBe(true);
  // The focus is back on the body by now, so the text must be found painted on the stage.
  expect(await inked(client, 100, 200, 120, 50)).toBeGreaterThan(500);
});

test('two fingers are two fingers, in the pixels of the stage', async () => {
  const client = await openPage('engine');
  await client.page.evaluate(() => {
    const heard: string[] = [];
    const { stage } = engine;
    for (const type of ['down', 'up'] as const) {
      stage.on(type, (touch) => heard.push(`${type} ${touch.finger} ${Math.round(touch.stageX)},${Math.round(touch.stageY)}`));
    }
    Object.assign(window, { heard });
  });
  // Each finger has a start and an end: the first goes from 100,200 to 110,200, the second from
  // 300,400 to 300,420.
  await client.fingers([{ x: 100, y: 200 }, { x: 110, y: 200 }], [{ x: 300, y: 400 }, { x: 300, y: 420 }]);
  const heard = (await client.page.evaluate(() => (window as any).heard)) as string[];
  // Sorted, because the order in which the two fingers report is not part of what is tested.
  expect(heard.sort()).toEqual(['down 0 100,200', 'down 1 300,400', 'up 0 110,200', 'up 1 300,420']);
});

test('windows that open and close leave nothing behind', async () => {
  const { page } = await openPage('engine');
  const left = await page.evaluate(() => {
    const { BitmapLabel, frames, Group, Label, Shape, Snapshot, stage, Picture } = engine;
    const open = (n: number) => {
      const snapshot = new Snapshot();
      snapshot.draw(stage, undefined, 0.1);
      // Hides the global window inside this function; the texts are therefore looked up outside
      // it, further down.
      const window = new Group();
      window.add(new Picture(snapshot));
      for (let i = 0; i < 20; i++) {
        const row = window.add(new Group());
        row.clip = 'box';
        row.greyed = i % 2 === 0;
        row.frozen = i === 0;
        // The shape is added to the row and also clips the label beside it. The text differs for
        // each window and row, so that new pieces keep being painted.
        row.add(new Label(`第 ${n} 页 ${i}`)).clip = row.add(new Shape()).rect({ x: 0, y: 0, width: 9, height: 9 }, 0);
        row.add(new BitmapLabel(`${i * n}`)).font = { size: 20 + (i % 3) };
      }
      stage.add(window);
      frames.frame(16);
      window.removeSelf();
      snapshot.dispose();
      // One more frame after the window is gone, so that what it held can be given back before the
      // next one opens.
      frames.frame(16);
    };
    for (let n = 0; n < 50; n++) open(n);
    const { pages } = (window as any).texts().sheet;
    return { pages: pages.length, used: pages.reduce((sum: number, each: any) => sum + each.used, 0), snapshots: Snapshot.count };
  });
  // One page remains by intent: the sheet keeps an empty page of the usual size for the next text.
  // None of its places may still be in use.
  expect(left).toEqual({ pages: 1, used: 0, snapshots: 0 });
});
