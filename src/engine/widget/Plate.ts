import { Shape } from '../display/Shape';

/** A filled rectangle as large as its own box. */
export class Plate extends Shape {
  private $colour = 0;
  private $corner = 0;
  private $edge = 0;
  private $edgeColour = 0;

  get colour() {
    return this.$colour;
  }
  set colour(value: number) {
    this.$colour = value;
    this.$paint();
  }

  /** The radius of its corners. */
  get corner() {
    return this.$corner;
  }
  set corner(value: number) {
    this.$corner = value;
    this.$paint();
  }

  /** Width of the line around it, inside its box. */
  get edge() {
    return this.$edge;
  }
  set edge(value: number) {
    this.$edge = value;
    this.$paint();
  }

  get edgeColour() {
    return this.$edgeColour;
  }
  set edgeColour(value: number) {
    this.$edgeColour = value;
    this.$paint();
  }

  override $boxChanged() {
    super.$boxChanged();
    this.$paint();
  }

  /** What it holds is as large as it is: nobody needs to hear of it. */
  override $askMeasure() {}

  override $measure() {
    this.$measuredWidth = 0;
    this.$measuredHeight = 0;
  }

  private $paint() {
    const { width, height, $edge: edge, $corner: corner } = this;
    this.clear();
    if (!width || !height) return;
    if (edge) this.rect({ x: 0, y: 0, width, height }, this.$edgeColour, 1, corner);
    const inner = { x: edge, y: edge, width: Math.max(0, width - 2 * edge), height: Math.max(0, height - 2 * edge) };
    this.rect(inner, this.$colour, 1, Math.max(0, corner - edge));
  }
}
