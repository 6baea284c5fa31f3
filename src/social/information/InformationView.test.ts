/*
 * Plays through the window of another player: what it shows, how its buttons change with
 * friendship and blacklist, and when it closes. Most tests enter through `look`, which takes the
 * way of the controller, while some open the window directly to reach a case that the controller
 * would stop or to pass their own parameters.
 */
import { expect, test } from 'vitest';
import { FIRST_UID } from '../../../sandbox/people/Person';
import { personOf, strongest } from '../../../sandbox/people/people';
import { SEED } from '../../../sandbox/pvp/arena/fights';
import { LISTED } from '../../../sandbox/pvp/arena/told';
import { type Game, play } from '../../../tests/kit/play';
import { isAtHome } from '../../../tests/kit/tapAll';
import { Vopen } from '../../framework/view/ViewMgr';
import { ChatModel } from '../chat/ChatModel';
import { FriendModel } from '../friend/FriendModel';
import { InformationCtrl } from './InformationCtrl';
import { InformationModel } from './InformationModel';

const OTHER = FIRST_UID + 5;

/**
 * The window opens only once the server has answered, so nothing can be read from it before
 * `settle`.
 */
async function look(game: Game, uid = OTHER) {
  InformationCtrl.ins().openInformationView(uid);
  await game.settle();
}

test('it shows who he is; whoever is tapped among his heroes opens', async () => {
  const game = await play(), { name, guild } = personOf(OTHER);
  await look(game);
  expect([game.front, game.text('labName'), game.text('labGuild')]).toEqual(['InformationView', name, `帮         派： ${guild!.name}`]);
  // He has no place in the ranking, so words stand where the number would.
  expect(game.text('labRank')).toBe('竞技排名： 未上榜');
  game.row('listHero', 2).tap();
  await game.settle();
  // The model keeps the heroes in the order of the answer while the window shows them sorted, so
  // row 2 has to be compared with the third after sorting.
  const [, , third] = InformationModel.ins().sortHeros(InformationModel.ins().mainUiInfo!.Heros);
  expect([game.front, InformationModel.ins().currentHeroInfo!.Id]).toEqual(['OthersHeroFV', third!.Id]);
});

test('of somebody who does not exist no page stays', async () => {
  const game = await play();
  // Goes past the controller, which would not open a window for an unknown player; here the window
  // itself has to close when it is refused.
  void Vopen('InformationView', null, 12345);
  await game.settle();
  expect([isAtHome(), game.told.length]).toEqual([true, 1]);
});

test('who accepts to be a friend can be talked with', async () => {
  const game = await play();
  await look(game);
  expect(game.text('btnFriend')).toBe('加好友');
  game.tap('btnFriend');
  // Time has to run on until he accepts; the same button then changes its words and its effect.
  await game.pass(2500);
  expect(game.text('btnFriend')).toBe('私 聊');
  game.tap('btnFriend');
  await game.settle();
  expect(game.front).toBe('ChatView');
});

// The second player is the first of nine who belongs to server 2, so that both kinds of blacklist
// are used.
test.each([[OTHER, '本服'], [[1, 2, 3, 4, 5, 6, 7, 8, 9].map((i) => FIRST_UID + i).find((uid) => personOf(uid).serverId === 2)!, '跨服']])(
  'onto the blacklist and off again: %s, %s', async (uid) => {
    const game = await play();
    await look(game, uid);
    game.tap('btnMore');
    game.tap('btnBlack');
    await game.settle();
    expect([isAtHome(), FriendModel.ins().getIsInBlackList(uid, 0)]).toEqual([true, true]);
    await look(game, uid);
    game.tap('btnMore');
    expect(game.text('btnBlack')).toBe('移 除');
    // A second tap on `btnMore` does not fold the menu up, so `btnBlack` can still be tapped.
    game.tap('btnMore');
    game.tap('btnBlack');
    await game.settle();
    expect(FriendModel.ins().getIsInBlackList(uid, 0)).toBe(false);
  },
);

test('a late answer for somebody else changes nothing; in an arena his points stand there, and nobody makes friends', async () => {
  const game = await play();
  const view = await game.open('InformationView', { currentState: 'arena' }, OTHER, 3);
  // Stands for an answer to an earlier question: its `Uid` is one higher, so the window has to
  // pass over it.
  InformationModel.ins().setMainUiInfo({ ...InformationModel.ins().mainUiInfo!, Uid: OTHER + 1, Name: '别人' });
  expect([game.text('labName'), view.uid, game.shows('btnFriend')]).toEqual([personOf(OTHER).name, OTHER, false]);
  expect(game.text('labGuild')).toBe(`竞技积分： ${1000 + 2 * personOf(OTHER).grade}`);
});

test('a player is reported once a day', async () => {
  const game = await play();
  await look(game);
  ChatModel.ins().setReportList(OTHER);
  game.tap('btnMore');
  game.tap('btnReport');
  await game.settle();
  // The menu is still open, because `report` returns before it hides it.
  expect([game.told, game.shows('groupMore'), game.front]).toEqual([['今日已举报过该玩家，请勿重复操作'], true, 'InformationView']);
});

test('a friendly fight is offered, and begins when he agrees', async () => {
  const game = await play();
  await look(game);
  game.tap('btnSpar');
  await game.settle();
  // The question stands in front while he has not yet agreed; after 2500 the line-up for the fight
  // has taken its place.
  expect(game.front).toBe('ConfirmWin');
  await game.pass(2500);
  expect(game.front).toBe('ArrayView');
});

test('a head in a ranking opens it', async () => {
  const game = await play();
  await game.open('TrainRankView');
  game.row('list', 1).tap('comHead');
  await game.settle();
  expect([game.front, game.text('labName')]).toEqual(['InformationView', InformationModel.ins().mainUiInfo!.Name]);
});

test('of whoever stands in the ranking of the arena his page tells the place', async () => {
  const game = await play(), [, , third] = strongest(LISTED, SEED);
  await look(game, third!.uid);
  expect(game.text('labRank')).toBe('竞技排名： 3');
});
