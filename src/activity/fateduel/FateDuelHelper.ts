import type { FateDuelBuffCnf } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { Vopen } from '../../framework/view/ViewMgr';
import type { RewardEntry } from '../../records/RewardHelp';
import { FateDuelModel } from './FateDuelModel';

/** The final chapter has no number. */
export const FINAL = 0;

/** How far a chapter is. */
export const ChapterState = { LOCKED: 0, OPEN: 1, CLEARED: 2 } as const;

/** The sub-types of its activity. */
export const eFateDuelSubType = { sub1: 1, sub2: 2, sub3: 3, sub4: 4, sub5: 5, sub6: 6, sub7: 7, sub8: 8 } as const;

type Level = FateDuelBuffCnf['Levels'][number];

/** What the places from `rankl` to `rankr` bring. */
interface PlaceReward {
  rankl: number;
  rankr: number;
  rinfo?: readonly RewardEntry[];
}

const PERCENT = 100;

/** What the windows of a duel of fate have in common. */
export class FateDuelHelper {
  /** What a rank brings; nothing behind the last place that brings something. */
  static getMyRanReward(rows: readonly PlaceReward[], rank: number): readonly RewardEntry[] | undefined {
    return rows.find(({ rankl, rankr }) => rankl <= rank && rank <= rankr)?.rinfo;
  }

  static chapterName(chapter: number): string {
    return chapter === FINAL ? Lang.FINAL_CHAPTER : StringUtils.format(Lang.CHAPTER, chapter);
  }

  static levelsOf(blessing: number): readonly Level[] {
    return Conf.FateDuelBuffCnf[blessing]?.Levels ?? [];
  }

  static effectOf(level: Level | undefined, colour: number): string {
    return StringUtils.format(Lang.FATEDUEL_BUFF_EFFECT, colour, (level?.Rate ?? 0) / PERCENT);
  }

  /** After a battle: did it raise the blessing? */
  static showBuffUp(level: number | undefined): boolean {
    if (level) Vopen('FateDuelBuffUpView', level, FateDuelModel.ins().themeNo);
    return !!level;
  }
}
