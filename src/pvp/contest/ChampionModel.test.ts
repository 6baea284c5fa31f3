/*
 * Hands made-up server messages straight to ChampionModel and checks the records and names that it
 * makes of them, without opening a window. `play` runs first in each test because the model reads
 * configuration, texts and server time.
 */
import { expect, test } from 'vitest';
import type { champion } from '../../../build/types/messages';
import { play } from '../../../tests/kit/play';
import { Conf } from '../../framework/config/Conf';
import { ChampionModel } from './ChampionModel';

/**
 * The defaults leave the choice open: not the final, two days left, and no earlier contest of
 * either kind.
 */
const entry = (more: Partial<champion.S2c_enter_ui>) => ({
  c_type: 1, is_open: 1, open_state: 16, left_time: 2 * 86_400, n_time: 0, last_championtime: 0, last_cchampiontime: 0, ...more,
}) as champion.S2c_enter_ui;
/**
 * Each inner list is a column of the bracket. A leading minus marks a player who lost, and stays
 * part of his name.
 */
const map = (groups: readonly (readonly string[])[], more = {}) => ({
  type: 1, mapType: 1, param: 1, is_open: 1, open_state: 8, open_round: 0, bout_state: 1, left_time: 60, left_date: 0, hasact: 1,
  is_redtips32: 0,
  ginfo: groups.map((names) => ({ rinfo: names.map((name) => ({ name, photo: '1', uid: name, is_win: name.startsWith('-') ? 2 : 1 })) })),
  ...more,
}) as champion.S2c_map_ui;

test('stages have their names, and the contest to open first is the one that was last', async () => {
  await play();
  const model = ChampionModel.ins();
  // State 32 is still a selection in contest 1, but a stage with its own name in contest 2. State
  // 3 belongs to no stage and gets an empty name.
  const stages = [[1, 32, 2], [2, 32, 2], [1, 64, 3], [2, 64, 3], [1, 3, 0], [1, 1, 0]] as const;
  expect(stages.map(([type, state, round]) => model.getOpenState(type, state, round))).toEqual(['海选第2轮', '64进32', '海选第3轮', '海选第3轮', '', '决赛']);
  const last = { last_championtime: 500, last_cchampiontime: 400 };
  // In order: a final keeps its own contest although the local one is later; 500 against 400 picks
  // the local one; no earlier contest keeps the own one; a tie goes to contest 2.
  const entries = [{ open_state: 1, left_time: 864_000, ...last }, last, {}, { last_championtime: 4, last_cchampiontime: 4 }];
  expect(entries.map((more) => model.getAutoOpen(entry({ c_type: 2, ...more })))).toEqual([2, 1, 2, 2]);
});

test('a bracket pairs its places; the last one alone is the champion; maps are filed by stage and part', async () => {
  await play();
  const model = ChampionModel.ins();
  model.onMapSuc(map([['-甲', '乙', '丙'], ['乙']]));
  const { Both } = model.map!;
  // The third player of the first column has no partner but is not the champion, because his
  // column is not the last. State 8 is the second column's, so only that pair is current.
  expect(Both.map(({ LeftData, RightData, IsLast, IsNow }) => [LeftData.Name, RightData?.Name, IsLast, IsNow])).toEqual([
    ['-甲', '乙', false, false], ['丙', undefined, false, false], ['乙', undefined, true, true],
  ]);
  expect([Both[0]!.LeftData.IsGray, Both[0]!.RightData!.IsGray, Both[2]!.LeftData.IsWin]).toEqual([true, false, 1]);
  model.onMapSuc(map([['甲', '乙']], { param: 2 }));
  // A part that was not yet filed starts the record of its stage anew, so part 1 is gone.
  expect(Object.keys(model.sucMap[8]!)).toEqual(['2']);
  expect(model.map!.Both[0]!.IsLast).toBe(false);
});

test('a past guess tells the side that was backed, and the boxes for wares are always three', async () => {
  await play();
  const model = ChampionModel.ins(), guess = (win_no: number, winlost_coin: number) => ({
    name1: '', name2: '', photo1: '', photo2: '', open_state: 8, open_round: 0, win_no, winlost_coin,
  }) as champion.PastGuess;
  // The side follows from winner and coins: 2 with a loss means 1 was backed, 2 with a gain means
  // 2, and no winner means 0. The list comes out reversed.
  model.myGuessSuc({ ginfo: [guess(2, -50), guess(2, 80), guess(0, 0)] });
  // An answer without a list must leave the former one standing.
  model.myGuessSuc({});
  expect(model.myGuess.map(({ Guess }) => Guess)).toEqual([0, 2, 1]);
  const [no] = Object.keys(Conf.MagicData).map(Number);
  const wares = model.getMagicDatas([1, 2], [{ pos: 2, magicNo: no! }] as champion.Ware[]);
  expect(wares.map(({ isOpen, magicNo }) => [isOpen, magicNo])).toEqual([[true, 0], [true, no], [false, 0]]);
});
