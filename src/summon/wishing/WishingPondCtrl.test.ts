/*
 * Plays the pond's controller and windows against a simulated game and checks what the player
 * sees, what is sent and what the game's own state holds afterwards. The camp draw is followed
 * through the model's events, the star point summons through taps in the window. Each test starts
 * a game of its own with `play`, and waits with `settle` before it looks at answers.
 */
import { expect, test } from 'vitest';
import type { WishingRateData } from '../../../build/types/tables';
import { play } from '../../../tests/kit/play';
import { Conf } from '../../framework/config/Conf';
import { Vclose } from '../../framework/view/ViewMgr';
import { HeroModel } from '../../hero/HeroModel';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { WishingPondCtrl } from './WishingPondCtrl';
import { WishingPondModel } from './WishingPondModel';

const STONE = 110027;
const [WIND, FIRE, WATER] = [3, 2, 1];

test('a draw gives heroes of the chosen camp; the tavern rests until the answer, a refusal or the loss of the line', async () => {
  const game = await play({ bag: { items: [{ Id: 1, ItemNo: STONE, Amount: 13 }], lastId: 1 } });
  const heard: unknown[] = [], owner = {}, before = HeroModel.ins().heroes.length;
  WishingPondModel.ins().onEv('VIEW_TOUCH_CLICK', (isOn) => heard.push(isOn), owner);
  WishingPondModel.ins().onEv('WISHING_POND_REFRESH', () => heard.push(RoleModel.ins().getAttrValue(RoleAttr.WishingPondDailyCnt)), owner);
  const draw = async (camp: number, count: number) => {
    WishingPondCtrl.ins().requestCampDraw(camp, count);
    await game.settle();
    // Taking everything out of `heard` lets each draw be compared alone, without the events of the
    // draw before.
    return heard.splice(0);
  };
  // False comes from the request itself, true when the tavern wakes, and 10 is the daily count
  // read at the refresh. The order matters: the controller wakes the tavern before it tells of new
  // heroes.
  expect(await draw(FIRE, 10)).toEqual([false, true, 10]);
  expect(await draw(WATER, 1)).toEqual([false, true, 11]);
  const drawn = HeroModel.ins().heroes.slice(before).map(({ config }) => config!.Camp);
  expect(drawn).toEqual([...Array<number>(10).fill(FIRE), WATER]);

  // A refused draw still ends with true, but no count follows, because the refresh is sent out in
  // the answer's callback alone.
  expect(await draw(WIND, 10)).toEqual([false, true]);
  expect(game.told).toEqual(['道具不足']);
  WishingPondCtrl.ins().requestCampDraw(WIND, 1);
  game.world.cut();
  // 100 is far short of the 10000 that the controller gives its timer, so the true comes from the
  // cut line and not from the timer running out.
  await game.pass(100);
  expect(heard).toEqual([false, true]);
});

test('star points summon a legendary hero of the chosen camp; without a choice, the rank or the points nothing is sent', async () => {
  const game = await play({ role: { numbers: { StarPoint: 1500, Vip: 2 } } });
  await game.open('WishingStarPondView');
  game.tap('btnTake');
  game.tap('item1');
  game.tap('btnTake');
  // The first tap fails for want of a camp, the second has camp and points but rank 2 where 3 is
  // asked.
  expect([game.told.splice(0), game.sent(617)]).toEqual([['请选择阵营', '|C=0Xff7611&T=贵族3|可进行召唤'], []]);
  RoleModel.ins().setAttrValue(RoleAttr.Vip, 3);
  // The rank is raised on both sides, in the client's model and in the simulated world.
  game.world.state.role.numbers.Vip = 3;
  game.tap('btnTake');
  await game.settle();
  expect(HeroModel.ins().heroes.at(-1)!.config).toMatchObject({ Camp: FIRE, Rarity: 3 });
  for (const window of ['HeroCardView', 'RewardView'] as const) Vclose(window);
  expect(game.shows('btnTake')).toBe(false);
  await game.open('WishingStarPondView');
  game.tap('item0');
  game.tap('btnTake');
  // The summons took 1000 of 1500 points. The 500 left don't pay for another, so the count of sent
  // requests stays at 1.
  expect([game.text('labMoney'), game.told, game.sent(617).length]).toEqual(['500', ['心魂积分不足'], 1]);
});

test('taps that come before the answer summon nobody else', async () => {
  const game = await play({ role: { numbers: { StarPoint: 3000, Vip: 3 } } });
  await game.open('WishingStarPondView');
  // 3000 points would pay for three summons, so the balance is not what stops the later taps.
  for (const name of ['item1', 'btnTake', 'btnTake', 'btnTake']) game.tap(name);
  await game.settle();
  expect([game.sent(617).length, game.world.state.role.numbers.StarPoint]).toEqual([1, 2000]);
});

test('the preview opens at a camp and shows the best rarity first; all chances of a camp add up', async () => {
  const game = await play();
  // Camp 4 has no tab, so the window falls back to the first one.
  for (const [camp, tab] of [[WATER, 2], [5, 3], [4, 0]] as const) {
    await game.open('WishingPondPreview', camp);
    expect([camp, game.part('tabs').selectedIndex]).toEqual([camp, tab]);
  }
  expect(game.row('list', 0).text()).toContain('传说英雄 青衣剑客 2.5%');
  const sums = (Object.values(Conf.WishingRateData) as WishingRateData[][]).map((rows) => rows.reduce((sum, { Rate }) => sum + Rate, 0));
  for (const sum of sums) expect(sum).toBeCloseTo(1);
});
