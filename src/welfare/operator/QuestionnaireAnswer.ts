/*
 * Draws one option of a question and passes taps on to QuestionnaireModel. The row keeps no choice
 * of its own: a tap changes the model, and the change repaints the rows.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full, onPaper } from '../../ui/kit/look';
import { OPEN, QuestionnaireModel } from './QuestionnaireModel';
import { QuestionType } from './QuestionType';

/** An option of a question. */
export interface Option {
  readonly Id: number;
  readonly No: number;
  /** A `QuestionType`. */
  readonly ty: number;
  readonly content: string;
}

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 58 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  radio: { is: 'Radio', left: 16, midY: 0, touchable: false },
  check: { is: 'Check', left: 16, midY: 0, touchable: false },
  labText: { is: 'Label', ...onPaper.body, left: 76, midY: 0 },
} satisfies Parts;

export class QuestionnaireAnswer extends BaseItemRender<Option, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this, this.choose);
    // Each row listens to every answer, since choosing one option must also clear the mark of the
    // one it replaces.
    this.refreshOn(this.dataChanged, QuestionnaireModel.ins().setAnswer);
  }

  protected override dataChanged(): void {
    const { imgBack, radio, check, labText } = this.ui, { ty, content } = this.data;
    labText.text = content;
    radio.visible = ty === QuestionType.DANXUAN;
    // Any type but DANXUAN gets the check box.
    check.visible = !radio.visible;
    radio.selected = check.selected = this.isChosen;
    imgBack.source = this.isChosen ? 'kit/row-own' : 'kit/row';
  }

  private get pos() {
    // The model counts places from 1: the row with index 0 is pos 1.
    return this.itemIndex + 1;
  }

  private get isChosen() {
    return !!QuestionnaireModel.ins().getAnswer(this.data.No)?.chooses?.some(({ pos }) => pos === this.pos);
  }

  private choose() {
    const model = QuestionnaireModel.ins(), { No, ty, content } = this.data;
    // The same one again would take the words back that belong to it.
    if (model.openType !== OPEN || (ty === QuestionType.DANXUAN && this.isChosen)) return;
    // For DANXUAN this replaces the choice; for DUOXUAN a second tap on the same option takes it
    // back.
    model.setAnswer(No, { pos: this.pos, context: content }, ty);
  }
}
