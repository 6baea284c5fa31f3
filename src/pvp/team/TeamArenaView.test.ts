/*
 * Plays the team arena as a user would, against a sandbox world with its own clock and state. A
 * test enters through comeIn or enter with the state it needs, taps or calls the controller, lets
 * time pass, and then compares what is shown, what was sent and what the world has stored. The
 * waits belong to the course of a match: it is found first, begins after WAIT, and its battles run
 * until the result window opens.
 */
import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { leave, tapAll } from '../../../tests/kit/tapAll';
import { watched, watchOut } from '../../../tests/kit/watchOut';
import { some } from '../../../sandbox/people/people';
import { Lang } from '../../framework/config/Lang';
import { DAY, MINUTE } from '../../framework/util/seconds';
import { utilHooks } from '../../framework/util/utilHooks';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { Act, TeamArenaCtrl } from './TeamArenaCtrl';
import { TeamArenaModel } from './TeamArenaModel';

/**
 * The message numbers that reqViewInfo and, below, reqMU use in TeamArenaCtrl.
 */
const INFO = 4871;
const MATCH = 4872;
const RESULT = 'TeamAreFightRewardView';
/** From the moment when opponents are found to the first battle. */
const WAIT = 17_000;
/**
 * Somebody of the sandbox's people, put by his uid into teams or among those who ask.
 */
const friend = some(1, 5)[0]!;
/**
 * A team without anybody else. Tests spread it and change single fields, so that the rest is still
 * there.
 */
const alone = { others: [], leader: 0, asking: [], asked: [] };

/** On a Thursday, a minute after noon: then the teams of one server meet. */
async function comeIn(own: object, numbers: object = {}): Promise<Game> {
  // The sign of that day would show itself.
  const signDay = { act: 1, place: 1, seen: 0, came: [1], taken: [1, 2] };
  // The cast lets a test hand over only the parts of the state that it cares about.
  const game = await play({ role: { numbers: { Grade: 60, ...numbers } }, teamArena: own, signDay } as never);
  // The clock moves only after the login, so the player comes in a day earlier and lives through
  // the change of day.
  game.world.world.turnOn(DAY + MINUTE);
  await game.settle();
  return game;
}

async function enter(own: object = {}): Promise<Game> {
  const game = await comeIn(own, { RealYuanBao: 100 });
  await game.open('TeamArenaView');
  return game;
}

test('somebody who is invited joins; both fight in the order that was chosen, and one result tells what it brings', async () => {
  const game = await enter();
  // Row 0 is the player himself, so row 1 is the first empty place, and its tap leads to those who
  // can be invited.
  game.row('list', 1).tap();
  await game.settle();
  game.row('list', 0).tap('btnInvite');
  // The invited player joins some time after the invitation, and the team then reaches the model.
  await game.pass(4000);
  const [member] = TeamArenaModel.ins().maViInfo!.members!;
  expect(game.world.state.teamArena.team.others).toEqual([member!.uid]);
  Vclose('TeamAreTeUpView');
  game.tap('btnFight');
  await game.pass(3500);
  const { match } = TeamArenaModel.ins();
  // The player and his one mate meet a full team of three.
  expect([game.front, match!.left!.length, match!.right!.length]).toEqual(['TeamAreMatch', 2, 3]);
  // The mate is put before the player; names[0] below shows that the battles kept to it.
  TeamArenaCtrl.ins().sendFit([member!.uid, match!.left![0]!.uid]);
  await game.pass(WAIT);
  expect([watched()?.constructor.name, Vmgr.getView('TeamAreMatch')]).toEqual(['TeamArenaFightView', undefined]);
  const names = await watchOut(game, RESULT), { points, free, count, reports } = game.world.state.teamArena;
  // One of five matches is used up, which leaves 4, and exactly one was fought.
  expect([game.front, names[0], free, count]).toEqual([RESULT, member!.name, 4, 1]);
  // Who is much weaker may have lost before anybody looks.
  expect([names.length > 1, names.length <= reports[0]!.bouts!.length]).toEqual([true, true]);
  // A win brings 12 coins and a defeat 6. The points in the model must equal those of the world
  // without the window being opened again.
  expect([game.world.state.role.numbers.ChampionCoin, TeamArenaModel.ins().maViInfo!.point]).toEqual([reports[0]!.win ? 12 : 6, points]);
});

test('who comes back to the hub from a match reads his new points there', async () => {
  const game = await comeIn({ points: 1500 });
  await game.open('ArenaView');
  // Reads the arena's row in the hub, now and once more after the match.
  const own = () => game.row('list', 1).text('labOwn'), before = own();
  await game.open('TeamArenaView');
  game.tap('btnFight');
  await game.pass(WAIT + 3500);
  await watchOut(game, RESULT);
  // The result and the arena lie above the hub and are left one after the other.
  while (game.front !== 'ArenaView') await leave(game);
  // The text must have changed as well as hold the new points, so an old text cannot pass.
  expect([own() === before, own()]).toEqual([false, expect.stringContaining(`${game.world.state.teamArena.points}`)]);
});

test('an order that is chosen in the last moment holds, though the match begins before the server answers', async () => {
  const game = await enter({ team: { ...alone, others: [friend.uid] } });
  game.tap('btnFight');
  await game.pass(3500);
  game.tap('btnOrder');
  await game.settle();
  const { rows } = Vmgr.getView('TeamArePlayerView')! as unknown as { rows: { data: { uid: number } }[] };
  // Turning the rows round in place stands for the player choosing another order, which has not
  // been sent yet.
  rows.reverse();
  // Holds back the answer to the order message, so that the match begins while it is still
  // awaited.
  game.world.player.visit!.troubles.set(4873, 900);
  await game.pass(WAIT - 1000);
  // The last order sent has to be the one on the screen, not the one the match was found with.
  expect(game.sent(4873).at(-1)).toEqual({ uids: rows.map(({ data }) => data.uid) });
});

test('the tab of those who want to join counts only who still waits', async () => {
  const game = await enter({ team: { ...alone, asking: [friend.uid] } });
  game.tap('btnTeam');
  await game.settle();
  // The tabs are one string divided by bars; the third piece, at index 2, is the tab of those who
  // ask.
  const words = () => game.part('tabs')['items'] as string, before = words();
  TeamArenaCtrl.ins().manage(Act.YES, friend.uid);
  await game.settle();
  // At zero the brackets vanish altogether instead of showing a 0.
  expect([before, words()].map((all) => all.split('|')[2])).toEqual(['入队申请(1)', '入队申请']);
});

test('the line drops while the battles run: the next match plays too, and nothing is fought twice', async () => {
  const game = await enter({ team: { ...alone, others: [friend.uid] } });
  game.tap('btnFight');
  await game.pass(WAIT + 3500);
  expect(watched()?.constructor.name).toBe('TeamArenaFightView');
  // The line is cut in the middle of the battles and may come back at once.
  game.world.cut();
  game.world.lineIs = 'up';
  await game.pass(4000);
  Vclose('TeamArenaFightView');
  await game.open('TeamArenaView');
  game.tap('btnFight');
  await game.pass(WAIT + 3500);
  expect(watched()?.constructor.name).toBe('TeamArenaFightView');
  await watchOut(game, RESULT);
  const { count, free, reports } = game.world.state.teamArena;
  // The interrupted match counts once and so does the next: two fought, 5 - 2 = 3 left, two
  // reports.
  expect([game.front, count, free, reports.length]).toEqual([RESULT, 2, 3, 2]);
});

test('the line drops between the tap and the answer, again and again: there is one match', async () => {
  const game = await enter();
  for (let i = 0; i < 3; i++) {
    TeamArenaCtrl.ins().reqMU();
    // Long enough for the request to leave, too short for its answer to arrive before the cut.
    await game.pass(20);
    game.world.cut();
    game.world.lineIs = 'up';
    await game.pass(1500);
  }
  // Three requests have cost a single match, 5 - 1 = 4.
  expect(game.world.state.teamArena.free).toBe(4);
  await game.pass(WAIT);
  // A match counts as fought only once it has begun, hence the wait before this check.
  expect(game.world.state.teamArena.count).toBe(1);
});

test('who leaves the match that was found is not drawn into its battles; his reports tell how they went, and the next match plays', async () => {
  const game = await enter();
  game.tap('btnFight');
  await game.pass(3500);
  // Leaves the window of the found match before WAIT is over.
  await leave(game);
  Vclose('TeamArenaView');
  await game.pass(WAIT + 3500);
  // No battle is on the screen, yet the world has fought the match and written its report.
  expect([watched(), game.world.state.teamArena.reports.length]).toEqual([null, 1]);
  await game.open('TeamArenaView');
  game.tap('btnFight');
  await game.pass(WAIT + 3500);
  expect(watched()?.constructor.name).toBe('TeamArenaFightView');
});

test('coins of a match that are enough for something light the way to the shop at once', async () => {
  // With 14 coins the shop shows no dot. A defeat makes 14 + 6 = 20 and a win 14 + 12 = 26, so the
  // dot has to light whatever the result.
  const game = await comeIn({}, { ChampionCoin: 14 });
  await game.open('TeamArenaView');
  const before = game.redDot('btnShop');
  game.tap('btnFight');
  await game.pass(3500);
  await leave(game);
  await game.pass(WAIT);
  await game.open('TeamArenaView');
  expect([before, game.world.state.teamArena.reports.length, game.redDot('btnShop')]).toEqual([false, 1, true]);
});

test('without matches left the player is offered one; with none to buy he is only told', async () => {
  const game = await enter({ free: 0, since: 1e12 });
  game.tap('btnFight');
  await game.settle();
  // Taking the messages out with splice leaves only new ones for the second check. No match may
  // have been asked for.
  expect([game.told.splice(0), game.front, game.sent(MATCH)]).toEqual([[Lang.GUILD_CHALLENGE_NOT], 'ConfirmBuyUseMonWin', []]);
  Vclose('ConfirmBuyUseMonWin');
  // Changed in the client's model alone, which is where the view looks before it offers anything.
  TeamArenaModel.ins().maViInfo!.buyCount = 0;
  game.tap('btnFight');
  await game.settle();
  expect([game.told, game.front]).toEqual([[Lang.GUILD_BUY_TOP], 'TeamArenaView']);
});

test('the match that has come back is asked for once', async () => {
  const game = await enter({ free: 4 }), model = TeamArenaModel.ins(), asked = () => game.sent(INFO).length;
  // The client believes that it has 4 matches and that the fifth comes in five seconds, while the
  // world is set to 5 already.
  model.setCounts({ mcount: 4, mcountTime: utilHooks.serverTime() + 5 });
  game.world.state.teamArena.free = 5;
  const before = asked();
  await game.pass(30_000);
  // The first answer brings the full number and must end the countdown; a timer that started anew
  // would ask again within the 30 seconds.
  expect([asked() - before, game.text('labRecover')]).toEqual([1, expect.stringContaining(Lang.TE_AR_FIG_MAX)]);
});

test('a day of matches ends with the next morning; who forms a team on Tuesday waits for Thursday at noon', async () => {
  const game = await enter(), left = [game.text('labTime')];
  Vclose('TeamArenaView');
  // Five days after Thursday it is Tuesday, again a minute after noon.
  game.world.world.turnOn(5 * DAY);
  await game.settle();
  await game.open('TeamArenaView');
  left.push(game.text('labTime'));
  // From 12:01 more than 16 hours remain, so the day of matches ends early on Friday. From Tuesday
  // 12:01 to Thursday noon it is 1 day, 23 hours and 59 minutes.
  expect(left).toEqual([expect.stringMatching(/^比赛剩余：16小时/), expect.stringMatching(/^距比赛开始：1天23小时/)]);
});

test('nobody finds a match that would begin after the day of matches, and none is lost', async () => {
  const game = await enter({ free: 5 }), { now } = game.world.world;
  // Ten seconds before the end: a match found now would begin after WAIT, 17 seconds, and so too
  // late.
  game.world.world.turnOn(TeamArenaModel.ins().maViInfo!.endTime - now - 10);
  game.tap('btnFight');
  await game.settle();
  expect([game.told, game.front, game.world.state.teamArena.free]).toEqual([['现在不是比赛期'], 'TeamArenaView', 5]);
});

test('only the leader says who begins matches', async () => {
  const game = await enter({ memberMatch: false, team: { ...alone, others: [friend.uid], leader: friend.uid } });
  game.tap('btnMember');
  await game.settle();
  // The view refuses by itself, and the box, which the tap had switched, shows the old state
  // again.
  expect([game.told.splice(0), game.part('btnMember').selected]).toEqual([[Lang.TE_AR_LE_CAN], false]);
  game.tap('btnFight');
  await game.settle();
  // The view's fight method does not ask who leads, so this refusal follows the request for a
  // match.
  expect(game.told).toEqual(['只有队长可以这样做']);
});

test('who hands over the lead can still begin matches', async () => {
  const game = await enter({ memberMatch: false, team: { ...alone, others: [friend.uid] } });
  // Afterwards the player is a plain member, and memberMatch was false at the start; still his tap
  // has to find a match.
  TeamArenaCtrl.ins().manage(Act.HAND_OVER, friend.uid);
  await game.settle();
  game.tap('btnFight');
  await game.settle();
  expect([game.told, game.front]).toEqual([[], 'TeamAreMatch']);
});

test('everything in the arena lets the player come back', async () => {
  const game = await enter({ count: 4, team: { ...alone, others: [friend.uid] } });
  // The returned names must include btnFight, which shows that the way into a match was among
  // those tried.
  expect(await tapAll(game, 'TeamArenaView')).toContain('btnFight');
});
