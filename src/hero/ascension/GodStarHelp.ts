import type { GodStarMap } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { AttrUtil } from '../../records/AttrUtil';
import type { Attrs, HeroItemInfo } from '../../records/HeroItemInfo';

/** The star maps of a hero, and the stars of each. */
export const MaxGodStarMapCnt = 5;
export const MaxGodStarItemCnt = 7;

export type GodStar = GodStarMap['Stars'][number];
type Owner = Partial<Pick<HeroItemInfo, 'Id' | 'GodMaxStarNo' | 'GodMaxAsteriskNo'>> & Pick<HeroItemInfo, 'HeroNo'>;

/** What the first stars of a set add together, by how many they are: heroes who have come as far share it. */
let sums: { table: object; bySet: Record<number, Attrs[]> } | undefined;

/** What the tables say of star maps. */
export class GodStarHelp {
  /** The map in progress, and how many of its stars are unlocked. */
  static parseGodMaxInfo({ Id = 0, GodMaxStarNo = 0, GodMaxAsteriskNo = 0 }: Owner) {
    const [map, stars] = [Math.max(1, GodMaxStarNo), GodMaxStarNo ? GodMaxAsteriskNo : 0];
    const isDone = stars >= MaxGodStarItemCnt && map < MaxGodStarMapCnt;
    return { Id, maxMapNo: isDone ? map + 1 : map, maxAsteriskNo: isDone ? 0 : stars };
  }

  static getMapInfoCnf(heroNo: number, map: number): GodStarMap | undefined {
    return Conf.GodStarMap[Conf.HeroData[heroNo]?.GodStarNo ?? 0]?.[map];
  }

  static getAsteriskCnf(heroNo: number, map: number, star: number): GodStar | undefined {
    return GodStarHelp.getMapInfoCnf(heroNo, map)?.Stars[star];
  }

  /** What all his unlocked stars add. */
  static getToatalMapAttrsObj(hero: Owner): Readonly<Attrs> {
    const set = Conf.HeroData[hero.HeroNo]?.GodStarNo;
    if (!set) return {};
    const { maxMapNo, maxAsteriskNo } = GodStarHelp.parseGodMaxInfo(hero);
    if (sums?.table !== Conf.GodStarMap) sums = { table: Conf.GodStarMap, bySet: {} };
    return (sums.bySet[set] ??= addUp(hero.HeroNo))[(maxMapNo - 1) * MaxGodStarItemCnt + maxAsteriskNo] ?? {};
  }
}

function addUp(heroNo: number): Attrs[] {
  const all: Attrs[] = [{}];
  for (let map = 1; map <= MaxGodStarMapCnt; map++) {
    for (let star = 1; star <= MaxGodStarItemCnt; star++) {
      const { AttrNo = 0 } = GodStarHelp.getAsteriskCnf(heroNo, map, star) ?? {};
      all.push(AttrUtil.combineAttrObjs(all.at(-1)!, Conf.GodStarAttr[AttrNo] ?? {}));
    }
  }
  return all;
}
