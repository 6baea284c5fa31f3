import { ComShowTips } from './ComShowTips';

/** The same with its bubble the other way round. */
export class ComShowTips2 extends ComShowTips {
  protected override runShowTextBtm(): void {
    this.growTextBtm(-1, 1);
  }
}
