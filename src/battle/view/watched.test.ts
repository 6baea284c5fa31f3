/*
 * Plays whole battles in a sandbox game and checks which window shows them, which result follows
 * and what is left open. A test orders a battle by a text command, skips it through the view in
 * front and lets game time pass for what comes next. `order`, `skip` and `end` share the fight
 * layer, whose topmost view counts as the battle now watched. Each test plays a game of its own,
 * but battles within one test follow one another in the same layer, so windows are closed where
 * the next step needs room.
 */
import { expect, test } from 'vitest';
import { find } from '../../../sandbox/battle/battles';
import { type Game, play } from '../../../tests/kit/play';
import { layers } from '../../framework/view/layers';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { FightCtrl } from '../flow/FightCtrl';
import { FightModel } from '../flow/FightModel';
import { tell } from '../flow/pieces';
import type { FightView } from './FightView';
import type { FightRecordView } from './replay/FightRecordView';
import type { QueueRecordView } from './replay/QueueRecordView';

/** Every battle that the server can fight, and what shows it; but for arena and league, which tell their results themselves. */
const views = {
  7: 'CadvArenaFightView', 12: 'GuildMatchFight2View', 13: 'TowerFight2View',
  21: 'TowerSpiritFightRecordView', 32: 'TeamArenaFightView', 33: 'BraveFightRecordView', 35: 'GuildAdvMonFightView',
  54: 'RelicGuardRecordView', 55: 'OreFightView', 57: 'ForeignQueueFightView', 66: 'ChooseFightView', 83: 'KingFtQueueFightView',
  86: 'ChooseFightView', 95: 'DawnUnrealFightView', 103: 'LegionBossFightView', 104: 'LegionBossFightView',
  106: 'LegionBossFightView', 135: 'ExpeditionArenaFightView', 136: 'WorldTeamFightView', 143: 'TidalTrialFightView',
  146: 'LegionLightWarFightView', 149: 'RuneSpiritFightView',
};

/**
 * With an empty layer this asks for place -1, and the tests count on null for it.
 */
const front = () => layers.LAYER_FIGHT.at(layers.LAYER_FIGHT.count - 1) as FightRecordView | null;
/**
 * The shortened `Resul` covers names such as `RuneSpiritFightResult` and `ToweFightResultView`
 * alike.
 */
const isResult = (name: string) => /Resul|FightReward|CutOut/.test(name);

async function order(game: Game, text: string): Promise<FightRecordView> {
  // Matches are only shown to those who have begun one.
  for (const model of ['ChooseModel', 'StarArenaModel']) tell(model, { resBack: true });
  tell('LegionBossModel', { result: {} });
  FightCtrl.ins().send(3101, { text });
  await game.pass(2000);
  // The `!` only quiets the types: where no window has come this is null, which the first test
  // allows for with `?.`.
  return front()!;
}

/** Skips one battle after the other until the result is there. */
async function end(game: Game): Promise<string> {
  // Four rounds are enough for the battles here that follow one another. It stops early at a
  // result or an empty layer, and the name returned need not be a result, so the callers check it.
  for (let round = 0; round < 4 && front() && !isResult(game.front); round++) {
    const view = front()!;
    if (view.isRecordDoneWhenSkip()) view.onFightFinish(0);
    await game.pass(1500);
  }
  return game.front;
}

// Each type runs twice, first in front and then cut out. Mismatches are gathered in `odd` instead
// of failing at once, so one run names all the types that differ.
test('every battle that the server fights is watched, in front and behind other screens, and leaves nothing', async () => {
  const game = await play(), odd: unknown[] = [];
  for (const [type, name] of Object.entries(views)) {
    for (const isBehind of [false, true]) {
      const view = await order(game, `fight ${type} watch`), shown = view?.constructor.name;
      if (isBehind) view?.cutOutFight(true);
      const last = await end(game);
      // The last check ties the kind of result to the place of the battle: `OreResultFloatPanel`
      // counts as a result, but is right only for a battle behind. `splice` empties what the game
      // has told, so that the next entry does not repeat it.
      if (shown !== name || !isResult(last) || /Panel|CutOut/.test(last) !== isBehind) odd.push([type, isBehind, shown, last, ...game.told.splice(0)]);
      Vclose(isResult(last) ? Vmgr.getTop()! : ((front() as FightView | null) ?? 'FightView'));
      await game.settle();
      if (layers.LAYER_FIGHT.count) odd.push([type, isBehind, 'stays']);
      // A window that stayed has been noted above; it is removed so that it cannot pass for the
      // battle of the next round.
      layers.LAYER_FIGHT.clear();
    }
  }
  expect(odd).toEqual([]);
});

/**
 * The cast checks nothing: only views with `getFids` may be passed.
 */
const fidsOf = (view: FightRecordView) => (view as QueueRecordView).getFids();

/** The end of the battle that is watched, and what comes by itself behind it. */
async function skip(game: Game, ms = 1500) {
  const view = front()!;
  if (view.isRecordDoneWhenSkip()) view.onFightFinish(0);
  await game.pass(ms);
}

test('the battles of several teams follow one another until one is lost; there is one result', async () => {
  const game = await play(), view = await order(game, 'fight 149 watch weak'), rounds: unknown[] = [];
  for (let team = 1; team <= 2; team++) {
    // Noted before the skip, since the same view goes on to the next battle and its record data
    // changes from 149 to 150.
    rounds.push([game.front, view.getRecordData().fightType]);
    await skip(game);
  }
  const { fightResult } = view;
  expect([rounds, game.front, fightResult!.result, fightResult!['rinfo'].length, fidsOf(view).length]).toEqual([
    [['RuneSpiritFightView', 149], ['RuneSpiritFightView', 150]], 'RuneSpiritFightResult', 1, 6, 2,
  ]);
  Vclose('RuneSpiritFightResult');
  // Against strong enemies the first team loses, so a single fid is left where the weak ones gave
  // two.
  const lost = await order(game, 'fight 149 watch strong');
  await skip(game);
  expect([game.front, lost.fightResult!.result, fidsOf(lost).length]).toEqual(['RuneSpiritFightResult', 0, 1]);
});

test('a battle that the player has not opened closes where he wants it again', async () => {
  const game = await play();
  await order(game, 'fight 7 watch');
  game.tap('btnPause');
  game.tap('btnAgain');
  await game.settle();
  expect([front(), game.front]).toEqual([null, 'AirShipView']);
});

test('a match of a contest is only looked at: its pause offers a way out, and no second try', async () => {
  const game = await play(), { fid = '' } = await order(game, 'fight 7 watch');
  // The first window only served to get a fid; the same battle is then started as type 137, which
  // opens `TopTeamFight`.
  Vclose(front()!);
  FightCtrl.ins().startPveRecord(fid, 137, [{ fid }]);
  await game.pass(3000);
  game.tap('btnPause');
  expect([game.front, game.shows('btnExit'), game.shows('btnAgain')]).toEqual(['TopTeamFight', true, false]);
});

const KING = 83;

test('the teams of a king fight stop at the first that has lost, and the result is what the mode has said', async () => {
  const game = await play(), lost = await order(game, 'fight 83 watch strong'), told = { result: 0, battleTimes: 4 };
  // Set before the skip, so that it is there when the battle ends. `battleTimes` is 4 although one
  // battle was watched, which shows that the result is taken over and not counted anew.
  FightModel.ins().setFightResult(told, KING, false);
  await skip(game);
  expect([isResult(game.front), fidsOf(lost).length, lost.fightResult]).toEqual([true, 1, told]);
});

test('who watches a match of others gets no result; who was challenged has won when the challenger has lost', async () => {
  const game = await play(), uid = Number(RoleModel.ins().getAttrValue(RoleAttr.Uid)), ends: unknown[] = [];
  // The first pair leaves the player out; in the second he is the challenged side.
  for (const sides of [[1, 2], [1, uid]]) {
    const view = await order(game, 'fight 66 watch strong'), [one, two] = sides as [number, number];
    // Changed in the record that the view holds, and before the skip, as the sides matter once the
    // battle ends.
    Object.assign(view.getRecordData(), { teamAExtData: { uid: one }, teamBExtData: { uid: two } });
    await skip(game);
    await game.pass(3000);
    ends.push([isResult(game.front), front() && view.fightResult!.result]);
  }
  // Null in the first pair means that the window has gone. In the second the strong enemy beats
  // the challenger, and the player reads 1.
  expect(ends).toEqual([[false, null], [true, 1]]);
});

test('a skip between two battles is one of the next', async () => {
  const game = await play(), view = await order(game, 'fight 149 watch weak');
  // 100 is too short for the second battle to arrive: one fid is still listed, so the next skip
  // falls between the two.
  await skip(game, 100);
  expect(fidsOf(view).length).toBe(1);
  await skip(game, 100);
  expect([fidsOf(view).length, game.front]).toEqual([2, 'RuneSpiritFightResult']);
});

test('a line that is lost between two battles costs nothing: the next one comes, and then one result', async () => {
  const game = await play(), view = await order(game, 'fight 149 watch weak');
  // Ends the battle as `skip` does, but without letting time pass, so that the line is cut before
  // the next battle can come.
  if (view.isRecordDoneWhenSkip()) view.onFightFinish(0);
  game.world.player.visit!.leave();
  await game.pass(3000);
  const last = await end(game);
  expect([fidsOf(view).length, last, view.fightResult!.result]).toEqual([2, 'RuneSpiritFightResult', 1]);
});

test('battles that are fetched follow by their ids; one that is refused is passed over', async () => {
  const game = await play();
  await order(game, 'fight 35 tower weak');
  const { fids } = FightCtrl.ins().getParams(35)![0] as { fids: string[] };
  Vclose(front()!);
  // The middle id belongs to no battle. The window is started with the first id and has to fetch
  // the rest by itself.
  FightCtrl.ins().startPveRecord(fids[0]!, 35, [{ fids: [fids[0], 'nobody', fids[1]], battleResult: { result: {} } }]);
  await game.pass(1000);
  const view = front()!;
  await skip(game);
  expect([fidsOf(view), game.front]).toEqual([[fids[0]], 'GuildAdvTowerFightView']);
  // After the 1500 of the skip only the first battle is listed; this longer wait lets the refused
  // one be passed over and the third arrive.
  await game.pass(17_000);
  expect(fidsOf(view)).toEqual(fids);
  await skip(game);
  expect([game.front, game.sent(546)]).toEqual(['GuildAdvFightResultView', []]);
});

test('a battle of which the server has nothing to tell closes by itself', async () => {
  const game = await play();
  FightCtrl.ins().setParams(7, [{ endConfirm: 1 }]);
  const { fid = '' } = await order(game, 'fight 7 watch');
  // The answer is swapped after the battle has been ordered and before it ends, so that the view
  // finds only a placeholder when it asks.
  Object.assign(find(game.world.player, fid), { answer: { fid, arenainfo: { place_holder: 1 } } });
  await skip(game);
  expect([game.sent(546).length, front()]).toEqual([1, null]);
});

test('the next floor that the server fights goes on in the window of the last one', async () => {
  const game = await play(), view = await order(game, 'fight 13 watch weak');
  await skip(game);
  expect(game.front).toBe('ToweFightResultView');
  // Kept aside because the view takes the fid of the next floor, and the old one could not be
  // compared afterwards.
  const old = view.fid;
  // Without this, closing the result would take the battle window along, and there would be none
  // for the next floor to go on in.
  Vmgr.getView('ToweFightResultView')!.closeFight = false;
  Vclose('ToweFightResultView');
  await order(game, 'fight 13 watch weak');
  // The same window with a new fid, and its list begins again: it holds the new battle alone.
  expect([front() === view, view.fid === old, fidsOf(view)]).toEqual([true, false, [view.fid]]);
  await skip(game);
  expect([game.front, layers.LAYER_FIGHT.count]).toEqual(['ToweFightResultView', 1]);
});

test('a match of others runs fast and ends without a word; in his own the player gets his result', async () => {
  const game = await play({ role: { numbers: { Grade: 60 } } } as never);
  await game.open('ChampionMatchView', 1, 0);
  const others = await order(game, 'fight 8 others');
  const { btnSkip, btnVeloticy } = others._UILayer['parts'];
  expect([others.constructor.name, others.getTimeScale(false), btnSkip!.visible, btnVeloticy!.visible]).toEqual([
    'ArenaPaiweiFightView', 2, false, false,
  ]);
  // Reported as won, and still no result window may come: the screen from before is in front
  // again.
  others.onFightFinish(1);
  await game.settle();
  expect([front(), game.front]).toEqual([null, 'ChampionMatchView']);
  await game.open('ChampionMatchView', 2, 0);
  (await order(game, 'fight 9')).onFightFinish(1);
  await game.settle();
  expect([front()!.constructor.name, game.front]).toEqual(['ArenaChampionFightView', 'ChampionBattleResultWin']);
});
