import type { Fits, Label, Picture } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { feature } from '../../framework/event/features';
import { AttrUtil } from '../../records/AttrUtil';
import { ComAtrrRenderSkin } from './attrSkins';

export interface AttrLine {
  key: string;
  /** A styled text. */
  attrValue: string;
}

/** Attributes of the circles are called after the present one. */
export const inCircle = (name: string): string =>
  name.replace(Lang.CHUANCHENG, (word) => feature('MYZLHelp')?.circleNames[(feature('MYZLModel')?.curType ?? 0) - 1] ?? word);

/** An attribute: its name and its value. */
export class ComAtrrRender<T extends AttrLine = AttrLine, S extends Fits<S> = any> extends BaseItemRender<T, S> {
  static override skin: object = ComAtrrRenderSkin;
  protected readonly isDark: boolean = false;

  protected override dataChanged(): void {
    const { key, attrValue } = this.data;
    const imgAttr = this.part<Picture>('imgAttr');
    if (imgAttr) imgAttr.source = AttrUtil.getAttImg(this.data, this.isDark);
    this.name = inCircle(AttrUtil.getAttrName(key, true));
    this.part<Label>('labName')!.text = this.name;
    this.part<Label>('labValue')!.runs = TextFlow(attrValue);
  }
}
