/*
 * Plays the atlas through the real views against a sandbox world: tapping rows and buttons, then
 * comparing shown texts, messages sent and the client's and the world's state. The first test
 * raises one card to its limit, the second goes through refusals, a fetter and a restart, the
 * third leaves the page and returns. Each test starts its own game, and game.settle has to follow
 * a tap before the results are read.
 */
import { expect, test } from 'vitest';
import { strengthOf } from '../../../../sandbox/hero/heroes';
import { type Game, play } from '../../../../tests/kit/play';
import { Vclose } from '../../../framework/view/ViewMgr';
import { RoleModel } from '../../../role/RoleModel';
import { SpiritCtrl } from '../SpiritCtrl';
import { SpiritModel } from '../SpiritModel';
import { SpiritTab } from '../spiritTabs';

/** A cloud with two stars, a bird with one. */
const [CLOUD, BIRD] = [110101, 110005];
/**
 * One of each, with Id 1 and 2, which is why lastId below is 2.
 */
const items = [CLOUD, BIRD].map((ItemNo, i) => ({ Id: i + 1, ItemNo, Amount: 1 }));
/**
 * Soul power starts at 0, so the amounts held later are just what the cards gave.
 */
const state = { bag: { items, lastId: 2 }, role: { numbers: { SoulPower: 0, Grade: 60 } } };

/**
 * Taken from the world's own hero and not from the client, so it proves that the activation counts
 * there as well.
 */
const power = ({ world: { player, state: { heroes } } }: Game) => strengthOf(player, heroes.list[0]!).score;
const soul = () => RoleModel.ins().getMoneyValue(49);
async function tap(game: Game, part: string) {
  game.tap(part);
  await game.settle();
}

test('a card rises star by star, gives soul power and lifts the heroes, but not beyond what was reached', async () => {
  const game = await play(state), before = power(game);
  await game.open('SpiritMainView', SpiritTab.ATLAS);
  // What can be activated stands in front.
  expect(['imgRed', 'labName'].map((part) => game.row('list', 0).shows(part))).toEqual([true, true]);
  expect(game.row('list', 0).text('labName')).toBe('云团子');
  game.row('list', 0).tap();
  await game.settle();
  expect([game.front, game.text('soul')]).toEqual(['AtlasActiveView', '激活获得： 0 20']);
  // The next request with this number is refused, so the first tap must leave both the text and
  // the soul power as they were.
  game.world.player.visit!.troubles.set(1596, 'no');
  await tap(game, 'btnActive');
  expect([game.text('soul'), soul()]).toEqual(['激活获得： 0 20', 0]);
  // Two stars in turn: the first gives 20 and announces 60, the second brings 60 and announces
  // 120. What is shown as present has to equal what is held.
  for (const [shown, held] of [['激活获得： 20 60', 20], ['激活获得： 60 120', 60]] as const) {
    await tap(game, 'btnActive');
    expect([game.text('soul'), soul()]).toEqual([shown, held]);
  }
  // Empties the messages so far, so that the next check sees just those of the last tap.
  game.told.length = 0;
  await tap(game, 'btnActive');
  // Three requests are the refused one and the two that worked; the last tap sends none and only
  // brings the hint.
  expect([game.told, game.sent(1596).length]).toEqual([['升星后可激活更高属性'], 3]);
  expect(power(game)).toBeGreaterThan(before);
});

test('a creature that the player never had tells him so; a fetter wants all its cards', async () => {
  // The cloud's card is already at both its stars, while the bird can still be activated.
  const game = await play({ ...state, atlas: { cards: [{ subKind: 1101, actStar: 2, topStar: 2 }] } });
  await game.open('SpiritMainView', SpiritTab.ATLAS);
  game.row('list', 1).tap();
  await game.settle();
  await tap(game, 'btnActive');
  expect(game.told.splice(0)).toEqual(['尚未获得该灵宠']);
  Vclose('AtlasActiveView');
  // Sent directly, past the button, which can't be pressed while a card is wanting: the refusal
  // has to come from the world too.
  SpiritCtrl.ins().sendFetterActiveMsg(1);
  await game.settle();
  expect(game.told.splice(0)).toEqual(['羁绊尚不能激活']);
  // Activates the bird's card, which makes the fetter ready and so moves it to the front row
  // tapped below.
  SpiritCtrl.ins().sendAtlasActiveMsg(1105);
  await game.settle();
  const before = power(game), health = SpiritModel.ins().actAttr['MaxHp']!;
  game.row('pages', 1).tap();
  await game.settle();
  game.row('listFetters', 0).tap('btnActive');
  await game.settle();
  // Once active, the fetter sinks behind those that aren't, from row 0 to row 2.
  expect(game.row('listFetters', 2).shows('imgActive')).toBe(true);
  // The 500 come from the fetter alone, as the health was noted after the bird's card was
  // activated.
  expect([SpiritModel.ins().actAttr['MaxHp'], power(game) > before]).toEqual([health + 500, true]);
  // After a restart and a wait, the page is opened again to prove that cards and fetter were kept
  // and still count.
  game.world.restart();
  await game.pass(40_000);
  await game.open('SpiritMainView', SpiritTab.ATLAS);
  expect([SpiritModel.ins().actAttr['MaxHp'], game.row('list', 4).text('labName')]).toEqual([health + 500, '云团子']);
  expect(game.row('list', 4).shows('grpStar')).toBe(true);
});

test('who comes back to the atlas sees what its tab says', async () => {
  const game = await play(state);
  await game.open('SpiritMainView', SpiritTab.ATLAS);
  game.row('pages', 1).tap();
  await game.settle();
  for (const tab of [SpiritTab.HATCH, SpiritTab.ATLAS]) {
    game.row('tabs', tab).tap();
    await game.settle();
  }
  // The second page was open when the atlas was left; on return the selected tab and the visible
  // list must agree on the first.
  expect([game.part('pages').selectedIndex, game.shows('scrCards')]).toEqual([0, true]);
});
