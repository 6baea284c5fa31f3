import type { skypeak, txranking } from '../../../build/types/messages';
import { FightType, WON } from '../../battle/sim/fightTypes';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { DateUtils } from '../../framework/util/DateUtils';
import { DAY } from '../../framework/util/seconds';
import { StringUtils } from '../../framework/util/StringUtils';
import { Stamp } from '../../framework/util/timeStyles';
import { utilHooks } from '../../framework/util/utilHooks';
import { RoleModel } from '../../role/RoleModel';
import { SkyPeakModel } from './SkyPeakModel';

/** What runs on a day of the contest. */
export const Stage = { PREPARING: 0, GUESSING: 1, MATCH: 2, SETTLING: 3 } as const;

type PeakState = { readonly IsEnd: true } | {
  readonly IsEnd?: false;
  readonly Stage: (typeof Stage)[keyof typeof Stage];
  readonly EndTime: number;
  /** The day that it belongs to. */
  readonly State: number;
};

const DAYS = 7;

/** The timetable of the contest on the peak of the sky, and who wins in it. */
export class SkyPeakHelper {
  static readonly fightTypes: readonly number[] = [FightType.SKY_PEAK];
  /** Has `getMeGrpIndex` found the player? */
  static isHaveMe = false;

  static getPeakStateTime(day: number, end = 0): PeakState {
    const { GambleTime, GamblePeriod, MatchPeriod } = Conf.ApexMatchCnf, now = utilHooks.serverTime();
    const guess = DateUtils.dayStart() + GambleTime, match = guess + GamblePeriod, over = match + MatchPeriod;
    if (!day) return { IsEnd: true };
    if (now < guess) return { Stage: Stage.PREPARING, EndTime: guess, State: day };
    if (now < match) return { Stage: Stage.GUESSING, EndTime: match, State: day };
    if (now < over) return { Stage: Stage.MATCH, EndTime: over, State: day };
    if (day === DAYS && now < end) return { Stage: Stage.SETTLING, EndTime: end, State: day };
    if (day + 1 <= DAYS) return { Stage: Stage.PREPARING, EndTime: guess + DAY, State: day + 1 };
    return { IsEnd: true };
  }

  /** The same in words, and the seconds that are left. */
  static getPeakStateStr(day: number, start: number, end?: number) {
    const state = SkyPeakHelper.getPeakStateTime(day, end), now = utilHooks.serverTime();
    if (state.IsEnd) {
      const date = DateUtils.getFormatByTimeStamp(start, Stamp.MONTH_AND_DAY);
      const dateStr = Lang.SKYPEAK_NEXT + StringUtils.format(Lang.STRING_FORMAT2, ColorUtil.DARK_COMMON_GREEN, date);
      return { dateStr, timeStr: Lang.CHAMPION_DISTANCE, cdMs: start - now, IsEnd: true };
    }
    const captions = [Lang.CHAMPION_BOUT_STATE_1, Lang.CHAMPION_BOUT_STATE_2, Lang.CHAMPION_BOUT_STATE_3, Lang.SKYPEAD_END];
    const dateStr = state.Stage === Stage.SETTLING ? Lang.SKYPEAD_END_TIPS : Lang.SKYPEAK_STATE[state.State]!;
    return { dateStr, timeStr: `${captions[state.Stage]}：`, cdMs: state.EndTime - now, IsEnd: false };
  }

  /** The part of the bracket that a day belongs to. */
  static getRiseFightType(day: number): number {
    if (day === 1 || day === 2) return 0;
    return day === 3 ? 1 : 2;
  }

  static getIsLeftWin(results: readonly number[] = []): boolean {
    return results.includes(WON);
  }

  /** Of the best of three. */
  static getKingIsLeftWin(results: readonly number[] = []): boolean {
    return results.filter((result) => result === WON).length >= 2;
  }

  /** Who has won a match: of several fights it takes two. */
  static hasLeftWon(results: readonly number[] = []): boolean {
    return results.length > 1 ? SkyPeakHelper.getKingIsLeftWin(results) : SkyPeakHelper.getIsLeftWin(results);
  }

  /** The first group of the bracket in which the player stands. */
  static getMeGrpIndex(): number {
    const isMe = (who?: { uid: number }) => !!who && RoleModel.checkSelfUid(who.uid);
    const index = SkyPeakModel.ins().riseAry.findIndex(({ first = [], second = [] }) =>
      [...first, ...second].some(({ left, right }) => isMe(left) || isMe(right)));
    SkyPeakHelper.isHaveMe = index >= 0;
    return Math.max(0, index);
  }

  /** May somebody of that place in the matches for ranks take part? */
  static isQualified(rank: number): boolean {
    return rank >= 1 && rank <= Conf.ApexMatchCnf.PlayerCount;
  }

  /** What a replay is opened with: it only has a result for those who have fought. */
  static replayOf({ left, right, results = [], fids = [] }: Partial<skypeak.Match>) {
    const isMe = (player?: txranking.Player) => !!player && RoleModel.checkSelfUid(player.uid);
    const isLeftWin = SkyPeakHelper.hasLeftWon(results);
    return { fids, result: Number((isMe(left) && isLeftWin) || (isMe(right) && !isLeftWin)) };
  }
}
