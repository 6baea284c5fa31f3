import { Group, type Picture } from '../engine';
import type { BaseUIEntity } from '../framework/anim/BaseUIEntity';
import { Pose } from '../records/Pose';
import { HeroHelper, type heroicPainting } from './HeroHelper';

/** A hero at full size, standing on its lower edge. What it shows goes when its window does. */
export class HeroPainting extends Group implements heroicPainting {
  dbBody: BaseUIEntity[] = [];
  img_draw: Picture | null = null;
  private shown = '';

  /**
   * A hero in one of his skins, or as a god. He stands as in the hero windows unless a pose is given. One who is shown
   * already stays as he is; answers whether it is another one.
   */
  show(heroNo: number, fashionNo = 0, pose: number = fashionNo ? Pose.SKIN_AT_HOME : Pose.AT_HOME, x = 0, y = 0, isGod = false): boolean {
    const look = [heroNo, fashionNo, pose, x, y, isGod].join();
    if (look === this.shown) return false;
    this.shown = look;
    HeroHelper.heroDrawing(heroNo, fashionNo, this, this, pose, x, y, isGod);
    return true;
  }

  hide(): void {
    this.shown = '';
    HeroHelper.removeHeroDrawing(this);
  }

  protected override leftStage(): void {
    super.leftStage();
    this.hide();
  }
}
