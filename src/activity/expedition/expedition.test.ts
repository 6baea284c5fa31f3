/*
 * Plays the expedition against a simulated server, from the model's sums to whole runs with lost
 * connections and an event that ends midway. Each test begins with begin(), which brings the event
 * up and loads the model. From there it works on three levels: it taps in windows, sends requests
 * through the controller, or writes into the server's own record to reach a state quickly. Since
 * the client does not see such a write, a new request or a page opened afterwards must follow it.
 * Waiting for the game to settle or letting time pass comes before each check of an answer.
 */
import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { passFrame } from '../../../tests/kit/start';
import { leave, tapAll } from '../../../tests/kit/tapAll';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightModel } from '../../battle/flow/FightModel';
import { Attr } from '../../battle/sim/attributes';
import type { BaseEntity } from '../../battle/sim/entity/BaseEntity';
import { Conf } from '../../framework/config/Conf';
import { Vmgr } from '../../framework/view/ViewMgr';
import { ChatType } from '../../social/chat/ChatConst';
import { ChatCtrl } from '../../social/chat/ChatCtrl';
import { ExpeditionCtrl } from './ExpeditionCtrl';
import { type Assistant, type Bonus, ExpeditionModel, type StepReward } from './ExpeditionModel';

const TAB = 1561;
/** Two of each of the first three camps, and others. */
const NOS = [1001, 1002, 1003, 1004, 1005, 1006, 1007, 1008, 1009, 1010, 1011, 1012];
/**
 * Ids count from 1 in the order of NOS, so a hero's Id is his index plus one.
 */
const company = (Grade: number, Rare: number) =>
  ({ lastId: NOS.length, list: NOS.map((HeroNo, i) => ({ Id: i + 1, HeroNo, Grade, Rare, LockType: 2, ShowItemRed: 1 })) });
/**
 * The live record of the server for this event, not a copy: writing to it changes what the server
 * answers next. It is looked up at each call, because the event's data can be replaced.
 */
const own = (game: Game) => game.world.state.events[1]!.own[TAB] as Record<string, any>;
const model = () => ExpeditionModel.ins();

/** In the event that has it, with these heroes. */
async function begin(grade = 60, rare = 3): Promise<Game> {
  // The hero grade and rarity decide how far a line-up gets; the role's own grade is fixed at 50.
  const game = await play({ heroes: company(grade, rare), role: { numbers: { Grade: 50 } } });
  await game.order('event next');
  ExpeditionCtrl.ins().sendUI();
  await game.settle();
  return game;
}

/**
 * Asks for the choice of heroes as the page does, but without its questions. The ids come from the
 * model, so begin() must have loaded it.
 */
async function array(game: Game) {
  FightCtrl.ins().sendExpeditionArray(model().themeId, model().tabId);
  await game.settle();
}

/**
 * Leaves the game in the first wave of a new run, with a line-up filled by the button.
 */
async function goOut(game: Game) {
  await array(game);
  game.tap('btnOnUp');
  await game.pass(1500);
  game.tap('fight');
  await game.pass(1000);
}

/**
 * The reward number repeats the step; the test that uses these rows only compares steps.
 */
const step = (at: number, is_get: number): StepReward => ({ step: at, is_get, reward_no: at });
const bonus = (status: number, desc: string): Bonus => ({ id: 1, status, desc, icon: '' });

test('the model tells the next reward, what assists bring, and how many can still be helped', async () => {
  const game = await begin(), info = model().uiData!;
  // Each call lays its changes over the first answer, not over the previous call, so changes from
  // one call are gone in the next unless given again.
  const show = (more: object) => model().postUIInfo({ ...info, ...more });
  const sinfo = [step(10, 1), step(20, 0), step(30, 0)], binfo = [bonus(0, 'A'), bonus(1, 'B')];
  show({ sinfo, binfo, self_info: { ...info.self_info, step: 25 }, assists_times: 2, assists_max_times: 3 });
  const next = model().getShowStepRewardData!;
  // Step 10 is taken, so 20 is next, and 25 waves are enough for it.
  expect([next.step, model().checkCanGetReward(next), model().getNextStepRewardNeedStep]).toEqual([20, true, 9]);
  // A is inactive, so the bonus as a whole is too, though B is active; the text names both. Of 3
  // assists 2 are used, which leaves 1.
  expect([model().buffActStatus, model().buffDesc, model().surpHelpCount]).toEqual([0, 'A   B   ', 1]);
  // The sum of 15 is now below the 20 that the next reward needs.
  model().updateFightData({ curStep: 30, sumStep: 15 });
  expect([model().checkCanGetReward(next), model().getNextStepRewardNeedStep]).toEqual([false, -1]);
  show({ sinfo: sinfo.map((row) => ({ ...row, is_get: 1 })) });
  // Once each reward is taken, the last one stays on show.
  expect([model().getShowStepRewardData!.step, game.told]).toEqual([30, []]);
});

test('a line-up against the rule cannot start, neither here nor at the server', async () => {
  const game = await begin(), { rules = [], camp_desc } = model().uiData!;
  await array(game);
  game.tap('btnOneDown');
  // The first hero whose camp is not the one the rule names; plus one turns his index into his Id.
  const wrong = NOS.findIndex((no) => Conf.HeroData[no]!.Camp !== rules[0]!.Which) + 1;
  Vmgr.getView('ExpeditionArrayView')!.addById(wrong);
  game.tap('fight');
  await game.pass(1000);
  // The window itself stops the start: a message appears and no 1770 goes out.
  expect([game.told, game.sent(1770)]).toEqual([['符合上阵条件英雄不足'], []]);
  expect(game.text('labRule')).toContain(`${camp_desc} 0/2`);
  // Sent past the window, so that the server has to judge the line-up by itself.
  ExpeditionCtrl.ins().sendConfirmFight([{ hero_id: wrong, pos: 1 }]);
  await game.settle();
  // The refusal costs no attempt.
  expect([game.told.at(-1), own(game).used]).toEqual(['上阵英雄不符合条件', 0]);
});

test('wounds go from wave to wave until nobody stands; waves, place and goods follow, and two runs are all of a day', async () => {
  const game = await begin();
  await goOut(game);
  const view = Vmgr.getView('ExpeditionFightView')!, wounded: number[] = [];
  // Read from the battle's entities before the fight of a wave, so it shows what was carried over
  // from the one before.
  const isHurt = ({ info }: BaseEntity) => info._com._curHp < info.getAttribute(Attr.MaxHp);
  let waves = 0;
  // The window closes when the run is lost, which ends the loop. waves then counts the lost wave
  // too, so the waves won are one fewer.
  for (; Vmgr.getView('ExpeditionFightView'); waves++) {
    expect([view.round, model().curStep]).toEqual([waves + 1, waves + 1]);
    wounded.push(view.battle.entityMgr.getOneSide(false).filter(isHurt).length);
    await game.fight(60);
    await game.pass(200);
  }
  const { total, run } = own(game), stones = game.world.state.bag.items.find(({ ItemNo }) => ItemNo === 100005)?.Amount;
  expect(waves).toBeGreaterThan(4);
  // The first wave starts unhurt, and at least one later wave starts with wounds.
  expect([wounded[0], Math.max(...wounded) > 0]).toEqual([0, true]);
  // If the loop ran 6 times, 5 waves are counted and 10 stones are in the bag; the run itself is
  // gone from the record.
  expect([total, run, stones, game.front]).toEqual([waves - 1, undefined, 2 * (waves - 1), 'EndlessRewardView']);
  expect(game.text('lblTips')).toContain(`本次到达第${waves - 1}波，累计${waves - 1}波`);
  Vmgr.close('EndlessRewardView');
  // Sets the attempts to the day's limit without a second run.
  own(game).used = 2;
  await array(game);
  expect([game.told, model().sumStep]).toEqual([['今日的挑战次数已用完'], total]);
});

test('who is asked agrees after a minute; once he has his place, the next run is stronger', async () => {
  const game = await begin(), ctrl = ExpeditionCtrl.ins();
  let friend!: Assistant;
  // The observer must be there before the request; it keeps the first row of the answer as the
  // friend.
  model().observe(model().updateReqHelpData, ({ rinfo }) => ([friend] = rinfo));
  ctrl.sendHelpUI();
  await game.settle();
  ctrl.sendHelp(friend.uid);
  // Comes at once after the asking, so the friend has not agreed yet and the server refuses.
  ctrl.sendActive(friend.uid);
  await game.settle();
  // splice(0) checks the messages and empties them in one go.
  expect([game.told.splice(0), model().buffActStatus]).toEqual([['现在不能邀请'], 0]);
  // 61 seconds carry the server's clock past the minute that the friend needs.
  game.world.world.turnOn(61);
  ctrl.sendActive(friend.uid);
  await game.settle();
  expect([model().buffActStatus, model().buffDesc]).toEqual([1, '伤害+25%   ']);
  await goOut(game);
  // The active bonus reaches the battle as an extra skill.
  expect(Vmgr.getView('ExpeditionFightView')!.battle.extraSkills).toEqual([303]);
});

test('nobody is hired once all places are taken, and who is not listed reads so', async () => {
  const game = await begin(), ctrl = ExpeditionCtrl.ins(), diamonds = () => game.world.state.role.numbers.RealYuanBao!;
  // Two helpers in place and one who waits leave no place to hire for.
  Object.assign(own(game), { helpers: [10_000_001, 10_000_002], waiting: [10_000_003] });
  const before = diamonds();
  ctrl.sendHelpUI();
  ctrl.sendHelp(0);
  await game.settle();
  // The refused hire must not cost anything, so the diamonds are compared with the amount from
  // before.
  expect([model().npcHelpCnt, diamonds(), game.told]).toEqual([0, before, ['助阵位已满']]);
  await game.open('ThemeActivityView', 156, 1);
  expect(new Seen(Vmgr.getView('ThemeActivityView')!).text('labRank')).toBe('我的排名：未上榜');
});

test('without help he is asked first, then about the wave of yesterday; beside the question nothing happens', async () => {
  // Counts the requests for the choice of heroes, the sign that the questions were passed.
  const game = await begin(), arrays = () => game.sent(1769).length, press = async (button: number) => {
    Vmgr.getView('ConfirmWin')!.btns[button]!.raise('tap');
    await game.settle();
  };
  // Written before the page opens, so its first answer already holds the 30 waves.
  own(game).before = 30;
  await game.open('ThemeActivityView', 156, 1);
  const fight = async () => {
    new Seen(Vmgr.getView('ThemeActivityView')!).tap('btnFight');
    await game.settle();
  };
  await fight();
  expect(game.text('labText')).toBe('当前未激活伤害+25%   受伤-15%   持续回复   \n邀请助阵可激活加持助力挑战！');
  // Closing the question without choosing must not count as consent, so no request has gone out.
  await leave(game);
  expect([game.front, arrays()]).toEqual(['ThemeActivityView', 0]);
  await fight();
  await press(1);
  expect(game.front).toBe('ExpeditionPosView');
  await leave(game);
  // A helper in place makes the bonus active, so after the new answer only the question about the
  // waves remains.
  own(game).helpers = [10_000_001];
  ExpeditionCtrl.ins().sendUI();
  await game.settle();
  await fight();
  // The wave to start from is 30 - 10 = 20.
  expect(game.text('labText')).toBe('昨日挑战最高波数为30波，可直接跳到第20波开始挑战（跳过波数会计入奖励波数）');
  // Button 0 of this question sends nothing, unlike button 0 of the question before, which goes
  // on.
  await press(0);
  expect(arrays()).toBe(0);
  // Without earlier waves and with help in place neither question is left, and the tap leads
  // straight to the heroes.
  own(game).before = 0;
  ExpeditionCtrl.ins().sendUI();
  await game.settle();
  await fight();
  expect([game.front, arrays()]).toEqual(['ExpeditionArrayView', 1]);
});

test('the box shows what the day brings, gives it once after the first wave, and then says so', async () => {
  const game = await begin(), bags = () => game.world.state.bag.items.find(({ ItemNo }) => ItemNo === 10041)?.Amount ?? 0;
  await game.open('ThemeActivityView', 156, 1);
  // Holds on to the page itself, so the box can be tapped whatever window lies in front.
  const box = new Seen(Vmgr.getView('ThemeActivityView')!), tap = async () => {
    box.tap('btnBox');
    await game.settle();
  };
  await tap();
  expect(game.front).toBe('ExpeditionRewardPreview');
  await leave(game);
  // One wave as the day's best makes the box ready to be taken.
  own(game).best = 1;
  ExpeditionCtrl.ins().sendUI();
  await game.settle();
  const before = bags();
  // This tap is followed by another before the answer can arrive, so two claims may be on their
  // way; the reward must still come once.
  box.part('btnBox').raise('tap');
  await tap();
  // Windows that the reward has opened are closed one by one until the page is in front.
  while (game.front !== 'ThemeActivityView') await leave(game);
  game.told.length = 0;
  await tap();
  // One more in the bag after three taps, and the last tap is answered with a message.
  expect([bags() - before, game.told]).toEqual([1, ['今日奖励已领取']]);
});

test('each list of who helps whom works, and with the event its windows go', async () => {
  const game = await begin();
  for (const tab of [0, 1, 2]) expect((await tapAll(game, 'ExpeditionPosView', tab)).length).toBeGreaterThan(2);
  // Among the buttons tapped in the lists, at least one has agreed to help somebody.
  expect(own(game).helped.length).toBeGreaterThan(0);
  for (const end of ['event next', 'event end']) {
    // The first round has moved on to another event, so the expedition must be brought back before
    // its end can be tried.
    if (end === 'event end') await game.order('event next');
    await game.open('ThemeActivityView', 156, 1);
    await game.open('ExpeditionRankRewardView', 1);
    expect(game.part<any>('list').rows.length).toBe(4);
    await game.order(end);
    // The window goes both when another event follows and when none does.
    expect(Vmgr.getView('ExpeditionRankRewardView')).toBeUndefined();
  }
});

test('when the event ends, the place and what was not taken come by mail, once; the next expedition begins at nothing', async () => {
  const game = await begin();
  // With 70 waves and only step 10 taken, rewards are left over for the mail.
  Object.assign(own(game), { total: 70, taken: [10] });
  const letters = () => game.world.state.mail.letters.filter(({ title }) => title === '远征');
  const first = model().themeId;
  await game.order('event next');
  // The first order ends this expedition, the second brings the next one.
  await game.order('event next');
  const [letter, ...others] = letters(), goods = letter!.rewards.map(({ no, count }) => [no, count]);
  // No second letter may exist: place and leftover rewards share this one.
  expect([others, goods]).toEqual([[], [[10019, 2], [180016, 12], [10001, 3]]]);
  ExpeditionCtrl.ins().sendUI();
  await game.settle();
  // The theme id has moved by 2, one for each order, and the sum of waves starts again at 0.
  expect([model().themeId - first, model().sumStep, game.told]).toEqual([2, 0, []]);
});

test.each(['cut', 'restart'] as const)('the line is lost in a battle (%s): the run goes on, or ends with what was won', async (how) => {
  const game = await begin();
  await goOut(game);
  await game.fight(60);
  await game.pass(300);
  const view = Vmgr.getView('ExpeditionFightView')!, won = own(game).total;
  expect(view.round).toBe(2);
  // Runs frame by frame until the second battle is decided, so that the line breaks just as its
  // result is due.
  while (!view.battle.isFinish) await passFrame(60);
  game.world[how]();
  await game.pass(1000);
  game.world.lineIs = 'up';
  await game.pass(20_000);
  const now = Vmgr.getView('ExpeditionFightView')?.round, counted = own(game).total - won;
  // Whether the run goes on or ends, the lost line costs no further attempt.
  expect(own(game).used).toBe(1);
  // After a restart the server no longer knows the run: it ends with the waves already counted and
  // adds none.
  if (how === 'restart') expect([now, counted, game.front, own(game).run]).toEqual([undefined, 0, 'EndlessRewardView', undefined]);
  else {
    // Each victory counts once.
    expect(now).toBeGreaterThan(2);
    // The count was taken in round 2, so reaching round 5 means exactly 3 more victories.
    expect(counted).toBe(now! - 2);
  }
});

test.each([1770, 1771])('the server refuses a battle of the run (%d): what was won counts, and the next attempt can begin', async (question) => {
  const game = await begin();
  await goOut(game);
  await game.fight(60);
  await game.pass(300);
  // From here the server refuses this one kind of message, while the first wave has already been
  // won.
  game.world.player.visit!.troubles.set(question, 'no');
  await game.fight(60);
  await game.pass(2000);
  // The run is closed on both sides: the reward window stands in front and the record holds no
  // run.
  expect([game.front, Vmgr.getView('ExpeditionFightView'), own(game).run]).toEqual(['EndlessRewardView', undefined, undefined]);
  game.world.player.visit!.troubles.clear();
  await leave(game);
  game.told.length = 0;
  await goOut(game);
  // The refused run has used one attempt and the new one the second.
  expect([game.told, own(game).used, !!Vmgr.getView('ExpeditionFightView')]).toEqual([[], 2, true]);
});

test('the event ends while he chooses his heroes: he is told, and is not left with them', async () => {
  const game = await begin();
  await array(game);
  // The window with the heroes still stands open, so the client learns of the end only through its
  // next request.
  await game.order('event end');
  game.tap('fight');
  await game.pass(1000);
  expect([game.told, game.front]).toEqual([['活动已结束'], 'AirShipView']);
});

test('the event ends while he fights: he is told, nothing stays open, and what he has won comes by mail', async () => {
  const game = await begin();
  await goOut(game);
  await game.fight(60);
  await game.pass(300);
  await game.order('event end');
  await game.fight(60);
  await game.pass(2000);
  const [letter] = game.world.state.mail.letters.filter(({ title }) => title === '远征');
  // The battle under way is fought to its end, but the run does not go on, and the rewards arrive
  // in a letter.
  expect([game.told, Vmgr.getView('ExpeditionFightView'), letter?.rewards.length]).toEqual([['远征已经结束'], undefined, 4]);
});

test('a call in the chat brings a link, and after a minute somebody who has read it', async () => {
  const game = await begin();
  // The last argument is the sign that the tab for asking hands to the chat; it makes this message
  // a call for help.
  ChatCtrl.ins().sendMsg('求一位助阵！', ChatType.WORLD, 0, '求一位助阵！', 1);
  await game.settle();
  // The link carries the uid of the caller, which tells a reader whom he would help.
  expect(game.world.world.state.talk.world.map(({ chat_msg }) => chat_msg).join()).toContain(`H=godadventure:${game.world.state.role.numbers.Uid}|`);
  // The helper turns up only with time, so the clock moves before the list is requested.
  game.world.world.turnOn(61);
  ExpeditionCtrl.ins().sendActPos();
  await game.settle();
  expect(own(game).waiting.length).toBe(1);
});

test('players help each other: one asks, the other agrees, and finds him among those who wait', async () => {
  const game = await begin(), { world } = game.world, other = world.player('friend'), me = game.world.state.role.numbers.Uid!, uid = 4711;
  // The second player needs both entries: the account leads from the uid to him, and his role must
  // carry the same uid.
  world.state.accounts[uid] = 'friend';
  other.state.role.numbers.Uid = uid;
  game.world.state.friends.list = [uid];
  ExpeditionCtrl.ins().sendHelp(uid);
  await game.settle();
  const theirs = other.state.events[1]!.own[TAB] as Record<string, any>;
  expect([theirs.asking, game.told]).toEqual([[me], []]);
  // Somebody already waits there, which shows that the new helper is added and does not replace
  // him.
  theirs.waiting.push(1);
  // Agreeing twice must add one entry only; the second time brings a message instead.
  for (let i = 0; i < 2; i++) {
    ExpeditionCtrl.ins().sendAggreHelp(uid);
    await game.settle();
  }
  expect([theirs.waiting, own(game).helped]).toEqual([[1, me], [uid]]);
  expect(game.told).toEqual(['已为对方助阵', '今日已为对方助阵']);
});

test('a battle goes on behind the page, which leads back to it', async () => {
  const game = await begin();
  await goOut(game);
  const view = Vmgr.getView('ExpeditionFightView')!;
  await game.open('ThemeActivityView', 156, 1);
  FightModel.ins().cutOutFight();
  await game.fight(60);
  await game.pass(300);
  // The battle behind the page has won its wave and gone on to round 2 by itself, without sending
  // 1772.
  expect([view.isCutOut, view.round, game.sent(1772)]).toEqual([true, 2, []]);
  new Seen(Vmgr.getView('ThemeActivityView')!).tap('btnFight');
  await game.settle();
  // Still a single request for the choice of heroes: the tap has returned to the old battle and
  // begun no new one.
  expect([game.front, view.isCutOut, game.sent(1769).length]).toEqual(['ExpeditionFightView', false, 1]);
});

test('whatever is tapped on the page, the player comes back to it', async () => {
  // Strong heroes, unlike the default of the other tests.
  const game = await begin(200, 12);
  // 70 waves make chests ready to be tapped, and one who waits gives the window of helpers
  // something to show.
  Object.assign(own(game), { total: 70, waiting: [10_000_005] });
  const buttons = ['btnFight', 'btnBox', 'btnPos', 'grpRank', 'btnReward', 'btnHelp'];
  expect(await tapAll(game, 'ThemeActivityView', 156, 1, true)).toEqual(expect.arrayContaining(buttons));
  // At least one of the taps has claimed a chest.
  expect(own(game).taken.length).toBeGreaterThan(0);
});
