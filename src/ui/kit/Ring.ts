import { clamp, type Parts, type Picture, Shape, Widget } from '../../engine';
import { full } from './look';

const TOP = -90;

const skin = {
  self: { is: 'Self', width: 84, height: 84 },
  imgTrack: { is: 'Picture', ...full, source: 'kit/ring' },
  imgFill: { is: 'Picture', ...full, source: 'kit/ring-on' },
} satisfies Parts;

/** How far something is, from the top counter-clockwise around a picture or a number. */
export class Ring extends Widget<typeof skin> {
  static override skin: object = skin;
  private readonly pie = Object.assign(new Shape(), { touchable: false });
  private share = 0;

  /** From 0 to 1. */
  get value() {
    return this.share;
  }
  set value(value: number) {
    this.share = clamp(value, 0, 1);
    this.draw();
  }

  /** The picture of the part that is done. */
  get source() {
    return this.ui.imgFill.source;
  }
  set source(value: Picture['source']) {
    this.ui.imgFill.source = value;
  }

  protected override partsReady(): void {
    this.ui.imgFill.clip = this.add(this.pie);
    this.draw();
  }

  protected override resized(): void {
    this.draw();
  }

  private draw() {
    const { share, width, height } = this;
    this.ui.imgFill.visible = share > 0;
    // The corners lie further out than the sides.
    this.pie.clear().pie({ x: width / 2, y: height / 2 }, 0.75 * Math.max(width, height), TOP - 360 * share, TOP);
  }
}
