/*
 * Turns each configured exchange into a list row by way of `exchange`, which works out costs and
 * button state. A tap that can be paid for sends the request with the tab's own numbers.
 */
import { Lang } from '../../framework/config/Lang';
import { uiHooks } from '../../ui/uiHooks';
import { ThemeListPanel } from '../theme/ThemeListPanel';
import { exchange } from './exchange';

/** Things that the player has too many of, for some that are rare. */
export class LimitExchangeView extends ThemeListPanel {
  protected override news() {
    return [...this._model.on('UPDATE_LIMITEX_DATA'), ...uiHooks.itemsChanged()];
  }

  protected override words(): string {
    return Lang.EVENT_EXCHANGE_WORDS;
  }

  protected override rows() {
    // Until the model has its data the coins count as 0.
    const { _model, _ctrl, themeId, tab_no } = this, coins = _model.getLimitExUi()?.godmirror ?? 0;
    return _model.limitExCfg.map(({ no, title: text, left_exchangecnt: left, cinfo: takes, rinfo: gives }) =>
      exchange({ text, takes, gives, coins, left, go: () => _ctrl.requestLimitExchange(themeId, tab_no, no) }));
  }
}
