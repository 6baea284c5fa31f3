import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { PathUtil } from '../../../framework/util/PathUtil';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { colours, onPaper } from '../../../ui/kit/look';
import { SUIT } from './fires';

/** What a suit gives when all of it has so many stars. */
export interface ForceSuit {
  SuitNo: number;
  StarCnt: number;
  Light: number;
  /** How many fires have them. */
  star: number;
}

const RelicForceYHSuitItemSkin = {
  self: { is: 'Self', width: 270, height: 40 },
  labSuit: { is: 'Label', ...onPaper.note, size: 20, left: 0, midY: 0 },
  imgLight: { is: 'Picture', right: 0, midY: 0, width: 30, height: 30 },
} satisfies Parts;

/** A step of a suit, and the points that it gives for skills. */
export class RelicForceYHSuitItem extends BaseItemRender<ForceSuit, typeof RelicForceYHSuitItemSkin> {
  static override skin: object = RelicForceYHSuitItemSkin;

  protected override dataChanged(): void {
    const { labSuit, imgLight } = this.ui, { SuitNo, StarCnt, Light, star } = this.data, base = Conf.MagicElfBaseData;
    const name = SuitNo === 1 ? base.SuitEffectName1 : base.SuitEffectName2;
    labSuit.text = `${StarCnt}${Lang.YH_STAR}${name}(${Math.min(star, SUIT)}/${SUIT})  +${Light}`;
    labSuit.colour = star >= SUIT ? colours.paper.good : colours.paper.weak;
    imgLight.source = PathUtil.getVirtualPath(base.BlessItem.toLowerCase());
  }
}
