/*
 * Lets the player toggle material for one place of a star rank and tells the opener, on closing,
 * whether the choice was kept. The choice itself lives in HeroRareModel and changes with the taps,
 * while this window keeps the count at opening, the number needed and the callback. Confirming
 * sets a mark and closes. Closing without that mark reports no save, upon which HeroUpRareCom puts
 * the earlier choice back.
 */
import type { RowTap } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { Vopen } from '../../framework/view/ViewMgr';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { Toast } from '../../ui/toast/Toast';
import { CommonPutInView } from '../pick/CommonPutInView';
import { HeroUpRarePutInSkin } from '../pick/putInSkin';
import { askUniversalCard } from './askUniversalCard';
import { withoutSpare } from './heroCards';
import { pickOrder } from './heroOrder';
import { HeroRareCtrl } from './HeroRareCtrl';
import { HeroRareModel } from './HeroRareModel';
import type { HeroRareRenderer } from './HeroRareRenderer';
import { HeroRareRendererWithName } from './HeroRareRendererWithName';
import type { HeroRareSelectModel } from './HeroRareSelectModel';

/** Fills one place with material for a star rank. */
export class HeroUpRarePutInView extends CommonPutInView {
  static override skin: object = HeroUpRarePutInSkin;
  /**
   * Holds the count at opening, for the first display; after a tap the new length goes straight to
   * showCount.
   */
  private chosen = 0;
  private needed = 0;
  private isSaved?: true;
  private done: ((isSaved?: boolean) => void) | null = null;
  private isVoid = false;

  static sortFunc(this: void, a: HeroItemInfo, b: HeroItemInfo): number {
    return pickOrder(a, b);
  }

  static useUniversalConfirm(itemNo: number, go: () => void, redLine?: string): void {
    askUniversalCard(itemNo, go, redLine);
  }

  /**
   * What can be chosen, what is chosen, how many there must be, who hears whether that was kept, and whether a void
   * hero rises.
   */
  override open(
    entries: HeroItemInfo[], chosen: readonly HeroItemInfo[], needed: number, done: (isSaved?: boolean) => void, isVoid = false,
  ): void {
    super.open(entries, chosen, needed, done, isVoid);
    this.showCount(this.chosen);
  }

  override close(): void {
    // Both are read before the base class closes. The callback is cleared before it is called, so
    // a second close calls nothing, and a callback that opens this window again does not lose its
    // new one.
    const { done, isSaved } = this;
    super.close();
    this.done = null;
    done?.(isSaved);
  }

  getSelectModel(): HeroRareSelectModel {
    return HeroRareModel.ins();
  }

  getItemRender(): typeof HeroRareRenderer {
    return HeroRareRendererWithName;
  }

  showCount(count: number): void {
    // Green from the needed number on: with 2 needed, a count of 1 is red and 2 is green.
    const colour = count >= this.needed ? ColorUtil.NEW_COMMON_GREEN : ColorUtil.NEW_COMMON_RED;
    this.ui.labCount.runs = TextFlow(StringUtils.format(Lang.HERO_UP_PUTIN_COUNT, colour, count, this.needed));
  }

  /** Puts an entry in or takes it out. It goes to the first place that takes it. */
  onRenderItemClick(entry: HeroItemInfo): void {
    const change = this.getSelectModel().onSelectDataHandle(entry);
    if (change) this.showCount(change.arr.length);
  }

  protected override overrideRender(): void {
    this.ui.slotsList.rowClass = this.getItemRender();
    this.addTouchList(this.ui.slotsList, this.onItemTap);
  }

  protected override parseParam(
    entries: HeroItemInfo[], chosen: readonly HeroItemInfo[], needed: number, done: (isSaved?: boolean) => void, isVoid: boolean,
  ): void {
    // Drops the mark of an earlier opening; if it stayed, a cancelled choice would be reported as
    // saved.
    delete this.isSaved;
    // The field takes the length of the chosen list, not the list: 2 entries chosen out of 4
    // needed give 2 and 4.
    Object.assign(this, { heroInfos: withoutSpare(entries, chosen, needed), chosen: chosen.length, needed, done, isVoid });
  }

  protected override sortHeroList(heroes: HeroItemInfo[]): HeroItemInfo[] {
    return heroes.sort(HeroUpRarePutInView.sortFunc);
  }

  /** The last place is empty: it leads to where heroes come from. */
  protected override refreshView(heroes: HeroItemInfo[]): void {
    // Entries with either of these ids set are left out. The null added at the end is what
    // onItemTap recognises as the empty place.
    const free = heroes.filter(({ BingTheVoidSId, BingNormalSId }) => !BingTheVoidSId && !BingNormalSId);
    EuiUtils.listReplaceAll<HeroItemInfo | null>(this.ui.slotsList, [...free, null]);
    EuiUtils.stopTo0(this.ui.scroller);
  }

  protected override onPutInClick(): void {
    this.isSaved = true;
    this.closeSelf();
  }

  private onItemTap({ item, row }: RowTap<HeroItemInfo | null>) {
    if (!item) {
      this.closeSelf();
      Vopen('HeroUpRareGetWayView', '', this.isVoid);
      return;
    }
    // A locked row only tells its reason; the choice stays untouched.
    const why = (row as HeroRareRenderer).getLockedTips();
    if (why) return Toast.popTip(why);
    const model = this.getSelectModel();
    // The answer may come after the window has gone; stage is then empty and the choice is left
    // alone.
    const toggle = () => model.eatConfirm(item, () => this.stage && this.onRenderItemClick(item));
    // An entry already in a place is on its way out and goes straight to eatConfirm. One still to
    // be added passes through sendHeroCanDel2 first, with toggle as its callback.
    if (model.getIndexInUpRareSelectDatasMap(item) >= 0) toggle();
    else HeroRareCtrl.ins().sendHeroCanDel2(model, [item.Id], true, toggle);
  }
}
