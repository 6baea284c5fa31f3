import type { CampaignData } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { BattleModel } from './BattleModel';

export type CampaignLevel = CampaignData['PassId'][number];

/** A level as the map shows it. */
export interface LevelInfo extends CampaignLevel {
  readonly id: number;
  /** Its place in the chapter, from 1. */
  readonly LevelNum: number;
  readonly isBoss: boolean;
}

/** What the tables say of the campaign. Levels are named by their ids. */
export class CampaignHelper {
  /** 0 where there is no such level. */
  static getChapterId(levelId: number): number {
    return Number(Object.keys(Conf.CampaignData).find((id) => levelId in Conf.CampaignData[Number(id)]!.PassId) ?? 0);
  }

  static getChapterCnf(chapterId: number): CampaignData | undefined {
    return Conf.CampaignData[chapterId];
  }

  static getChapterCnfByLevelId(levelId: number): CampaignData | undefined {
    return Conf.CampaignData[CampaignHelper.getChapterId(levelId)];
  }

  static getLevelCnf(levelId: number, chapterId = CampaignHelper.getChapterId(levelId)): CampaignLevel | undefined {
    return Conf.CampaignData[chapterId]?.PassId[levelId];
  }

  static getRealPassCfg(levelId: number): CampaignLevel | undefined {
    return CampaignHelper.getLevelCnf(levelId);
  }

  /** The level that so many lie before, with itself. */
  static getPassByNum(num: number): CampaignLevel | undefined {
    const levels: CampaignLevel[] = Object.values(Conf.CampaignData).flatMap(({ PassId }) => Object.values(PassId));
    return levels.find(({ PassNum }) => PassNum === num);
  }

  /** The level where the player stands: those before it are won. Behind the last one it is the closing row. */
  static getRealLevelCnf(): CampaignLevel | undefined {
    return CampaignHelper.getLevelCnf(BattleModel.ins().levelId);
  }

  /** The level that is fought next, and for which the hook pays. */
  static getCurrLevelCnf(): CampaignLevel | undefined {
    return CampaignHelper.getLevelCnf(BattleModel.ins().currLevelId);
  }

  /** Has the player come between these two levels, both included? Hints are shown so long. */
  static isBetween([from, to]: readonly number[] = []): boolean {
    const numOf = (levelId = 0) => CampaignHelper.getLevelCnf(levelId)?.PassNum ?? NaN;
    const reached = CampaignHelper.getRealLevelCnf()?.PassNum ?? NaN;
    return numOf(from) <= reached && reached <= numOf(to);
  }

  /** The levels of a chapter that can be fought, in their order. The last one is a boss. */
  static levelsOf(chapterId: number): LevelInfo[] {
    const levels = Object.entries(Conf.CampaignData[chapterId]?.PassId ?? {}).filter(([, { Closing }]) => !Closing);
    return levels.map(([id, row], i) => ({ ...row, id: Number(id), LevelNum: i + 1, isBoss: i + 1 === levels.length }));
  }
}
