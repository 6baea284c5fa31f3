/*
 * Drives three bars on one stage with simulated touches, and checks what they show, what their
 * owner hears and which lists are open. Each test starts from a reset engine with the same three
 * rows in each bar, and `heard` gathers the choices of all of them. Frames are stepped by hand
 * through `pass`, so that delays counted in frames can be checked one by one.
 */
import { beforeEach, expect, test } from 'vitest';
import { blankImage, assets, frames, type Label, type Parts, resetEngine, stage, touches, type Visual, Widget } from '../../engine';
import { dropAll } from '../../framework/event/Singleton';
import { viewCode } from '../../framework/view/ViewCode';
import type { CommonSelectBar } from './CommonSelectBar';
import { CommonSelectBarRenderer3 } from './CommonSelectBarRenderer3';
import type { SelectChoice } from './SelectRow';

const skin = {
  one: { is: 'CommonSelectBar', y: 400, width: 200 },
  other: { is: 'CommonSelectBar', x: 300, y: 400, width: 200 },
  own: { is: 'CommonSelectBar4', x: 300, y: 700, width: 200 },
} satisfies Parts;

let view: Widget<typeof skin>;
let heard: SelectChoice[];

/**
 * The third label carries markup, of which only the words 巅峰赛季 are seen once it is shown.
 */
const rows = ['全部', '本赛季', '|C=0xC42A1E&T=巅峰|赛季'].map((lab, season) => ({ lab, season }));
const pass = (count: number) => {
  for (let i = 0; i < count; i++) frames.frame(16);
};

function drag(from: [number, number], to = from) {
  touches.down(0, ...from);
  touches.move(0, ...to);
  touches.up(0, ...to);
  // 15 frames of 16 ms make 240 ms, more than the 150 ms of the slide, so a closing list has
  // hidden its mask before a test looks.
  pass(15);
}
const tap = (part: Visual) => {
  const { x, y } = part.toStage(part.width / 2, part.height / 2);
  drag([x, y]);
};
const open = () => [view.ui.one, view.ui.other, view.ui.own].map((bar) => bar.isChooseShow);

beforeEach(async () => {
  resetEngine();
  dropAll();
  assets.unlisted = (name) => `${name}.png`;
  assets.read = async () => blankImage(8, 8);
  await viewCode.load('CommonSelectBar');
  view = stage.add(new Widget<typeof skin>());
  view.skin = skin;
  heard = [];
  for (const bar of [view.ui.one, view.ui.other, view.ui.own]) {
    bar.setchooseGpHeight(3);
    // The options go in before the rows, since `setData` takes the renderer from them. No index is
    // given below, so nothing is chosen and `heard` stays empty.
    bar.setClickCallBackFun({ callBack: (choice) => heard.push(choice) });
    bar.setData(rows);
  }
  pass(5);
});

const textOf = (bar: CommonSelectBar) => bar.ui.nameLabel.text;

test('a row is shown one frame after it was set, and told one frame later', () => {
  const { one } = view.ui;
  expect([textOf(one), heard]).toEqual(['', []]);
  one.setData(rows, 2);
  pass(1);
  expect([textOf(one), heard]).toEqual(['巅峰赛季', []]);
  pass(1);
  expect(heard).toEqual([{ itemInfo: rows[2], selectIndex: 2 }]);
  one.setData([]);
  expect([textOf(one), one.getSelectItem()]).toEqual(['', undefined]);
});

test('only the arrow opens the list; a row closes it and is told, also when it was chosen already', () => {
  const { one } = view.ui;
  tap(one.ui.nameLabel);
  expect(open()).toEqual([false, false, false]);
  // The second round taps the row that is already chosen, which must be told again.
  for (let i = 0; i < 2; i++) {
    tap(one.ui.btnChoose);
    expect(open()).toEqual([true, false, false]);
    tap(one.ui.chooseList.rowAt(1)!);
    expect([open(), one.ui.chooseMask.visible]).toEqual([[false, false, false], false]);
  }
  expect(heard.map(({ itemInfo }) => itemInfo.season)).toEqual([1, 1]);
});

test('a tap elsewhere closes it, a finger that passes by does not', () => {
  const { one, other, own } = view.ui;
  // `own` listens for taps on itself and not on the stage, so it stays open through all the taps
  // elsewhere that follow.
  tap(own);
  tap(one.ui.btnChoose);
  expect(open()).toEqual([true, false, true]);
  // The finger moves 30, more than the slack of 10, so this counts as passing by.
  drag([600, 100], [600, 130]);
  expect(open()).toEqual([true, false, true]);
  tap(other.ui.btnChoose);
  expect(open()).toEqual([false, true, true]);
  drag([600, 100]);
  expect(open()).toEqual([false, false, true]);
});

test('a long list ends at the edge of the screen, and scrolls', () => {
  const { own } = view.ui;
  // 0 asks for as many rows as there are: 30 * 64 + 8 = 1928, which is then cut to the room below
  // the bar.
  own.setchooseGpHeight(0);
  own.setData(Array.from({ length: 30 }, (_, i) => ({ lab: `${i}` })));
  tap(own);
  const { chooseMask, chooseList } = own.ui;
  expect(chooseMask.toStage(0, chooseMask.height).y).toBeLessThanOrEqual(stage.height);
  expect([chooseMask.height > 300, chooseList.contentHeight > chooseMask.height]).toEqual([true, true]);
});

test('the chosen row is golden, the others white', () => {
  const { one } = view.ui;
  one.setClickCallBackFun({ renderer: CommonSelectBarRenderer3 });
  one.setData(rows, 0);
  pass(3);
  const colours = () => [0, 1].map((i) => one.ui.chooseList.rowAt(i)!.part<Label>('label')!.colour);
  expect(colours()).toEqual([0xffcb5b, 0xfff9ec]);
  // Only the selection changes here, not the data, so both rows must recolour through
  // `invalidateState`.
  one.selectIndex(1);
  pass(1);
  expect(colours()).toEqual([0xfff9ec, 0xffcb5b]);
});
