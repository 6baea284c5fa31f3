import type { item } from '../../build/types/messages';
import { Conf } from '../framework/config/Conf';
import { ItemKind } from '../records/itemKinds';
import { BagItemInfo } from '../records/BagItemInfo';
import { MergeSubType } from './bagConstants';

/** The colours of rarities in the names of pictures: 1, 2 and 3, 4 and 5 and so on. */
const COLOURS = ['lv', 'lan', 'zi', 'cheng', 'hong', 'fen', 'jin', 'huancai'];
/** Some pictures spell pink in another way. */
const colourOf = (rarity: number) => BagHelp.getColorSpell(rarity).replace('fen', 'feng');

const SPIRIT_CENTRES: readonly (readonly [upTo: number, picture: string])[] = [
  [3, 'img_xianshilibao_zise1_png'], [7, 'img_xianshilibao_chengse1_png'], [9, 'img_xianshilibao_hongse1_png'],
  [11, 'img_xianshilibao_fense1_png'], [13, 'img_pinzhikuang_yuan_jin_png'], [14, 'img_pinzhikuang_yuan_huancai_png'],
];
const SOURCE_GROUNDS: Record<number, string> = {
  2: 'lankong', 4: 'zikong', 6: 'chengkong', 8: 'hongkong', 10: 'fenkong', 12: 'jinkong', 14: 'xuancaikong',
};
const SOURCE_RANKS: Record<number, string> = { 2: 'xy', 4: 'ss', 6: 'cs', 10: 'sh' };

/** The item numbers of each page, and the table that they were taken from. */
let pages: { table: object; byPage: Record<number, number[]> } | undefined;

/** What screens ask of the bag's things. */
export class BagHelp {
  /** The record of a stack, as the server has told it. */
  static bagInfo(info: Partial<item.ItemInfo>): BagItemInfo {
    const { Runes, Appreisal, AppreisalWithoutAwake, mul_item_info, ...rest } = info;
    return Object.assign(new BagItemInfo(), rest, {
      Streng: info.Streng || 0,
      Score: info.Score || 0,
      WearId: info.WearId || '',
      TotalExp: info.TotalExp || 0,
      StrengLucky: info.StrengLucky || 0,
      HalidomAttr: info.HalidomAttr || '',
      StrengRate: info.StrengRate || 0,
      LinkQueenNo: info.LinkQueenNo || 0,
      MakeupEatExp: info.MakeupEatExp || 0,
      RefineGrade: info.RefineGrade || 0,
      XHAttrs: info.XHAttrs || [],
      Multiple: mul_item_info,
      ...(Runes && { Runes }),
      ...(Appreisal && { Appreisal }),
      ...(AppreisalWithoutAwake && { AppreisalWithoutAwake }),
    });
  }

  /** The rarest first, then by number. */
  static bagSortFunc(a: { ItemNo: number }, b: { ItemNo: number }): number {
    const rare = ({ ItemNo }: { ItemNo: number }) => Conf.ItemData[ItemNo]?.Rare ?? 0;
    return rare(b) - rare(a) || a.ItemNo - b.ItemNo;
  }

  /** What fragments become: 1 a hero, 2 a soul jade, 3 and 4 goods; 0 for what is no fragment. */
  static getMergeTypeByNo(no: number): number {
    const row = Conf.ItemData[no];
    return row?.Kind === ItemKind.FRAGMENT ? MergeSubType.indexOf(row.SubKind) + 1 : 0;
  }

  /** How many fragments become one thing; 0 for what is no fragment. */
  static getMergeCount(no: number): number {
    const { MergeHeroCount, MergeItemCount } = Conf.ItemData[no]?.RelaKey ?? {};
    return MergeHeroCount || MergeItemCount || 0;
  }

  /** The items that each page of the bag shows. */
  static getPagTypeMap(): Readonly<Record<number, readonly number[]>> {
    const table = Conf.ItemData;
    if (pages?.table !== table) {
      pages = { table, byPage: {} };
      for (const [no, { PageType }] of Object.entries(table)) (pages.byPage[PageType] ??= []).push(Number(no));
    }
    return pages.byPage;
  }

  // Pictures by rarity

  /** The colour of a rarity as pictures are named by it; empty where there is none. */
  static getColorSpell(rarity: number): string {
    return rarity >= 1 && rarity < 15 ? COLOURS[Math.floor(rarity / 2)]! : '';
  }

  static getItemBg(rarity: number, first = false): string {
    // img_pinzhikuang_{lv,lan,zi,cheng,hong,fen,feng,jin,huancai}_{1,2}_png
    return `img_pinzhikuang_${colourOf(rarity) || 'lv'}_${first ? 1 : 2}_png`;
  }

  static getShopItemBg(rarity: number, suffix: string): string {
    const colour = colourOf(rarity);
    return `${colour && `img_sc_pinzhi_${colour}`}${suffix}_png`;
  }

  static getBackImg(rarity: number): string | undefined {
    const colour = BagHelp.getColorSpell(rarity);
    // img_pinzhikuang_yuan_{lv,lan,zi,cheng,hong,fen,feng,jin,huancai}_png
    return colour ? `img_pinzhikuang_yuan_${colour}_png` : undefined;
  }

  static getSpiritCenterImg(rarity: number): string | undefined {
    return SPIRIT_CENTRES.find(([upTo]) => rarity <= upTo)?.[1];
  }

  static getSourceBackImg(rarity: number): string | undefined {
    // img_wuhun_{lankong,zikong,chengkong,hongkong,fenkong,jinkong,xuancaikong}_png
    return rarity in SOURCE_GROUNDS ? `img_wuhun_${SOURCE_GROUNDS[rarity]}_png` : undefined;
  }

  static rareImg(rarity: number): string | undefined {
    // img_wuhuni_{xy,ss,cs,sh}_ysz_png
    return rarity in SOURCE_RANKS ? `img_wuhuni_${SOURCE_RANKS[rarity]}_ysz_png` : undefined;
  }
}
