import type { Parts } from '../../engine';
import { feature } from '../../framework/event/features';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { full } from '../../ui/kit/look';
import { HeroModel } from '../HeroModel';
import { HeroRareModel } from '../rare/HeroRareModel';
import { BAR } from '../state/gradeSkin';
import { ImmortalHelper } from './ImmortalHelper';
import type { ImmortalTab } from './ImmortalPanelTab';
import { ImmortalModel } from './ImmortalModel';
import { HALF_IMMORTAL } from './ranks';
import { STRIP } from './strip';

const skin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  grpPane: { is: 'Group', left: 0, right: 0, top: 0, bottom: BAR + STRIP },
  grpTabs: {
    is: 'Group', left: 0, right: 0, bottom: BAR, height: STRIP, parts: {
      back: { is: 'Plate', ...full, colour: 0x1b2047, touchable: true },
      tabs: { is: 'InkTabs', left: 10, right: 10, midY: 0, rowClass: 'ImmortalPanelTab' },
    },
  },
} satisfies Parts;

/** The star ranks come first; there the hero himself is seen. */
const tabs: readonly ImmortalTab[] = [
  { pane: 'ImmortalBlackTab', title: '升阶', isRed: ({ Id }) => !!HeroRareModel.ins().rpHeroTabUpRare[Id] },
  {
    pane: 'ImmorTalTaskView', title: '飞升',
    isRed: (hero) => ImmortalHelper.checkCanUpImm(hero) || ImmortalHelper.checkHadFinish(hero) || ImmortalHelper.checkCanUpHalfImm(hero),
  },
  { pane: 'ImmorTalActRuneView', title: '天道', needs: 'ImmRuneNo', isRed: (hero) => ImmortalHelper.CheckWenIsCanUp(hero) },
  { pane: 'GodStarTabPanView', title: '星图', needs: 'GodStarNo', star: true },
  { pane: 'ImmortalResetTapView', title: '重置', needs: 'ImmRuneNo' },
];

/** What a god can still become: the pages beside that of his star ranks. */
export class Immotal extends BaseTabPane<typeof skin> {
  static override skin: object = skin;
  private shown = 0;

  /** The page that was shown last; 0 is that of the star ranks. */
  get lastTabIndex(): number {
    return HeroRareModel.ins().selIdx;
  }

  override onAdded(): void {
    this.setTabParent(this.ui.grpPane);
    for (const { pane } of tabs) this.addTabPane(pane, undefined, 100);
    this.addEUIEvent(this.ui.tabs, 'selected', this.choose);
    this.observe(HeroRareModel.ins().postGodTabChange, this.follow);
    this.observe(HeroRareModel.ins().postHeroRareChange, this.showTabs);
    this.observe(ImmortalModel.ins().postHeroUpImmortalBack, this.showTabs);
    this.showTabs();
    this.showPage(this.there.includes(tabs[this.lastTabIndex]!) ? this.lastTabIndex : 0);
  }

  /** Those that the hero has come far enough for. */
  private get there(): ImmortalTab[] {
    const { Rare = 0, config } = HeroModel.ins().currentHeroInfo ?? {};
    return tabs.filter(({ needs }) => !needs || (Rare >= HALF_IMMORTAL && !!config?.[needs]));
  }

  private showTabs() {
    const { rows } = this.ui.tabs, { there } = this;
    if (rows.length !== there.length) rows.replaceAll(there);
    this.ui.tabs.selectedIndex = Math.max(0, there.indexOf(tabs[this.lastTabIndex]!));
  }

  private choose() {
    const index = tabs.indexOf(this.there[this.ui.tabs.selectedIndex]!);
    if (index >= 0 && index !== this.lastTabIndex) this.showPage(index);
  }

  /** Others can ask for a page, too. */
  private follow(index: number) {
    if (index === this.shown) return;
    this.showPage(index);
    if (tabs[index]?.star) feature('GodStarModel')?.dispatch('xingtu_event');
  }

  private showPage(index: number) {
    this.shown = index;
    HeroRareModel.ins().postGodTabChange(index);
    this.ui.tabs.selectedIndex = Math.max(0, this.there.indexOf(tabs[index]!));
    this.showTabView(index);
  }
}
