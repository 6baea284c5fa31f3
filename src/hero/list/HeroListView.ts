import { FightModel } from '../../battle/flow/FightModel';
import type { Group, Parts, RowTap } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CallFunc } from '../../framework/event/CallFunc';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { members } from '../../framework/event/names';
import { BaseEuiView } from '../../framework/view/BaseEuiView';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { HeroConfigsHelper } from '../../records/HeroConfigsHelper';
import { HeroCtrl } from '../HeroCtrl';
import { HeroModel } from '../HeroModel';

const skin = {
  self: { is: 'Self', percentWidth: 100 },
  scroll: {
    is: 'Scroller', left: 0, right: 0, top: 0, bottom: 78, scrollsX: false, parts: {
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
    return Number(one) - Number(other) || HeroModel.sortFight(a, b);
  }

  override onAdded(): void {
    const { campCarRarTab, scroll, list } = this.ui;
    const model = HeroModel.ins();
    for (const event of ['HERO_GRADE_CHANGE', 'HERO_PROP_CHANGE', 'HERO_DIS_SUC']) model.onEv(event, this.filterAgain, this);
    FightModel.ins().onEv('EVENT_GET_ON_HERO', this.filterAgain, this);
    for (const name of members('HeroModel.postLifeRune', 'HeroModel.postHeroBack')) this.observe(name, this.filterAgain);
    this.addEUIEvent(scroll, 'scroll', this.scrollerMove);
    this.addTouchList(list, this.itemChangeHandler);
    campCarRarTab.setIsTrialOptional();
    campCarRarTab.setClickCallBackFun(new CallFunc(this.refreshHeroListView, this), null, null, false);
    campCarRarTab.callBackAgain();
  }

  refreshHeroListView(heroes: HeroItemInfo[]): void {
    this._data = heroes;
    EuiUtils.stopTo0(this.ui.scroll);
    HeroModel.ins().isPlayItemZoom = true;
    this.filterHeroArr();
  }

  /** The screen is to be seen again: what happened meanwhile is shown now. */
  broughtBack(): void {
    if (this.isOld) this.filterAgain();
  }

  /** Behind another window nothing has to move. */
  private filterAgain() {
    this.isOld = !this.getScreen()?.visible;
    if (!this.isOld) this.ui.campCarRarTab.callBackAgain();
  }

  private getScreen(): Group | null {
    let at = this.parent;
    while (at && !(at instanceof BaseEuiView)) at = at.parent;
    return at;
  }

  private filterHeroArr() {
    const { list, noHero } = this.ui;
    this._data.sort(HeroListView.sortHero);
    EuiUtils.setListDelay(list, this._data, true);
    noHero.visible = !this._data.length;
    noHero.initBar(Lang.NO_HAVE_HERO);
  }

  private itemChangeHandler({ item, index }: RowTap<HeroItemInfo>) {
    HeroCtrl.ins().showFrameViewMaybeTrial(index, item, this._data);
  }

  private scrollerMove() {
    HeroModel.ins().isPlayItemZoom = false;
  }
}

const sortOf = ({ HeroNo }: HeroItemInfo) => HeroConfigsHelper.getHeroDataCnf(HeroNo)?.Sort ?? 0;

function isUntouched({ Id, HeroNo, Rare, Grade }: HeroItemInfo): boolean {
  return Grade === 1 && Rare === HeroConfigsHelper.getHeroDataCnf(HeroNo)?.Rare && !HeroModel.ins().heroIdList.includes(Id);
}
