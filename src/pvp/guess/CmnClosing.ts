/*
 * Fills the place of a closed contest with a turning cup, a countdown, up to three texts and two
 * buttons. The owner passes everything through setInfo, which keeps it for the buttons and the red
 * point to read later. The cup is made with the events and released when the view leaves the
 * stage.
 */
import type { Label, Parts } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { DisplayUtils } from '../../framework/util/DisplayUtils';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { Span } from '../../framework/util/timeStyles';
import { utilHooks } from '../../framework/util/utilHooks';
import { BaseView } from '../../framework/view/BaseView';
import { RedPointModel } from '../../role/RedPointModel';
import { full, onPaper, onPicture } from '../../ui/kit/look';

/** What is said meanwhile; all of it can be missing. */
export interface ClosingInfo {
  /** Styled texts. */
  readonly lbl1?: string;
  readonly lbl2?: string;
  readonly lbl3?: string;
  /** The seconds until it opens, and what happens then. */
  readonly sec?: number;
  /**
   * Handed to the countdown only if it is given.
   */
  readonly timeEndCB?: () => void;
  /** The buttons, and the server's red points of the rewards. */
  readonly goCB?: () => void;
  readonly rewCB?: () => void;
  /**
   * Without any numbers the reward button has no red point.
   */
  readonly reWRedNo?: readonly number[];
}

const skin = {
  self: { is: 'Self', ...full },
  grpAll: {
    is: 'Group', midX: 0, midY: 0, width: 640, height: 800, parts: {
      gpEff: { is: 'Group', x: 320, y: 230, width: 0, height: 0 },
      lblTime: { is: 'Label', ...onPicture.title, size: 44, letterGap: 0, midX: 0, top: 448 },
      paper: {
        is: 'Paper', left: 0, right: 0, top: 526, height: 262, parts: {
          grpWords: {
            is: 'Group', midX: 0, top: 36, column: { gap: 12, alignX: 'middle' }, parts: {
              lbl1: { is: 'Label', ...onPaper.heading }, lbl2: { is: 'Label', ...onPaper.body }, lbl3: { is: 'Label', ...onPaper.note },
            },
          },
          grpWays: {
            is: 'Group', midX: 0, bottom: 34, row: { gap: 24 }, parts: {
              btnRew: { is: 'BlueButton', width: 230, label: '奖 励' }, btnGo: { is: 'GoldButton', width: 230, label: '前 往' },
            },
          },
        },
      },
    },
  },
} satisfies Parts;

/** Stands in the place of a contest while it is closed. */
export class CmnClosing extends BaseView<typeof skin> {
  static override skin: object = skin;
  private info: ClosingInfo = {};
  private cup: BaseUIEntity | null = null;

  /**
   * Can be called again: each text, the countdown and the red point are set anew. The info is
   * stored before refRed runs, because that reads it.
   */
  setInfo(info: ClosingInfo): void {
    const { lbl1, lbl2, lbl3, lblTime } = this.ui, { sec = 0, timeEndCB } = info;
    this.info = info;
    // Empty words also take the label out of the column, so the others close up without a gap.
    const say = (label: Label, words = '') => {
      label.runs = TextFlow(words);
      DisplayUtils.setVisibleAndLayout(label, !!words);
    };
    say(lbl1, info.lbl1);
    say(lbl2, info.lbl2);
    say(lbl3, info.lbl3);
    // The countdown wants a moment, not a span: 90 seconds at server time 1000 end at 1090. With
    // no seconds left it gets 0.
    showTimeLeft(lblTime, sec > 0 ? utilHooks.serverTime() + sec : 0, { style: Span.DAYS_OR_CLOCK, ...(timeEndCB && { done: timeEndCB }) });
    this.refRed();
  }

  protected override addEvents(): void {
    const { btnGo, btnRew, gpEff } = this.ui;
    // The info is read at the tap, so a later setInfo changes what the buttons do without new
    // listeners. A missing callback makes the tap do nothing.
    this.addTouchEvent(btnGo, () => this.info.goCB?.());
    this.addTouchEvent(btnRew, () => this.info.rewCB?.());
    this.refreshOn(this.refRed, RedPointModel.ins().postServerRPUpdate);
    // The group has no size and stands at x 320, the middle of the 640 wide panel, so 0, 0 centres
    // the cup there.
    this.cup = createDB('jiangbasaijiangbei', 0, 0, gpEff);
  }

  /**
   * Clearing the field after the release keeps a second call from releasing the same cup again.
   */
  protected override leftStage(): void {
    super.leftStage();
    this.cup?.release();
    this.cup = null;
  }

  private refRed() {
    const { reWRedNo = [] } = this.info;
    // An empty list is settled here and never reaches checkArrRP.
    this.ui.btnRew.red = reWRedNo.length > 0 && RedPointModel.ins().checkArrRP(reWRedNo);
  }
}
