import { Lang } from '../../framework/config/Lang';
import type { ConfirmOptions } from './ConfirmOptions';
import { ConfirmWin } from './ConfirmWin';
import { TipsHelper } from './TipsHelper';

interface DailyOptions extends Omit<ConfirmOptions, 'content' | 'cbFun'> {
  /** When the question comes back; 5 where it is left out. */
  hour?: number;
}

/** A question with a box to tick: "not again today". */
export class ConfirmCheckWin extends ConfirmWin {
  /**
   * Runs `go` after a yes, and at once for a player who has ticked the box today. The number is the question's own, also
   * for `TipsHelper.getDaySetting`.
   */
  static showDaily(no: number, content: string, go: () => void, { hour, ...options }: DailyOptions = {}): void {
    if (TipsHelper.getDaySetting(no)) return go();
    const yes = options.btnLabels?.indexOf(Lang.CONFIRM) ?? 1;
    const cbFun = (button: number, ticked: boolean) => {
      if (button !== (yes < 0 ? 1 : yes)) return;
      if (ticked) TipsHelper.setDaySetting(no, 1, hour);
      go();
    };
    ConfirmWin.ask('ConfirmCheckWin', { ...options, content, cbFun });
  }

  protected override showBody(options: ConfirmOptions): void {
    super.showBody(options);
    this.showTick(true, Lang.HINT_TODAY);
  }
}
