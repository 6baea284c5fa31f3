/*
 * Opens the statistics windows on small hand-made records and reads names and bars back from the
 * screen. The builders row and record fill in what a test does not care about, so each test names
 * just the values it is about. The last test uses the window for several battles and counts the
 * requests sent for their records.
 */
import { afterEach, expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import type { List } from '../../engine';
import { Vclose } from '../../framework/view/ViewMgr';
import type { StatRow } from '../sim/FightStat';
import type { BattleRecord } from '../sim/record/FightRecord';

/**
 * ObjId follows from PosId unless it is given; twins need it given, as the shadow is found by the
 * main one's ObjId with '_vice' behind it.
 */
const row = (values: Partial<StatRow>): StatRow => ({
  ObjId: `${values.PosId}`, PosId: 1, TwinSign: 0, HeroNo: 1001, FashionNo: 0, Grade: 5, OutPut: 0, Heal: 0, BeHit: 0, ...values,
});
const record = (stat: Partial<BattleRecord['stat']>, more: Partial<BattleRecord> = {}) => {
  const usual = { isWinA: true, nameA: '甲', fpA: 12345, fpB: 100, fightType: 1, cmd: [] };
  return { ...usual, stat: { teamA: [], teamB: [], ...stat }, ...more } as unknown as BattleRecord;
};

const bars = (game: Game, list: string) =>
  Array.from({ length: game.part<List>(list).rows.length }, (_, i) =>
    ['barOut', 'barHeal', 'barHit'].map((name) => Math.round(game.row(list, i).part(name).value)));

afterEach(() => Vclose('StatisticsResult'));

test('both sides stand beside each other: twins as one, helpers behind, all measured against the best fighter', async () => {
  const game = await play();
  // The twins make 1000 + 400 = 1400, the highest output of both teams. So 700 fills half a bar,
  // the helper's 1400 a full one, and the elf's 2800 reaches 200, because elves and helpers are
  // not counted for the highest. The elf place with HeroNo 0 is dropped.
  const stat = {
    teamA: [
      row({ PosId: 2, OutPut: 700 }),
      row({ PosId: 1, ObjId: 'a', TwinSign: 1, OutPut: 1000, Heal: 5 }), row({ PosId: 1, ObjId: 'a_vice', TwinSign: 2, OutPut: 400 }),
    ],
    teamB: [row({ PosId: 1, BeHit: 2100 })],
    assistA: [row({ PosId: 1, OutPut: 1400 })],
    ownElfs: [row({ PosId: 2, HeroNo: 0 }), row({ PosId: 1, HeroNo: 10001, OutPut: 2800 })],
  };
  // A deep copy, since the window merges and sorts rows and must not change the record, which can
  // be played again afterwards.
  const before = structuredClone(stat);
  await game.open('StatisticsResult', record(stat));
  expect(bars(game, 'listLeft')).toEqual([[100, 100, 0], [50, 0, 0], [100, 0, 0]]);
  expect([bars(game, 'listRight'), bars(game, 'listLeftElf'), game.text('lblNameRight')]).toEqual([[[0, 0, 100]], [[200, 0, 0]], '敌方阵容']);
  expect(stat).toEqual(before);
});

test('the power of the other side stays a secret where it is one', async () => {
  const game = await play();
  // fpB is the number 100 here, so it is the fight type that hides it.
  await game.open('StatisticsResult', record({}, { fightType: 132 }));
  expect([game.shows('grpFpA'), game.shows('grpFpB')]).toEqual([true, false]);
});

test('of several battles each record is asked for once', async () => {
  const game = await play();
  // Two battles with the ids 5 and 6, of which just the first record is at hand.
  const view = await game.open('StatisticsQueueResult', [record({}, { nameB: '一' })], false, false, 0, ['5', '6']);
  const tab = async (index: number) => {
    game.row('comTab', index).tap();
    await game.settle();
  };
  await tab(1);
  expect(game.sent(115).map(({ fid }) => fid)).toEqual(['6']);
  // The answer arrives as a second open with a gap at index 0. The first record must survive that
  // gap: tab 0 still shows its name, and no further request is sent.
  view.open([undefined, record({}, { nameB: '二' })], false, false, 1, ['5', '6']);
  const names = [game.text('lblNameRight')];
  for (const index of [0, 1]) {
    await tab(index);
    names.push(game.text('lblNameRight'));
  }
  expect([names, game.sent(115).length]).toEqual([['二', '一', '二'], 1]);
});
