import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { call } from '../../framework/event/features';
import { StringUtils } from '../../framework/util/StringUtils';
import { HeroModel } from '../HeroModel';
import { BORROWED, type OfferedHero } from './OfferedHero';

/** Why a hero of the list can't be chosen for that fight type, as the player reads it; nothing where he can. */
export function refusalOf(hero: OfferedHero, fightType: number): string | undefined {
  const model = HeroModel.ins();
  if (model.judgeLinkHero(hero)) return Lang.XK_BINGNOARRAY;
  if (model.judgeXkHero(hero)) return Lang.XK_NOARRAY;
  if (hero.isTrial && !Conf.HeroTrialCnf.PlayTypes.includes(fightType)) return Lang.H_TRIAL_UP_TIPS;
  if (hero.isDead) return Lang.ARRAY_HERO_FALLEN;
  if (!hero.isLock) return undefined;
  if (hero.isMercenary === BORROWED) return call('MercenaryModel.isNoCanBattelFigthtTips', fightType, hero.Id);
  const uses = Conf.HeroTrialBattles[fightType];
  if (!hero.isTrial || !uses) return Lang.FIGHT_SAME_ID;
  return StringUtils.format(Lang.H_TRIAL_BATTLE_CNT, uses.MaxUse, Conf.HeroArrayName[fightType]?.Name ?? '');
}
