import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { stage } from '../../engine';
import { Vmgr } from '../../framework/view/ViewMgr';
import { PropItemInfo } from '../../records/PropItemInfo';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { price } from '../cost/price';
import { GoodsRow } from './GoodsRow';
import { GoodsTile } from './GoodsTile';

const bought: number[] = [];

const NEWER = 987654;
const offer = (left: number) => ({
  item: PropItemInfo.createCfgItem(left === NEWER ? NEWER : 100005, 2), price: price('cash', 200), left, discount: 8,
});
class SampleGoodsRow extends GoodsRow<number> {
  protected override offer() {
    return offer(this.data);
  }
  protected override buy(count: number) {
    bought.push(count);
  }
}
class SampleGoodsTile extends GoodsTile<number> {
  protected override offer() {
    return offer(this.data);
  }
  protected override buy() {}
}

test.each([SampleGoodsRow, SampleGoodsTile])('goods say their price and discount, or that they are sold out', async (type) => {
  await play({ role: { numbers: { Cash: 500 } } });
  const row = stage.add(new type()), { ui } = row;
  row.data = 3;
  expect([ui.labPrice.text, ui.imgDiscount.visible, ui.btnBuy.visible, ui.imgSold.visible]).toEqual(['200', true, true, false]);
  row.data = 0;
  expect([ui.grpPrice.visible, ui.imgDiscount.visible, ui.btnBuy.visible, ui.imgSold.visible]).toEqual([false, false, false, true]);
  // The server may sell what this client does not know yet.
  row.data = NEWER;
  const before = row.visible;
  row.data = 1;
  expect([before, row.visible]).toEqual([false, true]);
});

test('the player chooses how many; who cannot pay is shown the ways to the money', async () => {
  const game = await play({ role: { numbers: { Cash: 500 } } }), row = stage.add(new SampleGoodsRow());
  row.data = 3;
  row.ui.btnBuy.raise('tap');
  await game.settle();
  Vmgr.getView('CmnBuyView')!.ui.btnBuy.raise('tap');
  await game.settle();
  expect(bought).toEqual([1]);
  RoleModel.ins().setAttrValue(RoleAttr.Cash, 100);
  row.ui.btnBuy.raise('tap');
  await game.settle();
  expect(game.front).toBe('ItemGetWayView');
});
