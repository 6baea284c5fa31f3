import type { Group } from '../../../engine';
import type { WindowName } from '../../../framework/view/windows';
import { RoleModel } from '../../../role/RoleModel';
import type { Replay } from '../../../battle/flow/Mode';
import { FightRecordView, type ReplayOptions } from '../../../battle/view/replay/FightRecordView';

/** Of a match: how far it is, and which one. */
export interface MatchState {
  readonly state: number;
  readonly round: number;
  readonly fightType: number;
  /** Did the player fight on the second side? */
  readonly isSecond?: boolean;
  /** Who has met. */
  readonly names?: readonly (string | undefined)[];
}

/** A match of a championship that is being fought. Who fights in it himself gets its result. */
export class ChampionFightView extends FightRecordView {
  static override readonly result: WindowName = 'ChampionBattleResultWin';
  private isOver = false;

  constructor(parent: Group | null, record: Replay, options?: ReplayOptions, private readonly _param?: MatchState) {
    super(parent, record, options, { battle_type: record.fightType });
  }

  override open(record: Replay, options?: ReplayOptions, _param?: MatchState): void {
    super.open(record, options);
  }

  override onFightFinish(result: number): void {
    const { isWinA, nameA, nameB, teamAExtData, teamBExtData } = this._recordData;
    const isOurs = (side?: { uid: number }) => !!side && RoleModel.checkSelfUid(side.uid), isA = isOurs(teamAExtData);
    if (!isA && !isOurs(teamBExtData)) return super.onFightFinish(result);
    if (this.isOver) return;
    this.isOver = true;
    this._command?.stop();
    this.fightResult = { result: isWinA === isA ? 1 : 0 };
    this.openResultView({ ...this._param, isSecond: !isA, names: [nameA, nameB] });
  }
}
