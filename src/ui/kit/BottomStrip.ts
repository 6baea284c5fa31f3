import { type Parts, Widget } from '../../engine';
import { frameSkin } from './frameSkin';

const skin = {
  // Behind a bar of the device.
  imgBelow: { is: 'Plate', left: 0, right: 0, bottom: -140, height: 141, colour: 0x21130c, touchable: false },
  ...frameSkin('kit/bar-bottom'),
} satisfies Parts;

/** The wooden bar at the foot of the screen. */
export class BottomStrip extends Widget {
  static override skin: object = skin;

  constructor() {
    super();
    this.left = 0;
    this.right = 0;
    this.bottom = 0;
    this.height = 136;
  }
}
