import { Conf } from '../../../framework/config/Conf';
import type { BagItemInfo } from '../../../records/BagItemInfo';
import type { PropItemInfo } from '../../../records/PropItemInfo';
import { PropType } from '../../../records/PropType';
import { RefundWin } from '../../../ui/reward/RefundWin';
import { UniverseCtrl } from '../UniverseCtrl';
import { UniverseModel } from '../UniverseModel';

/** Shows what the chosen pieces melt down to, before it is done. */
export class ShenPoResolveSureView extends RefundWin {
  override showStyle = 3;
  override titNameSource = 'soulJade_title_smeltReturn_png';

  override initUI(): void {
    super.initUI();
    this.ui.btnDo.label = '熔 炼';
  }

  override open(pieces: readonly BagItemInfo[]): void {
    super.open();
    const rewards = this.getGoosList(pieces);
    this.offer({
      preview: (show) => show(rewards),
      send: (done) => {
        UniverseCtrl.ins().godsoulSmeltReq(pieces.map(({ Id }) => Id), rewards);
        done();
      },
    });
  }

  /** What their levels have cost, and what is left of the pieces themselves; the rarest first. */
  getGoosList(pieces: readonly BagItemInfo[]): PropItemInfo[] {
    const all = pieces.flatMap((piece) => [
      ...UniverseModel.ins().getJadeResetProp(piece), ...PropType.getRewardList(Conf.GodSoulSmelt[piece.ItemNo]?.RewardNo ?? 0),
    ]);
    return PropType.combinePropItemInfos(all).sort((a, b) => (b.Rare ?? 0) - (a.Rare ?? 0));
  }
}
