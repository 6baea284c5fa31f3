/*
 * Plays the kitchen of event 141 against a simulated game, mostly through the page's own buttons.
 * A test sets what the player owns, taps, lets the game's time pass, and then compares the page
 * and the model with what the simulated world has stored for him. Two tests feed answers straight
 * into the model instead, to pin down where foods land and what a failed dish costs. The later
 * ones interrupt the cooking: he leaves, the event ends, the line is cut, the bag is full. Time
 * moves by hand here, so a tap that is not followed by settling or passing is still under way.
 */
import { expect, test } from 'vitest';
import { eventPage, openFestival, ownOf } from '../../../tests/kit/festival';
import { type Game, play } from '../../../tests/kit/play';
import { passFrame } from '../../../tests/kit/start';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { ChatType } from '../../social/chat/ChatConst';
import { ChatModel } from '../../social/chat/ChatModel';
import { followLink } from '../../social/chat/links';
import { type CardFood, CardFoodMaxLimit, Cooked, type FoodMade } from '../theme/links/ThemeFoodData';
import { ThemeActivityModel } from '../theme/ThemeActivityModel';

/**
 * The tab under which the world keeps the player's foods, skill, recipes and opened chests.
 */
const TAB = 1411;
/**
 * Passing this much time after a tap on btnCook is enough for the dish to reach the bag.
 */
const DISH = 1800;
const STONE = 100005;
/** So long a friend thinks about it. */
const THINKS = 11_000;
/**
 * No stack in the bag counts as 0, so a test can compare amounts before and after the first dish.
 */
const stones = (game: Game) => game.world.state.bag.items.find(({ ItemNo }) => ItemNo === STONE)?.Amount ?? 0;
const FOODS = ['cloudfish', 'dewmushroom', 'windherb', 'snowlotus', 'flowerhoney', 'larkegg'];
/**
 * The same amount for all six tags: foodsOf(2) gives cloudfish 2, dewmushroom 2 and so on. A test
 * that needs one food to differ spreads this and overrides that tag.
 */
const foodsOf = (count: number) => Object.fromEntries(FOODS.map((tag) => [tag, count]));

/** In the event of festivals, with two of each food. */
const begin = (own: object = {}) => openFestival(141, { foods: foodsOf(2), ...own });

async function tap(game: Game, button: string) {
  eventPage().tap(button);
  await game.settle();
}

// The recipe is a, b. When it is known, the first b goes to slot 2, where the recipe has it, and
// the second b finds that taken and goes to slot 1. When it is unknown, b, a and c take slots 1, 2
// and 3 as they come, and d is dropped.
test.each([
  ['a known recipe puts a food where it belongs, then into the first free slot', true, ['b', 'b'], { 2: 'b', 1: 'b' }],
  ['an unknown one fills slots in order, and a fourth food finds none', false, ['b', 'a', 'c', 'd'], { 1: 'b', 2: 'a', 3: 'c' }],
])('%s', async (_, unlock, tags, slots) => {
  await play();
  const model = ThemeActivityModel.ins(), menu = { no: 1, unlock, material: ['a', 'b'], reward_no: 0 };
  model.postCardFoodUI({ act_type: 141, tab_no: TAB, minfo: [menu] } as CardFood);
  // The menu is chosen before any food goes in, because its unlock flag decides where the foods
  // land.
  model.postMakeMenuSelect(menu);
  for (const tag of tags) model.postCFSelectItem(tag, true, false);
  expect(model.cf_selectItemsPos).toEqual(slots);
  // In the first case b lies in two slots, and this one call must leave neither of them listed.
  model.postCFSelectItem('b', false, false);
  expect(model.getCfselectItems()).not.toContain('b');
});

test('what failed costs the food that does not come back, and changes nothing else', async () => {
  const game = await begin(), model = ThemeActivityModel.ins(), { minfo, progress_value } = model.cardFoodUi!;
  // The answer carries a progress of 99 that must not be taken over, since nothing was cooked. It
  // gives back one windherb and no cloudfish.
  const failed = { type: Cooked.NONE, rinfo: [{ tagtype: 'windherb', count: 1 }], progress_value: 99 } as FoodMade;
  const { retrunFoods } = model.postCardfoodMake(failed, ['cloudfish', 'windherb']);
  const count = (tag: string) => model.cardFoodUi!.finfo!.find((food) => food.tag === tag)!.cnt;
  // Both foods started at 2. The cloudfish is gone for good and falls to 1; the windherb came back
  // and stays at 2.
  expect([retrunFoods, count('cloudfish'), count('windherb')]).toEqual([['windherb'], 1, 2]);
  expect([model.cardFoodUi!.minfo, model.cardFoodUi!.progress_value]).toEqual([minfo, progress_value]);
  await game.settle();
});

test('ten quick taps cook one dish, whose reward is in the bag and whose skill opens a chest', async () => {
  const game = await begin({ skill: 5 });
  await tap(game, 'btnFill');
  // Nothing is awaited between the taps, so all ten arrive before the first can be answered.
  for (let i = 0; i < 10; i++) eventPage().part('btnCook').raise('tap');
  await game.pass(DISH + CardFoodMaxLimit * 300);
  // One request for ten taps, the 20 stones of a single dish, and cloudfish down from 2 to 1.
  expect([game.sent(1554).length, stones(game), ownOf(game, TAB).foods.cloudfish, game.front]).toEqual([1, 20, 1, 'RewardView']);
  // The reward window is closed first, so that the chests are tapped with the page in front again.
  Vclose('RewardView');
  await game.settle();
  eventPage().part<any>('chests').at(1).raise('tap');
  // The second tap comes before the first is answered; it must neither send 1553 again nor note
  // the chest twice.
  eventPage().part<any>('chests').at(1).raise('tap');
  await game.settle();
  expect([ownOf(game, TAB).taken, game.sent(1553).length]).toEqual([[6], 1]);
});

test('two quick taps on a food put it in and take it out', async () => {
  await begin();
  // The row is fetched anew for each tap, and nothing is awaited between them, so the second tap
  // must already find the food chosen by the first.
  for (let i = 0; i < 2; i++) eventPage().row('listFood', 0).tap();
  expect(ThemeActivityModel.ins().getCfselectItems()).toEqual([]);
});

test('who leaves while it cooks sees what it has become when he is back', async () => {
  const game = await begin();
  await tap(game, 'btnFill');
  await tap(game, 'btnCook');
  // Another event's page takes the place of the kitchen while the dish is still cooking.
  await game.open('ThemeActivityView', 102, 1);
  await game.pass(DISH);
  // The dish reaches the bag on time, but no reward window may open over a page that has nothing
  // to do with it.
  expect([stones(game), Vmgr.getView('RewardView')]).toEqual([20, undefined]);
  await game.open('ThemeActivityView', 141, 1);
  expect(game.front).toBe('RewardView');
});

test('without foods the ways to get them open', async () => {
  // One food at zero is enough: the other five are there, yet the dish cannot be filled.
  const game = await begin({ foods: { ...foodsOf(1), windherb: 0 } });
  await tap(game, 'btnFill');
  // The window with the ways to get foods is in front, and no request to cook has been sent.
  expect([game.front, game.sent(1554)]).toEqual(['ItemGetWayView', []]);
});

test('the event ends while it cooks: the window goes, and the dish is in the bag', async () => {
  const game = await begin();
  await tap(game, 'btnFill');
  // Given before the tap, so that it already holds for the request 1554 which the tap sends.
  await game.order('late 600 1554');
  // Tapped without settling, so that the event ends while the dish is still under way.
  eventPage().tap('btnCook');
  await game.order('event end');
  await game.pass(DISH * 2);
  expect([Vmgr.getView('ThemeActivityView'), stones(game)]).toEqual([undefined, 20]);
});

test('the line is lost while it cooks: the dish is in the bag, what is left is known, and the next one can be cooked', async () => {
  const game = await begin(), left = () => ThemeActivityModel.ins().cardFoodUi!.finfo!.map(({ cnt }) => cnt);
  await tap(game, 'btnFill');
  await game.order('late 600 1554');
  eventPage().tap('btnCook');
  // Ten frames of 16 make 160, well short of the 600 ordered above, so the line is cut before the
  // answer has come.
  for (let i = 0; i < 10; i++) await passFrame(16);
  game.world.cut();
  game.world.lineIs = 'up';
  await game.pass(20_000);
  await game.open('ThemeActivityView', 141, 1);
  // The dish took one each of the first three foods, 2 down to 1. The page must know this although
  // the answer was lost with the line.
  expect([stones(game), left()]).toEqual([20, [1, 1, 1, 2, 2, 2]]);
  // There is no btnFill this time: the next dish must be ready to cook as the page stands, and it
  // uses up the last of those three foods.
  await tap(game, 'btnCook');
  await game.pass(DISH * 2);
  expect([stones(game), left(), game.front]).toEqual([40, [0, 0, 0, 2, 2, 2], 'RewardView']);
});

test('a full bag takes no dish, and costs no foods', async () => {
  const game = await begin();
  // Huge stacks of another item fill the bag, so the stones of the dish have no place to go.
  const items = Array.from({ length: 501 }, (_, i) => ({ Id: i + 1, ItemNo: 10001, Amount: 999_999_999 }));
  // lastId moves along with the list, to match the highest Id in it.
  game.world.world.change(() => Object.assign(game.world.state.bag, { items, lastId: items.length }));
  await tap(game, 'btnFill');
  await tap(game, 'btnCook');
  // Foods and skill are as before, and the button can be touched again, so he can retry after
  // making room.
  expect([ownOf(game, TAB).foods.cloudfish, ownOf(game, TAB).skill, eventPage().part('btnCook').touchable]).toEqual([2, 0, true]);
});

test('a friend answers in the chat while the kitchen is closed; whom he asks back can help him once', async () => {
  const game = await begin({ foods: foodsOf(0) });
  // Rows count from 0 and menus from 1, so row 5 is the menu_no 6 expected in the request below.
  game.row('listMenu', 5).tap();
  await game.settle();
  await tap(game, 'btnAsk');
  game.tap('btnWorld');
  await game.settle();
  expect(game.sent(1561)).toMatchObject([{ menu_no: 6, share_type: 2, tab_no: TAB }]);
  // The kitchen is closed before the friend answers, so the result must arrive without its page.
  Vclose('ThemeActivityView');
  await game.pass(THINKS);
  // Recipe 6 has joined the known ones, and a dewmushroom has come although he began with none.
  expect([ownOf(game, TAB).known, ownOf(game, TAB).foods.dewmushroom]).toEqual([[1, 2, 6], 1]);
  // The link is what stands between &H= and the next bar in the last message of the world chat.
  // Without a match it is empty.
  const said = ChatModel.ins().getChatRecords(ChatType.WORLD).at(-1)!, [, link = ''] = /&H=([^|]+)/.exec(said.Message ?? '') ?? [];
  // Followed twice: the first time helps the friend and brings a cloudfish, the second changes
  // nothing and is answered with a notice.
  for (let i = 0; i < 2; i++) {
    followLink(link, said);
    await game.settle();
  }
  expect([game.told.at(-1), ownOf(game, TAB).today.helped.length, ownOf(game, TAB).foods.cloudfish]).toEqual(['对方已经学会这道菜了', 1, 1]);
});
