import { Conf } from '../framework/config/Conf';
import { ActivateUtils } from '../framework/view/ActivateUtils';

interface Grown {
  readonly Rare: number;
  readonly Grade: number;
  readonly ShowItemRed?: number;
}

/** May the player hide the red points of that hero's things? */
export function canHideRed(hero: Grown | undefined): boolean {
  if (!hero) return true;
  const { FuncOpenNo, HeroRare, HeroGrade } = Conf.HeroRedCnf;
  return ActivateUtils.checkIdAndTip(FuncOpenNo, false) && hero.Rare >= HeroRare && hero.Grade >= HeroGrade;
}

/** Does a hero show the red points of his life runes and potential? */
export const showsRuneRed = (hero: Grown): boolean => hero.ShowItemRed === 1 || (hero.ShowItemRed === 0 && !canHideRed(hero));
