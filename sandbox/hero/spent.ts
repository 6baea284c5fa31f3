import { type Reward, showRewards } from '../bag/rewards';
import { clearDisk, spentOnDisk } from '../magic/disks';
import type { Player } from '../Player';
import { clearRunes, spentOnRunes } from './ascension';
import { setGrade, spentOnItem } from './exclusive';
import { type Hero, removeHero } from './heroes';
import { spentOnLifeRune } from './lifeRune';
import { clearStars, spentOnStars } from './starmap';

/** What comes back of all that a hero must have come far for, besides his levels. His life rune stays with him. */
export const spentBeside = (player: Player, hero: Hero): Reward[] =>
  [...spentOnItem(hero), ...spentOnDisk(hero), ...spentOnRunes(player, hero), ...spentOnStars(hero)];

/** He has nothing of that any more. */
export function clearBeside(player: Player, hero: Hero): void {
  if (hero.ExclusiveGrade !== undefined) setGrade(player, hero, -1);
  clearDisk(player, hero);
  clearRunes(player, hero);
  clearStars(player, hero);
}

/** Heroes leave the player for good. What they had besides their levels comes back, and `more` with it. */
export function letGo(player: Player, heroes: readonly Hero[], more: readonly Reward[] = []): void {
  const back = [...more, ...heroes.flatMap((hero) => [...spentBeside(player, hero), ...spentOnLifeRune(player, hero.Id)])];
  for (const { Id } of heroes) {
    removeHero(player, Id);
    delete player.state.lifeRunes[Id];
  }
  if (back.length) showRewards(player, back, 0);
}
