import { BaseWin } from '../../framework/view/BaseWin';
import { Func } from '../../gate/Func';
import type { Tab } from '../../ui/kit/Tab';
import { HeroHolyChaPane } from './HeroHolyChaPane';
import { HeroHolyComPane } from './HeroHolyComPane';
import { HeroHolyRefinePane } from './HeroHolyRefinePane';
import { HeroHolyStarPane } from './HeroHolyStarPane';
import { HolyHallPane } from './HolyHallPane';
import { HolyTempleModel } from './HolyTempleModel';
import { HolyTempleSkin } from './HolyTempleSkin';
import { HoTemCnf, type HolyWork } from './HoTemCnf';

const HALL = 0;
/** Behind the hall in the order of `HolyWork`. */
const tabs = [
  { title: '神兵', icon: 'icon/funcicons/city.png', helpId: 0 },
  { title: '升星', icon: 'icon/funcicons/medal.png', helpId: 139 },
  { title: '改造', icon: 'icon/funcicons/forge.png', helpId: 140 },
  { title: '精炼', icon: 'icon/funcicons/lantern.png', helpId: 141 },
];

/** The temple: a hall with all holy weapons, and a page for each way to make one better. */
export class HolyTempleView extends BaseWin<typeof HolyTempleSkin> {
  static override skin: object = HolyTempleSkin;
  static override readonly funcId = Func.HOLY_TEMPLE;
  /** The place of the weapon that the pages show. */
  curHolyTempleIndex = 0;

  override initUI(): void {
    super.initUI();
    const { grpPanel, tabs: list } = this.ui;
    this.setTabParent(grpPanel);
    for (const pane of [HolyHallPane, HeroHolyStarPane, HeroHolyChaPane, HeroHolyRefinePane]) this.addTabPane(pane, undefined, 100);
    list.rows.replaceAll(tabs);
    this.addEUIEvent(list, 'selected', () => this.turn(list.selectedIndex));
    this.refreshOn(this.showReds, HolyTempleModel.ins().postTempTab, HolyTempleModel.ins().setCurrent);
  }

  /** With a page and the number of a weapon, or without both for the hall. */
  override open(tab: number = HALL, itemNo?: number): void {
    super.open();
    const model = HolyTempleModel.ins();
    const { all } = HoTemCnf;
    model.current = itemNo ?? (model.current || (all.find((no) => HoTemCnf.armOf(no).Id) ?? all[0]!));
    this.curHolyTempleIndex = all.indexOf(model.current);
    this.ui.tabs.selectedIndex = tab;
    this.turn(tab);
    this.showReds();
  }

  private turn(tab: number) {
    this.showTabView(tab);
    this.ui.comTopView.setHelpId(tabs[tab]!.helpId);
  }

  /** The page that is shown; none in the hall. */
  getHeroHolyComPane(): HeroHolyComPane | undefined {
    const pane = this.getCurPanel();
    return pane instanceof HeroHolyComPane ? pane : undefined;
  }

  /** The pages call for the weapon that they show. */
  private showReds() {
    const { current } = HolyTempleModel.ins();
    for (let i = HALL + 1; i < tabs.length; i++) {
      const tab = this.ui.tabs.rowAt(i) as Tab | null;
      if (tab) tab.red = HoTemCnf.red(current, i as HolyWork);
    }
  }
}
