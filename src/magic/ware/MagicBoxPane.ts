/*
 * Shows the three places of the box, its halo and the skill attributes that it gives. The touches
 * are wired once in onAdded, while refresh redraws everything from MagicModel when boxInfo or
 * displayerInfo changes.
 */
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Vopen } from '../../framework/view/ViewMgr';
import { AttrUtil } from '../../records/AttrUtil';
import { MagicSkillAttrName } from '../attrNames';
import { MagicModel } from '../MagicModel';
import { MagicBoxPaneSkin } from './MagicBoxPaneSkin';

/** The box: who stands in it, and how strong it makes their skills. */
export class MagicBoxPane extends BaseTabPane<typeof MagicBoxPaneSkin> {
  static override skin: object = MagicBoxPaneSkin;

  override onAdded(): void {
    const { btnAll, btnAdjust, btnHalo } = this.ui, model = MagicModel.ins();
    this.addTouchEvent(btnAll, () => Vopen('MagicWareBoxAttrView'));
    this.addTouchEvent(btnAdjust, () => Vopen('MagicWareAdjustView'));
    this.addTouchEvent(btnHalo, () => Vopen('MagicWareHaloView'));
    for (const item of this.items) {
      // The state is read at the touch, so the same handler leads to the right view after a place
      // has been unlocked.
      this.addTouchEvent(item, () => Vopen(item.data.isAct ? 'MagicWareAdjustView' : 'MagicWareBoxUnlockView'));
    }
    this.refreshOn(this.refresh, ...model.on('boxInfo', 'displayerInfo'));
    this.observeRedPoint(model.postBox, btnAdjust, 2);
  }

  private get items() {
    const { item1, item2, item3 } = this.ui;
    return [item1, item2, item3];
  }

  private refresh() {
    const model = MagicModel.ins(), slots = model.getFightMagicInfo(), { boxAttr } = model;
    // The model's slots must come in the order of item1 to item3, one for each.
    this.items.forEach((item, i) => (item.data = slots[i]!));
    this.ui.btnHalo.data = model.getCurMagicIds();
    // Every name keeps its row, with 0 where the box adds nothing.
    this.ui.attrs.rows.replaceAll(MagicSkillAttrName.map((name) => AttrUtil.parseAttrData(`Magic${name}`, boxAttr[name] ?? 0)));
  }
}
