import type { endlessfight } from '../../../build/types/messages';
import { Lang } from '../../framework/config/Lang';
import { call, feature } from '../../framework/event/features';
import { Toast } from '../../ui/toast/Toast';

/** Opens the heroes of another player, at the one that was tapped. */
export function lookAtHero(reply: endlessfight.S2c_view_hero): void {
  if (feature('InformationInfo')) call('InformationInfo.lookOtherHeroData', reply);
  else Toast.popTip(Lang.COMING_SOON);
}
