/*
 * Shows an item with whatever its table row calls for, and carries out its use. setView assembles
 * the parts and then the menu, either the caller's or the usual one for that sort of item.
 * judgeMenuItem rules on a button by its name, and onMenuBtnsClick sends the click on. Use passes
 * through one ordered chain in use(), which ends in the window that asks for an amount unless an
 * earlier branch has dealt with the item.
 */
import type { MultipleItemInfo } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { Vopen } from '../../framework/view/ViewMgr';
import { call, feature } from '../../framework/event/features';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { ItemKind } from '../../records/itemKinds';
import { Toast } from '../../ui/toast/Toast';
import { BagCtrl } from '../BagCtrl';
import { BagHelp } from '../BagHelp';
import { TipWin } from '../TipWin';
import { BaseItemDetailsPopView2 } from '../use/BaseItemDetailsPopView2';
import { isHookItem } from '../use/hookYield';
import { EleBubble } from './EleBubble';
import { EleItemLits3 } from './EleItemLits3';
import { EleRandom } from './EleRandom';
import { EleRandom2 } from './EleRandom2';
import { stepText } from './stepText';
import { TipBase } from './TipBase';
import { linesOf } from './tipLines';
import type { TipMenuEntry } from './tipMenu';
import { TipMultiple } from './TipMultiple';

/**
 * SubKinds that use() hands straight to useItem, past the window that asks for an amount.
 */
const AT_ONCE: readonly number[] = [104, 112];
const TEN_DRAW = 1200;
const BADGE = 114;
/** A step of an item of several uses. */
const TAKEN = 1;
const READY = 3;

/** Says what goods, fragments and moneys are, and uses them. */
export class TipItem extends TipBase {
  override menuLine = true;
  /** The buttons that a caller wants in place of the usual ones. */
  showMenuItem: readonly TipMenuEntry[] = [];

  /**
   * Anything but a list in third place leaves this empty, and setView then takes the usual menu.
   */
  override parseParam(args: readonly unknown[]): void {
    super.parseParam(args);
    this.showMenuItem = Array.isArray(args[2]) ? args[2] : [];
  }

  override setView(): void {
    super.setView();
    if (this.propData.Kind === ItemKind.GOODS && this.propData.SubKind === BADGE) {
      this.addBadgeStu();
      this.addLine();
    }
    this.setRandom();
    this.setScrollerView();
    this.setMultipleView();
    this.showMenu(this.showMenuItem.length ? this.showMenuItem : this.usualMenu());
    // Stays behind showMenu, because the countdown is written into a label of menuBtns.
    this.setDeleteCD();
  }

  override setInfo(): void {
    this.setInfos(linesOf(this.propItem.ItemNo, this.propData));
  }

  /** What it says of itself, with what is inside where it shows that. */
  setRandom(): void {
    // Just one of the three appears: Show goes before MemRandHero, and the plain description is
    // left for the rest, also when the item has no table row.
    const { RelaKey, Info } = this.propData;
    const row = Conf.ItemData[this.no];
    if (row && RelaKey?.Show) this.addScrollGroup(new EleRandom(row));
    else if (row && RelaKey?.MemRandHero) this.addScrollGroup(new EleRandom2(row));
    else this.addDesc(Info, !!RelaKey?.BubbleUnlock);
  }

  /** The bubble or the faces for the chat that it unlocks. */
  setScrollerView(): void {
    const { BubbleUnlock, EmoticonUnlock } = this.propData.RelaKey ?? {};
    if (BubbleUnlock) this.addScrollGroup(new EleBubble(BubbleUnlock));
    else if (EmoticonUnlock) this.addScrollGroup(new EleItemLits3(EmoticonUnlock));
  }

  /** The steps in which it is used. */
  setMultipleView(): void {
    if (!Conf.MultipleItemInfo[this.no]) return;
    this.addScrollGroup(new TipMultiple(this.no, this.bagItemInfo.Id));
    this.addLine();
  }

  setDeleteCD(): void {
    const { DeleteTime } = this.bagItemInfo;
    if (DeleteTime && this.menuBtns) this.itemDeleteCD(this.menuBtns.lblTime, DeleteTime);
  }

  override judgeMenuItem(btnName: string): boolean {
    const { Kind, CanUse = 0, RelaKey } = this.propData;
    switch (btnName) {
      case 'menu_get_way':
        return this.judgeMenuGetWay();
      case 'menu_use_item':
        // Needs an owned stack. Kinds other than GOODS then pass at once, while goods must be a
        // hook item or have CanUse of 1 or more.
        return !!this.bagItemInfo.Id && (Kind !== ItemKind.GOODS || isHookItem(this.propData) || CanUse >= 1);
      case 'menu_details':
        // Something that merges has details only if it merges into a hero; showHero needs that
        // number.
        return !this.mergeType || !!RelaKey?.MergeHeroNo;
      default:
        // These need no further check here, since usualMenu lists them just where they apply.
        return ['menu_holy', 'menu_liferune_pre', 'menu_set_big_reward'].includes(btnName);
    }
  }

  override onMenuBtnsClick(btnName: string): void {
    // Returns before the base handler, so a click on this button skips whatever the base does for
    // the others.
    if (btnName === 'menu_liferune_pre') return void Vopen('LifeItemPreInfoView', this.no);
    super.onMenuBtnsClick(btnName);
    if (btnName === 'menu_get_way') this.handleMenuGetWay();
    else if (btnName === 'menu_use_item') this.use();
    else if (btnName === 'menu_details') this.showHero();
    else if (btnName === 'menu_holy') this.showHoly();
    else if (btnName === 'menu_set_big_reward') this.bagItemInfo.LuckFunc?.();
  }

  /** Uses the next step of an item that has several, or says what it waits for. */
  doUseMultiple(id: number, row: MultipleItemInfo): void {
    // A stack that is gone, or has no steps, gives an empty list; then nothing is sent and the
    // text of the first step is told.
    const steps = this.bagModel.getBagInfoById(id)?.Multiple?.can_item_info ?? [];
    const ready = steps.findIndex(({ get_state }) => get_state === READY);
    // Counts taken steps before the first ready one, or in the whole list if none is ready. States
    // 1, 2, 3 give one taken step, so step 2 is sent; states 1, 2 send nothing and tell the text
    // at index 1.
    const taken = (ready < 0 ? steps : steps.slice(0, ready)).filter(({ get_state }) => get_state === TAKEN).length;
    if (ready >= 0) return BagCtrl.ins().sendUseMultipleMsg(id, taken + 1);
    const wait = stepText(row, taken);
    if (wait) Toast.popTip(wait);
  }

  private get no() {
    return Number(this.propItem.ItemNo);
  }

  private get mergeType() {
    return BagHelp.getMergeTypeByNo(this.no);
  }

  /** The holy weapon that it unlocks. */
  private get holyNo() {
    // The table's key is the number of the weapon and comes as a string; 0 means that the item
    // unlocks none, which hides the button.
    return Number(Object.entries(Conf.PyxUnlockData).find(([, { ItemNo }]) => ItemNo === this.no)?.[0] ?? 0);
  }

  private usualMenu(): TipMenuEntry[] {
    const { TipMenuList: menu } = TipWin;
    // LuckFunc comes with the record from the caller; its button stands last in whichever menu is
    // chosen.
    const last = this.bagItemInfo.LuckFunc ? [menu.menu_set_big_reward] : [];
    if (this.mergeType) return [menu.menu_details, menu.menu_use_item, ...last];
    // What neither merges nor is goods gets no button of its own.
    if (this.propData.Kind !== ItemKind.GOODS) return last;
    const holy = this.holyNo ? [menu.menu_holy] : [];
    const rune = this.no in Conf.LifeRunePrevie ? [menu.menu_liferune_pre] : [];
    return [menu.menu_get_way_2, menu.menu_use_item, ...holy, ...rune, ...last];
  }

  /** Each item has its own road; the last one asks how many. */
  private use() {
    const { bagItemInfo: info, no, propData: row } = this;
    const { CanUse = 0, UseWay, SubKind = 0, RelaKey } = row;
    const several = Conf.MultipleItemInfo[no];
    const frame = Object.entries(Conf.HeadFrameData).find(([, { ActivationItem }]) => ActivationItem === no)?.[0];
    // The first match wins, so the order is part of the rule: an item with steps never reaches the
    // later branches, even if its SubKind or UseWay would fit them. CanUse above 1 counts only
    // together with a UseWay.
    if (several) this.doUseMultiple(info.Id, several);
    else if (frame) call('RoleCtrl.requestHeadFrameList', Number(frame));
    else if (CanUse > 1 && UseWay) BaseItemDetailsPopView2.showUseWay(no);
    else if (AT_ONCE.includes(SubKind)) BaseItemDetailsPopView2.useItem(no);
    else if (SubKind === TEN_DRAW) this.drawTen();
    else if (RelaKey?.IsDirectUse) BaseItemDetailsPopView2.useItem(no);
    else if (!this.mergeAtOnce()) Vopen('BaseItemDetailsPopView2', { item: info, showButton: true });
  }

  private drawTen() {
    // Needs a heroBagNum of at least 10; without the hero feature it counts as 0, and the tip
    // about the full bag opens.
    if ((feature('HeroModel')?.heroBagNum ?? 0) < 10) ConfirmWin.showMergeBagFullTip(1);
    else call('InfiniteTenCtrl.sendUseMsg', this.no);
  }

  /** Fragments for just one thing become it without a question; true when there is nothing more to ask. */
  private mergeAtOnce(): boolean {
    const { no, mergeType } = this;
    // With 30 needed, 30 to 59 fragments make exactly one and are used at once. 95 make three and
    // 7 make none, so both return false and go on to the asking window.
    const need = BagHelp.getMergeCount(no);
    if (!need) return false;
    // Comes before the count, so a full bag is told whatever the amount. It returns true though
    // nothing was used, which keeps the asking window shut. Merge types above 3 share the third
    // tip.
    if (this.bagModel.getMergeRoom(no) <= 0) {
      ConfirmWin.showMergeBagFullTip(Math.min(3, mergeType) as 1 | 2 | 3);
      return true;
    }
    if (Math.floor(this.bagModel.getGoodsNumByNo(no) / need) !== 1) return false;
    BaseItemDetailsPopView2.useItem(no);
    return true;
  }

  private showHero() {
    if (feature('FightModel')?.openView) Toast.popTip(Lang.OPEN_VIEW_SHOW_TIPS);
    else Vopen('HeroIllustrationHeroMainView', this.propData.RelaKey?.MergeHeroNo, true, false);
  }

  /** As strong as it can become. */
  private showHoly() {
    const { holyNo: no } = this;
    const hero = feature('HeroModel');
    // Without the hero feature, or its method, the level comes from the bag model, while Rare and
    // RefineGrade stay undefined.
    const Streng = hero?.getHolyMaxStr?.(no) ?? this.bagModel.getMaxPyxStreng();
    const best = { ItemNo: no, Streng, Rare: hero?.getHolyMaxRare?.(no), RefineGrade: hero?.getHolyMaxRefine?.(no) };
    Vopen('TipHeroHoly', BagHelp.bagInfo(best), false, true);
  }
}
