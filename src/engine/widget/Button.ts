import type { Picture, Texture } from '../display/Picture';
import type { Visual } from '../display/Visual';
import type { Label } from '../text/Label';
import { buttonSkin } from './plainSkins';
import { Widget } from './Widget';

const first = { priority: Infinity };

/** Sinks while a finger is on it. Its skin may know the states "down" and "off". */
export class Button<S extends object = any> extends Widget<S> {
  static override skin: object | string | null = buttonSkin;
  /** The room that a finger needs: a smaller one is hit from a little further away. */
  room = 0;

  private $label: string | null = null;
  private $icon: string | Texture | null | undefined;
  private $sunk = 0;

  constructor() {
    super();
    this.touchable = true;
    this.on('down', this.$sink, this, first);
    for (const end of ['up', 'upOutside', 'lost', 'left'] as const) this.on(end, this.$rise, this, first);
  }

  /** The text of the part `label`. */
  get label(): string {
    return this.$label ?? this.part<Label>('label')?.text ?? '';
  }
  set label(value: string) {
    this.$label = value;
    if (this.$ready) this.$show();
  }

  /** The picture of the part `icon`; null for none. */
  get icon(): string | Texture | null {
    return this.$icon === undefined ? (this.part<Picture>('icon')?.source ?? null) : this.$icon;
  }
  set icon(value: string | Texture | null) {
    this.$icon = value;
    if (this.$ready) this.$show();
  }

  /** It is one whole: where it is not touchable, its parts are not either. */
  override $pick(x: number, y: number): Visual | null {
    return this.touchable ? super.$pick(x, y) : null;
  }

  override $hit(x: number, y: number): boolean {
    const { width, height, room } = this, outX = Math.max(0, room - width) / 2, outY = Math.max(0, room - height) / 2;
    return outX || outY ? x >= -outX && y >= -outY && x < width + outX && y < height + outY : super.$hit(x, y);
  }

  protected override partsReady() {
    this.$show();
  }

  /** What was never set stays as the skin has it. */
  private $show() {
    const label = this.part<Label>('label');
    const icon = this.part<Picture>('icon');
    if (label && this.$label !== null) label.text = this.$label;
    if (icon && this.$icon !== undefined) icon.source = this.$icon;
  }

  private $sink() {
    this.setOwnState('down', true);
    if (this.knows('down') || this.$sunk) return;
    this.$sunk = 4;
    this.offsetY += this.$sunk;
  }

  private $rise() {
    this.setOwnState('down', false);
    this.offsetY -= this.$sunk;
    this.$sunk = 0;
  }
}
