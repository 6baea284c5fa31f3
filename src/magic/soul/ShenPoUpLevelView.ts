/*
 * Shows what one more level brings to a soul piece and asks the server for it. Everything on
 * display comes from the piece's number and level at opening; the request needs only the id.
 */
import { AttrUtil } from '../../records/AttrUtil';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { iconOf } from '../../hero/equip/iconOf';
import { price } from '../../ui/cost/price';
import { SoulRiseWin } from './SoulRiseWin';
import { UniverseCtrl } from './UniverseCtrl';
import { levelOf } from './UniverseModel';

/** A soul piece gains a level. */
export class ShenPoUpLevelView extends SoulRiseWin {
  override winName = '神魄强化';
  private pieceId = 0;

  override open(piece: BagItemInfo): void {
    super.open();
    this.pieceId = piece.Id;
    const { ItemNo, Streng = 0 } = piece, cost = levelOf(piece)?.Cost, isMax = !cost;
    const [now, next] = [Streng, Streng + 1].map((level) => AttrUtil.getAttrArr(AttrUtil.getEquipAttrs(ItemNo, level)));
    // Attributes are matched by key and not by position. At level 4 each one is set against its
    // value at level 5, and one that is found only there gets no line.
    const steps = now!.map(({ key, attrName, attrValue }) => (
      { title: attrName, currAtt: attrValue, nextAtt: next!.find((row) => row.key === key)?.attrValue, isMax }
    ));
    const thing = Object.assign(iconOf(piece), { isCanClick: true });
    this.show({ thing, steps, costs: cost ? [price(cost.ItemNo, cost.Amount)] : [], isMax });
  }

  protected override send(): void {
    UniverseCtrl.ins().godsoulGradeReq(this.pieceId);
  }
}
