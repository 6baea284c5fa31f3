/*
 * Draws one row of the select list: its styled text, a colour and, where the skin has a place for
 * it, a picture. New data passes through `dataChanged`, which leaves the colour to `setTextColor`,
 * so that a subclass can change that step alone.
 */
import type { Label, Picture } from '../../engine';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { DisplayUtils } from '../../framework/util/DisplayUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { SelectRow } from './SelectRow';
import { CommonSelectBarRendererSkin } from './selectSkins';

/** One of the things to choose from. */
export class CommonSelectBarRenderer<T extends SelectRow = SelectRow> extends BaseItemRender<T> {
  static override skin: object = CommonSelectBarRendererSkin;

  constructor(skin: object | string | null = null) {
    super();
    this.skin = skin;
  }

  protected setTextColor(): void {
    this.colour = this.data.useState ? ColorUtil.NEW_COMMON_DARK : ColorUtil.NEW_COMMON_WORD2;
  }

  protected set colour(value: number) {
    this.part<Label>('label')!.colour = value;
  }

  protected override dataChanged(): void {
    const { lab, icon = null } = this.data;
    const image = this.part<Picture>('imgIcon');
    this.part<Label>('label')!.runs = TextFlow(lab);
    this.setTextColor();
    // A skin may do without `imgIcon`; text and colour are set by then, so leaving here loses
    // nothing.
    if (!image) return;
    image.source = icon;
    DisplayUtils.setVisibleAndLayout(image, !!icon);
  }
}
