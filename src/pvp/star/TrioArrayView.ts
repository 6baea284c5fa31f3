import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightModel } from '../../battle/flow/FightModel';
import type { ArrayDisplay } from '../../hero/formation/ArrayDisplay';
import type { ArrayArgs } from '../../hero/formation/ArrayPlans';
import { ArrayQueueView } from '../../hero/formation/queue/ArrayQueueView';
import type { Heard } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { onSetback } from '../../framework/net/setback';
import { Toast } from '../../ui/toast/Toast';

const MOST_EMPTY = 1;

/** Three teams that are kept, and no battle follows. One of them may stay empty. */
export abstract class TrioArrayView extends ArrayQueueView {
  /** Does the answer say that they are saved? */
  protected readonly tells: boolean = true;
  private isSaving = false;

  protected override addEvents(): void {
    super.addEvents();
    FightModel.ins().onEv('ARRAY_SUCCESS_EVENT', this.hearSaved, this);
    // Refused or lost: what the player has set stays on the screen.
    onSetback(() => (this.isSaving = false), this);
  }

  override open(displays: readonly ArrayDisplay[], ...mode: ArrayArgs): void {
    super.open(displays, ...mode);
    this.ui.fight.label = Lang.SAVE_ARRAY;
  }

  override onTabTeam(tap: Heard<'selected'>): void {
    super.onTabTeam(tap);
    this.ui.fight.label = Lang.SAVE_ARRAY;
  }

  protected override get aim(): string {
    return Lang.ASSISTFT_ARRAY_SAVE;
  }

  override checkArray(): boolean {
    return this._queueTeamA.every((team) => this.checkTrials(team));
  }

  override dealFight(): void {
    if (this._queueTeamA.filter((team) => !team.length).length > MOST_EMPTY) return Toast.popTip(Lang.STAR_ARENA_ARRAY_EMPTY);
    if (!this.mayBeSaved()) return;
    this.isSaving = true;
    FightCtrl.ins().arraySetMoreFormation(this.parseFormations().map((form) => ({ ...form, oelflist: [] })), this.tells);
  }

  /** Tells the player why not. */
  protected mayBeSaved(): boolean {
    return true;
  }

  private hearSaved() {
    if (!this.isSaving) return;
    this.isSaving = false;
    this.onSaveSuc();
  }

  /** The server has taken them. */
  protected onSaveSuc(): void {
    this.closeSelf();
  }
}
