/*
 * Lays out and draws one step of a ladder of star ranks, with a free part and a paid pack beside
 * it. The skin is a function because both lists take their row class from the caller. The abstract
 * row works from plain numbers: `showRank` draws the ladder and its effect, `showPrice` the price
 * and what is left to buy. Lists, taken mark and red dot are left to subclasses, which also have
 * to call the two methods.
 */
import type { ClientKinds, Parts } from '../../../engine';
import type { BaseUIEntity } from '../../../framework/anim/BaseUIEntity';
import { createDB } from '../../../framework/anim/createDB';
import { Lang } from '../../../framework/config/Lang';
import { ColorUtil } from '../../../framework/util/ColorUtil';
import { StringUtils } from '../../../framework/util/StringUtils';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { HeroConfigsHelper } from '../../../records/HeroConfigsHelper';
import { PayConfigsHelper } from '../../../role/PayConfigsHelper';
import { colours, full, onPaper, onPicture, ticked } from '../../../ui/kit/look';

/** `thing` is the row of its lists. */
export const heroTierSkin = (thing: keyof ClientKinds) =>
  ({
    self: { is: 'Self', width: 676, height: 178 },
    imgLine: { is: 'Plate', left: 58, top: 130, width: 12, height: 100, colour: 0xc7a56b },
    imgLineOn: { is: 'Plate', left: 60, top: 130, width: 8, height: 100, colour: 0xf0a030 },
    grpRow: {
      is: 'Group', left: 128, right: 0, top: 0, bottom: 0, parts: {
        imgBack: { is: 'Picture', ...full, source: 'kit/row' },
        labFree: { is: 'Label', ...onPaper.note, left: 18, top: 14, text: '免费' },
        listFree: { is: 'List', rowClass: thing, left: 16, top: 48 },
        grpTaken: {
          is: 'Group', left: 16, top: 48, width: 96, height: 96, touchable: false, parts: {
            imgShade: { is: 'Plate', left: 0, right: 0, top: 0, bottom: 0, colour: 0x000000, alpha: 0.35 }, imgTick: { ...ticked, bottom: 0 },
          },
        },
        imgRed: { is: 'RedDot', right: 428, top: 40 },
        labPack: { is: 'Label', ...onPaper.note, left: 126, top: 14, text: '豪礼' },
        listBuy: { is: 'List', rowClass: thing, left: 126, top: 56, row: { gap: 5 }, scale: 0.8 },
        labLimit: { is: 'Label', ...onPaper.note, right: 16, y: 22, width: 170, alignX: 'middle' },
        imgFlag: { is: 'Badge', left: 184, top: 10, colour: 'red', text: '特惠' },
        btnBuy: { is: 'GoldButton', right: 16, bottom: 26, width: 156, height: 66 },
        imgSellOut: { is: 'Badge', right: 56, midY: 0, colour: 'red', text: '已售罄' },
      },
    },
    grpStar: {
      is: 'Group', left: 0, top: 22, width: 128, height: 134, touchable: false, childrenTouchable: false, parts: {
        imgLight: { is: 'Picture', midX: 0, midY: -14, width: 124, height: 124, source: 'kit/glow' },
        grpEffect: { is: 'Group', x: 64, y: 52 },
        imgRare: { is: 'Picture', midX: 0, top: 8, width: 88, height: 88 },
        labRare: { is: 'Label', ...onPicture.strong, midX: 0, bottom: 0 },
      },
    },
  }) satisfies Parts;

/** What plays around a star rank that is reached. */
const ACTIONS: Readonly<Record<number, string>> = { 4: 'effect1', 6: 'effect4', 9: 'effect3', 12: 'effect2', 15: 'effect5', 16: 'effect5' };

/** A tier of the gifts for a hero: a free part and a pack, which his star rank opens. */
export abstract class HeroTierRow<T> extends BaseItemRender<T, ReturnType<typeof heroTierSkin>> {
  /**
   * Null while nothing plays. `showRank` creates it, and clears it again when the rank is not
   * reached.
   */
  private effect: BaseUIEntity | null = null;

  protected override leftStage(): void {
    super.leftStage();
    // The reference has to go together with the effect. If it stayed, the next `showRank` would
    // refresh a removed effect instead of creating a new one.
    this.effect?.removeSelf();
    this.effect = null;
  }

  /** The ladder on the left: the star rank of this tier, and the way to the next one. The hero stands at `rare`. */
  protected showRank(key: number, rare: number, next: number | undefined): void {
    // A rank without a colour falls back to an empty text, which `Number` below turns into 0, that
    // is black.
    const { ui } = this, isReached = rare >= key, [colour = ''] = HeroConfigsHelper.getRareColor(key);
    // img_dunwei_{4,6,9,12}_png
    ui.imgRare.source = `img_dunwei_${key}_png`;
    // Names are stored from index 0 and ranks count from 1, so rank 4 reads entry 3.
    ui.labRare.text = Lang.RARE_NAME[key - 1] ?? '';
    ui.labRare.gradient = [colours.ink.strong, Number(colour)];
    ui.imgLine.visible = next !== undefined;
    // The line lights up only when the next tier is reached as well. With key 4 and next 6, a hero
    // at 5 has the glow but a dull line, and at 6 the line is lit too. The last tier has no next
    // one and shows neither line.
    ui.imgLineOn.visible = isReached && next !== undefined && next <= rare;
    ui.imgLight.visible = isReached;
    // Ranks that ACTIONS does not list, such as 5, play `effect1`.
    const effect = { dbName: 'yuansudingzhitx', aniName: ACTIONS[key] ?? 'effect1' };
    if (!isReached) {
      this.effect?.removeSelf();
      this.effect = null;
    } else if (this.effect) this.effect.refresh(effect);
    else this.effect = createDB(effect, 0, 0, ui.grpEffect);
  }

  /** What the pack costs, and how often it can still be bought. */
  protected showPrice(payId: number, left: number): void {
    // Zero and negative counts both mean sold out.
    const { labLimit, btnBuy, imgSellOut, imgFlag } = this.ui, isSold = left <= 0;
    labLimit.runs = TextFlow(
      StringUtils.format(Lang.LIMIT_BUY_COUNT2, isSold ? ColorUtil.NEW_COMMON_RED : ColorUtil.NEW_COMMON_GREEN, left),
    );
    btnBuy.label = StringUtils.format(Lang.COST_MONEY, PayConfigsHelper.getChargeRmb(payId));
    imgSellOut.visible = isSold;
    // The sold-out badge takes the place of button, flag and count; setting both sides each time
    // lets a row go back to being on sale.
    btnBuy.visible = imgFlag.visible = labLimit.visible = !isSold;
  }
}
