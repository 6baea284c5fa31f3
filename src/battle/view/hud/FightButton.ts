import type { Parts } from '../../../engine';
import { KitButton } from '../../../ui/kit/KitButton';
import { full } from '../../../ui/kit/look';

const SIZE = 74;
const RING = 86;

const skin = {
  self: { is: 'Self', width: SIZE, height: SIZE },
  imgRing: {
    is: 'Picture', x: SIZE / 2, y: SIZE / 2, width: RING, height: RING, anchorX: RING / 2, anchorY: RING / 2, source: 'kit/hud-ring', visible: false,
  },
  imgBack: { is: 'Picture', ...full, source: 'kit/hud-disc', in: { down: { source: 'kit/hud-disc-down' } } },
  label: { is: 'Label', size: 24, bold: true, colour: 0xfff9ec, edge: 2, edgeColour: 0x232858, midX: 0, midY: -1, in: { down: { midY: 1 } } },
  imgRed: { is: 'RedDot' },
} satisfies Parts<'down'>;

/** A round button beside the field. Light can run around it. */
export class FightButton extends KitButton<typeof skin> {
  static override skin: object = skin;

  /** Does light run around it? */
  get isLit(): boolean {
    return this.ui.imgRing.visible;
  }
  set isLit(on: boolean) {
    this.ui.imgRing.visible = on;
  }

  /** Lets the light run on by so many degrees. */
  spin(degrees: number): void {
    this.ui.imgRing.rotation += degrees;
  }
}
