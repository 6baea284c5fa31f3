import type { Label } from '../../engine';
import { SoundTabItemRender } from './SoundTabItemRender';
import { Com1Tab1Skin } from './tabSkins';

/** A small tab that is only words. */
export class CommonTabBarRender extends SoundTabItemRender<string> {
  static override skin: object = Com1Tab1Skin;

  constructor(skin: object | string | null = null) {
    super();
    this.skin = skin;
  }

  protected override dataChanged(): void {
    super.dataChanged();
    this.part<Label>('label')!.size = this.data.length > 4 ? 18 : 20;
  }
}
