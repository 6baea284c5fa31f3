import type { Handler } from './EventTable';

/** A method kept with the object to call it on. */
export class CallFunc {
  constructor(
    public cbFunc?: Handler | null,
    public cbObj?: object | null,
  ) {}

  exe(): void {
    this.exep([]);
  }

  exep(args: unknown[]): void {
    if (this.cbFunc && this.cbObj) this.cbFunc.apply(this.cbObj, args);
  }
}
