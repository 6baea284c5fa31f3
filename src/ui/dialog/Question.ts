import { Visual } from '../../engine';
import type { ConfirmOptions } from './ConfirmOptions';

const isAway = (owner: object | undefined) => owner instanceof Visual && !owner.stage;

/** A question that waits for its answer. */
export class Question {
  private readonly beganAway: boolean;

  constructor(readonly options: ConfirmOptions) {
    this.beganAway = isAway(options.cbThisObj);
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
    return !this.beganAway && isAway(this.options.cbThisObj);
  }
}
