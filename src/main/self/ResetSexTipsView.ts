/*
 * Lets the player choose the other sex, shows whether this costs money, and sends the request.
 * `open` draws the cost and the current choice from `RoleModel`; the radios go through `choose`,
 * which holds the choice in `sex`, and `confirm` sends that field. `choose` enables the confirm
 * button just when the choice differs from the role's present sex.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { price } from '../../ui/cost/price';
import { onPaper } from '../../ui/kit/look';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleCtrl } from './RoleCtrl';
import { RoleModel } from '../../role/RoleModel';
import { ChangeNameConfigsHelper } from './ChangeNameConfigsHelper';

const choice = { is: 'Radio', top: 150, width: 110 } as const;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 600, height: 420, parts: {
      labTips: { is: 'Label', ...onPaper.body, midX: 0, top: 92, maxWidth: 540, alignX: 'middle' },
      radMan: { ...choice, left: 150 },
      radWoman: { ...choice, right: 130 },
      labFree: { is: 'Label', ...onPaper.good, midX: 0, top: 240 },
      costs: { is: 'CostRows', midX: 0, top: 230 },
      btnCancel: { is: 'BlueButton', left: 50, bottom: 34 },
      btnConfirm: { is: 'GoldButton', right: 50, bottom: 34 },
    },
  },
} satisfies Parts;

const WOMAN = 0, MAN = 1;

/** The player becomes a man, or a woman. */
export class ResetSexTipsView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  private sex = MAN;

  override initUI(): void {
    super.initUI();
    const { labTips, labFree, radMan, radWoman, btnCancel, btnConfirm } = this.ui;
    this.setTitle(Lang.SEX_TITLE);
    labTips.text = Lang.SEX_TIPS;
    labFree.text = Lang.SEX_FREE;
    // The texts come in the order of the numbers: index 0 is `WOMAN`, 1 is `MAN`.
    [radWoman.label, radMan.label] = Lang.NEW_SETTING_TIP8 as [string, string];
    btnCancel.label = Lang.CANCEL;
    btnConfirm.label = Lang.CONFIRM;
    this.addTouchEvent(radMan, () => this.choose(MAN));
    this.addTouchEvent(radWoman, () => this.choose(WOMAN));
    this.addTouchEvent(btnCancel, this.closeSelf);
    this.addTouchEvent(btnConfirm, this.confirm);
  }

  override open(): void {
    super.open();
    const { labFree, costs } = this.ui;
    // A count of 0 and a record not yet there both read as free.
    const isFree = !RoleModel.ins().getAllSettingData()?.changeSexNum;
    labFree.visible = isFree;
    costs.visible = !isFree;
    costs.show(isFree ? [] : [price('realyuanbao', ChangeNameConfigsHelper.getSystemSetCommonConfig().SexYuanBao)]);
    // Choosing the present sex marks its radio and leaves the confirm button disabled.
    this.choose(RoleModel.ins().getAttrValue(RoleAttr.Sex));
  }

  private choose(sex: number) {
    const { radMan, radWoman, btnConfirm } = this.ui;
    this.sex = sex;
    // Both radios are set from one number, so they cannot both be on.
    radMan.selected = sex === MAN;
    radWoman.selected = sex === WOMAN;
    // With 1 in the attribute, a tap on `radWoman` gives 0 and enables the button; going back to 1
    // disables it.
    btnConfirm.enabled = sex !== RoleModel.ins().getAttrValue(RoleAttr.Sex);
  }

  private confirm() {
    // With something short, nothing is sent and the window stays open.
    if (this.ui.costs.firstShort()) return;
    RoleCtrl.ins().requestChangeSex(this.sex);
    this.closeSelf();
  }
}
