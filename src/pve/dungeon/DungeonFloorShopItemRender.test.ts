/*
 * Gives one tile a known item, an unknown one and the known one again, and checks each time
 * whether it shows.
 */
import { expect, test, vi } from 'vitest';
import { play } from '../../../tests/kit/play';
import { stage } from '../../engine';
import { DungeonFloorShopItemRender } from './DungeonFloorShopItemRender';

test('goods that only a newer client knows leave their place empty', async () => {
  await play();
  const tile = stage.add(new DungeonFloorShopItemRender()), report = vi.spyOn(console, 'error').mockImplementation(() => {});
  const shown = (itemNo: number) => {
    tile.data = { itemId: 1, stat: 0, itemNo, itemTag: '', count: 1, priceType: 1, price: 100, discount: 80 };
    return [tile.visible, report.mock.calls.length];
  };
  // The spy counts across all three calls, so the last 1 is still the error of the second.
  expect([10001, 99_999_999, 10001].map(shown)).toEqual([[true, 0], [false, 1], [true, 1]]);
});
