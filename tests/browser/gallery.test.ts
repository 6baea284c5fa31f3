import { expect, test } from 'vitest';
import type { PageName } from '../../src/gallery/Gallery';
import { LONG_PHONE, open, PHONE, TABLET } from './browser';
import type { ClientPage, Point } from './ClientPage';

async function openGallery(page: PageName, size = PHONE, tab = 0) {
  const client = await open(`/gallery.html?page=${page}&tab=${tab}`, size);
  await client.ask('strip', () => null);
  return client;
}

/** Taps a tab by its place; `bar` is the name of the strip. */
async function turnTo(client: ClientPage, bar: string, index: number) {
  const tabs = await client.ask(bar, (part) => ({ count: part.rows.length, ...part.toStage(0, 0), width: part.width }));
  const middle = await client.middleOf(bar);
  const first = middle.x - ((await client.page.locator('canvas').boundingBox())!.width / 720) * (tabs.width / 2);
  await client.tap(first + ((middle.x - first) * 2 * (index + 0.5)) / tabs.count, middle.y);
}

const shapes = { phone: PHONE, 'long-phone': LONG_PHONE, tablet: TABLET };

test.each(Object.entries(shapes))('the gallery fills a %s, and every page opens at a tap', async (name, size) => {
  const client = await openGallery('widget', size);
  const titles = ['组件', '列表', '文字', '人物', '图像', '动效', '触摸'];
  for (const [i, title] of titles.entries()) {
    await turnTo(client, 'nav', i);
    expect(await client.ask('strip', (strip) => strip.title)).toBe(title);
    await client.page.waitForTimeout(name === 'phone' ? 1500 : 500);
    await client.shot(`gallery-${name}-${i + 1}`);
  }
  const foot = await client.ask('foot', (part, { stage }) => stage.height - part.toStage(0, part.height).y);
  expect(foot).toBe(0);
});

test('a mouse ticks a box, moves a slider, throws a list and chooses a row', async () => {
  const client = await openGallery('widget');
  await client.tapOn('checkWidget0');
  expect(await client.ask('checkWidget0', (box) => box.selected)).toBe(true);
  const thumb = await client.middleOf('slideWidget0');
  await client.drag(thumb, { x: thumb.x + 300, y: thumb.y });
  expect(await client.ask('slideWidget0', (slider) => slider.value)).toBe(100);

  await turnTo(client, 'nav', 1);
  const { x, y } = await client.middleOf('box');
  await client.drag({ x, y: y + 300 }, { x, y: y - 300 }, 5);
  const thrown = await client.ask('list', (list) => list.scrollY);
  expect(thrown).toBeGreaterThan(300);
  await client.page.waitForFunction(() => new Promise((done) => setTimeout(() => done(true), 2500)));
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
  await client.shot('gallery-fingers');
});

test('an input method writes Chinese into the input, as far as there is room', async () => {
  const client = await openGallery('text', PHONE, 2);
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
  await client.shot('gallery-input');
});
