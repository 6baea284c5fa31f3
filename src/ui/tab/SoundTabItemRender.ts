import type { Fits } from '../../engine';
import { SoundId } from '../../framework/sound/SoundId';
import { BaseItemRender } from '../../framework/view/BaseItemRender';

/** A row that sounds when it is tapped. */
export class SoundTabItemRender<T = any, S extends Fits<S> = any> extends BaseItemRender<T, S> {
  constructor() {
    super();
    this.tapSound = SoundId.TAP;
  }
}
