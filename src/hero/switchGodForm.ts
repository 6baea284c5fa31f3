import { call } from '../framework/event/features';
import type { HeroItemInfo } from '../records/HeroItemInfo';
import { Toast } from '../ui/toast/Toast';

const NO_GOD_FORM = 3640;

/** A hero shows himself as a god, or as he was. Who has no such form yet says so. */
export function switchGodForm({ HeroNo, GodFashion }: HeroItemInfo): void {
  if (GodFashion === undefined) Toast.popError(NO_GOD_FORM);
  else call('ImmortalCtrl.sendShowGodMove', HeroNo, GodFashion === 1 ? 0 : 1);
}
