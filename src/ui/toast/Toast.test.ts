/*
 * Drives `Toast` through its static calls and reads from the stage what is shown. Time moves in
 * frames of 20 ms that the tests hand out, so the start and end of texts, goods, banners and news
 * can be checked at exact moments. Tables are filled before each test, and `open` sets which
 * windows the news find.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { frames, type Label, resetEngine, stage } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { ErrorMessage } from '../../framework/config/ErrorMessage';
import { dropAll } from '../../framework/event/Singleton';
import { setLiveView, type View, type ViewClass } from '../../framework/view/View';
import { Vmgr } from '../../framework/view/ViewMgr';
import { GoodsToastView } from './GoodsToastView';
import { NormalToastView } from './NormalToastView';
import { TaskDoneCom } from './TaskDoneCom';
import { Toast } from './Toast';

const STEP = 20;
/**
 * Ended notices have left the stage, so they no longer count here.
 */
const shown = <T>(kind: abstract new () => T) => stage.$children.filter((child): child is T & typeof child => child instanceof kind);
const tips = () => shown(NormalToastView).map((view) => view.ui.textDisplay.text).join();
const banner = () => shown(TaskDoneCom)[0]?.ui.textDisplay.text;
const pass = (ms: number) => {
  for (let t = 0; t < ms; t += STEP) frames.frame(STEP);
};

class AirShipView {}
class ShopView {}
class TavernView {}
const windows = [AirShipView, ShopView, TavernView] as unknown as ViewClass[];
/** Lets windows be open, the last one in front. */
const open = (...types: object[]) => {
  Vmgr['wins'] = types as ViewClass[];
  // Windows that are not named are closed again. The tavern is open but hidden, for the rule that
  // news may run there all the same.
  for (const type of windows) setLiveView(type, types.includes(type) ? ({ visible: type.name !== 'TavernView' } as View) : null);
};

beforeEach(() => {
  resetEngine();
  // `Toast` keeps its queues and views between calls; a test must not begin with those of the
  // last.
  dropAll();
  // Row 1 of the news is seen anywhere, row 2 in two windows found through `ActivateData`, and row
  // 3 names no window.
  Object.assign(Conf, {
    ItemData: { 7: { ItemName: '灵气露', Rare: 2, IconNo: 7 } },
    ItemVirtualData: { cash: { ItemName: '金币', Rare: 4, IconNo: 1 } },
    HeroData: {},
    ChatSysData: { 1: { View: [-1] }, 2: { View: [1041, 1042] }, 3: {} },
    ActivateData: { 1041: { ViewName: 'ShopView' }, 1042: { ViewName: 'TavernView' } },
  });
});
afterEach(() => open());

test('texts begin 120 ms apart in their order; one that has risen ends the one before', () => {
  for (const text of ['a', 'b', 'c']) Toast.popTip(text);
  const seen = [0, 100, 20, 100, 20, 940, 20, 100, 20].map((ms) => {
    pass(ms);
    return tips();
  });
  // The moments are 0, 100, 120, 220, 240, 1180, 1200, 1300 and 1320 ms. The first text has risen
  // at 1200 but stays until the second has risen at 120 + 1200 = 1320.
  expect(seen).toEqual(['a', 'a', 'a,b', 'a,b', 'a,b,c', 'a,b,c', 'a,b,c', 'a,b,c', 'b,c']);
  pass(900);
  expect(tips()).toBe('c');
  pass(100);
  expect([tips(), frames.load]).toEqual(['', 1]);
  Toast.popTip('d');
  // A view from the pool would still be risen and faded if `reset` did not restore it.
  expect(shown(NormalToastView)[0]).toMatchObject({ alpha: 1, offsetY: 0 });
});

test.each<[string, () => void, string]>([
  ['no text', () => Toast.popTip(''), ''],
  ['a code with a text', () => Toast.popError(201), '货币不足'],
  ['a code that stays silent', () => Toast.popError(907), ''],
  ['a code without a text', () => Toast.popError(4444), '请稍后 (4444)'],
])('%s', (_, pop, expected) => {
  // 907 has a text here and must stay silent even so; 4444 has none and borrows that of 2, with
  // its own number behind it.
  Object.assign(ErrorMessage, { 2: '请稍后', 201: '货币不足', 907: '不显示' });
  pop();
  expect(tips()).toBe(expected);
});

test('goods begin 300 ms apart; more of them wait for those before', () => {
  const begun: string[] = [];
  const seen = new Set<object>();
  const item = (amount: number) => ({ goodsId: amount > 5 ? 'cash' : 7, goodsType: 'item', amount });
  Toast.popGoods([1, 2, 3, 4].map(item));
  for (let t = 0; t <= 1600; t += STEP) {
    // These come while two of the first four still wait, so they begin at 1200 and 1500. The last
    // is of an unknown kind and shows its amount without a name.
    if (t === 500) Toast.popGoods([{ ...item(50), text: '猜对了，获得' }, { goodsId: 9, goodsType: '?', amount: 1 }]);
    for (const view of shown(GoodsToastView)) {
      if (seen.has(view)) continue;
      seen.add(view);
      begun.push(`${t} ${view.ui.labName.text}${view.ui.labNum.text}`);
    }
    frames.frame(STEP);
  }
  expect(begun).toEqual(['0 灵气露+1', '300 灵气露+2', '600 灵气露+3', '900 灵气露+4', '1200 猜对了，获得金币+50', '1500 +1']);
});

// The second 12 is taken because nothing large is in the list yet; the third is dropped because 3
// waits there. Each banner lasts 1200 + 800 = 2000 ms.
test('banners of tasks follow each other; small ones are left out beside large ones', () => {
  for (const taskType of [12, 12, 3, 12, 5]) Toast.popTask({ taskType, text: `${taskType}` });
  const seen: unknown[] = [];
  for (let i = 0; i < 5; i++) {
    seen.push(banner());
    pass(2000);
  }
  expect(seen).toEqual(['12', '12', '3', '5', undefined]);
});

/** Where the text of the strip is. */
const strip = () => (stage.$children.at(-1) as unknown as { ui: { textDisplay: Label } } | undefined)?.ui.textDisplay;

// Ten letters of size 24 are 240 wide: they stop at (492 - 240) / 2 = 126 after 2400 ms. Thirty
// are 720 wide, more than the strip, so they pass -114 without a stay.
test.each([
  [10, undefined, [126, 126], [2400, 2000, 2400]],
  [10, 500, [126, 126], [2400, 500, 2400]],
  [30, undefined, [-114], [7200, 7200]],
])('a text of %i characters that is to stay for %s', (length, roll_time, places, [...times]) => {
  // The markup must not count towards the width, only the one letter that it styles.
  const run = { sys_no: 1, msg: '|C=0xFFD777&T=云|'.repeat(length), roll_time };
  Toast.popMarquee(run);
  Toast.popMarquee({ ...run, msg: '海' });
  const label = strip()!;
  expect(label.x).toBe(492);
  for (const place of places) {
    pass(times.shift()!);
    expect(label.x).toBeCloseTo(place);
  }
  // One frame before the end the first text still runs; one frame after it the second has begun.
  pass(times[0]! - STEP);
  expect(label.text[0]).toBe('云');
  pass(2 * STEP);
  expect(label.text).toBe('海');
  // One letter is 24 wide and needs 240 ms each way around its stay.
  pass(240 + 2000 + 240);
  expect(stage.count).toBe(0);
});

test.each<[string, number, object[], boolean]>([
  ['seen anywhere', 1, [ShopView], true],
  ['its window is open', 2, [AirShipView, ShopView], true],
  ['its window is open, though hidden', 2, [TavernView, AirShipView], true],
  ['its windows are closed', 2, [AirShipView], false],
  ['it is to be seen nowhere', 3, [AirShipView], false],
  ['it is unknown', 4, [AirShipView], false],
])('news: %s', (_, sys_no, types, expected) => {
  open(...types);
  Toast.popMarquee({ sys_no, msg: '云' });
  expect(stage.count).toBe(+expected);
});

// Both wait 2000 ms side by side and then queue up: the first runs for 240 + 2000 + 240 = 2480 ms
// before the second begins.
test('news of the pond come later, each of them', () => {
  Toast.popMarquee({ sys_no: 1, msg: '云', extdata: 'wishingpond' });
  Toast.popMarquee({ sys_no: 1, msg: '海', extdata: 'wishingpond' });
  pass(1980);
  expect(stage.count).toBe(0);
  pass(40);
  expect(strip()?.text).toBe('云');
  pass(2480);
  expect(strip()?.text).toBe('海');
});

// The airship keeps the news only while it is in front, the tavern even behind another window.
test.each<[object[], boolean]>([
  [[ShopView, AirShipView], false],
  [[TavernView, ShopView], false],
  [[AirShipView, ShopView], true],
])('with %o open the news end: %s', (types, ends) => {
  Toast.popMarquee({ sys_no: 1, msg: '云' });
  open(...types);
  expect([Toast.closeMarquee(), stage.count]).toEqual([ends, +!ends]);
  Toast.popMarquee({ sys_no: 1, msg: '海' });
  // News that went on are still first in the list, so the new one has to wait behind them.
  expect(strip()?.text).toBe(ends ? '海' : '云');
});
