/** A hero who can be chosen for a bond. */
export class RelationChooseData {
  isSelected = false;
}
