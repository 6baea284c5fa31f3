import type { Parts } from '../../../engine';
import type { BaseUIEntity } from '../../../framework/anim/BaseUIEntity';
import { createDB } from '../../../framework/anim/createDB';
import { Lang } from '../../../framework/config/Lang';
import { ColorUtil } from '../../../framework/util/ColorUtil';
import { StringUtils } from '../../../framework/util/StringUtils';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { RoleCtrl } from '../../../main/self/RoleCtrl';
import { HeroConfigsHelper } from '../../../records/HeroConfigsHelper';
import { PropItemInfo } from '../../../records/PropItemInfo';
import { PropType } from '../../../records/PropType';
import { PayConfigsHelper } from '../../../role/PayConfigsHelper';
import { ItemRendererEffect } from '../../../ui/item/ItemRendererEffect';
import { colours, onPaper, full, onPicture, ticked } from '../../../ui/kit/look';
import { Toast } from '../../../ui/toast/Toast';
import { CustomHeroCtrl } from './CustomHeroCtrl';
import { CustomHeroHelp } from './CustomHeroHelp';
import { CustomHeroModel } from './CustomHeroModel';

export interface HeroTier {
  acType: number;
  gType: number;
  /** The star rank that opens it. */
  key: number;
  /** 0 where none is chosen. */
  heroNo: number;
}

const skin = {
  self: { is: 'Self', width: 676, height: 178 },
  imgLine: { is: 'Plate', left: 58, top: 130, width: 12, height: 100, colour: 0xc7a56b },
  imgLineOn: { is: 'Plate', left: 60, top: 130, width: 8, height: 100, colour: 0xf0a030 },
  grpRow: {
    is: 'Group', left: 128, right: 0, top: 0, bottom: 0, parts: {
      imgBack: { is: 'Picture', ...full, source: 'kit/row' },
      labFree: { is: 'Label', ...onPaper.note, left: 18, top: 14, text: '免费' },
      listFree: { is: 'List', rowClass: 'CustomHeroPropItem', left: 16, top: 48 },
      grpTaken: {
        is: 'Group', left: 16, top: 48, width: 96, height: 96, touchable: false, parts: {
          imgShade: { is: 'Plate', left: 0, right: 0, top: 0, bottom: 0, colour: 0x000000, alpha: 0.35 }, imgTick: { ...ticked, bottom: 0 },
        },
      },
      imgRed: { is: 'RedDot', right: 428, top: 40 },
      labPack: { is: 'Label', ...onPaper.note, left: 126, top: 14, text: '豪礼' },
      listBuy: { is: 'List', rowClass: 'CustomHeroPropItem', left: 126, top: 56, row: { gap: 5 }, scale: 0.8 },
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
} satisfies Parts;

/** What plays around a star rank that is reached. */
const ACTIONS: Readonly<Record<number, string>> = { 4: 'effect1', 6: 'effect4', 9: 'effect3', 12: 'effect2', 15: 'effect5', 16: 'effect5' };
const TAKEN = 2;
const EMPTY = 3;

/** A tier of the gifts for a hero: what his star rank opens. */
export class CustomHeroGitfItemRenderer extends BaseItemRender<HeroTier, typeof skin> {
  static override skin: object = skin;
  private effect: BaseUIEntity | null = null;

  protected override addEvents(): void {
    const { btnBuy, listFree } = this.ui;
    this.addTouchEvent(btnBuy, () => this.buy());
    this.addEUIEvent(listFree, 'rowTap', () => this.takeFree());
  }

  protected override dataChanged(): void {
    const { acType, key, heroNo } = this.data, { ui, tier } = this;
    if (!tier) return;
    const info = CustomHeroModel.ins().getInfo(acType), rare = this.rare, isReached = rare >= key;
    const gift = info?.heroNo ? info.gifts?.find((one) => one.rare === key) : undefined;
    const left = tier.BuyCount - (gift?.buyCount ?? 0), isSold = left <= 0;
    ui.imgRed.visible = gift?.freeTake === 1 && isReached;
    ui.grpTaken.visible = gift?.freeTake === TAKEN;
    ui.labLimit.runs = TextFlow(
      StringUtils.format(Lang.LIMIT_BUY_COUNT2, left ? ColorUtil.NEW_COMMON_GREEN : ColorUtil.NEW_COMMON_RED, left),
    );
    const free = PropType.getRewardList(tier.FreeRewardNo);
    for (const one of free) one.isCanClick = ui.grpTaken.visible;
    ui.listFree.rows.replaceAll(free);
    ui.listBuy.rows.replaceAll(heroNo ? this.packOf(heroNo) : Array.from({ length: EMPTY }, () => new PropItemInfo()));
    ui.btnBuy.label = StringUtils.format(Lang.COST_MONEY, PayConfigsHelper.getChargeRmb(tier.ChongzhiId));
    ui.imgSellOut.visible = isSold;
    ui.btnBuy.visible = !!heroNo && !isSold;
    ui.imgFlag.visible = ui.labLimit.visible = !heroNo || !isSold;
    Object.assign(ui.labLimit, heroNo ? { y: 22, size: 18 } : { y: 65, size: 22 });
    this.showRank(rare, isReached);
    ItemRendererEffect.pullDownAuto(this);
  }

  protected override leftStage(): void {
    super.leftStage();
    this.effect?.removeSelf();
    this.effect = null;
  }

  private get tier() {
    const { acType, gType, key } = this.data;
    return CustomHeroHelp.getCustomHeroGiftRaresInfo(acType, key, gType);
  }

  /** The star rank of the chosen hero; 0 where the player has none. */
  private get rare(): number {
    const model = CustomHeroModel.ins(), { acType, heroNo } = this.data, info = model.getInfo(acType);
    if (info?.heroRare && model.sellect(acType).ItemNo === info.heroNo) return info.heroRare;
    return model.getMaxRareHero().find(({ HeroNo }) => HeroNo === heroNo)?.Rare ?? 0;
  }

  private packOf(heroNo: number): PropItemInfo[] {
    const { PackItemNo = 0, PieceItemNo = 0 } = CustomHeroHelp.getCustomHeroGiftHerosCnf(this.data.acType, heroNo) ?? {}, tier = this.tier!;
    const own = [[PackItemNo, tier.PackItemAmount], [PieceItemNo, tier.PieceItemAmount]] as const;
    return [
      ...PropType.getRewardList(tier.CustomRewardNo),
      ...own.flatMap(([no, count]) => (count > 0 && PropItemInfo.createCfgItem(no, count)) || []),
    ];
  }

  /** The ladder on the left: this star rank, and the way to the next one. */
  private showRank(rare: number, isReached: boolean) {
    const { ui, data: { acType, gType, key } } = this, model = CustomHeroModel.ins();
    const ranks = Object.keys(CustomHeroHelp.getCustomHeroGiftRaresCnf(model.getInfo(acType)?.aType ?? acType, gType)).map(Number);
    const next = ranks[ranks.indexOf(key) + 1];
    const [colour = ''] = HeroConfigsHelper.getRareColor(key);
    ui.imgRare.source = `img_dunwei_${key}_png`;
    ui.labRare.text = Lang.RARE_NAME[key - 1] ?? '';
    ui.labRare.gradient = [colours.ink.strong, Number(colour)];
    ui.imgLine.visible = next !== undefined;
    ui.imgLineOn.visible = isReached && next !== undefined && next <= rare;
    ui.imgLight.visible = isReached;
    const effect = { dbName: 'yuansudingzhitx', aniName: ACTIONS[key] ?? 'effect1' };
    if (!isReached) {
      this.effect?.removeSelf();
      this.effect = null;
    } else if (this.effect) this.effect.refresh(effect);
    else this.effect = createDB(effect, 0, 0, ui.grpEffect);
  }

  /** May the player have what this tier holds? The server's word on the locked hero counts. */
  private mayHave(words: string): boolean {
    const { acType, key, heroNo } = this.data, { heroNo: locked, heroRare = 0 } = CustomHeroModel.ins().getInfo(acType) ?? {};
    if (locked && heroRare >= key && locked === heroNo) return true;
    Toast.popTip(StringUtils.format(words, Lang.RARE_NAME[key - 1]));
    return false;
  }

  private buy() {
    if (this.mayHave(Lang.CUSTOMHERO_BUY_TIP)) RoleCtrl.ins().pay(this.tier!.ChongzhiId);
  }

  private takeFree() {
    const { acType, key } = this.data;
    if (!this.ui.grpTaken.visible && this.mayHave(Lang.CUSTOMHERO_FREE_TIP)) CustomHeroCtrl.ins().sendTakeFree(acType, key);
  }
}
