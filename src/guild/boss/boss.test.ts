/*
 * Plays the two guild bosses, bounty and trial, against a simulated server and compares what the
 * screen shows with what that server has stored. Each test starts from leading, which logs in a
 * leader with heroes and settles the first messages. Time is moved in two ways: world.turnOn
 * shifts the clock of the world, while game.pass lets the game run on. After a change, game.settle
 * has to come before the check, or the answers are not in yet.
 */
import { expect, test } from 'vitest';
import { orderPhase } from '../../../sandbox/activity/calendar';
import { enterCross } from '../../../sandbox/guild/cross';
import { guildOf, leaveGuild, Office, uidOf } from '../../../sandbox/guild/guilds';
import { some } from '../../../sandbox/people/people';
import { leadGuild } from '../../../tests/kit/leadGuild';
import { type Game, play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { leave, tapAll } from '../../../tests/kit/tapAll';
import type { Group } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { layers } from '../../framework/view/layers';
import { Vmgr } from '../../framework/view/ViewMgr';
import { GameSceneModel } from '../../role/GameSceneModel';
import type { GuildCommonBtnView } from '../hall/GuildCommonBtnView';
import { GuildBossCtrl } from './GuildBossCtrl';
import { GuildBossModel } from './GuildBossModel';
import { GuildBountyModel } from './GuildBountyModel';

/**
 * Five heroes, whose Id runs from 1 to 5; lastId in leading must match the highest of them.
 */
const list = [1001, 1004, 1015, 1009, 1008].map((HeroNo, i) => ({ Id: i + 1, HeroNo, Grade: 60, Rare: 6, LockType: 2, ShowItemRed: 1 }));

/** Leads a guild with three others, on the fifth day of the server. */
async function leading() {
  const game = await play({ heroes: { list, lastId: 5 }, role: { numbers: { Grade: 60, CamAttackScore: 60_000 } } });
  const { player, world } = game.world;
  leadGuild(game, { members: some(3, 5).map(({ uid }) => ({ uid, office: Office.MEMBER, given: 0 })) }, 5);
  GameSceneModel.ins().setServerOpenDay(5);
  await game.settle();
  // guild is a function, so each call reads the present state of the server and not a copy from
  // the start.
  return { game, player, world, guild: () => guildOf(player)! };
}

/** Sets out from the window in front, and lets the battle end. */
async function fight(game: Game) {
  game.tap('btnFight');
  await game.pass(1500);
  game.tap('fight');
  await game.settle();
  const battle = await game.fight(60);
  await game.settle();
  return battle;
}

/**
 * Finds a building in the open hall by its part name, so GuildHallView must be in front first.
 */
const building = (game: Game, name: string) => game.part<Group>('grpBuildings').find(name) as GuildCommonBtnView;

test('the bounty boss: comes in the open hall, loses what an attempt that is kept has dealt, and pays when it is over', async () => {
  const { game, player, world, guild } = await leading(), { state } = player;
  // It is noon, when it comes.
  world.turnOn(24 * 3600 - 12);
  await game.open('GuildHallView');
  // The countdown is taken to be the last child of grpName; a part added after it would be checked
  // in its place.
  const hall = building(game, 'guildBountyBoss'), { grpName } = hall.ui, badge = () => grpName.at(grpName.count - 1)!.visible;
  expect([badge(), new Seen(grpName).text()]).toEqual([true, expect.stringContaining('开启倒计时')]);
  // The clock stands 12 seconds short of the start, so 15 seconds carry it across. The countdown
  // has to vanish by itself, without a request 4120.
  await game.pass(15_000);
  expect([badge(), game.sent(4120)]).toEqual([false, []]);

  hall.openView();
  await game.settle();
  expect([game.front, game.sent(4120).length, game.text('labLeft')]).toEqual(['GuildBountyMainView', 1, '今日剩余次数：3']);
  // life is read once, before any damage, and serves as the full life further down; hunt reads
  // anew at each call.
  const { life } = guild().parts.bounty!, hunt = () => guild().parts.bounty!;
  // The buttons of the question are chosen by index: 0 throws the attempt away, 1 keeps it.
  const answer = async (button: number) => {
    expect(game.front).toBe('ConfirmWinGuildBountySave');
    Vmgr.getView('ConfirmWinGuildBountySave')!.btns[button]!.raise('tap');
    await game.pass(1500);
  };
  await fight(game);
  await answer(0);
  // A discarded attempt costs nothing: no use is counted, no damage is stored, and the player is
  // back at the line-up.
  expect([state.guildBounty.used, hunt().hurts[uidOf(player)], game.front]).toEqual([0, undefined, 'GuildBountyArrayView']);
  // The line-up is already in front, so this second attempt starts without btnFight and cannot use
  // the helper.
  game.tap('fight');
  await game.settle();
  await game.fight(60);
  await game.settle();
  await answer(1);
  const hurt = hunt().hurts[uidOf(player)]!;
  expect(hurt).toBeGreaterThan(1000);
  expect([game.front, new Seen(Vmgr.getView('GuildBountyFightResultWin')!).text()]).toEqual([
    'GuildBountyFightResultWin', expect.stringContaining(CommonUtils.transNum(hurt)),
  ]);
  await leave(game);
  expect([game.front, game.text('labLeft'), game.text('labHurt')]).toEqual([
    'GuildBountyMainView', '今日剩余次数：2', `我的伤害：${CommonUtils.transFightNum(hurt)}`,
  ]);
  // The client speaks in percent, the server in points: 750 of 1000 would be 75.
  expect(GuildBountyModel.ins().getCurHpPercent()).toBeCloseTo((100 * hunt().hp) / life);
  expect(state.tasks[0]!.done.guildBeast).toBe(1);

  game.tap('backBtn');
  orderPhase(world, 'bounty', 'end');
  await game.open('GuildBountyMainView');
  // Counted after the window has opened, so that the 1 below is only the request made while the 13
  // seconds pass.
  const asked = game.sent(4120).length;
  await game.pass(13_000);
  expect([game.sent(4120).length - asked, game.text('labState'), state.mail.letters[0]!.title]).toEqual([1, Lang.GUILD_BOUNTY_AWAY, '帮派悬赏奖励']);
  // The leader and the three members all have damage on record, though only the leader has fought
  // here.
  expect(Object.keys(hunt().hurts).length).toBe(4);
});

test('the trial of the guild: a battle goes on behind, its building leads back, and the damage counts for the week', async () => {
  const { game, player, world } = await leading();
  await game.open('GuildHallView');
  building(game, 'guildBoss').openView();
  await game.settle();
  expect([game.front, game.text('labBoss'), game.text('labLeft')]).toEqual(['GuildBossView', '沉舟鬼王', '今日剩余次数：2']);
  game.tap('btnFight');
  await game.pass(1500);
  game.tap('fight');
  await game.pass(1000);
  expect(game.front).toBe('GuildBossFightView');
  // The battle is still running when the hall opens over it. An unchanged count of 4125 shows that
  // the building leads back to this battle and does not ask for the trial again.
  const asked = game.sent(4125).length;
  await game.open('GuildHallView');
  building(game, 'guildBoss').openView();
  await game.settle();
  expect([game.front, game.sent(4125).length]).toEqual(['GuildBossFightView', asked]);
  // Rounded down, because the stored damage compared below is a whole number.
  const hurt = Math.floor((await game.fight(60))._bossAllHurt);
  await game.pass(2000);
  expect([hurt > 1000, game.front]).toEqual([true, 'GuildBossFightResultWin']);
  expect(player.state.tasks[0]!.done.guildTrial).toBe(1);
  await leave(game);
  GuildBossCtrl.ins().ask();
  await game.settle();
  // One of the two attempts is used, and the damage stands with the second boss alone.
  expect(GuildBossModel.ins().info).toMatchObject({ left: 1, bosses: [{ hurt: 0 }, { hurt }, { hurt: 0 }] });

  // The third boss is not open yet, so the request must end in a message.
  GuildBossCtrl.ins().fight(3);
  await game.settle();
  expect(game.told.at(-1)).toBe('当前首领尚未开启');
  orderPhase(world, 'trial', 'end');
  await game.pass(15_000);
  GuildBossCtrl.ins().requestGuildBoss(0);
  await game.settle();
  expect([game.told.at(-1), Vmgr.getView('GuildBossView')]).toEqual(['帮派试炼每周一5点开启', undefined]);
  // The letter with the reward is looked for only after another minute; the closed trial is
  // refused before that.
  await game.pass(60_000);
  expect(player.state.mail.letters[0]!.title).toBe('帮派试炼奖励');
});

test('the place that was shown on Sunday is paid, also to who comes on Monday', async () => {
  const { game, player, world, guild } = await leading();
  orderPhase(world, 'trial', 'end');
  const own = { 1: 1000 };
  // The damage is written straight into the server's state, so the place does not depend on how a
  // battle goes.
  world.change(() => Object.assign(guild().parts.trial!, { hurts: { [uidOf(player)]: own } }));
  GuildBossCtrl.ins().ask();
  await game.settle();
  expect(GuildBossModel.ins().info!.rank).toBe(4);
  // Five hours and 20 seconds lead past the start of the new week; the 61 seconds after it give
  // the server time to pay and to clear the damage.
  world.turnOn(5 * 3600 + 20);
  await game.pass(61_000);
  const { text } = player.state.mail.letters.find(({ title }) => title === '帮派试炼奖励')!;
  // The letter must name place 4, the same that was shown before the change of week, and the new
  // week starts with no damage.
  expect([text, guild().parts.trial!.hurts]).toEqual([expect.stringContaining('T=4|'), {}]);
});

test('who is put out of the guild in the middle of its trial leaves no battle behind', async () => {
  const { game, player, world, guild } = await leading();
  GuildBossCtrl.ins().requestGuildBoss(1);
  await game.settle();
  game.tap('btnFight');
  await game.pass(1500);
  game.tap('fight');
  await game.pass(1000);
  // Membership ends on the server while the battle is still on the screen, and the battle is then
  // played to its end.
  world.change(() => leaveGuild(world, guild(), uidOf(player)));
  await game.fight(60);
  await game.settle();
  // The fight layer must be empty and the attempt uncounted, or a result would remain for a guild
  // that he is no longer in.
  expect([game.front, layers.LAYER_FIGHT.count, player.state.guildTrial.used]).toEqual(['AirShipView', 0, 0]);
});

test('after a lost line the life of the boss is what the server says', async () => {
  const { game, world, guild } = await leading(), model = GuildBountyModel.ins();
  for (let i = 0; i < 10; i++) {
    await game.open('GuildBountyMainView');
    expect(model.info!.hp).toBe(guild().parts.bounty!.hp);
    game.world.cut();
    // The boss loses 5000 while the line is down, so no message can tell of it. The next round
    // finds out whether the client has caught up.
    world.change(() => void (guild().parts.bounty!.hp -= 5000));
    game.world.lineIs = 'up';
    await game.pass(3000);
  }
});

test('who hunts for a guild that plays with those of other servers can look who they are', async () => {
  const { game, player, world } = await leading();
  await game.open('GuildBountyMainView');
  expect(game.shows('btnScope')).toBe(false);
  // The button is hidden for a guild on its own and must appear in the open window as soon as the
  // guild enters the shared game.
  world.change(() => void enterCross(player));
  await game.settle();
  game.tap('btnScope');
  await game.settle();
  expect([game.front, game.sent(2589).length, game.part('list').rows.length]).toEqual(['GuildScopeView', 1, 8]);
});

test('whatever a player taps here leads back', async () => {
  const { game } = await leading();
  // Other buttons may be in the result too; the named ones must be, which shows that the walk has
  // reached them.
  expect(await tapAll(game, 'GuildBossView')).toEqual(expect.arrayContaining(['btnPlayers', 'btnGuilds']));
  expect(await tapAll(game, 'GuildBountyMainView')).toEqual(expect.arrayContaining(['btnFight', 'btnRank']));
});
