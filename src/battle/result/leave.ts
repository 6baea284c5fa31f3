import { Lang } from '../../framework/config/Lang';
import { feature } from '../../framework/event/features';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import type { WindowName } from '../../framework/view/windows';
import { Toast } from '../../ui/toast/Toast';
import { FightModel } from '../flow/FightModel';

const LINE_UPS = ['GuildBossArrayView', 'ArrayEndlessTrailView', 'ArrayView', 'AdventureArrayView'] as const;

/** The player wants to leave the result of a battle for another screen. False where he may not: the window closes. */
export function mayLeave(cutOut: boolean, ...holding: WindowName[]): boolean {
  if (feature('MapAdventureModel')?.isInBattle) return false;
  if (holding.some((view) => Vmgr.getView(view))) {
    Toast.popTip(Lang.ADVENTURETIP);
    return false;
  }
  if (cutOut) FightModel.ins().cutOutFight();
  for (const view of LINE_UPS) Vclose(view);
  return true;
}
