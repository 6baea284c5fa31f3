/*
 * Fits the words of a tab into the size it has, on new data as well as on a new size.
 */
import type { Fits, Label } from '../../engine';
import { fitWords } from '../kit/fitWords';
import { SoundTabItemRender } from './SoundTabItemRender';
import { ComPopTabSkin } from './tabSkins';

/** A tab that is only words. */
export class ComPopTabBarRender<T = string, S extends Fits<S> = any> extends SoundTabItemRender<T, S> {
  static override skin: object = ComPopTabSkin;

  constructor(skin: object | string | null = null) {
    super();
    this.skin = skin;
  }

  protected override dataChanged(): void {
    super.dataChanged();
    this.resized();
  }

  protected override resized(): void {
    // `ComPopTabBar` sets the width of its tabs after the data, so the fit is made anew; a tab 142
    // wide leaves 126 for the words.
    fitWords(this.part<Label>('label')!, 26, this.width - 16, this.height - 6);
  }
}
