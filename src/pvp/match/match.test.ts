/*
 * Checks the words in the rows of two contests, for battles that the player began and for those in
 * which he was challenged. `sides` builds the common part of a record, and each test adds the
 * fields of its own contest.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { stage } from '../../engine';
import { RoleModel } from '../../role/RoleModel';
import { RoleAttr } from '../../role/RoleAttr';
import { ArenaRecordItemView } from './ArenaRecordItemView';
import { KingFightRecordItemView } from './KingFightRecordItemView';

/**
 * A name that looks like styled text; the row is expected to keep it unchanged and not to turn it
 * into colours.
 */
const RIVAL = '|C=0xff0000&T=云|';
const shown = { grade: 30, photo: '1001', headframe: 1 };

/** The player and a rival; the first has challenged. */
function sides(isLaunch: boolean) {
  // The player's uid is taken from the running game, because the rows find out by it which side is
  // his.
  const me = { ...shown, uid: `${RoleModel.ins().getAttrValue(RoleAttr.Uid)}`, name: '我' }, rival = { ...shown, uid: '10000001', name: RIVAL };
  return { r_play_info: isLaunch ? me : rival, t_play_info: isLaunch ? rival : me, fid: '1', battle_time: 1709773503 };
}

test.each([
  [true, 1, 20, '挑战成功', '+20'],
  [true, 0, -8, '挑战失败', '-8'],
  [false, 1, 0, '防守成功', '—'],
  [false, 0, -12, '防守失败', '-12'],
])('a battle of the arena: the player has challenged %s, won %i, points %i', async (isLaunch, battle_state, change, said, points) => {
  await play();
  const row = stage.add(new ArenaRecordItemView());
  // With -8 the points go from 1100 to 1092. Here `battle_state` 1 means that the player has won,
  // whoever challenged.
  row.data = { ...sides(isLaunch), battle_state, integral_before: 1100, integral_after: 1100 + change };
  stage.settle();
  const { lblState, lblChange, lblName, lblName2, lblTime } = row.ui;
  // The player's name is expected at the left in all four cases, even where he stands second in
  // the record.
  expect([lblState.text, lblChange.text, lblName.text, lblName2.text]).toEqual([said, points, '我', RIVAL]);
  // The time 1709773503 is 01:05:03 in UTC, so the expected 09:05:03 is the clock of UTC+8.
  expect(lblTime.text).toBe('2024-3-7\n09:05:03');
});

// Unlike `battle_state` above, `result` is told from the challenger's side: 1 is a success for a
// player who challenged, but a failure for one who defended.
test.each([[true, 1, '挑战成功'], [false, 1, '防守失败'], [false, 0, '防守成功']])(
  'a fight for the throne: the player has challenged %s, its result is %i', async (isLaunch, result, said) => {
    await play();
    const row = stage.add(new KingFightRecordItemView());
    row.data = { ...sides(isLaunch), result };
    stage.settle();
    expect(row.ui.lblState.text).toBe(said);
  });
