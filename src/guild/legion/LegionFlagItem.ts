/*
 * Draws a legion's emblem from two numbers, an icon laid over a cloth, each turned into a
 * picture's path.
 */
import type { Parts } from '../../engine';
import { PathUtil } from '../../framework/util/PathUtil';
import { BaseView } from '../../framework/view/BaseView';
import { full } from '../../ui/kit/look';

const LegionFlagItemSkin = {
  self: { is: 'Self', width: 120, height: 140 },
  imgBtm: { is: 'Picture', ...full },
  imgHead: { is: 'Picture', midX: 0, top: 30, width: 62, height: 62 },
} satisfies Parts;

/** The emblem of a legion: a picture on its flag. */
export class LegionFlagItem extends BaseView<typeof LegionFlagItemSkin> {
  static override skin: object = LegionFlagItemSkin;

  /**
   * isSmall switches both pictures together. A number without a path gives null, which empties
   * that picture while the other still shows.
   */
  setFlagHead(icon: number, flag: number, isSmall = false): void {
    this.ui.imgHead.source = PathUtil.getLegionIconImg(icon, isSmall) ?? null;
    this.ui.imgBtm.source = PathUtil.getLegionFlagImg(flag, isSmall) ?? null;
  }
}
