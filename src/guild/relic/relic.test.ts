/*
 * Plays the war between guilds from the player's side against the sandbox world. Each test starts
 * from begin, or from atWar where the call to war has already been shown and closed, then taps
 * through the screens, moves the clock or changes the world directly. What is compared are the
 * screens in front, the messages sent, the model and the state of the world. Answers and screens
 * come later than the action that causes them, so game.settle or game.pass has to stand between a
 * tap or request and the check of it.
 */
import { expect, test } from 'vitest';
import { orderPhase } from '../../../sandbox/activity/calendar';
import { come } from '../../../sandbox/enter';
import { enterGuild, guildOf, leaveGuild, uidOf } from '../../../sandbox/guild/guilds';
import { turn } from '../../../sandbox/guild/relic/war';
import { nextDay } from '../../../sandbox/pve/days';
import { type Game, play } from '../../../tests/kit/play';
import { tapAll } from '../../../tests/kit/tapAll';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import type { QueueRecordView } from '../../battle/view/replay/QueueRecordView';
import { DAY } from '../../framework/util/seconds';
import { layers } from '../../framework/view/layers';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { InformationModel } from '../../social/information/InformationModel';
import { GuildRelicCtrl } from './GuildRelicCtrl';
import { GuildRelicModel } from './GuildRelicModel';
import type { RelicFightRow } from './RelicFightRow';

/**
 * The place in this list makes the Id of the hero: 1001 gets Id 1 and 1009, the twelfth, gets Id
 * 12. Line-ups further down name heroes by these Ids, so a new number belongs at the end.
 */
const nos = [1001, 1002, 1003, 1004, 1005, 1006, 1008, 1014, 1017, 1023, 1007, 1009];

/** Leads a large guild that has just gone to war. */
const begin = (): Promise<Game> => play({
  role: { numbers: { Grade: 80, CamAttackScore: 200_000 } }, membership: { joined: 1, left: 0, begins: true },
  relicWar: { no: 0, used: 0, begins: true },
  heroes: { lastId: nos.length, list: nos.map((HeroNo, i) => ({ Id: i + 1, HeroNo, Grade: 240, Rare: 14, LockType: 2 })) },
});

/** The same, and he has heard of it. */
async function atWar(): Promise<Game> {
  const game = await begin();
  // The same call is made twice: the first time it opens the tips, the second time the player must
  // stay on AirShipView, which shows that the call comes only once.
  for (const shown of ['GuildRelicTipsView', 'AirShipView']) {
    GuildRelicCtrl.ins().showJumpDialog();
    await game.settle();
    expect(game.front).toBe(shown);
    Vclose('GuildRelicTipsView');
    await game.settle();
  }
  return game;
}

/** Opens the stronghold at that place of the map, and the line-up against it. */
async function challenge(game: Game, place: number) {
  // Which line-up is in front afterwards is left to the test, since it depends on the cups of the
  // guild.
  await game.open('GuildRelicMapView');
  game.tap(`fort${place}`);
  await game.settle();
  game.tap('btnFight');
  await game.settle();
}

/**
 * Places count from 1 as in the names of the forts, the list from 0: place 10 reads index 9. The
 * model must hold a map by then, so the map is opened or requested first.
 */
const pointAt = (place: number) => GuildRelicModel.ins().getRelicMapPoint()![place - 1]!;

test('who is put out of the guild is not called to its war any more', async () => {
  const game = await begin(), { player, world } = game.world;
  await game.open('GuildRelicMapView');
  // The call lies over the open map when he is put out; AirShipView comes to the front only if
  // both have gone.
  GuildRelicCtrl.ins().showJumpDialog();
  await game.settle();
  world.change(() => leaveGuild(world, guildOf(player)!, uidOf(player)));
  await game.settle();
  expect(game.front).toBe('AirShipView');
});

test('the strongholds of the own guild cannot be challenged, also before anything else was heard of it', async () => {
  const game = await begin(), offered: boolean[] = [];
  await game.open('GuildRelicMapView');
  // The first tab is the map of the other guild and the second the own one, hence true and then
  // false. The window is closed in each round, so that the next tap reaches the map.
  for (const side of [0, 1]) {
    game.row('tabs', side).tap();
    await game.settle();
    game.tap('fort1');
    await game.settle();
    offered.push(game.shows('btnFight'));
    Vclose('GuildEmeyInformationView');
  }
  expect(offered).toEqual([true, false]);
});

test('who looks at a stronghold as the war ends is not offered to challenge it any more', async () => {
  const game = await begin();
  await game.open('GuildRelicMapView');
  game.tap('fort1');
  await game.settle();
  const before = game.shows('btnFight');
  // A whole day takes the war past its end while the stronghold is still open. The result comes up
  // over it and has to be closed before the button below can be looked at again.
  game.world.world.turnOn(DAY);
  await game.settle();
  Vclose('GuildRelicVsResult');
  await game.settle();
  expect([before, game.front, game.shows('btnFight')]).toEqual([true, 'GuildEmeyInformationView', false]);
});

test('a challenge with two teams runs both battles, and each that is won takes a star', async () => {
  const game = await atWar();
  await challenge(game, 10);
  expect(game.front).toBe('GuildRelicQueueArrayView');
  game.tap('fight');
  await game.pass(2000);
  // One message 846 saves both teams, as battle types 144 and 145, and a single 2615 brings back
  // two battles, one id for each team.
  const { fids } = GuildRelicModel.ins(), types = game.sent(846)[0].more_foramtion.map(({ battle_type }: any) => battle_type);
  expect([types, game.sent(2615).length, fids.length]).toEqual([[144, 145], 1, 2]);
  const view = layers.LAYER_FIGHT.at(0) as QueueRecordView;
  expect([view.constructor.name, !!Vmgr.getView('GuildRelicQueueArrayView')]).toEqual(['GuildMatchFight2View', false]);
  // Skips through the two battles one after the other; the pause after each lets the view go on to
  // the next before it is asked again.
  for (let team = 0; team < 2; team++) {
    if (view.isRecordDoneWhenSkip()) view.onFightFinish(0);
    await game.pass(2500);
  }
  expect([view.getFids(), view.fightResult!.result]).toEqual([fids, 1]);
  // The stars are read from the model, so the map is requested anew after the battle. Two battles
  // won make 2 stars, but only 1 challenge is used up.
  GuildRelicCtrl.ins().requestMap(1);
  await game.settle();
  expect([pointAt(10).star_cnt, GuildRelicModel.ins().getRelicMapInfo()!.battle_cnt]).toEqual([2, 1]);
});

test('guilds of the lowest grade fight with one team', async () => {
  const game = await atWar(), { player, world } = game.world;
  // The cups change in the world only; without the request after it the client would still choose
  // the line-up by the old grade.
  world.change(() => (guildOf(player)!.cups = 1000));
  GuildRelicCtrl.ins().requestRelicMain();
  await game.settle();
  await challenge(game, 10);
  expect(game.front).toBe('GuildRelicArrayView');
  game.tap('fight');
  await game.pass(2000);
  const view = layers.LAYER_FIGHT.at(0)!;
  expect([game.sent(204)[0].battle_type, game.sent(2615).length, view.constructor.name]).toEqual([12, 1, 'GuildMatchFightView']);
});

test('a save that is refused leaves the line-up usable, and nothing else that is saved starts the battle', async () => {
  const game = await atWar(), { player, world } = game.world, { heroes } = player.state, all = heroes.list;
  await challenge(game, 10);
  // With one hero left in the world the team cannot be saved. One notice, the same line-up in
  // front and no 2615 show that the attempt ended there.
  world.change(() => (heroes.list = all.slice(0, 1)));
  game.tap('fight');
  await game.pass(1500);
  expect([game.told.length, game.front, game.sent(2615)]).toEqual([1, 'GuildRelicQueueArrayView', []]);
  world.change(() => (heroes.list = all));
  // A save of another battle type, while the line-up is still open, must not be taken for the
  // awaited one. Only the next tap on the button sends 2615.
  FightCtrl.ins().arraySetMoreFormation([{ ad_type: 1, battle_type: 43, owarlist: [{ hero_id: 1, pos: 1 }] }], false);
  await game.settle();
  expect(game.sent(2615)).toEqual([]);
  game.tap('fight');
  await game.pass(1000);
  expect(game.sent(2615).length).toBe(1);
});

test('a hero that is tapped is shown, and the next player who is looked at has his own window', async () => {
  const game = await atWar();
  await game.open('GuildRelicMapView');
  game.tap('fort9');
  await game.settle();
  game.row('listTwo', 1).tap();
  await game.settle();
  const { currentHeroInfo } = InformationModel.ins();
  // The rows stand in the order of Pos, so the expected hero is taken from a sorted copy, not from
  // the order in the model.
  const [, second] = GuildRelicModel.ins().getGuildHeroTwoInfo().toSorted((a, b) => a.Pos! - b.Pos!);
  expect([game.front, currentHeroInfo!.HeroNo]).toEqual(['OthersHeroFV', second!.HeroNo]);
  Vclose('OthersHeroFV');
  // The first request ends in a notice instead of a window. The second must open its window all
  // the same, so one notice is expected in all.
  GuildRelicCtrl.ins().lookAt(1, 0, 0, 2);
  await game.settle();
  GuildRelicCtrl.ins().lookAt(pointAt(9).role.uid, 0, 0);
  await game.settle();
  expect([game.told.length, game.front]).toEqual([1, 'GuildMatchInforView']);
});

// Each screen is a test with a game of its own, so what is tapped in one cannot disturb the next.
// More than one tap is asked for, because a screen that came up empty would otherwise pass.
test.each(['GuildRelicMapView', 'GuildRelicMainView', 'GuildRelicTipsView', 'GuildFightRecordView'] as const)(
  'everything in %s can be tapped, and the player comes back', async (name) => {
    const game = await atWar();
    game.world.world.turnOn(3600);
    await game.settle();
    expect((await tapAll(game, name)).length).toBeGreaterThan(1);
  },
);

test('who has attacked and who has held are each looked at in their own guild', async () => {
  const game = await atWar();
  game.world.world.turnOn(4 * 3600);
  await game.open('GuildRelicMapView');
  await game.open('GuildFightRecordView');
  const { own_club, battle_club } = GuildRelicModel.ins().getRelicMapInfo()!, row = game.row('list', 0);
  // Either guild may have made the attack in the first row. The attacker's head comes first, so
  // the expected order is own guild, other guild if it was ours, and the reverse if not.
  const isOwn = (row.visual as unknown as RelicFightRow).data.club_id === own_club!.club_id;
  for (const head of ['comHead', 'comHead2']) {
    row.tap(head);
    await game.settle();
    Vclose('GuildMatchInforView');
  }
  const sides = [own_club!.club_id, battle_club!.club_id];
  // Requests without a club_id are dropped by the empty list, so that only those made by the two
  // heads are compared.
  expect(game.sent(205).flatMap(({ club_id }: any) => club_id || [])).toEqual(isOwn ? sides : sides.reverse());
});

test('who comes back after a lost line finds the map as it has become', async () => {
  const game = await atWar(), seen: string[] = [];
  for (let i = 0; i < 3; i++) {
    await game.open('GuildRelicMapView');
    seen.push(game.text('labStars'));
    // The hour passes while the line is cut, so the client cannot have followed it. Three
    // different texts in three rounds mean that each opening showed the map of its own time.
    game.world.cut();
    game.world.world.turnOn(3600);
    game.world.lineIs = 'up';
    await game.pass(8000);
    expect(game.front).toBe('AirShipView');
  }
  expect(new Set(seen).size).toBe(3);
});

test('a ruin pays once, whichever team has won there', async () => {
  const game = await atWar(), { player, world } = game.world, { heroes, lineups, role: { numbers } } = player.state;
  GuildRelicCtrl.ins().requestMap(1);
  await game.settle();
  const { uid: on } = pointAt(10).role, guild = guildOf(player)!;
  // Planted twice below, this gives the stronghold 4 wins, more than the 3 stars of a ruin, before
  // the player attacks at all.
  const attack = { by: 1, club: guild.id, on, at: world.now, wins: 2, fids: [] };
  const lineupOf = (ids: number[]) => ({ owarlist: ids.map((hero_id, i) => ({ hero_id, pos: i + 1 })), assist_id: 0 });
  // Puts the teams into the line-ups 144_1 and 145_1, runs the rule for 2615 directly and returns
  // by how much ClubCash has grown. No waiting is needed, as nothing passes through the client.
  const rob = (...teams: number[][]) => {
    const before = numbers.ClubCash ?? 0;
    teams.forEach((team, i) => (lineups[`${144 + i}_1`] = lineupOf(team)));
    world.change(() => void world.rules.inside[2615]!(player, { uid: on }));
    return numbers.ClubCash! - before;
  };
  // Makes hero 1 too weak to win alone. So the first raid wins one battle and the second both, yet
  // each is paid 3; slice(2) leaves the planted attacks out of the count.
  heroes.list[0]!.Grade = 1;
  world.change(() => void guild.parts.relic!.war.attacks.push(attack, attack));
  expect([rob([1], [2, 3, 4, 5, 6]), rob([7, 8, 9, 10, 11], [2, 3, 4, 5, 6])]).toEqual([3, 3]);
  expect(guild.parts.relic!.war.attacks.slice(2).map(({ wins }) => wins)).toEqual([1, 2]);
});

test('stars that were taken stay where they are, whoever leaves the guild or grows', async () => {
  const game = await atWar(), { player, world } = game.world, model = GuildRelicModel.ins();
  // Asks for the map of the own guild anew and puts both totals and each holder with his stars
  // into one list, so that any shift shows in a single comparison.
  const strongholds = async () => {
    GuildRelicCtrl.ins().requestMap(2);
    await game.settle();
    const { own_star, battle_star, point_info } = model.getRelicMapInfo()!;
    return [own_star, battle_star, ...point_info!.map(({ role: { uid }, star_cnt }) => `${uid} ${star_cnt}`)];
  };
  world.turnOn(4 * 3600);
  const before = await strongholds();
  // The holder of the third place leaves, and the player's own strength changes from 200_000 to
  // 9000. Neither may move a holder or a star.
  world.change(() => {
    leaveGuild(world, guildOf(player)!, model.getRelicMapPoint()![2]!.role.uid);
    player.state.role.numbers.CamAttackScore = 9000;
  });
  expect(await strongholds()).toEqual(before);
});

test('a day of the war fills the map by itself, ends once, and counts in the league', async () => {
  const game = await atWar(), model = GuildRelicModel.ins(), ctrl = GuildRelicCtrl.ins(), { player, world } = game.world;
  const cups = guildOf(player)!.cups;
  ctrl.requestMap(1);
  await game.settle();
  expect([model.getRelicMapPoint()!.length, model.getRelicMapInfo()!.own_star]).toEqual([10, 0]);
  world.turnOn(6 * 3600);
  await game.settle();
  const { own_star, battle_star } = model.getRelicMapInfo()!;
  // The total of the own guild must equal the sum over the ten strongholds of the other guild,
  // which is the map requested above.
  const stars = model.getRelicMapPoint()!.reduce((sum, { star_cnt }) => sum + star_cnt, 0);
  expect([own_star === stars, own_star > 0, battle_star > 0]).toEqual([true, true, true]);
  orderPhase(world, 'relic', 'end');
  await game.pass(11_000);
  ctrl.requestRelicMain();
  await game.settle();
  const { is_suc, change } = model.matchFinish!, letters = player.state.mail.letters.filter(({ title }) => title.startsWith('掠夺战'));
  // The cups must have moved by just the change that was reported: 25 for a win, -15 for a loss. A
  // single letter shows that the war was settled once.
  expect([model.relicMainInfo.is_act, guildOf(player)!.cups - cups, is_suc ? 25 : -15, letters.length]).toEqual([0, change, change, 1]);
});

test.each([['own', 1], ['foe', 0]])('a war with as many stars on both sides is won by who had them first: %s', async (first, isWon) => {
  const game = await atWar(), { player, world } = game.world, guild = guildOf(player)!;
  world.change(() => {
    const { war } = turn(world, guild), sides = [guild.id, war.foe];
    // Without attackers nobody adds stars of his own, so the score stays at the 1 : 1 that is set
    // next.
    for (const crew of Object.values(war.crews!)) crew.attackers = [];
    war.attacks = sides.map((club, i) => {
      // Each side attacks the first holder of the other. In the case "own" the own attack is at
      // start + 1 and the other at start + 2; in the case "foe" it is the other way round.
      const on = war.crews![sides[1 - i]!]!.holders[0]!.id, isFirst = (club === guild.id) === (first === 'own');
      return { by: uidOf(player), club, on, at: war.start + (isFirst ? 1 : 2), wins: 1, fids: [] };
    });
  });
  orderPhase(world, 'relic', 'end');
  await game.pass(11_000);
  const { is_suc, own_star, battle_star } = GuildRelicModel.ins().matchFinish!;
  expect([own_star, battle_star, is_suc]).toEqual([1, 1, isWon]);
});

test('a war that is over is paid to those who were there, whoever comes or leaves right after it', async () => {
  const game = await atWar(), { player, world } = game.world, guild = guildOf(player)!;
  const [mate, late] = ['mate', 'late'].map((name) => come(game.world, name, name)) as [ReturnType<typeof come>, ReturnType<typeof come>];
  world.change(() => enterGuild(world, guild, mate.uid));
  orderPhase(world, 'relic', 'end');
  // The clock and the members change in one step, so the war is over but not yet settled when mate
  // leaves and late comes in. Paid are those who belonged to the guild at its end: the player and
  // mate, not late.
  world.change(() => {
    // Nobody has looked since.
    world.state.clock.ahead += 11;
    leaveGuild(world, guild, mate.uid);
    enterGuild(world, guild, late.uid);
  });
  await game.pass(60_000);
  const paid = [player, mate.player, late.player].map(({ state }) => state.mail.letters.filter(({ title }) => title.startsWith('掠夺战')).length);
  expect(paid).toEqual([1, 1, 0]);
});

test('who leaves the season open sees how the war has ended, and the way into it close at five in the morning', async () => {
  const game = await begin(), { world } = game.world;
  await game.open('GuildRelicMainView');
  const shown = () => [game.text('labRecord'), game.shows('btnGo')], before = shown();
  // Stops 10 seconds before the new day. After 2 seconds the result is there and the button still
  // stands; 15 more cross the border and the button has to go, with the screen open all the time.
  world.turnOn(nextDay(world) - world.now - 10);
  await game.pass(2000);
  const after = shown();
  await game.pass(15_000);
  expect([before, after, shown()[1]]).toEqual([['本赛季 0胜 0负', true], [expect.stringMatching(/1胜 0负|0胜 1负/), true], false]);
});

test('the call to war, too, has no way into it after the night', async () => {
  const game = await begin(), { world } = game.world;
  GuildRelicCtrl.ins().showJumpDialog();
  await game.settle();
  const before = game.shows('btnGo');
  // Again 10 seconds before the new day; the 15 that follow end 5 seconds after it, and the call
  // has stayed open.
  world.turnOn(nextDay(world) - world.now - 10);
  await game.pass(15_000);
  expect([before, game.shows('btnGo')]).toEqual([true, false]);
});
