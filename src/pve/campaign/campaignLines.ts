import type { BaseFightResult } from '../../battle/result/BaseFightResult';
import type { FightView } from '../../battle/view/FightView';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { feature } from '../../framework/event/features';
import { StringUtils } from '../../framework/util/StringUtils';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { WinPushMgr } from '../../framework/view/WinPushMgr';
import { Func } from '../../gate/Func';
import { ALL_WON } from './BattleConst';
import { BattleModel } from './BattleModel';
import { CampaignHelper } from './CampaignHelper';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { InvestHelp, InvestType } from '../../welfare/invest/InvestHelp';
import { PassinvestCtrl } from '../../welfare/invest/PassinvestCtrl';
import { PassinvestModel } from '../../welfare/invest/PassinvestModel';

/** How many levels are left until the next hero joins, as styled words; nothing when none waits. */
export function heroToCome(): string | undefined {
  const row = Conf.CamPassReward[BattleModel.ins().customRewardShowId];
  const goal = row && CampaignHelper.getLevelCnf(row.Adven[1])?.PassNum, here = CampaignHelper.getRealLevelCnf()?.PassNum;
  if (!goal || !here) return undefined;
  const left = goal - (here - 1), name = Conf.HeroData[row.HeroNo]?.Name ?? '';
  if (left < 0) return undefined;
  return left ? StringUtils.format(row.ResultTips || Lang.GETHERO1, left, name) : StringUtils.format(Lang.GETHERO2, name);
}

/** What the player lacks for the next level. */
export function whyNotNext(): string | undefined {
  const { OpenLevel = 0, GuardianLv = 0 } = CampaignHelper.getCurrLevelCnf() ?? {};
  if (GuardianLv > (feature('GuardianModel')?.curLv ?? 0)) return Lang.QISHI_LEVEL_NOT;
  return Number(RoleModel.ins().getAttrValue(RoleAttr.Grade)) < OpenLevel ? Lang.GRADE_NOT_ENOUGH : undefined;
}

/** Is there a next level, and may it be fought now? */
export const hasNext = (): boolean => BattleModel.ins().isEnd !== ALL_WON && !whyNotNext();

/** Won levels pay for an investment: tells of it, once, when the player is back from the battle. */
export function checkInvest(): void {
  const model = PassinvestModel.ins(), { tipTaskNo } = model;
  if (!tipTaskNo || !InvestHelp.getActivateIsOpen(model.getInvestData(InvestType.PASS), Func.PASS_INVEST)) return;
  model.tipTaskNo = 0;
  WinPushMgr.addWin({ view: 'PassinvertTipWin', param: [tipTaskNo], doViews: ['BattleView', 'AirShipView'], isNews: true });
}

/** Adds to the result of a battle how far the next hero is, and the way to the next level. */
export function campaignResult(result: BaseFightResult, view: FightView | null): void {
  const invests = PassinvestModel.ins(), { isWin } = result;
  if (ActivateUtils.checkIsOpen(Func.INVEST)) {
    if (!invests.investObj) PassinvestCtrl.ins().requestAllInvest();
    result.refreshOn(checkInvest, ...invests.on('GET_ALL_INVEST'));
  }
  const text = isWin && heroToCome();
  if (text) result.addLine(text);
  if (isWin && view?.constructor.name === 'CharpterFightView' && hasNext()) result.addBottomButton(Lang.NEXT_LEVEL, () => result.fightOn());
}
