import { expect, test } from 'vitest';
import type { PageName } from '../../src/gallery/Gallery';
import { LONG_PHONE, open, PHONE, TABLET } from './browser';
import type { ClientPage, Point } from './ClientPage';

/** Without a graphics card the processor fills every dot: few are enough where no picture is kept. */
const SMALL = { width: 270, height: 480 };

async function openGallery(page: PageName, size = SMALL, tab = 0) {
  const client = await open(`/gallery.html?page=${page}&tab=${tab}`, size);
  await client.ask('strip', () => null);
  await client.settle();
  return client;
}

/** What moves all the time would keep the browser from taking the picture. */
const hold = (client: ClientPage, on: boolean) => client.ask('', (_, { frames }, on) => void (frames.held = !!on), on);

/** Taps the tab of that title on the strip below. */
async function turnTo(client: ClientPage, title: string) {
  const tab = await client.ask(
    'nav',
    async (nav, { frames }, title) => {
      const index = nav.rows.items.findIndex((tab: { title: string }) => tab.title === title);
      nav.scrollX = Math.max(0, nav.placeOf(index) - 300);
      await new Promise<void>((done) => frames.after(0, done));
      return nav.rowAt(index).toStage(55, 60);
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
])('the gallery fills a %s, and its pages open at a tap', async (name, size, titles) => {
  const client = await openGallery('widget', size);
  for (const title of titles) {
    await turnTo(client, title);
    expect(await client.ask('strip', (strip) => strip.title)).toBe(title);
    await client.settle();
    await expect.poll(() => client.ask(...pages[title]!), { timeout: 10_000, message: title }).toBe(true);
    await hold(client, true);
    await client.shot(`gallery ${name} ${title}`);
    await hold(client, false);
  }
  expect(await client.ask('foot', (part, { stage }) => stage.height - part.toStage(0, part.height).y)).toBe(0);
}, 180_000);

test('grey pictures are grey, and others are not', async () => {
  const client = await openGallery('picture');
  const scale = SMALL.width / 720;
  const colourOf = async (index: number) => {
    const { x, y } = await client.ask('cells', (cells, _, index) => cells.at(index).toStage(70, 70), index);
    return client.pixel(x * scale, y * scale);
  };
  const [plain, grey] = [await colourOf(0), await colourOf(1)];
  expect(Math.max(...plain) - Math.min(...plain)).toBeGreaterThan(30);
  expect(Math.max(...grey) - Math.min(...grey)).toBeLessThan(4);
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
  await client.drag({ x, y: y + 120 }, { x, y: y - 120 }, 5);
  const thrown = await client.ask('list', (list) => list.scrollY);
  expect(thrown).toBeGreaterThan(300);
  await client.ask('list', async (list, { frames }) => {
    for (let last = NaN; last !== list.scrollY; await new Promise<void>((done) => frames.after(200, done))) last = list.scrollY;
  });
  expect(await client.ask('list', (list) => list.scrollY)).toBeGreaterThan(thrown);
  await client.tap(x, y);
  expect(await client.ask('list', (list) => list.selectedIndex)).toBeGreaterThan(5);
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
  const client = await openGallery('text', SMALL, 2);
  await client.tapOn('inpName');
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

test('a heavy page that opens and closes 200 times leaves memory and script time where they were', async () => {
  const client = await openGallery('widget');
  const round = (times: number) =>
    client.ask(
      'gallery',
      async (gallery, { frames }, times) => {
        const spent: number[] = [];
        const frame = frames.frame;
        frames.frame = function (ms) {
          const began = performance.now();
          frame.call(this, ms);
          spent.push(performance.now() - began);
        };
        for (let i = 0; i < times; i++) {
          await gallery.open('list', i % 2);
          await new Promise<void>((done) => frames.after(30, done));
          gallery.close();
        }
        frames.frame = frame;
        return spent.sort((a, b) => a - b)[Math.floor(spent.length * 0.75)]!;
      },
      times,
    );
  const load = () => client.ask('', (_, { frames }) => frames.load);
  await round(20);
  const [memory, loadBefore] = [await client.memory(), await load()];
  const first = await round(30);
  await round(140);
  const last = await round(30);
  // A movement may still run.
  await expect.poll(load, { timeout: 5000 }).toBeLessThanOrEqual(loadBefore);
  // The browser's own compiled code grows a little; one page that stayed would weigh more than all of that.
  expect((await client.memory()) - memory).toBeLessThan(2);
  expect(last).toBeLessThan(first * 1.5 + 1);
}, 180_000);

test('what is missing or broken is reported once, and the page goes on', async () => {
  const client = await openGallery('touch');
  await client.page.route('**/icon/item/*.png', (route) =>
    route.request().url().endsWith('10001.png') ? route.fulfill({ status: 404 }) : route.fulfill({ body: 'no picture', contentType: 'image/png' }),
  );
  await turnTo(client, '列表');
  await client.settle();
  await client.tapOn('btnEnd');
  await client.page.waitForTimeout(1500);
  await client.tapOn('btnEnd');
  await client.settle();
  const reports = client.takeErrors().filter((line) => !line.startsWith('Failed to load resource'));
  expect(reports.length).toBeGreaterThan(3);
  expect(new Set(reports.map((line) => line.split('\n')[0])).size).toBe(reports.length);
  expect(await client.ask('labName', (label) => label.text)).toBeTruthy();
  // Those that came late.
  client.takeErrors();
});
