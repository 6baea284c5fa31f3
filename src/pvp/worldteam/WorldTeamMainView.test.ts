/*
 * Plays the contest of teams in a sandbox world, from founding a team to the reward of a match.
 * Apart from the check of match days, each test starts with enter, which opens the main window
 * with the given state of worldTeam. The tests then tap parts or call WorldTeamCtrl, let time
 * pass, and compare what the player is told with the state of the world. As game.told gathers
 * messages, tests empty it where only later ones should count.
 */
import { expect, test, vi } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { tapAll } from '../../../tests/kit/tapAll';
import { watchOut } from '../../../tests/kit/watchOut';
import { setRedTip } from '../../../sandbox/main/redTips';
import { some } from '../../../sandbox/people/people';
import type { List } from '../../engine';
import { teamWith } from '../../../sandbox/pvp/teams/others';
import { readyGrades } from '../../../sandbox/pvp/teams/worldTeam';
import { Lang } from '../../framework/config/Lang';
import { DAY, HOUR } from '../../framework/util/seconds';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { judgeNoMatch } from './matchDays';
import { TEAMNAME } from './TEAMNAME';
import { WorldTeamCtrl } from './WorldTeamCtrl';
import { WorldTeamModel } from './WorldTeamModel';

const FIGHT = 4886;
const friend = some(1, 5)[0]!;

/** On a Wednesday at noon. */
async function enter(own: object = {}): Promise<Game> {
  // The 60 and 100 are what the tests build on: the purchase of a match below is measured against
  // these 100 RealYuanBao.
  const game = await play({ role: { numbers: { Grade: 60, RealYuanBao: 100 } }, worldTeam: own } as never);
  await game.open('WorldTeamMainView');
  return game;
}

/** The dialog in front asks for something. */
async function agree(game: Game) {
  // The second button is the one that agrees; its index 1 is the YES that callers of ConfirmWin
  // compare with.
  new Seen(Vmgr.getView(game.front as 'ConfirmWin')!.btns[1]!).tap();
  await game.settle();
}

/** In China, on the days from Monday the 6th of May 2024 on. */
const at = (day: number, h: number, m = 0, s = 0) => Date.UTC(2024, 4, 6 + day, h - 8, m, s) / 1000;

test('matches are on Sundays, Mondays, Wednesdays and Fridays, and a day turns a second before five', () => {
  // Each day is sampled just before and just at five in the morning, so a pair shows the rule of
  // the day before and that of the day itself.
  const off = (day: number) => [judgeNoMatch(at(day, 4, 59, 58)), judgeNoMatch(at(day, 5))];
  // Day 0 is a Monday. Wednesday, day 2, gives [true, false]: until five the rest of Tuesday still
  // holds, then matches begin.
  expect([0, 1, 2, 3, 4, 5, 6].map(off)).toEqual([
    [false, false], [false, true], [true, false], [false, true], [true, false], [false, true], [true, false],
  ]);
});

test('a team is founded and renamed; renamed again too soon, the time that is left is told', async () => {
  const game = await enter();
  game.tap('btnFight');
  game.tap('btnBuy');
  // Without a team, both buttons only tell why they do nothing. splice(0) also empties the list
  // for the checks that follow.
  expect(game.told.splice(0)).toEqual([Lang.WORLDTEAM_BATTLE, Lang.WORLDTEAM_BUYTIPS]);
  const name = async (kind: number, text: string) => {
    await game.open('WorldTeamCreateTeamView', kind);
    game.part('input').text = text;
    game.tap('btnOk');
    await game.settle();
  };
  await name(TEAMNAME.CREATE, ' 飞舟队 ');
  // Only founding asks for consent; the renaming below goes through without a dialog.
  await agree(game);
  await name(TEAMNAME.CHANGE, '云帆队');
  expect([game.told, WorldTeamModel.ins().team.name, game.part('labName').text]).toEqual([[], '云帆队', '云帆队']);
  await name(TEAMNAME.CHANGE, '星河队');
  // The refused name leaves the window in front, with the wait written in it, and adds exactly one
  // message.
  expect([game.told, game.front, game.text()]).toEqual([[Lang.WORLDTEAM_TIPS7], 'WorldTeamCreateTeamView', expect.stringContaining('后可再次改名')]);
});

test('the tab of the team tells that somebody wants to join it, unless all rest', async () => {
  const game = await enter({ name: '飞舟队', team: { others: [], leader: 0, asking: [friend.uid], asked: [] } });
  const reds = async () => {
    // These dots light the first tab as well. With them off, only the request to join can be the
    // cause.
    for (const other of [33504, 33505, 33507]) setRedTip(game.world.player, other, false);
    await game.settle();
    return [0, 1].map((i) => new Seen(game.part<List>('tabs').rowAt(i)!).shows('imgRed'));
  };
  expect(await reds()).toEqual([true, false]);
  await game.open('WorldTeamInviteView');
  expect([0, 1, 2].map((i) => game.row('tabs', i).shows('imgRed'))).toEqual([false, false, true]);
  Vclose('WorldTeamInviteView');
  await game.order('phase worldTeam rest');
  // The change of phase needs time to reach the client, so a little over a minute passes before
  // the dots are read again.
  await game.pass(61_000);
  expect(await reds()).toEqual([false, false]);
});

test('a match is bought once a day; the team chats; on a day of rest the fight button goes', async () => {
  const game = await enter({ name: '飞舟队', team: { others: [friend.uid], leader: 0, asking: [], asked: [] } });
  game.tap('btnBuy');
  await game.settle();
  await agree(game);
  game.tap('btnBuy');
  const { numbers } = game.world.state.role;
  // The price is 30, so 100 becomes 70. The second tap is refused with a message and takes nothing
  // more.
  expect([game.told.splice(0), numbers.RealYuanBao, WorldTeamModel.ins().team.bcount]).toEqual([[Lang.WORLTEAM_BUY_TOP2], 70, 1]);
  await game.open('WorldTeamChatView');
  game.part('input').text = '大家好';
  game.tap('btnSend');
  await game.pass(5000);
  expect([game.text(), game.part('list').rows.length]).toEqual([expect.stringContaining('大家好'), 2]);
  Vclose('WorldTeamChatView');
  // On the next Tuesday.
  const { world } = game.world, toFive = 6 * DAY + 5 * HOUR - ((world.now + 8 * HOUR) % DAY);
  // From Wednesday noon, toFive is 6 days + 5 h - 12 h = 5 days and 17 h, which ends on Tuesday at
  // five. The clock stops ten seconds short of it.
  world.turnOn(toFive - 10);
  await game.pass(3000);
  // Three seconds on it is still Monday's day of matches. The next fifteen cross five o'clock, and
  // the button gives way to labRest.
  const before = game.shows('btnFight');
  await game.pass(15_000);
  expect([before, game.shows('btnFight'), game.shows('labRest'), game.sent(FIGHT)]).toEqual([true, false, true, []]);
  const { buys, bought } = game.world.state.worldTeam;
  // The turn of the day leaves buys at 0, while bought still counts the match.
  expect([buys, bought]).toEqual([0, 1]);
});

test('who joins a strong team may begin matches, and gets what its grades bring once he has fought for it', async () => {
  const game = await enter({ name: '飞舟队', points: 268, fought: 9, battleAuth: false });
  const ctrl = WorldTeamCtrl.ins(), { worldTeam: own } = game.world.state;
  ctrl.leave();
  await game.settle();
  // A request is planted by hand, so that the player can accept it and land in the other team.
  own.wanted = [teamWith(friend.uid).uids[0]!];
  ctrl.answer(own.wanted[0]!, true);
  await game.settle();
  // The new team has points, yet no grade is ready for somebody who has not fought for it. The
  // copy with fought: 1 shows that one fight is enough for grade 1, without touching the real
  // state.
  expect([own.points > 0, readyGrades(own), readyGrades({ ...own, fought: 1 })[0]]).toEqual([true, [], 1]);
  // The spy still calls the real method, so the answer reaches its listeners and can be read from
  // the last call.
  const ranks = vi.spyOn(WorldTeamModel.ins(), 'ranks');
  ctrl.askRanks();
  ctrl.teamBattleArenaMatch();
  await game.settle();
  const listed = ranks.mock.lastCall![0].ranks!.filter(({ name }) => name === own.name);
  // The match was begun although battleAuth was false at the start, and the team stands in the
  // ranking just once.
  expect([game.told, own.used, listed.length]).toEqual([[], 1, 1]);
});

test('a match is fought once, however often the line drops, and tells what it brings', async () => {
  const game = await enter({ name: '飞舟队', points: 100, team: { others: [friend.uid], leader: 0, asking: [], asked: [] } });
  // Each round asks for the match again and cuts the line shortly after, so an answer may be lost
  // on the way. However many requests arrive, used must end at 1.
  for (let i = 0; i < 3; i++) {
    WorldTeamCtrl.ins().teamBattleArenaMatch();
    await game.pass(20);
    game.world.cut();
    game.world.lineIs = 'up';
    await game.pass(1500);
  }
  expect(game.world.state.worldTeam.used).toBe(1);
  game.told.length = 0;
  // Nobody can leave while the match runs: the player is told so, and the team keeps its name.
  WorldTeamCtrl.ins().leave();
  await game.settle();
  expect([game.told, game.world.state.worldTeam.name]).toEqual([['比赛已经开始'], '飞舟队']);
  await game.pass(20_000);
  await watchOut(game, 'TeamAreFightRewardView');
  const { fought, points, reports } = game.world.state.worldTeam;
  // The points gained on top of the starting 100 must equal what the single report says.
  expect([game.front, fought, points - 100, reports.length]).toEqual(['TeamAreFightRewardView', 1, reports[0]!.point, 1]);
});

test('everything in the contest lets the player come back', async () => {
  const game = await enter({ name: '飞舟队', team: { others: [friend.uid], leader: 0, asking: [], asked: [] } });
  expect(await tapAll(game, 'WorldTeamMainView')).toContain('btnHall');
});
