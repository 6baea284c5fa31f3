import { WelfareIconBtn } from './WelfareIconBtn';

/** Leads to welfare of one kind. */
export class WelfareIconBtn4 extends WelfareIconBtn {
  static override readonly kind = 4;
}
