import type { Ncircle_Base, Ncircle_Info, Ncircle_Suit } from '../../../build/types/tables';
import type { Picture } from '../../engine';
import { MYZL_TYPE } from '../../bag/bagConstants';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { PathUtil } from '../../framework/util/PathUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { BagItemInfo } from '../../records/BagItemInfo';
import type { Attrs } from '../../records/HeroItemInfo';

/** The places from 1 on that take many bones; the others take one kind each. */
const PLAIN = 4;

const placesOf = (itemNo: number): readonly number[] => Conf.ItemData[itemNo]?.RelaKey?.Limit ?? [];

/**
 * Knows the bones, and the circles that they are set into. Each of the four serves the heroes of one career. A position
 * is 10 times the circle, and the place from 1 to 7.
 */
export class MYZLHelp {
  static get baseCnf(): Ncircle_Base {
    return Conf.Ncircle_Base;
  }

  static getInfoCnf(circle: number): Ncircle_Info {
    return Conf.Ncircle_Info[circle]!;
  }

  // Circles

  static get circleNames(): readonly string[] {
    return Object.values(Conf.Ncircle_Info).map(({ Name }) => Name);
  }

  static careerName(circle: number): string {
    return Lang[`HERO_CAREER${circle}` as 'HERO_CAREER1'];
  }

  /** The word in the name of its picture; they count from 0. */
  static getNameStr(index: number): string {
    return MYZLHelp.getInfoCnf(index + 1).Img;
  }

  static subKind2CircleId(subKind: number): number {
    return MYZL_TYPE.indexOf(subKind) + 1;
  }

  static getSubKinds(): readonly number[] {
    return MYZL_TYPE;
  }

  /** The sign of the circle that bones of a kind belong to: that of its career. */
  static circleTag(subKind: number): string {
    // com_career_{1..4}_png
    return `com_career_${MYZLHelp.subKind2CircleId(subKind)}_png`;
  }

  static isMaxGrade(circle: number, grade: number): boolean {
    return !Conf.Ncircle_UpCircle[circle]?.[grade + 1];
  }

  /** Can what feeds it be chosen in one press? */
  static checkSettingVis(circle: number): boolean {
    return MYZLHelp.getInfoCnf(circle).QuickSelect === 1;
  }

  /** What it adds by itself at a level. */
  static getCircleCnf(circle: number, grade: number): Attrs | undefined {
    return Conf.Ncircle_UpCircle[circle]?.[grade]?.Attrs;
  }

  /** What bones of a star bring together, by how many they are. */
  static getSuitCnf(circle: number, star: number): Readonly<Record<number, Ncircle_Suit>> | undefined {
    return Conf.Ncircle_Suit[circle]?.[star];
  }

  // Places

  static getPosName(circle: number, place: number): string {
    return StringUtils.format(Lang.NCIRCLE_POS_NAME[place - 1] ?? '', MYZLHelp.getInfoCnf(circle).Name);
  }

  /** The only bone that fits one of the last three places. */
  static getItemNo(place: number, circle: number): number {
    return MYZLHelp.getInfoCnf(circle).Fixed[place - PLAIN - 1] ?? 0;
  }

  /** The bones that fit a position, the most common first. */
  static getWayItemNo(pos: number): number[] {
    return Object.keys(Conf.FateTempleDiaoluo).map(Number).filter((no) => placesOf(no).includes(pos)).sort(byRarity);
  }

  // Bones

  /** Is a circle fed with it? */
  static isExpItem(itemNo: number): boolean {
    return Object.values(Conf.Ncircle_Info).some(({ SubItem }) => SubItem === itemNo);
  }

  /** Does it fit one of the last three places? Such a bone is never fed. */
  static isSpecialItem(itemNo: number): boolean {
    return placesOf(itemNo).some((pos) => pos % 10 > PLAIN);
  }

  static fits(itemNo: number, pos: number): boolean {
    return placesOf(itemNo).includes(pos);
  }

  /** What it adds, by its star. */
  static getRockAttrObj(itemNo: number): Readonly<Record<number, Attrs>> | undefined {
    const [pos = 0] = placesOf(itemNo);
    return Conf.Ncircle_Rock[pos % 10]?.[Conf.ItemData[itemNo]?.Rare ?? 0];
  }

  static getBaseAttrObj(itemNo: number, star = 1): Attrs | undefined {
    return MYZLHelp.getRockAttrObj(itemNo)?.[star];
  }

  /** A bone that the player only sees. */
  static bagInfo(itemNo: number): BagItemInfo {
    return MYZLHelp.transPropItem(Object.assign(new BagItemInfo(), { ItemNo: itemNo, Amount: 1 }));
  }

  /** Fills in what its row knows of it. */
  static transPropItem(bone: BagItemInfo): BagItemInfo {
    const { Rare, Star = 1 } = Conf.ItemData[bone.ItemNo] ?? {};
    bone.Rare ||= Rare;
    bone.Star ||= Star;
    return bone;
  }

  static setItemIcon(image: Picture, itemNo: number, _rare?: number): void {
    image.source = PathUtil.getIconPath(itemNo);
  }
}

const rareOf = (no: number) => Conf.ItemData[no]?.Rare ?? 0;
const byRarity = (a: number, b: number) => rareOf(a) - rareOf(b) || a - b;
