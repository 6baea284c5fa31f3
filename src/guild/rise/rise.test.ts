/*
 * Plays the knockout of the guilds in a sandbox world: its phases, guesses, boxes, battles, order
 * of teams and winners. A test starts a game with inCup, or with inPhase when a phase and a tab
 * are to be open already. From there it moves the world on with turnTo, sends requests through ask
 * or taps on the views, and compares the model, the messages told to the player and the state of
 * the world.
 */
import { expect, test } from 'vitest';
import type { cclubleague } from '../../../build/types/messages';
import { orderPhase } from '../../../sandbox/activity/calendar';
import { guildChanged, guildOf, memberOf, Office, uidOf } from '../../../sandbox/guild/guilds';
import { type Game, play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { passFrame } from '../../../tests/kit/start';
import { tapAll } from '../../../tests/kit/tapAll';
import { GuildRelicCtrl } from '../relic/GuildRelicCtrl';
import { GuildRelicModel } from '../relic/GuildRelicModel';

/**
 * Each number becomes a hero with an Id counted from 1, so lastId, the length of this list, is
 * also the highest Id given out.
 */
const nos = [1001, 1002, 1003, 1004, 1005, 1006, 1008, 1014, 1017, 1023, 1007, 1009];
/**
 * The places of the tabs in GuildRelicRiseMainView, as inPhase passes them to game.open.
 */
const [BRACKET, OWN, GUESS, BOX] = [0, 1, 2, 3];

/** Is in a large guild that is at war. */
const inCup = (): Promise<Game> => play({
  role: { numbers: { Grade: 80, CamAttackScore: 200_000 } }, membership: { joined: 1, left: 0, begins: true },
  relicWar: { no: 0, used: 0, begins: true },
  heroes: { lastId: nos.length, list: nos.map((HeroNo, i) => ({ Id: i + 1, HeroNo, Grade: 240, Rare: 14, LockType: 2 })) },
});

/**
 * Only the end lets time pass as well; the other phases are just ordered, and the caller has to
 * request what it wants to see of them.
 */
const turnTo = async (game: Game, phase: number | 'end') => {
  orderPhase(game.world.world, 'relic', `${phase}`);
  if (phase === 'end') await game.pass(11_000);
};

/**
 * The model is returned after the game has settled, so what is read from it already contains the
 * answer.
 */
const ask = async (game: Game, question: (ctrl: GuildRelicCtrl) => void) => {
  question(GuildRelicCtrl.ins());
  await game.settle();
  return GuildRelicModel.ins();
};

/** How many guilds stand in each column of a group. */
const columnsOf = async (game: Game, group: number) => {
  const { riseInfoAry } = await ask(game, (ctrl) => ctrl.requestRise(group));
  // The places of a group lie in one array of 15, column after column: 8, 4, 2 and 1. Only places
  // with a GuildId count, so '8400' means two full columns and two empty ones.
  const countOf = ([from, to]: number[]) => riseInfoAry.slice(from, to).filter(({ GuildId }) => GuildId).length;
  return [[0, 8], [8, 12], [12, 14], [14, 15]].map(countOf).join('');
};

test('each phase can be ordered, and the places fill column by column', async () => {
  const game = await inCup(), seen: Record<number, string> = {};
  for (let phase = 2; phase < 22; phase++) {
    await turnTo(game, phase);
    const { relicMainInfo } = await ask(game, (ctrl) => ctrl.requestRelicMain());
    expect(relicMainInfo.is_act).toBe(phase);
    const shown = `${await columnsOf(game, 1)} ${await columnsOf(game, 9)}`;
    // A picture is noted only when it differs from the last one, so the keys of seen are the
    // phases in which a column has filled.
    if (shown !== Object.values(seen).at(-1)) seen[phase] = shown;
  }
  // Group 9 stays empty until group 1 has its winner in phase 11; from then on it fills in the
  // same way, three phases to a column.
  expect(seen).toEqual({ 2: '8000 0000', 5: '8400 0000', 8: '8420 0000', 11: '8421 8000', 14: '8421 8400', 17: '8421 8420', 20: '8421 8421' });
});

/** In the knockout; the player has read how his guild has fought. */
async function inPhase(phase: number, tab: number): Promise<Game> {
  const game = await inCup();
  await turnTo(game, phase);
  await game.open('GuildRelicRiseMainView', tab);
  // The result may lie on top of the view that was opened, and has to be closed before anything
  // below it can be tapped.
  if (game.front === 'GuildRelicVsResult') game.tap('btnOk');
  await game.settle();
  // Messages from the way here are dropped, so a test finds only those it has caused.
  game.told.length = 0;
  return game;
}

test('a guess costs once, however often it is tapped and however the line drops, and a right one pays once', async () => {
  const game = await inPhase(3, GUESS), { world } = game.world, model = GuildRelicModel.ins();
  const guess = () => game.row('list', 0).tap('lBtn');
  guess();
  // The second tap comes before the first has been answered, yet only one request may go out, and
  // the guesses left fall from 3 to 2 just once.
  guess();
  await game.settle();
  expect([game.sent(756).length, model.guessMainInfo.left_guness_cnt, game.row('list', 0).text('lBtn')]).toEqual([1, 2, '已竞猜']);
  const [{ group_no, rise_index, club_infos: [, other] = [] }] = model.guessMainInfo.guness_info as [cclubleague.Pair];
  // This goes round the button and names the other club of the same match, so that the refusal has
  // to come from the world and not from the view.
  await ask(game, (ctrl) => ctrl.requestSetGuess(group_no, rise_index, other!.club_id));
  expect([game.told.splice(0), model.guessMainInfo.left_guness_cnt]).toEqual([['您已经竞猜过这场比赛'], 2]);
  game.row('list', 1).tap('rBtn');
  await passFrame(16);
  // The line is cut one short frame after the tap, while the guess is still on its way.
  game.world.cut();
  game.world.lineIs = 'up';
  await game.pass(8000);
  await game.open('GuildRelicRiseMainView', GUESS);
  // Whether it came through or not, both know the same.
  expect(model.guessMainInfo.left_guness_cnt).toBe(3 - world.state.riseCup.bets.length);
  await turnTo(game, 5);
  await ask(game, (ctrl) => ctrl.requestGuess());
  // A match without a guess is left out first, since an empty guess would otherwise equal a winner
  // that is just as empty.
  const right = model.guessMainInfo.guness_info!.filter(({ guness_club, win_club }) => guness_club && guness_club === win_club).length;
  await turnTo(game, 8);
  const letter = game.world.state.mail.letters.filter(({ title }: { title: string }) => title === '巅峰赛竞猜奖励');
  // There is exactly one letter, naming the number of right guesses, or none if all were wrong. A
  // second payment by phase 8 would make the list longer.
  expect(letter.map(({ text }: { text: string }) => text.includes(`${right}场`))).toEqual(right ? [true] : []);
});

test('a box opens for one player, and each opens one', async () => {
  const game = await inPhase(5, BOX), { world } = game.world, model = GuildRelicModel.ins(), [, taken, free] = model.boxInfoAry;
  const open = (no: number) => ask(game, (ctrl) => ctrl.requestBoxReward(1, no));
  // Another player's opening is written straight into the world, so the model of this player
  // doesn't know of it before he tries the same box.
  world.change(() => (world.state.riseCup.boxes[1] = [{ no: taken!.BoxNo, uid: 10_000_007, at: world.now, reward: [] }]));
  await open(taken!.BoxNo);
  expect([game.told.splice(0), model.boxMainInfo.isGet]).toEqual([['这个宝箱已被他人开启'], false]);
  await open(free!.BoxNo);
  await open(free!.BoxNo + 1);
  // Two openings are stored, the one of the other player and the own; the try at a second box has
  // added none.
  expect([game.told, model.boxMainInfo.isGet, world.state.riseCup.boxes[1]!.length]).toEqual([['每轮只能开启一个宝箱'], true, 2]);
});

test('the battles of a match can be looked at, and who has the office changes who fights first', async () => {
  const game = await inPhase(5, BRACKET), model = GuildRelicModel.ins();
  await ask(game, (ctrl) => ctrl.requestBattleList(1, 9));
  expect([game.front, model.battleTeamList.length > 7]).toEqual(['GuildRelicBattleView', true]);
  const { player, world } = game.world, guild = guildOf(player)!;
  // The right to order comes with the office, so it is given before the view of the teams is
  // opened.
  world.change(() => {
    memberOf(guild, uidOf(player))!.office = Office.VICE;
    guildChanged(world, guild);
  });
  await game.open('GuildRelicTeamsView');
  const order = () => model.currSetFightTeamList.slice(0, 3).map(({ uid }) => uid), [first, second, third] = order();
  // Both taps hit the third row. btnTop turns first, second, third into third, first, second;
  // btnUp then lifts the second, now in that row, above the first.
  for (const button of ['btnTop', 'btnUp']) {
    game.row('list', 2).tap(button);
    await game.settle();
  }
  game.tap('btnSave');
  await game.settle();
  // The teams are requested again after saving, so the order compared is the one that comes back
  // and not merely the one set in the view.
  await ask(game, (ctrl) => ctrl.requestTeams());
  expect([game.told, order()]).toEqual([['出战顺序已保存，下一场比赛生效'], [third, second, first]]);
});

test('a match that still runs has no winner, though its guilds have won before', async () => {
  const game = await inPhase(7, BRACKET), hasWinner = async (place: number) => {
    await ask(game, (ctrl) => ctrl.requestBattleList(1, place));
    return new Seen(game.part('versus')).shows('flag');
  };
  game.world.world.turnOn(1800);
  // Phase 7 lies between 5, when the second column is full, and 8, when the third is. So place 9
  // has been decided, while place 13 is still being fought for.
  expect([await hasWinner(9), await hasWinner(13)]).toEqual([true, false]);
});

test('the match in which the own guild went out names its winner, also while later stages fight', async () => {
  const game = await inPhase(4, OWN), seen: boolean[] = [];
  // In phase 4 the own match is still running and has no winner yet; in 19 it is long over, though
  // another stage is fighting.
  for (const phase of [4, 19]) {
    await turnTo(game, phase);
    game.world.world.turnOn(1800);
    await ask(game, (ctrl) => ctrl.requestBattleRecord());
    seen.push(new Seen(game.part('versus')).shows('flag'));
  }
  expect(seen).toEqual([false, true]);
});

test('everything in the knockout lets the player come back', async () => {
  const game = await inPhase(6, BRACKET);
  expect(await tapAll(game, 'GuildRelicRiseMainView')).toContain('Tab');
});
