/*
 * Plays the platform league from the main window against a simulated server and checks both the
 * windows and the server's state. The league helper starts a player with 795 cups, just short of
 * the next battlefield, and tests override single fields for their case. Many tests change the
 * world directly and then reopen a window, so that the client has to fetch the new state. Others
 * cut the line, turn the clock or have a request refused. The world's clock is turned in seconds,
 * while the game passes milliseconds.
 */
import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { strongest } from '../../../sandbox/people/people';
import { Seen } from '../../../tests/kit/Seen';
import { passFrame, until } from '../../../tests/kit/start';
import { tapAll } from '../../../tests/kit/tapAll';
import { InBattleWin2 } from '../../battle/curtain/InBattleWin2';
import type { CheckBox } from '../../engine';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import type { LikeButton } from '../../ui/kit/LikeButton';
import type { AbattoirScrollerCommonItem } from './AbattoirScrollerCommonItem';
import { ownBattlefield } from './competitions';

/** One win below the battlefield of kings. */
const strong = {
  role: { numbers: { Uid: 7, Grade: 80, RealYuanBao: 1000 }, texts: { Name: '我' } },
  heroes: { list: Array.from({ length: 6 }, (_, i) => ({ Id: i + 1, HeroNo: 1001 + i, Grade: 150, Rare: 9 })) },
  league: { cups: 795, best: 795, seen: 795, shown: 8, fought: 4, taken: [1, 2, 3, 4, 5, 6, 7, 8] },
};

/**
 * `more` replaces whole parts of the player, `own` single fields of his league. The league is
 * merged last, so one given in `more` would have no effect.
 */
async function league(more: object = {}, own: object = {}): Promise<Game> {
  const game = await play({ ...strong, ...more, league: { ...strong.league, ...own } } as never);
  await game.open('AbattoirMainView');
  return game;
}

async function match(game: Game) {
  game.tap('btnChallenge');
  // Lets the search run out, since the list of opponents is used right after this.
  await game.pass(3000);
}

test('a challenge is fought with a line-up; the win that lifts the player shows that first, and the league has followed', async () => {
  // The rival is the last of the 200 strongest. `own` is the live state object, so it can be read
  // again after the battle.
  const { uid } = strongest(200).at(-1)!, game = await league({}, { rivals: [{ uid, cups: 800 }] }), { league: own } = game.world.state;
  await match(game);
  expect([game.front, game.sent(2767)]).toEqual(['AbattoirMatchView', [{ match_type: 0 }]]);
  game.row('list', 0).tap('btnGo');
  await game.settle();
  expect(game.front).toBe('AbattoirArrayView');
  game.tap('fight');
  // The battle has to be seen first and the new battlefield after it. The result window waits
  // until that one is closed.
  await until(() => game.front === 'AbattoirFightView');
  await until(() => game.front === 'AbattoirBreakView');
  await game.settle();
  game.tap('btnSure');
  await game.settle();
  // Read here and not at the start, because destructuring copies the numbers. Five cups or more
  // lift 795 to at least 800.
  const { cups, used } = own;
  expect([game.front, cups >= 800, used, game.text('labChange')]).toEqual(['AbattoirFightResultView', true, 1, `+${cups - 795}`]);
  game.tap('backRect');
  await game.settle();
  Vclose('AbattoirMatchView');
  await game.settle();
  expect([game.front, game.text('labScore'), game.text('labCount')]).toEqual(['AbattoirMainView', `${cups}`, '挑战次数：5']);
});

test('a search without its picture goes on; skipping opens late, and then a challenge is only told', async () => {
  const game = await league(), { league: own } = game.world.state;
  await match(game);
  game.tap('boxSkip');
  // Four battles are fought and five are needed, so the box stays empty and the reason is told.
  expect([game.told, game.part<CheckBox>('boxSkip').selected]).toEqual([['本赛季挑战5次后可跳过战斗'], false]);
  // Set behind the client's back. The windows are closed and the search repeated, so that the
  // client learns of it.
  own.fought = 5;
  game.tap('backBtn');
  await game.settle();
  await match(game);
  game.tap('boxSkip');
  await game.settle();
  game.row('list', 0).tap('btnGo');
  // Longer than the eight seconds that the curtain stays at most. The result window in front then
  // shows that no line-up or battle stood in between.
  await game.pass(12_000);
  expect([game.front, own.used, own.records.length]).toEqual(['AbattoirFightResultView', 1, 1]);
});

test('the line drops while a skipped challenge is on its way: one result, and one challenge less', async () => {
  const game = await league({}, { fought: 9, skips: true }), { league: own } = game.world.state;
  await match(game);
  game.row('list', 0).tap('btnGo');
  // Two frames let the request leave before the line is cut.
  for (let i = 0; i < 2; i++) await passFrame(16);
  game.world.cut();
  game.world.lineIs = 'up';
  // 300 frames of 16 ms give the client about 4.8 seconds to connect again.
  for (let i = 0; i < 300; i++) await passFrame(16);
  await game.pass(12_000);
  // One challenge used and one record mean that it was not fought twice. Nothing is left unseen,
  // and the curtain is gone.
  expect([own.used, own.records.length, own.unseen, InBattleWin2.ins()]).toEqual([1, 1, undefined, undefined]);
});

test('what others have done while the player was away is told once', async () => {
  const game = await league(), { world, state } = game.world;
  game.tap('backBtn');
  // Three hours away bring three records.
  world.turnOn(3 * 3600);
  await game.open('AbattoirMainView');
  const change = state.league.cups - 795;
  // The sign is built by hand to match the label, so a change of 0 would be expected as -0.
  expect([game.front, state.league.records.length, game.text('labChange')]).toEqual(['AbattoirTipView', 3, `${change > 0 ? '+' : '-'}${Math.abs(change)}`]);
  game.tap('btnSure');
  await game.settle();
  game.tap('backBtn');
  world.turnOn(3600);
  await game.open('AbattoirMainView');
  // No tip window stands in front the second time, although another hour has passed.
  expect(game.front).toBe('AbattoirMainView');
});

test('where the answer is refused, no empty card stands there', async () => {
  const game = await play(strong as never);
  // 2761 is the request for the tier info, without which the card has nothing to show.
  await game.order('refuse 2761');
  await game.open('AbattoirMainView');
  expect([game.told.length, game.shows('btnChallenge')]).toEqual([1, false]);
});

test('cards turn by a swipe, a battlefield or the own head', async () => {
  // The brackets reach members that TypeScript would not allow with a dot. The tier is read anew
  // at every step.
  const game = await league(), card = game.part<AbattoirScrollerCommonItem>('card'), at = () => card['card']!.tier_no;
  const shown = [at()];
  // 99 is too short to turn the card and 120 is enough. From 8 the steps give 8, 9, 8 and 7, so a
  // positive way leads to the higher number.
  for (const way of [99, 120, -120, -120]) {
    card['swipe'](way);
    shown.push(at());
  }
  game.row('listTier', 5).tap();
  shown.push(at());
  game.tap('grpSelf');
  shown.push(at());
  game.row('listTier', 0).tap();
  card['swipe'](200);
  shown.push(at());
  await game.settle();
  expect(shown).toEqual([8, 8, 9, 8, 7, 1, 8, -1]);
});

test('challenges get dearer, until none are left to buy', async () => {
  const game = await league(), { state } = game.world;
  const add = () => new Seen(game.part('card')).tap('btnAdd');
  add();
  await game.settle();
  game.tap('addOne');
  game.tap('btnBuy');
  await game.settle();
  // One tap on addOne makes it two challenges. They cost 40 together, 1000 down to 960, and raise
  // the six of the day to eight.
  expect([state.league.bought, state.role.numbers['RealYuanBao'], game.text('labCount')]).toEqual([2, 960, '挑战次数：8']);
  // At 15 bought, a further tap gives the message in place of the window.
  state.league.bought = 15;
  game.tap('backBtn');
  await game.open('AbattoirMainView');
  add();
  expect(game.told.at(-1)).toBe('今日购买次数已用完');
});

test('a new day brings new challenges, also to who is just looking for an opponent', async () => {
  const game = await league();
  game.world.state.league.used = 6;
  await game.open('AbattoirMatchView');
  await game.pass(3000);
  const before = game.text('labCount');
  game.world.world.turnOn(86_400);
  // A little over a minute, in which the client has to notice the new day by itself.
  await game.pass(61_000);
  // The night has also brought news of others, and its window would lie over the search.
  Vclose('AbattoirTipView');
  await game.settle();
  expect([before, game.text('labCount')]).toEqual(['剩余挑战次数：0', '剩余挑战次数：6']);
});

test('with the season ends the look for opponents', async () => {
  const game = await league();
  await match(game);
  const before = game.front;
  await game.order('phase platforms rest');
  await game.pass(2000);
  expect([before, game.front]).toEqual(['AbattoirMatchView', 'AbattoirMainView']);
});

// In the first case best is still 795 while the cups have dropped to 690, and tier 8 is missing in
// taken. So one reward can be had, and after it none. In the second nothing was reached, and both
// taps have to pass without a message.
test.each([
  ['who has fallen from a tier takes its reward nevertheless', { cups: 690, shown: 7, taken: [1, 2, 3, 4, 5, 6, 7] }, [true, false]],
  ['before the first battle there is none', { cups: 0, best: 0, shown: 0, fought: 0, taken: [] }, [false, false]],
])('%s', async (_, own, mayTake) => {
  // seen follows the cups, so the lower number is not itself a change since the last visit.
  const game = await league({}, { ...own, seen: own.cups }), seen: boolean[] = [];
  await game.open('AbattoirRewardMainView');
  for (const _ of mayTake) {
    seen.push(game.part('btnTake').enabled);
    game.tap('btnTake');
    await game.settle();
    Vclose('RewardView');
    await game.settle();
  }
  expect([seen, game.told]).toEqual([mayTake, []]);
});

test('the last like greys the thumbs of that list, and its red point goes; the next day they can be used again', async () => {
  const game = await league();
  game.row('tabs', 3).tap();
  await game.settle();
  // The rows are looked up at every call, so that a redrawn list is not judged by old buttons.
  const thumbs = () => [0, 1].map((i) => game.row('list', i).part<LikeButton>('btnLike'));
  const seen = () => thumbs().map(({ greyed, red }) => [greyed, red]);
  expect(seen()).toEqual([[false, true], [false, true]]);
  const { league: own } = game.world.state;
  // Four of the five likes are spent, so the next tap is the last. It greys the thumbs of both
  // rows, also the one that was not tapped.
  own.liked[1] = [1, 2, 3, 4];
  game.row('list', 0).tap('btnLike');
  await game.settle();
  expect([own.liked[1]!.length, seen(), game.text('labLikes')]).toEqual([5, [[true, false], [true, false]], '今日点赞：0/5']);
  game.world.world.turnOn(86_400);
  await game.pass(61_000);
  expect(seen()).toEqual([[false, true], [false, true]]);
});

test('battles of others: one is collected, liked with that, and still there after a reload; all are shared anew at the same second', async () => {
  const game = await league();
  game.row('tabs', 1).tap();
  await game.settle();
  expect(game.sent(2784)).toEqual([{ get_type: 1, rank_type: 4 }]);
  const likes = Number(game.row('list', 0).text('btnLike'));
  game.row('list', 0).tap('btnCollect');
  await game.settle();
  // One tap on collect raises the likes by one as well, because the server counts a collected
  // battle as liked.
  expect([game.told, game.row('list', 0).text('btnLike')]).toEqual([['收藏成功'], `${likes + 1}`]);
  game.row('list', 1).tap('btnShare');
  await game.settle();
  game.tap('btnWorld');
  await game.settle();
  expect(game.told.length).toBe(1);
  const labels = () => [0, 1].map((i) => game.row('list', i).text('btnShare'));
  // One distinct label means that both rows show the same second, although one of them was shared.
  expect(new Set(labels()).size).toBe(1);
  expect(labels()[0]).toMatch(/^分享\(\d+s\)$/);
  // Thirty seconds outlast the countdown, and both labels lose their number.
  await game.pass(30_000);
  expect(labels()).toEqual(['分享', '分享']);
  const { ui } = await game.open('AbattoirRecordCollectionView');
  expect(ui.list.rows.length).toBe(1);
});

test.each([[70, 7], [600, 0], [0, 3]])('who stands on place %i of the cloud top begins with battlefield %i', async (place, field) => {
  const game = await league({ cloudLadder: { rank: place, moved: {} } });
  // A place on the cloud ladder shows the limit label and takes the challenge button away. Place 0
  // means not on the ladder, where it is the other way round.
  expect([ownBattlefield(0), game.shows('labLimit'), game.shows('btnChallenge')]).toEqual([field, place > 0, !place]);
});

test('everything in the league lets the player come back', async () => {
  const game = await play(strong as never);
  // A search lets nobody go before it is over.
  game.world.state.league.used = 6;
  for (const [window, part] of [['AbattoirMainView', 'btnRank'], ['AbattoirRewardMainView', 'Tab']] as const) {
    // Checks that the walk really reached a known part, since an empty walk would pass as well.
    expect(await tapAll(game, window)).toContain(part);
  }
});

test('the line-up that defends is saved for itself, and no battle follows', async () => {
  const game = await league();
  game.tap('btnDefence');
  await game.settle();
  expect(game.front).toBe('AbattoirArrayView');
  game.tap('fight');
  await game.settle();
  const saved = game.sent(204).map(({ battle_type, ad_type }) => [battle_type, ad_type]);
  // The line-up goes out once with message 204, and the empty list for 2788 shows that no
  // challenge was sent with it.
  expect([game.front, saved, game.sent(2788)]).toEqual(['AbattoirMainView', [[154, 2]], []]);
});

test('the line drops behind a challenge, and its battle never comes: the result is told when the player is back, once', async () => {
  const game = await league(), { league: own } = game.world.state, shown: string[] = [];
  // It is said again when something below it closes.
  Vmgr.on('open', ({ data }: { data: { name: string } }) => void (data.name !== shown.at(-1) && shown.push(data.name)));
  await match(game);
  game.row('list', 0).tap('btnGo');
  await game.settle();
  game.tap('fight');
  // The challenge has left after two frames, but the line is cut before its battle can come. The
  // result then has to reach the player after the reconnect.
  for (let i = 0; i < 2; i++) await passFrame(16);
  game.world.cut();
  game.world.lineIs = 'up';
  for (let i = 0; i < 300; i++) await passFrame(16);
  await game.pass(20_000);
  expect([own.used, own.records.length, own.unseen, shown.filter((name) => name === 'AbattoirFightResultView').length]).toEqual([1, 1, undefined, 1]);
});
