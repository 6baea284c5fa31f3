import type { Group } from '../../engine';
import { BaseEuiView } from './BaseEuiView';
import { layers } from './layers';
import { bringFor } from './loadResource';

/** A window without a skin on the fight layer: a battle. It loads without a cover, and listens on while it is away. */
export class BaseSpriteView extends BaseEuiView {
  constructor(layer?: Group | null, ...args: unknown[]) {
    super(layer ?? layers.LAYER_FIGHT, ...args);
    this.touchable = false;
  }

  /** Called when the screen has another size. */
  onResize(): void {}

  override close(...args: any[]): void {
    super.close(...args);
    this.ties.release();
  }

  override showAction(_style: number): void {}

  override loadResource(ready: (args: unknown[]) => void): void {
    const begin = () => this.begin(ready);
    const loading = bringFor(this);
    if (loading) void loading.then(begin);
    else begin();
  }

  protected override resized(): void {
    this.onResize();
  }

  protected override leftStage(): void {}
}
