/*
 * Checks the window of a match with made-up bouts, and the label over the score. The window is
 * opened twice: with two bouts and both players, then with a single bout and no opponent. The
 * label is tested on a bare PeakFightPoint, with pairs of scores around the limit.
 */
import { expect, test } from 'vitest';
import { play } from '../../../../tests/kit/play';
import { Seen } from '../../../../tests/kit/Seen';
import { stage } from '../../../engine';
import { RoleAttr } from '../../../role/RoleAttr';
import { RoleModel } from '../../../role/RoleModel';
import { PeakFightPoint } from './PeakFightPoint';

const player = (uid: number, name: string) => ({ uid, name, srvname: '云海', photo: '1001', grade: 1, frame: 1 }) as never;
const team = { score: 100, elfs: [], heros: [{ pos: 1, heroNo: 1001, grade: 9, rare: 5 }] };
/**
 * Without a fid the battle has a result but no report to play.
 */
const fight = (result: number, fid?: string) => ({ result, leftForm: team, rightForm: team, ...(fid && { fid }) });
const bout = (id: number, ...rList: object[]) => ({ id, result: 0, time: 0, session: 0, rList });

test('a match shows its bouts and battles; heroes of others can be looked at, and what was not kept says so', async () => {
  const game = await play(), own = Number(RoleModel.ins().getAttrValue(RoleAttr.Uid)), left = player(own, '甲'), right = player(77, '乙');
  // Bout 11 went 1, 2, 1, hence the score of 2 to 1 below. In bout 12 one battle has its teams but
  // no result, and the other has neither.
  const bouts = [bout(11, fight(1, 'one'), fight(2), fight(1)), bout(12, fight(0), { result: 0 })] as never[];
  await game.open('PeakVideoView', left, right, bouts, 0, [11, 12], 1);
  const row = (i: number) => game.row('list', i), seen = () => [row(0).shows('btnPlay'), row(0).shows('imgVs'), row(1).shows('right')];
  expect([seen(), game.shows('imgResult1'), game.text('lblScore')]).toEqual([[false, true, false], false, '总比分 2 : 1']);
  game.row('tabs', 0).tap();
  await game.settle();
  expect([seen(), row(1).part('imgLeft').source]).toEqual([[true, false, true], 'com1_icon_fail_png']);
  row(1).tap('btnPlay');
  // Heroes of both sides are tapped, but one request is expected, for uid 77: the left side is the
  // player himself.
  for (const side of ['left', 'right']) new Seen(row(0).part(side)).row('listHero', 0).tap('hero');
  await game.settle();
  expect([game.told, game.sent(2727)]).toMatchObject([['这场对战还没有战报', expect.anything()], [{ id: 11, uid: 77, heroNo: 1001 }]]);
  // A single bout needs no tabs, and the missing opponent has no head, yet the result of 2 still
  // gives the right side its picture.
  await game.open('PeakVideoView', left, undefined, bouts.slice(0, 1), 2, [11]);
  expect([game.shows('tabs'), game.shows('comHead2'), game.part('imgResult2').source]).toEqual([false, false, 'star_king_win_png']);
});

// Four wins are a match point and five a victory. At 4 to 4 the label stands in the middle, but at
// 5 to 5 on the left, as a victory is not centred and the left side is compared first.
test.each([
  [3, 3, ''], [4, 3, '左赛点!!'], [3, 4, '右赛点!!'], [4, 4, '中赛点!!'], [5, 4, '左胜利!!'], [4, 5, '右胜利!!'], [5, 5, '左胜利!!'],
])('%i to %i says "%s"', async (left, right, said) => {
  const point = stage.add(new PeakFightPoint()), { gpLabel, lblLabel } = point.ui;
  point.setData(left, right);
  // The sign of midX plus one picks the character: -51 gives 0 and so 左, 0 gives 中, 51 gives 右.
  expect(gpLabel.visible ? '左中右'[Math.sign(gpLabel.midX) + 1]! + lblLabel.text : '').toBe(said);
  point.setData(left, right, false);
  expect(gpLabel.visible).toBe(false);
  point.removeSelf();
});
