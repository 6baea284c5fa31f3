import type {
  JetExWeapons, JetHardDegree, JetThroneBase, JetThroneDegree,
} from '../../../build/types/tables';
import { FightConst } from '../../battle/sim/FightConst';
import { Conf } from '../../framework/config/Conf';

const areas = () => Object.entries(Conf.JetInitDegree);

/** Knows the tables of the relic tower. */
export class RelicHelp {
  static get baseCnf(): JetThroneBase {
    return Conf.JetThroneBase;
  }

  static isRelicTowerFight(fightType: number): boolean {
    return !!Conf.HeroArrayName[fightType]?.InRelic;
  }

  /** So many heroes may fight in a battle of that type. */
  static getLineupSize(fightType: number): number {
    return Conf.HeroArrayName[fightType]?.Most ?? FightConst.FIELD_MAX_NUM;
  }

  // The board

  static getAreaCnf(degree: number): JetThroneDegree | undefined {
    return Conf.JetThroneDegree[degree];
  }

  /** The area for players of that power. */
  static parseScore2Arena(score: number): number {
    const [no = 1] = areas().findLast(([, { Score }]) => score >= Score) ?? [];
    return Number(no);
  }

  /** Its first and its last cell. */
  static getAreaDegreeLimitsByScore(score: number): [first: number, last: number] {
    const { First, Last } = Conf.JetInitDegree[RelicHelp.parseScore2Arena(score)]!;
    return [First, Last];
  }

  /** The cell behind which the boss waits. */
  static getBigBossDegree(score: number): number | undefined {
    return Conf.JetInitDegree[RelicHelp.parseScore2Arena(score)]?.Last;
  }

  static getHardCnf(hardNo: number): JetHardDegree | undefined {
    return Conf.JetHardDegree[hardNo];
  }

  /** The magic wares that help most there, the best one first. */
  static getMagicRecomCnf(): readonly number[] {
    return RelicHelp.baseCnf.MagicWares;
  }

  /** The places for heroes who are lent a weapon. */
  static getExWeapoCnf(): readonly JetExWeapons[] {
    return Object.values(Conf.JetExWeapons);
  }

  // The guardians

  /** The title that goes with a place among them: a row of `NameTitleAttrCnf`. */
  static getTitByRank(rank: number): number | undefined {
    return Conf.JetGuardRank[rank]?.Title;
  }

  /** The star of the trial. */
  static getTrainStar(): number {
    return Math.max(...Object.keys(Conf.JetStarData).map(Number));
  }
}
