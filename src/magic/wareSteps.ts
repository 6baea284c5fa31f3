import { Conf } from '../framework/config/Conf';
import type { Attrs } from '../records/HeroItemInfo';

/** How far a magic ware has come. */
export interface WareStep {
  Grade?: number;
  Star?: number;
  SmallStarLv?: number;
}

/** What a ware adds to the box, and to every hero. */
export interface WareAdds {
  readonly attr: Attrs;
  readonly heroAttr: Attrs;
}

/** What a ware adds at a level and star. */
export function addsAt(no: number, { Grade = 1, Star = 1, SmallStarLv = 0 }: WareStep): WareAdds {
  const { MagicAttrNo, HeroAttrNo } = Conf.MagicData[no]!;
  const percent = (Conf.MagicUpGrade[Grade]?.Percent ?? 100) + (Conf.MagicUpStar[Star]?.[SmallStarLv]?.Percent ?? 0);
  const grown = (set: number) =>
    Object.fromEntries(Object.entries(Conf.MagicBaseAttr[set] ?? {}).map(([key, value]) => [key, Math.floor((value * percent) / 100)]));
  return { attr: grown(MagicAttrNo), heroAttr: grown(HeroAttrNo) };
}

/** The step behind that one; none at the last star. */
export function stepAfter({ Star = 1, SmallStarLv = 0 }: WareStep): { Star: number; SmallStarLv: number } | undefined {
  if (Conf.MagicUpStar[Star]?.[SmallStarLv + 1]) return { Star, SmallStarLv: SmallStarLv + 1 };
  return Conf.MagicUpStar[Star + 1] ? { Star: Star + 1, SmallStarLv: 0 } : undefined;
}
