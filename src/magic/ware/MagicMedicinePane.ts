/*
 * Lets the player choose how much medicine the box eats and shows what that adds. refresh works
 * out the limits from the model and the bag, and showChosen then redraws the gain and the cost,
 * also whenever the amount changes.
 */
import { BagModel } from '../../bag/BagModel';
import { Conf } from '../../framework/config/Conf';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import type { Attrs } from '../../records/HeroItemInfo';
import { price } from '../../ui/cost/price';
import { MagicCtrl } from '../MagicCtrl';
import { MagicModel } from '../MagicModel';
import { MagicMedicinePaneSkin } from './MagicMedicinePaneSkin';
import { stepsOf } from './wareSums';

/**
 * Multiplies each attribute of a row, so a value of 5 with count 3 gives 15. The row must exist.
 */
const times = (no: number, count: number): Attrs =>
  Object.fromEntries(Object.entries(Conf.MagicBaseAttr[no]!).map(([key, value]) => [key, value * count]));

/** The medicine that the box eats, as much as the levels of the wares allow. */
export class MagicMedicinePane extends BaseTabPane<typeof MagicMedicinePaneSkin> {
  static override skin: object = MagicMedicinePaneSkin;

  override onAdded(): void {
    const { btnEat, amount } = this.ui, model = MagicModel.ins();
    this.addTouchEvent(btnEat, this.eat);
    this.addEUIEvent(amount, 'change', this.showChosen);
    this.refreshOn(this.refresh, ...model.on('magicInfo', 'magicGather'), ...BagModel.ins().on('BAG_INFO_CAHNGE'));
  }

  private refresh() {
    const { bar, amount, labNext, labMost, btnEat, costs } = this.ui, model = MagicModel.ins();
    const { medicineNum, allMedicineNum, medicineNextLevel, medicineNextNum, role_grade } = model;
    const room = allMedicineNum - medicineNum, has = BagModel.ins().getGoodsNumByNo(Conf.MagicBoxDefault.MedicineItemNo);
    // A maximum of 0 becomes 1, so that the bar has a range; the text still shows the true number.
    bar.max = allMedicineNum || 1;
    bar.value = medicineNum;
    bar.textOf = () => `${medicineNum}/${allMedicineNum}`;
    // A next level that is already reached means that no further step raises the limit.
    const isLast = medicineNextLevel <= role_grade;
    labNext.text = isLast ? '' : `法宝总等级达到${medicineNextLevel}级，可食用${medicineNextNum}颗`;
    // With 50 allowed, 30 eaten and 12 in the bag, room is 20 and the most is 12. With none in the
    // bag it stays at 1, so the cost of one is still shown.
    amount.max = Math.max(1, Math.min(room, has));
    amount.visible = btnEat.visible = costs.visible = room > 0;
    labMost.visible = room <= 0;
    labMost.text = isLast ? '已达食用上限' : '已达食用上限，提升法宝等级可继续食用';
    // Has to come last, because showChosen reads the visibility and the value of amount.
    this.showChosen();
  }

  private showChosen() {
    const { steps, amount, costs } = this.ui, { MagicBoxAttrNo, HeroAttrNo, MedicineItemNo } = Conf.MagicBoxDefault;
    // A hidden amount counts as 0, so at the limit both sides of the steps are equal.
    const { medicineNum } = MagicModel.ins(), more = amount.visible ? amount.value : 0;
    const addsOf = (count: number) => ({ attr: times(MagicBoxAttrNo, count), heroAttr: times(HeroAttrNo, count) });
    steps.rows.replaceAll(stepsOf(addsOf(medicineNum), addsOf(medicineNum + more)));
    costs.show([price(MedicineItemNo, more)]);
  }

  private eat() {
    const { amount, costs } = this.ui;
    // Nothing is sent while the costs report something short.
    if (!costs.firstShort()) MagicCtrl.ins().sendEatMedicine(amount.value);
  }
}
