import type { Parts } from '../../../engine';
import { PathUtil } from '../../../framework/util/PathUtil';
import { BaseView } from '../../../framework/view/BaseView';
import { full } from '../../../ui/kit/look';

const HeroAcousticHeadSkin = {
  self: { is: 'Self', width: 92, height: 92 },
  imgPlace: { is: 'Picture', ...full, source: 'kit/slot' },
  imgHead: { is: 'Picture', left: 5, right: 5, top: 5, bottom: 5 },
} satisfies Parts;

/** Who says it: a hero, or the player with the head that he has chosen. */
export class HeroAcousticHead extends BaseView<typeof HeroAcousticHeadSkin> {
  static override skin: object = HeroAcousticHeadSkin;

  show(no: number): void {
    this.ui.imgHead.source = PathUtil.getHeadImgPath(no);
  }
}
