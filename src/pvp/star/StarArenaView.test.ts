/*
 * Plays the star arena through its screens against a sandbox world, and compares what the player
 * sees with what that world has stored. enter starts a game with an account and opens the window;
 * the tests then tap, let time pass and read the front window, the tips and the messages sent.
 * Answers and windows take time, so a tap is followed by pass or settle before its effect is read.
 * game.world.state is the stored side, StarArenaModel the player's side, and several tests check
 * that both agree.
 */
import { expect, test } from 'vitest';
import { rankOf } from '../../../sandbox/pvp/arena/ladder';
import { type Game, play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { NOON, passFrame } from '../../../tests/kit/start';
import { tapAll } from '../../../tests/kit/tapAll';
import { watched, watchOut } from '../../../tests/kit/watchOut';
import { dayAt } from '../../framework/util/seconds';
import { isFightDay } from '../match/fightDays';
import { InBattleWin2 } from '../../battle/curtain/InBattleWin2';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { StarArenaModel } from './StarArenaModel';

const START = 4862;
const SAVE = 846;
const MAGIC = 2285;
const SPIRITS = 1505;
const TEAMS = [86, 87, 88];
const RESULT = 'ChooseFightResultView';

/** Enough heroes for three teams. The first of May 2024 was a Wednesday: a day of matches. */
const list = Array.from({ length: 16 }, (_, i) => ({ Id: i + 1, HeroNo: 1001 + i, Grade: 120, Rare: 6 }));
/**
 * Fields in more replace whole entries of the account, not parts of them: a starArena given here
 * has to be complete.
 */
const account = (more: object = {}) => ({
  role: { numbers: { Grade: 60, CamAttackScore: 200_000 }, texts: { Name: '我' } }, heroes: { list },
  campaign: { won: 41, last: 0, taken: [] }, ...more,
});

async function enter(more?: object): Promise<Game> {
  const game = await play(account(more) as never);
  await game.open('StarArenaView');
  return game;
}

/**
 * Places count from 1 in the order of the numbers: team(6, 7) puts hero 6 at pos 1 and hero 7 at
 * pos 2.
 */
const team = (...ids: number[]) => ({ owarlist: ids.map((hero_id, i) => ({ hero_id, pos: i + 1 })), assist_id: 0 });

test('three teams fight until one side has won twice; points, tickets and record agree, and the next match begins like the first', async () => {
  const game = await enter(), { starArena: own } = game.world.state;
  // The second round shows that nothing is left over from the first: resBack and the curtain have
  // to work again for the next match.
  for (const used of [1, 2]) {
    const before = own.point;
    game.row('list', 0).tap('btnFight');
    // The curtain stays for at least 2 seconds, so 4 are enough for the battle to be in front.
    await game.pass(4000);
    expect([game.front, watched()?.constructor.name]).toEqual(['ChooseFightView', 'ChooseFightView']);
    const names = await watchOut(game, RESULT), [record] = own.records;
    // As many battles have to be watched as the record lists, so none is skipped or shown twice.
    expect([game.front, names.length, record!.fid_list!.length]).toEqual([RESULT, names.length, names.length]);
    expect([own.used, record!.integral_after_l - record!.integral_before_l, own.unseen]).toEqual([used, own.point - before, undefined]);
    game.tap('okBtn');
    await game.pass(1000);
    // The list is read after the result is closed: each match has cost one of five challenges, 4
    // left after the first and 3 after the second.
    expect([game.front, StarArenaModel.ins().mainUI]).toMatchObject(['StarArenaView', { left: 5 - used, point: own.point }]);
  }
});

test('a match is fought once: its pause offers a way out, and no second try', async () => {
  const game = await enter();
  game.row('list', 0).tap('btnFight');
  await game.pass(4000);
  game.tap('btnPause');
  expect([game.shows('btnExit'), game.shows('btnAgain')]).toEqual([true, false]);
});

// Depending on the moment, the challenge has arrived or not. Both are fine as long as the ticket,
// the record and the arrived message agree: one of each, or none.
test('the line drops between the press and the battle, at ten moments: each challenge is fought once, and counts agree', async () => {
  const game = await enter(), { starArena: own } = game.world.state;
  for (let frames = 0; frames < 10; frames++) {
    // Ten rounds would use up the five challenges, so each round starts with all of them.
    own.used = 0;
    const { length: before } = own.records, asked = game.sent(START).length;
    await game.open('StarArenaView');
    game.row('list', 0).tap('btnFight');
    // Three frames of 16 ms a step: the line drops after 0, 48, 96 and so on up to 432 ms.
    for (let i = 0; i < frames * 3; i++) await passFrame(16);
    game.world.cut();
    game.world.lineIs = 'up';
    for (let i = 0; i < 300; i++) await passFrame(16);
    await game.pass(8000);
    // After the line is back the match may still be running. It is watched to its end and its
    // result closed, so that the next round starts from a quiet screen.
    while (watched()) await watchOut(game, RESULT).then(() => game.shows('okBtn') && game.tap('okBtn')).then(() => game.pass(1000));
    // If the battle could not be watched, its result comes in a window of its own, which has to be
    // closed too.
    if (game.front === 'StarArenaResultView') game.tap('btnOk');
    await game.pass(500);
    const arrived = game.sent(START).length - asked;
    const fought = own.records.length - before;
    // frames stands on both sides just to name the round when this fails. A curtain that is still
    // up or a result that is still unseen would fail here as well.
    expect([frames, InBattleWin2.ins(), own.used, fought, own.unseen]).toEqual([frames, undefined, arrived, arrived, undefined]);
    await game.open('StarArenaView');
    expect(StarArenaModel.ins().mainUI!.left).toBe(5 - own.used);
  }
});

test('the defence goes over into the attack with its spirits and wares, asked for once; leaving asks first', async () => {
  // The defence gets heroes 1 to 5, 6 to 10 and 11 to 15, stored under 86_2, 87_2 and 88_2. There
  // is no attack yet, so whatever appears under _1 later has been taken over.
  const lineups = Object.fromEntries(TEAMS.map((type, i) => [`${type}_2`, team(...[1, 2, 3, 4, 5].map((id) => id + 5 * i))]));
  const game = await enter({ lineups }), { magicPlans } = game.world.state;
  game.row('list', 0).tap('btnArray');
  await game.settle();
  expect([game.front, game.text('btnOnUp'), game.text('fight')]).toEqual(['StarArenaArrayView', '继承阵容(防)', '保存阵容']);
  // The second tap has to use the teams kept from the first, which is why a single request is
  // expected below.
  for (let i = 0; i < 2; i++) {
    game.tap('btnOnUp');
    await game.pass(500);
  }
  expect(game.sent(845).length).toBe(1);
  expect(game.sent(MAGIC).map(({ battle_type, ad_type }) => [battle_type, ad_type]).slice(0, 3)).toEqual(TEAMS.map((type) => [type, 1]));
  expect(game.sent(SPIRITS).map(({ battleType, adType }) => [battleType, adType]).slice(0, 3)).toEqual(TEAMS.map((type) => [type, 1]));
  expect(Object.keys(magicPlans.lineups)).toEqual(TEAMS.map((type) => `${type}_1`));
  game.tap('backBtn');
  await game.settle();
  // Button 1 of the question saves the line-up; button 0 would leave and drop it.
  new Seen(ConfirmWin.ins()!.btns[1]!).tap();
  await game.pass(1000);
  const saved = TEAMS.map((type) => game.world.state.lineups[`${type}_1`]?.owarlist.map(({ hero_id }) => hero_id));
  expect([game.front, saved]).toEqual(['StarArenaView', [[1, 2, 3, 4, 5], [6, 7, 8, 9, 10], [11, 12, 13, 14, 15]]]);
});

test('one empty team can be saved, two cannot; a refusal leaves all on the screen, and one team must be hidden', async () => {
  const game = await enter();
  game.tap('btnDefence');
  await game.settle();
  // Presses save and says yes to each question that follows. It returns the front window, the tips
  // since the last look, which splice also clears, and the number of save messages so far, which
  // keeps growing from call to call.
  const save = async () => {
    game.tap('fight');
    await game.pass(600);
    for (; ConfirmWin.ins(); await game.pass(600)) new Seen(ConfirmWin.ins()!.btns[1]!).tap();
    return [game.front, game.told.splice(0), game.sent(SAVE).length];
  };
  const empty = async (place: number) => {
    game.row('tabTeam', place).tap();
    await game.settle();
    game.tap('btnOneDown');
    await game.settle();
  };
  // Team 3 is hidden at the start, so this tap unticks it and leaves none hidden. The save is
  // stopped before a message goes out, hence the 0.
  game.tap('box3');
  await empty(0);
  expect(await save()).toEqual(['StarArenaArrayView', ['请隐藏一支防守队伍'], 0]);
  game.tap('box1');
  // Ticking box 2 takes the place of box 1, so the hidden team stored at the end is [2].
  game.tap('box2');
  game.world.player.visit!.troubles.set(SAVE, 'no');
  expect(await save()).toEqual(['StarArenaArrayView', ['服务器繁忙，请稍后重试'], 1]);
  // With teams 1 and 2 empty the save is stopped on the screen, and the count stays at 1. One hero
  // put back into team 2 is enough for the next save to go through.
  await empty(1);
  expect(await save()).toEqual(['StarArenaArrayView', ['最多只能有一支队伍空缺'], 1]);
  game.row('listHero', 0).tap();
  await game.settle();
  expect(await save()).toEqual(['StarArenaView', ['保存布阵成功'], 2]);
  expect([game.world.state.starArena.hide, game.world.state.lineups['86_2']!.owarlist]).toEqual([[2], []]);
});

test('a team that the rival hides shows no heroes; each team has a place for an assist', async () => {
  const game = await enter();
  game.row('list', 0).tap('btnArray');
  await game.settle();
  const [hidden] = StarArenaModel.ins().rival!.hide!, seen: unknown[] = [];
  for (const place of [0, 1, 2]) {
    game.row('tabTeam', place).tap();
    await game.settle();
    // Each row tells whether the words for a secret team show, whether enemies stand on the field,
    // and whether both places for an assist are there. The first two must be opposites, the last
    // two hold for hidden teams too.
    seen.push([game.shows('labSecret'), game.part('field').enemies.length > 0, game.shows('leftAssist'), game.shows('rightAssist')]);
  }
  expect(seen).toEqual([1, 2, 3].map((no) => [no === hidden, no !== hidden, true, true]));
});

test('matches run on Monday, Wednesday and Friday in China, until midnight; on other days a challenge says so', async () => {
  // Day 0 is Monday, 29 April 2024, and the hour is China's, 8 ahead of UTC: at(0, 0) is 16:00 UTC
  // on the Sunday before. In days, 2, 4 and 6 stand for Monday, Wednesday and Friday.
  const at = (day: number, hour: number) => Date.UTC(2024, 3, 29 + day, hour - 8) / 1000, days = [2, 4, 6];
  const times = [at(0, 0), at(0, 23), at(1, 0), at(2, 12), at(4, 23), at(6, 12)];
  expect(times.map((now) => isFightDay(now, days))).toEqual([true, true, false, true, true, false]);
  const game = await enter();
  // From Wednesday noon this leads to five seconds before midnight. The 8 seconds below then cross
  // into Thursday while the window is open.
  game.world.world.turnOn(12 * 3600 - 5);
  await game.pass(500);
  await game.open('StarArenaView');
  const before = game.text('labLeft');
  await game.pass(8000);
  game.row('list', 0).tap('btnFight');
  await game.settle();
  expect([before, game.text('labLeft')]).toEqual(['今日剩余挑战：5/5次', '今日休战']);
  // The tap on the grey button still brings the tip, and no challenge has been sent.
  expect([game.told, game.sent(START)]).toEqual([['每周一、周三、周五开放挑战'], []]);
});

test('who looks at the rewards while a season ends sees where he stands in the next one', async () => {
  const game = await enter({ starArena: { rivals: [], hide: [3], records: [], point: 1800, used: 0, day: dayAt(NOON / 1000) } });
  game.row('tabs', 2).tap();
  await game.settle();
  // Row 1 of the list is the player's own, and its rank is read from the screen each time place is
  // called.
  const place = () => game.part('rewards').ui.gp.at(1).ui.bmlRank.text, before = place();
  game.world.world.turnOn(7 * 24 * 3600);
  await game.pass(3000);
  // The points are read after the week has passed, as the new season has changed them; the rank on
  // the screen must fit the new ones without a tap.
  const { point } = game.world.state.starArena;
  expect([before, place(), point < 1500]).toEqual([`${rankOf(1800)}`, `${rankOf(point)}`, true]);
});

test('whatever the player taps, he comes back', async () => {
  // All five challenges are used, so a tap on a rival's fight button starts no match while
  // everything is being tapped.
  const starArena = { rivals: [], hide: [3], records: [], point: 1000, used: 5, day: dayAt(NOON / 1000) };
  expect(await tapAll(await play(account({ starArena }) as never), 'StarArenaView')).toContain('btnDefence');
});
