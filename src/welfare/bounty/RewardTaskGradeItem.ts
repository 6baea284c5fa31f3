/*
 * Shows one grade with the text of its benefits, as reached or locked. The row's data is the
 * grade's number, compared with the player's grade in the model each time the row is drawn.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onPaper, rowBack } from '../../ui/kit/look';
import { RewardTaskModel } from './RewardTaskModel';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 100 },
  imgBack: rowBack,
  imgMedal: { is: 'Picture', left: 16, midY: 0, width: 70, height: 70 },
  labGrade: { is: 'Label', ...onPaper.heading, left: 16, width: 70, midY: -1, alignX: 'middle' },
  labText: { is: 'Label', ...onPaper.body, size: 22, left: 104, right: 96, midY: 0 },
  imgReached: { is: 'Badge', right: 16, midY: 0, text: '已生效', colour: 'green' },
  imgLock: { is: 'Picture', right: 30, midY: 0, width: 34, height: 40, source: 'kit/lock' },
} satisfies Parts;

/** A bounty grade, and what it brings. */
export class RewardTaskGradeItem extends BaseItemRender<number, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgMedal, labGrade, labText, imgReached, imgLock } = this.ui;
    // At grade 3, rows 2 and 3 are reached and row 4 is locked. While no grade is known, 0 stands
    // in for it and every grade from 1 up is locked.
    const isReached = (RewardTaskModel.ins().mainData.grade?.grade ?? 0) >= this.data;
    imgMedal.source = isReached ? 'kit/ring-on' : 'kit/ring';
    labGrade.text = `${this.data}`;
    labText.runs = TextFlow(Conf.RTSelfGrade[this.data]!.Txt);
    // Badge and lock share the right edge, so exactly one of them is shown.
    imgReached.visible = isReached;
    imgLock.visible = !isReached;
  }
}
