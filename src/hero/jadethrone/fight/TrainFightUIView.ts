/*
 * Adds the player's best damage to the battle display and moves the running damage below it.
 */
import { Label } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { feature } from '../../../framework/event/features';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { StringUtils } from '../../../framework/util/StringUtils';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { onPicture } from '../../../ui/kit/look';
import { FightUIView } from '../../../battle/view/hud/FightUIView';

const HURT_Y = 172;

/** Around the battle against the training dummy: the damage so far, and the best that the player has done. */
export class TrainFightUIView extends FightUIView {
  /**
   * One label for the life of the display, placed at 140 and so 32 above the running damage.
   */
  private readonly labBest = Object.assign(new Label(), onPicture.note, { midX: 0, y: 140, touchable: false });

  override init(): void {
    super.init();
    // Without the feature the best counts as 0, and a best of 0 leaves the label empty.
    const maxhurt = feature('JadeThroneModel')?.maxhurt ?? 0, text = StringUtils.format(Lang.TRAIN_BATTLEMAXHURT, CommonUtils.transNum(maxhurt));
    this.ui.hurtLabGroup.top = HURT_Y;
    this.labBest.runs = TextFlow(maxhurt ? text : '');
    // init may run again; the label is added only once.
    if (!this.labBest.parent) this.add(this.labBest, 0);
  }
}
