/*
 * Changes the lit colour of the rule item, and leaves all else as inherited.
 */
import { ColorUtil } from '../../../framework/util/ColorUtil';
import { JingJieTBChapterRuleItem } from '../JingJieTBChapterRuleItem';

/** The same in gold. */
export class JingJieTBChapterRuleItem2 extends JingJieTBChapterRuleItem {
  protected override readonly lit = ColorUtil.DARK_COMMON_YELLOW;
}
