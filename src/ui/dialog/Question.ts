import { Visual } from '../../engine';
import { windowOf } from '../../framework/view/windowOf';
import type { ConfirmOptions } from './ConfirmOptions';

const isAway = (owner: object | undefined) => owner instanceof Visual && !owner.stage;

/** A question that waits for its answer. */
export class Question {
  /** The window of the one who asked: rows come and go in it. */
  private readonly asker: object | undefined;
  private readonly beganAway: boolean;

  constructor(readonly options: ConfirmOptions) {
    const { cbThisObj: owner } = options;
    this.asker = (owner instanceof Visual && windowOf(owner)) || owner;
    this.beganAway = isAway(this.asker);
  }

  closed(): void {
    const { closeFun, cbThisObj } = this.options;
    if (!this.isForgotten) closeFun?.call(cbThisObj);
  }

  answer(button: number, ticked: boolean): void {
    const { cbFun, cbThisObj } = this.options;
    if (!this.isForgotten) cbFun?.call(cbThisObj, button, ticked);
  }

  /** Has the view closed that asked? */
  private get isForgotten() {
    return !this.beganAway && isAway(this.asker);
  }
}
