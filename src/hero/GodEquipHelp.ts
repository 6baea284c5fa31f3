/** Knows the holy dress of heroes. */
export class GodEquipHelp {
  /** Is it spent on them? */
  static isCostItem(_itemNo: number): boolean {
    return false;
  }
}
