/*
 * Draws a holy weapon in a list where a hero chooses one, and serves as the base for rows with
 * another skin. The state of the weapon picks the button: replace it if somebody wears it, put it
 * on if nobody does, or a dead button if it is not owned. Putting on and replacing share one
 * handler, which sends the request for the hero whose weapon is laid down, or leaves the work to
 * the parent class.
 */
import { TipWin } from '../../bag/TipWin';
import type { Fits, Parts, Ui } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { Vclose, Vopen } from '../../framework/view/ViewMgr';
import { small } from '../../ui/kit/look';
import { EquipRenderer, equipRow } from '../equip/EquipRenderer';
import { EquipUitls } from '../equip/EquipUitls';
import { HeroCtrl } from '../HeroCtrl';
import { HeroModel } from '../HeroModel';
import { HoTemCnf } from './HoTemCnf';

export const holyRow = {
  ...equipRow,
  putOnBtn: { ...equipRow.putOnBtn, label: '装 备' },
  changeBtn: { is: 'BlueButton', ...small, right: 16, midY: 0, label: '替 换' },
  lockBtn: { is: 'GreyButton', ...small, right: 16, midY: 0, label: '未解锁', touchable: false },
} satisfies Parts;

/** A holy weapon that a hero could carry, also one that still sleeps. */
export class HeroHolySelectRenderer<S extends Fits<S> = typeof holyRow> extends EquipRenderer<S> {
  static override skin: object = holyRow;

  /**
   * Lets the methods here reach the parts of `holyRow` under any skin `S`. The cast checks
   * nothing, so a subclass whose skin lacks a part must override the methods that use it.
   */
  protected get own(): Ui<typeof holyRow> {
    return this.ui as unknown as Ui<typeof holyRow>;
  }

  protected get isOwned(): boolean {
    return !!this.data.Id;
  }

  protected override addEvents(): void {
    super.addEvents();
    const { changeBtn } = this.own;
    // A skin may come without this button, as the one of the switch window does.
    if (changeBtn) this.addTouchEvent(changeBtn, () => this.onPutOnBtnHandler());
  }

  protected override setIcon(): void {
    super.setIcon();
    this.common.item.setGray(!this.isOwned);
  }

  protected override setEquipName(): void {
    const { labName } = this.common;
    labName.text = HoTemCnf.nameOf(this.data);
    ColorUtil.setColorByQuality(labName, this.data.Rare ?? 1);
  }

  /** One that still sleeps shows what it would be worth. */
  protected override setScore(): void {
    // A score of 0 also falls through to the reckoned one, not only a missing score.
    this.common.lab_score.text = `${Lang.APPREISAL2}${this.data.Appreisal || EquipUitls.getEquipScore(this.data)}`;
  }

  protected override setState(): void {
    const { wearItem, putOnBtn, changeBtn, lockBtn } = this.own;
    const { WearId } = this.data;
    // Just one of the three buttons shows: `changeBtn` when owned and worn, `putOnBtn` when owned
    // and free, `lockBtn` when not owned.
    wearItem.visible = changeBtn.visible = this.isOwned && !!WearId;
    wearItem.data = HeroModel.ins().heroInfo[Number(WearId)] ?? null;
    putOnBtn.visible = this.isOwned && !WearId;
    lockBtn.visible = !this.isOwned;
  }

  protected override onItemBtnHandler(): void {
    // A weapon that is not owned has no state of its own to show, so its tip is filled from
    // `bestOf`.
    if (this.isOwned) TipWin.showItemTips(this.data, true, false, false);
    else Vopen('TipHeroHoly', HoTemCnf.bestOf(this.data.ItemNo), false, true);
  }

  /** Whoever lays a weapon down for this one gets it. */
  protected override onPutOnBtnHandler(): void {
    const { WearId } = this.selectEquipInfo ?? {};
    // Without a weapon to lay down, or with one that nobody wears, no hero is known here and the
    // parent class handles the press.
    if (!WearId) return super.onPutOnBtnHandler();
    // The hero is the wearer of the old weapon, not of this one, which another hero may be
    // wearing.
    HeroCtrl.ins().sendEquipMsg(Number(WearId), this.data.Id);
    Vclose('HeroHolySelectView');
  }
}
