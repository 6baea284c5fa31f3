import type { themeactivity } from '../../../../build/types/messages';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { post } from '../../../framework/event/marks';
import { StringUtils } from '../../../framework/util/StringUtils';
import { asText } from '../../../framework/util/TextFlowMaker';
import { Toast } from '../../../ui/toast/Toast';
import { ThemeNewYearData } from './ThemeNewYearData';

export type CardFood = themeactivity.S2c_cardfood_mainui;
export type FoodMenu = themeactivity.FoodMenu;
export type FoodMade = themeactivity.S2c_cardfood_make;

/** So many foods make a dish. */
export const CardFoodMaxLimit = 3;

/** What cooking has come to. */
export const Cooked = { KNOWN: 1, NEW: 2, NONE: 3 } as const;

/** What an event knows of what players cook. */
export class ThemeFoodData extends ThemeNewYearData {
  cardFoodUi: CardFood | undefined;
  /** The dish that the player wants to cook. */
  makeMenuNo = 0;
  /** What lies in the slots, by their numbers from 1 on. */
  cf_selectItemsPos: Record<number, string> = {};
  carFoodLogs: readonly string[] = [];
  /** What was cooked last, until the player has seen it. */
  cardFoodMade: FoodMade | null = null;

  constructor() {
    super();
    this.takes(this.postCardFoodUI, { 141: 1555 });
  }

  get makeMenu(): FoodMenu | undefined {
    return this.cardFoodUi?.minfo?.find(({ no }) => no === this.makeMenuNo);
  }

  @post
  postCardFoodUI(body: CardFood): void {
    this.cardFoodUi = body;
  }

  // The slots

  /** What lies there already stays. */
  @post
  postMakeMenuSelect({ no }: Pick<FoodMenu, 'no'>): void {
    this.makeMenuNo = no;
  }

  /** A food goes to its place in the recipe, if that is known and free, else to the first free one. */
  @post
  postCFSelectItem(tag: string, put: boolean, tips = true): void {
    const { cf_selectItemsPos: slots } = this;
    const changed = put ? this.placesFor(tag) : Object.keys(slots).map(Number).filter((slot) => slots[slot] === tag);
    for (const slot of changed) {
      if (put) slots[slot] = tag;
      else delete slots[slot];
      if (tips) this.showCardFoodPutTips(tag, put);
    }
  }

  private placesFor(tag: string): number[] {
    const { makeMenu, cf_selectItemsPos: slots } = this, own = makeMenu?.unlock ? (makeMenu.material?.indexOf(tag) ?? -1) + 1 : 0;
    if (own && !slots[own]) return [own];
    for (let slot = 1; slot <= CardFoodMaxLimit; slot++) if (!slots[slot]) return [slot];
    return [];
  }

  @post
  postCFClearSelectItems(): void {
    this.cf_selectItemsPos = {};
  }

  getCfselectItems(): string[] {
    return Object.values(this.cf_selectItemsPos);
  }

  /** Counts from 0 on. */
  getCFPutTagByIndex(index: number): string | undefined {
    return this.cf_selectItemsPos[index + 1];
  }

  /** 1 when it lies in a slot. */
  getCFSelectItemNum(tag: string): number {
    return +this.getCfselectItems().includes(tag);
  }

  showCardFoodPutTips(tag: string, put: boolean): void {
    Toast.popTip(StringUtils.format(put ? Lang.CARDFOOD_TIP_PUTIN : Lang.CARDFOOD_TIP_PUTOUT, Conf.ItemVirtualData[tag]?.ItemName ?? ''));
  }

  // Answers

  /** What comes back among the rewards was not used. */
  @post
  postCardfoodMake(data: FoodMade, foods: readonly string[]) {
    const { finfo = [], minfo = [] } = this.cardFoodUi ?? {}, { type, rinfo = [], progress_value, one_minfo } = data;
    const retrunFoods: string[] = [];
    for (const tag of foods) {
      const row = finfo.find((food) => food.tag === tag);
      if (!row) continue;
      if (rinfo.some(({ tagtype }) => tagtype === tag)) retrunFoods.push(tag);
      else row.cnt--;
    }
    if (this.cardFoodUi && type !== Cooked.NONE) {
      const place = minfo.findIndex(({ no }) => no === one_minfo?.no);
      this.cardFoodUi.progress_value = progress_value ?? this.cardFoodUi.progress_value;
      if (one_minfo) this.cardFoodUi.minfo = place < 0 ? [...minfo, one_minfo] : minfo.with(place, one_minfo);
    }
    this.cardFoodMade = data;
    return { data, retrunFoods };
  }

  @post
  postCardfoodProReward({ progress, pinfo = [] }: themeactivity.S2c_cardfood_TakeReward): void {
    if (this.cardFoodUi) Object.assign(this.cardFoodUi, { progress_value: progress, pinfo });
  }

  /** The player has helped somebody. */
  @post
  postCardfoodHelp(helped: themeactivity.S2c_cardfood_help) {
    this.tellOfDish(Lang.CARDFOOD_HELPED, helped);
    return helped;
  }

  @post
  postCardfoodRequsetHelp(asked: themeactivity.S2c_cardfood_help) {
    Toast.popTip(Lang.CARDFOOD_ASKED);
    return asked;
  }

  /** Somebody has helped the player. */
  @post
  postCardfoodTaught(taught: themeactivity.S2c_cardfood_help) {
    this.tellOfDish(Lang.CARDFOOD_TAUGHT, taught);
    return taught;
  }

  @post
  postCardfoodLogUi(body: Partial<themeactivity.S2c_cardfood_log>) {
    this.carFoodLogs = body.log ?? [];
    return body;
  }

  private tellOfDish(text: string, { menu_no, name = '' }: themeactivity.S2c_cardfood_help) {
    Toast.popTip(StringUtils.format(text, asText(name), Conf.CardFoodMenu[menu_no]?.Name ?? ''));
  }
}
