import type { Label } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { DateUtils } from '../../framework/util/DateUtils';
import { nextAt } from '../../framework/util/seconds';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { TimeDownController } from '../../framework/util/TimeDownController';
import { Span } from '../../framework/util/timeStyles';
import { GameSceneModel } from '../../role/GameSceneModel';
import { TavernCtrl } from './TavernCtrl';
import { TavernModel } from './TavernModel';

/** Tells when a draw is free again. Then it asks the server: only what that knows to be free can be had for nothing. */
export class FreeDrawLabel {
  private readonly counter: TimeDownController;

  constructor(private readonly label: Label) {
    this.counter = new TimeDownController(label);
  }

  show(isFree: boolean, lotteryId: number): void {
    const left = isFree || !this.label.visible ? 0 : leftUntil(TavernModel.ins().getFreshTime(lotteryId));
    if (left <= 0) return this.stop();
    this.counter.start(left * 1000, (label, ms) => {
      const rest = `|C=${ColorUtil.DARK_COMMON_GREEN}&T=${DateUtils.getFormatBySecond(ms / 1000, Span.CLOCK)}|`;
      label.runs = TextFlow(StringUtils.format(Lang.TIME_FOR_FREE, rest));
    }, () => {
      this.stop();
      TavernCtrl.ins().requestTavernMain();
    });
  }

  stop(): void {
    this.counter.stop();
    this.label.text = Lang.LOTTERY_FIRST_FREE;
  }
}

/** The whole seconds until then, or until midnight where no time is told. */
function leftUntil(at: number): number {
  const { serverTime: now } = GameSceneModel.ins();
  return Math.ceil((at > now ? at : nextAt(now)) - now);
}
