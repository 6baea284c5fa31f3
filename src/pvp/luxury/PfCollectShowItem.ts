/*
 * Draws the showcase card with the means of PfCollectItem, but in the lighter look for pictures,
 * without a check box, and with the effect that the table row names itself.
 */
import type { PlatformLeagueCollect } from '../../../build/types/tables';
import type { Parts } from '../../engine';
import { onPicture } from '../../ui/kit/look';
import { cardSkin, PfCollectItem } from './PfCollectItem';

const { lblName, lblTime } = cardSkin;

const skin = {
  ...cardSkin, lblName: { ...lblName, ...onPicture.strong }, lblTime: { ...lblTime, ...onPicture.note, size: 20 },
} satisfies Parts;

/** The card in the showcase: only shown. */
export class PfCollectShowItem extends PfCollectItem {
  static override skin: object = skin;

  /**
   * Without super neither the tap nor the refresh is registered; new data comes from the panel's
   * showCase.
   */
  protected override addEvents(): void {}

  protected override effectOf({ Effect }: PlatformLeagueCollect): string {
    return Effect;
  }

  protected override showChoice(): void {
    this.ui.cbChoose.visible = false;
  }
}
