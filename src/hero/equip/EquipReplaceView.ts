import type { Fits, Label, RowClass, Ui } from '../../engine';
import { BagHelp } from '../../bag/BagHelp';
import { BagModel } from '../../bag/BagModel';
import { ItemGetWayHelper } from '../../bag/ways/ItemGetWayHelper';
import { ItemGetWayJump } from '../../bag/ways/ItemGetWayJump';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { HeroConfigsHelper } from '../../records/HeroConfigsHelper';
import { HeroModel } from '../HeroModel';
import { EquipNormalRenderer } from './EquipNormalRenderer';
import { EquipNormalRendererLight } from './EquipNormalRendererLight';
import { equipReplaceSkin } from './equipReplaceSkin';
import { ForgeHouseModel } from './ForgeHouseModel';
import { iconOf } from './iconOf';

const skin = equipReplaceSkin({});

/** What the rows of a picker know besides the piece: who wears the one that would go, and is this one better? */
export interface Candidate {
  isShowRed: boolean;
  currHeroId: string;
}

/** The player chooses what a hero wears in one place. Pickers of other kinds derive from it and replace single steps. */
export class EquipReplaceView<S extends Fits<S> = any> extends BaseWin<S> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;
  override titNameSource = 'img_biaoti_cdzb_ysz_png';
  /** The kinds of items that it lists. */
  kindArr: readonly number[] = [3];
  /** Leaves the piece that would go out of its own list. */
  shieldTarId = false;
  /** A place by its sub-kind, or the piece that is worn there. */
  protected arg: number | BagItemInfo | undefined;

  /** The parts that all pickers have. */
  protected get common(): Ui<typeof skin> {
    return this.ui as unknown as Ui<typeof skin>;
  }

  override initUI(): void {
    super.initUI();
    this.common.scroll.empty = Lang.EQUIP_BAG_EMP;
    this.addTouchEvent(this.common.btnGetWay, () => this.onGetWayHandler());
  }

  /** With the place by its sub-kind, or with what is worn there. */
  override open(...args: unknown[]): void {
    super.open();
    if (args[0] === undefined) return;
    this.parseParam(...args);
    this.refreshView();
    ForgeHouseModel.ins().onEv('EVENT_AWAKE_CHOOSE', this.refreshView, this);
  }

  override close(...args: any[]): void {
    super.close(...args);
    HeroModel.ins().selectEquipInfo = null;
  }

  parseParam(...[arg]: any[]): void {
    this.arg = arg;
  }

  refreshView(): void {
    if (typeof this.arg === 'number') this.setBySubIndex(this.arg);
    else if (this.arg) this.setByBagInfo(this.arg);
  }

  /** Nothing is worn there yet. */
  setBySubIndex(subKind: number): void {
    (this as EquipReplaceView).state = 'noWearState';
    HeroModel.ins().selectEquipInfo = null;
    this.setItemRender(false);
    this.setListData(this.getEquipArrByIndex(subKind));
  }

  /** That piece would go. */
  setByBagInfo(worn: BagItemInfo): void {
    (this as EquipReplaceView).state = 'wearState';
    HeroModel.ins().selectEquipInfo = worn;
    this.setHadItem(worn);
    this.setScore(worn.Appreisal ?? 0);
    this.setItemRender(true);
    this.setListData(this.getEquipArrByBagInfo(worn));
  }

  setItemRender(isWorn: boolean): void {
    this.rowClass = isWorn ? EquipNormalRenderer : EquipNormalRendererLight;
  }

  protected set rowClass(row: RowClass) {
    this.common.list.rowClass = row;
  }

  getEquipArrByIndex(subKind: number): BagItemInfo[] {
    return BagModel.ins().getBagArrByGoodsKindAndSubKind(this.kindArr, [subKind]).map(copyOf);
  }

  getEquipArrByBagInfo(worn: BagItemInfo): BagItemInfo[] {
    const { Kind = 0, SubKind = 0 } = Conf.ItemData[worn.ItemNo] ?? {};
    const { AppreisalWithoutAwake: score = 0, WearId: currHeroId = '' } = worn;
    const pieces = BagModel.ins().getBagArrByGoodsKindAndSubKind([Kind], [SubKind]).map(copyOf);
    for (const piece of pieces) {
      const isShowRed = !piece.WearId && (piece.AppreisalWithoutAwake ?? 0) > score;
      piece.param = { isShowRed, currHeroId } satisfies Candidate;
    }
    return this.shieldTarId ? pieces.filter(({ Id }) => Id !== worn.Id) : pieces;
  }

  setHadItem(worn: BagItemInfo): void {
    const { item, labName, labType } = this.common;
    const { ItemName = '', Rare = 1, EquipDsc = '' } = Conf.ItemData[worn.ItemNo] ?? {};
    item.data = iconOf(worn);
    labName.text = ItemName;
    ColorUtil.setColorByQuality(labName, worn.Rare || Rare);
    labType.text = Lang.TIP_TYPE + EquipDsc;
  }

  setScore(score: number): void {
    this.common.lab_score.text = Lang.APPREISAL2 + score;
  }

  /** The best first, after those that somebody wears. */
  setListData(pieces: BagItemInfo[]): void {
    const wearer = HeroModel.ins().selectEquipInfo?.WearId;
    const listed = this.filterListFunc(pieces).sort(byWorth);
    const isOffered = ({ WearId }: BagItemInfo) => !WearId || WearId === wearer;
    this.common.list.rows.replaceAll(wearer && this.isFilterWearEquip ? listed.filter(isOffered) : listed);
  }

  filterListFunc(pieces: BagItemInfo[]): BagItemInfo[] {
    return pieces;
  }

  /** Are pieces of other heroes left out when one would go? */
  get isFilterWearEquip(): boolean {
    return true;
  }

  /** Names the hero for whom something is recommended. */
  setLabTui(label: Label): void {
    const { config, Rare = 1 } = HeroModel.ins().currentHeroInfo ?? {};
    const [colour, edge] = HeroConfigsHelper.getRareColor(Rare);
    label.runs = TextFlow(`|C=${colour}&ST=2&SC=${edge}&T=[${config?.Name ?? ''}]|`);
  }

  onGetWayHandler(): void {
    EquipReplaceView.showGetWay();
  }

  /** Leads to where equipment comes from; several ways are shown. */
  static showGetWay(): void {
    const ways = ItemGetWayHelper.filterCnfs(Conf.ItemCfgData.EquipWay);
    if (ways.length === 1) ItemGetWayJump.jumpFun(ways[0]!);
    else if (ways.length) Vopen('ItemGetWayView2', ways);
  }
}

/** Rows write into their pieces; the bag's own stay as they are. */
export const copyOf = (piece: BagItemInfo): BagItemInfo => Object.assign(BagHelp.bagInfo({}), piece, { param: undefined });

const rareOf = ({ ItemNo }: BagItemInfo) => Conf.ItemData[ItemNo]?.Rare ?? 0;

function byWorth(a: BagItemInfo, b: BagItemInfo): number {
  return Number(!!b.WearId) - Number(!!a.WearId) || rareOf(b) - rareOf(a) || (b.Streng ?? 0) - (a.Streng ?? 0) ||
    (b.Appreisal ?? 0) - (a.Appreisal ?? 0) || b.ItemNo - a.ItemNo;
}
