/*
 * Plays the dress-up window against a simulated game: each test starts a game from a given state,
 * opens a tab, taps rows and then looks at the rows, the models, the tips told and the messages
 * sent. Requests are answered only while the game settles, so what is checked before settle is
 * what the client did by itself. The helpers at the top open the titles pane and find rows by
 * title number, since their order changes with what is owned and worn.
 */
import { expect, test } from 'vitest';
import { type Game, play } from '../../../../tests/kit/play';
import { Conf } from '../../../framework/config/Conf';
import { theLine } from '../../../framework/net/line';
import { HeroModel } from '../../../hero/HeroModel';
import { RoleAttr } from '../../../role/RoleAttr';
import { RoleModel } from '../../../role/RoleModel';
import { AdornCtrl } from './AdornCtrl';
import { AdornModel } from './AdornModel';
import type { NameTitleView } from './NameTitleView';

const FIRST = 1, SECOND = 2, TIMED = 3, WITH_ITEM = 5;
/**
 * A 0 stands for an empty place; the privilege is on unless a test says otherwise.
 */
const role = (title: number, other = 0, privilege = 1) => ({ numbers: { Title: title, Title2: other, PrivilegeTitle: privilege } });
/**
 * A function, so that each game gets arrays of its own.
 */
const looks = () => ({ titles: [FIRST, SECOND, TIMED], headFrames: [1, 2], bubbles: [1, 3] });

async function titles(game: Game) {
  const view = await game.open('AdornView', 3);
  return view.getCurPanel<NameTitleView>()!;
}

/** The numbers of the titles as they stand in the list. */
const listed = (pane: NameTitleView) => pane.ui.list.rows.items.map(({ TitleNo }: { TitleNo: number }) => TitleNo);
/**
 * Looks the place up anew at each call; a row taken before a change may show another title
 * afterwards.
 */
const rowOf = (game: Game, pane: NameTitleView, title: number) => game.row('list', listed(pane).indexOf(title));

test('a picture is worn at once, everywhere; one that is refused goes back', async () => {
  const game = await play({ heroes: { list: [{ Id: 1, HeroNo: 1001, Grade: 1, Rare: 4, LockType: 2, ShowItemRed: 1 }] } });
  await game.open('AdornView');
  expect([game.row('list', 0).shows('imgChoose'), game.row('list', 0).text('labName')]).toEqual([true, '少侠']);
  game.row('list', 1).tap();
  // Checked before settle: the mark has moved without waiting for the answer.
  expect([game.row('list', 0).shows('imgChoose'), game.row('list', 1).shows('imgChoose')]).toEqual([false, true]);
  await game.settle();
  expect([game.told, RoleModel.ins().getAttrValue(RoleAttr.Photo)]).toEqual([['更换成功'], 1001]);
  // Makes the next request to wear a picture fail, which leads through the refusal branch of
  // requestChooseHead.
  theLine().send(3101, { text: 'refuse 3111' }, () => {});
  await game.settle();
  game.row('list', 0).tap();
  await game.settle();
  // Row 1 has its mark back because the list was asked for again; the second thing told is the
  // error.
  expect([game.row('list', 0).shows('imgChoose'), game.row('list', 1).shows('imgChoose'), game.told.length]).toEqual([false, true, 2]);
});

test('a skin shows the player too, and its mark is there again at the next opening', async () => {
  const game = await play({
    heroes: { list: [{ Id: 1, HeroNo: 1001, Grade: 1, Rare: 4, LockType: 2, ShowItemRed: 1 }] },
    skins: { owned: [{ hero: 1001, fashion: 1, end: 0 }], offers: [] },
  });
  await game.open('AdornView');
  // Goes straight to the controller, so no tap has moved a mark and the marks below come from the
  // answer alone.
  AdornCtrl.ins().requestChooseHead(1001, 1, 0);
  await game.settle();
  AdornCtrl.ins().requestHeroList();
  await game.settle();
  const { heroList, fashionList } = AdornModel.ins();
  // With a skin the photo is text made of hero and skin, not a number as in the test above.
  expect(RoleModel.ins().getAttrValue(RoleAttr.Photo)).toBe('1001_s1');
  expect(fashionList[0]).toMatchObject({ HeroNo: 1001, FashionNo: 1, IsChoose: true });
  // The hero of the worn skin must not be marked beside it.
  expect(heroList.some(({ IsChoose }) => IsChoose)).toBe(false);
});

test('what the player has not got says where to get it, and is not asked for', async () => {
  const game = await play();
  await game.open('AdornView');
  const { heroList } = AdornModel.ins();
  // Finds the first picture not owned, either among the heroes or among the special ones; the two
  // react differently to a tap.
  const missing = (isSpecial: boolean) => heroList.findIndex(({ IsGet, SpecialNo }) => !IsGet && !!SpecialNo === isSpecial);
  game.row('list', missing(false)).tap();
  game.row('list', missing(true)).tap();
  await game.settle();
  // The hero gives only a tip, the special picture opens the ways to get its item, and neither
  // sends a request to wear it.
  expect([game.told, game.front, game.sent(3111)]).toEqual([['尚未激活该英雄图鉴'], 'ItemGetWayView', []]);
});

test('a frame is unlocked with its item, makes heroes as much stronger as it says, and is worn', async () => {
  const game = await play({ looks: looks(), bag: { items: [{ Id: 1, ItemNo: 10101, Amount: 1 }], lastId: 1 } });
  await game.open('AdornView', 1);
  expect(game.row('list', 0).text('labName')).toBe('星河环框');
  // `before` is read in the same declaration, ahead of the unlocking, so the difference below is
  // what the frame adds.
  const attack = () => Object.values(HeroModel.ins().heroInfo)[0]!.attr['Ack']!, before = attack();
  game.row('list', 0).tap('btnActive');
  await game.settle();
  expect(attack() - before).toBe(Conf.HeadFrameData[5]!.AttrMap!['Ack']);
  expect(game.front).toBe('HeadSkinActivateView');
  // Closes the window that announces the frame, which would otherwise stay in front of the list.
  game.tap('backRect');
  await game.settle();
  // Searched by name, as unlocking may move the row from the first place.
  const row = [0, 1, 2].map((i) => game.row('list', i)).find((one) => one.text('labName') === '星河环框')!;
  expect(row.text('labTime')).toBe('7天0小时');
  row.tap('chkUse');
  await game.settle();
  expect([RoleModel.ins().getAttrValue(RoleAttr.HeadFrame), game.told]).toEqual([5, ['成功更换头像框']]);
});

test('a bubble is chosen by a tap', async () => {
  const game = await play({ looks: looks() });
  await game.open('AdornView', 2);
  game.row('list', 1).tap();
  await game.settle();
  expect([game.row('list', 0).shows('imgUse'), game.row('list', 1).shows('imgUse')]).toEqual([false, true]);
});

// Each case gives the titles worn, the one tapped and the pair expected. Places do not close up:
// taking 1 off [1, 2] leaves [0, 2]. A new title takes the first place unless only the second is
// empty, so 3 over [1, 2] gives [3, 2], but over [1, 0] gives [1, 3].
test.each([
  ['the first of two off', [FIRST, SECOND], FIRST, [0, SECOND]],
  ['the second of two off', [FIRST, SECOND], SECOND, [FIRST, 0]],
  ['another over the first', [FIRST, SECOND], TIMED, [TIMED, SECOND]],
  ['another beside the only one', [FIRST, 0], TIMED, [FIRST, TIMED]],
  ['another before the second', [0, SECOND], TIMED, [TIMED, SECOND]],
] as const)('with the privilege a tap puts %s', async (_, worn, tapped, after) => {
  const game = await play({ looks: looks(), role: role(worn[0], worn[1]) });
  const pane = await titles(game);
  rowOf(game, pane, tapped).tap('chkUse');
  await game.settle();
  expect(game.sent(565)).toMatchObject([{ title1: after[0], title2: after[1] }]);
  // The zeros are dropped before counting: [0, 2] must leave one row marked as worn.
  expect(pane.ui.list.rows.items.filter(({ IsAdorn }: { IsAdorn: boolean }) => IsAdorn)).toHaveLength(after.filter(Boolean).length);
});

test('titles to unlock stand first, then what is worn, owned and locked; one shows only once its item is there', async () => {
  const bag = { items: [{ Id: 1, ItemNo: 10102, Amount: 1 }], lastId: 1 };
  const game = await play({ looks: looks(), role: role(SECOND), bag });
  const pane = await titles(game);
  // 5 can be unlocked with the item in the bag, 2 is worn, 1 and 3 are owned, 4 and 6 are locked.
  expect(listed(pane)).toEqual([WITH_ITEM, SECOND, FIRST, TIMED, 4, 6]);
  rowOf(game, pane, WITH_ITEM).tap('btnActive');
  await game.settle();
  expect(AdornModel.ins().nameTitleList.find(({ TitleNo }) => TitleNo === WITH_ITEM)).toMatchObject({ IsActivate: true });
  // A second game without the item, where title 5 must be missing from the list altogether.
  const without = await play({ looks: looks(), role: role(SECOND) });
  expect(listed(await titles(without))).not.toContain(WITH_ITEM);
});

test('a title that ends before the eyes of the player loses its mark', async () => {
  const game = await play({ looks: looks(), role: role(TIMED), worn: { lent: [TIMED] } });
  const pane = await titles(game);
  expect(rowOf(game, pane, TIMED).text('labTime')).toBe('0天1小时');
  // Just over five minutes is enough to end the title, although its row said one hour: the label
  // rounds up.
  await game.pass(301_000);
  // The row is fetched again, since the title may have moved once it was no longer owned.
  const row = rowOf(game, pane, TIMED);
  expect([row.text('labTime'), row.shows('chkUse'), RoleModel.ins().getAttrValue(RoleAttr.Title)]).toEqual(['未激活', false, 0]);
});

test('who has passed two chapters has their titles, and the best of the arena one for a week', async () => {
  const game = await play({ campaign: { won: 20 }, arena: { points: 3000 } }), pane = await titles(game);
  // Slightly less than a week is left by the time the row is read, hence six days and 23 hours.
  expect([game.world.state.looks.titles, rowOf(game, pane, TIMED).text()]).toEqual([[FIRST, SECOND, TIMED], expect.stringContaining('6天23小时')]);
});
