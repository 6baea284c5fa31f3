/*
 * Lets the player report somebody with one of five reasons and some words of his own. Opening the
 * window stores the accused and writes his name and the number of reports left. The button then
 * asks ChatModel whether he was already reported and whether a report is left, and only then hands
 * the reason, the words and his chat records to PHPReportAPI. The stored accused is what gets
 * reported, so each opening has to bring the right one.
 */
import { type Parts, RadioGroup } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { NameUtil } from '../../framework/util/NameUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { PHPReportAPI } from '../../login/web/PHPReportAPI';
import { onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { ChatModel } from './ChatModel';

/** Who is reported: a message of his, or what is known of him. */
export interface Accused {
  Uid?: number;
  Name?: string;
  ServerId?: number;
  CorpId?: number;
  Account?: string;
}

const LONGEST = 60;
const REST = 3000;
/**
 * Two columns 270 apart, rows 66 apart: index 3 stands at left 330, top 216, and index 4 begins a
 * third row at top 282, still above the input at 352.
 */
const reason = (i: number) => ({ is: 'Radio', left: 60 + (i % 2) * 270, top: 150 + Math.floor(i / 2) * 66 }) as const;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 600, title: '举 报', parts: {
      labName: { is: 'Label', ...onPaper.strong, midX: 0, top: 92 },
      radio0: reason(0), radio1: reason(1), radio2: reason(2), radio3: reason(3), radio4: reason(4),
      input: { is: 'InputBox', left: 50, right: 50, top: 352, height: 72 },
      labLeft: { is: 'Label', ...onPaper.note, midX: 0, top: 438 },
      btnReport: { is: 'GoldButton', midX: 0, bottom: 34, label: '提 交' },
    },
  },
} satisfies Parts;

/** Tells the operators of a player who behaves badly, once a day for each. */
export class ChatReportWin extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  private readonly reasons = new RadioGroup<number>();
  private accused: Accused = {};

  override initUI(): void {
    super.initUI();
    const { radio0, radio1, radio2, radio3, radio4, input, btnReport } = this.ui;
    [radio0, radio1, radio2, radio3, radio4].forEach((radio, i) => {
      radio.label = Lang.CHAT_REPORT_KINDS[i]!;
      // Reasons are sent counted from 1 while their labels are read from index 0, so
      // CHAT_REPORT_KINDS needs five entries in the order the receiver expects.
      this.reasons.add(radio, i + 1);
    });
    // A reason is chosen from the start, so report can read the value without a check for none.
    this.reasons.value = 1;
    input.prompt = Lang.CHAT_REPORT_INPUT;
    input.limit = LONGEST;
    this.addTouchEvent(btnReport, this.report);
  }

  override open(accused: Accused): void {
    super.open();
    this.accused = accused;
    this.ui.labName.text = StringUtils.format(Lang.CHAT_REPORT_TARGET, accused.Name ?? '');
    this.ui.labLeft.text = StringUtils.format(Lang.CHAT_REPORT_LEFT, Math.max(0, ChatModel.ins().getReportNum()));
  }

  /** It closes when the report has arrived. */
  private report() {
    const { accused, ui: { input, btnReport } } = this, { Uid = 0, Name = '' } = accused, model = ChatModel.ins();
    // Asked before the count, so somebody already reported gets this answer even when no report is
    // left.
    if (model.getIsReport(Uid)) return Toast.popTip(Lang.CHATREPORTLIM);
    if (model.getReportNum() <= 0) return Toast.popTip(Lang.CHAT_REPORT_NONE);
    btnReport.rest(REST);
    const content = NameUtil.replaceName(input.text);
    // Uid and Name follow the spread so that their defaults replace missing values.
    PHPReportAPI.ins().reportplayer(this.reasons.value!, content, model.getChatRByUid(Uid), { ...accused, Uid, Name });
  }
}
