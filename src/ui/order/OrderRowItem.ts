/*
 * Draws one level of an order as a row, with its rewards, at most one button and its piece of the
 * track that runs down the list. `dataChanged` sets the parts anew from the row's data: `rowState`
 * picks the button and `barFill` the length of the track. The class keeps no state of its own, so
 * an item can be given another row at any time. Taps end in `claim`, `claimAll` or `unlock`, which
 * a deriving class supplies.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { ItemRendererEffect } from '../item/ItemRendererEffect';
import { full, onPicture, small } from '../kit/look';
import { barFill, type OrderRow, RewardState, rowState, thingsOf } from './OrderRow';

/** Half the way from row to row. */
const HALF = 77;
/**
 * Has to equal the gap between rows in `orderSkin`. A row is 2 * 77 - 8 = 146 high, and from row
 * to row it is 154; with another gap the pieces of the track would no longer meet.
 */
const GAP = 8;
const button = { ...small, width: 144, right: 14, midY: 0 } as const;
const item = { is: 'RewardOrderBasePropItem', midY: 0 } as const;
const way = { is: 'Picture', left: 34, width: 16 } as const;
/**
 * Starts 4 above the row, in the middle of the gap, and ends at 73, the middle of the row.
 */
const upper = { ...way, top: -GAP / 2 } as const;
/**
 * Goes on from 73 to 150, which is 4 below the row, where the upper piece of the next row begins.
 */
const lower = { ...way, top: HALF - GAP / 2 } as const;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 2 * HALF - GAP },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  imgUpper: { ...upper, height: HALF, source: 'kit/track-way' },
  imgUpperOn: { ...upper, source: 'kit/track-way-on' },
  imgLower: { ...lower, height: HALF, source: 'kit/track-way' },
  imgLowerOn: { ...lower, source: 'kit/track-way-on' },
  imgMark: { is: 'Picture', left: 6, midY: 0 },
  labScore: { is: 'Label', ...onPicture.strong, size: 20, left: 6, width: 72, midY: 0, alignX: 'middle' },
  itemLow: { ...item, left: 96 },
  itemHigh: { ...item, left: 226 },
  itemHigh2: { ...item, left: 334 },
  btnTake: { is: 'GreenButton', ...button },
  btnMore: { is: 'GoldButton', ...button },
  imgFinish: { is: 'Badge', right: 40, midY: 0, scale: 1.2, text: '已领取', colour: 'green' },
} satisfies Parts;

/** A level of an order: what it brings everybody, and what it brings who owns the high side. */
export abstract class OrderRowItem<T extends OrderRow = OrderRow> extends BaseItemRender<T, typeof skin> {
  static override skin: object = skin;

  /** Asks the server for what this level brings. */
  protected abstract claim(): void;

  /** Asks for all that is ready. */
  protected abstract claimAll(): void;

  /** Shows how to get the high side. */
  protected abstract unlock(): void;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnMore, () => this.unlock());
    this.addTouchEvent(this.ui.btnTake, () => {
      // With `IsOneGet` the tap asks for everything, even if this level itself has nothing ready.
      // Otherwise only a ready level is asked for.
      if (this.data.IsOneGet) this.claimAll();
      else if (rowState(this.data) === 'ready') this.claim();
    });
  }

  protected override dataChanged(): void {
    const { imgBack, imgMark, labScore, itemLow, itemHigh, itemHigh2, btnTake, btnMore, imgFinish } = this.ui;
    const { LowRew, HighRew, LowState, HighState, IsBuyHigh, IsOneGet, IsHigh, Experience, Score, Index, toIndex, title } = this.data;
    // The row has places for two things of the high side; `high2` is undefined where there is just
    // one.
    const state = rowState(this.data), [high, high2] = thingsOf(HighRew);
    imgBack.visible = state !== 'done';
    imgBack.source = IsHigh ? 'kit/row-own' : 'kit/row';
    imgMark.source = Score >= Experience ? 'kit/track-mark-on' : 'kit/track-mark';
    labScore.text = title ?? `${Experience}`;
    // Relies on `LowRew` bringing at least one thing; the first is shown.
    itemLow.data = { data: thingsOf(LowRew)[0]!, Got: LowState === RewardState.TAKEN };
    const bought = { lock: !IsBuyHigh, Got: HighState === RewardState.TAKEN };
    itemHigh.data = { data: high!, ...bought };
    itemHigh2.visible = !!high2;
    if (high2) itemHigh2.data = { data: high2, ...bought };
    btnMore.visible = state === 'more';
    btnMore.label = Lang.GETMORE;
    // The state '' keeps this button too, without the red mark: the low side is taken and the high
    // one is ready but not owned, for instance.
    btnTake.visible = state !== 'more' && state !== 'done';
    btnTake.enabled = state !== 'locked';
    btnTake.red = state === 'ready';
    btnTake.label = IsOneGet && state === 'ready' ? Lang.HALFMON_HAS_BTN : Lang.PICK;
    imgFinish.visible = IsBuyHigh && HighState === RewardState.TAKEN;
    this.showWay();
    // Counted from the row that the list begins with: with `toIndex` 12, row 14 passes 2, and rows
    // above it pass a negative number.
    ItemRendererEffect.rewardOrderAuto(this, Index - toIndex);
  }

  /**
   * The first row has no way above it and the last none below. With `Experience` 300, `Exp` 100
   * and 275 points, the upper fill is 0.5, so 38.5 of 77 are lit and the lower light stays hidden.
   */
  private showWay() {
    const { imgUpper, imgUpperOn, imgLower, imgLowerOn } = this.ui, { Index, isLast } = this.data, fill = barFill(this.data);
    imgUpper.visible = Index > 0;
    imgUpperOn.visible = Index > 0 && fill.upper > 0;
    imgUpperOn.height = HALF * fill.upper;
    imgLower.visible = !isLast;
    imgLowerOn.visible = !isLast && fill.lower > 0;
    imgLowerOn.height = HALF * fill.lower;
  }
}
