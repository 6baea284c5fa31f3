/*
 * Plays the friend view against a simulated world: searching, asking, answering requests,
 * deleting, the blacklist and a friendly fight. Each test starts from a given set of friends, taps
 * its way through tabs and rows, and then compares the view or FriendModel with what the world
 * holds for the player. Settling after a tap lets the replies arrive before the next step reads
 * them.
 */
import { expect, test } from 'vitest';
import { some } from '../../../sandbox/people/people';
import { type Game, play } from '../../../tests/kit/play';
import { tapAll } from '../../../tests/kit/tapAll';
import { Lang } from '../../framework/config/Lang';
import { Vmgr } from '../../framework/view/ViewMgr';
import { RedPointModel } from '../../role/RedPointModel';
import { FriendCtrl } from './FriendCtrl';
import { FriendModel, ServerKind } from './FriendModel';

/**
 * Server 1 is the player's own here; far is somebody from any other.
 */
const people = some(30, 5), near = people.filter(({ serverId }) => serverId === 1), far = people.find(({ serverId }) => serverId !== 1)!;
const [anna, bert] = [near[0]!, near[1]!];
const TODAY = 1e9;
const nobody = { list: [], asking: [], black: [], day: TODAY };

const hero = (Id: number) => ({ Id, HeroNo: 1000 + Id, Grade: 80, Rare: 6, LockType: 2, ShowItemRed: 1 });
const heroes = { list: Array.from({ length: 9 }, (_, i) => hero(i + 1)), lastId: 9 };

/**
 * The world's side of the friendships, to compare with what the model believes.
 */
const own = ({ world }: Game) => world.state.friends;
const isFriend = (uid: number) => FriendModel.ins().checkIsFriend(uid);

async function withFriends(friends: object) {
  // Whatever a test passes replaces the empty lists of nobody; the rest stays empty.
  const game = await play({ friends: { ...nobody, ...friends } });
  await game.open('FriendView');
  return game;
}

test('who asks somebody is his friend as soon as that one agrees', async () => {
  const game = await withFriends({});
  game.row('tabs', 2).tap();
  await game.settle();
  game.part('boxWord').text = `${anna.uid}`;
  game.tap('btnSearch');
  await game.settle();
  game.row('list', 0).tap('btnAdd');
  await game.settle();
  // splice(0) returns the tips so far and empties the list, so the later check sees only new ones.
  // The request is out, but nobody is a friend yet.
  expect([isFriend(anna.uid), game.told.splice(0)]).toEqual([false, [Lang.FRIEND_ASKED]]);
  // Time for the other one to agree.
  await game.pass(2100);
  expect([isFriend(anna.uid), game.told, own(game).list]).toEqual([true, [`${anna.name}成为了您的好友`], [anna.uid]]);
});

test('requests are answered, and a friend is let go', async () => {
  const game = await withFriends({ asking: [anna.uid, bert.uid, far.uid] });
  // An open request shows on its tab and in the red point 301; both must follow the list.
  expect([game.row('tabs', 1).shows('imgRed'), RedPointModel.ins().getServerRP(301)]).toEqual([true, true]);
  game.row('tabs', 1).tap();
  await game.settle();
  game.row('list', 0).tap('btnRefuse');
  await game.settle();
  // This is the button of the view, not of a row: it accepts the two requests left after the
  // refusal.
  game.tap('btnAgree');
  await game.settle();
  // The one refused is on neither list, and without requests the red point goes out.
  expect([own(game).asking, own(game).list, RedPointModel.ins().getServerRP(301)]).toEqual([[], [bert.uid, far.uid], false]);
  game.row('tabs', 0).tap();
  await game.settle();
  expect(game.text('list')).toContain(bert.name);
  // Both are friends, but the view shows one kind of server at a time, here the own.
  expect(game.text('list')).not.toContain(far.name);
  const gone: number[] = [];
  // The array also serves as the listener's owner.
  FriendModel.ins().onEv('FRIEND_DELETE_SUCCESS', (uid: number) => void gone.push(uid), gone);
  game.row('list', 0).tap('btnDelete');
  await game.settle();
  // The second button of the dialog is the one that confirms.
  Vmgr.getView('ConfirmWin')!.btns[1]!.raise('tap', undefined);
  await game.settle();
  expect([gone, own(game).list, isFriend(far.uid)]).toEqual([[bert.uid], [far.uid], true]);
  game.row('tabsServer', 1).tap();
  await game.settle();
  expect(game.text('list')).toContain(far.name);
});

test('whoever comes from another server is not looked for in vain among those of this one', async () => {
  const game = await withFriends({ asking: [far.uid] });
  game.row('tabs', 1).tap();
  await game.settle();
  game.row('list', 0).tap('btnAgree');
  await game.settle();
  await game.open('FriendView');
  // Nobody has tapped a server tab: with friends only on other servers, the view has to open on
  // those.
  expect(game.text('list')).toContain(far.name);
  game.row('tabs', 2).tap();
  game.row('tabsServer', 0).tap();
  await game.settle();
  const other = some(30, 6).find(({ serverId }) => serverId !== 1);
  game.part('boxWord').text = `${other!.uid}`;
  game.tap('btnSearch');
  await game.settle();
  // The own server's tab was chosen before the search, yet a find from another server must be
  // visible.
  expect(game.text('list')).toContain(other!.name);
  game.row('tabsServer', 0).tap();
  await game.settle();
  // Back on the own server's tab the same result is filtered out.
  expect(game.text('list')).toBe('');
});

test('who comes onto the blacklist is no friend any more, and can be taken off again', async () => {
  const game = await withFriends({ list: [far.uid] }), model = FriendModel.ins(), ctrl = FriendCtrl.ins();
  // The uid goes in as text on purpose, because the model accepts both forms and compares numbers.
  const kinds = () => [ServerKind.ALL, ServerKind.OWN, ServerKind.CROSS].map((kind) => model.getIsInBlackList(`${far.uid}`, kind));
  ctrl.crossToBlack(far.uid);
  await game.settle();
  // He counts under ALL and CROSS but not under OWN, and the world has moved him from one list to
  // the other.
  expect([isFriend(far.uid), kinds(), own(game)]).toMatchObject([false, [true, false, true], { list: [], black: [far.uid] }]);
  ctrl.friendAdd([far.uid]);
  await game.settle();
  // While he is on the blacklist a friend request is refused with a tip.
  expect(game.told).toEqual(['请先将对方移出黑名单']);
  game.row('tabs', 3).tap();
  game.row('tabsServer', 1).tap();
  await game.settle();
  game.row('list', 0).tap('btnCancel');
  await game.settle();
  expect([kinds(), own(game).black]).toEqual([[false, false, false], []]);
});

test('a friend is fought from his row for fun, against his own line-up', async () => {
  const game = await play({ heroes, friends: { ...nobody, list: [anna.uid] } }), { numbers } = game.world.state.role;
  await game.open('FriendView');
  game.row('list', 0).tap('btnFight');
  await game.settle();
  // The tap asks for the friend's line-up with his uid and leads to the player's own line-up
  // first, not straight into the fight.
  expect([game.sent(382), game.front]).toEqual([[{ uid: anna.uid }], 'ArrayView']);
  // Copied now, because numbers is the world's own object and would show any later change.
  const held = numbers.Cash;
  game.tap('fight');
  await game.pass(3000);
  const { result } = await game.fight(60);
  await game.pass(3000);
  // The fight is won, yet Cash is what it was: fights among friends pay nothing.
  expect([game.front, result, numbers.Cash]).toEqual(['BaseFightResult', 1, held]);
});

test('whatever a player taps among his friends leads back', async () => {
  const game = await play({ friends: { ...nobody, list: [anna.uid], asking: [bert.uid] } });
  // One friend and one request give the rows something to tap.
  expect(await tapAll(game, 'FriendView')).toContain('Tab');
});
