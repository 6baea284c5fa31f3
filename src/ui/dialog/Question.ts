import { Visual } from '../../engine';
import { BaseEuiView } from '../../framework/view/BaseEuiView';
import type { ConfirmOptions } from './ConfirmOptions';

const isAway = (owner: object | undefined) => owner instanceof Visual && !owner.stage;

/** Rows come and go while their window stays. */
function windowOf(owner: object | undefined): object | undefined {
  let at = owner instanceof Visual ? owner : null;
  while (at && !(at instanceof BaseEuiView)) at = at.parent;
  return at ?? owner;
}

/** A question that waits for its answer. */
export class Question {
  private readonly asker: object | undefined;
  private readonly beganAway: boolean;

  constructor(readonly options: ConfirmOptions) {
    this.asker = windowOf(options.cbThisObj);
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
