/*
 * Turns the result of a limit check into one text, with the heroes still wanted going before the
 * levels.
 */
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { HeroRareCtrl } from './HeroRareCtrl';
import type { LimitCheck } from './HeroUpRareHelper';

/** What a hero still waits for before his next rank. */
export function limitText({ needHeros, limitCnf }: LimitCheck): string {
  const { World = 1, Role = 1 } = limitCnf ?? {};
  // Only a string counts as an answer here; anything else leads to the text about levels.
  const wanted = HeroRareCtrl.ins().showLimitHeroTips(needHeros, true);
  return typeof wanted === 'string' ? wanted : StringUtils.format(Lang.UPRARE_LEVEL_LIMIT_TIPS2, World, Role);
}
