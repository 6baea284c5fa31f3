/*
 * Shows the grades of one order as rows with a low and a high side. The rows come from
 * HeroOrderModel by sub-type, are turned into steps by stepOf and handed to the list of OrderPane.
 * A fresh record and one fetched after a claim reach the pane by different ways, and both end in
 * showGrades.
 */
import type { Parts } from '../../engine';
import { full } from '../../ui/kit/look';
import { OrderPane, orderSkin } from '../../ui/order/OrderPane';
import type { OrderRow } from '../../ui/order/OrderRow';
import { HeroOrderModel, type HeroOrderRow } from './HeroOrderModel';
import { lookOf } from './heroOrders';

const { head, scroll } = orderSkin('HeroOrderItem');

const skin = { self: { is: 'Self', ...full }, head: { ...head, top: 0 }, scroll: { ...scroll, top: 50 } } satisfies Parts;

/** What the grades of an order bring. */
export class HeroOrderCom1 extends OrderPane {
  static override skin: object = skin;

  constructor(_themeId: number, private readonly type: number, _tabNo: number, private readonly subType: number) {
    super();
  }

  override onAdded(): void {
    super.onAdded();
    const model = HeroOrderModel.ins(), { ImgName, ImgHighName } = lookOf(this.type, this.subType);
    this.ui.imgLow.source = ImgName;
    this.ui.imgHigh.source = ImgHighName;
    model.onEv('heroOrder', () => this.showGrades(), this);
    // setData dispatches the event, postsetData does not; without this second watch a claimed row
    // would keep its old state.
    this.observe(model.postsetData, () => this.showGrades());
    this.showGrades();
  }

  private showGrades() {
    const model = HeroOrderModel.ins(), { subType } = this, rows = model.itemD[subType] ?? [];
    if (!rows.length) return;
    // Must come before stepOf, which compares each Id with it to find isLast. With no high grade
    // it is 0.
    model.maxRewardNum = rows.findLast(({ IsHigh }) => IsHigh)?.Id ?? 0;
    this.ui.imgMask.visible = !rows[0]!.IsBuyHigh;
    this.showRows(rows.map((row, i) => this.stepOf(row, rows[i - 1])));
  }

  /** A grade as a step of the way. What leads to the last one stands in the row before. */
  private stepOf(row: HeroOrderRow, before: HeroOrderRow | undefined): OrderRow & HeroOrderRow {
    // A row without experience of its own borrows that of the row before, and its total grows by
    // as much: after a row with Exp 100 and Experience 500, it gets 100 and 600. Other totals stay
    // as they are.
    const { index, isCangetAll: IsOneGet, maxRewardNum, score: Score } = HeroOrderModel.ins(), Exp = row.Exp || (before?.Exp ?? 0);
    return {
      ...row, Exp, Experience: row.Experience + Exp - row.Exp, Score, IsOneGet, LowRew: row.LowReward, HighRew: row.HighReward,
      Index: row.Id, toIndex: index[this.subType] ?? 0, isLast: row.Id === maxRewardNum, title: `${row.Id}`,
    };
  }
}
