/*
 * Fills one fighter's place in a list from a row with photo, name and power, and shows the enemy
 * picture only when the row is not the player's own.
 */
import { ArenaFightAwatarRenderer } from '../../match/ArenaFightAwatarRenderer';

interface Fighter {
  readonly photo: number | string;
  readonly name: string;
  /** His power. */
  readonly pf: number | string;
  readonly isSelf: boolean;
}

/** Who has fought, without points. */
export class ArenaFightAwatarRenderer3 extends ArenaFightAwatarRenderer<Fighter> {
  protected override dataChanged(): void {
    const { photo, name, pf, isSelf } = this.data;
    this.showPerson(photo, name, `${pf}`);
    this.ui.imgEnemy.visible = !isSelf;
  }
}
