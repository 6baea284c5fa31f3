/*
 * Asks ActivateUtils afresh whenever the lock state is wanted, and hands the answer to a single
 * callback, even if it is the same as before. It hears announcements only while on stage.
 */
import { Picture } from '../../engine';
import { MessageCenter } from '../../framework/event/MessageCenter';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { RoleModel } from '../../role/RoleModel';
import { ActivateModel } from '../../gate/ActivateModel';

/** Knows whether a function is locked, and tells when that changes. */
export class LockBadge extends Picture {
  /**
   * 0 stands for no function, which counts as not locked.
   */
  private func = 0;
  private refreshed: ((locked: boolean) => void) | null = null;

  constructor() {
    super('kit/lock');
    this.touchable = false;
  }

  setFuncId(id: number): void {
    this.func = id;
    this.refresh();
  }

  /** Called at once, and whenever functions open. */
  setRefreshFunc(refreshed: (locked: boolean) => void): void {
    this.refreshed = refreshed;
    this.refresh();
  }

  get isLocked(): boolean {
    return !!this.func && !ActivateUtils.checkIdAndTip(this.func, false);
  }

  protected override enteredStage(): void {
    const news = [ActivateModel.ins().postFuncOpenList, ActivateModel.ins().postUpdateIcon, RoleModel.ins().postGrade];
    for (const one of news) MessageCenter.ins().addListener(one, this.refresh, this);
    // Functions may have opened while the badge was off stage and heard nothing, so it catches up
    // here.
    this.refresh();
  }

  protected override leftStage(): void {
    MessageCenter.ins().removeAll(this);
  }

  private refresh() {
    this.refreshed?.(this.isLocked);
  }
}
