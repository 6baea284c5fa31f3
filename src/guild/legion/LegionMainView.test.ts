/*
 * Follows a legion through the sandbox: how it begins and greets, how it is renamed, and how a
 * player leaves it. Each test starts with `withLegion`, which gives the player an office in a
 * guild that has just joined.
 */
import { expect, test } from 'vitest';
import { leaveGuild, Office, uidOf } from '../../../sandbox/guild/guilds';
import { numberOf } from '../../../sandbox/role/role';
import { joinLegion } from '../../../tests/kit/legion';
import { play } from '../../../tests/kit/play';
import { tapAll } from '../../../tests/kit/tapAll';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { Func } from '../../gate/Func';
import { LegionCtrl } from './LegionCtrl';
import { LegionModel } from './LegionModel';

/** The player holds that office in a guild that has just become a legion. */
async function withLegion(office: number, isGreeted = true) {
  const game = await play({ legion: { isGreeted }, role: { numbers: { Grade: 70, RealYuanBao: 5000 } } }), { player, world } = game.world;
  // `before` has to be read ahead of `joinLegion`, which is what opens the function.
  const before = ActivateUtils.checkIsOpen(Func.LEGION_BOSS), guild = await joinLegion(game, office);
  return { game, world, player, guild, before };
}

test('a guild that plays with others is a legion, with posts for its offices; it says so once', async () => {
  const { game, before } = await withLegion(Office.VICE, false);
  expect([before, ActivateUtils.checkIsOpen(Func.LEGION_BOSS), LegionModel.ins().post]).toEqual([false, true, 2]);
  // The same question is asked twice. The first round shows the greeting and closes it; in the
  // second the server no longer calls the legion new, so the main view stays in front.
  for (const front of ['LegionJoinView', 'AirShipView']) {
    LegionCtrl.ins().showJoinDialog();
    await game.settle();
    expect(game.front).toBe(front);
    if (front === 'LegionJoinView') game.tap('btnClose');
    await game.settle();
  }
  await game.open('LegionMainView');
  expect([game.text('labName'), ...[0, 1, 2].map((i) => game.row('list', i).text('labOffice'))]).toEqual(['星辰', '军团长', '副团长', '成员']);
  await game.pass(60_000);
  expect(game.text('labNotice')).toContain('军团战');
});

test('its first new name is free, the next one is paid for; a member gives none', async () => {
  const { game, player, world, guild } = await withLegion(Office.LEADER), rename = async (name: string) => {
    LegionCtrl.ins().sendSetName(name);
    await game.settle();
  };
  await game.open('LegionMainView');
  await rename('北斗');
  const first = numberOf(player, 'RealYuanBao');
  await rename('南斗');
  // The first new name leaves the 5000 untouched, the second takes 1000. The guild keeps its own
  // name, so the two names are separate.
  expect([first, numberOf(player, 'RealYuanBao'), game.text('labName'), guild.name]).toEqual([5000, 4000, '南斗', '星辰']);
  // Relies on the player being the last in the guild's list of members.
  world.change(() => (guild.members.at(-1)!.office = Office.MEMBER));
  await rename('天狼');
  expect([game.told.at(-1), game.text('labName')]).toEqual(['军团长、副军团长才能进行操作', '南斗']);
});

test('everything on its page leads back, and who leaves the guild leaves it too', async () => {
  const { game, world, player, guild } = await withLegion(Office.VICE);
  expect(await tapAll(game, 'LegionMainView')).toEqual(expect.arrayContaining(['btnBoss', 'btnWar', 'btnLightWar', 'btnShop', 'btnName']));
  await game.open('LegionMainView');
  world.change(() => leaveGuild(world, guild, uidOf(player)));
  await game.settle();
  // Nobody closes the page here: losing the legion brings the main view back and sets the id to 0.
  expect([game.front, LegionModel.ins().id]).toEqual(['AirShipView', 0]);
});
