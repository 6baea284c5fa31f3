/*
 * Places a small report button at a point of the stage and leads from there to ChatReportWin. The
 * record given to open is kept until the button is tapped; if the check of Func.REPORT fails, this
 * window stays open.
 */
import type { Parts, Point } from '../../engine';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { full } from '../../ui/kit/look';
import type { ChatItemInfo } from './ChatItemInfo';

const skin = {
  backRect: { is: 'Plate', ...full, alpha: 0 },
  grpReport: { is: 'Ink', width: 190, height: 104, parts: {
    btnReport: { is: 'RedButton', midX: 0, midY: 0, width: 150, height: 64, label: '举 报' },
  } },
} satisfies Parts;

/** A small button beside the head of who lives nearby: leads to a report. */
export class ChatIconReportWin extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  private record: ChatItemInfo | null = null;

  override initUI(): void {
    super.initUI();
    this.addTouchEvent(this.ui.btnReport, () => {
      if (!this.record || !ActivateUtils.checkIdAndTip(Func.REPORT)) return;
      Vopen('ChatReportWin', this.record);
      this.closeSelf();
    });
  }

  override open(record: ChatItemInfo, at: Point, _isPrivate?: boolean): void {
    const { grpReport } = this.ui, { x, y } = this.fromStage(at.x, at.y);
    super.open();
    this.record = record;
    // Keeps the button 10 from the right edge and from the top, and centres it on the point's
    // height. In a window 640 wide, x 500 becomes 640 - 190 - 10 = 440; y 40 gives 40 - 52 = -12,
    // so 10.
    Object.assign(grpReport, { x: Math.min(x, this.width - grpReport.width - 10), y: Math.max(10, y - grpReport.height / 2) });
  }
}
