import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { DateUtils } from '../../framework/util/DateUtils';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { StringUtils } from '../../framework/util/StringUtils';
import { Span } from '../../framework/util/timeStyles';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vopen } from '../../framework/view/ViewMgr';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { GameSceneModel } from '../../role/GameSceneModel';
import { Cost, type CostInfo } from '../../ui/cost/Cost';
import { ConfirmBuyUseMonWin1 } from '../../ui/dialog/ConfirmBuyUseMonWin1';
import { full, onPaper, ticked } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { DayState } from './DayState';

/** A day of a sign-in, counted from 1. */
export interface SignDay {
  day_no: number;
  status: number;
}

/** Where its thing stands above words, and without them. */
export const [HIGH, MIDDLE] = [42, 60];

const skin = {
  self: { is: 'Self', width: 124, height: 188 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  labDay: { is: 'Label', ...onPaper.strong, size: 22, midX: 0, top: 10 },
  item: { is: 'BasePropItem', midX: 0, top: HIGH },
  labState: { is: 'Label', ...onPaper.good, size: 20, midX: 0, bottom: 14 },
  labTime: { is: 'Label', ...onPaper.note, size: 20, midX: 0, bottom: 14 },
  imgTaken: { ...ticked, right: 8, top: 46 },
  imgRed: { is: 'RedDot', right: -4, top: -4 },
} satisfies Parts;

const words = (): Record<number, string> => ({
  [DayState.MISSED]: Lang.SEVEN_GIFT_CBS, [DayState.READY]: Lang.CANRECEIVE, [DayState.TAKEN]: Lang.PICKED,
});

/**
 * A day in the list of a sign-in. It is claimed by a tap once it has come; one that was missed costs something, and the
 * first one ahead counts down to midnight.
 */
export abstract class DayCell<D extends SignDay = SignDay> extends BaseItemRender<D, typeof skin> {
  static override skin: object = skin;

  /** The first thing that the day brings. */
  protected abstract reward(): PropItemInfo | undefined;

  protected abstract claim(): void;

  /** What a missed day costs. */
  protected abstract price(): CostInfo | undefined;

  protected abstract makeUp(): void;

  /** Midnight has come: the place to ask how the days stand now. */
  protected dayTurned(): void {}

  /** Is it the first day that is still ahead? */
  protected get isNext(): boolean {
    return this.list?.rows.items.find(({ status }) => status === DayState.AHEAD)?.day_no === this.data.day_no;
  }

  protected override addEvents(): void {
    this.addTouchEvent(this, this.tapped);
  }

  protected override dataChanged(): void {
    const { imgBack, labDay, item, labState, labTime, imgTaken, imgRed } = this.ui, { day_no, status } = this.data;
    const isReady = status === DayState.READY, isMissed = status === DayState.MISSED, isTaken = status === DayState.TAKEN;
    imgBack.source = isReady ? 'kit/row-own' : 'kit/row';
    labDay.text = StringUtils.format(Lang.HOW_MANY_DAYS, day_no);
    item.data = this.reward();
    // A tap on it is one on the day.
    item.touchable = item.childrenTouchable = !isReady && !isMissed;
    item.greyed = isTaken;
    imgTaken.visible = isTaken;
    imgRed.visible = isReady;
    labState.text = words()[status] ?? '';
    labState.colour = isMissed ? onPaper.bad.colour : isTaken ? onPaper.note.colour : onPaper.good.colour;
    labTime.visible = status === DayState.AHEAD && this.isNext;
    item.top = labState.text || labTime.visible ? HIGH : MIDDLE;
    if (labTime.visible) showTimeLeft(labTime, midnight(), { style: Span.CLOCK, done: () => this.turn() });
  }

  private turn() {
    this.ui.labTime.visible = false;
    this.dayTurned();
  }

  private tapped() {
    const { status } = this.data;
    if (status === DayState.READY) this.claim();
    else if (status === DayState.MISSED) this.askPrice();
  }

  private askPrice() {
    const info = this.price();
    if (!info) return;
    const pay = () => {
      const cost = new Cost(info);
      if (cost.isEnough) return this.makeUp();
      Vopen('ItemGetWayView', cost.key);
      Toast.popTip(Lang.SIGNDAY_SIGN_TIP);
    };
    ConfirmBuyUseMonWin1.show({
      content: StringUtils.format(Lang.SIGNDAY_SIGN_CONFIRM, '{0}{1}'),
      moneyInfo: info,
      cbFun: (button) => button === 1 && pay(),
    });
  }
}

/** By the clock that all players see, in seconds. */
function midnight(): number {
  const { serverTime } = GameSceneModel.ins();
  return Math.ceil(serverTime + DateUtils.getDayLeftTimeMs(serverTime * 1000) / 1000);
}
