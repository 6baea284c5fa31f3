import { Lang } from '../../framework/config/Lang';
import { call, feature } from '../../framework/event/features';
import type { Known } from '../../framework/event/names';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import type { WindowName } from '../../framework/view/windows';
import { Toast } from '../../ui/toast/Toast';
import { FightModel } from '../flow/FightModel';

const LINE_UPS = ['GuildBossArrayView', 'ArrayEndlessTrailView', 'ArrayView', 'AdventureArrayView'] as const;

/** Leads back to a mode; one that is still to come says so. */
export function backTo<W extends string>(what: Known<W>): void {
  if (feature(what.split('.')[0]!)) call(what as never);
  else Toast.popTip(Lang.COMING_SOON);
}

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
