import { WelfareIconBtn } from './WelfareIconBtn';

/** Leads to welfare of one kind. */
export class WelfareIconBtn5 extends WelfareIconBtn {
  static override readonly kind = 5;
}
