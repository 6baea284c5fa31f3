import type { ectypedaily } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';

/** A level of a type. */
export interface RealmLevel {
  ectype_type: number;
  ectype_lev: number;
  is_open: number;
  /** Why it is closed: see `RealmBar`. */
  open_state: readonly number[];
  is_sweep: number;
}

export const RealmState = { LOCKED: 1, OPEN: 2 } as const;
/** What a level waits for. */
export const RealmBar = { BEFORE: 1, TOWER: 2, GRADE: 3, SCORE: 4 } as const;
/** A level that was won is not fought for again. */
export const SWEPT = 2;

const CHOSEN = 1;

/** The daily realm: how far the player is in each type, and what is left of today. */
export class RealmModel extends BaseModel {
  /** The type that the last battle was opened for. */
  fightingType = 0;
  /** By type. */
  readonly fbDataList: Record<number, Pick<ectypedaily.Ectype, 'free_battle_cnt' | 'buy_cnt'> | undefined> = {};
  /** The types that are swept together; null until the server has told them. */
  sweepTypes: readonly number[] | null = null;
  private readonly levels = new Map<number, readonly RealmLevel[]>();
  private readonly oneKey = new Map<number, number>();

  ectypeDailyBattleUIBack({ ectypes = [] }: Partial<ectypedaily.S2c_EctypeBattleMainUI>): void {
    this.take(ectypes);
    this.postEctypeDailyBattleUI();
  }

  @post
  postEctypeDailyBattleUI() {}

  updatePushInfo({ ectypes = [] }: Partial<ectypedaily.S2c_EctypeBattleUI>): void {
    this.take(ectypes);
    this.dispatch('PUSH');
  }

  getSweepSelStatusCB({ sweep_type = [] }: Partial<ectypedaily.S2c_GetSweepType>): void {
    this.sweepTypes = sweep_type.filter(({ sweep_state }) => sweep_state === CHOSEN).map(({ ectype_type }) => ectype_type);
    this.dispatch('SWEEP_TYPES');
  }

  setSweepSelStatusCB(body: Partial<ectypedaily.S2c_SetSweepType>): void {
    this.getSweepSelStatusCB(body);
  }

  /** Its levels, the easiest first. */
  getBattleList(type: number): readonly RealmLevel[] {
    return this.levels.get(type) ?? [];
  }

  /** Above 0 where something can be swept. */
  oneKeyStatus(type: number): number {
    return this.oneKey.get(type) ?? 0;
  }

  private take(ectypes: readonly ectypedaily.Ectype[]) {
    for (const { ectype_type, free_battle_cnt, buy_cnt, one_key, levels = [] } of ectypes) {
      this.fbDataList[ectype_type] = { free_battle_cnt, buy_cnt };
      this.oneKey.set(ectype_type, one_key);
      const rows = levels.map(({ open_state = [], ...level }) => ({ ...level, ectype_type, open_state }));
      this.levels.set(ectype_type, rows.sort((a, b) => a.ectype_lev - b.ectype_lev));
    }
  }
}
