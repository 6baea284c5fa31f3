/*
 * Drives the spirit window and the view of a new spirit inside a simulated game that each test
 * starts anew with `play`. The tests open a view, tap it or post through a model, and then compare
 * what the view's parts or the shared models hold.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { tapAll } from '../../../tests/kit/tapAll';
import { GuideModel } from '../../main/guide/GuideModel';
import { PropItemInfo } from '../../records/PropItemInfo';
import { EGG_LESSON } from './SpiritCtrl';
import { SpiritModel } from './SpiritModel';
import { SpiritTab } from './spiritTabs';

test('each tab brings its rules, its ground and its moneys; others can cover the window', async () => {
  const game = await play();
  const view = await game.open('SpiritMainView');
  const shown = () => [view.getTabPaneIndex(), view.helpId, view.ui.imgBg.source, view.ui.comTopView.moneys];
  // No tab has been tapped yet, so these moneys are still the ones that the skin sets.
  expect(shown()).toEqual([SpiritTab.HATCH, 156, 'spirit_bg_0_jpg', [0, 2]]);
  game.row('tabs', SpiritTab.ATLAS).tap();
  await game.settle();
  expect(shown()).toEqual([SpiritTab.ATLAS, 162, 'spirit_bg_4_jpg', [0, 2]]);
  const model = SpiritModel.ins();
  // `postMask` hands its observers 2 for anything but 0, which shows the plate, and 1 for 0, which
  // hides it.
  model.postMask(1);
  expect(view.ui.rectMask.visible).toBe(true);
  model.postMask(0);
  expect(view.ui.rectMask.visible).toBe(false);
});

test('whatever is tapped, the player finds back', async () => {
  const items = [110011, 110012, 110101].map((ItemNo, i) => ({ Id: i + 1, ItemNo, Amount: 9 }));
  const game = await play({ bag: { items, lastId: 3 } });
  expect(await tapAll(game, 'SpiritMainView')).toContain('btnOneKey');
  expect(await tapAll(game, 'SpiritMainView', SpiritTab.ATLAS)).toContain('listFetters');
});

test('closed in the lesson about the first egg, the guide goes on', async () => {
  const game = await play(), guide = GuideModel.ins();
  const view = await game.open('SpiritMainView');
  guide.currentId = EGG_LESSON;
  // An index that is set lets the check below see that closing clears it along with the id.
  guide.currentIndex = 0;
  view.closeSelf();
  expect([guide.currentId, guide.currentIndex]).toEqual([undefined, undefined]);
});

// Each row gives the three arguments of the view, the number it must draw and whether `grpExtra`
// shows. In the second row the reward's own 110001 wins over the 110012 passed first.
test.each([
  ['by its own number', [0, undefined, 110003], 110003, false],
  ['by the reward as the server names it', [110012, { tagtype: 'item', no: 110001, count: 1 }], 110001, true],
  ['by the icon of the reward', [110011, Object.assign(new PropItemInfo(), { ItemNo: 110002 })], 110002, false],
] as const)('a new spirit is known %s', async (_, [egg, reward, no], expected, hasMore) => {
  const game = await play();
  const { ui } = await game.open('HatchRewView', egg, reward, no);
  expect([ui.draw.data, ui.grpExtra.visible]).toEqual([expected, hasMore]);
});
