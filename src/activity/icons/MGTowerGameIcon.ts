import { CommonIconBtn } from '../../main/icons/CommonIconBtn';

/** Leads to the game of towers. It looks the same whatever its row says, and always has its red point. */
export class MGTowerGameIcon extends CommonIconBtn {
  override get isShowRP(): boolean {
    return true;
  }

  override dataChanged(): void {}
}
