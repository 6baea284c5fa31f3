/*
 * Lets the player pick heroes and cards as the price of a rune. The choice itself lives in
 * ImmortalModel: a tap goes through immorRuneEatConfirm to onSelectDataHandle, and the model's
 * posts redraw the list and the count. On closing, the opener hears whether the player confirmed,
 * and can keep or undo the choice.
 */
import { frames, type RowTap } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { SoundId } from '../../framework/sound/SoundId';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { Vopen } from '../../framework/view/ViewMgr';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { Toast } from '../../ui/toast/Toast';
import { CommonPutInView } from '../pick/CommonPutInView';
import { HeroUpRarePutInSkin } from '../pick/putInSkin';
import { withoutSpare } from '../rare/heroCards';
import { HeroUpRarePutInView } from '../rare/HeroUpRarePutInView';
import { ImmoralEatHeroItme } from './ImmoralEatHeroItme';
import { ImmortalModel } from './ImmortalModel';

/** Chooses the heroes and cards that go for a rune. */
export class ImmorRunePutInHeView extends CommonPutInView {
  static override skin: object = HeroUpRarePutInSkin;
  private readonly model = ImmortalModel.ins();
  private needed = 0;
  private isSaved = false;
  private done: ((isSaved: boolean) => void) | null = null;

  override initUI(): void {
    super.initUI();
    const { model } = this;
    this.observe(model.postChangeSelectHero, () => {
      this.showAll();
      EuiUtils.stopTo0(this.ui.scroller);
    });
    // The window may be closed before the next frame comes, so the stage is checked before
    // anything is drawn.
    this.observe(model.postDelSelectHero, () => frames.nextFrame(() => this.stage && this.showAll()));
  }

  /** What can be chosen, what is chosen, how many there must be, and who hears whether that was kept. */
  override open(
    entries: HeroItemInfo[], chosen: readonly HeroItemInfo[], needed: number, done: (isSaved: boolean) => void,
  ): void {
    super.open(entries, chosen, needed, done);
    // Needs `needed`, which parseParam sets, so it follows the opening of the base class.
    this.showCount();
  }

  override close(): void {
    // Both are taken before the base class closes, and `done` is cleared before it is called, so a
    // second close tells nobody.
    const { done, isSaved } = this;
    super.close();
    this.done = null;
    done?.(isSaved);
  }

  protected override overrideRender(): void {
    this.ui.slotsList.rowClass = ImmoralEatHeroItme;
    this.addTouchList(this.ui.slotsList, this.onItemTap);
  }

  protected override parseParam(
    entries: HeroItemInfo[], chosen: readonly HeroItemInfo[], needed: number, done: (isSaved: boolean) => void,
  ): void {
    // `isSaved` starts as false, so leaving in any way other than the confirm button counts as not
    // saved.
    Object.assign(this, { heroInfos: withoutSpare(entries, chosen, needed), needed, done, isSaved: false });
  }

  protected override sortHeroList(heroes: HeroItemInfo[]): HeroItemInfo[] {
    return heroes.sort(HeroUpRarePutInView.sortFunc);
  }

  /** The last place is empty: it leads to where heroes come from. */
  protected override refreshView(heroes: HeroItemInfo[]): void {
    EuiUtils.listReplaceAll<HeroItemInfo | null>(this.ui.slotsList, [...heroes, null]);
    EuiUtils.stopTo0(this.ui.scroller);
  }

  protected override onPutInClick(): void {
    // Must be set before closing, because close passes it on. Too few chosen is no obstacle here.
    this.isSaved = true;
    this.closeSelf();
  }

  private onItemTap({ row }: RowTap<HeroItemInfo | null>) {
    const { data } = row;
    SoundMgr.ins().playSoundById(SoundId.TAP);
    if (!data) {
      this.closeSelf();
      Vopen('HeroUpRareGetWayView');
    } else if (row.state === 'lockState') Toast.popTip(Lang.HERO_UP_RARE_LOCKED_TIPS2);
    else this.model.immorRuneEatConfirm(data, () => this.model.onSelectDataHandle(data));
  }

  /** All that were offered, whatever the filter says. */
  private showAll() {
    EuiUtils.listReplaceAll<HeroItemInfo | null>(this.ui.slotsList, [...this.heroInfos, null]);
    this.showCount();
  }

  private showCount() {
    const { length } = this.model.sellectHeroArr;
    // With 3 needed, 2 chosen give red and 3 give green.
    const colour = length >= this.needed ? ColorUtil.NEW_COMMON_GREEN : ColorUtil.NEW_COMMON_RED;
    this.ui.labCount.runs = TextFlow(StringUtils.format(Lang.HERO_UP_PUTIN_COUNT, colour, length, this.needed));
  }
}
