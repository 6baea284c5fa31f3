/*
 * Builds the question from the card's name, left empty for an unknown item, and hands go to the
 * confirm window without calling it here.
 */
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';

/** Asks before a universal card is spent. */
export function askUniversalCard(itemNo: number, go: () => void, redLine: string = Lang.USE_UNIVERSAL_CARD_TIP4): void {
  const question = StringUtils.format(Lang.USE_UNIVERSAL_CARD_TIP, Conf.ItemData[itemNo]?.ItemName ?? '');
  ConfirmWin.showTips(question, go, undefined, redLine);
}
