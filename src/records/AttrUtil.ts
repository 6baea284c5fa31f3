import { Conf } from '../framework/config/Conf';
import { Lang } from '../framework/config/Lang';
import { PROP_NAME, PROP_NAME_PERCENT } from '../framework/util/constants';
import { StringUtils } from '../framework/util/StringUtils';
import { destinyAttrs } from './destinyRules';
import type { BagItemInfo } from './BagItemInfo';
import type { Attrs } from './HeroItemInfo';

/** A line that shows an attribute. */
export interface AttrRow {
  key: string;
  value: number;
  attrName: string;
  /** As it is written: "812", "3.5%". */
  attrValue: string;
  /** The number of it, without the sign. */
  attrNum: number;
  isPrecent: boolean;
  /** The same before a change. */
  beforValue?: string;
  beforNum?: number;
}

type Piece = Pick<BagItemInfo, 'ItemNo' | 'Streng' | 'Rare' | 'RefineGrade' | 'XHAttrs' | 'DestinyInfo'>;

const RATE = /^(Hero)?(\w+)Rate$/;
/** What a magic box has: "MagicAck". */
const OF_BOX = /^Magic(?=[A-Z])/;
const isPercent = (key: string) => RATE.test(key) || (PROP_NAME_PERCENT as readonly string[]).includes(key.replace(OF_BOX, ''));
const baseOf = (key: string) => RATE.exec(key)?.[2] ?? key;
const order = (key: string) => PROP_NAME.indexOf(baseOf(key).replace(OF_BOX, '') as (typeof PROP_NAME)[number]);

/** Writes attributes. Those in percent are counted in 1/10000. */
export class AttrUtil {
  /** "攻击"; a rate is "攻击加成", but for the short form. Of a magic box it is "法宝攻击". */
  static getAttrName(key: string, short = false, ofBox = false): string {
    const name = (Lang as Record<string, unknown>)[baseOf(key)];
    if (typeof name !== 'string') return key;
    if (ofBox) return StringUtils.format(Lang.MAGIC_BOX_ATTR, name);
    return RATE.test(key) && !short ? StringUtils.format(Lang.ATTR_RATE, name) : name;
  }

  static parseAttrData(key: string, value: number): AttrRow {
    const isPrecent = isPercent(key);
    const attrNum = isPrecent ? Math.round(value) / 100 : Math.floor(value);
    const attrValue = `${attrNum}${isPrecent ? '%' : ''}`;
    return { key, value, attrName: AttrUtil.getAttrName(key), attrValue, attrNum, isPrecent };
  }

  /** The lines of a set of attributes, in the order of battle; those without a value are left out, unless `zeros` wants them. */
  static getAttrArr(attrs: Attrs, zeros = false): AttrRow[] {
    const keys = Object.keys(attrs).filter((key) => zeros || attrs[key]);
    return keys.sort((a, b) => order(a) - order(b)).map((key) => AttrUtil.parseAttrData(key, attrs[key]!));
  }

  /** The lines after a change, each with what it was before. */
  static compareAttrArr(before: readonly AttrRow[], after: readonly AttrRow[]): AttrRow[] {
    return after.map((row) => {
      const old = before.find((one) => one.key === row.key);
      return { ...row, beforValue: old?.attrValue ?? (row.isPrecent ? '0%' : '0'), beforNum: old?.attrNum ?? 0 };
    });
  }

  /** What the lines of magic wares are worth. */
  static getMagicScore(rows: readonly AttrRow[]): number {
    return Math.round(rows.reduce((sum, { key, value }) => sum + value * (Conf.ScoreCalData[key] ?? 0), 0));
  }

  /** Adds sets of attributes. */
  static combineAttrObjs(...sets: Attrs[]): Attrs {
    const sum: Attrs = {};
    for (const attrs of sets) for (const key of Object.keys(attrs)) sum[key] = (sum[key] ?? 0) + attrs[key]!;
    return sum;
  }

  /** What an item adds to the hero who wears it, at a level. */
  static getEquipAttrs(itemNo: number, level = 0): Attrs {
    return Conf.EquipNoFormulaAttrData[Conf.ItemData[itemNo]?.NoFormulaAttrNo ?? 0]?.[level] ?? {};
  }

  /** The same with all that its owner has made of that piece. */
  static getPieceAttrs(this: void, piece: Piece): Attrs {
    const { ItemNo, Streng, Rare = 0, RefineGrade = 0, XHAttrs = [] } = piece;
    return AttrUtil.combineAttrObjs(
      AttrUtil.getEquipAttrs(ItemNo, Streng),
      Conf.PyxRemouldData[ItemNo]?.[Rare]?.Attrs ?? {},
      Conf.PyxRefineData[ItemNo]?.[RefineGrade]?.Attrs ?? {},
      ...XHAttrs.map(({ key, value }) => ({ [key]: value })),
      ...destinyAttrs(piece),
    );
  }

  /** The icon of an attribute, for paper or for a dark ground. */
  static getAttImg({ key }: { key: string }, isDark = false): string {
    return AttrUtil.getAttImgByKey(key, isDark);
  }

  static getAttImgByKey(key: string, isDark = false): string {
    return `attrImg_${baseOf(key).replace(OF_BOX, '').toUpperCase()}${isDark ? '_1' : ''}_png`;
  }
}
