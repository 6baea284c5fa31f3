/*
 * Plays the title views against the sandbox game: raising the title until the foreign land stops
 * it, standing at the last grade, and the yield that guild mates and the title add. The steps
 * build on each other, since a request or a tap must settle before the texts are read, and a view
 * on top must be left before the next one is used.
 */
import { expect, test } from 'vitest';
import { enterGuild } from '../../../../sandbox/guild/guilds';
import { some } from '../../../../sandbox/people/people';
import { freeIn, settle } from '../../../../sandbox/pve/ore/contest';
import { leadGuild } from '../../../../tests/kit/leadGuild';
import type { Game } from '../../../../tests/kit/play';
import { playOre } from '../../../../tests/kit/playOre';
import { leave } from '../../../../tests/kit/tapAll';
import type { AttrStep } from '../../../ui/attr/AttrStepRow';
import { OreCtrl } from '../OreCtrl';

const role = (OreGrade: number) => ({ role: { numbers: { Uid: 12, Grade: 80, OreGrade } } });
/**
 * Gives one boolean per row, so a test sees at once which title wears the badge and that no other
 * does.
 */
const titles = (game: Game) => game.part('list').rows.items.map((_: number, i: number) => game.row('list', i).shows('flagNow'));

test('a title rises as far as the foreign land was won, and the next grade says what it needs', async () => {
  const game = await playOre(role(5));
  await game.open('OreTitleView');
  expect([game.text('labTitleName'), game.redDot('btnUp'), titles(game)])
    .toEqual(['护境使·三阶', true, [false, true, false, false, false, false]]);
  // Starting at 5, three taps lead to 6, 7 and 8. The grade-up view comes to the front after each
  // tap and has to be left before the button beneath can be tapped again.
  for (const grade of [6, 7, 8]) {
    game.tap('btnUp');
    await game.settle();
    expect([game.front, game.world.state.role.numbers['OreGrade']]).toEqual(['OreTitleGradeUpView', grade]);
    await leave(game);
  }
  expect([game.part('btnUp').enabled, game.redDot('btnUp'), game.text('labNeed')])
    .toEqual([false, false, '通关圣神试炼第2章6关，可提升至下一圣墟称号等级']);
});

test('at the last grade there is nothing left to raise', async () => {
  const game = await playOre(role(20));
  await game.open('OreTitleView');
  // Grade 20 has no row after it, so no attribute step may carry a next value.
  expect([game.shows('btnUp'), game.shows('labMax'), game.part('attrs').rows.items.some(({ next }: AttrStep) => next)]).toEqual([false, true, false]);
});

test('mates in the same tier add to what a pillar yields', async () => {
  const game = await playOre(role(3)), { world } = game.world, guild = leadGuild(game);
  world.change(() => {
    for (const { uid } of some(2, 7)) {
      enterGuild(world, guild, uid);
      settle(world, uid, freeIn(world, 1));
    }
  });
  OreCtrl.ins().sendGetTierInfo();
  OreCtrl.ins().sendGetAreaInfo(1, 1);
  await game.settle();
  await game.open('OreEarnRuleView');
  // The sum is 40 of base, 2 from the guild and 2 from the title: 44.
  expect(['labSum', 'labBase', 'labGuild', 'labOfTitle'].map((name) => game.text(name))).toEqual(['44/小时', '40/小时', '2/小时', '2/小时']);
  await leave(game);
  await game.open('OreBuffTipsView');
  const levels = [0, 1, 2].map((i) => game.row('list', i));
  // A count of 3 meets the levels for 2, 3 and 5: the highest one met is current, the one passed
  // shows no flag, and 5 is not active yet.
  expect(levels.map((row) => [row.text('labCount'), row.shows('flag') && row.text('flag')]))
    .toEqual([['3/2', false], ['3/3', '当前'], ['3/5', '未激活']]);
});
