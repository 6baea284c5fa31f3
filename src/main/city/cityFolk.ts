import { Conf } from '../../framework/config/Conf';
import { feature } from '../../framework/event/features';

/** Where people stroll: from, to and how far down. */
const WALKS = [
  [600, 740, 736], [916, 1060, 738], [500, 690, 1034], [930, 1130, 1082], [138, 348, 644], [1272, 1492, 614],
] as const;
/** They live here, and go home when the player's heroes are about. */
const FOLK = [1005, 1008, 1004, 1011, 1006, 1002];

/** Who is out in the city, the player's line-up first. */
export function cityFolk(): { model: string; from: number; to: number; y: number }[] {
  const heroes = feature('HeroModel')?.lineUp.map(({ HeroNo }) => HeroNo) ?? [];
  const all = [...new Set([...heroes, ...FOLK])];
  return WALKS.flatMap(([from, to, y], i) => {
    const model = Conf.HeroData[all[i]!]?.Modle;
    return model ? [{ model, from, to, y }] : [];
  });
}
