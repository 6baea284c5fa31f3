import { expect, test } from 'vitest';
import type { PageName } from '../../src/gallery/Gallery';
import { LONG_PHONE, open, PHONE, TABLET } from './browser';
import { strengthOf, type ClientPage, type Point } from './ClientPage';

async function openGallery(page: PageName, size = PHONE, tab = 0) {
  const client = await open(`/gallery.html?page=${page}&tab=${tab}`, size);
  await client.ask('strip', () => null);
  await client.settle();
  return client;
}

/** Lets no time pass. */
const hold = (client: ClientPage, on: boolean) => client.ask('', (_, { frames }, on) => void (frames.held = !!on), on);

/** Taps the tab of that title on the strip below. */
async function turnTo(client: ClientPage, title: string) {
  const tab = await client.ask(
    'nav',
    async (nav, { frames }, title) => {
      for (;;) {
        const index = nav.rows.items.findIndex((tab: { title: string }) => tab.title === title);
        nav.scrollX = Math.max(0, nav.placeOf(index) - 300);
        await new Promise<void>((done) => frames.after(0, done));
        // The strip may not have got its tabs and its width yet.
        const tab = nav.rowAt(index);
        if (tab) return tab.toStage(55, 60);
      }
    },
    title,
  );
  await client.tapStage(tab);
}

/** What each page must show: a part of it, and how that is. */
const pages: Record<string, [part: string, isRight: (part: any) => boolean]> = {
  列表: ['list', (list) => list.rows.length === 1000 && list.count > 5 && list.count < 20],
  文字: ['rich', (label) => label.textWidth > 500 && label.textHeight > 60],
  人物: ['ground', (ground) => ground.at(0).isPlaying],
  图像: ['cells', (cells) => cells.count === 18],
  动效: ['lines', (lines) => lines.count === 11 && lines.at(0).at(3).x > 196],
  触摸: ['card', (card) => card.source.includes('hero') && card.$texture.width > 100],
  组件: ['checkWidget1', (box) => box.selected],
};

test.each([
  ['phone', PHONE, Object.keys(pages)],
  ['long phone', LONG_PHONE, ['人物']],
  ['tablet', TABLET, ['列表']],
])('the gallery fills a %s, and its pages open at a tap', async (_, size, titles) => {
  const client = await openGallery('widget', size);
  for (const title of titles) {
    await turnTo(client, title);
    await expect.poll(() => client.ask('strip', (strip) => strip.title)).toBe(title);
    await client.settle();
    await expect.poll(() => client.ask(...pages[title]!), { message: title }).toBe(true);
  }
  expect(await client.ask('foot', (part, { stage }) => stage.height - part.toStage(0, part.height).y)).toBe(0);
});

test('grey pictures are grey, and others are not', async () => {
  const client = await openGallery('picture');
  const scale = PHONE.width / 720;
  const places = await client.ask('cells', (cells) => [0, 1].map((i) => cells.at(i).toStage(70, 70) as Point));
  const [plain, grey] = await client.colours(places.map(({ x, y }) => [x * scale, y * scale]));
  expect(strengthOf(plain!)).toBeGreaterThan(30);
  expect(strengthOf(grey!)).toBeLessThan(4);
});

/** Waits until the list lies still. */
const restOfList = (client: ClientPage) =>
  client.ask('list', async (list, { frames }) => {
    for (let last = NaN; last !== list.scrollY; await new Promise<void>((done) => frames.after(200, done))) last = list.scrollY;
  });

test('a mouse ticks a box, moves a slider, throws a list and chooses a row', async () => {
  const client = await openGallery('widget');
  await client.tapOn('checkWidget0');
  expect(await client.ask('checkWidget0', (box) => box.selected)).toBe(true);
  const thumb = await client.middleOf('slideWidget0');
  await client.drag(thumb, { x: thumb.x + 60, y: thumb.y });
  expect(await client.ask('slideWidget0', (slider) => slider.value)).toBe(100);

  await turnTo(client, '列表');
  // The page before has a part named "box" too.
  await client.ask('list', () => null);
  await client.settle();
  const { x, y } = await client.middleOf('box');
  // A finger that lies still before it leaves throws nothing: no time passes until the mouse is up.
  await hold(client, true);
  await client.drag({ x, y: y + 120 }, { x, y: y - 120 }, 5);
  const thrown = await client.ask('list', (list) => list.scrollY);
  expect(thrown).toBeGreaterThan(300);
  await hold(client, false);
  await restOfList(client);
  expect(await client.ask('list', (list) => list.scrollY)).toBeGreaterThan(thrown);
  // The list stops anywhere, and between two rows there is nothing to tap: the first whole row is.
  const row = await client.ask('list', (list) => {
    let index = 0;
    while (list.placeOf(index) < list.scrollY) index++;
    const { width, height } = list.rowAt(index);
    return { index, ...list.rowAt(index).toStage(width / 2, height / 2) };
  });
  await client.tapStage(row);
  expect(await client.ask('list', (list) => list.selectedIndex)).toBe(row.index);
  expect(row.index).toBeGreaterThan(5);
  expect(await client.ask('list', (list) => list.count)).toBeLessThan(20);
});

test('two fingers turn and enlarge a picture', async () => {
  const client = await openGallery('touch');
  const { x, y } = await client.middleOf('card');
  const circle = (from: number, far: number): Point[] =>
    Array.from({ length: 10 }, (_, i) => {
      const angle = from + (i / 9) * (Math.PI / 2);
      const radius = 60 + (i / 9) * far;
      return { x: x + Math.cos(angle) * radius, y: y + Math.sin(angle) * radius };
    });
  await client.fingers(circle(0, 60), circle(Math.PI, 60));
  const card = await client.ask('card', ({ scale, rotation }) => ({ scale, rotation }));
  expect(card.scale).toBeCloseTo(2, 1);
  expect(card.rotation).toBeCloseTo(90, 0);
});

test('an input method writes Chinese into the input, as far as there is room', async () => {
  const client = await openGallery('text', PHONE, 2);
  await client.tapOn('inpName');
  const field = (await client.page.locator('input:focus').boundingBox())!;
  expect(field.y + field.height / 2).toBeCloseTo((await client.middleOf('inpName')).y, 0);
  await client.compose('yunzhongke', '云中客');
  expect(await client.ask('inpName', (input) => input.text)).toBe('云中客');
  await client.compose('jianke', '剑客与猫');
  await client.tapOn('headDigits');
  expect(await client.ask('inpName', (input) => input.text)).toBe('云中客剑客与');
  expect(await client.ask('labHello', (label) => label.text)).toBe('你好，云中客剑客与！');
  await client.tapOn('inpDigits');
  await client.page.keyboard.type('12a3');
  expect(await client.ask('inpDigits', (input) => input.text)).toBe('123');
});

test('a heavy page that opens and closes 200 times leaves memory and work where they were', async () => {
  const client = await openGallery('widget');
  /** Answers how much the page worked for it. Its frames are its own: a slow screen has as many as a fast one. */
  const round = async (times: number) => {
    const before = await client.workTime();
    await client.ask(
      'gallery',
      async (gallery, { frames }, times) => {
        for (let i = 0; i < times; i++) {
          await gallery.open('list', i % 2);
          for (let frame = 0; frame < 2; frame++) frames.frame(16);
          gallery.close();
        }
      },
      times,
    );
    return (await client.workTime()) - before;
  };
  const load = () => client.ask('', (_, { frames }) => frames.load);
  await round(20);
  const [memory, loadBefore] = [await client.memory(), await load()];
  const first = await round(30);
  await round(140);
  const last = await round(30);
  // A movement may still run.
  await expect.poll(load).toBeLessThanOrEqual(loadBefore);
  // The browser's own compiled code grows a little; one page that stayed would weigh more than all of that.
  expect((await client.memory()) - memory).toBeLessThan(2);
  expect(last).toBeLessThan(first * 1.5);
});

test('what is missing or broken is reported once, and the page goes on', async () => {
  const client = await openGallery('touch');
  client.lacksFiles = true;
  await client.page.route('**/icon/item/*.png', (route) =>
    route.request().url().endsWith('10001.png') ? route.fulfill({ status: 404 }) : route.fulfill({ body: 'no picture', contentType: 'image/png' }),
  );
  await turnTo(client, '列表');
  await client.settle();
  for (let i = 0; i < 2; i++) {
    await client.tapOn('btnEnd');
    await restOfList(client);
    await client.settle();
  }
  const reports = client.takeErrors();
  expect(reports.length).toBeGreaterThan(3);
  expect(new Set(reports.map((line) => line.split('\n')[0])).size).toBe(reports.length);
  expect(await client.ask('labName', (label) => label.text)).toBeTruthy();
});
