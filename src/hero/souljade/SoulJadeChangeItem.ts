/*
 * Draws one row of the window for changing a jade, with its name, score, attributes and a button.
 * EquipRenderer brings the frame of the row, and the overrides here fill in what is particular to
 * jades. The place and the hero come with each row in data.param, and WearId decides whether the
 * button puts the jade on or takes it off.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { Vclose, Vopen } from '../../framework/view/ViewMgr';
import { AttrUtil } from '../../records/AttrUtil';
import { EquipRenderer, equipRow } from '../equip/EquipRenderer';
import { HeroModel } from '../HeroModel';
import type { JadeCandidate } from './SoulJadeChangeView';
import { SoulJadeCtrl } from './SoulJadeCtrl';
import { SoulJadeModel } from './SoulJadeModel';

/**
 * The order matters: what stands after equipRow replaces its parts of the same name, and labName
 * and grpScore keep all but their top.
 */
const skin = {
  ...equipRow,
  self: { is: 'Self', percentWidth: 100, height: 138 },
  labName: { ...equipRow.labName, top: 16 },
  grpScore: { ...equipRow.grpScore, top: 52 },
  listAttr: { is: 'List', left: 128, top: 90, rowClass: 'SoulJadeAttrItem', reuse: false, row: { gap: 16 } },
} satisfies Parts;

/** A soul jade that a hero could wear. */
export class SoulJadeChangeItem extends EquipRenderer<typeof skin> {
  static override skin: object = skin;

  protected override get candidate(): JadeCandidate {
    return this.data.param;
  }

  protected override dataChanged(): void {
    super.dataChanged();
    // Counted at the jade's own level, so two of the same item can show different numbers.
    this.ui.listAttr.rows.replaceAll(AttrUtil.getAttrArr(AttrUtil.getEquipAttrs(this.data.ItemNo, this.data.Streng)));
  }

  protected override setEquipName(): void {
    // An item without a record gets an empty name and the colour of rarity 1.
    const { ItemName = '', Rare = 1 } = Conf.ItemData[this.data.ItemNo] ?? {};
    this.ui.labName.text = ItemName;
    ColorUtil.setColorByQuality(this.ui.labName, Rare);
  }

  protected override setScore(): void {
    this.ui.lab_score.text = `${Lang.APPREISAL2}${this.data.Appreisal ?? 0}`;
  }

  /** Heroes who don't fight need nothing better. */
  protected override setBtnRed(): void {
    const { slot: { BagItem }, heroId } = this.candidate;
    const isFighting = HeroModel.ins().heroIdList.includes(heroId);
    // An empty place marks nothing here, as there is no worn jade to compare with. The worn jade
    // itself is never marked, nor one that isn't better.
    this.ui.putOnBtn.red = !!BagItem && !this.data.WearId && isFighting && SoulJadeModel.isBetter(this.data, BagItem);
  }

  protected override onItemBtnHandler(): void {
    const { heroNo, heroId } = this.candidate;
    Vopen('TipSoulJade', this.data, heroNo, heroId);
  }

  protected override onPutOnBtnHandler(): void {
    const { slot, heroId } = this.candidate;
    // Taking off needs only the hero and the jade; putting on also needs the position of the
    // place.
    if (this.data.WearId) SoulJadeCtrl.ins().sendTakeOff(heroId, this.data.Id);
    else SoulJadeCtrl.ins().sendWearJade(heroId, this.data.Id, slot.Pos);
    // Closes at once, without waiting for the answer.
    Vclose('SoulJadeChangeView');
  }

  protected override get isOwn(): boolean {
    return !!this.data.WearId;
  }
}
