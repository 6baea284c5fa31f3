import { expect, test } from 'vitest';
import { orderPhase } from '../../../sandbox/activity/calendar';
import { guildOf } from '../../../sandbox/guild/guilds';
import { type Game, play } from '../../../tests/kit/play';
import { GuildRelicCtrl } from './GuildRelicCtrl';
import { GuildRelicModel } from './GuildRelicModel';

const nos = [1001, 1002, 1003, 1004, 1005, 1006, 1008, 1014, 1017, 1023, 1007, 1009];

/** Leads a large guild that has just gone to war. */
const atWar = (): Promise<Game> => play({
  role: { numbers: { Grade: 80, CamAttackScore: 200_000 } }, membership: { joined: 1, left: 0, begins: true },
  relicWar: { no: 0, used: 0, begins: true },
  heroes: { lastId: nos.length, list: nos.map((HeroNo, i) => ({ Id: i + 1, HeroNo, Grade: 240, Rare: 14, LockType: 2 })) },
});

test('a day of the war fills the map by itself, ends once, and counts in the league', async () => {
  const game = await atWar(), model = GuildRelicModel.ins(), ctrl = GuildRelicCtrl.ins(), { player, world } = game.world;
  const cups = guildOf(player)!.cups;
  ctrl.requestMap(1);
  await game.settle();
  expect([model.getRelicMapPoint()!.length, model.getRelicMapInfo()!.own_star]).toEqual([10, 0]);
  world.turnOn(6 * 3600);
  ctrl.requestMap(1);
  await game.settle();
  const { own_star, battle_star } = model.getRelicMapInfo()!;
  const stars = model.getRelicMapPoint()!.reduce((sum, { star_cnt }) => sum + star_cnt, 0);
  expect([own_star === stars, own_star > 0, battle_star > 0]).toEqual([true, true, true]);
  orderPhase(world, 'relic', 'end');
  await game.pass(11_000);
  ctrl.requestRelicMain();
  await game.settle();
  const { is_suc, change } = model.matchFinish!, letters = player.state.mail.letters.filter(({ title }) => title.startsWith('掠夺战'));
  expect([model.relicMainInfo.is_act, guildOf(player)!.cups - cups, is_suc ? 25 : -15, letters.length]).toEqual([0, change, change, 1]);
});
