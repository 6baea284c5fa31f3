import { ActivateUtils } from '../../framework/view/ActivateUtils';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { Toast } from '../../ui/toast/Toast';
import { pageOf } from './heroPages';

/** May the player go to that page of a hero? If not, he is told why. */
export function mayShow(page: number, hero: HeroItemInfo): boolean {
  const { lacks, func } = pageOf(page) ?? {}, why = lacks?.(hero);
  if (why) Toast.popTip(why);
  return !why && (!func || ActivateUtils.checkIsOpen(func, true, false));
}
