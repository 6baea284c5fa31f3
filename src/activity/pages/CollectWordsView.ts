/*
 * Builds one exchange row for each offer of the model. The list is redrawn on new offers, after an
 * exchange and when the player's items change, since the words to hand in are items.
 */
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { uiHooks } from '../../ui/uiHooks';
import type { WordsExchange } from '../theme/links/ThemeShopsData';
import { ThemeListPanel } from '../theme/ThemeListPanel';
import { exchange } from './exchange';

const SINGLE = 1;
const SAYINGS = 2;

/** Words that the player collects: a whole saying brings more than its words one by one. */
export class CollectWordsView extends ThemeListPanel {
  protected override news() {
    const { _model } = this;
    return [_model.postCollectWords, _model.postExchangeWord, ...uiHooks.itemsChanged()];
  }

  protected override words(): string {
    return Lang.EVENT_COLLECT_WORDS;
  }

  protected override rows() {
    const { _model, _ctrl, themeId, tab_no } = this;
    // An offer that takes more than one word is named as a saying with its count, otherwise as a
    // single word.
    const row = ({ exchange_no, left_exchangecnt: left, winfo: takes = [], rinfo: gives }: WordsExchange) =>
      exchange({
        text: takes.length > 1 ? StringUtils.format(Lang.EVENT_WHOLE_SAYING, takes.length) : Lang.EVENT_ONE_WORD, takes, gives, left,
        go: () => _ctrl.requestWordsExchange(themeId, tab_no, exchange_no),
      });
    // Whole sayings come before single words.
    return [SAYINGS, SINGLE].flatMap((kind) => _model.getExchangelist(kind).map(row));
  }
}
