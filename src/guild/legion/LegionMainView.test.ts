import { expect, test } from 'vitest';
import { enterGuild, guildAt, leaveGuild, newGuild, Office, uidOf } from '../../../sandbox/guild/guilds';
import { enterCross } from '../../../sandbox/guild/cross';
import { some } from '../../../sandbox/people/people';
import { numberOf } from '../../../sandbox/role/role';
import { play } from '../../../tests/kit/play';
import { tapAll } from '../../../tests/kit/tapAll';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { Func } from '../../main/gate/Func';
import { LegionCtrl } from './LegionCtrl';
import { LegionModel } from './LegionModel';

const ID = 1500;
const people = some(60, 3).filter(({ guild }) => !guild);

/** The player holds that office in a guild that has just become a legion. */
async function withLegion(office: number, isGreeted = true) {
  const game = await play({ legion: { isGreeted }, role: { numbers: { Grade: 70, RealYuanBao: 5000 } } }), { player, world } = game.world;
  const others = [office === Office.LEADER ? Office.VICE : Office.LEADER, Office.MEMBER];
  const members = others.map((one, i) => ({ uid: people[i]!.uid, office: one, given: 0 }));
  world.change(() => {
    const guild = (world.state.guilds.all[ID] = newGuild({ id: ID, name: '星辰', photo: 3, frame: 2, members }));
    enterGuild(world, guild, uidOf(player), office);
  });
  const before = ActivateUtils.checkIsOpen(Func.LEGION_BOSS);
  world.change(() => void enterCross(player));
  await game.settle();
  return { game, world, player, before };
}

test('a guild that plays with others is a legion, with posts for its offices; it says so once', async () => {
  const { game, before } = await withLegion(Office.VICE, false);
  expect([before, ActivateUtils.checkIsOpen(Func.LEGION_BOSS), LegionModel.ins().post]).toEqual([false, true, 2]);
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
  const { game, player, world } = await withLegion(Office.LEADER), rename = async (name: string) => {
    LegionCtrl.ins().sendSetName(name);
    await game.settle();
  };
  await game.open('LegionMainView');
  await rename('北斗');
  const first = numberOf(player, 'RealYuanBao');
  await rename('南斗');
  expect([first, numberOf(player, 'RealYuanBao'), game.text('labName'), guildAt(world, ID)!.name]).toEqual([5000, 4000, '南斗', '星辰']);
  world.change(() => (guildAt(world, ID)!.members.at(-1)!.office = Office.MEMBER));
  await rename('天狼');
  expect([game.told.at(-1), game.text('labName')]).toEqual(['军团长、副军团长才能进行操作', '南斗']);
});

test('everything on its page leads back, and who leaves the guild leaves it too', async () => {
  const { game, world, player } = await withLegion(Office.VICE);
  expect(await tapAll(game, 'LegionMainView')).toEqual(expect.arrayContaining(['btnBoss', 'btnWar', 'btnLightWar', 'btnShop', 'btnName']));
  await game.open('LegionMainView');
  world.change(() => leaveGuild(world, guildAt(world, ID)!, uidOf(player)));
  await game.settle();
  expect([game.front, LegionModel.ins().id]).toEqual(['AirShipView', 0]);
});
