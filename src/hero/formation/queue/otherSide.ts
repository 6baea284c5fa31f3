import { call, feature } from '../../../framework/event/features';
import { TimerMgr } from '../../../framework/event/TimerMgr';
import type { ArrayDisplay } from '../ArrayDisplay';
import type { ArrayQueueView } from './ArrayQueueView';

// Teams that attack can take over what those that defend have, and the other way round: after the heroes the rest.

const MAGIC_FRAMES = 3;
const SPIRIT_FRAMES = 6;

/** Magic wares and spirits come one after the other, where the screen shows them. */
export function takeRest(view: ArrayQueueView, takeMagic: () => void, takeSpirits: () => void): void {
  const { leftMagic, leftSpirt } = view.ui, timers = TimerMgr.ins();
  if (leftMagic.visible) timers.setDelayFrame(MAGIC_FRAMES, takeMagic, view, []);
  if (leftSpirt.visible) timers.setDelayFrame(SPIRIT_FRAMES, takeSpirits, view, []);
}

const magicOf = (side: number): Record<number, readonly unknown[] | undefined> => feature('MagicModel')?.battlePlanMap?.[side] ?? {};

/** Asks for the magic wares of a side anew. */
export function askMagic(fightTypes: readonly number[], side: number): void {
  const plans = magicOf(side);
  for (const type of fightTypes) {
    delete plans[type];
    call('MagicCtrl.sendGetBattle', type, side);
  }
}

/** For how many teams they have not come yet. */
export function magicToCome(fightTypes: readonly number[], side: number): number {
  const plans = magicOf(side);
  return fightTypes.filter((type) => !plans[type]).length;
}

export function copyMagic(fightTypes: readonly number[], from: number, to: number): void {
  const plans = magicOf(from);
  for (const type of fightTypes) call('MagicCtrl.sendChangeBattle', type, to, plans[type] as never, false);
}

/** Saves the spirits of these teams for a side. The first team without any ends it, unless `all` are saved. */
export function saveSpirits(displays: readonly ArrayDisplay[], side: number, all = false): void {
  for (const { battle_type, oelflist = [] } of displays) {
    const forms = oelflist.flatMap(({ id, pos }) => (id ? { id, pos } : []));
    if (!forms.length && !all) return;
    call('SpiritTreeCtrl.sendChangeBattle', battle_type, side, forms, false);
  }
}
