/*
 * Plays the boost window against a simulated world: taps go through the real tabs and controllers,
 * and the checks read both the views and the world's state behind them. Each test starts its own
 * game from the same three heroes, money and tree grade. The first follows an exclusive item from
 * activation to refund, the second the timing of the celebration, the third the star limit and the
 * change of period. Requests are answered later, so a settle or a pass of time must stand between
 * a tap and the check of its effect.
 */
import { expect, test, vi } from 'vitest';
import { ownSide } from '../../../../sandbox/battle/own';
import { running, skycrack } from '../../../../sandbox/pve/skycrack/period';
import type { State } from '../../../../sandbox/slice';
import { play } from '../../../../tests/kit/play';
import { Seen } from '../../../../tests/kit/Seen';
import type { List } from '../../../engine';
import { HeroModel } from '../../../hero/HeroModel';
import { ConfirmWin } from '../../../ui/dialog/ConfirmWin';
import { SkyCrackModel } from '../SkyCrackModel';
import { SkyCrackExclusiveAddUpTabPan } from './SkyCrackExclusiveAddUpTabPan';

const MONEY = 1000;
const [CAMPAIGN, STELLAR] = [1, 126];
/** One who may raise his item, one who has it already, and one who is not far enough. */
const list = [{ HeroNo: 1001, Rare: 12 }, { HeroNo: 1002, Rare: 12, ExclusiveGrade: 4 }, { HeroNo: 1003, Rare: 11 }];
/**
 * Ids follow the order of the list, so HeroNo 1001 has Id 1. The spread comes last and lets an
 * entry override the shared values.
 */
const heroes = { lastId: 3, list: list.map((one, i) => ({ Id: i + 1, Grade: 200, LockType: 2, ShowItemRed: 1, ...one })) };

const raiser = () =>
  play({ heroes, role: { numbers: { skycash: MONEY } }, skycrack: skycrack.start('gods') as State['skycrack'], skyBoosts: { tree: 17 } });

const gradesOf = () => HeroModel.ins().heroes.map(({ SkyExclusiveGrade }) => SkyExclusiveGrade);

test('an exclusive item is activated and raised for the crack alone, and all that it has cost comes back', async () => {
  const game = await raiser(), { numbers } = game.world.state.role;
  const hpIn = (type: number) => ownSide(game.world.player, { owarlist: [{ hero_id: 1, pos: 1 }] }, [], type).owarlist[0]!.i_attr
    .find(({ key }) => key === 'MaxHp')!.value;
  // Measured before the first boost, as the base for both comparisons below.
  const [there, elsewhere] = [hpIn(STELLAR), hpIn(CAMPAIGN)];
  await game.open('SkyCrackAddUpWin');
  // Rare 11 keeps the third hero out of the list, which leaves two rows; without an ExclusiveGrade
  // the sky grade is -1.
  expect([game.part('list').rows.length, gradesOf()]).toEqual([2, [-1, 4, -1]]);
  // The list puts higher grades first, so the hero with grade 4 is row 0 and the locked one is row
  // 1.
  game.row('list', 1).tap();
  for (const label of ['激活', '加持', '加持']) {
    expect(game.text('btnUp')).toBe(label);
    game.tap('btnUp');
    await game.settle();
  }
  // One activation and two raises lead from -1 over 0 and 1 to 2, and cost 50 + 15 + 20 = 85,
  // which leaves 915.
  expect([gradesOf(), numbers['skycash']]).toEqual([[2, 4, -1], MONEY - 50 - 15 - 20]);
  expect([hpIn(STELLAR) > there, hpIn(CAMPAIGN)]).toEqual([true, elsewhere]);
  // What he wakes and raises elsewhere meanwhile changes nothing of that.
  game.world.state.heroes.list[0]!.ExclusiveGrade = 1;
  await game.open('SkyCrackExclusiveResetView', SkyCrackModel.ins().excluItem!);
  game.tap('btnDo');
  await game.settle();
  new Seen(ConfirmWin.ins()!.btns[1]!).tap();
  await game.settle();
  // The sky grade falls back to the ordinary grade, now 1 and no longer -1, while the whole 85
  // returns.
  expect([gradesOf(), numbers['skycash']]).toEqual([[1, 4, -1], MONEY]);
});

test('only a rise is celebrated, and the list tells of it though another item was chosen meanwhile', async () => {
  const game = await raiser(), grade = () => game.part<List<{ Streng: number }>>('list').rows.at(0)!.Streng;
  const celebrate = vi.spyOn(SkyCrackExclusiveAddUpTabPan.prototype as unknown as { celebrate(): void }, 'celebrate');
  await game.open('SkyCrackAddUpWin');
  // Choosing goes between grades 4 and -1 and picks row 0 twice; a change of choice must not pass
  // for a rise.
  for (const i of [0, 0, 1, 0]) game.row('list', i).tap();
  await game.pass(100);
  expect(celebrate).not.toHaveBeenCalled();
  game.tap('btnUp');
  await game.pass(100);
  expect([celebrate.mock.calls.length, grade()]).toEqual([1, 5]);
  game.tap('btnUp');
  // The choice moves before the answer is there: row 0 still goes from 5 to 6, but the count of
  // celebrations stays at 1.
  game.row('list', 1).tap();
  await game.pass(100);
  expect([celebrate.mock.calls.length, grade()]).toEqual([1, 6]);
});

test('stars limit the tree, and the next period begins without boosts', async () => {
  const game = await raiser(), { state } = game.world;
  await game.open('SkyCrackAddUpWin', 1);
  for (let i = 0; i < 2; i++) {
    game.tap('btnUp');
    await game.settle();
  }
  // The first tap takes the tree from 17 to 18; the second is refused with a message and leaves
  // the grade alone.
  expect([state.skyBoosts.tree, game.told]).toEqual([18, ['关卡星数不足，无法继续加持']]);
  state.skycrack.until = 1;
  running(game.world.player);
  expect([state.skyBoosts.tree, state.stellar.floor]).toEqual([0, 0]);
});
