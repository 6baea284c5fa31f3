import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vready } from '../../framework/view/ViewMgr';
import { PropItemInfo } from '../../records/PropItemInfo';
import { price } from '../cost/price';
import { type Goods, GoodsTile } from './GoodsTile';

const bought: Partial<Goods>[] = [];

class Tile extends GoodsTile<Partial<Goods>> {
  protected goods(): Goods {
    return { thing: PropItemInfo.createCfgItem(10003, 1)!, price: price('realyuanbao', 120), ...this.data };
  }

  protected buy(): void {
    bought.push(this.data);
  }
}

const skin = { list: { is: 'List', grid: { columns: 3 } } } satisfies Parts;

class Shelf extends BaseWin<typeof skin> {
  static override skin = skin;

  override initUI() {
    super.initUI();
    this.ui.list.rowClass = Tile;
    this.ui.list.rows.replaceAll([{ flag: '-30%' }, { isSold: true, flag: '-30%' }, { price: price('cash', 0) }]);
  }
}

test('a good says what it costs, and one that is sold out cannot be bought', async () => {
  const game = await play();
  const opening = Vready(Shelf);
  await game.settle();
  await opening;
  const rows = [0, 1, 2].map((i) => game.row('list', i));
  expect(rows.map((row) => row.text('btnBuy'))).toEqual(['120', '售 罄', '免 费']);
  expect(rows.map((row) => row.shows('badge'))).toEqual([true, false, false]);
  for (const row of rows) row.tap('btnBuy');
  expect(bought.map(({ isSold = false }) => isSold)).toEqual([false, false]);
});
