/*
 * A square picture of one creature in a fetter, with a mask over it while its card isn't active.
 * Both pictures come from the SubKind, and a tap on either opens the tip of the creature's item.
 */
import { TipWin } from '../../../bag/TipWin';
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { PathUtil } from '../../../framework/util/PathUtil';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { full } from '../../../ui/kit/look';

export interface FetterSpirit {
  subKind: number;
  /** Is its card active? */
  isAct: boolean;
}

/**
 * Picture and mask fill the same square, so the mask covers its creature; being declared later, it
 * stands after it in the skin.
 */
const face = { is: 'Picture', ...full, touchable: true, exactHit: true } as const;

const AtlasFetterSpiritSkin = {
  self: { is: 'Self', width: 128, height: 128 },
  imgSpirit: face,
  imgMask: face,
} satisfies Parts;

/** One of the creatures of a fetter; in the dark until its card is active. */
export class AtlasFetterSpiritView extends BaseItemRender<FetterSpirit, typeof AtlasFetterSpiritSkin> {
  static override skin: object = AtlasFetterSpiritSkin;

  protected override addEvents(): void {
    const { imgSpirit, imgMask } = this.ui;
    // The mask can be what the finger meets while the card is inactive, so it answers in the same
    // way as the picture.
    for (const picture of [imgSpirit, imgMask]) {
      // Looked up at the tap from the present data; the SubKind must have a row in
      // Conf.ElfLotteryAtlas.
      this.addTouchEvent(picture, () => TipWin.showItemTipsByNo(Conf.ElfLotteryAtlas[this.data.subKind]!.ItemNo));
    }
  }

  protected override dataChanged(): void {
    const { imgSpirit, imgMask } = this.ui, { subKind, isAct } = this.data;
    imgSpirit.source = PathUtil.getSpiritFetterImg(subKind);
    imgMask.source = PathUtil.getSpiritFetterMask(subKind);
    imgMask.visible = !isAct;
  }
}
