import type { battle } from '../../../build/types/messages';
import type { FightResult } from '../../battle/flow/FightModel';
import type { RankRow } from './fight/CadvArenaFightAwatarRenderer';
import { BaseModel } from '../../framework/event/BaseModel';

/** The adventure arena. */
export class CadvarenaModel extends BaseModel {
  /** Both players of a battle, as its result shows them. */
  parseResult(result?: FightResult): RankRow[] {
    const info: battle.ArenaOutcome | undefined = result?.['arenainfo'];
    return (info?.sides ?? []).map((side, i) => ({ ...side, rankShow: true, isMe: i === 0 }));
  }
}
