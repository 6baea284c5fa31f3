import { Shape } from '../../../engine';
import { FightConst } from '../../sim/FightConst';
import { DARK } from './FightBody';

const EDGE = 100;
/** The field is laid out for one height, and drawn on any. */
const HIGHEST = 2 * FightConst.STAGE_HEIGHT;
const DARKEN_MS = 100;

/** Darkens the field behind those who wind up a rage skill. */
export class DarkMask extends Shape {
  readonly order = DARK - 1;
  /** How dark it is: 0 not at all, 1 as dark as it gets. */
  part = 0;

  constructor() {
    super();
    const { STAGE_WIDTH, STAGE_HEIGHT } = FightConst;
    this.rect({ x: -EDGE, y: (STAGE_HEIGHT - HIGHEST) / 2, width: STAGE_WIDTH + 2 * EDGE, height: HIGHEST }, 0, 0.5);
    Object.assign(this, { name: 'mask_layer', visible: false, touchable: false });
  }

  draw(isDark: boolean, ms: number): void {
    const step = ms / DARKEN_MS;
    this.part = isDark ? Math.min(1, this.part + step) : Math.max(0, this.part - step);
    this.visible = this.part > 0;
    this.alpha = this.part;
  }
}
