import { Conf } from '../../../framework/config/Conf';
import { HeroModel } from '../../HeroModel';
import { FightConst } from '../../../battle/sim/FightConst';
import { ArraySystemHelper } from '../ArraySystemHelper';
import { BORROWED, type OfferedHero } from '../OfferedHero';

const { FIELD_MAX_NUM: FIELD, FIELD_POS_ASSIT: ASSIST } = FightConst;
const FRONT = [1, 2];
const BACK = [3, 4, 5];
const ALL = [...FRONT, ...BACK];
/** Shooters and helpers stand behind; mages too, unless all five places are taken anyway. */
const BEHIND = [3, 4];
const MAGE = 2;

/** The strongest of these, those in front first, and an assist where there are six places. One borrowed hero at most. */
export function chooseAuto(candidates: readonly OfferedHero[], places: number) {
  const chosen: OfferedHero[] = [];
  for (const hero of [...candidates].sort(ArraySystemHelper.sortByScore)) {
    if (chosen.length >= places) break;
    if (HeroModel.ins().judgeHeroState(hero)) continue;
    if (hero.isMercenary === BORROWED && chosen.some((one) => one.isMercenary === BORROWED)) continue;
    chosen.push(hero);
  }
  return { fighters: chosen.slice(0, FIELD).sort(ArraySystemHelper.sortPos), assist: chosen[FIELD] };
}

/** The place that suits him among those that are free; that of the assist where none is. `count` are placed in all. */
export function parsePos({ HeroNo }: OfferedHero, taken: readonly number[], count: number): number {
  const career = Conf.HeroData[HeroNo]?.Career ?? 0, isBehind = BEHIND.includes(career) || (career === MAGE && count < FIELD);
  return (isBehind ? [...BACK, ...FRONT] : ALL).find((pos) => !taken.includes(pos)) ?? ASSIST;
}
