import { clamp, type Row, Tween, type Visual } from '../../engine';
import { EuiUtils } from '../../framework/util/EuiUtils';

const LONGEST = 8;

/** How the rows of lists come in. Those named Auto ask the list, so that rows that are scrolled into sight stand still. */
export class ItemRendererEffect {
  static pullDown(target: Visual, wait = 0): void {
    Tween.stop(target);
    Object.assign(target, { alpha: 0, offsetY: -44 });
    Tween.of(target).wait(wait).to({ alpha: 1, offsetY: 0 }, 220, 'sineOut');
  }

  static pullDownAuto(row: Row): void {
    if (EuiUtils.isPlayZoomIn(row.list, row.data)) this.pullDown(row);
  }

  static zoomInAuto(row: Row, wait = 0): void {
    if (!EuiUtils.isPlayZoomIn(row.list, row.data)) return;
    Tween.stop(row);
    Object.assign(row, { anchorX: row.width / 2, anchorY: row.height / 2, alpha: 0, scale: 0.6 });
    Tween.of(row).wait(wait).to({ alpha: 1, scale: 1 }, 200, 'backOut');
  }

  /** The rows around the player's own one come one after another; `place` counts from there. */
  static rewardOrderAuto(row: Row, place: number): void {
    if (EuiUtils.isPlayZoomIn(row.list, row.data)) this.pullDown(row, clamp(place, 0, LONGEST) * 50);
  }
}
