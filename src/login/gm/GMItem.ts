import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { GMItemSkin } from './GMViewSkin';

/** A command that was given before. */
export class GMItem extends BaseItemRender<string, typeof GMItemSkin> {
  static override skin: object = GMItemSkin;

  override dataChanged(): void {
    this.ui.lblText.text = this.data;
  }
}
