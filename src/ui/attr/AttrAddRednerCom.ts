/*
 * Writes an attribute's name, its old value and, where there is one, its new value into whatever
 * parts the skin has. Parts are looked up by name and skipped when absent, so subclasses can bring
 * other skins with fewer or additional parts.
 */
import type { Fits, Group, Label, Picture, Visual } from '../../engine';
import { DisplayUtils } from '../../framework/util/DisplayUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { AttrUtil } from '../../records/AttrUtil';
import { AttrAddRednerComSkin } from './attrSkins';

/** How an attribute changes; its texts are styled. */
export interface AttrChange {
  key: string;
  attrName: string;
  baseAttr: string;
  /** Nothing where it stays as it is. */
  addAttr?: string | null;
  /**
   * Counts as false when left out, and has no effect in a skin without `imgBack`.
   */
  backVisible?: boolean;
}

/** An attribute before a change and after it. */
export class AttrAddRednerCom<S extends Fits<S> = any> extends BaseItemRender<AttrChange, S> {
  static override skin: object = AttrAddRednerComSkin;
  protected readonly isDark: boolean = false;
  /** Where the name stands when there is a new value. */
  protected posLeftX = 47;

  protected override partsReady(): void {
    // Taken from the skin before `dataChanged` moves the group. A missing group or an x of 0 keeps
    // the 47.
    this.posLeftX = this.part<Group>('grpLeft')?.x || this.posLeftX;
    super.partsReady();
  }

  protected override dataChanged(): void {
    const { key, attrName, baseAttr, addAttr, backVisible = false } = this.data;
    const [imgAttr, imgBack] = [this.part<Picture>('imgAttr'), this.part<Visual>('imgBack')];
    if (imgAttr) imgAttr.source = AttrUtil.getAttImgByKey(key, this.isDark);
    if (imgBack) imgBack.visible = backVisible;
    this.write('attrName', attrName);
    this.write('attrNameCopy', attrName);
    this.write('baseAttr', baseAttr);
    this.write('addAttr', addAttr ?? '');
    // An empty string still counts as a new value: the name stays left and the arrow alone goes.
    // Null or undefined centres the name.
    const changes = typeof addAttr === 'string';
    DisplayUtils.setVisibleAndLayout(this.part('imgArrow'), !!addAttr);
    DisplayUtils.setVisibleAndLayout(this.part('addAttr'), changes);
    const grpLeft = this.part<Group>('grpLeft');
    // NaN lifts the constraint that the other case sets. Both are written each time, since a row
    // may get new data of the other kind.
    if (grpLeft) Object.assign(grpLeft, changes ? { midX: NaN, left: this.posLeftX } : { midX: 0, left: NaN });
  }

  private write(part: string, text: string) {
    const label = this.part<Label>(part);
    if (label) label.runs = TextFlow(text);
  }
}
