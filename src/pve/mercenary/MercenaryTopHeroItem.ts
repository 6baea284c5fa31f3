/*
 * Draws one of the lobby's places for hired heroes, either with the hero's figure and his owner's
 * name or as a free place. New data creates, changes or removes the figure, of which the item
 * holds at most one. A tap on an occupied place hands the record to MercenaryModel and then has
 * MercenaryCtrl ask the server about the hero.
 */
import type { Parts } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full, onPicture } from '../../ui/kit/look';
import { MercenaryCtrl } from './MercenaryCtrl';
import type { MercenaryHeroData } from './MercenaryHeroData';
import { MercenaryModel } from './MercenaryModel';

const SCALE = 0.4;

const MercenaryTopHeroSkin = {
  self: { is: 'Self', width: 216, height: 296 },
  grpTouch: {
    is: 'Group', left: 0, right: 0, top: 0, height: 246, touchable: true, childrenTouchable: false, parts: {
      grpModel: { is: 'Group', midX: 0, bottom: 8, scale: 2.4 },
    },
  },
  imgName: { is: 'Picture', ...full, top: 254, source: 'kit/name-plate' },
  labName: { is: 'Label', ...onPicture.strong, midX: 0, bottom: 7, maxWidth: 180 },
} satisfies Parts;

/** A place for a hired hero: he stands there above the name of his owner. A tap shows what he can do. */
export class MercenaryTopHeroItem extends BaseItemRender<MercenaryHeroData | null, typeof MercenaryTopHeroSkin> {
  static override skin: object = MercenaryTopHeroSkin;
  private model: BaseUIEntity | null = null;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.grpTouch, () => this.look());
  }

  protected override dataChanged(): void {
    const { data, ui: { labName, grpModel } } = this;
    labName.text = data ? data.owner : Lang.MERCENARY_NO_HERO;
    if (!data) {
      this.model?.removeSelf();
      // Without this the next hero would refresh a figure that has been removed, instead of
      // getting a new one.
      this.model = null;
      return;
    }
    const name = CommonUtils.getHeroModelByNo(data.HeroNo, data.FashionNo);
    // The figure at hand is reused, so going from one hero to another does not put a second one
    // into the group.
    if (this.model) this.model.refresh(name);
    else this.model = createDB(name, 0, 0, grpModel, SCALE, SCALE);
  }

  private look() {
    const { data } = this;
    if (!data) return;
    // Must come before the request: requestLookMercenaryHero reads this record from the model and
    // returns without sending if there is none.
    MercenaryModel.ins().setCurPlayHeroData(data);
    MercenaryCtrl.ins().requestLookMercenaryHero(data.HeroNo, data.ouid);
  }
}
