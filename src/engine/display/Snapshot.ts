import type { Area } from './geometry';
import type { Texture } from './Picture';
import type { Visual } from './Visual';

/** Draws snapshots; filled where there is a screen. */
export const camera = {
  shoot(_into: Snapshot, _visual: Visual, _area: Area, _scale: number): void {},
};

/** A picture of visuals as they looked at one moment. Give it back with `dispose`. */
export class Snapshot implements Texture {
  /** How many there are in memory. */
  static count = 0;
  width = 0;
  height = 0;
  alive = false;
  shown = 0;
  /** What the drawing keeps for it. */
  $drawn: { free(): void } | null = null;

  /** Draws a visual, on the stage or not: its own box, or an area in its own pixels. False when that is empty. */
  draw(visual: Visual, area?: Area, scale = 1): boolean {
    const { x, y, width, height } = area ?? { x: 0, y: 0, width: visual.width, height: visual.height };
    this.dispose();
    if (!(width > 0 && height > 0 && scale > 0)) return false;
    this.width = width * scale;
    this.height = height * scale;
    this.alive = true;
    Snapshot.count++;
    camera.shoot(this, visual, { x, y, width, height }, scale);
    return true;
  }

  /** Gives its memory back. Pictures that show it show nothing then. */
  dispose(): void {
    if (!this.alive) return;
    this.alive = false;
    Snapshot.count--;
    this.$drawn?.free();
    this.$drawn = null;
  }
}
