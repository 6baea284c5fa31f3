import { Conf } from '../../framework/config/Conf';
import type { OfferedHero } from './OfferedHero';

const campOf = ({ HeroNo }: OfferedHero) => Conf.HeroData[HeroNo]?.Camp ?? 0;

/** The order of the heroes under a field: guests first, then the strongest. */
export function sortHero(this: void, a: OfferedHero, b: OfferedHero): number {
  return Number(!!b.isTrial) - Number(!!a.isTrial) || b.isMercenary - a.isMercenary || b.Rare - a.Rare ||
    b.Score - a.Score || b.Grade - a.Grade || campOf(a) - campOf(b) || a.HeroNo - b.HeroNo || a.Id - b.Id;
}
