import type { MagicData, MagicDecorat, MagicStar } from '../../build/types/tables';
import { Conf } from '../framework/config/Conf';
import { feature } from '../framework/event/features';
import { addsAt, type WareAdds, type WareStep } from './wareSteps';
import { Cost, type CostInfo } from '../ui/cost/Cost';
import { price } from '../ui/cost/price';
import type { Attrs } from '../records/HeroItemInfo';

/** What the server says of a magic ware that the player owns. */
export interface MagicState extends WareStep {
  MagicNo: number;
}

const canPay = (costs: readonly CostInfo[]) => costs.length > 0 && costs.every((cost) => new Cost(cost).isEnough);

/** A magic ware, whether the player owns it or not. */
export class MagicWareInfo {
  ItemNo: number;
  cfg: MagicData;
  MagicInfo?: MagicState;
  /** The line of a high rarity that it has reached. */
  highRare?: number;
  subHighRare?: number;
  /** The pairs that it belongs to, by their keys in `MagicResonance`. */
  readonly Resonances: number[] = [];
  private adds: WareAdds | undefined;

  constructor(public Id: number) {
    this.cfg = Conf.MagicData[Id]!;
    this.ItemNo = this.cfg.ItemNo;
  }

  setInfo(info: MagicState | undefined): void {
    this.MagicInfo = info;
    this.refreshAttr();
  }

  /** The server has changed one of its values. */
  updateProp(key: string, value: number | string): void {
    if (!this.MagicInfo || !Object.hasOwn(this.MagicInfo, key) || key === 'MagicNo') return;
    Object.assign(this.MagicInfo, { [key]: Number(value) });
    this.refreshAttr();
  }

  /** Its level or star has changed. */
  refreshAttr(): void {
    this.adds = undefined;
  }

  get isAct(): boolean {
    return !!this.MagicInfo;
  }

  /** What it adds to the box; nothing while the player does not own it. */
  get attr(): Attrs {
    return this.ownAdds.attr;
  }

  /** The same for every hero. */
  get heroAttr(): Attrs {
    return this.ownAdds.heroAttr;
  }

  private get ownAdds(): WareAdds {
    return (this.adds ??= this.MagicInfo ? addsAt(this.Id, this.MagicInfo) : { attr: {}, heroAttr: {} });
  }

  // Its skills

  /** Its skills at its present star. */
  get starCfg(): MagicStar | undefined {
    return this.starAt(this.MagicInfo ?? {});
  }

  /** What it does in the leading place of the box. */
  get skillMain(): number {
    return this.starCfg?.MagicSkillNo[0] ?? 0;
  }

  /** What it does in the others. */
  get skillHelp(): number {
    return this.starCfg?.MagicPassiveSkillNo?.[0] ?? 0;
  }

  get skillNo(): number {
    return this.skillMain;
  }

  starAt({ Star = 1, SmallStarLv = 0 }: WareStep): MagicStar | undefined {
    return Conf.MagicStar[this.Id]?.[Star]?.[SmallStarLv];
  }

  // Its next steps

  /** What waking it costs, and its next level and step; nothing where there is none. */
  get actCosts(): CostInfo[] {
    return [price(this.cfg.ChipNo, this.cfg.ChipCnt)];
  }

  get gradeCosts(): CostInfo[] {
    const { ItemCnt, Cash = 0 } = Conf.MagicUpGrade[this.MagicInfo?.Grade ?? 1] ?? {};
    return ItemCnt ? [price(Conf.MagicBoxDefault.GradeItemNo, ItemCnt), price('cash', Cash)] : [];
  }

  get starCosts(): CostInfo[] {
    const { Star = 1, SmallStarLv = 0 } = this.MagicInfo ?? {};
    const count = Conf.MagicUpStar[Star]?.[SmallStarLv]?.ChipCnt;
    return count ? [price(this.cfg.ChipNo, count)] : [];
  }

  get canAct(): boolean {
    return !this.isAct && canPay(this.actCosts);
  }

  get canGrade(): boolean {
    return this.isAct && canPay(this.gradeCosts);
  }

  get canStarUp(): boolean {
    return this.isAct && canPay(this.starCosts);
  }

  /** Could one of its pairs be woken? */
  get canResonanceAct(): boolean {
    const magic = feature('MagicModel');
    return !!magic && this.Resonances.some((id) => !magic.mboxresonancesinfo.includes(id) && magic.canResonate(id));
  }

  // Its lines of high rarities

  get isLinesOpen(): boolean {
    return !!feature('MagicLinesModel')?.getIsOpenMagic(this.Id);
  }

  /** The line that it has reached. */
  get lines(): MagicDecorat | undefined {
    return this.isLinesOpen ? feature('MagicLinesModel')?.getMagicCfg(this.Id) : undefined;
  }

  get getIsUpLv(): boolean {
    return !!feature('MagicLinesModel')?.getIsUpLv(this.Id);
  }
}
