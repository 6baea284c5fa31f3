import { type Group, Picture, type Snapshot, type Visual } from '../../engine';
import { RenderTextureManager } from '../res/RenderTextureManager';

/** Nobody sees the difference behind a window, and it is a quarter of the memory. */
const SCALE = 0.5;
const BLUR = 3;

/** The screen as it was when a window opened. Its memory is given back when the window leaves. */
export class Backdrop extends Picture {
  static readonly NAME = 'screenshot';
  private shot: Snapshot | null = null;

  /**
   * Takes a picture of what holds the windows, and of as much as they show above and below it; null where there is nothing to
   * see, or no memory for it.
   */
  static of(root: Group, above: number, below: number, blurred: boolean): Backdrop | null {
    const backdrop = new Backdrop();
    backdrop.name = this.NAME;
    backdrop.touchable = false;
    if (!backdrop.take(root, SCALE, -above, root.height + above + below)) return null;
    if (blurred) {
      const sharp = backdrop.shot!;
      backdrop.blur = BLUR;
      if (backdrop.take(backdrop, 1)) RenderTextureManager.push(sharp);
      backdrop.blur = 0;
    }
    Object.assign(backdrop, { left: 0, right: 0, top: -above, bottom: -below });
    return backdrop;
  }

  release(): void {
    if (this.shot) RenderTextureManager.push(this.shot);
    this.shot = null;
  }

  protected override leftStage(): void {
    this.release();
  }

  private take(visual: Visual, scale: number, y = 0, height = visual.height): boolean {
    const shot = RenderTextureManager.pop();
    if (!shot?.draw(visual, { x: 0, y, width: visual.width, height }, scale)) {
      if (shot) RenderTextureManager.push(shot);
      return false;
    }
    this.shot = shot;
    this.source = shot;
    return true;
  }
}
