import type { CampLongFightBuffCnf, CampLongFightCnf, CampLongFightLayerCnf, CampLongFightRankCnf } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';

/** Reads the tables of the endless battles of the camps. */
export class EndLessCampHelp {
  private static buffs: ReadonlyMap<number, CampLongFightBuffCnf> | undefined;

  static get baseCnf(): CampLongFightCnf {
    return Conf.CampLongFightCnf;
  }

  /** The layers of a camp, the first one first. */
  static getLayers(camp: number): CampLongFightLayerCnf[] {
    return Object.values(Conf.CampLongFightLayerCnf[camp] ?? {});
  }

  static getMaxWave(camp: number, layer: number): number {
    return Conf.CampLongFightLayerCnf[camp]?.[layer]?.Waves ?? 0;
  }

  /** Whom a layer wants to see in the line-up. */
  static getLimitCnf(camp: number, layer: number): Pick<CampLongFightLayerCnf, 'LimitCamp' | 'LimitCount'> {
    return Conf.CampLongFightLayerCnf[camp]?.[layer] ?? { LimitCamp: [], LimitCount: 0 };
  }

  static getRankReardCnfs(): CampLongFightRankCnf[] {
    return Object.values(Conf.CampLongFightRankCnf);
  }

  /** By their numbers in battles. */
  static getBuffsMap(): ReadonlyMap<number, CampLongFightBuffCnf> {
    return (this.buffs ??= new Map(Object.values(Conf.CampLongFightBuffCnf).map((row) => [row.BuffSkill, row])));
  }
}
