/*
 * Plays the game through the test kit and checks that lessons and hints point at the right thing
 * at the right time. A test starts a game with chosen lessons still to learn, lets time pass, and
 * then looks at three places: the models, the open windows and the state of the played world.
 * Touches go in at the middle of the ring, so a step moves on only if the real button lies under
 * it. The models and windows are singletons reached through ins() and Vmgr, so games have to run
 * one after the other.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { isAtHome, leave } from '../../../tests/kit/tapAll';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightModel } from '../../battle/flow/FightModel';
import { stage, touches } from '../../engine';
import { layers } from '../../framework/view/layers';
import { Vmgr } from '../../framework/view/ViewMgr';
import { HeroModel } from '../../hero/HeroModel';
import { ActivateModel } from '../../gate/ActivateModel';
import { findPart } from './findPart';
import { GuideConfigsHelp } from './GuideConfigsHelp';
import { GuideCtrl } from './GuideCtrl';
import { GuideModel } from './GuideModel';

// The layers belong to the module and not to a game, so what one battle leaves there would still
// hang in the next test.
afterEach(() => {
  layers.LAYER_FIGHT.clear();
});

/**
 * `more` is spread last: a `guide` in it would replace the whole entry, `left` included.
 */
const learns = (left: number[], more: object = {}) => play({ guide: { isNew: false, left }, ...more });
const won = (count: number) => ({ campaign: { won: count, last: 0, taken: [] } });
/**
 * The lesson and its step; both are undefined when no lesson runs.
 */
const now = () => [GuideModel.ins().currentId, GuideModel.ins().stepConfId];

/** Where the finger points; nothing while there is none. */
function finger() {
  const view = Vmgr.getView('GuideView');
  // Both have to be asked: for its first second without a target the view may stay visible while
  // the ring is hidden already.
  if (!view?.visible || !view.ui.imgRing.visible) return undefined;
  const { x, y, width, height } = view.ui.imgRing;
  // The ring lies in the coordinates of its view, a touch in those of the stage. A ring at x 100
  // with width 60 is touched at 130.
  return view.toStage(x + width / 2, y + height / 2);
}

async function touch(game: Game, x: number, y: number) {
  // Down and up at one point make a tap. The guide answers it only in the next frame, so the game
  // has to settle before anything is checked.
  touches.down(0, x, y);
  touches.up(0, x, y);
  await game.settle();
}

/** Goes where the finger leads, and answers the steps. Other windows that come meanwhile are closed. */
async function follow(game: Game, steps = Infinity): Promise<number[]> {
  const way: number[] = [];
  // The 60 rounds end a lesson that cannot go on; without them a stuck step would hang the test
  // instead of failing it.
  for (let i = 0; i < 60 && GuideModel.ins().currentId && way.length < steps; i++) {
    if (game.front === 'CharpterFightView') await game.fight(240);
    // The guide looks for its part every 100 ms, so half a second gives it several tries in a
    // window that has just opened.
    await game.pass(500);
    const at = finger();
    // The id is noted before the touch, because the touch moves the model on. A step that is
    // answered twice stands here twice, as 20035 does in the first test.
    if (at) way.push(GuideModel.ins().stepConfId!);
    if (at) await touch(game, at.x, at.y);
    else if (/Pop|HookReward/.test(game.front)) await touch(game, 360, 1275);
  }
  return way;
}

test('a finger leads a new player through his first battles, to stronger heroes and to the hook', async () => {
  // Strong ones win soon.
  const list = [1001, 1004, 1015, 1009, 1008].map((HeroNo, i) => ({ Id: i + 1, HeroNo, Grade: 31, Rare: 4, LockType: 2, ShowItemRed: 1 }));
  // Hero 1 is left out of the lineup, so that the lesson has somebody to add: four stand there
  // now, five at the end.
  const game = await learns([1001, 1051, 1101, 1201], {
    heroes: { list, lastId: 5 }, lineup: { owarlist: [2, 3, 4, 5].map((id) => ({ hero_id: id, pos: id })) },
    role: { numbers: { Cash: 1e6, HeroExp: 1e6 } },
  });
  const way = await follow(game);
  const { campaign, heroes, lineup, guide } = game.world.state;
  expect(way).toEqual([
    ...[20001, 20002, 20004, 20005], ...[20003, 20012, 20013], ...[20008, 20009, 20010, 20035, 20035, 20011, 20143, 20014, 20015],
    ...[20028, 20029, 20030],
  ]);
  // The first hero began at Grade 31, so more than 32 means that he was raised by more than one.
  expect([campaign.won, lineup.owarlist.length, heroes.list[0]!.Grade > 32, game.front]).toEqual([3, 5, true, 'HookRewardView']);
  // What ends with a battle is told at the next login.
  expect(guide.left).toEqual([1051, 1101]);
});

test('the battle of a lesson has to end before the lesson does: who leaves it comes back to that', async () => {
  const game = await learns([1101, 1201], { ...won(2), role: { numbers: { Cash: 1e6, HeroExp: 1e6 } } });
  // Nine touches lead into the battle and stop there; 1101 has to be still in `left`, since
  // nothing has been won yet.
  await follow(game, 9);
  expect([game.front, game.world.state.guide.left]).toEqual(['CharpterFightView', [1101, 1201]]);
});

test('who only follows the finger wins the first chapter with its lord, while his heroes fight behind the screen', async () => {
  const lineup = { owarlist: [2, 3, 4, 5].map((id) => ({ hero_id: id, pos: id })) };
  const game = await learns([1001, 1051, 1101, 1201, 1301, 1601, 2101, 3901], { lineup });
  // Both are taken once and read after the play, so the world has to change these objects in
  // place.
  const { campaign, guide } = game.world.state, fell = vi.fn();
  FightModel.ins().onEv('EVENT_IDLE_SHOW_AWARD', fell, game);
  // One round does one thing: it follows the lessons, then goes one window further towards the
  // next battle. 80 rounds are the limit if he stops winning.
  for (let i = 0; i < 80 && campaign.won < 10; i++) {
    await follow(game);
    if (game.front === 'BattleView') await game.pass(4000);
    // The front is asked again, because a lesson may have led elsewhere in the four seconds
    // before.
    if (game.front === 'BattleView') game.tap('btnFight');
    else if (game.front === 'ArrayView') game.tap('fight');
    else if (isAtHome()) await game.open('BattleView');
    else await leave(game);
    await game.pass(500);
  }
  // The last lesson is for who has lost.
  expect([campaign.won, guide.left, fell.mock.calls.length > 4]).toEqual([10, expect.arrayContaining([3901]), true]);
});

test('nothing else takes a touch, and the finger comes and goes with its window', async () => {
  const game = await learns([1001]);
  await game.pass(500);
  const { x, y } = finger()!;
  // Both points lie beside the ring, where the dark plates take the touch.
  expect([stage.pick(100, 700), stage.pick(60, 1200)].every((hit) => Vmgr.getView('GuideView')!.holds(hit))).toBe(true);
  // In the middle of the ring the touch has to pass the guide and reach the button below.
  expect(Vmgr.getView('GuideView')!.holds(stage.pick(x, y))).toBe(false);
  await follow(game, 1);
  await game.pass(500);
  expect([game.front, !!finger()]).toEqual(['BattleView', true]);
  await game.open('FastHookView');
  await game.pass(500);
  // Only the finger goes while another window is in front; the lesson keeps its step, and so it
  // can come back to it.
  expect([now(), finger()]).toEqual([[1001, 20002], undefined]);
  game.tap('btnClose');
  await game.pass(500);
  expect([now(), !!finger()]).toEqual([[1001, 20002], true]);
});

test('a lesson about a far place of the city scrolls no further than the city goes', async () => {
  const game = await learns([2101], { ...won(8), role: { numbers: { Grade: 10 } } });
  await game.pass(500);
  await game.pass(3000);
  const { scrollX, view, width } = Vmgr.getView('AirShipView')!.ui.allScroller;
  // Centring the part would scroll past the end, so the clamp in bringIntoSight decides. With a
  // content of 2000 and a width of 720 it stops at 1280.
  expect([!!finger(), scrollX]).toEqual([true, view!.contentWidth - width]);
});

test('who watches a battle is not led away from it: what has opened meanwhile is shown afterwards', async () => {
  const game = await learns([1601, 2101], { ...won(6), role: { numbers: { Grade: 8 } } });
  await game.open('BattleView');
  game.tap('btnFight');
  await game.pass(500);
  game.tap('fight');
  await game.pass(3000);
  // The model has begun the new lesson already, but its finger stays away while the battle is in
  // front.
  expect([game.front, now(), !!finger()]).toEqual(['CharpterFightView', [2101, 20075], false]);
  await game.fight(60);
  await game.pass(3000);
  game.tap('okBtn');
  await game.pass(1000);
  expect([game.front, !!finger()]).toEqual(['BattleView', true]);
});

test('an offer that had to wait does not come into a lesson when the new level is closed', async () => {
  const game = await learns([1001]), model = ActivateModel.ins();
  // False means that the offer may not open now; it is tried again when the window of the new
  // level closes.
  expect(model.openPriorityCheck('ActFirstPayMainView', [])).toBe(false);
  // Hiding the guide does not end the lesson: 1001 is still current, so closing the level window
  // must not bring the offer yet.
  GuideModel.ins().hide();
  model.closePriorityCheck('ActivateLevelUpPopView');
  await game.settle();
  expect(game.front).toBe('AirShipView');
  // Now the lesson is really over, and the same call as before lets the offer in.
  GuideCtrl.ins().overGuideAndNext(1001);
  await game.settle();
  model.closePriorityCheck('ActivateLevelUpPopView');
  await game.settle();
  expect(game.front).toBe('ActFirstPayMainView');
});

test('who comes back goes on at a step that makes sense, and learns nothing twice', async () => {
  const game = await learns([1001, 1051, 1101, 1201], won(2));
  await game.pass(500);
  // The first two are done, and the result is gone on which the third one began.
  expect([now(), game.world.state.guide.left]).toEqual([[1101, 20143], [1101, 1201]]);
  // Three steps into the lesson the line is cut. After the return it has to begin again at 20143,
  // not at the step where he was.
  await follow(game, 3);
  game.world.cut();
  game.world.lineIs = 'up';
  await game.pass(8000);
  expect([game.front, now(), !!finger()]).toEqual(['AirShipView', [1101, 20143], true]);
  // Message 516 reports a lesson as learnt. A lesson that was broken off must not send it.
  expect(game.sent(516)).toEqual([]);
});

test('who has spent all on new levels before he comes back is not told to pay for more', async () => {
  const game = await learns([1101], { ...won(2), role: { numbers: { Cash: 0, HeroExp: 0 } } });
  // The entries are worked out in order, so `told` is read after the walk. Step 20035, which the
  // first test meets between 20010 and 20011, is left out here.
  expect([await follow(game, 5), game.told]).toEqual([[20143, 20009, 20010, 20011, 20143], []]);
});

test('a lesson with a step that is not written lets the player go, and the next one comes', async () => {
  const said = vi.spyOn(console, 'error').mockImplementation(() => {});
  const game = await learns([1201, 2101]);
  // Lesson 1201 gets the step that is not written, 2101 one that can be shown.
  vi.spyOn(GuideConfigsHelp, 'getGroupCnf').mockImplementation((group) => (group === 1201 ? { Group: [1] } : { Group: [20009] }));
  // What began at the login used the real groups; it has to be dropped before the replaced ones
  // are triggered.
  GuideModel.ins().reset();
  GuideCtrl.ins().guidelineTrigger({ list: [2101, 1201] });
  await game.pass(500);
  // One error is said, and the broken lesson is not reported as learnt.
  expect([now(), !!finger(), said.mock.calls.length, game.sent(516)]).toEqual([[2101, 20009], true, 1, []]);
});

test('left alone, the player is pointed to the campaign once; a touch begins the wait anew', async () => {
  const game = await learns([5001]), { guideFightTime: wait } = GuideConfigsHelp.commonCnf, hint = () => Vmgr.getView('GuideView1');
  await game.pass(wait - 3000);
  await touch(game, 360, 700);
  // Were the wait 20 seconds, 17 would pass before the touch and 10 after it: 27 in all, but only
  // 10 of rest. Without the new beginning the hint would be there by now.
  await game.pass(wait / 2);
  expect(hint()).toBeUndefined();
  await game.pass(1.5 * wait);
  // The lesson leaves `left` as soon as its hint is shown, before anybody has followed it.
  expect([hint()?.currStepId, game.world.state.guide.left]).toEqual([20149, []]);
  game.tap('btnCampaign');
  await game.settle();
  expect([game.front, hint()]).toEqual(['BattleView', undefined]);
});

test('once he has been pointed to the campaign, only a beginner is pointed there again', async () => {
  const { guideFightTime: wait } = GuideConfigsHelp.commonCnf;
  const isPointedAgain = async (level: number) => {
    const game = await learns([5001], won(level));
    await game.pass(2 * wait);
    // The first rest has used up 5001. This touch beside the hint closes it, so that a view found
    // later must be a new one.
    await touch(game, 360, 700);
    await game.pass(2 * wait);
    return !!Vmgr.getView('GuideView1');
  };
  // The second game starts only when the first has been answered, as both share the same windows.
  expect([await isPointedAgain(5), await isPointedAgain(12)]).toEqual([true, false]);
});

test('who has learnt all that he can now is free, and is pointed on when he rests', async () => {
  const game = await learns(Object.keys(GuideConfigsHelp.getGroupCnfsMap()).map(Number), won(12));
  await game.pass(2 * GuideConfigsHelp.commonCnf.guideFightTime);
  expect([now(), Vmgr.getView('GuideView1')?.currStepId]).toEqual([[undefined, undefined], 20149]);
});

test('a hint that is kept is reported when its last step is done', async () => {
  const game = await learns([5001]);
  vi.spyOn(GuideConfigsHelp, 'getGroupCnf').mockReturnValue({ Group: [20149, 20002] });
  GuideCtrl.ins().showUnForceGuide(5001, true, true);
  for (const button of ['btnCampaign', 'btnFight']) {
    await game.pass(500);
    // Checked before each tap: the second round proves that the first of the two steps alone
    // reports nothing.
    expect(game.sent(516)).toEqual([]);
    game.tap(button);
  }
  await game.pass(500);
  expect(game.sent(516)).toEqual([{ id: 5001 }]);
});

test('a lesson whose function is closed ends unseen, and is reported once', async () => {
  const game = await learns([]), ctrl = GuideCtrl.ins();
  ctrl.guidelineTrigger({ list: [2101] });
  await game.pass(500);
  // The lesson is over already; neither finishing it again nor a second trigger may send another
  // report.
  ctrl.guidelineFinish(2101);
  ctrl.guidelineTrigger({ list: [2101] });
  await game.pass(500);
  expect([now(), finger(), game.sent(516)]).toEqual([[undefined, undefined], undefined, [{ id: 2101 }]]);
});

test('the server offers to leave out everything, also what would be learnt later', async () => {
  const game = await learns([1001, 1051, 2901]);
  game.world.player.push(2664, {});
  await game.settle();
  game.tap('btnJump');
  await game.settle();
  // 2901 had not begun, and yet it has to be gone from `left` as well.
  expect([game.front, now()[0], game.world.state.guide.left]).toEqual(['AirShipView', undefined, []]);
});

test('each step finds what it points at in its window', async () => {
  const game = await play({ role: { numbers: { Grade: 30 } }, relic: { guards: 3 }, ...won(22) });
  const steps = Object.values(GuideConfigsHelp.getStepCnfsMap()).filter(({ button }) => button), missing: unknown[] = [];
  // One that names no window belongs to any battle.
  const windowOf = ({ openView, sence }: (typeof steps)[number]) => openView ?? (sence ? 'AirShipView' : 'CharpterFightView');
  // Has to be called while the window is open, because findPart finds nothing in a closed one.
  const look = (view: string) => {
    for (const step of steps) if (windowOf(step) === view && !findPart(step)) missing.push([step.id, view, step.button]);
    looked.push(view);
  };
  // look() uses this list though it is declared above it; that works because the first call comes
  // later.
  const looked: string[] = [];
  await game.pass(3000);
  look('AirShipView');
  for (const window of ['BattleView', 'FastHookView', 'HeroView', 'TowerView'] as const) {
    await game.open(window);
    look(window);
  }
  await game.open('RelicTowerView');
  await game.settle();
  look('RelicTowerView');
  Vmgr.close('RelicTowerView');
  await game.open('RewardTaskView');
  look('RewardTaskView');
  game.tap('btnDispatch');
  await game.settle();
  look('RewardTaskDetailView');
  // The windows opened for a look are closed again, so that they do not lie over those that
  // follow.
  Vmgr.close('RewardTaskDetailView');
  Vmgr.close('RewardTaskView');
  await game.open('HeroFrameView', 0, undefined, undefined, HeroModel.ins().heroes[0]);
  look('HeroFrameView');
  await game.open('ActivateLevelUpPopView', { grade: 2, rinfo: [] });
  look('ActivateLevelUpPopView');
  await game.open('BattleView');
  FightCtrl.ins().openFight(1);
  await game.settle();
  look('ArrayView');
  game.tap('fight');
  await game.pass(500);
  look('CharpterFightView');
  await game.fight(240);
  await game.pass(2000);
  look('BaseFightResult');
  expect(missing).toEqual([]);
  // A window that was never visited would hide its missing buttons, so each one that a step names
  // in `openView` must have been looked at.
  expect(steps.filter(({ openView }) => openView && !looked.includes(openView))).toEqual([]);
});

test('the bounty board is found, and the first heroes go out; who did that by himself needs no lesson', async () => {
  const grown = { role: { numbers: { Grade: 16 } } }, game = await learns([2901], grown);
  // The walk has to end before the messages are read. One hero goes out, whichever it is.
  expect([await follow(game), game.sent(150)]).toEqual([[20292, 20293, 20294], [{ id: 40004, heroes: [expect.any(Number)] }]]);
  expect(game.world.state.guide.left).toEqual([]);
  // Here the board has an entry that is already under way, so opening the window is enough to end
  // the lesson without a finger.
  const other = await learns([2901], { ...grown, bounty: { board: [{ id: 40004, reward: { tagtype: 'cash', count: 1 }, end: 9e9 }] } });
  await other.open('RewardTaskView');
  expect([now()[0], other.world.state.guide.left]).toEqual([undefined, []]);
});

test('after a defeat hints lead to the hook and to the heroes; a window over them hides the finger', async () => {
  const game = await learns([3901], won(4)), ring = () => !!Vmgr.getView('GuideView1')?.ui.imgRing.visible;
  game.world.world.turnOn(3600);
  await game.pass(1000);
  await game.open('BattleView');
  // Called directly, in place of a battle that is really lost.
  GuideCtrl.ins().battleEndUpgradeGuide();
  await game.pass(500);
  expect([GuideModel.ins().currentUId, Vmgr.getView('GuideView1')?.currStepId, ring()]).toEqual([3901, 20135, true]);
  game.tap('btnHook');
  await game.pass(500);
  expect([game.front, Vmgr.getView('GuideView1')?.currStepId, ring()]).toEqual(['FastHookView', 20136, true]);
  game.tap('btnHookGet');
  await game.pass(500);
  // The hint has moved on to its next step, but the reward window is in front. The view stays,
  // since it gives up only after 20 seconds without a target.
  expect([game.front, Vmgr.getView('GuideView1')?.currStepId, ring()]).toEqual(['HookRewardView', 20139, false]);
});

test('a button is said to be missing where its window stands open without it, not while that is still to come', async () => {
  const said = vi.spyOn(console, 'error').mockImplementation(() => {}), game = await learns([1001]);
  // The calls add up over both rounds, so the silent case has to come first. BagView is not open
  // and its time is not counted; the bar is open and lacks the button.
  for (const [sence, calls] of [['BagView', []], ['MainBottomNavBar', [[expect.any(String), 20001, 'btnNowhere']]]] as const) {
    // The copy leaves the table as it is, and being a new object it counts as another step.
    Vmgr.getView('GuideView')!.open({ ...GuideConfigsHelp.getStepCnfsMap()[20001]!, sence, button: 'btnNowhere' });
    // An open window is given 10 seconds, counted in searches of 100 ms that can come a little
    // late; 15 are enough. The error comes once, at exactly 10000.
    await game.pass(15_000);
    expect(said.mock.calls).toEqual(calls);
  }
  said.mockRestore();
});
