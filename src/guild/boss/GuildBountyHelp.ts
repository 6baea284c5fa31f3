import type { ClubBountyBossCnf, ClubBountyPRankCnf } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { DateUtils } from '../../framework/util/DateUtils';
import { HOUR, MINUTE } from '../../framework/util/seconds';
import { utilHooks } from '../../framework/util/utilHooks';
import { BattleCtrl } from '../../pve/campaign/BattleCtrl';
import type { RankReward } from '../../ui/rank/RankReward';

interface Point {
  x: number;
  y: number;
}

/** The places that a row is for. */
interface Ranks {
  CL_Ranks: readonly [first: number, last: number];
}
export interface RankBand extends ClubBountyPRankCnf, Ranks {}

/** Bands that only know their last place: each begins where the one before ends. */
export function withRanks<T extends { Rank: number }>(bands: readonly T[]): (T & Ranks)[] {
  return bands.map((band, i) => ({ ...band, CL_Ranks: [(bands[i - 1]?.Rank ?? 0) + 1, band.Rank] }));
}

/** The same as tables of rewards show them. */
export const rewardsOf = (bands: readonly { Rank: number; RewardNo: number }[]): RankReward[] =>
  withRanks(bands).map(({ CL_Ranks: [start, end], RewardNo: rewId }) => ({ start, end, rewId }));

const placeIn = (places: readonly Point[], index: number): Point => places[index] ?? places[places.length - 1]!;

/** When the guild's bounty boss comes, which one it is, and what its ranks bring. */
export class GuildBountyHelp {
  /** Around the boss, for those who fight it. */
  static readonly AROUND_BOSS_ARRAY_POS: readonly Point[] = [
    { x: 0, y: 0 }, { x: -18, y: 32 }, { x: -18, y: -32 }, { x: -36, y: 64 }, { x: -36, y: -64 },
  ];
  private static bands: readonly RankBand[] | null = null;
  private static readonly bosses = new Map<number, number>();

  static get baseCnf() {
    return Conf.ClubBountyCnf;
  }

  static get crossBossBassCnf() {
    return Conf.ClubCrossBountyCnf;
  }

  /** The boss of that day of the server. */
  static getBossCnfByDay(day: number): ClubBountyBossCnf {
    const rows: ClubBountyBossCnf[] = Object.values(Conf.ClubBountyBossCnf);
    return rows.find(({ Day }) => !Day || Day >= day) ?? rows[rows.length - 1]!;
  }

  static getBossCnf(id: number): ClubBountyBossCnf | undefined {
    return Conf.ClubBountyBossCnf[id];
  }

  /** Who leads that battle: the number of its boss, or of the first who stands there. */
  static findBattleNo(battleNo: number, callback: (heroNo: number) => void): void {
    const known = this.bosses.get(battleNo);
    if (known) return callback(known);
    BattleCtrl.ins().sendGetEnemy(battleNo, ({ boss, enemies: [first = 0] = [] }) => {
      this.bosses.set(battleNo, boss || first);
      callback(boss || first);
    });
  }

  static getPRankCnfs(): readonly RankBand[] {
    return (this.bands ??= withRanks(Object.values(Conf.ClubBountyPRankCnf)));
  }

  static getArrayPos(index: number, fighting = false): Point {
    const { ARRAY_POS, ARRAY_POS_FIGHTING } = this.baseCnf;
    return placeIn(fighting ? ARRAY_POS_FIGHTING : ARRAY_POS, index);
  }

  static getArrayPos2(index: number, fighting = false): Point {
    const { MINI_ARRAY_POS, MINI_ARRAY_POS_FIGHTING } = this.baseCnf;
    return placeIn(fighting ? MINI_ARRAY_POS_FIGHTING : MINI_ARRAY_POS, index);
  }

  /** Today at a time like "12:30", in the server's seconds. */
  static todayAt(clock: string): number {
    const [h = 0, m = 0] = clock.split(':').map(Number);
    return DateUtils.dayStart() + h * HOUR + m * MINUTE;
  }

  /** Has no bounty boss come to this server yet? */
  static isLocked(): boolean {
    const { ServerDay, ActivateTime } = this.baseCnf, day = utilHooks.serverOpenDay();
    return day === ServerDay ? utilHooks.serverTime() < this.todayAt(ActivateTime) : day < ServerDay;
  }

  static getIsUnderway(): { isOpen: boolean; startTime: number; endTime: number; isAddDay: boolean } {
    const { StartTime, Period } = this.baseCnf, now = utilHooks.serverTime();
    const startTime = this.todayAt(StartTime), endTime = startTime + Period;
    return { isOpen: startTime <= now && now <= endTime, startTime, endTime, isAddDay: now > startTime };
  }
}
