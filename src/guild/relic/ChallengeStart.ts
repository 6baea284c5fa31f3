import { FightCtrl } from '../../battle/flow/FightCtrl';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { onSetback } from '../../framework/net/setback';
import { Vclose, Vopen } from '../../framework/view/ViewMgr';

/** A save that takes longer is covered. */
const PATIENCE = 500;

/** Whom the player challenges, as the line-up screen was asked for. */
export interface Challenge {
  uid: number;
  dif_type?: number;
}

/**
 * What follows a press on "fight": the line-up is saved, and only then the battle is asked for. Whatever else is saved, and
 * whatever comes after a refusal, starts nothing.
 */
export class ChallengeStart {
  private isSaving = false;

  /** `view` is the screen of the line-up. */
  constructor(view: object) {
    onSetback(() => this.stop(), view);
  }

  begin(save: () => void): void {
    if (this.isSaving) return;
    this.isSaving = true;
    TimerMgr.ins().delayTimer(PATIENCE, this.cover, this);
    save();
  }

  /** Something was saved. */
  saved({ uid, dif_type = 0 }: Challenge): void {
    if (!this.isSaving) return;
    this.stop();
    FightCtrl.ins().sendStartCClubMatch(uid, dif_type);
  }

  /** The save was refused, or the player does not want to wait for it. */
  stop(): void {
    if (!this.isSaving) return;
    this.isSaving = false;
    TimerMgr.ins().remove(this.cover, this);
    Vclose('FightRecordLoadView');
  }

  private cover() {
    Vopen('FightRecordLoadView', 'fight', () => this.stop());
  }
}
