import { beforeEach, expect, test, vi } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { Group, stage, touches } from '../../engine';
import { viewCode } from '../../framework/view/ViewCode';
import { Vclose } from '../../framework/view/ViewMgr';
import { Toast } from '../toast/Toast';
import { ConfirmBuyUseMonWin } from './ConfirmBuyUseMonWin';
import { ConfirmBuyWin } from './ConfirmBuyWin';
import type { ConfirmOptions } from './ConfirmOptions';
import { ConfirmWin } from './ConfirmWin';

let game: Game;
let heard: (string | number)[];

beforeEach(async () => {
  game = await play();
  heard = [];
});

async function ask(options: ConfirmOptions) {
  ConfirmWin.show({ content: '?', cbFun: (button) => heard.push(button), closeFun: () => heard.push('closed'), ...options });
  await game.settle();
}

const button = (index: number) => new Seen(ConfirmWin.ins()!.btns[index]!);

test('only who ticks the box and agrees is not asked again', async () => {
  for (const index of [0, 1]) {
    await ask({ onceLoginType: 77 });
    game.tap('ckBox');
    button(index).tap();
  }
  await ask({ onceLoginType: 77 });
  expect([heard, ConfirmWin.ins()]).toEqual([['closed', 0, 'closed', 1, 1], undefined]);
});

test('a yes can be made to wait, and silence can be an answer', async () => {
  // The server's clock has fractions.
  await ask({ cdParams: { type: 1, cdTime: 2.4 } });
  expect([button(1).text(), (button(1).visual as { enabled?: boolean }).enabled]).toEqual(['确定（3）', false]);
  await game.pass(3000);
  expect(button(1).text()).toBe('确 定');
  await ask({ btnLabels: ['取消({0})'], cdParams: { type: 2, cdTime: 4.5 } });
  await game.pass(5000);
  expect(heard).toEqual(['closed', 0]);
});

test('a tap beside it closes it, unless an answer is wanted', async () => {
  const tapBeside = async () => {
    touches.down(0, 20, 20);
    touches.up(0, 20, 20);
    await game.settle();
    return heard.length;
  };
  await ask({ noRectClose: true });
  expect(await tapBeside()).toBe(0);
  await ask({});
  expect(await tapBeside()).toBe(1);
});

test('questions that come together are all answered, the latest first', async () => {
  for (const content of ['A', 'A', 'B']) void ask({ content, cbFun: (answer) => heard.push(`${content}${answer}`) });
  await game.settle();
  button(1).tap();
  await game.settle();
  expect(game.text('labText')).toBe('A');
  button(0).tap();
  expect([heard, ConfirmWin.ins()]).toEqual([['closed', 'B1', 'closed', 'A0'], undefined]);
});

test('questions of several dialogs that come together are each asked once', async () => {
  for (const type of [ConfirmWin, ConfirmBuyWin]) {
    for (const content of ['A', 'B']) type.show({ content, cbFun: (answer) => answer && heard.push(`${type.name} ${content}`) });
  }
  for (const type of [ConfirmWin, ConfirmBuyWin, ConfirmWin, ConfirmBuyWin]) {
    await game.settle();
    type.ins()!.btns[1]!.raise('tap');
  }
  expect([heard, ConfirmWin.ins(), ConfirmBuyWin.ins()]).toEqual([
    ['ConfirmWin B', 'ConfirmBuyWin B', 'ConfirmWin A', 'ConfirmBuyWin A'], undefined, undefined,
  ]);
});

test('a second purchase shows its own words and price, and is made', async () => {
  for (const [words, needNum] of [['茶', 1], ['马', 2]] as const) {
    ConfirmBuyUseMonWin.showBuyView(`买${words}{0}{1}?`, { type: 0, needNum }, () => heard.push(words));
    await game.settle();
  }
  const dialog = new Seen(ConfirmBuyUseMonWin.ins()!);
  expect(dialog.text('grpBody')).toMatch(/买马.*2/);
  dialog.visual.btns[1]!.raise('tap');
  expect(heard).toEqual(['马']);
});

test('the words stay above the buttons, also when a picture comes late', async () => {
  await ask({ packItem: { iconSource: 'preview_banner_hero_png', addDesc: '礼包里有许多东西' } });
  const { labPack, grpBtns } = ConfirmWin.ins()!.ui;
  expect(labPack.toStage(0, labPack.height).y).toBeLessThan(grpBtns.toStage(0, 0).y);
});

test('a question that is taken back leaves the others', async () => {
  const questions = ['A', 'B', 'C'].map((content) => ({ content, closeFun: () => heard.push(content) }));
  for (const question of questions) ConfirmWin.show(question);
  await game.settle();
  for (const i of [1, 2]) ConfirmWin.withdraw(questions[i]!);
  await game.settle();
  expect([heard, game.text('labText')]).toEqual([['B', 'C'], 'A']);
  ConfirmWin.withdraw(questions[0]!);
  expect([heard, ConfirmWin.ins()]).toEqual([['B', 'C', 'A'], undefined]);
});

test('an answer can ask the next question', async () => {
  await ask({ cbFun: () => void ask({ content: '!' }) });
  button(1).tap();
  await game.settle();
  button(1).tap();
  expect(heard).toEqual(['closed', 'closed', 1]);
});

test('nobody hears the answer when the one who asked has closed', async () => {
  const owner = stage.add(new Group());
  await ask({ cbThisObj: owner });
  owner.removeSelf();
  button(1).tap();
  await ask({ cbThisObj: owner });
  button(1).tap();
  expect(heard).toEqual(['closed', 1]);
});

test('a row of a list that is refreshed meanwhile still gets its answer', async () => {
  const { ui: { tabs } } = await game.open('BagView');
  await ask({ cbThisObj: tabs.rowAt(4)! });
  tabs.rows.items = [{ title: '?' }];
  await game.settle();
  button(1).tap();
  expect(heard).toEqual(['closed', 1]);
});

test('who cannot pay learns what is missing and buys nothing', async () => {
  const tips = vi.spyOn(Toast, 'popTip');
  const buy = () => heard.push('bought');
  for (const needNum of [0, 1e9]) {
    ConfirmBuyUseMonWin.showBuyView('{0}{1}?', { type: 0, needNum }, buy);
    await game.settle();
    new Seen(ConfirmBuyUseMonWin.ins()!.btns[1]!).tap();
  }
  expect([heard, tips.mock.calls]).toEqual([['bought'], [['金币不足']]]);
});

test('a question that was closed while its dialog was on its way is over', async () => {
  const find = vi.spyOn(viewCode, 'find').mockReturnValue(null);
  vi.spyOn(viewCode, 'load').mockResolvedValue(ConfirmWin as never);
  ConfirmWin.show({ content: '旧', closeFun: () => heard.push('closed') });
  Vclose('ConfirmWin');
  await game.settle();
  find.mockRestore();
  await ask({ content: '新' });
  expect([heard, game.text('labText')]).toEqual([['closed'], '新']);
  game.tap('btnClose');
  await game.settle();
  expect(game.front).toBe('AirShipView');
});
