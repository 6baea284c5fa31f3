/*
 * Supplies two extras after campaign levels: a line about the next hero, and a window about an
 * investment. Both look up the present state themselves and do nothing when a piece of it is
 * absent.
 */
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { call, feature } from '../../framework/event/features';
import { StringUtils } from '../../framework/util/StringUtils';
import { Vmgr } from '../../framework/view/ViewMgr';
import { BattleModel } from '../../pve/campaign/BattleModel';
import { CampaignHelper } from '../../pve/campaign/CampaignHelper';

const INVESTS_IN_LEVELS = 2;
const INVESTING = 1157;

/** How many levels are left until the next hero joins, as styled words; nothing when none waits. */
export function heroToCome(): string | undefined {
  const row = Conf.CamPassReward[BattleModel.ins().customRewardShowId];
  const goal = row && CampaignHelper.getLevelCnf(row.Adven[1])?.PassNum, here = CampaignHelper.getRealLevelCnf()?.PassNum;
  if (!goal || !here) return undefined;
  // The present level counts as still to be won: with the goal at 10 and the player at 8, 3 are
  // left. At 11 it is 0 and the hero is announced as won; at 12 it is negative and nothing is
  // told.
  const left = goal - (here - 1), name = Conf.HeroData[row.HeroNo]?.Name ?? '';
  if (left < 0) return undefined;
  return left ? StringUtils.format(row.ResultTips || Lang.GETHERO1, left, name) : StringUtils.format(Lang.GETHERO2, name);
}

/** Won levels pay for an investment: tells of it. */
export function checkInvest(): void {
  const { tipTaskNo, investObj } = feature('InvestModel') ?? {}, invest = investObj?.[INVESTS_IN_LEVELS];
  if (tipTaskNo && invest && call('InvestView.getActivateIsOpen', invest, INVESTING)) {
    void Vmgr.openNamed('PassinvertTipWin', [tipTaskNo]);
  }
}
