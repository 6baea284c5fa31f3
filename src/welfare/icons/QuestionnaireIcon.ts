/*
 * Shows the icon of a survey with the time that is left for it. Answers and new content touch just
 * the red point, while a push about its opening also starts the countdown anew.
 */
import type { Label } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { DateUtils } from '../../framework/util/DateUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { Span } from '../../framework/util/timeStyles';
import { OPEN, QuestionnaireModel } from '../operator/QuestionnaireModel';
import { CommonIconBtn } from '../../main/icons/CommonIconBtn';

/** The countdown may end a moment early, and then it would still be open. */
const MARGIN = 1;

/** A survey, as long as it can be answered. */
export class QuestionnaireIcon extends CommonIconBtn {
  /**
   * Both must hold: a survey that is open but has run out of time is hidden.
   */
  override get innerVisible(): boolean {
    const { leftTime, openType } = QuestionnaireModel.ins();
    return leftTime > 0 && openType === OPEN;
  }

  override get isShowRP(): boolean {
    return super.isShowRP || QuestionnaireModel.ins().red;
  }

  /**
   * The countdown gives milliseconds and the formatter takes seconds, so 90000 becomes 90.
   */
  override timeFormat(label: Label, msLeft: number): void {
    label.text = StringUtils.format(Lang.FUNC_END, DateUtils.getFormatBySecond(msLeft / 1000, Span.ROUGH));
  }

  protected override addEvents(): void {
    super.addEvents();
    const model = QuestionnaireModel.ins();
    this.refreshOn(this.updateRP, model.setAnswer, model.setContent);
    this.refreshOn(this.showEnd, model.setOpenPush);
  }

  private showEnd() {
    // With 60 left it counts from 61, so that the survey has surely run out when the count ends. A
    // hidden icon gets 0.
    this.addCountDown(this.innerVisible ? QuestionnaireModel.ins().leftTime + MARGIN : 0, true, true, true);
    this.updateRP();
  }
}
