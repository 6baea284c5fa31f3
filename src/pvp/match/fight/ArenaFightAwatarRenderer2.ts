/*
 * Adds to the base row a badge for whoever is not the player himself, and shows icon and points
 * only where `isWin` is given; `false` counts as given, too.
 */
import { RoleModel } from '../../../role/RoleModel';
import { ArenaFightAwatarRenderer } from '../ArenaFightAwatarRenderer';

/** The same beside his enemy. */
export class ArenaFightAwatarRenderer2 extends ArenaFightAwatarRenderer {
  protected override dataChanged(): void {
    super.dataChanged();
    const { imgEnemy, imgIcon, lblIntegral } = this.ui, { uid = 0, isWin } = this.data;
    imgEnemy.visible = !RoleModel.checkSelfUid(uid);
    imgIcon.visible = lblIntegral.visible = isWin !== undefined;
  }
}
