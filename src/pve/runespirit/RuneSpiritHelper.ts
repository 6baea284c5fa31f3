/*
 * Looks up difficulties, passes and rules in the config tables and builds the texts the views
 * show, so that a missing entry gives undefined or a blank instead of an error. It also starts the
 * unlocking of daily rewards, where the request is sent only from the callback of the purchase
 * dialog.
 */
import type { RuneSpiritPassData } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { MoneyType } from '../../role/MoneyType';
import { ConfirmBuyUseMonWin } from '../../ui/dialog/ConfirmBuyUseMonWin';
import { Toast } from '../../ui/toast/Toast';
import { RuneSpiritCtrl } from './RuneSpiritCtrl';
import { RuneSpiritModel } from './RuneSpiritModel';

type Pass = RuneSpiritPassData['Chapters'][number]['Passes'][number];

const LEVEL_COLOUR = 0xfdc442;

/** Reads the tables of the rune spirits. */
export class RuneSpiritHelper {
  static getPassCnf(diff: number, chapter: number, pass: number): Pass | undefined {
    return Conf.RuneSpiritPassData[diff]?.Chapters[chapter]?.Passes[pass];
  }

  /** A styled text; without `isStyled` plain. */
  static nameOf(diff: number, isStyled = false): string {
    const { Name = '', GradeDiff = '' } = Conf.RuneSpiritPassData[diff] ?? {}, level = `${Lang.ADV_DIFF}${GradeDiff}`;
    // The colour goes into the markup as a decimal number, so 0xfdc442 is written as C=16630850 in
    // front of the level text.
    return isStyled ? `${Name}|C=${LEVEL_COLOUR}&T=${level}|` : Name + level;
  }

  static ruleText(condition: number): string {
    return StringUtils.format(Lang.RUNE_SPIRIT_RULE, Conf.RuneSpiritConditionData[condition]?.Desc ?? '');
  }

  /** Offers to open the daily rewards of a difficulty. */
  static showUnlockDayReward(diff: number): void {
    // Tells the player with a tip when no times are left, and also when the main record has not
    // been loaded; no dialog opens then.
    if (!RuneSpiritModel.ins().mainInfo?.left_times) return Toast.popTip(Lang.RUNE_SPIRIT_UNLOCKED);
    const cost = { type: MoneyType.RealYuanBao, needNum: Conf.RuneSpiritCnf.UnlockPrice };
    ConfirmBuyUseMonWin.showBuyView(Lang.RUNE_SPIRIT_UNLOCK, cost, () => RuneSpiritCtrl.ins().sendUnlockDayReward(diff));
  }
}
