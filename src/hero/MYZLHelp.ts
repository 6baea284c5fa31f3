/** Knows the bones that heroes carry. */
export class MYZLHelp {
  /** What the circles of bones are called, by their type from 1 on. */
  static readonly circleNames: readonly string[] = [];

  /** Is it spent on them? */
  static isExpItem(_itemNo: number): boolean {
    return false;
  }
}
