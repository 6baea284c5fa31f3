import type { questionnaire_survey } from '../../../build/types/messages';
import type { QuestionnaireData } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import { Vmgr } from '../../framework/view/ViewMgr';
import { ActivateModel } from '../../gate/ActivateModel';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { PropType } from '../../records/PropType';
import { GameSceneModel } from '../../role/GameSceneModel';
import { Toast } from '../../ui/toast/Toast';
import { QuestionType } from './QuestionType';

export interface Question extends QuestionnaireData {
  /** The questionnaire, and the question in it. */
  readonly Id: number;
  readonly No: number;
}

/** An option that was chosen: its place, counted from 1, and its words. */
export interface Choice {
  readonly pos: number;
  readonly context: string;
}

export interface Answer {
  readonly titleNo: number;
  readonly chooses?: readonly Choice[];
  /** What the player wrote. */
  readonly context?: string;
}

/** It can be answered now. */
export const OPEN = 1;

/** The survey that runs, and what the player has answered so far. */
export class QuestionnaireModel extends BaseModel {
  question = 0;
  openType = 0;
  /** By the server's clock. */
  end_time = 0;
  /** The question on the screen, counted from 0. */
  index = 0;
  aq: Record<number, Answer> = {};

  @post
  setOpenPush({ question, openType, end_time, cquestion }: Partial<questionnaire_survey.S2c_IsOpen>): void {
    const isAnother = !!cquestion || (this.question > 0 && question !== this.question);
    Object.assign(this, { question: question ?? 0, openType: openType ?? 0, end_time: end_time ?? 0 });
    ActivateModel.ins().updateIcon();
    if (!isAnother) return;
    this.aq = {};
    this.setIndex(0);
    if (Vmgr.getView('QuestionnaireView')) Toast.popTip(Lang.QUESTIONNAIRE_TIPS4);
  }

  @post
  setIndex(index: number): number {
    this.index = index;
    return index;
  }

  /** One option replaces another; of several each tap adds one or takes it back. */
  @post
  setAnswer(no: number, choice: Choice, type: number, text = ''): Record<number, Answer> {
    const old = this.aq[no];
    if (!old || type === QuestionType.DANXUAN) this.aq[no] = { titleNo: no, chooses: [choice], context: text };
    else {
      const { chooses = [] } = old, others = chooses.filter(({ pos }) => pos !== choice.pos);
      this.aq[no] = { ...old, chooses: others.length < chooses.length ? others : [...chooses, choice] };
    }
    return this.aq;
  }

  @post
  setContent(no: number, context: string): void {
    this.aq[no] = { titleNo: no, ...this.aq[no], context };
  }

  getAnswer(no: number): Answer | undefined {
    return this.aq[no];
  }

  getQuestion(): Question | undefined {
    return this.getQuestions()[this.index];
  }

  /** In their order; none of a questionnaire that this client does not know. */
  getQuestions(): Question[] {
    const { question: Id } = this;
    return Object.entries(Conf.QuestionnaireData[Id] ?? {})
      .map(([no, row]: [string, QuestionnaireData]) => ({ ...row, Id, No: Number(no) })).sort((a, b) => a.No - b.No);
  }

  getRewardItems(): PropItemInfo[] {
    const row = Conf.QuestionnaireRewards[this.question];
    return row ? PropType.getRewardList(row.Reward) : [];
  }

  get leftTime(): number {
    return this.end_time - GameSceneModel.ins().serverTime;
  }

  /** Does one of the chosen options want words too? */
  wantsWords(no: number): boolean {
    return !!this.aq[no]?.chooses?.some(({ context }) => context.includes(Lang.QUESTIONNAIRE_OTHER));
  }

  judgeFinish(no: number, type: number): boolean {
    const { chooses = [], context } = this.aq[no] ?? {};
    if (type === QuestionType.TIANKONG) return !!context;
    return chooses.length > 0 && (!this.wantsWords(no) || !!context);
  }

  judgeFillAll(): boolean {
    const questions = this.getQuestions();
    return questions.length > 0 && questions.every(({ No, Type }) => this.judgeFinish(No, Type));
  }

  /** Where the player goes on: with the first question that is open, else with the last. */
  judgeCurrentShowQuestionIndex(): number {
    const questions = this.getQuestions(), open = questions.findIndex(({ No, Type }) => !this.judgeFinish(No, Type));
    return open >= 0 ? open : Math.max(0, questions.length - 1);
  }

  /** Is all answered, and not handed in yet? */
  get red(): boolean {
    return this.openType === OPEN && this.leftTime > 0 && this.judgeFillAll();
  }
}
