import { Lang } from '../../framework/config/Lang';
import { type BuyOptions, ConfirmBuyUseMonWin } from '../../ui/dialog/ConfirmBuyUseMonWin';
import { TipsHelper } from '../../ui/dialog/TipsHelper';

/** Asks whether to pay with what an activity counts; the player can say that he does not want to be asked again today. */
export class SpringPuzzleConfirmActView extends ConfirmBuyUseMonWin {
  /** Runs `go` after a yes. `coin` is the key of what it costs, `no` the question's own number. */
  static openView(needNum: number, hadNum: number, text: string, coin: string, go: () => void, no: number): void {
    if (TipsHelper.getDaySetting(no)) return go();
    const options: BuyOptions = {
      content: `${Lang.SPRING_PUZZLE_COST}${text}`,
      moneyInfo: { isVitem: coin, needNum, hadNum },
      cbFun: (button, ticked) => {
        if (button !== 1) return;
        if (ticked) TipsHelper.setDaySetting(no);
        go();
      },
    };
    SpringPuzzleConfirmActView.ask('SpringPuzzleConfirmActView', options);
  }

  protected override usualLabels(): readonly string[] {
    return [Lang.CANCEL, Lang.CONFIRM];
  }

  protected override showBody(options: BuyOptions): void {
    super.showBody(options);
    this.showTick(true, Lang.HINT_TODAY);
  }
}
