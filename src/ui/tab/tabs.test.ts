import { afterEach, beforeEach, expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { frames, type Group, Label, type Parts, type Row, type Scroller, stage } from '../../engine';
import { BaseModel } from '../../framework/event/BaseModel';
import { postRedPoint } from '../../framework/event/marks';
import { gate } from '../../framework/view/ActivateUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { viewCode } from '../../framework/view/ViewCode';
import { viewHooks } from '../../framework/view/viewHooks';
import type { WindowName } from '../../framework/view/windows';
import { Tab } from '../kit/Tab';
import { RedPointModel } from '../../role/RedPointModel';
import { GameSceneModel } from '../../role/GameSceneModel';
import { BaseTabVSPanel } from './BaseTabVSPanel';
import { ComPopTabTitleItem } from './ComPopTabTitleItem';
import { ComTabItem } from './ComTabItem';
import { isRed, type TabEntry } from './TabEntry';

const CLOSED = 1005;
const MAIL = 101;
const { isOpen } = gate;

class PondModel extends BaseModel {
  fish = 0;

  @postRedPoint(1)
  postFish() {
    return this.fish > 0;
  }
}

const skin = {
  btnIn: { is: 'GoldButton', y: 20 },
  bars: {
    is: 'Group', y: 120, column: { gap: 20 }, parts: {
      pop: { is: 'ComPopTabBar', width: 700 },
      line: { is: 'CommonTabBar' },
      plain: { is: 'TabBar', rowClass: 'ComTabTitleItem' },
      pictures: { is: 'TabBar', rowClass: 'ScrollTabItem' },
    },
  },
} satisfies Parts;

const PICTURE = 'icon_yeqian_wuhun';
const tabs = (): TabEntry[] => [
  { title: '任务', darkImg: PICTURE },
  { title: '塔', darkImg: PICTURE, fundId: CLOSED },
  { title: '邮件', darkImg: PICTURE, redNo: MAIL },
  { title: '鱼塘', darkImg: PICTURE, redNo: { redCls: PondModel.ins(), id: 1 } },
];

/** Every kind of bar with the same tabs. */
class HallView extends BaseWin<typeof skin> {
  static override skin = skin;
  readonly heard: string[] = [];

  override addModelEvents() {
    const { btnIn, pop, line, plain, pictures } = this.ui;
    this.observeServerRedPoint(btnIn, MAIL);
    pop.setData({ val: tabs(), rendererCls: ComPopTabTitleItem, callBack: ({ item }) => this.heard.push(`pop ${item.title}`) });
    line.setData({ val: tabs(), rendererCls: 'ComTabTitleSizeItem', callBack: ({ item }) => this.heard.push(`line ${item.title}`) });
    for (const list of [plain, pictures]) {
      list.rows.replaceAll(tabs());
      this.addTouchList(list, ({ item }) => this.heard.push(`${list.name} ${item.title}`));
    }
  }
}
viewCode.add('/src/hall/HallView.ts', () => Promise.resolve({ HallView }));

let game: Game;
let hall: HallView;

beforeEach(async () => {
  game = await play();
  gate.isOpen = (id, tell) => {
    if (id === CLOSED && tell) viewHooks.toast('未开放');
    return id !== CLOSED;
  };
  hall = (await game.open('HallView' as WindowName)) as HallView;
});
afterEach(() => {
  gate.isOpen = isOpen;
});

const BARS = ['pop', 'line', 'plain', 'pictures'] as const;
type Bar = (typeof BARS)[number];

function tabOf(bar: Bar, index: number): Seen<Row> {
  const { pop, line, plain, pictures } = hall.ui;
  const list = { pop: pop.tabList, line: line.tabList, plain, pictures }[bar];
  return new Seen(list.rowAt(index)!);
}
const redDots = () => [game.redDot('btnIn'), ...BARS.map((bar) => tabOf(bar, 2).shows('imgRed'))];

test('a closed function cannot be entered by any tab, and the player hears why', () => {
  for (const bar of BARS) {
    game.told.length = hall.heard.length = 0;
    tabOf(bar, 1).tap();
    expect([bar, hall.heard, game.told, hall.ui[bar].selectedIndex]).toEqual([bar, [], ['未开放'], 0]);
    tabOf(bar, 2).tap();
    tabOf(bar, 2).tap();
    expect([bar, hall.heard[0], hall.ui[bar].selectedIndex]).toEqual([bar, `${bar} 邮件`, 2]);
  }
});

test('nothing of an entry stays for the next one in the same tab', () => {
  const reused = (tab: Row, before: unknown, after: unknown) => {
    tab.data = before;
    tab.data = after;
    frames.frame(16);
    return [tab.width === 300, new Seen(tab).shows('imgRed')];
  };
  expect(reused(stage.add(new ComTabItem()), { width: 300, isShowRed: true }, {})).toEqual([false, false]);
  expect(reused(stage.add(new Tab()), { isShowRed: true }, '')).toEqual([false, false]);
});

test('the red dot comes and goes on the entrance and on its tab together', async () => {
  const server = (isshow: number) => RedPointModel.ins().updateInfo([{ redtips_no: MAIL, isshow }]);
  expect(redDots()).toEqual([false, false, false, false, false]);
  server(1);
  frames.frame(16);
  expect(redDots()).toEqual([true, true, true, true, true]);
  server(0);
  frames.frame(16);
  expect(redDots()).toEqual([false, false, false, false, false]);
  const { postFish } = PondModel.ins();
  PondModel.ins().fish = 3;
  postFish();
  await game.settle();
  expect(tabOf('pop', 3).shows('imgRed')).toBe(true);
  PondModel.ins().fish = 0;
  postFish();
  await game.settle();
  expect(tabOf('pop', 3).shows('imgRed')).toBe(false);
});

test.each<[string, TabEntry, boolean]>([
  ['a number that is on', { redNo: 102 }, true],
  ['a list that is off, whatever its system says', { redNo: 101, redArr: [201, 202], redSysNo: 1 }, false],
  ['a system with one that is on', { redSysNo: 1 }, true],
  ['nothing but a fixed one', { redNo: 101, isShowRed: true }, true],
  ['nothing', {}, false],
])('the red dot of a tab with %s', (_, entry, on) => {
  RedPointModel.ins().updateInfo([{ redtips_no: 102, isshow: 1 }]);
  expect(isRed(entry)).toBe(on);
});

test('lines stand between tabs of which none is chosen; an owner can keep the bar where it is', async () => {
  const { line } = hall.ui;
  const stays: number[] = [];
  line.setData({
    val: ['一', '二', '三', '四', '五'],
    callBack: ({ index }) => {
      stays.push(index, line.selectIndex);
      line.isRunLineAction = index !== 4;
    },
  }, 2);
  await game.settle();
  const lines = () => [0, 1, 2, 3, 4].map((i) => tabOf('line', i).shows('imgLine'));
  const at = () => [line.selectIndex, line.part<Group>('grpLine')!.x];
  expect([lines(), at()]).toEqual([[true, false, false, true, false], [2, 196]]);
  tabOf('line', 4).tap();
  await game.settle();
  expect([at(), line.selectedIndex]).toEqual([[2, 196], 4]);
  tabOf('line', 0).tap();
  await game.pass(600);
  expect([lines(), at(), stays]).toEqual([[false, true, true, true, false], [0, 0], [4, 2, 0, 2]]);
});

test('tabs that do not fit scroll', async () => {
  const { pop } = hall.ui;
  pop.setData({ val: Array.from({ length: 12 }, (_, i) => `第${i}周`) });
  pop.scrollTo(6, true, true);
  await game.settle();
  expect([pop.selectIndex, pop.part<Scroller>('eScr')!.scrollX]).toEqual([6, 6 * pop.getTabItem(0)!.width]);
});

test('the end of an activity is counted down to', async () => {
  const pane = stage.add(new BaseTabVSPanel());
  const label = pane.add(new Label());
  const now = GameSceneModel.ins().serverTime;
  const shown = () => [label.text, label.colour];
  pane.upTime(label, now + 65);
  expect([shown(), pane.getActOver()]).toEqual([['1分5秒', pane.colorGreen], true]);
  await game.pass(66000);
  expect([shown(), pane.getActOver()]).toEqual([['活动已结束', pane.colorRed], false]);
  pane.upTime(label, now + 9999, 1);
  expect(label.text).toBe('');
  pane.upTime(label, now - 1);
  expect(shown()).toEqual(['活动已结束', pane.colorRed]);
});
