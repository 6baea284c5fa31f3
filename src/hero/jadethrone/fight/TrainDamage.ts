/*
 * Shows the damage of one training, with a badge for a new best. The result window and the
 * floating panel both create one and hand it the result of the fight through show.
 */
import type { battle } from '../../../../build/types/messages';
import { type Parts, Widget } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { StringUtils } from '../../../framework/util/StringUtils';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { onPicture } from '../../../ui/kit/look';
import type { FightResult } from '../../../battle/flow/FightModel';

const skin = {
  self: { is: 'Self', column: { gap: 8, alignX: 'middle' }, midX: 0 },
  imgNewScore: { is: 'Badge', text: '新纪录', colour: 'red' },
  txtDamage: { is: 'Label', ...onPicture.heading },
} satisfies Parts;

/** What the training dummy has suffered, and whether that is more than ever before. */
export class TrainDamage extends Widget<typeof skin> {
  static override skin: object = skin;

  show(result: FightResult | undefined): void {
    // The result may be missing, or lack its traindummy part; then the damage reads 0 and the
    // badge stays hidden.
    const { hurt = 0, isupdate = 0 } = (result?.['traindummy'] ?? {}) as Partial<battle.TrainingOutcome>;
    this.ui.txtDamage.runs = TextFlow(StringUtils.format(Lang.TRAIN_ALLHURT, CommonUtils.transNum(hurt)));
    // isupdate is a number, where anything but 0 means a new best.
    this.ui.imgNewScore.visible = !!isupdate;
  }
}
