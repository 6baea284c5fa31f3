/*
 * Fills a pick window with the wishes in the model's info and hands the position of the confirmed
 * one to the controller.
 */
import type { themeactivity } from '../../../build/types/messages';
import { Lang } from '../../framework/config/Lang';
import { PropItemInfo } from '../../records/PropItemInfo';
import type { Pick } from '../theme/PickRow';
import { PickWin, pickSkin } from '../theme/PickWin';

interface WishPick extends Pick {
  readonly pos: number;
}

/** Where there is no limit. */
const MOST = 999;

/**
 * A max_cnt of 0 means no limit, so such a wish never counts as out.
 */
const isOut = ({ now_cnt, max_cnt }: themeactivity.StarWish) => max_cnt > 0 && now_cnt >= max_cnt;

/** The player says what he wishes for. */
export class BlessStarChgRewView extends PickWin<WishPick> {
  static override skin: object = pickSkin('心愿大奖', 760);
  protected override readonly missing = Lang.BLESS_STAR_CHANGE_TIPS3;

  override open(): void {
    super.open();
    const { sr_pool = [], sr_item_np, self_round = 0 } = this._model.blessStarUiInfo ?? {};
    this.ui.labNote.text = `${Lang.BLESS_STAR_CHANGE_TIPS1}　${Lang.BLESS_STAR_CHANGE_TIPS2}`;
    // The sort is stable and works on a copy: used-up wishes go last, the others keep their order.
    this.showPicks(sr_pool.toSorted((a, b) => Number(isOut(a)) - Number(isOut(b))).flatMap((wish): WishPick[] => {
      const { pos, item_no, now_cnt: used, max_cnt, round } = wish, most = max_cnt || MOST;
      const item = PropItemInfo.createCfgItem(item_no, wish.item_cnt, false);
      // A wish without a config item gives no row. With self_round 2, a wish of round 3 gets
      // lockedUntil 4 and one of round 2 gets 0.
      return item ? [{ pos, item, used, most, lockedUntil: round > self_round ? round + 1 : 0, isChosen: item_no === sr_item_np }] : [];
    }));
  }

  protected override confirm({ pos }: WishPick): void {
    this._ctrl.sendBlessStarChgRew(pos);
  }
}
