import { Conf } from '../../framework/config/Conf';
import { HeroHelper } from '../../hero/HeroHelper';
import { HeroModel } from '../../hero/HeroModel';
import type { GuildSkillHeroItemInfo } from './GuildSkillHeroItem';

/** From this rarity on heroes are shown. */
const RARITY = 3;

/** The heroes of a career: those whom the player has first, then the highest ranks. */
export function heroesOf(career: number): GuildSkillHeroItemInfo[] {
  const heroes = new Map<number, GuildSkillHeroItemInfo>();
  for (const [key, { Career, Rarity, Rare }] of Object.entries(Conf.HeroData)) {
    const HeroNo = Number(key);
    if (Career !== career || Rarity < RARITY || HeroHelper.getHeroListDisplay(HeroNo) !== 1) continue;
    heroes.set(HeroNo, { HeroNo, Rare, isHas: false });
  }
  for (const { HeroNo, Rare, FashionNo } of HeroModel.ins().getHeroListByCampAndCareer(0, career)) {
    const shown = heroes.get(HeroNo);
    if (shown && Rare >= shown.Rare!) heroes.set(HeroNo, { HeroNo, Rare, FashionNo, isHas: true });
  }
  return [...heroes.values()].sort(
    (a, b) => Number(b.isHas) - Number(a.isHas) || b.Rare! - a.Rare! || a.HeroNo! - b.HeroNo!,
  );
}
