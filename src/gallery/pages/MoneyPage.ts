/*
 * Puts money displays and buying windows together on one gallery page. The skin holds the fixed
 * examples as plain data, while addEvents sets the role's amounts, builds the three strips in code
 * and ties each button to a call. Amounts live in the shared RoleModel, not in the page, so what
 * is set here reaches whatever else reads that model.
 */
import type { Parts } from '../../engine';
import { MoneyType } from '../../role/MoneyType';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { CmnBuyView } from '../../ui/buy/CmnBuyView';
import { TopStrip } from '../../ui/kit/TopStrip';
import { Page } from './Page';
import { room, sheet } from './sheet';

const { Cash, RealYuanBao, HeroCoin } = MoneyType;
/**
 * Data for a price in Cash, 5000 unless told otherwise. Against the 36200 that addEvents sets,
 * need(2) can be paid and need(2, 90000000) cannot, so both outcomes of the comparison stand side
 * by side.
 */
const need = (showCompareType: number, num = 5000) => ({ moneyType: Cash, NoshowBack: true, compareParams: { num, showCompareType } });

const skin = {
  paper: {
    ...sheet, parts: {
      body: {
        is: 'Group', ...room, column: { gap: 18, alignX: 'middle' }, parts: {
          headStrip: { is: 'Heading', text: '标题栏' },
          strips: { is: 'Group', width: 636, height: 290 },
          headCost: { is: 'Heading', text: '花费' },
          onInk: {
            is: 'Ink', width: 600, height: 70, parts: {
              slots: {
                is: 'Group', midX: 0, midY: 0, row: { gap: 12 }, parts: {
                  c1: { is: 'CommonMoneyBarItem', data: { id: 10004, compareParams: { num: 20, showCompareType: 2 } } },
                  c2: { is: 'CommonMoneyBarItem', data: { moneyType: Cash, compareParams: { num: 20000, showCompareType: 2 } } },
                },
              },
            },
          },
          onPaper: {
            is: 'Group', row: { gap: 20 }, parts: {
              p1: { is: 'CommonMoneyBarItem', data: need(1) }, p2: { is: 'CommonMoneyBarItem', data: need(2) },
              p3: { is: 'CommonMoneyBarItem', data: need(2, 90000000) },
            },
          },
          headBuy: { is: 'Heading', text: '购买' },
          buttons: {
            is: 'Group', row: { gap: 16 }, parts: {
              btnQuick: { is: 'GoldButton', width: 180, label: '快捷购买' }, btnLimit: { is: 'BlueButton', width: 180, label: '限购' },
              btnPrices: { is: 'BlueButton', width: 180, label: '递增价' },
            },
          },
          more: {
            is: 'Group', row: { gap: 16 }, parts: {
              btnHero: { is: 'BlueButton', width: 180, label: '英雄' }, btnEarn: { is: 'GreenButton', width: 180, label: '金币+5000' },
            },
          },
        },
      },
    },
  },
} satisfies Parts;

/** What the player has, and how he spends it. */
export class MoneyPage extends Page<typeof skin> {
  static override skin = skin;

  protected override addEvents(): void {
    const { strips, btnQuick, btnLimit, btnPrices, btnHero, btnEarn } = this.ui;
    const role = RoleModel.ins();
    // Overwrites the amounts in the shared model, before the strips below are made.
    role.setAttrValue(RoleAttr.Cash, 36200);
    role.setAttrValue(RoleAttr.RealYuanBao, 2480);
    // The index ties a set of moneys to its title and its place: tops are 0, 96 and 192. A fourth
    // set would need a title of its own and more than the 290 of height that the skin gives the
    // group.
    [[Cash, RealYuanBao], [HeroCoin], [Cash, RealYuanBao, HeroCoin]].forEach((moneys, i) => {
      strips.add(Object.assign(new TopStrip(), { title: ['英雄', '聚贤阁', '商店'][i], moneys, top: i * 96 }));
    });
    // Common to three buttons. Each spreads it first, so fields written after it win: btnHero ends
    // with buyNo 1003, costNum 4000 and showHave false, but keeps costNo.
    const buy = { buyNo: 10001, costNo: 'realyuanbao', costNum: 100, showHave: true };
    const nothing = () => {};
    this.addTouchEvent(btnQuick, () => CmnBuyView.openQuick(2));
    this.addTouchEvent(btnLimit, () => CmnBuyView.openCmnBuy({ ...buy, limit: 5, limitType: 1 }, nothing, this));
    this.addTouchEvent(btnPrices, () => CmnBuyView.openCmnBuy({ ...buy, priceArr: [50, 100, 200, 400, 800, 1600], time: 1, limit: 5 }, nothing, this));
    this.addTouchEvent(btnHero, () => CmnBuyView.openCmnBuy({ ...buy, buyNo: 1003, costNum: 4000, showHave: false }, nothing, this));
    // Reads the amount at the moment of the touch, so presses add up: 36200, 41200, 46200.
    this.addTouchEvent(btnEarn, () => role.setAttrValue(RoleAttr.Cash, role.getMoneyValue(Cash) + 5000));
  }
}
