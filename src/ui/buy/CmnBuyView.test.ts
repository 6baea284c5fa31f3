import { expect, test } from 'vitest';
import { nextDay } from '../../../sandbox/pve/days';
import { type Game, play } from '../../../tests/kit/play';
import { Vmgr } from '../../framework/view/ViewMgr';
import { colours } from '../kit/look';
import { type BuyRecord, mostOf, totalOf } from './BuyRecord';
import { CmnBuyView } from './CmnBuyView';

const rich = (RealYuanBao: number) => ({ role: { numbers: { Cash: 5000, RealYuanBao }, texts: { Name: '云中客' } } });
const moneyOf = (game: Game) => game.world.state.role.numbers;

test.each([
  ['fixed prices', { costNum: 100 }, 250, 2, 200],
  ['a limit', { costNum: 100, limit: 1 }, 250, 1, 100],
  ['no money', { costNum: 100 }, 0, 0, 0],
  ['rising prices', { priceArr: [10, 20, 40, 80], time: 1 }, 70, 2, 60],
  ['the last price', { priceArr: [10, 20], time: 2 }, 70, 0, 0],
  ['nothing to pay', { costNum: 0 }, 10, 9999, 0],
])('with %s the player can choose what he can pay', (_, terms, money, most, total) => {
  const record: BuyRecord = { buyNo: 10001, costNo: 'cash', ...terms };
  expect([mostOf(record, money), totalOf(record, most)]).toEqual([most, total]);
});

test('the total that the window shows is what the server takes', async () => {
  const game = await play(rich(200));
  for (const [no, money, plus] of [[2, 'Cash', 3], [4, 'RealYuanBao', 2]] as const) {
    CmnBuyView.openQuick(no);
    await game.settle();
    for (let i = 0; i < plus; i++) game.tap('addOne');
    const total = Number(game.text('lblCost2'));
    const before = moneyOf(game)[money]!;
    game.tap('btnBuy');
    await game.settle();
    expect([total > 0, before - moneyOf(game)[money]!, game.sent(481).at(-1).cnt]).toEqual([true, total, plus + 1]);
  }
  expect([CmnBuyView.getNum(10004), CmnBuyView.getNum(10005), CmnBuyView.getNum('cash')]).toEqual([4, 15, moneyOf(game).Cash]);
});

test('a count on the slider stays where the finger left it, whatever the server tells', async () => {
  const game = await play(rich(1e6));
  CmnBuyView.openCmnBuy({ buyNo: 'cash', costNo: 2, costNum: 1 }, () => {}, game);
  await game.settle();
  const { sliderH } = game.part('slider').ui;
  Object.assign(sliderH, { value: 500_000 }).raise('change');
  game.world.player.push(3, { info: [{ key: 'Cash', value: 7 }] });
  await game.settle();
  expect(sliderH.value).toBe(500_000);
});

test('who has too little sees it, and the server decides', async () => {
  const game = await play(rich(99));
  CmnBuyView.openQuick(1);
  await game.settle();
  expect([game.text('lblNum'), game.part('lblCost2').colour]).toEqual(['1', colours.ink.bad]);
  game.tap('btnBuy');
  await game.settle();
  expect([game.sent(481), game.told, moneyOf(game).RealYuanBao]).toEqual([[{ quickbuy_no: 1, cnt: 1 }], ['货币不足'], 99]);
});

test('a feature that sells by itself is told the count, once', async () => {
  const game = await play(rich(1000));
  const heard: number[] = [];
  CmnBuyView.openCmnBuy({ buyNo: 'cash', costNo: 2, costNum: 100, limit: 5 }, (count) => heard.push(count), game);
  await game.settle();
  game.tap('maxBtn');
  game.tap('addOne');
  game.tap('btnBuy');
  await game.settle();
  expect([heard, game.sent(481)]).toEqual([[5], []]);
});

test('what was left of it yesterday cannot be chosen today', async () => {
  const game = await play(rich(1000)), { world } = game.world;
  CmnBuyView.openCmnBuy({ buyNo: 'cash', costNo: 2, costNum: 100, limit: 5 }, () => {}, game);
  world.turnOn(nextDay(world) - world.now - 5);
  await game.settle();
  const isThere = () => !!Vmgr.getView('CmnBuyView'), before = isThere();
  await game.pass(9000);
  expect([before, isThere()]).toEqual([true, false]);
});
