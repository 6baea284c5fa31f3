import type { Picture } from '../../engine';
import type { TabEntry } from './TabEntry';
import { TabItemRender } from './TabItemRender';
import { ComTab2Skin } from './tabSkins';

/** A tab that is a picture, with another one while it is chosen. */
export class ComTabItem<T extends TabEntry = TabEntry> extends TabItemRender<T> {
  static override skin: object = ComTab2Skin;

  protected override dataChanged(): void {
    const { width, height } = this.data;
    Object.assign(this, { width: width || null, height: height || null });
    this.showBtn();
    super.dataChanged();
  }

  protected showBtn(): void {
    const { darkImg, lightImg = darkImg && `${darkImg}2_ysz` } = this.data;
    this.part<Picture>('imgBack')!.source = darkImg ? `${darkImg}_ysz_png` : null;
    this.part<Picture>('imgSelect')!.source = lightImg ? `${lightImg}_png` : null;
  }
}
