/*
 * Plays the king fight from the player's side against a world that runs inside the test. A test
 * starts a game with a prepared state, opens windows and taps, lets time pass, and then compares
 * what stands in front, what was sent and what the world or the model now holds. The helpers on
 * top share one way into a fight: choose a room, tap a seat, send the teams, and end each battle
 * by hand. The order matters, since a view can be read only while it is open, and an answer is
 * there only after settle or pass.
 */
import { expect, test, vi } from 'vitest';
import { gameDay, nextDay, nextWeek } from '../../../sandbox/pve/days';
import { heroesOnOffer } from '../../../sandbox/pve/endless/lent';
import { setNumber } from '../../../sandbox/role/role';
import { type Game, play } from '../../../tests/kit/play';
import { passFrame } from '../../../tests/kit/start';
import { tapAll } from '../../../tests/kit/tapAll';
import { HOUR } from '../../framework/util/seconds';
import { layers } from '../../framework/view/layers';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import type { FightRecordView } from '../../battle/view/replay/FightRecordView';
import { iconsIn } from '../../main/icons/fillIcons';
import { KingFightCtrl } from './KingFightCtrl';
import { KingFightModel } from './KingFightModel';

const nos = [1001, 1002, 1004, 1006, 1008, 1009, 1015, 1016, 1003, 1005, 1007, 1010, 1011, 1012, 1013];
/**
 * Ids count from 1 along the list, so 1001 is hero 1 and 1013 is hero 15, and lastId is 15 to
 * match. Tests may therefore name own heroes by small ids such as 1 and 2.
 */
const company = (Grade: number, Rare: number) => ({
  lastId: nos.length, list: nos.map((HeroNo, i) => ({ Id: i + 1, HeroNo, Grade, Rare, LockType: 2 })),
});
const STRONG = company(250, 14), WEAK = company(1, 1);

/** Others are as strong as the player was in the morning: here they are stronger than the weak, and weaker than the strong. */
async function start(kingFight: object = {}, heroes = STRONG): Promise<Game> {
  const role = { numbers: { Uid: 12, Grade: 80, RealYuanBao: 5000 }, texts: { Name: '云中客' } };
  const game = await play({ role, heroes, kingFight } as never);
  // Written after play has returned, so these three numbers replace a met that was handed in with
  // kingFight. They are the same for both companies.
  game.world.world.change(() => (game.world.state.kingFight.met = { 1: 60_000, 2: 60_000, 3: 60_000 }));
  return game;
}

/**
 * Looked up anew at each use, as a window may have been closed and opened in between. It must be
 * open, or reading its ui throws.
 */
const main = () => Vmgr.getView('KingFightMainView')!;
const seat = (game: Game, no: number) => (main().ui as Record<string, any>)[`slotSeat${no}`] as { raise(what: 'tap'): void; visible: boolean };
/**
 * The topmost fight on the layer. The tests expect null from it once the layer is empty.
 */
const fightView = () => layers.LAYER_FIGHT.at(layers.LAYER_FIGHT.count - 1) as FightRecordView | null;

async function tapSeat(game: Game, no: number) {
  seat(game, no).raise('tap');
  await game.pass(1200);
}

/** Sends the teams into the fight, and looks at each battle until the result is there. */
async function fightOut(game: Game) {
  const shown: number[] = [];
  game.tap('fight');
  await game.pass(2500);
  // Ends when the result is up or no fight is left; the bound of four keeps a fight that never
  // ends from hanging the test. A battle that is still running after its wait is noted a second
  // time, so the expected lists also prove that each was seen once.
  for (let i = 0; i < 4 && fightView() && !Vmgr.getView('KingFightResultView'); i++) {
    shown.push(fightView()!.getRecordData().fightType);
    // The battle is closed by hand only when it says that it is done; the wait after it gives the
    // next one time to come up.
    if (fightView()!.isRecordDoneWhenSkip()) fightView()!.onFightFinish(0);
    await game.pass(2500);
  }
  return shown;
}

test('the officer of a higher room waits; beating one opens the next room, and brings a trophy that is opened once', async () => {
  const game = await start(), model = KingFightModel.ins();
  await game.open('KingFightMainView');
  // Rows count from 0 and rooms from 1, so this is room 2, whose officer asks for room 1 first.
  game.row('tabs', 1).tap();
  await game.settle();
  await tapSeat(game, 0);
  // Splice reads the messages and empties the list in one go, so a later check sees only new ones.
  expect([game.told.splice(0), game.sent(1640)]).toEqual([['请先击败黑铁剑阁的考官'], []]);
  game.row('tabs', 0).tap();
  await game.settle();
  await tapSeat(game, 0);
  expect(game.front).toBe('KingFightArrayView');
  // Array entries are worked out from left to right, so front is read after the whole fight. Only
  // one battle, 83, is fought against this officer.
  expect([await fightOut(game), game.front]).toEqual([[83], 'KingFightResultView']);
  game.tap('btnOk');
  await game.pass(1000);
  expect([game.front, fightView(), model.curRoomId, main().ui.barTrophy.value, model.mainUI!.conquer]).toEqual(['KingFightMainView', null, 2, 1, [1]]);
  expect(iconsIn(Vmgr.getView('MainUIView')!.ui.uiIcons.ui.groupTopBtn).find(({ data }) => data.ViewName === 'KingFightMainView')!.isShowRP).toBe(true);
  await game.open('KingFightTrophyView');
  const take = () => game.row('list', 0).part('btnTake').raise('tap');
  take();
  // Tapped again before the answer to the first tap has come: still only one request may go out,
  // and the trophy is noted as taken once.
  take();
  await game.settle();
  expect([game.sent(1619), game.front, game.world.state.kingFight.taken]).toEqual([[{ tid: 1 }], 'RewardView', [1]]);
});

test('trophies that were paid with the end of their week are no longer offered', async () => {
  const game = await start({ conquered: [1] });
  await game.open('KingFightTrophyView');
  const first = () => Vmgr.getView('KingFightTrophyView')!.ui.list.rows.items[0]!.isOpen;
  const before = first();
  const { world } = game.world;
  // The clock stops five seconds short of the new week, and the ten seconds below carry it across
  // while the window stays open. The list must then change without being opened again.
  world.turnOn(nextWeek(world) - world.now - 5);
  await game.pass(10_000);
  expect([before, first()]).toEqual([1, 0]);
});

/**
 * Room 4 is conquered and a seat in room 3 is held, so the model lets this player challenge a seat
 * of room 4, which is row 3 of the tabs.
 */
const holder = { conquered: [1, 2, 3, 4], own: { rid: 3, seat: 4 } };

test('a seat holder hides a team; the battles follow one another, and one result says who sits where', async () => {
  const game = await start(holder);
  await game.open('KingFightMainView');
  game.row('tabs', 3).tap();
  await game.settle();
  await tapSeat(game, 2);
  const teams = Vmgr.getView('KingFightArrayView')!._queueDisplay;
  // Only the first team has heroes when the window opens, yet all three battles are fought below.
  expect(teams.map(({ battle_type, ewarlist }) => [battle_type, !!ewarlist?.length])).toEqual([[83, true], [84, false], [85, false]]);
  expect([await fightOut(game), game.front]).toEqual([[83, 84, 85], 'KingFightResultView']);
  expect([game.text('labNews'), ...[0, 1].map((i) => game.row('listPlayer', i).text('labRoom'))]).toEqual([
    '你已成为黄金剑阁的守擂者！', '黄金剑阁', '白银剑阁',
  ]);
  const { own, used } = game.world.state.kingFight, { mainUI } = KingFightModel.ins();
  // A day has five challenges, so one used leaves 4. The room that the model calls occupied has
  // followed the new seat from 3 to 4.
  expect([own, used, mainUI!.battleTimes, mainUI!.occupied]).toEqual([{ rid: 4, seat: 2 }, 1, 4, 4]);
  // Up there three teams defend a seat.
  game.tap('btnOk');
  await game.pass(1000);
  game.tap('btnRoomDef');
  await game.pass(1000);
  expect(Vmgr.getView('KingFightArrayView')!._queueDisplay.map(({ battle_type }) => battle_type)).toEqual([83, 84, 85]);
});

test('a defence is set up once the lobby is known', async () => {
  const game = await start();
  // This request is refused, so the lobby stays unknown and the tap must leave the player where he
  // is.
  game.world.player.visit!.troubles.set(1622, 'no');
  await game.open('KingFightMainView');
  game.tap('btnRoomDef');
  await game.settle();
  expect(game.front).toBe('KingFightMainView');
});

test('a hero of a friend does not fight beside the own one of the same number, in another team neither', async () => {
  const game = await start(holder), { player, state } = game.world, { owner, id, no } = heroesOnOffer(player)[0]!, refused = vi.fn();
  game.world.world.change(() => {
    state.kingFight.allies = [{ owner, hero: id }];
    // Gives the first own hero, whose id is 1, the number of the friend's hero, so that the two
    // clash although their ids differ.
    state.heroes.list[0]!.HeroNo = no;
  });
  await game.open('KingFightMainView');
  game.row('tabs', 3).tap();
  await game.settle();
  await tapSeat(game, 2);
  // One hero for each of the teams 83, 84 and 85. The clashing pair stands in the first two, which
  // shows that the rule reaches across teams.
  const forms = [1, id, 2].map((hero_id, i) => ({ battle_type: 83 + i, ad_type: 1, owarlist: [{ hero_id, pos: 1 }] }));
  // Sent through the controller without the window, so that the world itself has to refuse. The
  // last argument is called with the number of the refusal.
  KingFightCtrl.ins().send(1621, { forms, rid: 4, seat: 2 }, undefined, refused);
  await game.settle();
  expect(refused.mock.calls).toEqual([[9005]]);
});

test.each([['won', false, STRONG], ['lost', true, WEAK]])('a paused fight for a seat that is %s can be begun anew: %s', async (_, isOffered, heroes) => {
  const game = await start(holder, heroes);
  await game.open('KingFightMainView');
  game.row('tabs', 3).tap();
  await game.settle();
  await tapSeat(game, 2);
  game.tap('fight');
  await game.pass(2500);
  game.tap('btnPause');
  expect([game.shows('gpPause'), game.shows('btnAgain')]).toEqual([true, isOffered]);
  // After a won fight there is no button to tap; only the lost one goes on to begin anew.
  if (!isOffered) return;
  game.tap('btnAgain');
  await game.pass(2500);
  // Beginning anew leads back to setting up the teams, without a message on the way.
  expect([game.told, game.front]).toEqual([[], 'KingFightArrayView']);
});

test('with the first team all is lost', async () => {
  const game = await start(holder, WEAK);
  await game.open('KingFightMainView');
  game.row('tabs', 3).tap();
  await game.settle();
  await tapSeat(game, 2);
  // The first lost battle decides the whole: 84 and 85 are never shown, and the seat in room 3
  // stays his.
  expect([await fightOut(game), game.front, game.world.state.kingFight.own]).toEqual([[83], 'KingFightResultView', holder.own]);
});

test('who skips the battles sees the result at once', async () => {
  const game = await start(holder);
  await game.open('KingFightMainView');
  game.row('tabs', 3).tap();
  await game.settle();
  await tapSeat(game, 2);
  Vmgr.getView('KingFightArrayView')!['jumpFightCb']!.selected = true;
  game.tap('fight');
  // No battle is ended by hand here: the result has to come up by itself within nine seconds.
  await game.pass(9000);
  expect([game.front, game.world.state.kingFight.own, game.text('labNews')]).toEqual(['KingFightResultView', { rid: 4, seat: 2 }, '你已成为黄金剑阁的守擂者！']);
  game.tap('btnOk');
  await game.pass(1000);
  expect([game.front, fightView()]).toEqual(['KingFightMainView', null]);
});

test('without a challenge a tap offers one and starts nothing; the next one fights', async () => {
  const game = await start(holder);
  // The count of used challenges belongs to a day, so today is written beside it. Five used leaves
  // none.
  game.world.world.change(() => Object.assign(game.world.state.kingFight, { used: 5, day: gameDay(game.world.world) }));
  await game.open('KingFightMainView');
  game.row('tabs', 3).tap();
  await game.settle();
  await tapSeat(game, 2);
  expect([game.front, game.sent(1640)]).toEqual(['ConfirmBuyUseMonWin', []]);
  Vmgr.getView('ConfirmBuyUseMonWin')!.btns[1]!.raise('tap');
  await game.settle();
  // 5000 at the start less the price of 50. Buying does not go on into the fight, so 1640 is still
  // unsent until the seat is tapped again.
  expect([game.told.splice(0), game.world.state.role.numbers['RealYuanBao'], game.sent(1640)]).toEqual([['购买成功'], 4950, []]);
  await tapSeat(game, 2);
  expect(game.front).toBe('KingFightArrayView');
});

test('a defence with too few hidden teams is not sent; what the server refuses stays on the screen', async () => {
  const game = await start({ ...holder, own: { rid: 4, seat: 3 } });
  await game.open('KingFightMainView');
  game.tap('btnRoomDef');
  await game.pass(1000);
  const view = Vmgr.getView('KingFightArrayView')!;
  // Room 4 needs two hidden teams of its three, and the defence starts with 83 and 84.
  expect([view._queueDisplay.length, KingFightModel.ins().getHiddenBattleTypes()]).toEqual([3, [83, 84]]);
  // Unticks 83, which leaves only 84 hidden. The row allows it, as more than one is needed here;
  // the shortage is found only when the defence is saved.
  game.row('list', 0).tap('cbx');
  // Unticking has shown a message of its own, which must not be mixed up with the refusal checked
  // below.
  game.told.length = 0;
  game.tap('fight');
  await game.pass(600);
  expect([game.told.splice(0), game.sent(1627), game.front]).toEqual([['请至少勾选隐藏两个防守阵容'], [], 'KingFightArrayView']);
  game.row('list', 2).tap('cbx');
  // The refusal holds for one request: the same tap goes through the second time, though nothing
  // is reset here.
  game.world.player.visit!.troubles.set(1627, 'no');
  game.tap('fight');
  await game.pass(600);
  // After the refusal the window is still open and the new choice of 84 and 85 is kept, so the
  // player can simply save again.
  expect([game.front, KingFightModel.ins().getHiddenBattleTypes()]).toEqual(['KingFightArrayView', [84, 85]]);
  game.tap('fight');
  await game.pass(600);
  expect([game.front, game.world.state.kingFight.hidden, game.told.at(-1)]).toEqual(['KingFightMainView', [84, 85], '保存布阵成功']);
});

test('with all rooms conquered boxes are fought for without a challenge, and emptied once', async () => {
  const game = await start({ conquered: [1, 2, 3, 4, 5] }), { numbers } = game.world.state.role;
  // No challenge is left, which shows that fights for boxes do not need one.
  game.world.world.change(() => Object.assign(game.world.state.kingFight, { used: 5, day: gameDay(game.world.world) }));
  await game.open('KingFightMainView');
  const box = () => (main().ui as Record<string, any>)['boxSeat6'] as { ui: Record<'btnGo' | 'btnWho', { raise(what: 'tap'): void }> };
  // The box room is 7, and canFightBox asks for 7 - 2 = 5 conquered rooms besides the king's, just
  // the five handed in above.
  expect([KingFightModel.ins().curRoomId, game.shows('grpBox')]).toEqual([7, true]);
  box().ui.btnGo.raise('tap');
  await game.pass(1200);
  await fightOut(game);
  game.tap('btnOk');
  await game.pass(1000);
  const before = numbers['RealYuanBao']!;
  // The same button that began the fight now empties the box. It is tapped twice before an answer
  // can come, so one request and one payment of 30 prove that the second tap is held back.
  box().ui.btnGo.raise('tap');
  box().ui.btnGo.raise('tap');
  await game.settle();
  expect([game.sent(1715).length, numbers['RealYuanBao']! - before, game.world.state.kingFight.boxes]).toEqual([1, 30, { 6: 2 }]);
  Vclose('RewardView');
  box().ui.btnWho.raise('tap');
  await game.settle();
  expect([game.front, game.row('list', 0).text('labName')]).toEqual(['KingFightBoxView', '云中客']);
});

test('the line drops on the way into a fight: it is fought all the same, once, and no curtain stays', async () => {
  const game = await start(holder);
  // So many frames pass between the tap and the cut, so that the line drops at different moments
  // on the way in.
  for (const frames of [0, 1, 2, 4, 8]) {
    // Each round starts from the same state, or the counts of challenges and records would add up
    // over the rounds.
    game.world.world.change(() => Object.assign(game.world.state.kingFight, { used: 0, own: { rid: 3, seat: 4 }, records: [] }));
    await game.open('KingFightMainView');
    game.row('tabs', 3).tap();
    await game.settle();
    // Takes seats 2, 3, 4, 3 and 4 in turn.
    await tapSeat(game, 2 + (frames % 3));
    game.tap('fight');
    for (let i = 0; i < frames; i++) await passFrame(16);
    game.world.cut();
    game.world.lineIs = 'up';
    await game.pass(4000);
    // The result may already be up here, so unlike fightOut this looks only for a fight that is
    // left.
    for (let i = 0; i < 4 && fightView(); i++) {
      if (fightView()!.isRecordDoneWhenSkip()) fightView()!.onFightFinish(0);
      await game.pass(2500);
    }
    for (const left of ['KingFightResultView', 'KingFightArrayView'] as const) Vclose(left);
    await game.pass(1000);
    await game.open('KingFightMainView');
    const { used, records } = game.world.state.kingFight;
    // One challenge used and one record: the request was neither lost nor counted twice.
    expect([used, records.length, KingFightModel.ins().mainUI!.battleTimes, !!Vmgr.getView('TransBgView')]).toEqual([1, 1, 4, false]);
  }
});

test('five in the morning brings new challenges to who looks at the rooms', async () => {
  const game = await start(holder), { world, state } = game.world;
  world.turnOn(nextDay(world) - world.now - 3);
  await game.open('KingFightMainView');
  state.kingFight.used = 5;
  // Set to 0 by hand, so that the 5 below can only come from a fresh answer. The clock stands
  // three seconds before the new day, and eight pass.
  KingFightModel.ins().mainUI!.battleTimes = 0;
  await game.pass(8000);
  expect(KingFightModel.ins().mainUI!.battleTimes).toBe(5);
});

test('a seat is paid each evening, and for the season on the last one; a new week begins from below, and sends what was not taken', async () => {
  const game = await start(holder), { world, state } = game.world;
  // Turned round so that the oldest letter comes first, and new ones can be cut off the end with
  // slice.
  const titles = () => state.mail.letters.map(({ title }) => title).filter((title) => title.startsWith('试剑')).reverse();
  const turn = async (hours: number) => {
    world.turnOn(hours * HOUR);
    await game.open('KingFightMainView');
    return [titles().length, game.shows('grpCnt')];
  };
  // The hours add up to 9, 11 and 35. The first evening brings one letter; the last brings the
  // daily and the season's reward together, and hides the challenges as the season is over.
  expect([await turn(9), await turn(2), await turn(24)]).toEqual([[0, true], [1, true], [3, false]]);
  expect(titles()).toEqual(['试剑天下每日奖励', '试剑天下每日奖励', '试剑天下赛季奖励']);
  // Four more days lead into the new week: rooms and seat are gone, and the trophy that was never
  // opened arrives by mail.
  await turn(4 * 24);
  const { conquered, own } = state.kingFight;
  expect([conquered, own, KingFightModel.ins().curRoomId, titles().slice(3)]).toEqual([[], undefined, 1, ['试剑天下战利品']]);
});

test('whose defence is weak loses his seat to the next one below, and finds the fight among his records', async () => {
  const game = await start(holder, WEAK);
  await game.open('KingFightMainView');
  game.world.world.turnOn(HOUR);
  // Opening the window again asks for the lobby, so what the hour has changed is seen.
  await game.open('KingFightMainView');
  const { own, records } = game.world.state.kingFight;
  // Pushed from seat 4 to seat 5. The result 1 is the attacker's win, which the record shows to
  // the defender as a loss.
  expect([own, records[0]!.result]).toEqual([{ rid: 3, seat: 5 }, 1]);
  game.tap('btnRecord');
  await game.settle();
  expect([game.front, game.row('list', 0).text('lblState')]).toEqual(['KingFightRecordView', '防守失败']);
});

test('three heroes of friends help a day; they stand among those who can fight', async () => {
  const game = await start(holder, company(100, 8));
  await game.open('KingFightFriendView');
  const { allFriHero = [] } = KingFightModel.ins().allInfo;
  // Asks for each hero on offer without waiting for answers. Three are taken, and a single message
  // says that the day's three are chosen.
  for (const { owner, id } of allFriHero) KingFightCtrl.ins().sendChooseFriHero(owner, id);
  await game.settle();
  expect([game.world.state.kingFight.allies.length, game.told]).toEqual([3, ['今日已选择三名支援英雄']]);
  await game.open('KingFightMainView');
  await tapSeat(game, 0);
  const guests = Vmgr.getView('KingFightArrayView')!._displayData.role_mercenary!.map(({ Id }) => Id);
  // Both lists are sorted alike, as only the ids count here and not their order.
  expect(guests.sort()).toEqual(KingFightModel.ins().allInfo.allyHero!.map(({ id }) => id).sort());
});

test('on a new day other heroes can be chosen at once', async () => {
  const game = await start(holder, company(100, 8)), { world } = game.world;
  // Five seconds before the new day; the eight seconds at the end cross it with the window open,
  // and the mark of the chosen hero must vanish by itself.
  world.turnOn(nextDay(world) - world.now - 5);
  await game.open('KingFightMainView');
  await game.open('KingFightFriendView');
  const hasChosen = () => game.row('friList', 0).shows('imgHadSel'), seen = [hasChosen()];
  const { owner, id } = KingFightModel.ins().allInfo.allFriHero![0]!;
  KingFightCtrl.ins().sendChooseFriHero(owner, id);
  await game.settle();
  seen.push(hasChosen());
  await game.pass(8000);
  expect([...seen, hasChosen()]).toEqual([false, true, false]);
});

test('who is far too strong walks past the officers', async () => {
  const game = await start({});
  game.world.world.change(() => setNumber(game.world.player, 'CamMaxScore', 800_000));
  await game.open('KingFightMainView');
  game.tap('btnOneKill');
  await game.settle();
  Vmgr.getView('ConfirmWin')!.btns[1]!.raise('tap');
  await game.settle();
  // One confirmation conquers rooms 1 and 2 together and stops before room 3, where the button is
  // then no longer offered.
  expect([game.front, game.world.state.kingFight.conquered, KingFightModel.ins().curRoomId]).toEqual(['KingFightResultView', [1, 2], 3]);
  Vclose('KingFightResultView');
  await game.settle();
  expect(game.shows('btnOneKill')).toBe(false);
});

test('whatever is tapped leads back to the rooms', async () => {
  // Finding btnRoomDef among what was tapped shows that the round did reach the buttons of this
  // window.
  expect(await tapAll(await start(holder), 'KingFightMainView')).toContain('btnRoomDef');
});
