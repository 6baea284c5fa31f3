import { expect, test, vi } from 'vitest';
import { play } from '../../tests/kit/play';
import { stage } from '../engine';
import { AppVars } from '../framework/util/AppVars';
import { gate } from '../framework/view/ActivateUtils';
import { PathUtil } from '../framework/util/PathUtil';
import { RoleModel } from '../role/RoleModel';
import { ShopHelp } from './ShopHelp';
import { type Page, ShopModel } from './ShopModel';
import { ShopViewItemTag } from './ShopViewItemTag';

const owns = (Cash: number, RealYuanBao: number) => ({
  role: { numbers: { Cash, RealYuanBao, Grade: 30 } }, bag: { items: [{ Id: 1, ItemNo: 10019, Amount: 7 }], lastId: 1 },
});

test('a price is paid with a money, an item, or what a feature keeps', async () => {
  await play(owns(5, 300));
  const had = ([price, item]: readonly [number | string, number?]) => ShopHelp.currencyHadNum(price, item);
  expect(([[2], ['RealYuanBao'], [11, 10019], [11], [12], [18], [55]] as const).map(had)).toEqual([300, 300, 7, 0, 0, 0, 0]);
  const cash = RoleModel.ins().getRoleImgByAttr(0);
  expect([ShopHelp.currencyImgStr(11), ShopHelp.currencyImgStr(12), ShopHelp.currencyImgStr(11, 10019)])
    .toEqual([cash, cash, PathUtil.getSmallIconPath(10019)]);
});

test('what a newer server sells beyond the tables is not on the shelves', async () => {
  await play();
  const goods = [{ item_no: 10001 }, { item_no: 987654 }, { item_no: 0, item_tag: 'cash' }, { item_tag: 'newer' }];
  const shown = vi.fn(), model = ShopModel.ins();
  model.onEv('MAIN_UI_BACK', ({ ilist }: Page) => shown(ilist), {});
  model.setPage('MAIN_UI_BACK', { shop_no: 1001, ilist: goods } as Page);
  expect(shown).toHaveBeenCalledWith([goods[0], goods[2]]);
});

test('shops of a group share a tab; that of the guild waits for its second shop', async () => {
  await play();
  const { isOpen } = gate, tabOf = (shop: number) => ShopHelp.judgeShopIdInTab(shop);
  gate.isOpen = (id) => id !== 1345;
  expect([1002, 1028, 1010, 1009].map((shop) => tabOf(shop).IsInAry)).toEqual([false, true, false, true]);
  gate.isOpen = () => true;
  expect(tabOf(1002)).toEqual({ IsInAry: true, ShopTypeAry: [1002, 1028], ShopType: 1002 });
  gate.isOpen = isOpen;
});

test('who buys all at once learns which moneys he lacks', async () => {
  await play(owns(0, 129));
  const row = { ItemNo: 10001, ItemCnt: 1, PriceType: 2, Price: 100 };
  const rows = [{ ...row, Discount: 8 }, { ...row, Price: 50 }];
  expect([ShopHelp.getCost(rows), ShopHelp.getCost(rows.slice(1))]).toEqual([[2], []]);
  expect(ShopHelp.getShowCfg(0).every(({ cnf }) => cnf.PriceType === 1)).toBe(true);
  // One is not shown, and one is for those of a higher level.
  expect(ShopHelp.getShowCfg().map(({ id }) => id)).toEqual([1, 2, 3, 4]);
});

test('a discount is said as the language says it', async () => {
  await play();
  const tag = stage.add(new ShopViewItemTag()), { grpCn, labCn, grpOther, labOther } = tag.ui;
  tag.data = 8;
  expect([grpCn.visible, grpOther.visible, labCn.text]).toEqual([true, false, '8']);
  AppVars.lang = 'en';
  tag.data = null;
  tag.data = 8;
  expect([grpCn.visible, grpOther.visible, labOther.text]).toEqual([false, true, '20%\no']);
  AppVars.lang = '';
});
