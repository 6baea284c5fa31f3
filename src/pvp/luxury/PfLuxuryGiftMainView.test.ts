/*
 * Plays the fame hall and the collection against the sandbox server. Most tests start with hall,
 * which puts the championship at its end, turns the clock on and opens the view; they then tap
 * parts and compare what is shown with the state of the server. Requests are answered with a
 * delay, so a test settles the game before it looks.
 */
import { expect, test } from 'vitest';
import { orderPhase } from '../../../sandbox/activity/calendar';
import { nextDay } from '../../../sandbox/pve/days';
import { type Game, play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { leave, tapAll } from '../../../tests/kit/tapAll';
import { DAY, WEEK } from '../../framework/util/seconds';
import type { LikeButton } from '../../ui/kit/LikeButton';
import { RedPointModel } from '../../role/RedPointModel';
import { LuxuryGiftCtrl } from './LuxuryGiftCtrl';
import { LuxuryGiftModel } from './LuxuryGiftModel';

/** So many seconds after the championship has ended. */
async function hall(since: number, more = {}): Promise<Game> {
  // Extra options such as a collection are spread last, so a role given there replaces this one
  // whole.
  const game = await play({ role: { numbers: { Grade: 80 } }, ...more });
  orderPhase(game.world.world, 'peak', 'over7');
  game.world.world.turnOn(since);
  await game.pass(61_000);
  await game.open('PfLuxuryGiftMainView');
  return game;
}

const place = (game: Game, no: number) => new Seen(game.part(`role${no}`));
const isGrey = (game: Game, no: number) => place(game, no).part<LikeButton>('btnLike').greyed;

// Season 4 is older: its button is grey and the count is hidden. Back in season 5, places 1, 2 and
// 6 use up the three likes, so place 3 turns grey without having been liked, and the coins grow by
// 30, which is 10 for each like.
test('the best of the last season are liked until no like is left, each once; an older season takes none', async () => {
  const game = await hall(DAY), red = () => RedPointModel.ins().getServerRP(41201), coins = () => game.world.state.role.numbers['PlatformLeagueCoin'] ?? 0;
  expect([game.text('lblLikes'), red()]).toEqual(['可点赞次数:3/3', true]);
  const before = coins();
  LuxuryGiftCtrl.ins().getFameHallUi(4);
  await game.settle();
  expect([isGrey(game, 1), game.shows('lblLikes')]).toEqual([true, false]);
  LuxuryGiftCtrl.ins().getFameHallUi(5);
  await game.settle();
  place(game, 1).tap('btnLike');
  await game.settle();
  expect([isGrey(game, 1), isGrey(game, 2)]).toEqual([true, false]);
  for (const no of [2, 6]) {
    place(game, no).tap('btnLike');
    await game.settle();
  }
  expect([game.text('lblLikes'), isGrey(game, 3), red(), coins() - before]).toEqual(['可点赞次数:0/3', true, false, 30]);
});

// The middle case lies within the days for likes, the others before and after them; outside, both
// the count is hidden and the button grey.
test.each([['before the midnight after it', 0, false], ['three days later', 3 * DAY, true], ['after that', 4 * DAY, false]])(
  'likes are given for three days after a season: %s', async (_, since, mayLike) => {
    const game = await hall(since);
    expect([game.shows('lblLikes'), !isGrey(game, 1)]).toEqual([mayLike, mayLike]);
  });

test('the season that is shown is named, in whatever order the server tells them', async () => {
  const game = await hall(DAY), model = LuxuryGiftModel.ins();
  game.row('tabs', 1).tap();
  game.row('tabs', 0).tap();
  // The answer is fed straight to the model with its seasons in rising order, and the selector
  // must still name season 5.
  model.getFameHallUiCB({ season_no: 5, seasons: [3, 4, 5], rinfo: [], liked: [], etime: 0 });
  await game.settle();
  expect(game.text('selSeason')).toBe('S5名人堂');
});

test('who looks at the fame hall as the day turns after a season sees its best', async () => {
  const game = await play({ role: { numbers: { Grade: 80 } } });
  const { world } = game.world, season = () => game.text('selSeason');
  orderPhase(world, 'peak', 'prepare7');
  await game.open('PfLuxuryGiftMainView');
  const before = season();
  // This lands 5 seconds before midnight; the 9 seconds that pass next carry the open hall 4
  // seconds into the new day.
  world.turnOn(nextDay(world) - world.now - 5);
  await game.pass(9000);
  expect([before, season()]).toEqual(['S4名人堂', 'S5名人堂']);
});

test('a hall left open shows the new best once the season is over', async () => {
  const game = await play({ role: { numbers: { Grade: 80 } } });
  orderPhase(game.world.world, 'peak', 'settle7');
  await game.settle();
  await game.open('PfLuxuryGiftMainView');
  // Ten times 61 seconds, a little over ten minutes, with nobody touching the view: the change
  // from the settling phase has to arrive by itself.
  await game.pass(10 * 61_000);
  expect(game.text('selSeason')).toBe('S5名人堂');
});

test('while the hall is on its way its places hold nobody to be tapped', async () => {
  const game = await play({ role: { numbers: { Grade: 80 } } });
  // The trouble is set before the view opens, so the places are still without players when the
  // first one is tapped. The tap must open nothing, and the like button must not show.
  game.world.player.visit!.troubles.set(2707, 'no');
  await game.open('PfLuxuryGiftMainView');
  place(game, 1).tap('gpPlayer');
  await game.settle();
  expect([game.front, place(game, 1).shows('btnLike')]).toEqual(['PfLuxuryGiftMainView', false]);
});

test('a tap on a figure shows his teams, and one on a hero the hero', async () => {
  const game = await hall(DAY);
  place(game, 1).tap('gpPlayer');
  await game.settle();
  expect(game.front).toBe('FameHallFormationView');
  game.row('list', 0).row('listHero', 0).tap();
  await game.settle();
  expect(game.front).toBe('OthersHeroFV');
});

test('a card is chosen for the showcase, and taken away again', async () => {
  const card = (item_no: number, season_no: number, time = 1) => ({ item_no, season_no, stime: 1, time });
  // Item 5 has time 1, items 4 and 1 both have time 2. The later two lead, and the Type decides
  // between them in favour of item 1 of season 3, hence [1, 3] below.
  const game = await hall(WEEK / 2, { collection: { cards: [card(5, 1), card(4, 2, 2), card(1, 3, 2)] } });
  const { collection } = game.world.state, shown = () => [collection.shown, game.shows('cardShow')];
  await game.open('PfLuxuryGiftMainView', 1);
  // Looked up anew at each call, because the view is closed and opened again halfway.
  const first = () => new Seen(game.row('list', 0).part('card1'));
  // Of two that came together the golden one comes first.
  expect([first().text('lblName'), ...shown()]).toEqual(['巅峰冠军', undefined, false]);
  // The first press starts choosing, the tap flips the first card, and the second press sends the
  // result.
  const choose = async () => {
    game.tap('btnChange');
    first().tap();
    game.tap('btnChange');
    await game.settle();
  };
  await choose();
  expect(shown()).toEqual([[1, 3], true]);
  // Opening the view again proves that the choice was stored and comes back with the collection.
  await leave(game);
  await game.open('PfLuxuryGiftMainView', 1);
  expect(shown()).toEqual([[1, 3], true]);
  // The same steps now meet a card that is already chosen, so the tap clears it and the showcase
  // is empty again.
  await choose();
  expect(shown()).toEqual([undefined, false]);
});

test('whatever a player taps here leads back', async () => {
  const game = await play({ role: { numbers: { Grade: 80 } } });
  expect(await tapAll(game, 'PfLuxuryGiftMainView')).toEqual(expect.arrayContaining(['btnRank', 'btnLike', 'gpPlayer']));
});
