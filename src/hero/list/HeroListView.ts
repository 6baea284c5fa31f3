/*
 * Shows the heroes that the camp and rarity filter lets through, in a grid of four columns. The
 * filter calls back with its heroes; they are kept, sorted and put into the list. When heroes or
 * the line-up change, the filter is asked to call back again, so both cases take the same path.
 * While the window is hidden the change is only noted in isOld, and broughtBack has to be called
 * to catch up.
 */
import { FightModel } from '../../battle/flow/FightModel';
import type { Parts, RowTap } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CallFunc } from '../../framework/event/CallFunc';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { windowOf } from '../../framework/view/windowOf';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { HeroConfigsHelper } from '../../records/HeroConfigsHelper';
import { HeroCtrl } from '../HeroCtrl';
import { HeroModel } from '../HeroModel';

const skin = {
  self: { is: 'Self', percentWidth: 100 },
  scroll: {
    is: 'ListBox', left: 0, right: 0, top: 0, bottom: 78, foot: 'kit/slot', parts: {
      list: { is: 'List', rowClass: 'HeroCard', grid: { columns: 4, gap: 12, gapY: 12, pad: { left: 16, top: 8, bottom: 10 } } },
    },
  },
  noHero: { is: 'CommonNoMsgBar', midX: 0, midY: -60, visible: false },
  campCarRarTab: { is: 'ComCampCarRarTab', right: 2, bottom: 4 },
} satisfies Parts;

/** The player's heroes, as the filter leaves them. */
export class HeroListView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;
  private _data: HeroItemInfo[] = [];
  /** Have heroes changed since it was last filled? */
  private isOld = false;

  /** The main line-up, then the strongest; those as they came behind all others, in the order of the tables. */
  static sortHero(this: void, a: HeroItemInfo, b: HeroItemInfo): number {
    const [one, other] = [isUntouched(a), isUntouched(b)];
    if (one && other) return sortOf(a) - sortOf(b);
    // Untouched counts as 1, so an untouched a against a raised b gives 1 - 0 = 1 and a goes
    // behind. Two raised heroes give 0 and are left to sortFight.
    return Number(one) - Number(other) || HeroModel.sortFight(a, b);
  }

  override onAdded(): void {
    const { campCarRarTab, scroll, list } = this.ui;
    this.addEUIEvent(scroll, 'scroll', this.scrollerMove);
    this.addTouchList(list, this.itemChangeHandler);
    campCarRarTab.setIsTrialOptional();
    campCarRarTab.setClickCallBackFun(new CallFunc(this.refreshHeroListView, this), null, null, false);
    const changes = HeroModel.ins().on('HERO_ADD_CHANGE', 'HERO_DEL_BAKC', 'HERO_GRADE_CHANGE', 'HERO_PROP_CHANGE', 'HERO_DIS_SUC');
    const lineUp = FightModel.ins().on('EVENT_GET_ON_HERO');
    this.refreshOn(this.filterAgain, ...changes, ...lineUp, 'HeroModel.postLifeRune', 'HeroModel.postHeroBack');
  }

  refreshHeroListView(heroes: HeroItemInfo[]): void {
    this._data = heroes;
    EuiUtils.stopTo0(this.ui.scroll);
    // Must be set before the list is filled, because each card reads it when its data arrives.
    HeroModel.ins().isPlayItemZoom = true;
    this.filterHeroArr();
  }

  /** The screen is to be seen again: what happened meanwhile is shown now. */
  broughtBack(): void {
    if (this.isOld) this.filterAgain();
  }

  /** Behind another window nothing has to move. */
  private filterAgain() {
    // Without a window the view counts as hidden too, and stays marked as old.
    this.isOld = !windowOf(this)?.visible;
    if (!this.isOld) this.ui.campCarRarTab.callBackAgain();
  }

  private filterHeroArr() {
    const { list, noHero } = this.ui;
    // Sorts the array itself, so that a tapped row's index fits _data, which is handed on to the
    // hero window.
    this._data.sort(HeroListView.sortHero);
    EuiUtils.setListDelay(list, this._data, true);
    noHero.visible = !this._data.length;
    noHero.initBar(Lang.NO_HAVE_HERO);
  }

  private itemChangeHandler({ item, index }: RowTap<HeroItemInfo>) {
    HeroCtrl.ins().showFrameViewMaybeTrial(index, item, this._data);
  }

  private scrollerMove() {
    // Cards that get their data from scrolling appear at full size at once.
    HeroModel.ins().isPlayItemZoom = false;
  }
}

const sortOf = ({ HeroNo }: HeroItemInfo) => HeroConfigsHelper.getHeroDataCnf(HeroNo)?.Sort ?? 0;

function isUntouched({ Id, HeroNo, Rare, Grade }: HeroItemInfo): boolean {
  // A hero missing from the tables has no rarity to compare with and so counts as raised.
  return Grade === 1 && Rare === HeroConfigsHelper.getHeroDataCnf(HeroNo)?.Rare && !HeroModel.ins().heroIdList.includes(Id);
}
