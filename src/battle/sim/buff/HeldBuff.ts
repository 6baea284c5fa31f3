import { BaseBuff } from './BaseBuff';

/** Changes numbers for as long as it is there, and changes them back when it leaves. */
export abstract class HeldBuff extends BaseBuff {
  /** 1 when it comes, -1 when it leaves. */
  protected abstract change(by: 1 | -1): void;

  override init(): boolean {
    this.change(1);
    return true;
  }

  override stop(): void {
    this.change(-1);
    super.stop();
  }
}
