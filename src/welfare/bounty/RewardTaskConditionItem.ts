/*
 * Shows one goal of the grade as a text, a bar and a tick, joining the goal's configured target to
 * the progress held by the model.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onPaper } from '../../ui/kit/look';
import { RewardTaskModel } from './RewardTaskModel';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 78 },
  labText: { is: 'Label', ...onPaper.strong, left: 8, top: 6 },
  imgDone: { is: 'Picture', right: 4, top: 0, width: 36, height: 36, source: 'kit/check-on' },
  bar: { is: 'Bar', left: 4, right: 4, bottom: 6, height: 28, colour: 'gold' },
} satisfies Parts;

/** A goal of the bounty grade. */
export class RewardTaskConditionItem extends BaseItemRender<number, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { labText, imgDone, bar } = this.ui, { Txt, Y } = Conf.RTGoals[this.data]!;
    // A goal the server has not mentioned counts as 0, as does everything before the grade is
    // known.
    const { y = 0 } = RewardTaskModel.ins().mainData.grade?.goals?.find(({ id }) => id === this.data) ?? {};
    labText.text = Txt;
    bar.max = Y;
    bar.value = y;
    // With a target of 5, progress 4 hides the tick, and 5 or 6 shows it.
    imgDone.visible = y >= Y;
  }
}
