/** A hero of a bond, and how far it has come. */
export class RelationItemData {
  constructor(
    public heroNo: number,
    public level = 0,
  ) {}
}
