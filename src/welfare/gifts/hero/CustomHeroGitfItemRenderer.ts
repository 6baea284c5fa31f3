/*
 * Draws one tier of the hero gifts, with a free part and a pack to buy, and handles the taps on
 * both. Its data names the tier and the hero, the tables say what the tier holds, and the model
 * says what was taken or bought and which hero is locked. A hero that is only being looked at
 * already fills the pack, but taking or buying needs him locked and of a high enough rank.
 */
import { Lang } from '../../../framework/config/Lang';
import { StringUtils } from '../../../framework/util/StringUtils';
import { RoleCtrl } from '../../../main/self/RoleCtrl';
import { PropItemInfo } from '../../../records/PropItemInfo';
import { PropType } from '../../../records/PropType';
import { ItemRendererEffect } from '../../../ui/item/ItemRendererEffect';
import { Toast } from '../../../ui/toast/Toast';
import { CustomHeroCtrl } from './CustomHeroCtrl';
import { CustomHeroHelp } from './CustomHeroHelp';
import { CustomHeroModel } from './CustomHeroModel';
import { HeroTierRow, heroTierSkin } from './HeroTierRow';

/**
 * One row's data: acType finds the server's info, and together with gType and key it finds the
 * tier in the tables.
 */
export interface HeroTier {
  acType: number;
  gType: number;
  /** The star rank that opens it. */
  key: number;
  /** 0 where none is chosen. */
  heroNo: number;
}

const TAKEN = 2;
const EMPTY = 3;

/** A tier of the gifts for a hero of one's choice. */
export class CustomHeroGitfItemRenderer extends HeroTierRow<HeroTier> {
  static override skin: object = heroTierSkin('CustomHeroPropItem');

  protected override addEvents(): void {
    const { btnBuy, listFree } = this.ui;
    this.addTouchEvent(btnBuy, () => this.buy());
    this.addEUIEvent(listFree, 'rowTap', () => this.takeFree());
  }

  protected override dataChanged(): void {
    const { acType, gType, key, heroNo } = this.data, { ui, tier } = this, model = CustomHeroModel.ins();
    if (!tier) return;
    const info = model.getInfo(acType), rare = this.rare;
    // Until a hero is locked the server's gifts are left aside, so nothing shows as taken or
    // ready.
    const gift = info?.heroNo ? info.gifts?.find((one) => one.rare === key) : undefined;
    ui.imgRed.visible = gift?.freeTake === 1 && rare >= key;
    ui.grpTaken.visible = gift?.freeTake === TAKEN;
    const free = PropType.getRewardList(tier.FreeRewardNo);
    // The item takes clicks of its own only once it has been taken; before that a tap on the row
    // is the claim.
    for (const one of free) one.isCanClick = ui.grpTaken.visible;
    ui.listFree.rows.replaceAll(free);
    ui.listBuy.rows.replaceAll(heroNo ? this.packOf(heroNo) : Array.from({ length: EMPTY }, () => new PropItemInfo()));
    this.showPrice(tier.ChongzhiId, tier.BuyCount - (gift?.buyCount ?? 0));
    // Comes after showPrice, because without a hero there is nothing to buy, whatever the count
    // that is left.
    if (!heroNo) {
      ui.btnBuy.visible = false;
      ui.imgFlag.visible = ui.labLimit.visible = true;
    }
    Object.assign(ui.labLimit, heroNo ? { y: 22, size: 18 } : { y: 65, size: 22 });
    // Whole-number keys come in ascending order, so the next entry is the next higher rank. With
    // ranks 4 and 6, key 4 finds 6, and key 6 finds undefined.
    const ranks = Object.keys(CustomHeroHelp.getCustomHeroGiftRaresCnf(info?.aType ?? acType, gType)).map(Number);
    this.showRank(key, rare, ranks[ranks.indexOf(key) + 1]);
    ItemRendererEffect.pullDownAuto(this);
  }

  private get tier() {
    const { acType, gType, key } = this.data;
    return CustomHeroHelp.getCustomHeroGiftRaresInfo(acType, key, gType);
  }

  /** The star rank of the chosen hero; 0 where the player has none. */
  private get rare(): number {
    const model = CustomHeroModel.ins(), { acType, heroNo } = this.data, info = model.getInfo(acType);
    // For a locked hero the server's rank goes first. Otherwise the best one the player owns
    // counts, so copies of rank 3 and 5 give 5.
    if (info?.heroRare && model.sellect(acType).ItemNo === info.heroNo) return info.heroRare;
    return model.getMaxRareHero().find(({ HeroNo }) => HeroNo === heroNo)?.Rare ?? 0;
  }

  private packOf(heroNo: number): PropItemInfo[] {
    // The tier is surely there, as dataChanged returns before this call when it has none.
    const { PackItemNo = 0, PieceItemNo = 0 } = CustomHeroHelp.getCustomHeroGiftHerosCnf(this.data.acType, heroNo) ?? {}, tier = this.tier!;
    const own = [[PackItemNo, tier.PackItemAmount], [PieceItemNo, tier.PieceItemAmount]] as const;
    return [
      ...PropType.getRewardList(tier.CustomRewardNo),
      ...own.flatMap(([no, count]) => (count > 0 && PropItemInfo.createCfgItem(no, count)) || []),
    ];
  }

  /** May the player have what this tier holds? The server's word on the locked hero counts. */
  private mayHave(words: string): boolean {
    const { acType, key, heroNo } = this.data, { heroNo: locked, heroRare = 0 } = CustomHeroModel.ins().getInfo(acType) ?? {};
    // A locked hero of rank 4 opens the tier with key 4 but not the one with key 6.
    if (locked && heroRare >= key && locked === heroNo) return true;
    Toast.popTip(StringUtils.format(words, Lang.RARE_NAME[key - 1]));
    return false;
  }

  private buy() {
    if (this.mayHave(Lang.CUSTOMHERO_BUY_TIP)) RoleCtrl.ins().pay(this.tier!.ChongzhiId);
  }

  private takeFree() {
    const { acType, key } = this.data;
    // A part already taken is ruled out first, so tapping it brings neither a tip nor a request.
    if (!this.ui.grpTaken.visible && this.mayHave(Lang.CUSTOMHERO_FREE_TIP)) CustomHeroCtrl.ins().sendTakeFree(acType, key);
  }
}
