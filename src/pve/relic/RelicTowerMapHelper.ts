import type { JetThroneDegree } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';

/** What waits on a cell. All others are simple events. */
export const EleType = { RIVAL: 3, BLESSING: 4, GUARD: 5, ELITE: 6, TRIAL: 7, GIFT: 8, LORD: 9 } as const;

/** Knows the board of the relic tower. */
export class RelicTowerMapHelper {
  /** Whoever goes on by himself always deals with these; the player chooses among the others. */
  static readonly JumpEleTypeAry: readonly number[] = [1, 2, EleType.GUARD, EleType.ELITE];

  static isGuard(type?: number): boolean {
    return type === EleType.GUARD || type === EleType.ELITE || type === EleType.LORD;
  }

  /** The stair that leads on from a cell: 10 turns left. */
  static getEditorCnf(degree: number): Pick<JetThroneDegree, 'Dir' | 'Dir2'> | undefined {
    const row = Conf.JetThroneDegree[degree];
    return row?.Dir || row?.Dir2 ? row : undefined;
  }
}
