/*
 * Brings the state of a survey into the model on two ways, the push 2041 and the reply to 2042,
 * both through setOpenPush, so handing in updates it like news does.
 */
import type { sent } from '../../../build/types/messages';
import { BaseController } from '../../framework/event/BaseController';
import { QuestionnaireModel } from './QuestionnaireModel';

/** Hears of surveys, and hands answers in. */
export class QuestionnaireCtrl extends BaseController<QuestionnaireModel> {
  constructor() {
    super(QuestionnaireModel.ins());
    this.listen(2041, (push) => this.model.setOpenPush(push));
  }

  questionnaireAnswerReq(answers: sent.questionnaire_survey.Answer[]): void {
    this.send(2042, { question: this.model.question, answers }, (state) => this.model.setOpenPush(state));
  }
}
