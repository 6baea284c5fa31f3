/*
 * Checks the kit's parts by running them in the engine with blank pictures and a clock that is
 * moved by hand. Before each test the shared stage, windows and singletons are set up anew. A test
 * adds parts to the stage, lets frames run with `pass`, and then reads sizes, places and texts.
 * Taps are a touch down and up at stage coordinates, so they go through the same path as a
 * player's finger.
 */
import { beforeEach, expect, test } from 'vitest';
import { kit } from '../../../sandbox/art/kit';
import { Seen } from '../../../tests/kit/Seen';
import { Arrange, assets, blankImage, frames, Group, List, type Parts, Picture, resetEngine, stage, touches, type Visual, Widget } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { fillLang } from '../../framework/config/Lang';
import { dropAll } from '../../framework/event/Singleton';
import { gate } from '../../framework/view/ActivateUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { StageUtils } from '../../framework/view/StageUtils';
import { ViewCode } from '../../framework/view/ViewCode';
import { Vmgr } from '../../framework/view/ViewMgr';
import { utilHooks } from '../../framework/util/utilHooks';
import { Banner } from './Banner';
import { EmptyNote } from './EmptyNote';
import { GoldButton } from './GoldButton';
import { KitView } from './KitView';
import { ListBox } from './ListBox';
import { onInk, onPaper, rankOnInk, rankOnPaper } from './look';
import { Paper } from './Paper';
import { Scenery } from './Scenery';
import { Tabs } from './Tabs';
import { WinFrame } from './WinFrame';

beforeEach(async () => {
  Vmgr.cleanup();
  resetEngine();
  dropAll();
  assets.unlisted = (name) => `${name}.png`;
  // No picture is read from disk: each one is blank, 8 by 8.
  assets.read = async () => blankImage(8, 8);
  fillLang({ CLOSE_EMPTY_TIPS: '点击空白处关闭', LEVEL: '级' });
  // Skins and `rowClass` name parts by strings such as 'WinFrame' or 'TextRow', so their classes
  // must be loaded first. The pattern takes files with a capital first letter, which leaves out
  // helpers such as look.ts and this test.
  await new ViewCode(import.meta.glob<Record<string, unknown>>('./[A-Z]*.ts', { base: '/src/ui/kit' })).load('KitView');
  const { uiRoot } = StageUtils;
  uiRoot.percentWidth = uiRoot.percentHeight = 100;
  stage.add(uiRoot);
  Vmgr.init(uiRoot);
});

/**
 * Runs frames of 10 ms each, rounded up: 15 gives two. Layout that waits for a frame, delays and
 * tweens move on only in here, so a test calls it between a change and what it reads.
 */
const pass = (ms: number) => {
  for (let t = 0; t < ms; t += 10) frames.frame(10);
};

/**
 * A part and all that lies in it, at any depth, hidden ones too; a group comes before its
 * children.
 */
function allIn(visual: Visual): Visual[] {
  if (!(visual instanceof Group)) return [visual];
  return [visual, ...Array.from({ length: visual.count }, (_, i) => allIn(visual.at(i)!)).flat()];
}

test('every piece that the kit shows, in every state, is painted', () => {
  const view = stage.add(new KitView());
  pass(100);
  const wanted = new Set<string>();
  for (const state of ['', 'down', 'off', 'selected']) {
    // All widgets take the state before any source is read, since a state can change the pictures
    // of parts further in.
    for (const part of allIn(view)) if (part instanceof Widget) part.state = state;
    for (const part of allIn(view)) if (part instanceof Picture) wanted.add(`${part.source}`);
  }
  // A picture without a source enters the set as the word "null"; the prefix keeps it out.
  const pieces = [...wanted].filter((source) => source.startsWith('kit/')).map((source) => source.slice(4));
  // Without this, a view that showed nothing would pass the next check with an empty list.
  expect(pieces.length).toBeGreaterThan(50);
  expect(pieces.filter((name) => !kit[name])).toEqual([]);
});

// Short words, long words with spaces, and one long word that has no space to break at.
test.each([
  ['升 级', 230, 76],
  ['Alle Belohnungen abholen', 230, 76],
  ['Alle Belohnungen abholen', 150, 64],
  ['Verbesserungsmaterialien', 150, 64],
])('"%s" stays in a button of %i by %i', (text, width, height) => {
  const button = stage.add(new GoldButton());
  Object.assign(button, { label: text, width, height });
  pass(50);
  const { label } = button.ui;
  // The label lies in a group within the button, so its corner goes by way of the stage into the
  // button's own coordinates.
  const { x, y } = button.fromStage(label.toStage(0, 0).x, label.toStage(0, 0).y);
  expect(x).toBeGreaterThanOrEqual(8);
  expect(x + label.textWidth).toBeLessThanOrEqual(width - 8);
  expect(y).toBeGreaterThanOrEqual(0);
  expect(y + label.textHeight).toBeLessThanOrEqual(height);
  // Short words must keep their full size of 30; longer ones may shrink, but not below 12.
  expect(label.size).toBeGreaterThanOrEqual(text.length < 5 ? 30 : 12);
});

/** How much lighter one colour is than the other, as guidelines for readable text reckon it. */
function contrast(a: number, b: number): number {
  // The sum starts at 0.05, the offset that the contrast ratio adds to both sides. Black gives
  // 0.05 and white 1.05, which makes 21 the highest ratio.
  const light = (colour: number) =>
    [16, 8, 0].reduce((sum, shift, i) => {
      // One channel as a share of 1: for 0xf8edd5 a shift of 16 leaves 0xf8, so 248 / 255, about
      // 0.97.
      const part = ((colour >> shift) & 255) / 255;
      return sum + (part <= 0.03928 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4) * [0.2126, 0.7152, 0.0722][i]!;
    }, 0.05);
  const [one, other] = [light(a), light(b)];
  // The lighter one is always on top, so the order of the arguments doesn't matter and equal
  // colours give 1.
  return one > other ? one / other : other / one;
}

const papers = [0xf8edd5, 0xecd9b4, 0xfdf5e0, 0xe0c99c, 0xf9dd92];
const inks = [0x2f3568, 0x1b2047, 0x262c5a, 0x45291a];

test.each([
  ['paper', papers, onPaper, rankOnPaper],
  ['ink', inks, onInk, rankOnInk],
] as const)('words on %s can be read', (_, grounds, { good, bad, ...words }, ranks) => {
  for (const ground of grounds) {
    // Ordinary words need a ratio of 4.5; `good`, `bad` and the colours of ranks pass with 3.
    const weak = Object.entries(words).filter(([, { colour }]) => contrast(colour, ground) < 4.5);
    const pale = [good.colour, bad.colour, ...ranks].filter((colour) => contrast(colour, ground) < 3);
    // The ground stands on both sides so that a failure tells on which ground which words are too
    // weak.
    expect([ground.toString(16), weak.map(([name]) => name), pale.map((c) => c.toString(16))]).toEqual([ground.toString(16), [], []]);
  }
});

test('a framed window closes by its button, or says that a tap anywhere does', () => {
  const skin = { groupBg: { is: 'WinFrame', midX: 0, midY: 0, title: '背包' } } satisfies Parts;
  class Bag extends BaseWin<typeof skin> {
    static override skin = skin;
  }
  const bag = Vmgr.open(Bag)!;
  // Longer than the 240 ms in which a frame arrives.
  pass(400);
  expect(bag.labTitle!.text).toBe('背包');
  expect(bag.imgTipsClose!.visible).toBe(false);
  bag.hideBtnClose();
  expect(bag.imgTipsClose!.visible).toBe(true);
  // The button was just hidden; it must be back before it can be tapped.
  bag.btnClose!.visible = true;
  const { x, y } = bag.btnClose!.toStage(32, 32);
  touches.down(0, x, y);
  touches.up(0, x, y);
  pass(50);
  expect(Vmgr.getView(Bag)).toBeUndefined();
});

test('tabs share the width, also when their number changes', () => {
  const paper = stage.add(new Group());
  paper.width = 648;
  const tabs = paper.add(new Tabs());
  tabs.items = '升级|装备|命格|升阶';
  pass(50);
  const widths = () => tabs.rows.items.map((_, i) => tabs.rowAt(i)!.width);
  // The tabs keep 24 free on both sides: 648 - 48 = 600, a quarter of it each. Two tabs get 300.
  expect(widths()).toEqual([150, 150, 150, 150]);
  tabs.rows.replaceAll(['升级', { title: '装备', isShowRed: true }]);
  pass(50);
  expect(widths()).toEqual([300, 300]);
  expect((tabs.rowAt(1)!.ui as { imgRed: Visual }).imgRed.visible).toBe(true);
});

test('a tab whose function is closed cannot be chosen, and the player hears why', () => {
  const { isOpen } = gate;
  const told: number[] = [];
  // Stands in for the real gate: only function 7 is closed, and each id is noted for which the
  // player would be told.
  gate.isOpen = (id, tell) => {
    if (tell) told.push(id);
    return id !== 7;
  };
  Object.assign(Conf, { ActivateData: { 7: { Info: '', Valum: { RoleGrade: 12 } } } });
  const tabs = stage.add(new Tabs());
  // Takes back the margins that the constructor of `Tabs` sets, so that the width of 600 counts.
  Object.assign(tabs, { width: 600, left: null, right: null });
  tabs.rows.replaceAll(['升级', { title: '装备', fundId: 7 }, { title: '命格', fundId: 8 }]);
  pass(50);
  const chosen = [1, 2].map((i) => {
    const { x, y } = tabs.rowAt(i)!.toStage(20, 20);
    touches.down(0, x, y);
    touches.up(0, x, y);
    return tabs.selectedIndex;
  });
  // Put back before the expectation, which would otherwise leave the replaced gate to later tests
  // if it failed.
  gate.isOpen = isOpen;
  // The tap on the closed tab leaves index 0, the next one chooses 2. Both ask the gate aloud. The
  // lock's text joins the grade 12 with the word for LEVEL.
  expect([chosen, told, tabs.rowAt(1)!.greyed, new Seen(tabs).text('imgLock')]).toEqual([[0, 2], [7, 8], true, '12级']);
  // New entries without a function must not inherit the grey of the tab that stood in their place.
  tabs.rows.replaceAll(['一', '二', '三']);
  pass(50);
  expect(tabs.rowAt(1)!.greyed).toBe(false);
});

test('a short list ends in empty places, a long one does not', () => {
  const skin = { box: { is: 'ListBox', width: 300, height: 350, foot: 'kit/slot', parts: { list: { is: 'List', grid: { columns: 3 } } } } } satisfies Parts;
  const view = stage.add(new Widget<typeof skin>());
  view.skin = skin;
  const { list, box } = view.ui;
  list.onRowMade = (_, row) => Object.assign(row, { width: 100, height: 100 });
  const places = (count: number) => {
    list.rows.replaceAll(Array.from({ length: count }, (_, i) => i));
    pass(50);
    return allIn(box).filter((part) => part instanceof Picture && part.source === 'kit/slot' && part.visible).map(({ x, y }) => [x, y]);
  };
  // Rows of 100 in a height of 350 make four rows of three, so 12 places. Seven are taken; the
  // five left begin beside the seventh, at 100, 200.
  expect(places(7)).toEqual([[100, 200], [200, 200], [0, 300], [100, 300], [200, 300]]);
  // Thirteen entries need a fifth row and run past the box; an empty list shows no places at all.
  expect([places(13), places(0)]).toEqual([[], []]);
});

test('an empty list says so until it has something', () => {
  const skin = { box: { is: 'ListBox', width: 300, height: 400, empty: '没有邮件', parts: { list: { is: 'List' } } } } satisfies Parts;
  const view = stage.add(new Widget<typeof skin>());
  view.skin = skin;
  const note = () => allIn(view).find((part) => part instanceof EmptyNote)?.text;
  pass(50);
  expect(note()).toBe('没有邮件');
  view.ui.list.rows.replaceAll(['一封信']);
  pass(50);
  expect(note()).toBeUndefined();
  view.ui.list.rows.replaceAll([]);
  pass(50);
  expect(note()).toBe('没有邮件');
  // No frame runs after this: the note that is already there must change at once.
  view.ui.box.empty = '黑名单中没有人';
  expect(note()).toBe('黑名单中没有人');
});

test('a window is as high as its list, once there is something; later it only grows', () => {
  const frame = new WinFrame(), box = frame.add(Object.assign(new ListBox(), { left: 30, right: 30, top: 80, bottom: 40 }));
  const list = box.add(Object.assign(new List<string>(), { rowClass: 'TextRow', arrange: new Arrange('column') }));
  stage.add(frame);
  const heightOf = (rows: number) => {
    list.rows.replaceAll(Array.from({ length: rows }, (_, i) => `${i}`));
    pass(300);
    return frame.height;
  };
  // The order counts. The empty list takes the 360 of a note and the 120 around the box; the first
  // entries may still lower the frame from there.
  const none = heightOf(0), three = heightOf(3);
  expect(none).toBeGreaterThan(three);
  expect(three).toBe(120 + list.contentHeight);
  // One entry after three leaves the height as it was, and a hundred stop at the 900 that the
  // frame had at first.
  expect([heightOf(1), heightOf(100)]).toEqual([three, 900]);
});

test('under each of its tabs a window is as high as that needs, and the tabs stay where they are', () => {
  const room = stage.add(Object.assign(new Group(), { width: 720, height: 1280 }));
  const frame = Object.assign(new WinFrame(), { midY: 0, height: 1000 });
  const tabs = frame.add(Object.assign(new Tabs(), { items: '多|少', top: 80 }));
  // Only the pane of 50 rows is visible at first, and only what is visible counts for the height
  // under tabs.
  const panes = [50, 2].map((rows) => {
    const pane = frame.add(Object.assign(new Group(), { top: 160, bottom: 30, visible: rows > 2 }));
    const box = pane.add(Object.assign(new ListBox(), { top: 0, bottom: 0 }));
    const list = box.add(Object.assign(new List<string>(), { rowClass: 'TextRow', arrange: new Arrange('column') }));
    list.rows.replaceAll(Array.from({ length: rows }, (_, i) => `${i}`));
    return { pane, list };
  });
  tabs.on('selected', () => panes.forEach(({ pane }, i) => (pane.visible = i === tabs.selectedIndex)));
  room.add(frame);
  const turn = (to: number) => {
    const { x, y } = tabs.rowAt(to)!.toStage(20, 20);
    touches.down(0, x, y);
    touches.up(0, x, y);
    // Long enough for the 150 ms that the frame waits before it may become lower.
    pass(300);
    return frame.height;
  };
  pass(300);
  const { y } = frame;
  // The entries are worked out from left to right, so each `frame.y` is read after the turn before
  // it. 190 is the pane's 160 above and 30 below.
  expect([frame.height, turn(1), frame.y, turn(0), frame.y]).toEqual([1000, 190 + panes[1]!.list.contentHeight, y, 1000, y]);
});

test('a page with tabs of its own makes the window as high as each of them needs', () => {
  const frame = stage.add(Object.assign(new WinFrame(), { height: 1000 }));
  const page = frame.add(Object.assign(new Group(), { top: 160, bottom: 30 }));
  const tabs = page.add(Object.assign(new Tabs(), { items: '多|少' }));
  const box = page.add(Object.assign(new ListBox(), { top: 70, bottom: 0 }));
  const list = box.add(Object.assign(new List<string>(), { rowClass: 'TextRow', arrange: new Arrange('column') }));
  // Here one list is refilled instead of panes changing places: 50 rows under the first tab, 2
  // under the second.
  const show = () => list.rows.replaceAll(Array.from({ length: tabs.selectedIndex ? 2 : 50 }, (_, i) => `${i}`));
  show();
  tabs.on('selected', show);
  pass(300);
  const { x, y } = tabs.rowAt(1)!.toStage(20, 20);
  touches.down(0, x, y);
  touches.up(0, x, y);
  pass(300);
  // The margins of page and box add up: 160 + 30 + 70 + 0 = 260.
  expect(frame.height).toBe(260 + list.contentHeight);
});

test('a window ends below the part that it was told, as high as that may become', () => {
  const frame = stage.add(new WinFrame()), part = frame.add(Object.assign(new Group(), { top: 80, height: 100 }));
  frame.endBelow(part, 30);
  const heights = [300, 120].map((height) => {
    part.height = height;
    pass(50);
    return frame.height;
  });
  // Top, height and room: 80 + 300 + 30 = 410, then 80 + 120 + 30 = 230. So it follows downwards
  // as well as upwards.
  expect(heights).toEqual([410, 230]);
});

test('paper that hugs its list ends below it, and never beyond its own place', () => {
  const screen = stage.add(Object.assign(new Group(), { width: 600, height: 1000 }));
  const paper = Object.assign(new Paper(), { left: 0, right: 0, top: 200, bottom: 20, hugs: true });
  const box = paper.add(Object.assign(new ListBox(), { left: 16, right: 16, top: 80, bottom: 40 }));
  const list = box.add(Object.assign(new List<string>(), { rowClass: 'TextRow', arrange: new Arrange('column') }));
  screen.add(paper);
  const heightOf = (rows: number) => {
    list.rows.replaceAll(Array.from({ length: rows }, (_, i) => `${i}`));
    pass(300);
    return paper.height;
  };
  // Its place is 1000 - 200 - 20 = 780, which it fills when the list is empty or too long. Three
  // rows need the 120 around the box and their own height.
  expect([heightOf(0), heightOf(100), heightOf(3)]).toEqual([780, 780, 120 + list.contentHeight]);
  // Tabs above the list have come.
  box.top = 160;
  pass(50);
  expect(paper.height).toBe(200 + list.contentHeight);
  screen.height = 1400;
  pass(50);
  // A higher screen gives more place, but a short list doesn't take it; the long one below does,
  // up to 1400 - 220 = 1180.
  expect(paper.height).toBe(200 + list.contentHeight);
  expect(heightOf(100)).toBe(1180);
});

test.each([
  [1280, 0, 0, { midY: 0 }], [1560, 88, 62, { midY: 0 }], [1700, 0, 0, { bottom: 0 }],
  [1560, 88, 62, { bottom: -80 }], [1700, 0, 0, { bottom: -80 }],
])('a scene fills a screen of %i also where the device covers %i and %i, and keeps its form', (height, top, bottom, place) => {
  const { uiRoot } = StageUtils, scene = uiRoot.add(Object.assign(new Scenery(), place));
  stage.height = height;
  Object.assign(uiRoot, { top, bottom });
  pass(50);
  // With 1560, 88 and 62 the root is 1410 high, so a centred scene becomes 1410 + 2 * 88 = 1586
  // and reaches from 0 to 1586 on the stage.
  const above = scene.toStage(0, 0).y, below = scene.toStage(0, scene.height).y;
  // The root is shared by the tests and `beforeEach` sets only its percentages, so the margins go
  // before an expectation can fail.
  Object.assign(uiRoot, { top: null, bottom: null });
  expect([above <= 0, below >= height, (scene.width / scene.height).toFixed(3)]).toEqual([true, true, '0.462']);
});

test('a banner whose time is over has no clock', () => {
  const banner = stage.add(new Banner()), now = utilHooks.serverTime();
  const hasClock = (end: number) => {
    banner.until(end);
    return banner.ui.grpTime.visible;
  };
  // An end of 0 counts as over, like one in the past.
  expect([now + 60, now - 60, 0].map(hasClock)).toEqual([true, false, false]);
});
