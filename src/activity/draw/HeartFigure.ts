import { type Parts, Tween } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { STAND } from '../../framework/anim/stand';
import { Conf } from '../../framework/config/Conf';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { BaseView } from '../../framework/view/BaseView';
import { onPicture } from '../../ui/kit/look';

const FADE = 500;
const SPIRIT_SIZE = 2;

const skin = {
  self: { is: 'Self', width: 720, height: 640 },
  grpDraw: { is: 'HeroPainting', midX: 0, bottom: 70, scale: 0.88, touchable: false, childrenTouchable: false },
  grpName: {
    is: 'Group', midX: 0, bottom: 0, column: { gap: 2, alignX: 'middle' }, parts: {
      labName: { is: 'Label', ...onPicture.title }, labSure: { is: 'Label', ...onPicture.note },
    },
  },
} satisfies Parts;

/** The hero or the spirit that the player has at heart, at full size. */
export class HeartFigure extends BaseView<typeof skin> {
  static override skin: object = skin;
  private spirit: BaseUIEntity | null = null;
  private shown = 0;

  /** A hero by his number, a spirit by its item, with `words` below; without a name he is only an example. The same one stays as it is. */
  show(no: number, words: string, isNamed = true): void {
    const { grpDraw, labName, labSure } = this.ui, item = Conf.ItemData[no], hero = Conf.HeroData[no];
    labName.text = item?.ItemName ?? hero?.Name ?? '';
    labName.colour = item ? ColorUtil.getColorByQuality(item.Rare, false, true) : onPicture.title.colour;
    labName.visible = isNamed;
    labSure.text = words;
    if (no === this.shown) return;
    this.clearFigure();
    this.shown = no;
    if (item) this.spirit = createDB({ dbName: `${item.SubKind}`, aniName: STAND, loopTime: 0 }, 0, 0, grpDraw, SPIRIT_SIZE, SPIRIT_SIZE);
    else if (hero) grpDraw.show(no);
    grpDraw.alpha = 0;
    Tween.of(grpDraw).to({ alpha: 1 }, FADE);
  }

  protected override leftStage(): void {
    super.leftStage();
    this.clearFigure();
  }

  private clearFigure() {
    Tween.stop(this.ui.grpDraw);
    this.ui.grpDraw.hide();
    this.spirit?.release();
    this.spirit = null;
    this.shown = 0;
  }
}
