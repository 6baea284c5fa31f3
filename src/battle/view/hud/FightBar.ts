import { type Parts, Widget } from '../../../engine';
import { full } from '../../../ui/kit/look';

const EDGE = 2;
/** A layer that is left by less than this is gone. */
const NOISE = 1e-9;
/** What a loss leaves behind goes in so many milliseconds from full to empty, after a moment. */
const TRAIL_MS = 1400;
const TRAIL_WAIT = 260;

const fill = (source: string) => ({ is: 'Picture', x: EDGE, y: EDGE, source }) as const;

const skin = {
  self: { is: 'Self', width: 104, height: 12, childrenTouchable: false },
  imgTrack: { is: 'Picture', ...full, source: 'kit/hud-track' },
  imgBelow: { ...fill('kit/hud-green'), visible: false },
  imgTrail: fill('kit/hud-pale'),
  imgFill: fill('kit/hud-green'),
} satisfies Parts;

export type FightBarColour = 'green' | 'red' | 'orange' | 'purple' | 'blue' | 'gold';

/** How much somebody has left; what he lost pales a moment longer. Bosses have several layers of it. */
export class FightBar extends Widget<typeof skin> {
  static override skin: object = skin;
  private order: readonly FightBarColour[] = ['green'];
  private _layers = 1;
  private share = 1;
  private trail = 1;
  private wait = 0;
  private layer = 0;

  /** Its colours, the last layer first. */
  get colours() {
    return this.order;
  }
  set colours(value: readonly FightBarColour[]) {
    this.order = value;
    this.layer = 0;
    this.draw();
  }

  get layers() {
    return this._layers;
  }
  set layers(value: number) {
    this._layers = value;
    this.layer = 0;
    this.draw();
  }


  /** The layer that runs out now; the last one is 1. */
  get layersLeft(): number {
    return this.layer;
  }

  /** Shows a share from 0 to 1 at once. */
  reset(share: number): void {
    this.share = this.trail = share;
    this.draw();
  }

  setProgress(share: number): void {
    if (share === this.share) return;
    if (this.trail <= this.share) this.wait = TRAIL_WAIT;
    this.share = share;
    this.trail = Math.max(share, this.trail);
    this.draw();
  }

  tick(ms: number): void {
    if (this.trail <= this.share) return;
    this.wait -= ms;
    if (this.wait > 0) return;
    this.trail = Math.max(this.share, this.trail - ms / TRAIL_MS);
    this.draw();
  }

  protected override partsReady(): void {
    this.resized();
  }

  protected override resized(): void {
    const { imgBelow, imgTrail, imgFill } = this.ui;
    for (const one of [imgBelow, imgTrail, imgFill]) {
      one.width = this.width - 2 * EDGE;
      one.height = this.height - 2 * EDGE;
    }
    this.draw();
  }

  private draw() {
    const { imgTrail, imgFill } = this.ui, { share, _layers: layers } = this;
    const layer = Math.max(1, Math.ceil(share * layers - NOISE));
    const within = (part: number) => Math.min(1, Math.max(0, part * layers - layer + 1));
    if (layer !== this.layer) this.updateSource(layer);
    imgFill.scaleX = within(share);
    imgTrail.scaleX = within(this.trail);
  }

  /** Another layer runs out: the next one shines through below it. */
  private updateSource(layer: number) {
    const { imgBelow, imgFill } = this.ui, { order } = this;
    const source = (of: number) => `kit/hud-${order[(of - 1) % order.length]!}`;
    this.layer = layer;
    imgFill.source = source(layer);
    imgBelow.visible = layer > 1;
    if (layer > 1) imgBelow.source = source(layer - 1);
  }
}
