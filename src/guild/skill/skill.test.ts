/*
 * Plays the skill window against a simulated world and checks what the player is told, what is
 * shown and what state is left behind. wielding() starts a game with the given wheels and opens
 * the window; the actions it returns settle the game first, so that expectations read a finished
 * state.
 */
import { expect, test } from 'vitest';
import { giveHero } from '../../../sandbox/hero/heroes';
import { play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { HeroModel } from '../../hero/HeroModel';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { GuildSkillModel } from './GuildSkillModel';

/**
 * `active` is the next node to light; clubCash and cash are what the wheel has taken so far, from
 * which a reset pays back.
 */
const wheel = (career: number, level: number, active = 1) => ({ career, level, active, reset: 0, clubCash: 100, cash: 50_000 });

/**
 * The place in `levels` gives the career: [10, 7, 8, 9] puts career 1 at level 10 and career 2 at
 * 7.
 */
const wielding = async (levels: readonly number[], TheForce = 50, Cash = 1_000_000, active = 1) => {
  const game = await play({
    guildSkills: levels.map((level, i) => wheel(i + 1, level, active)), role: { numbers: { Grade: 60, Cash, TheForce } },
  });
  await game.open('GuildSkillView');
  const light = async () => {
    game.tap('btnLight');
    await game.settle();
    // Empties the list while reading it, so that the next call does not report these messages
    // again.
    return game.told.splice(0);
  };
  const turnTo = async (career: number) => {
    game.row('tabCarcerr', career - 1).tap();
    await game.settle();
  };
  return { game, light, turnTo };
};

test('a lit node costs force and gold, and lifts the heroes of its career alone', async () => {
  const { game, light } = await wielding([1, 1, 1, 1]);
  const sum = (careers: readonly number[]) =>
    careers.flatMap((career) => HeroModel.ins().getHeroListByCampAndCareer(0, career)).reduce((all, { Score }) => all + Score, 0);
  // Both sums are taken before the tap, as the scores change with it.
  const [own, other] = [sum([1]), sum([2, 3, 4])];
  expect(await light()).toEqual(['激活成功']);
  const { Cash, TheForce } = game.world.state.role.numbers;
  // One node at level 1 costs 40,000 cash and 12 force: 1,000,000 falls to 960,000 and 50 to 38.
  expect([Cash, TheForce, sum([1]) > own, sum([2, 3, 4]) === other]).toEqual([960_000, 38, true, true]);
  expect([1, 2].map((career) => GuildSkillModel.ins().getCareerSkillInfo(career)?.AttrLightPos)).toEqual([2, 1]);
});

test('members see where they can light a node, until their force is spent or the others are too far behind', async () => {
  const guildSkills = [4, 4, 2, 1].map((level, i) => wheel(i + 1, level));
  const game = await play({ guildSkills, role: { numbers: { Grade: 60, Cash: 1_000_000, TheForce: 15, ClubId: 901 } } });
  await game.open('GuildSkillView');
  const reds = () => [0, 1, 2, 3].map((row) => game.row('tabCarcerr', row).shows('imgRed'));
  // The first two careers are 3 levels above the lowest and may not go on. Lighting one node then
  // leaves 15 - 12 = 3 force, too little for another, so the other marks go out too.
  expect(reds()).toEqual([false, false, true, true]);
  game.row('tabCarcerr', 3).tap();
  game.tap('btnLight');
  await game.settle();
  expect([game.told, reds()]).toEqual([['激活成功'], [false, false, false, false]]);
});

test('a hero who is won meanwhile stands among those whom the wheel lifts', async () => {
  const { game } = await wielding([1, 1, 1, 1]), { player, world } = game.world;
  const owned = () => game.part('listHero').rows.items.filter(({ isHas }: { isHas: boolean }) => isHas).length, before = owned();
  // Owned heroes are sorted to the front, so the last row is one the player still lacks.
  const { HeroNo } = game.part('listHero').rows.items.at(-1);
  world.change(() => giveHero(player, HeroNo));
  await game.settle();
  expect(owned()).toBe(before + 1);
});

test('force is asked for before gold, and a refusal shows no success', async () => {
  const { game, light } = await wielding([1, 1, 1, 1], 0, 0);
  expect([await light(), game.front]).toEqual([['帮派之力不足'], 'ItemGetWayView']);
  const rich = await wielding([1, 1, 1, 1]);
  rich.game.world.state.role.numbers.TheForce = 0;
  expect(await rich.light()).not.toContain('激活成功');
});

test('a career waits for the lowest; a full wheel rests', async () => {
  const { light, turnTo } = await wielding([10, 7, 8, 9]);
  // Career 1 is 10 - 7 = 3 levels ahead and must wait, while career 2 is itself the lowest and may
  // go on.
  expect(await light()).toEqual(['继续激活需其他职业的帮派技能最低达到8级']);
  await turnTo(2);
  expect(await light()).toEqual(['激活成功']);
  const full = await wielding([21, 20, 20, 20]);
  expect([full.game.text('lblMaxTip'), await full.light()]).toEqual(['技能已修至圆满', []]);
  expect(full.game.text('lblLevel')).toBe('(20/20)');
});

test('a wheel set back gives four fifths of what it took', async () => {
  const { game } = await wielding([2, 1, 1, 1]);
  game.tap('btnReset');
  await game.settle();
  game.tap('btnDo');
  await game.settle();
  new Seen(ConfirmWin.ins()!.btns[1]!).tap();
  await game.settle();
  const { Cash, TheForce } = game.world.state.role.numbers;
  // Four fifths of 100 force is 80, on top of 50; four fifths of 50,000 cash is 40,000, on top of
  // 1,000,000. The record of what was spent starts again at 0.
  expect([Cash, TheForce, game.world.state.guildSkills[0]]).toEqual([1_040_000, 130, { ...wheel(1, 1), reset: 1, clubCash: 0, cash: 0 }]);
});
