import type { CampLongFightBuffCnf, CampLongFightCnf, CampLongFightLayerCnf, CampLongFightRankCnf } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';

/** Reads the tables of the endless battles of the camps. */
export class EndLessCampHelp {
  private static buffs: ReadonlyMap<number, CampLongFightBuffCnf> | undefined;

  static get baseCnf(): CampLongFightCnf {
    return Conf.CampLongFightCnf;
  }

  /** Those that have layers. */
  static get camps(): number[] {
    return Object.keys(Conf.CampLongFightLayerCnf).map(Number);
  }

  /** Whose pictures its layers show. */
  static getAvatars(camp: number): readonly number[] {
    return this.baseCnf[`AvatarIcons${camp}` as 'AvatarIcons1'] ?? [];
  }

  /** The layers of a camp, the first one first. */
  static getLayers(camp: number): CampLongFightLayerCnf[] {
    return Object.values(Conf.CampLongFightLayerCnf[camp] ?? {});
  }

  static getMaxWave(camp: number, layer: number): number {
    return Conf.CampLongFightLayerCnf[camp]?.[layer]?.Waves ?? 0;
  }

  /** The waves whose first win brings something. */
  static getRewardWaves(camp: number, layer: number): number[] {
    return Object.keys(Conf.CampLongFightLayerCnf[camp]?.[layer]?.Rewards ?? {}).map(Number);
  }

  /** Whom a layer wants to see in the line-up. */
  static getLimitCnf(camp: number, layer: number): Pick<CampLongFightLayerCnf, 'LimitCamp' | 'LimitCount'> {
    return Conf.CampLongFightLayerCnf[camp]?.[layer] ?? { LimitCamp: [], LimitCount: 0 };
  }

  static getRankReardCnfs(): CampLongFightRankCnf[] {
    return Object.values(Conf.CampLongFightRankCnf);
  }

  /** What a place brings; those behind all rows get what the last one says. */
  static getRankReward(rank: number): number {
    const rows = this.getRankReardCnfs();
    return (rows.find(({ Rank }) => Rank >= rank) ?? rows.at(-1))?.RewardNo ?? 0;
  }

  /** By their numbers in battles. */
  static getBuffsMap(): ReadonlyMap<number, CampLongFightBuffCnf> {
    return (this.buffs ??= new Map(Object.values(Conf.CampLongFightBuffCnf).map((row) => [row.BuffSkill, row])));
  }
}
