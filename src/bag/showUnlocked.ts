/*
 * Takes the answer to a used item and opens the views, or requests the data, that go with what it
 * unlocks. The checks don't exclude each other, so one item can set off several. Two returns end
 * the run early: an adornment that is already owned, and any item but `PRIVILEGE` before the last
 * step.
 */
import type { item } from '../../build/types/messages';
import { Conf } from '../framework/config/Conf';
import { call, feature } from '../framework/event/features';
import { Vopen } from '../framework/view/ViewMgr';
import { RewardModel } from '../ui/reward/RewardModel';

const ADORNMENT = 112;
const SKIN = 120;
const PRIVILEGE = 11100018;
/** With the words that it has become diamonds. */
const CHANGED = 10;

/** An item was used: shows what it has unlocked, if it does that. */
export function showUnlocked({ itemno, skin_reward }: item.S2c_Use): void {
  const row = Conf.ItemData[itemno];
  if (row?.SubKind === ADORNMENT) {
    const heroes = feature('AdornModel')?.heroList ?? [];
    // Must look at the list before the request below renews it. Without the feature the list is
    // empty, and the view opens.
    if (heroes.some(({ IsGet, SpecialNo }) => IsGet && SpecialNo === itemno)) return;
    Vopen('VisualizeActivateView', itemno);
    call('AdornCtrl.requestHeroList');
  }
  if (row?.SubKind === SKIN) {
    // Rewards in the answer take the place of the view; an absent or empty list leads to the view.
    if (skin_reward?.length) RewardModel.ins().showRewardInfo(skin_reward, CHANGED);
    else Vopen('FashionActivateLimTimeView', itemno);
  }
  if (Object.values(Conf.BubbleData).some(({ ActivationItem }) => ActivationItem === itemno)) call('RoleCtrl.sendBubbleMsg');
  if (Object.values(Conf.NameTitleListCnf).some(({ ActivationItem }) => ActivationItem === itemno)) call('AdornCtrl.requestGetNameTitle');
  if (Object.values(Conf.PlatformWarVoice).some(({ ItemNo }) => ItemNo === itemno)) Vopen('PeakVoiceUseView', itemno);
  if (row?.RelaKey?.BubbleUnlock) Vopen('BubbleResView', itemno);
  if (itemno !== PRIVILEGE) return;
  call('AdornModel.postPrivilegeRp', true);
  Vopen('ImmortalGirtPrivilegeView', itemno);
}
