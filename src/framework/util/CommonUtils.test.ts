import { beforeEach, describe, expect, test, vi } from 'vitest';
import texts from '../../../game/texts/framework.json';
import { Button, frames, Group, host, type Label, List, Picture } from '../../engine';
import { resetEngine, row, Scroller, stage, storage, time } from '../../engine';
import { Conf } from '../config/Conf';
import { fillLang, Lang } from '../config/Lang';
import { dropAll } from '../event/Singleton';
import { StageUtils } from '../view/StageUtils';
import { viewHooks } from '../view/viewHooks';
import { Vmgr } from '../view/ViewMgr';
import { utilHooks } from './utilHooks';
import { AppVars } from './AppVars';
import { CommonUtils } from './CommonUtils';

let told: unknown[];

beforeEach(() => {
  resetEngine();
  dropAll();
  fillLang(texts);
  delete AppVars.lang;
  delete AppVars.isMiniGame;
  told = [];
  utilHooks.uid = () => 7;
  viewHooks.toast = (text) => told.push(text);
});

const pass = (ms: number) => {
  for (let t = 0; t < ms; t += 20) frames.frame(20);
};

describe('numbers', () => {
  test.each([
    [9999, 1, '9999'],
    [10000, 1, '1万'],
    [99999, 2, '99999'],
    [999999, undefined, '999999'],
    [2000000, undefined, '200万'],
    [100000000, undefined, '1亿'],
    [129999999, undefined, '1.2亿'],
    [NaN, undefined, '0'],
  ])('%i in style %s is "%s"', (n, style, text) => expect(CommonUtils.transNum(n, style)).toBe(text));

  test('nobody pays more than he reads', () => {
    expect([0, 120_000, 199_980, 150_000_000, 159_990_000].map(CommonUtils.transPrice)).toEqual(['0', '12万', '199980', '1.5亿', '159990000']);
  });

  test('a step is to be seen, however small it is', () => {
    expect(CommonUtils.transStep(100_312, 105_500, 2)).toEqual(['100312', '105500']);
    expect(CommonUtils.transStep(100_312, 110_500, 2)).toEqual(['10万', '11万']);
  });

  test.each([
    [0, '零'],
    [10, '十'],
    [11, '十一'],
    [20, '二十'],
    [99, '九十九'],
    [100, '100'],
  ])('%i is "%s"', (n, text) => expect(CommonUtils.transNumToCHN(n)).toBe(text));

  test('another language has other words in another order', () => {
    expect([CommonUtils.getLevelStr(5), CommonUtils.NumberStringCompress(123456)]).toEqual(['5级', '12万']);
    AppVars.lang = 'en';
    fillLang({ ...Lang, HUNDRED_MILLION: 'M' });
    expect([CommonUtils.transNum(150000000), CommonUtils.getLevelStr(5, 'Lv')]).toEqual(['150M', 'Lv5']);
  });
});

test('each role remembers for itself', () => {
  CommonUtils.saveCheckBState('mute', true);
  expect([CommonUtils.getCheckBState('mute'), storage.read('7mute')]).toEqual([true, '1']);
  utilHooks.uid = () => 8;
  expect([CommonUtils.getCheckBState('mute'), CommonUtils.getLocalStorage('mute')]).toEqual([false, null]);
  CommonUtils.saveLocalStorage('mute', 2);
  expect(CommonUtils.getCheckBState('mute')).toBe(false);
});

test.each([
  ['2024-03-03T04:59:00Z', 5, '2024.3.2'],
  ['2024-03-03T05:00:00Z', 5, '2024.3.3'],
  ['2024-03-01T00:30:00Z', 5, '2024.2.29'],
  ['2024-03-03T00:30:00Z', 0, '2024.3.3'],
])('at %s the day that turns at %i is %s', (now, hour, key) => {
  time.setZone(0);
  utilHooks.serverTime = () => Date.parse(now) / 1000;
  expect(CommonUtils.getDailyKey(hour)).toBe(key);
});

test('the lock opens by itself', () => {
  CommonUtils.lock_delayUnlock(100);
  pass(80);
  expect(stage.touchesOn).toBe(false);
  pass(40);
  expect(stage.touchesOn).toBe(true);
});

test('only what was copied is said to be', async () => {
  await CommonUtils.copyText('a');
  expect(told).toEqual([]);
  const copied: string[] = [];
  host.page = { nativeShell: { call: (...args: string[]) => copied.push(...args) } };
  await CommonUtils.copyText('a');
  expect([copied, told]).toEqual([['copyText', 'a'], ['已复制']]);

  AppVars.isMiniGame = 1;
  let answer: { success(): void; fail(): void } | undefined;
  host.page = { platform: { copyClipboard: (request: typeof answer) => (answer = request) } };
  for (const outcome of ['fail', 'success'] as const) {
    const done = CommonUtils.copyText('b');
    answer![outcome]();
    await done;
  }
  expect(told).toEqual(['已复制', '已复制']);
});

test('a target has one tip', () => {
  utilHooks.showVirtualTips = (money) => told.push(money);
  vi.spyOn(Vmgr, 'openNamed').mockImplementation(async (...opened) => void told.push(opened));
  const icon = stage.add(new Picture());
  icon.width = icon.height = 40;
  CommonUtils.addTips(icon, 1, 'cash', told);
  CommonUtils.addTips(icon, 0, 'a text', {});
  icon.raise('tap');
  expect(told).toEqual([['PropItemTipsView', [0, { x: 20, y: 20 }, 'a text', undefined, undefined]]]);
});

test('the icon of a cost stands before the label, and both in its place', () => {
  const button = new Button();
  button.skin = { label: { is: 'Label', midX: 0, midY: 3, text: '100' } };
  button.width = 200;
  button.height = 60;
  stage.add(button);
  const icon = CommonUtils.addBtnCostImg(button, '', 5);
  icon.width = icon.height = 20;
  frames.frame(20);
  const label = button.part<Label>('label')!;
  const [left, right] = [icon.toStage(0, 0).x, label.toStage(label.width, 0).x];
  expect(label.toStage(0, 0).x).toBeCloseTo(left + 25);
  expect(left + right).toBeCloseTo(200);
  expect(label.toStage(0, label.height / 2).y).toBeCloseTo(33);
});

describe('a list of 20 that lies sideways, of which 5 are seen', () => {
  function open() {
    const scroller = stage.add(new Scroller());
    scroller.width = 500;
    scroller.height = 50;
    const list = new List<number>();
    list.arrange = row({ gap: 10 });
    list.rowSkin = { back: { is: 'Group', width: 90, height: 50 } };
    list.rows.replaceAll(Array.from({ length: 20 }, (_, i) => i));
    scroller.view = list;
    frames.frame(20);
    return { scroller, list };
  }

  // Each item takes 100.
  test.each([
    [7, 700, 500],
    [1, 100, 0],
    [10, 700, 700],
    [11, 700, 900],
    [19, 1400, 1490],
  ])('with %i selected at %i it scrolls to %i', (selected, from, to) => {
    const { scroller, list } = open();
    list.selectedIndex = selected;
    list.scrollX = from;
    CommonUtils.judgeCurrentPos(scroller);
    pass(300);
    expect(list.scrollX).toBeCloseTo(to);
  });

  test('an item is scrolled to as far as the list goes', () => {
    const { scroller, list } = open();
    CommonUtils.moveSrc(scroller, 1, 50, 100, 3);
    pass(200);
    expect(list.scrollX).toBeCloseTo(250);
    CommonUtils.moveSrc(scroller, 1, 50, 100, 19);
    pass(500);
    expect(list.scrollX).toBeCloseTo(1490);
  });
});

test('a pop-up stays on the screen', () => {
  const view = new Group();
  view.width = 200;
  view.height = 100;
  const xs = [20, 300, 700].map((x) => {
    CommonUtils.judgePosView(view, { x, y: 500 }, 720);
    return view.x;
  });
  expect([xs, view.y]).toEqual([[10, 200, 510], 360]);
});

test.each([
  [1280, 100],
  [1360, 150],
  [1440, 200],
  [1600, 200],
])('on a screen %i high it is %i', (height, size) => {
  StageUtils.uiRoot.height = height;
  expect(CommonUtils.resizeHandler(200, 100)).toBe(size);
});

test('copies share nothing with the original', () => {
  class Hero {
    skills = [0];
  }
  const hero = { skills: [1, { level: 2 }], name: null };
  const copy = CommonUtils.deepCopy(hero, Hero);
  expect(copy).toBeInstanceOf(Hero);
  expect(copy).toMatchObject(hero);
  expect(copy.skills[1]).not.toBe(hero.skills[1]);
});

test('data is read as the server writes it', () => {
  expect(CommonUtils.strDataAryToAry('1,2;3,4;', true)).toEqual([[1, 2], [3, 4]]);
  expect(CommonUtils.strDataAryToAry('1,2;3,4')).toEqual([['1', '2']]);
  expect(CommonUtils.int64ToNumber2({ high: 1, low: -1 })).toBe(2 ** 33 - 1);
  expect(CommonUtils.int64ToNumber2({ high: -1, low: -1 })).toBe(-1);
  expect(CommonUtils.floatToNumber(1.239)).toBe(1.24);
  expect(CommonUtils.converToArray({ 2: 'b', 1: 'a' })).toEqual(['a', 'b']);
});

test('a rarity has its images, and none counts as the first', () => {
  const images = (n: number) => ({ HeroBg: `bg_${n}`, HeroBgBox: `box_${n}_1_png`, ArrayRound: n });
  Object.assign(Conf, { HeroColor: { 1: images(1), 2: images(2) } });
  expect(CommonUtils.getBgImgByRare(2)).toBe('bg_2_2_png');
  expect(CommonUtils.getBgImgByRare(0, true)).toBe('bg_1_1_png');
  expect(CommonUtils.getBgBoxImgByRare1(2)).toBe('box_2_2_png');
  expect(CommonUtils.getArrayRound(0)).toBeUndefined();
});
