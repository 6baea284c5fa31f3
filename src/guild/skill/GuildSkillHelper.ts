import type { ClubSkillNodeData } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { priceAt } from './wheel';

/** The rules of the guild's skills: one wheel of nodes for each career. */
export class GuildSkillHelper {
  static getMaxLevel(_career: number): number {
    return Conf.ClubSkillCnf.MaxLevel;
  }

  static getDataCnfsByCareer(career: number): readonly ClubSkillNodeData[] {
    return Conf.ClubSkillNodeData[career] ?? [];
  }

  /** All nodes of a level cost the same. */
  static getSpendCnfByLevel(level: number, _position: number): { Coin: number; ClubCash: number } | null {
    return priceAt(Conf.ClubSkillCnf, level);
  }
}
