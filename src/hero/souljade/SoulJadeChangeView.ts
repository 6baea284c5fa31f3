/*
 * Offers jades for one place of a hero and rates them by number and level. Opening stores the
 * place and the hero, and the list filter then reads both. The filter stamps a score and the
 * target onto each jade it keeps, so a row knows whom it is for.
 */
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { Vopen } from '../../framework/view/ViewMgr';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { ItemKind } from '../../records/itemKinds';
import { equipReplaceSkin } from '../equip/equipReplaceSkin';
import { type Candidate, EquipReplaceView } from '../equip/EquipReplaceView';
import { EquipUitls } from '../equip/EquipUitls';
import { SoulJadeChangeItem } from './SoulJadeChangeItem';
import { type JadeSlot, SoulJadeModel } from './SoulJadeModel';

/** Whom a jade is for, and where it would lie. */
export interface JadeCandidate extends Partial<Candidate> {
  slot: JadeSlot;
  heroId: number;
  heroNo: number;
}

const skin = equipReplaceSkin({});
const scoreOf = ({ ItemNo, Streng }: BagItemInfo) => EquipUitls.equipApNum(ItemNo, Streng);

/** The player chooses the soul jade for one place of a hero. */
export class SoulJadeChangeView extends EquipReplaceView<typeof skin> {
  static override skin: object = skin;
  override titNameSource = 'img_biaoti_tianmingchuandai_png';
  override readonly kindArr = [ItemKind.SOUL_JADE];
  private slot!: JadeSlot;
  private heroId = 0;
  private heroNo = 0;

  override open(slot: JadeSlot, heroId: number, heroNo: number): void {
    Object.assign(this, { slot, heroId, heroNo });
    // An empty place has no jade, so its sub-kind goes up instead. The three fields are set before
    // this, so whatever the call triggers finds them.
    super.open(slot.BagItem ?? slot.SubKind);
  }

  override setItemRender(): void {
    this.rowClass = SoulJadeChangeItem;
  }

  override get isFilterWearEquip(): boolean {
    return false;
  }

  override filterListFunc(jades: BagItemInfo[]): BagItemInfo[] {
    const { slot, heroId, heroNo } = this, hidesWorn = SoulJadeModel.ins().hidesWorn;
    // WearId is text, hence the template. For hero 12, a jade with WearId "12" stays unless
    // hidesWorn is on; one with "15" drops out.
    const kept = jades.filter(({ WearId }) => !WearId || (WearId === `${heroId}` && !hidesWorn));
    for (const jade of kept) {
      jade.Appreisal = scoreOf(jade);
      // Other fields already in param survive the spread.
      jade.param = { ...jade.param, slot, heroId, heroNo } satisfies JadeCandidate;
    }
    return kept;
  }

  override setByBagInfo(worn: BagItemInfo): void {
    super.setByBagInfo(worn);
    this.setScore(scoreOf(worn));
  }

  override setScore(score: number): void {
    this.ui.lab_score.text = `${Lang.APPREISAL2}${score}`;
  }

  override onGetWayHandler(): void {
    Vopen('ItemGetWayView', Conf.HunYuConf.JadeGet[this.slot.SubKind]!);
  }
}
