/*
 * Plays through the window of records against the sandbox world: revenge, aid between two members
 * of a guild, the request for aid, and the taking of finds. Each test starts a game, opens a
 * window by name, taps parts by the names they have in the skins, and waits for replies with
 * settle, or with pass where a battle or a change of windows takes time. Coins are compared as
 * differences from a reading taken earlier, so the starting sum does not matter.
 */
import { expect, test } from 'vitest';
import { enterGuild, playersOf } from '../../../../sandbox/guild/guilds';
import { enter } from '../../../../sandbox/pve/ore/own';
import { askForAid, lose } from '../../../../sandbox/pve/ore/records';
import { setNumber, setText } from '../../../../sandbox/role/role';
import { leadGuild } from '../../../../tests/kit/leadGuild';
import type { Game } from '../../../../tests/kit/play';
import { defence, fightOut, playOre } from '../../../../tests/kit/playOre';
import { leave } from '../../../../tests/kit/tapAll';
import { ChatType } from '../../../social/chat/ChatConst';
import { ReportType } from '../OreConst';
import { OreCtrl } from '../OreCtrl';
import { OreModel } from '../OreModel';

const MATE = 13;
/**
 * The values of log_state as the row reads them: 1 offers the answers, 2 and 3 show that aid or
 * revenge succeeded.
 */
const State = { OPEN: 1, HELPED: 2, AVENGED: 3 };

/**
 * A role that has never had the coin has no entry, which counts as 0.
 */
const coins = ({ world }: Game) => world.state.role.numbers['OreCoin'] ?? 0;

/**
 * Starts the game and has the tier info answered before the test goes on, because windows of the
 * contest read it from the model.
 */
async function entered(state?: object) {
  const game = await playOre(state);
  OreCtrl.ins().sendGetTierInfo();
  await game.settle();
  return game;
}

/** Somebody whom another player plays is in the same guild. He was plundered, and asks for aid. */
async function withMate() {
  const game = await entered(), { world } = game.world, guild = leadGuild(game);
  // Any holder in tier 2 will do as the plunderer; the mate's loss is booked against his uid.
  const foe = world.state.oreWar.holders.find(({ tier }) => tier === 2)!;
  // The order matters: the mate needs his account, Uid and guild before he enters the contest, and
  // lose has to write the report before askForAid can name its log_index.
  world.change(() => {
    const mate = world.player('mate');
    world.state.accounts[MATE] = 'mate';
    // Cloned, so that what happens to the mate's heroes and lineups does not touch the player's
    // own.
    Object.assign(mate.state, { lineups: structuredClone(defence), heroes: structuredClone(game.world.state.heroes) });
    setNumber(mate, 'Uid', MATE);
    setNumber(mate, 'Grade', 80);
    // The name holds a '|', the sign that bounds a styled piece of text, so the tests see whether
    // such a name still comes out whole.
    setText(mate, 'Name', '听|风');
    enterGuild(world, guild, MATE);
    const holder = enter(mate);
    holder.got = 60;
    lose(mate, holder, foe.uid);
    askForAid(mate, mate.state.ore.reports[0]!.log_index);
  });
  await game.settle();
  expect(playersOf(world, guild)).toHaveLength(2);
  return { game, mate: world.player('mate') };
}

test('what can still be answered stands first, and revenge brings back what was lost', async () => {
  const game = await entered({ ore: { begins: 3 } }), [first] = game.world.state.ore.reports;
  await game.open('OreRecordView');
  // Both buttons belong to one group that is visible only while a report is open, so this shows
  // that the first two reports can both be answered.
  expect([game.row('list', 0).shows('btnRevenge'), game.row('list', 1).shows('btnAid')]).toEqual([true, true]);
  const before = coins(game);
  game.row('list', 0).tap('btnRevenge');
  await game.pass(1500);
  expect([await fightOut(game), game.front]).toEqual([[55, 56], 'OreFightResultView']);
  // Revenge returns exactly what this report says was lost.
  expect(coins(game) - before).toBe(first!.sub_barry);
  game.tap('okBtn');
  await game.pass(1000);
  // The battle may end in another window than the one it was started from; leave then goes back
  // until the records can be read.
  if (game.front !== 'OreRecordView') await leave(game);
  // The avenged report went from 1 to 3 and so sank below the one that is still open, which now
  // stands in row 0.
  expect([game.front, game.row('list', 0).shows('btnRevenge'), game.row('list', 1).text()])
    .toEqual(['OreRecordView', true, expect.stringContaining('复仇成功')]);
});

test('a mate asks for aid: the record and the chat of the guild lead to the battle, and both get their share', async () => {
  const { game, mate } = await withMate(), lost = mate.state.ore.reports[0]!.sub_barry!;
  const before = [coins(game), mate.state.role.numbers['OreCoin'] ?? 0];
  await game.open('ChatView', ChatType.GUILD);
  // The request is the newest line of the guild's chat, and its link is the last run of that line.
  // Raising 'link' by hand stands for a tap on it.
  const { rows } = game.part('list'), label = game.row('list', rows.length - 1).part('lblMsg');
  label.raise('link', label.runs.at(-1).link);
  await game.pass(1500);
  expect(game.front).toBe('OreArrayView');
  // Backing out of the lineup must use up nothing, as the count of 5/5 below shows.
  game.tap('backBtn');
  await game.settle();
  await game.open('OreRecordView', 1);
  expect([game.row('list', 0).text('labAsks'), game.text('labLeft')]).toEqual(['【听|风】被以下成员掠夺,向帮派发起援助', '5/5']);
  game.row('list', 0).tap('btnAid');
  await game.pass(1500);
  await fightOut(game);
  game.tap('okBtn');
  await game.pass(1000);
  // Once aid is given the request is gone from the list and one of the five chances is spent.
  expect([game.part('list').rows.length, game.text('labLeft')]).toEqual([0, '4/5']);
  // The helper earns 15, while the mate gets back the whole sum he had lost.
  expect([coins(game) - before[0]!, mate.state.role.numbers['OreCoin']! - before[1]!]).toEqual([15, lost]);
  expect(mate.state.ore.reports.map(({ log_state }) => log_state)).toContain(State.HELPED);
});

test('the player asks his guild for aid, and cannot give it himself', async () => {
  const game = await entered({ ore: { begins: 3 } });
  leadGuild(game);
  await game.open('OreRecordView');
  game.row('list', 0).tap('btnAid');
  await game.settle();
  expect([game.front, game.text('labWords')]).toEqual(['OreAidTipsView', expect.stringContaining(game.world.state.ore.reports[0]!.r_name!)]);
  game.tap('btnSend');
  await game.settle();
  expect([game.front, game.told.splice(0)]).toEqual(['OreRecordView', ['求援已发送至帮派']]);
  // Tab 1 lists the requests of the guild, the player's own among them.
  game.row('tabs', 1).tap();
  await game.settle();
  game.row('list', 0).tap('btnAid');
  // The refusal comes before anything is sent: a message is shown, and no request 1272 goes out.
  expect([game.told.splice(0), game.sent(1272)]).toEqual([['无法对自己进行援助'], []]);
});

test('what was found is taken once', async () => {
  const met = [{ log_time: 5, log_msg: '拾得一位前辈遗落的行囊。', log_state: 0 }], found = [{ tagtype: 'orecoin', count: 5 }];
  const game = await playOre(), before = coins(game);
  Object.assign(game.world.state.ore, { round: game.world.world.state.oreWar.round, met, found });
  await game.open('OreRecordView', 2);
  expect(game.shows('labNone')).toBe(false);
  game.tap('btnTake');
  // Tapped again before settle, so the second tap comes while the first is still unanswered. The
  // sum below must still grow by 5, not 10.
  game.tap('btnTake');
  await game.settle();
  await leave(game);
  expect([coins(game) - before, game.shows('labNone'), game.part('btnTake').enabled, game.row('list', 0).text()])
    .toEqual([5, true, false, expect.stringContaining('（已领取）')]);
});

test('reports are sorted by what can be done, then by time', async () => {
  const game = await playOre();
  await game.open('OreRecordView');
  // log_time serves as log_index too, which keeps the three reports distinct.
  const report = (log_state: number, log_time: number) => ({
    log_index: log_time, log_time, log_msg: '', log_state, r_name: '', sub_barry: 0,
  });
  // Handed straight to the model without a request. The pane redraws only for its own type, so
  // report_type has to be REPORT.
  OreModel.ins().postUpdateRecord({
    report_type: ReportType.REPORT, report_info: [report(State.AVENGED, 10), report(State.OPEN, 30), report(State.OPEN, 20)],
    aid_info: [], event_info: [], reward: [],
  });
  await game.settle();
  expect(game.part('list').rows.items.map(({ log_time }: { log_time: number }) => log_time)).toEqual([30, 20, 10]);
});
