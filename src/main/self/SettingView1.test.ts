/*
 * Plays the player's page and its settings windows against a simulated server, and checks what he
 * sees, what he is told and what is sent. A test starts a game with `play`, opens a window, taps
 * its parts and lets the game settle before it looks at the outcome. `game.told` holds the tips,
 * `game.sent(id)` the messages of one number, and `troubles` makes the server answer late or
 * refuse.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { comeIn, until } from '../../../tests/kit/start';
import { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { AppVars } from '../../framework/util/AppVars';
import { liveViewNamed } from '../../framework/view/View';
import { Vmgr, Vready } from '../../framework/view/ViewMgr';
import { LoginScene } from '../../login/scene/LoginScene';
import { SceneMgr } from '../../login/scene/SceneMgr';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';

// `times` is how often he was renamed before. Both rows start with 500: the first change leaves
// 500, the second costs 300 and leaves 200.
test.each([
  ['the first costs nothing', 0, true, 500],
  ['the second costs what the window says', 1, false, 200],
])('a new name: %s, and stands everywhere', async (_, times, isFree, left) => {
  const game = await play({ renamed: { times }, role: { numbers: { RealYuanBao: 500 } } });
  await game.open('SettingMainWin');
  game.tap('btnName');
  await game.settle();
  expect([game.front, game.shows('labFree')]).toEqual(['RenameShowTipsWin', isFree]);
  if (!isFree) expect(game.text('labAmount')).toBe('300)');
  game.part('boxName').ui.input.type('听风');
  game.tap('btnConfirm');
  await game.settle();
  expect([game.front, game.text('labName'), game.world.state.role.numbers.RealYuanBao]).toEqual(['SettingMainWin', '听风', left]);
  // Tried again straight after the change: now the server says no, and the tip appears instead of
  // the window.
  game.tap('btnName');
  await game.settle();
  expect(game.told).toEqual(['3天内只能改名1次']);
});

test('another figure stands on the page as soon as it is chosen over it', async () => {
  const game = await play({}, { account: 'rich' });
  const page = await game.open('SettingMainWin');
  const figure = () => BaseUIEntity.getUIEntities(page).map(({ dbName }) => dbName);
  expect(figure()).toContain('1002');
  // The page stays open beneath, so the new figure has to reach it without its being opened again.
  // 4 is the tab that SettingView1 calls FIGURES.
  await game.open('AdornView', 4);
  game.row('list', 3).tap();
  await game.settle();
  expect(figure()).toContain('1004');
});

test('the page names the guild of its member, and his server', async () => {
  const game = await play({}, { account: 'guild' });
  await game.open('SettingMainWin');
  expect([game.text('labGuild'), game.text('labServer')]).toEqual(['云起阁', '服务器: 云海']);
});

test('an empty name is refused, a long one is cut, and a forbidden word closes the window', async () => {
  const game = await play();
  await game.open('RenameShowTipsWin');
  // Nothing has been typed yet, so this tap tries the empty name and brings the first of the two
  // tips.
  game.tap('btnConfirm');
  const { input } = game.part('boxName').ui;
  // Seven characters are typed and six stay.
  input.type('一二三四五六七');
  expect([game.front, input.text, game.shows('labLimit')]).toEqual(['RenameShowTipsWin', '一二三四五六', true]);
  input.text = '';
  input.type('外挂');
  game.tap('btnConfirm');
  await game.settle();
  // The empty list shows that neither name got as far as message 566.
  expect([game.told, game.sent(566)]).toEqual([['名字不能为空', '名字含有非法字符，请重新输入'], []]);
});

test('volumes change while the player moves them and are kept; closed at once, nothing changes', async () => {
  const game = await play();
  const sounds = SoundMgr.ins(), before = sounds.getCachedSettingVolumes();
  const opening = game.open('FunctionSettingView');
  await opening;
  // If the bars did not start from the stored volumes, closing would save something else; the
  // comparison with `before` would show it.
  game.tap('btnClose');
  await game.settle();
  expect(sounds.getCachedSettingVolumes()).toEqual(before);
  const view = await game.open('FunctionSettingView');
  view.ui.barMusic.value = 0;
  // Setting the value in code stands for the drag, and the event is raised by hand to go with it.
  view.ui.barMusic.raise('change');
  expect(sounds.getBgVolume()).toBe(0);
  game.tap('btnClose');
  await game.settle();
  expect(sounds.getCachedSettingVolumes().volume).toBe(0);
  // The first closing may have sent a message too, so only the last one is looked at.
  expect(game.sent(570).at(-1)).toMatchObject({ volume: 0, goddess: 1 });
});

test('closed before the server has told its settings, the window sends none', async () => {
  const game = await play();
  // The settings answer 1000 ms late, and 1500 ms pass below, so the answer arrives when the
  // window is already closed.
  game.world.player.visit!.troubles.set(569, 1000);
  await Vready('FunctionSettingView');
  Vmgr.close('FunctionSettingView');
  await game.pass(1500);
  expect(game.sent(570)).toEqual([]);
});

test('"all" ticks every row, and one that is unticked clears it', async () => {
  const game = await play();
  const view = await game.open('EffectSettingView');
  const ticked = () => view.ui.list.rows.items.map(({ select }: { select: boolean }) => select);
  // Row 2 is the one for "all". Unticking row 3 afterwards clears rows 2 and 3 and leaves row 4
  // ticked.
  game.row('list', 2).tap('checkBox');
  await game.settle();
  expect(new Set(ticked())).toEqual(new Set([true]));
  game.row('list', 3).tap('checkBox');
  await game.settle();
  expect([ticked()[2], ticked()[3], ticked()[4]]).toEqual([false, false, true]);
  game.tap('btnClose');
  await game.settle();
  expect([RoleModel.ins().effSetting?.isCloseAll, game.told]).toEqual([0, ['设置已生效']]);
});

test('the player leaves the game, and stands before the login', async () => {
  const game = await play();
  await game.open('FunctionSettingView');
  game.tap('btnExit');
  await game.settle();
  // The second button of the question is the one that agrees to leave.
  Vmgr.getView('ConfirmWin')!.btns[1]!.raise('tap', undefined);
  await game.settle();
  expect([SceneMgr.getCurrentScene(), Vmgr.getView('FunctionSettingView'), RoleModel.ins().lv]).toEqual([LoginScene, undefined, 0]);
});

test('on another server, which some hosts let him choose here, the player is somebody else', async () => {
  const game = await play();
  Object.assign(AppVars, { isMiniGame: 1, loginAPI: './' });
  await game.open('FunctionSettingView');
  // Marks the old player: if the 9 were still there after the change, his record would have leaked
  // into the new one.
  RoleModel.ins().setAttrValue(RoleAttr.ClubId, 9);
  game.tap('btnServer');
  await game.settle();
  game.row('listServers', 0).tap();
  // The change runs through a loading view and a new entry, so both are awaited before the record
  // is read.
  await until(() => liveViewNamed('Loading3View'));
  await comeIn();
  await game.settle();
  expect([RoleModel.ins().lv, RoleModel.ins().getAttrValue(RoleAttr.ClubId)]).toEqual([1, 0]);
});

test('the server lets one code through, and the next only after a while', async () => {
  const game = await play();
  const view = await game.open('FunctionSettingView');
  view.ui.boxCode.text = 'YUNHAI';
  game.tap('btnExchange');
  expect(view.ui.btnExchange.enabled).toBe(false);
  // Long enough for the button to wake again; the tip for the good code has come by then.
  await game.pass(2100);
  expect([view.ui.btnExchange.enabled, game.told]).toEqual([true, ['兑换成功,请留意邮件!']]);
  // Goes over the limit of the box, which keeps the text it had and tells him why.
  view.ui.boxCode.ui.input.type('12345678');
  expect([view.ui.boxCode.text, game.told.at(-1)]).toEqual(['YUNHAI', '已达到输入上限']);
});

test.each([['FunctionSettingView', 'chkDuel', 1175], ['HeroFrameView', 'changeCheck', 2338]] as const)(
  'where the server refuses, the box of %s stays as it was', async (window, box, id) => {
    const game = await play();
    await game.open(window);
    const before = game.part(box).selected;
    // The refusal is spent on the first tap. The second goes through and turns the box, which
    // shows that the first left it usable.
    game.world.player.visit!.troubles.set(id, 'no');
    game.tap(box);
    await game.settle();
    const refused = game.part(box).selected;
    game.tap(box);
    await game.settle();
    expect([refused, game.part(box).selected]).toEqual([before, !before]);
  },
);
