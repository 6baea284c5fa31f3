/*
 * Shows one way of casting fragments, with its price for one and for ten casts and a few of the
 * items it can bring. Its data is just the number of a row in WorkShopInfo, and the texts, prices
 * and rewards are looked up from there. A tap first checks the matching price row and then sends
 * the request through BadgeCtrl. The red mark is set with the data and again after each
 * postWorkShop event.
 */
import type { WorkShopInfo } from '../../../build/types/tables';
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { PathUtil } from '../../framework/util/PathUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { PropItemInfo } from '../../records/PropItemInfo';
import { price } from '../../ui/cost/price';
import { onPaper } from '../../ui/kit/look';
import { BadgeCtrl } from './BadgeCtrl';
import { BadgeModel } from './BadgeModel';

/** So many of the best fragments. */
const SHOWN = 5;
const button = { width: 210, bottom: 24 } as const;
/**
 * Placed by the same midX of -150 or 150 as the buttons, so each price stands above its own
 * button.
 */
const cost = { is: 'CostRows', bottom: 104 } as const;

const skin = {
  self: { is: 'Self', width: 680, height: 400, touchable: false },
  card: {
    is: 'Card', left: 0, right: 0, top: 0, bottom: 0, parts: {
      imgThing: { is: 'Picture', left: 44, top: 34, width: 132, height: 132 },
      labName: { is: 'Label', ...onPaper.heading, left: 208, top: 36 },
      labHint: { is: 'Label', ...onPaper.note, left: 208, top: 76, text: '有机会获得' },
      list: { is: 'List', rowClass: 'BadgeWSUPItem', reuse: false, left: 202, top: 112, row: { gap: -2 } },
      imgLine: { is: 'Divider', left: 30, right: 30, top: 218 },
      cost1: { ...cost, midX: -150 },
      cost10: { ...cost, midX: 150 },
      btnOne: { is: 'BlueButton', ...button, midX: -150, label: '铸造一次' },
      btnTen: { is: 'GoldButton', ...button, midX: 150, label: '铸造十次' },
    },
  },
} satisfies Parts;

/** A way to cast fragments, by its number in the table. */
export class BadgeWSItem extends BaseItemRender<number, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    const { btnOne, btnTen, cost1, cost10 } = this.ui;
    // Sends only if firstShort finds nothing missing; with too few raw pieces the tap ends there.
    this.addTouchEvent(btnOne, () => !cost1.firstShort() && BadgeCtrl.ins().sendWorkShop(this.data, 1));
    this.addTouchEvent(btnTen, () => !cost10.firstShort() && BadgeCtrl.ins().sendWorkShop(this.data, 10));
    this.refreshOn(this.showRed, BadgeModel.ins().postWorkShop);
  }

  protected override dataChanged(): void {
    const { imgThing, labName, list, cost1, cost10 } = this.ui, { Name, NeedItemNo, NeedItemCnt, NeedItemCntTen, RewardNo } = this.row;
    imgThing.source = PathUtil.getIconPath(NeedItemNo);
    labName.text = Name;
    // Takes the last five entries across all groups, so the order in the reward table decides what
    // is shown. With groups of 4 and 3 entries these are the last two of the first and all three
    // of the second. The reward number must exist in the table.
    const fragments = Conf.RewardData[RewardNo]!.flat().slice(-SHOWN);
    // An item number without an entry yields an empty list here and drops out.
    list.rows.replaceAll(fragments.flatMap(({ ItemNo = 0 }) => PropItemInfo.createCfgItem(ItemNo, 1) ?? []));
    cost1.show([price(NeedItemNo, NeedItemCnt)]);
    cost10.show([price(NeedItemNo, NeedItemCntTen)]);
    this.showRed();
  }

  private get row(): WorkShopInfo {
    return Conf.WorkShopInfo[this.data]!;
  }

  private showRed() {
    // The red point is asked for by place in the table, not by number: with the keys 3 and 7,
    // number 7 has place 1. The keys are texts, hence the template.
    const place = Object.keys(Conf.WorkShopInfo).indexOf(`${this.data}`);
    this.ui.btnTen.red = BadgeModel.ins().getRedPoint(4, place);
  }
}
