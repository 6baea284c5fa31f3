/*
 * Plays the festival pages in a test game: openFestival brings up the page of a kind, taps go to
 * its parts, and game.settle lets the answers arrive before anything is checked. The checks
 * compare what was sent, what the server's state holds and what the page shows. The tab of a kind
 * is kind * 10 + 1, so ownOf(game, 1461) is the state of kind 146.
 */
import { expect, test } from 'vitest';
import { eventPage, openFestival, ownOf } from '../../../tests/kit/festival';
import type { Game } from '../../../tests/kit/play';
import { passFrame } from '../../../tests/kit/start';
import { touches } from '../../engine';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { WinPushMgr } from '../../framework/view/WinPushMgr';
import { Func } from '../../gate/Func';
import { iconsIn } from '../../main/icons/fillIcons';
import { ThemeActivityModel } from '../theme/ThemeActivityModel';
import { eYearSignShareStu } from './eYearSignShareStu';

const states = () => eventPage().part<any>('list').rows.items.map(({ status }: { status: number }) => status);

async function tap(game: Game, button: string) {
  eventPage().tap(button);
  await game.settle();
}

test('each tap lights one lamp; who has none left is led to his tasks', async () => {
  const game = await openFestival(146, { lit: 5, held: 2 });
  // Ten taps without waiting in between may send only one request: 5 lit lamps become 6, and of 2
  // held 1 is left.
  for (let i = 0; i < 10; i++) eventPage().part('btnLight').raise('tap');
  await game.settle();
  expect([game.sent(1590).length, eventPage().text('labCount'), eventPage().text('labHeld')]).toEqual([1, '已点亮 6/30 盏', '手中彩灯 1 盏']);
  // The second tap comes before the first is answered; the chest is still taken once, and its 20
  // pieces are paid once.
  eventPage().part<any>('chests').at(1).raise('tap');
  eventPage().part<any>('chests').at(1).raise('tap');
  await game.settle();
  expect([ownOf(game, 1461).taken, game.held(100005)]).toEqual([[1], 20]);
  Vclose('RewardView');
  await game.settle();
  await tap(game, 'btnLight');
  await tap(game, 'btnTasks');
  expect(game.front).not.toBe('ThemeActivityView');
});

test('who leaves the land during his labour has its reward once, and sees it when he comes back', async () => {
  const game = await openFestival(160, { lands: [3, 0, 0, 0, 0, 0, 0, 0, 0] });
  // The answer to 1851 is held back, so that the page can be left while the labour is still under
  // way.
  await game.order('late 600 1851');
  eventPage().tap('btnWork');
  await game.open('ThemeActivityView', 146, 1);
  // The reward is already owned here, but its window must not open over the page of another kind.
  expect([game.held(10019), Vmgr.getView('RewardView')]).toEqual([1, undefined]);
  await game.open('ThemeActivityView', 160, 1);
  // Coming back opens the window, and the amount stays 1: the reward is shown later, not given
  // again.
  expect([!!Vmgr.getView('RewardView'), game.held(10019), eventPage().text('labLeft')]).toEqual([true, 1, '今天还能劳作 2 次']);
});

// Each row has the kind, the number of its request, the button that sends it, and the field of the
// server's state that counts it.
test.each([
  [146, 1590, 'btnLight', 'lit'], [160, 1851, 'btnWork', 'used'],
])('after a line that dropped in the middle the page of %i goes on where the server stands', async (kind, question, button, done) => {
  const game = await openFestival(kind);
  await game.order(`late 600 ${question}`);
  eventPage().tap(button);
  // Ten frames of 16 make 160, well below the delay of 600: the line is cut after the request has
  // gone out and before its answer is back.
  for (let i = 0; i < 10; i++) await passFrame(16);
  game.world.cut();
  game.world.lineIs = 'up';
  await game.pass(20_000);
  Vclose('YearSignShareView');
  await game.open('ThemeActivityView', kind, 1);
  await tap(game, button);
  // Both requests count on the server, though the first answer was lost, and the button works
  // again after the reconnect instead of waiting for that answer.
  expect([game.sent(question).length, ownOf(game, kind * 10 + 1)[done]]).toEqual([2, 2]);
});

test('a wish hangs red on the tree, and can be taken back; a task tells what it wants and leads there, also when it is done', async () => {
  const game = await openFestival(134);
  const cards = () => eventPage().part<any>('grpCards');
  // Of two cards tapped at once only the first makes a wish. Cards count from 0 and wishes from 1,
  // so card 2 sends index 3.
  cards().at(2).raise('tap');
  cards().at(3).raise('tap');
  await game.settle();
  expect([game.sent(1430).map(({ index }) => index), cards().at(2).data.state, game.told]).toEqual([[3], 'made', ['许愿成功']]);
  await tap(game, 'btnAgain');
  expect(cards().at(2).data.state).toBe('bare');
  eventPage().row('list', 0).tap();
  await game.settle();
  expect([game.front, game.text('lblDesc')]).toEqual(['VowTaskDescView', '今天赢得5场战斗']);
  Vclose('VowTaskDescView');
  // Opened by hand with 5 of 5 done, to see that the button still leads on when nothing is left to
  // do.
  await game.open('VowTaskDescView', { Desc: '', CurProgress: 5, MaxProgress: 5, Rewards: [], JumpToView: Func.TASKS });
  game.tap('btnJump');
  await game.settle();
  expect([Vmgr.getView('VowTaskDescView'), game.front]).toEqual([undefined, 'BasicTaskView']);
});

test('what was wished yesterday is golden, and comes with one tap', async () => {
  const game = await openFestival(134, { granted: [5, 5, 1] });
  // Wish 5 is card 4. The card and the button both ask for the reward, yet one request goes out;
  // wish 5 was granted twice and gives 2 of 10019, wish 1 gives the 20 of 100005.
  eventPage().part<any>('grpCards').at(4).raise('tap');
  eventPage().part('btnTake').raise('tap');
  await game.settle();
  expect([game.sent(4730).length, game.held(10019), game.held(100005), game.front]).toEqual([1, 2, 20, 'RewardView']);
});

test('a day of spring is signed by a tap; a missed one costs diamonds, and asks first', async () => {
  const game = await openFestival(155, {}, 3);
  // 1 is a day that can be signed, -1 one that was missed, 0 one that lies ahead; a signed day
  // becomes 2.
  expect(states().slice(0, 4)).toEqual([1, -1, 1, 0]);
  eventPage().row('list', 2).tap();
  await game.settle();
  expect([game.sent(1673), states()[2]]).toEqual([[{ themeact_no: 2, tab_no: 1551, day_no: 3 }], 2]);
  Vclose('RewardView');
  await game.settle();
  eventPage().row('list', 1).tap();
  await game.settle();
  // A tap on the missed day brings up the question about the price first.
  expect(game.front).toBe('ConfirmBuyUseMonWin1');
});

test('petals fall before a day is signed: a finger ends them, quick taps sign it once, and who leaves meanwhile signs it later', async () => {
  // With skeletons on, the petals really play, and signing has to wait for them.
  const game = await openFestival(155, {}, 1, {}, { skeletons: true });
  eventPage().row('list', 0).tap();
  await game.open('ThemeActivityView', 146, 1);
  await game.pass(3000);
  // Leaving the page breaks off the petals, so even 3 seconds later no day has been signed.
  expect(game.sent(1673)).toHaveLength(0);
  await game.open('ThemeActivityView', 155, 1);
  // Three taps start the petals, the finger put down afterwards ends them, and one request is all
  // that follows.
  for (let i = 0; i < 3; i++) eventPage().row('list', 0).visual.raise('tap');
  touches.down(0, 360, 700);
  await game.settle();
  expect([game.sent(1673).length, states()[0]]).toEqual([1, 2]);
});

test('of days ahead only the first counts down', async () => {
  await openFestival(155);
  // On the first day row 0 is today, so the countdown belongs to row 1 alone; rows 2 and 3 lie
  // ahead too but show none.
  const counting = [0, 1, 2, 3].filter((i) => eventPage().row('list', i).shows('labTime'));
  expect(counting).toEqual([1]);
});

test('seven days wait for the player, and none is missed', async () => {
  const game = await openFestival(135, {}, 4);
  // The event is at day 4, yet just two days are open and none reads -1.
  expect(states()).toEqual([1, 1, 0, 0, 0, 0, 0]);
  eventPage().row('list', 1).tap();
  // The second tap must not take the day again: taken holds 2 a single time.
  eventPage().row('list', 1).tap();
  await game.settle();
  expect([ownOf(game, 1351).taken, states().slice(0, 3)]).toEqual([[2], [1, 2, 0]]);
});

test('who tells others of the days gets something more, once a day', async () => {
  const game = await openFestival(180);
  await tap(game, 'btnShare');
  Vmgr.getView('ConfirmWin')!.btns[1]!.raise('tap');
  await game.settle();
  // No day is signed yet, hence the 0 in the message. Sharing only makes the reward ready
  // (CanGet); the next tap on the same button takes it.
  expect([game.sent(70)[0].chat_msg, ThemeActivityModel.ins().signShareMainInfo?.share_state]).toEqual(
    ['我在「同乐签到」签到0天了，一起来吧！', eYearSignShareStu.CanGet]);
  await tap(game, 'btnShare');
  expect([game.held(10009), ThemeActivityModel.ins().signShareMainInfo?.share_state]).toEqual([1, eYearSignShareStu.Got]);
});

test('the days show themselves to who comes in, where the server wants it; no other window does', async () => {
  const game = await openFestival(180), model = ThemeActivityModel.ins();
  Vclose('ThemeActivityView');
  await game.settle();
  const say = async (ClassName: string) => {
    // Puts another window name into the tab's config and then lets the main info arrive with
    // show_box 1, the sign that the server wants the window shown.
    model.upThemeViewCfg({ klist: [{ Kind: 180, ilist: [{ ...model.getThemeActivityViewByType(180, 1)!, ClassName }] }] });
    model.postSignMainBack({ ...model.signShareMainInfo!, show_box: 1 });
    await game.settle();
    return game.front;
  };
  WinPushMgr.enterGame();
  // A name from the config is not enough to open a window: these two leave AirShipView in front.
  expect(await say('WizardView')).toBe('AirShipView');
  expect(await say('CapsuleHelpView')).toBe('AirShipView');
  expect(await say('YearSignShareView')).toBe('YearSignShareView');
  game.row('list', 0).tap();
  await game.settle();
  // A day can be signed from the window as well, while the event's own view is closed.
  expect(game.sent(2560)).toHaveLength(1);
});

test('days without a tab have an icon of their own', async () => {
  // NoShow 1 takes the tab away from the event's view; the icon with id 112 has to appear in its
  // place and lead to the same days.
  const game = await openFestival(180), model = ThemeActivityModel.ins(), row = { ...model.getThemeActivityViewByType(180, 1)!, NoShow: 1 };
  const icon = () => iconsIn(Vmgr.getView('MainUIView')!.ui.uiIcons.ui.groupTopBtn).find(({ data, isShown }) => data.id === 112 && isShown);
  Vclose('ThemeActivityView');
  await game.settle();
  expect(icon()).toBeUndefined();
  model.upThemeViewCfg({ klist: [{ Kind: 180, ilist: [row] }] });
  await game.settle();
  icon()!.raise('tap');
  await game.settle();
  expect(game.row('list', 0).text('labDay')).toBe('第1天');
});
