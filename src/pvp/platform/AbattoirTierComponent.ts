/*
 * Draws one battlefield as a picture and turns a tap on it into a SELECT_TIERNO event, which
 * AbattoirView answers by moving its card to that tier.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { SoundId } from '../../framework/sound/SoundId';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { AbattoirModel } from './AbattoirModel';
import { CLOUD_CARD, type Field, tierImage } from './tiers';

const skin = {
  self: { is: 'Self', width: 112, height: 112, touchable: true },
  imgTier: { is: 'Picture', midX: 0, top: 4, width: 84, height: 84 },
} satisfies Parts;

/** A battlefield in the bar. A tap shows its first tier. */
export class AbattoirTierComponent extends BaseItemRender<Field, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this, () => {
      // Object.entries walks integer keys in ascending order, so the find yields the lowest tier
      // number of this type. With no such tier, CLOUD_CARD is sent instead.
      const tiers = Object.entries(Conf.PlatformLeagueTier), first = tiers.find(([, { TierType }]) => TierType === this.data.type);
      SoundMgr.ins().playSoundById(SoundId.TAP);
      AbattoirModel.ins().dispatch('SELECT_TIERNO', first ? Number(first[0]) : CLOUD_CARD);
    });
  }

  protected override dataChanged(): void {
    this.ui.imgTier.source = tierImage(this.data.type);
  }
}
