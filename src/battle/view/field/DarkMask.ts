import { Shape } from '../../../engine';
import { FightConst } from '../../sim/FightConst';
import { DARK } from './FightBody';

const EDGE = 100;
/** The field is laid out for one height, and drawn on any. */
const HIGHEST = 2 * FightConst.STAGE_HEIGHT;

/** Darkens the field behind those who wind up a rage skill. */
export class DarkMask extends Shape {
  readonly order = DARK - 1;

  constructor() {
    super();
    const { STAGE_WIDTH, STAGE_HEIGHT } = FightConst;
    this.rect({ x: -EDGE, y: (STAGE_HEIGHT - HIGHEST) / 2, width: STAGE_WIDTH + 2 * EDGE, height: HIGHEST }, 0, 0.5);
    Object.assign(this, { name: 'mask_layer', visible: false, touchable: false });
  }
}
