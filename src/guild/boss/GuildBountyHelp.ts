import type { ClubBountyBossCnf, ClubBountyPRankCnf } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { DateUtils } from '../../framework/util/DateUtils';
import { utilHooks } from '../../framework/util/utilHooks';

interface Point {
  x: number;
  y: number;
}

export interface RankBand extends ClubBountyPRankCnf {
  CL_Ranks: readonly [first: number, last: number];
}

const placeIn = (places: readonly Point[], index: number): Point => places[index] ?? places[places.length - 1]!;

/** When the guild's bounty boss comes, which one it is, and what its ranks bring. */
export class GuildBountyHelp {
  /** Around the boss, for those who fight it. */
  static readonly AROUND_BOSS_ARRAY_POS: readonly Point[] = [
    { x: 0, y: 0 }, { x: -18, y: 32 }, { x: -18, y: -32 }, { x: -36, y: 64 }, { x: -36, y: -64 },
  ];
  private static bands: readonly RankBand[] | null = null;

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

  static getPRankCnfs(): readonly RankBand[] {
    if (this.bands) return this.bands;
    let before = 0;
    const rows: ClubBountyPRankCnf[] = Object.values(Conf.ClubBountyPRankCnf);
    return (this.bands = rows.map((row) => {
      const first = before + 1;
      before = row.Rank;
      return { ...row, CL_Ranks: [first, row.Rank] };
    }));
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
    return DateUtils.dayStart() + h * 3600 + m * 60;
  }

  static getIsUnderway(): { isOpen: boolean; startTime: number; endTime: number; isAddDay: boolean } {
    const { StartTime, Period } = this.baseCnf, now = utilHooks.serverTime();
    const startTime = this.todayAt(StartTime), endTime = startTime + Period;
    return { isOpen: startTime <= now && now <= endTime, startTime, endTime, isAddDay: now > startTime };
  }
}
