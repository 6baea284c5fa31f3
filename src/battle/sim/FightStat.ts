import type { FightElfData, FightEntityData, FightMagicData, FightTeamData } from './data/FightTeamData';
import { type BattleRecord, STAT_LISTS, type StatList } from './record/FightRecord';

/** What is counted. */
export const Stat = { OUTPUT: 0, HEAL: 1, BE_HIT: 2 } as const;

/** What a fighter did in a battle, as records keep it and the statistics window shows it. */
export interface StatRow {
  ObjId: string;
  PosId: number;
  TwinSign: number;
  HeroNo: number;
  FashionNo: number;
  Grade: number;
  FGrade?: number | undefined;
  highRare?: number | undefined;
  subHighRare?: number | undefined;
  OutPut: number;
  Heal: number;
  BeHit: number;
}

const FIELDS = ['OutPut', 'Heal', 'BeHit'] as const;

/** Counts damage, healing and damage taken of everybody. */
export class FightStat {
  private readonly rows = new Map<string, StatRow>();
  private readonly sides = new Map<StatList, StatRow[]>();

  init(data: Pick<FightTeamData, StatList>): void {
    this.rows.clear();
    for (const name of STAT_LISTS) {
      const list: readonly (FightEntityData | FightElfData | FightMagicData | null)[] = data[name] ?? [];
      this.sides.set(name, list.flatMap((one) => (one ? [this.begin(one)] : [])));
    }
  }

  private begin(one: FightEntityData | FightElfData | FightMagicData): StatRow {
    const more = one as Partial<FightEntityData & FightMagicData>;
    const row: StatRow = {
      ObjId: `${one.objectId}`,
      PosId: one.posId,
      TwinSign: more.twin ?? 0,
      HeroNo: one.heroId,
      FashionNo: more.fashionNo ?? 0,
      Grade: more.starLv ?? one.grade,
      FGrade: more.fgrade,
      highRare: more.highRare,
      subHighRare: more.subHighRare,
      OutPut: 0,
      Heal: 0,
      BeHit: 0,
    };
    this.rows.set(row.ObjId, row);
    return row;
  }

  /** Counts an amount for somebody; its sign does not matter. */
  statistics(value: number, kind: number, objectId: string): void {
    const row = this.rows.get(objectId);
    if (row) row[FIELDS[kind]!] += Math.abs(value);
  }

  /** What one did. */
  get(objectId: string): StatRow | undefined {
    return this.rows.get(objectId);
  }

  /** The rows of one list. */
  getList(name: StatList): readonly StatRow[] {
    return this.sides.get(name) ?? [];
  }

  /** All rows, as records keep them. */
  lists(): BattleRecord['stat'] {
    return Object.fromEntries(STAT_LISTS.map((name) => [name, [...this.getList(name)]])) as BattleRecord['stat'];
  }

  /** Takes over the statistics of a record. */
  setRecordStae(record: BattleRecord): void {
    this.rows.clear();
    for (const name of STAT_LISTS) {
      const list = (record.stat[name] ?? []).map((row) => ({ ...row }));
      this.sides.set(name, list);
      for (const row of list) this.rows.set(row.ObjId, row);
    }
  }
}
