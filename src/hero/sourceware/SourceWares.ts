import type { source_ware } from '../../../build/types/messages';
import type { ItemData, SourceWareInfo, SourceWarePos } from '../../../build/types/tables';
import { BagModel } from '../../bag/BagModel';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { BaseModel } from '../../framework/event/BaseModel';
import { StringUtils } from '../../framework/util/StringUtils';
import { AttrUtil } from '../../records/AttrUtil';
import type { BagItemInfo } from '../../records/BagItemInfo';
import type { Attrs, HeroItemInfo } from '../../records/HeroItemInfo';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { ItemKind } from '../../records/itemKinds';
import { HeroModel } from '../HeroModel';
import { takeonCnt } from './takeonCnt';
import { WareState } from './WareState';

export type Ware = source_ware.SourceWare;
type Chips = readonly BagItemInfo[];

/** The places for chips on a ware, and those for heroes. */
export const PLACES = [1, 2, 3, 4, 5, 6] as const;
const CHIP_PAGE = 13;
/** Chips stand in this order, by sub-kind. */
const CHIP_ORDER = [1301, 1304, 1302, 1305, 1303, 1306];

export const isAwake = ({ ware_state }: Ware): boolean => ware_state !== WareState.ASLEEP;
export const isInUse = ({ ware_state }: Ware): boolean => ware_state === WareState.IN_USE;
export const kindOf = ({ source_no }: Pick<Ware, 'source_no'>): SourceWareInfo => Conf.SourceWareInfo[source_no]!;
export const placeOf = (ware: Ware, position: number): SourceWarePos => Conf.SourceWarePos[kindOf(ware).ChipNo]![position]!;
export const wareArt = ({ source_no }: Pick<Ware, 'source_no'>): string => `icon/sourceWare/${source_no}.png`;
const rowOf = ({ ItemNo }: BagItemInfo): ItemData => Conf.ItemData[ItemNo]!;

/** The source wares of the player: which there are, what they hold and who carries them. */
export class SourceWares extends BaseModel {
  /** By their own numbers. */
  readonly listInfoMap = new Map<number, Ware>();
  /** The unlocked skills of the cube. */
  cubeSkill: number[] = [];
  private chipsByRarity: Record<number, number[]> | undefined;

  /** In rising order of their own numbers; `sorted` by rarity and kind before. */
  getSourceList(sorted = false): Ware[] {
    const wares = [...this.listInfoMap.values()].sort((a, b) => a.s_source_no - b.s_source_no);
    return sorted ? wares.sort((a, b) => kindOf(a).Rare - kindOf(b).Rare || a.source_no - b.source_no) : wares;
  }

  getOneSourceBySNo(s_source_no: number): Ware | undefined {
    return this.listInfoMap.get(s_source_no);
  }

  /** How many are in use. */
  getOpenLen(): number {
    return this.getSourceList().filter(isInUse).length;
  }

  /** Those in use that could make room for one, the rarest first, each before its copies. */
  getSwitchList(s_source_no: number): Ware[] {
    const others = this.getSourceList().filter((ware) => isInUse(ware) && ware.s_source_no !== s_source_no);
    return others.sort((a, b) => kindOf(b).Rare - kindOf(a).Rare || b.source_no - a.source_no);
  }

  checkSourceWareAct(): boolean {
    return this.getSourceList().some(isAwake);
  }

  /** Copies of a kind are numbered. */
  getSourceName(s_source_no: number): string {
    const ware = this.getOneSourceBySNo(s_source_no);
    if (!ware) return '';
    const { Name } = kindOf(ware);
    if (!ware.is_copy) return Name;
    return Name + StringUtils.format(Lang.SOURCE_WEAR_TIP53, this.getCopyListByNo(ware.source_no).indexOf(s_source_no) + 1);
  }

  getCopyListByNo(source_no: number): number[] {
    return this.getSourceList().filter((ware) => ware.is_copy && ware.source_no === source_no).map((ware) => ware.s_source_no);
  }

  // Chips

  /** The numbers of all chips that there are, by rarity. */
  get listMap(): Record<number, number[]> {
    if (this.chipsByRarity) return this.chipsByRarity;
    const order = (no: number) => CHIP_ORDER.indexOf(Conf.ItemData[no]!.SubKind);
    const chips = Object.keys(Conf.ItemData).map(Number).filter((no) => Conf.ItemData[no]!.Kind === ItemKind.CHIP);
    const map: Record<number, number[]> = {};
    for (const no of chips.sort((a, b) => order(a) - order(b))) (map[Conf.ItemData[no]!.Rare] ??= []).push(no);
    return (this.chipsByRarity = map);
  }

  set listMap(map: Record<number, number[]>) {
    this.chipsByRarity = map;
  }

  protected get freeChips(): BagItemInfo[] {
    return BagModel.ins().getBagArrByTabType([CHIP_PAGE]);
  }

  protected get fittedChips(): BagItemInfo[] {
    return BagModel.ins().getBagArrByTabType([CHIP_PAGE], true);
  }

  /** The free chips that may go to a place; with `fitted` also those that the ware holds already. */
  getChipsFromBag(fitted = false, filter?: { sourceSNo: number; chipPos: number }, list?: Chips): BagItemInfo[] {
    const chips = list ?? [...this.freeChips, ...(fitted ? this.fittedChips : [])];
    if (!filter) return [...chips];
    const ware = this.getOneSourceBySNo(filter.sourceSNo);
    if (!ware) return [];
    const { SubKind, Rare = 0 } = placeOf(ware, filter.chipPos);
    return chips.filter((chip) => {
      const { WearSourceNo: holder } = chip, row = rowOf(chip);
      return (!holder || (fitted && holder === filter.sourceSNo)) && row.SubKind === SubKind && row.Rare >= Rare;
    });
  }

  /** What a ware holds at one of its places: a chip or nothing. */
  getChipBySNoAndPos(s_source_no: number, position: number, list?: Chips): BagItemInfo[];
  /** The same for all six. */
  getChipBySNoAndPos(s_source_no: number, position?: undefined, list?: Chips): (BagItemInfo | null)[];
  getChipBySNoAndPos(s_source_no: number, position?: number, list: Chips = this.fittedChips): (BagItemInfo | null)[] {
    const ware = this.getOneSourceBySNo(s_source_no);
    const chips = ware ? list.filter(({ WearSourceNo }) => WearSourceNo === s_source_no) : [];
    const at = (place: number) => chips.find((chip) => rowOf(chip).SubKind === placeOf(ware!, place).SubKind);
    if (position) return [(ware && at(position)) ?? []].flat();
    return PLACES.map((place) => (ware && at(place)) ?? null);
  }

  /** All that a ware adds to a hero, with what it holds. */
  attrsOf(ware: Ware): Attrs {
    const chips = this.getChipBySNoAndPos(ware.s_source_no).filter((chip) => !!chip);
    return AttrUtil.combineAttrObjs(kindOf(ware).Attrs, ...chips.map(AttrUtil.getPieceAttrs));
  }

  // Heroes

  /** How many wares one hero can carry. */
  get heroTakeonCnt(): number {
    return takeonCnt(RoleModel.ins().getAttrValue(RoleAttr.SourceCubeGrade), this.cubeSkill);
  }

  /** Those who carry a ware, or who stands at one of its places. */
  getHeroBySNoAndPos(s_source_no: number, position?: number): HeroItemInfo[] {
    return Object.values(HeroModel.ins().heroInfo).filter(({ sourceInfo = [] }) =>
      sourceInfo.some((worn) => worn.s_source_no === s_source_no && (!position || worn.pos_no === position)));
  }

  /** Could one of them carry it besides what he has? */
  getCanUpHero(
    s_source_no: number, heroes: readonly HeroItemInfo[] = Object.values(HeroModel.ins().heroInfo), count = this.heroTakeonCnt,
  ): boolean {
    const kind = this.getOneSourceBySNo(s_source_no)?.source_no;
    return heroes.some(({ sourceInfo = [] }) => !sourceInfo.length || (
      sourceInfo.length < count && sourceInfo.every((worn) => worn.s_source_no !== s_source_no && worn.source_no !== kind)
    ));
  }
}
