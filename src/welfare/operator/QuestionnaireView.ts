/*
 * Walks the player through a survey one question at a time and sends all answers together on
 * submit. QuestionnaireModel holds the index, the answers and the open state; the buttons and text
 * boxes write to it, and the show methods, tied to its setters by refreshOn, draw the window again
 * from it. Typed words wait in the input until a blur, Next or Submit brings them into the model
 * through keepWords.
 */
import type { TextInput } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { Span } from '../../framework/util/timeStyles';
import { BaseWin } from '../../framework/view/BaseWin';
import { colours } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import type { Option } from './QuestionnaireAnswer';
import { QuestionnaireCtrl } from './QuestionnaireCtrl';
import { OPEN, type Question, QuestionnaireModel } from './QuestionnaireModel';
import { QuestionnaireSkin } from './QuestionnaireSkin';
import { QuestionType } from './QuestionType';

const INDENT = '　　';
/**
 * The {0} stays open for showTimeLeft, which gets this as part of its words. toString(16) drops
 * leading zeros, so 0x00ff00 would be written 0xff00, which is the same number.
 */
const TIME = `|C=0x${colours.paper.good.toString(16)}&T={0}|`;

/** A survey: one question after the other, and all answers at once at the end. */
export class QuestionnaireView extends BaseWin<typeof QuestionnaireSkin> {
  static override skin: object = QuestionnaireSkin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const { labHello, labIntro, btnSubmit, btnNext, boxOther, boxWords } = this.ui, model = QuestionnaireModel.ins();
    const { Content, limit } = Conf.QuestionnaireConsant;
    labHello.text = Lang.QUESTIONNAIRE_TIPS1;
    labIntro.text = INDENT + Content;
    btnSubmit.label = Lang.QUESTIONNAIRE_SUBMIT;
    Object.assign(boxWords.ui.input, { lines: true, alignY: 'start', top: 14, bottom: 14, lineGap: 6 });
    for (const box of [boxOther, boxWords]) {
      Object.assign(box, { limit, prompt: Lang.QUESTIONNAIRE_PROMPT });
      this.addEUIEvent(box.ui.input, 'blur', this.keepWords);
    }
    this.addTouchEvent(btnNext, this.goOn);
    this.addTouchEvent(btnSubmit, this.submit);
    this.hideImgTipsClose(true);
    model.setIndex(model.judgeCurrentShowQuestionIndex());
    this.refreshOn(this.showQuestion, model.setIndex, model.setOpenPush);
    this.refreshOn(this.showBox, model.setAnswer);
    this.refreshOn(this.showState, model.setOpenPush, model.setAnswer, model.setContent);
    this.refreshOn(this.showEnd, model.setOpenPush);
  }

  private showQuestion() {
    const { labTitle, labProgress, btnNext, list, scroll } = this.ui, model = QuestionnaireModel.ins();
    const question = model.getQuestion(), questions = model.getQuestions(), { index } = model;
    const isWritten = question?.Type === QuestionType.TIANKONG;
    labTitle.text = question ? `${index + 1}. ${question.Content}` : '';
    // The count is capped at the number of questions: index 0 of 5 gives 1 and 5, and an empty
    // survey gives 0 and 0 instead of 1 and 0.
    labProgress.runs = TextFlow(StringUtils.format(Lang.QUESTIONNAIRE_Finish, Math.min(index + 1, questions.length), questions.length));
    btnNext.visible = index < questions.length - 1;
    scroll.visible = !isWritten;
    list.rows.replaceAll(question ? optionsOf(question) : []);
    this.showBox();
  }

  /** There is one to write into where words are wanted. */
  private showBox() {
    const { boxOther, boxWords } = this.ui, model = QuestionnaireModel.ins(), question = model.getQuestion();
    boxWords.visible = question?.Type === QuestionType.TIANKONG;
    boxOther.visible = !!question && !boxWords.visible && model.wantsWords(question.No);
    for (const box of [boxOther, boxWords]) {
      box.childrenTouchable = model.openType !== 0;
      // A box with the cursor in it keeps its text, or a refresh would overwrite words not yet
      // stored. A question without an answer empties the box, so nothing carries over from the one
      // before.
      if (question && !box.ui.input.focused) box.text = model.getAnswer(question.No)?.context ?? '';
    }
  }

  private showState() {
    const { btnSubmit, labProgress, btnNext, imgDone, rewards } = this.ui, model = QuestionnaireModel.ins();
    const isOpen = model.openType === OPEN;
    btnSubmit.visible = labProgress.visible = isOpen;
    // This can only hide the button; whether there is a next question was settled by showQuestion,
    // which therefore has to run first.
    btnNext.visible &&= isOpen;
    imgDone.visible = !isOpen;
    btnSubmit.red = model.red;
    rewards.rows.replaceAll(model.getRewardItems());
  }

  private showEnd() {
    const { labTime } = this.ui, { end_time, leftTime } = QuestionnaireModel.ins(), words = Lang.QUESTIONNAIRE_END + TIME;
    if (leftTime > 0) showTimeLeft(labTime, end_time, { words, style: Span.ROUGH, done: () => this.showEnded() });
    else labTime.text = Lang.QUESTIONNAIRE_ENDTIPS;
  }

  private showEnded() {
    this.ui.labTime.text = Lang.QUESTIONNAIRE_ENDTIPS;
    this.showState();
  }

  /** What stands in the box belongs to the question, also while the cursor is still in it. */
  private keepWords() {
    const { boxOther, boxWords } = this.ui, model = QuestionnaireModel.ins(), question = model.getQuestion();
    const box = boxWords.visible ? boxWords : boxOther;
    if (!question || !box.visible) return;
    const text = box.text.trim(), old = model.getAnswer(question.No)?.context ?? '';
    box.text = text;
    // endTyping calls this again after the blur, and the comparison keeps unchanged words from
    // being stored a second time.
    if (text !== old) model.setContent(question.No, text);
  }

  /**
   * Typing ends before anything else: judgeFinish has to see the last words, and keepWords files
   * them under the current question, so after setIndex they would land on the next one.
   */
  private goOn() {
    this.endTyping();
    const model = QuestionnaireModel.ins(), question = model.getQuestion();
    if (question && !model.judgeFinish(question.No, question.Type)) Toast.popTip(Lang.QUESTIONNAIRE_NEXT);
    else model.setIndex(model.index + 1);
  }

  private submit() {
    this.endTyping();
    const model = QuestionnaireModel.ins();
    if (model.leftTime <= 0) return Toast.popTip(Lang.QUESTIONNAIRE_ENDTIPS);
    if (model.openType !== OPEN) return Toast.popTip(Lang.QUESTIONNAIRE_TIPS3);
    if (!model.judgeFillAll()) return Toast.popTip(Lang.QUESTIONNAIRE_TIPS2);
    // chooses is sent as the pos of each option, and the key is left out when nothing was chosen,
    // since spreading 0 or undefined adds nothing.
    QuestionnaireCtrl.ins().questionnaireAnswerReq(Object.values(model.aq).map(({ titleNo, chooses, context = '' }) => ({
      titleNo, context, ...(chooses?.length && { chooses: chooses.map(({ pos }) => pos) }),
    })));
  }

  private endTyping() {
    const { boxOther, boxWords } = this.ui;
    for (const { ui } of [boxOther, boxWords]) (ui.input as TextInput).blurNow();
    this.keepWords();
  }
}

/**
 * Each answer text becomes one row that carries the question's Id, No and Type; a question without
 * Answer gives an empty list.
 */
const optionsOf = ({ Id, No, Type, Answer = [] }: Question): Option[] => Answer.map((content) => ({ Id, No, ty: Type, content }));
