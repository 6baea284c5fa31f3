/*
 * Sets off what many features show or check at login, one call after another, by name. Before some
 * of these checks it raises a flag on the feature's model, so the check already finds it raised.
 * Three of the calls also need their function to be open, and one of them a player attribute
 * besides.
 */
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { attr } from '../host/player';
import { call, feature } from '../../framework/event/features';
import { Func } from '../../gate/Func';

const LEGION = 105;

/** The model knows from now on that it may show its window. */
function allow(model: string): void {
  // A model that is not found is passed over; the other features still get their turn.
  const found = feature<{ isLoginViewOpend: boolean }>(model);
  if (found) found.isLoginViewOpend = true;
}

/** What the features show, or look whether to show, soon after the player has come in: in this order. */
export function afterLogin(): void {
  allow('ActFirstPayModel');
  call('ActFirstPayCtrl.loginCheck');
  if (ActivateUtils.checkIsOpen(Func.STONES)) call('MYZLCtrl.sendMainUI');
  if (ActivateUtils.checkIsOpen(Func.ARENA)) call('ArenaCtrl.sendChallengeMsg');
  allow('GiftBag328Model');
  call('GiftBag328Ctrl.loginCheck');
  call('ActLimitGiftsCtrl.loginGiftShow');
  allow('HeroTrialModel');
  call('HeroTrialCtrl.loginCheck');
  call('ThemeActivityModel.isOpenPlotActView');
  call('LinkActivityStoryCtrl.isOpenPlotActView');
  call('SignDayCtrl.loginShowMainView');
  allow('ActPushModel');
  call('ActPushModel.loginCheck');
  allow('FashionModel');
  call('FashionModel.loginCheck');
  // Without the model the empty object leaves both values undefined, and the call is still made
  // with them.
  const { endRankRes, endRankType } = feature('ChampionModel') ?? {};
  call('ChampionModel.championEndRankSuc', endRankRes, endRankType);
  call('PassinvestCtrl.fundReachDialog');
  call('GuildDishCtrl.fundReachDialog');
  call('LegionCtrl.showJoinDialog');
  call('BackHelper.checkOpenBack');
  if (attr(LEGION) && ActivateUtils.checkIsOpen(Func.LEGION_WAR)) call('LegionWarCtrl.sendMainUi');
  call('LinkThemeActivityModel.showHeroTrialDialog');
  call('LimitRankCtrl.isTowerRankPushView');
  call('GuildRelicCtrl.showJumpDialog');
  call('GuildCtrl.showGuildScopeAdvance');
}
