/*
 * Shows a place from the data handed over with it, and replaces whatever the base would look up
 * among the player's own heroes.
 */
import { Vopen } from '../../../framework/view/ViewMgr';
import type { BagItemInfo } from '../../../records/BagItemInfo';
import { GameGirdHelper } from '../../GameGirdHelper';
import { PotentialEqItem } from './PotentialEqItem';

/** What another player's hero has learnt: the player can only look. */
export class OthersPoItem extends PotentialEqItem {
  protected override get isLocked(): boolean {
    return false;
  }

  protected override dataChanged(): void {
    super.dataChanged();
    // Hidden after the base has run, which shows the plus on an empty unlocked place.
    this.ui.imgAdd.visible = false;
  }

  protected override showRed(): void {
    this.ui.imgRed.visible = false;
  }

  protected override onTap(): void {
    const { piece, gameGird } = this.data;
    if (piece) Vopen('TipPotential', piece, false, gameGird);
  }

  protected override gridEffect({ ItemNo }: BagItemInfo): string {
    // The grid comes with the data, since the player's bag doesn't hold it.
    const grid = GameGirdHelper.disOtherGird(this.data.gameGird);
    return grid?.runes.includes(ItemNo) ? (GameGirdHelper.GameGirdSmallEff[grid.Rare] ?? '') : '';
  }
}
