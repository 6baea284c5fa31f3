/*
 * Lets two accounts share one sandbox world and checks that what one does reaches the other. The
 * player has a running client; his mate has none and asks the server directly. After each deed the
 * game must settle before the client's models are read, and these are then compared with the
 * server's state or with values noted before.
 */
import { expect, test } from 'vitest';
import { orderPhase } from '../../sandbox/activity/calendar';
import { find, settle, startAgain } from '../../sandbox/battle/battles';
import { fight } from '../../sandbox/battle/fight';
import { openFight } from '../../sandbox/battle/modes';
import { come } from '../../sandbox/enter';
import { guildOf, leaveGuild, memberOf, Office } from '../../sandbox/guild/guilds';
import { contests, freeIn, gather, holderOf } from '../../sandbox/pve/ore/contest';
import type { Player } from '../../sandbox/Player';
import { numberOf } from '../../sandbox/role/role';
import { WON } from '../../src/battle/sim/fightTypes';
import { GuildModel } from '../../src/guild/core/GuildModel';
import { GuildBountyModel } from '../../src/guild/boss/GuildBountyModel';
import { BattleState, ReportType } from '../../src/pve/ore/OreConst';
import { OreCtrl } from '../../src/pve/ore/OreCtrl';
import { OreModel } from '../../src/pve/ore/OreModel';
import { play } from './play';
import { playOre } from './playOre';
import { Seen } from './Seen';

const BOUNTY = 36;

/** Fights a battle of that type to its end, as his client would; `meanwhile` others act. Answers what it has brought. */
function strike(player: Player, type: number, meanwhile = () => {}) {
  let rewards: unknown[] = [];
  // All of it is one change of the world. The battle is already fought when `meanwhile` runs, and
  // only then is it settled, so what others do in between meets a finished battle whose result is
  // not yet booked.
  player.world.change(() => {
    const shown = openFight(player, type);
    startAgain(player, shown);
    const one = find(player, shown.fid), battle = fight(one.setup!);
    meanwhile();
    rewards = settle(player, one, battle.result === WON, 1, battle).rinfo!;
  });
  return rewards;
}

test('two members of a guild: each sees what the other gives and strikes, and it adds up', async () => {
  const game = await play({}, { account: 'guild' }), { world, player } = game.world, mate = come(game.world, 'guild2');
  await game.settle();
  // The guild is looked up anew at each call, while `exp` and `grade` are numbers kept from before
  // the gift.
  const guild = () => guildOf(player)!, model = GuildModel.ins(), { exp, grade } = guild();
  expect(model.myGuildInfo!.MemberNum).toBe(guild().members.length);
  mate.ask(77, { dType: 1 });
  await game.settle();
  expect([guild().grade, model.myGuildInfo!.Exp]).toEqual([grade, guild().exp]);
  expect(guild().exp).toBeGreaterThan(exp);

  orderPhase(world, 'bounty', 'start');
  await game.pass(15_000);
  await game.open('GuildBountyMainView');
  const hunt = () => guild().parts.bounty!, before = hunt().hp;
  strike(mate.player, BOUNTY);
  await game.settle();
  strike(player, BOUNTY);
  await game.settle();
  const { hurts, hp, life } = hunt(), mine = hurts[numberOf(player, 'Uid')]!, his = hurts[mate.uid]!;
  // The first pair holds only if neither has struck before; the second counts the blows of all
  // members. With a life of 1000, 900 left before, and blows of 30 and 20, 850 remain: 50 is lost
  // now, and 150 in all is the sum of all hurts.
  expect([before - hp, life - hp]).toEqual([mine + his, Object.values(hurts).reduce((sum, hurt) => sum + hurt, 0)]);
  expect([GuildBountyModel.ins().info!.hp, mate.ask(4120).hp]).toEqual([hp, hp]);
  // Whose battle outlasts the boss has not fought for nothing.
  expect(strike(player, BOUNTY, () => void (hunt().hp = 0))).not.toEqual([]);
  // The late battle brought rewards, but with no hp left to take it adds nothing to his hurt.
  expect(hunt().hurts[numberOf(player, 'Uid')]).toBe(mine);
});

test('who looks at the applicants sees whom a mate has answered', async () => {
  const game = await play({}, { account: 'guild' }), { world, player } = game.world, mate = come(game.world, 'guild2');
  world.change(() => void (memberOf(guildOf(player)!, mate.uid)!.office = Office.VICE));
  await game.open('GuildAuditView');
  // Both are kept before the mate answers. The check at the end allows one applicant to remain, so
  // the account must start with exactly two.
  const [first, second] = GuildModel.ins().applyList;
  mate.ask(83, { isApply: 0, uid: first!.uid });
  await game.settle();
  expect(GuildModel.ins().applyList).toEqual([second]);
});

test('two in a contest: who comes is counted by his mate, and what one plunders the other loses', async () => {
  const game = await play({}, { account: 'ore' }), { world, player } = game.world, uid = numberOf(player, 'Uid'), model = OreModel.ins();
  world.change(() => contests.jump(world, 'fight'));
  world.turnOn(0);
  OreCtrl.ins().sendGetTierInfo();
  await game.settle();
  // `mates` reads the model at each call and `before` stays a number, so the count can only rise
  // by what reaches the client after the mate has come.
  const mates = () => model.tierInfo!.tierrolecnt.find(({ tier_cnt }) => tier_cnt === 3)!.role_cnt, before = mates();
  const mate = come(game.world, 'ore2');
  mate.ask(1244);
  await game.settle();
  expect(mates()).toBe(before + 1);

  // His defence sleeps, and in other guilds they are no friends.
  const own = holderOf(world, uid)!, { tier: tier_cnt, area: area_no, index: ore_index } = own;
  world.change(() => {
    player.state.lineups['55_2'] = player.state.lineups['56_2'] = { owarlist: [{ hero_id: 1, pos: 1 }], assist_id: 0 };
    leaveGuild(world, guildOf(player)!, mate.uid);
    // The start is moved back by 18000 and gathered at once, so that there is something to
    // plunder.
    own.at -= 5 * 3600;
    gather(world, own);
  });
  // `got` is copied after the gathering and before the plunder; `own` itself goes on changing, and
  // the difference is the loss.
  const { got } = own, coins = () => numberOf(mate.player, 'OreCoin'), had = coins();
  const target = { battle_state: BattleState.PLUNDER, tier_cnt, area_no, ore_index };
  const [first, second] = mate.ask(1272, target).dinfo;
  // The mate attacks with the defender's own two lineups, as the server has just told them.
  mate.ask(1249, { ...target, owarlist_one: first.owarlist, owarlist_two: second.owarlist });
  OreCtrl.ins().sendRecord(ReportType.REPORT);
  await game.settle();
  const won = coins() - had;
  expect(won).toBeGreaterThan(0);
  // What is gathered may be a fraction, coins are not: if `got` falls from 120.4 to 100.1, the
  // loss of 20.3 is rounded to 20 and must equal both the coins won and the entry in the client's
  // record.
  expect([Math.round(got - own.got), model.oreRecordList[0]!.sub_barry]).toEqual([won, won]);
});

test('a pillar at which somebody looks shows who has taken it meanwhile', async () => {
  const game = await playOre(), { world } = game.world, mate = come(game.world, 'ore2'), { area, index } = freeIn(world, 4);
  mate.ask(1244);
  const target = { battle_state: BattleState.OCCUPY, tier_cnt: 4, area_no: area, ore_index: index };
  await game.open('OreAreaView', 4, area);
  // The view must be open before the mate takes the pillar; opened later, it would show him
  // without having heard of any change.
  const view = await game.open('OreView', 4, area, index);
  mate.ask(3101, { text: 'odds weak' });
  const [first, second] = mate.ask(1272, target).dinfo;
  mate.ask(1249, { ...target, owarlist_one: first.owarlist, owarlist_two: second.owarlist });
  await game.settle();
  expect(new Seen(view).text('labName')).toContain(mate.player.state.role.texts.Name);
});
