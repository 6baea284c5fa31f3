/*
 * Tests which icons the main screen shows, where they stand and how they answer a tap, in a played
 * game at level 10. Some tests go through the view and its groups, others ask CommonIconsHelp
 * directly with rows made for the purpose. Where every icon is wanted, getIconIsOpen is replaced
 * for a while and then restored. A test that starts a second game must fetch the view again, since
 * the one from beforeEach belongs to the first.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { pretend } from '../../framework/event/features';
import { AppVars } from '../../framework/util/AppVars';
import { Vmgr } from '../../framework/view/ViewMgr';
import { GameSceneModel } from '../../role/GameSceneModel';
import { CommonIconsHelp, type IconRow } from './CommonIconsHelp';
import { iconsIn } from './fillIcons';
import type { MainUIView } from './MainUIView';

let game: Game;
let view: MainUIView;
beforeEach(async () => {
  game = await play({ role: { numbers: { Grade: 10 } } });
  view = Vmgr.getView('MainUIView')!;
});

const icons = (group: 'groupTopBtn' | 'groupBottomBtn') => view.ui.uiIcons.ui[group];

test('the mask of the window in front says which icons show', () => {
  const shown = (mask: number) => {
    view.setGroupVisable(mask);
    return [view.ui.uiIcons.visible, icons('groupTopBtn').visible, icons('groupBottomBtn').visible];
  };
  // 11 is 8 + 2 + 1 and shows everything; 27 adds 16, which hides the lower group. 9 lacks the 2,
  // so the whole set is hidden though both groups stay visible in themselves. 48 is 16 + 32 and
  // hides all three.
  expect([11, 27, 9, 48].map(shown)).toEqual([[true, true, true], [true, true, false], [false, true, true], [false, false, false]]);
});

test.each([
  [1, '任务 邮件', ''],
  [3, '任务 邮件', '签到 登录有礼'],
  [5, '任务 邮件 好友', '签到 聊天 登录有礼'],
])('a newcomer sees the city: at level %i only few icons stand beside it', async (Grade, left, right) => {
  await play({ role: { numbers: { Grade } } });
  view = Vmgr.getView('MainUIView')!;
  // isShown counts an icon that is folded away as well, so this asks what is open at the level and
  // not what is in sight.
  const names = (group: 'groupTopBtn' | 'groupBottomBtn') =>
    iconsIn(icons(group)).filter(({ isShown }) => isShown).map(({ data }) => data.Name).join(' ');
  expect([names('groupBottomBtn'), names('groupTopBtn')]).toEqual([left, right]);
});

test('however many icons there are, all stand between the bars and none on another', async () => {
  game = await play({ role: { numbers: { Grade: 60 } } });
  view = Vmgr.getView('MainUIView')!;
  const open = vi.spyOn(CommonIconsHelp, 'getIconIsOpen').mockReturnValue(true);
  view.ui.uiIcons.ui.btnMore.raise('tap');
  open.mockRestore();
  await game.settle();
  const shown = iconsIn(icons('groupTopBtn')).filter(({ inLayout }) => inLayout);
  // Corners are taken on the stage, because positions inside a group could not be compared with
  // the bars and the edge of the screen.
  const places = shown.map((icon) => ({ ...icon.toStage(0, 0), end: icon.toStage(icon.width, icon.height) }));
  expect(places.length).toBeGreaterThan(7);
  expect(places.filter(({ x, end }) => x < 100 || end.x > 720 || end.y > 1130)).toEqual([]);
  // Two icons in the same place would give the same text and make the set smaller than the list.
  expect(new Set(places.map(({ x, y }) => `${x} ${y}`)).size).toBe(places.length);
});

test('icons that would cover the city wait behind a button, whose red point is theirs', async () => {
  const open = vi.spyOn(CommonIconsHelp, 'getIconIsOpen').mockReturnValue(true);
  view.updateIcons();
  const { btnMore } = view.ui.uiIcons.ui, shown = () => iconsIn(icons('groupTopBtn')).filter(({ visible }) => visible).length;
  // Read before the first tap, while the icons are still folded: six are in sight, and the button
  // is red for those behind it. A second tap must lead back to the same six.
  const [few, isRed] = [shown(), btnMore.red];
  btnMore.raise('tap');
  const all = shown();
  btnMore.raise('tap');
  open.mockRestore();
  expect([few, isRed, all > 20, shown(), btnMore.red]).toEqual([6, true, true, 6, true]);
});

test('an icon leads on or says that its feature is still to come; its own red point goes for the day', async () => {
  const row = CommonIconsHelp.getCnf(2)!;
  // The hour makes the icon red until it is tapped. The window's name belongs to no window, so the
  // tap must end in the message instead of an opened view.
  Object.assign(row, { DailyRPHour: 5, ViewName: 'StillToComeView' });
  view.updateRP();
  const icon = icons('groupBottomBtn').at(1) as unknown as { ui: { imgRed: { visible: boolean } }; raise(type: string): void };
  const before = icon.ui.imgRed.visible;
  icon.raise('tap');
  await game.settle();
  expect([before, icon.ui.imgRed.visible, game.told]).toEqual([true, false, [Lang.COMING_SOON]]);
});

test('icons hide while they are under review, and while what they lead to is closed', () => {
  // The row asks for nothing but to be online, so each case below tests only the field that it
  // adds.
  const isOpen = (row: Partial<IconRow>) => CommonIconsHelp.getIconIsOpen({ id: 1, type: 1, isOnline: 1, ...row });
  expect([isOpen({}), isOpen({ isOnline: 0 }), isOpen({ FuncId: [1152] }), isOpen({ FuncId: 1076 })]).toEqual([true, false, true, false]);
  pretend('GivingModel', { isOpen: true });
  // Without ViewParams the reward order counts as kind 1, whose function is closed here. A special
  // row passes only with the function of theme activities, which this one does not name.
  expect([isOpen({ ViewName: 'RewardOrderView' }), isOpen({ ViewName: 'GivingView' }), isOpen({ isSpecial: 1 })]).toEqual([false, true, false]);
  pretend('GivingModel', null);
  // The flag is shared by the whole program, so it goes back to 0 for the tests that follow.
  AppVars.isAuditing = 1;
  expect([isOpen({ IsIOSShield: 1 }), isOpen({})]).toEqual([false, true]);
  AppVars.isAuditing = 0;
});

test('the war over ore needs its day and level', () => {
  const open = () => CommonIconsHelp.checkOreOpen(1242);
  expect(open()).toBe(false);
  // The player is at level 10, so level 1 is met from the start, and the day alone decides: closed
  // before day 5, open from day 5 on.
  Object.assign(Conf.ActivateData, { 1242: { Info: '', Valum: { ServerStartTime: 5, RoleGrade: 1 } } });
  const before = open();
  GameSceneModel.ins().setServerOpenDay(5);
  expect([before, open()]).toEqual([false, true]);
});
