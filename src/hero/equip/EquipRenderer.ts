/*
 * Draws a row for a piece of equipment and handles its button, which puts the piece on or takes it
 * off. New data runs through small steps for icon, name, score, state and red dot, and subclasses
 * can override each of them. What depends on the hero being dressed comes from the piece's param
 * and from the hero model. After a press the picker windows close.
 */
import type { Fits, Parts, Ui } from '../../engine';
import { TipWin } from '../../bag/TipWin';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vclose } from '../../framework/view/ViewMgr';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { full, onPaper, small } from '../../ui/kit/look';
import { HeroCtrl } from '../HeroCtrl';
import { HeroModel } from '../HeroModel';
import type { Candidate } from './EquipReplaceView';
import { iconOf } from './iconOf';

const UP = 'img_yuanzhengshouxu_shang_png';
const DOWN = 'img_yuanzhengshouxu_xia_png';

export const equipRow = {
  self: { is: 'Self', percentWidth: 100, height: 122 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  item: { is: 'BasePropItem', left: 14, midY: 0 },
  labName: { is: 'Label', ...onPaper.strong, left: 128, top: 24 },
  grpScore: {
    is: 'Group', left: 128, top: 64, row: { gap: 8, alignY: 'middle' }, parts: {
      lab_score: { is: 'Label', ...onPaper.note, size: 22 },
      imgArrow: { is: 'Picture', width: 24, height: 26, visible: false },
    },
  },
  wearItem: { is: 'AvatarItemView', right: 198, midY: 0, scale: 0.72, touchable: false },
  putOnBtn: { is: 'GoldButton', ...small, right: 16, midY: 0 },
} satisfies Parts;

/** A piece that a hero could wear. Rows of other kinds replace single steps. */
export class EquipRenderer<S extends Fits<S> = any> extends BaseItemRender<BagItemInfo, S> {
  static override skin: object = equipRow;

  /**
   * A subclass may bring its own skin, but it has to keep the part names used here, because the
   * cast hides a missing one.
   */
  protected get common(): Ui<typeof equipRow> {
    return this.ui as unknown as Ui<typeof equipRow>;
  }

  protected get candidate(): Partial<Candidate> {
    // A piece without param gives an empty object, so there is no red dot and the piece does not
    // count as the hero's own.
    return this.data.param ?? {};
  }

  /** The piece that would go. */
  protected get selectEquipInfo(): BagItemInfo | null {
    return HeroModel.ins().selectEquipInfo;
  }

  protected override addEvents(): void {
    const { item, putOnBtn } = this.common;
    item.setClickEvent(() => this.onItemBtnHandler());
    this.addTouchEvent(putOnBtn, () => this.onPutOnBtnHandler());
  }

  protected override dataChanged(): void {
    this.setIcon();
    this.setEquipName();
    this.setScore();
    this.setState();
    this.setBtnRed();
  }

  protected setIcon(): void {
    this.common.item.data = Object.assign(iconOf(this.data), { isCanClick: true });
  }

  protected setEquipName(): void {
    const { labName } = this.common;
    const { ItemName = '', Rare = 1 } = Conf.ItemData[this.data.ItemNo] ?? {};
    labName.text = ItemName;
    // A Rare of 0 on the piece also falls back to the item table, and an unknown item to 1.
    ColorUtil.setColorByQuality(labName, this.data.Rare || Rare);
  }

  protected setScore(): void {
    this.common.lab_score.text = `${Lang.APPREISAL2}${this.data.Appreisal ?? 0}`;
  }

  /** Who wears it, what a press does, and whether it is better. */
  protected setState(): void {
    const { wearItem, putOnBtn, imgArrow } = this.common;
    const { WearId, Appreisal = 0 } = this.data;
    wearItem.visible = !!WearId;
    wearItem.data = HeroModel.ins().heroInfo[Number(WearId)] ?? null;
    // Three cases: nobody wears it, this hero wears it and can take it off, or another hero wears
    // it and would lose it.
    putOnBtn.label = !WearId ? Lang.EQUIP : this.isOwn ? Lang.RUNEPUTOFF : Lang.EQUIP_REPALCE;
    // A score of 120 against 100 gives 20 and the arrow up. With no piece selected it is compared
    // with itself, which gives 0 and hides the arrow.
    const more = Appreisal - (this.selectEquipInfo?.Appreisal ?? Appreisal);
    imgArrow.visible = more !== 0;
    imgArrow.source = more > 0 ? UP : DOWN;
  }

  protected setBtnRed(): void {
    this.common.putOnBtn.red = !!this.candidate.isShowRed;
  }

  protected onItemBtnHandler(): void {
    TipWin.showItemTips(this.data);
  }

  protected onPutOnBtnHandler(): void {
    if (this.isOwn) HeroCtrl.ins().sendTakeOfEquipMsg(this.data.Id);
    else this.putOn();
    // This has to come after putOn: EquipNormalRenderer does nothing there once EquipReplaceView
    // is gone.
    this.closePicker();
  }

  /** Whoever wears it. */
  protected putOn(): void {
    HeroCtrl.ins().sendEquipMsg(HeroModel.ins().currentHeroId, this.data.Id);
  }

  protected closePicker(): void {
    // Rows can sit in either picker, so both are closed without asking which one is open.
    Vclose('EquipReplaceView');
    Vclose('HeroHolySelectView');
  }

  /** Does the hero wear it whose piece would go? */
  protected get isOwn(): boolean {
    // The first test matters: with neither a wearer nor a current hero, undefined would equal
    // undefined and a free piece would count as worn.
    return !!this.data.WearId && this.data.WearId === this.candidate.currHeroId;
  }
}
