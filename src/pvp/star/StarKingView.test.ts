/*
 * Plays the star king and the top team contest in a sandbox game. The calendar is moved to a
 * phase, windows are opened and tapped as a player would, and the checks compare the screen, the
 * models and the state of the simulated world. Cases that hold for both contests run from one
 * table; saving teams and the tasks of guesses are tried for the star king alone.
 */
import { expect, test } from 'vitest';
import { KINDS } from '../../../sandbox/pvp/contest/kinds';
import { type Game, play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { tapAll } from '../../../tests/kit/tapAll';
import { watched, watchOut } from '../../../tests/kit/watchOut';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { ChampionModel } from '../contest/ChampionModel';

const Page = { MINE: 0, BRACKET: 1, GUESS: 2 } as const;
const STAR_KING = 4;
const TOP_TEAM = 5;
const SAVE = 846;

const list = Array.from({ length: 16 }, (_, i) => ({ Id: i + 1, HeroNo: 1001 + i, Grade: 120, Rare: 6 }));
const grown = { role: { numbers: { Grade: 60, CamAttackScore: 400_000 }, texts: { Name: '我' } }, heroes: { list } };

/** A contest, so many seconds after a round of it has begun. */
async function contest(type: number, phase: string, seconds = 1): Promise<Game> {
  const game = await play(grown as never), { world } = game.world;
  // The jump comes first, because turnOn lets the seconds run from wherever the clock stands then.
  KINDS[type]!.calendar.jump(world, phase);
  world.turnOn(seconds);
  return game;
}

test.each([
  [STAR_KING, 'StarKingView', 'galking_guess_coin', 3], [TOP_TEAM, 'TopTeamView', 'team_guess_coin', 3],
] as const)('contest %i: its own match shows all teams, the bracket fills, and a stake is taken and paid', async (type, window, coin, teams) => {
  const game = await contest(type, 'select1', 1), { contests } = game.world.state, model = ChampionModel.ins();
  await game.open(window, Page.MINE);
  expect([game.part('mine').ui.tabs.rows.length, model.battle!.State, model.battle!.HasBattle]).toEqual([teams, 32, true]);
  KINDS[type]!.calendar.jump(game.world.world, 'to8');
  game.world.world.turnOn(61);
  await game.open(window, Page.BRACKET);
  // Only entries with a name are counted, so places not yet decided fall out: eight players in the
  // first group, four in the second, and nobody in the last two.
  expect(model.map!.Ginfo.map(({ Rinfo }) => Rinfo.filter(({ Name }) => Name).length)).toEqual([8, 4, 0, 0]);
  await game.open(window, Page.GUESS);
  game.part('guess').ui.panel.ui.lBtn.raise('tap');
  await game.settle();
  game.part('input').ui.input.text = '100';
  // The text is set from code, so the change event of a typing player is raised by hand.
  game.part('input').ui.input.raise('change');
  game.tap('btnConfirm');
  await game.settle();
  // No message was told, and after the stake of 100 the state and the label agree on 200 coins.
  expect([game.told, contests.own[type]!.coins, game.part('guess').ui.panel.ui.lblNum.text]).toEqual([[], 200, '200']);
  // After 121 more seconds the stake has been settled: the reward window has come to the front
  // without a tap, and one guess is on record.
  await game.pass(121_000);
  expect([game.front, contests.own[type]!.guesses.length]).toEqual(['ChampionGuessRewardView', 1]);
  expect([KINDS[type]!.coin, contests.own[type]!.guessed]).toEqual([coin, 1]);
});

test.each([[STAR_KING, 'StarKingView', 'StarKingFightView'], [TOP_TEAM, 'TopTeamView', 'TopTeamFight']] as const)(
  'contest %i: a match of others is seen with all its battles, and ends without a result', async (type, window, view) => {
    const game = await contest(type, 'to8', 1);
    await game.open(window, Page.BRACKET);
    const bracket = game.part('bracket'), match = bracket.ui.bracket;
    // Takes the first match of the second group and renames its ids to the fid and fids that watch
    // expects.
    match.watch(ChampionModel.ins().map!.Ginfo[1]!.Rinfo.map(({ Fid: fid, Fids: fids }) => ({ fid, fids }))[0]);
    await game.pass(2000);
    expect(watched()?.constructor.name).toBe(view);
    const names = await watchOut(game, 'BaseFightResult');
    // At least two battles were seen, none is still being watched, and the window of the contest
    // is in front again.
    expect([names.length >= 2, watched(), game.front]).toEqual([true, null, window]);
  }, 60_000,
);

test('the three teams of the star king: a refused save says why and nowhere "saved"; a taken one counts from the next battle on', async () => {
  const game = await contest(STAR_KING, 'to8');
  await game.open('StarKingView', Page.MINE);
  game.part('mine').ui.head.ui.way0.raise('tap');
  await game.settle();
  const save = async () => {
    game.tap('fight');
    await game.pass(600);
    // Answers each question with its second button until no ConfirmWin is left, so the test need
    // not know how many are asked. The pause after each tap gives the next one time to appear.
    for (; ConfirmWin.ins(); await game.pass(600)) new Seen(ConfirmWin.ins()!.btns[1]!).tap();
    // splice(0) empties told while handing over its messages; otherwise the second save would
    // report the refusal of the first as well.
    return [game.front, game.told.splice(0)];
  };
  // The trouble hits one request: it is set once, the first save is refused and stays in its
  // window, and the second is taken without a reset.
  game.world.player.visit!.troubles.set(SAVE, 'no');
  expect(await save()).toEqual(['StarKingArrayView', ['服务器繁忙，请稍后重试']]);
  expect(await save()).toEqual(['StarKingView', ['阵容已保存，从下一场比赛起生效']]);
});

test('the tasks of guesses show the level and are paid once; the second tab shows what places bring', async () => {
  const before = { coins: 300, entries: [], bets: [], guesses: [], battles: [], notices: [], worshipped: { contest: 0, ranks: [] } };
  // One guess made and none right is enough for the first task to be ready to take, which the red
  // point and the tap on btnTake rely on.
  const own = { [STAR_KING]: { ...before, guessed: 1, right: 0 } };
  const contests = { own, grade: 10, exp: 0, taken: [], guessed: 1, right: 0, worships: 0, day: 0 };
  const game = await play({ ...grown, contests } as never);
  await game.open('StarKingRewardView');
  expect([game.text('lblLv'), game.shows('lblFull'), game.redDot('btnCheck')]).toEqual(['LV10', true, true]);
  game.row('list', 0).tap('btnTake');
  await game.settle();
  // Exactly one entry may be there, so a task noted twice would fail; only the start of its id is
  // fixed.
  expect(game.world.state.tasks[0]!.taken).toEqual([expect.stringMatching(/^480/)]);
  await game.open('StarKingRewardView', 1);
  expect([game.part('tabs').selectedIndex, game.shows('rewards')]).toEqual([1, true]);
});

test('whatever the player taps, he comes back', async () => {
  const game = await contest(STAR_KING, 'to8', 61);
  // The numbers are lower limits. They prove that taps took place, and further buttons do not
  // break the test.
  expect((await tapAll(game, 'StarKingView', 1)).length).toBeGreaterThan(5);
  expect((await tapAll(game, 'StarKingRewardView')).length).toBeGreaterThan(3);
  expect((await tapAll(game, 'TopTeamView', 0)).length).toBeGreaterThan(3);
  expect((await tapAll(game, 'TopTeamRewardView', 1)).length).toBeGreaterThan(2);
});
