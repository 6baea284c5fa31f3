import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { Func } from '../../main/gate/Func';
import { full } from '../../ui/kit/look';
import type { TabRow } from './ThemeActivityBaseModel';
import { ThemeActivityModel } from './ThemeActivityModel';
import { panelOf } from './ThemePanels';

const ThemeActivityViewSkin = {
  imgBg: { is: 'Picture', ...full, source: 'ui2/bg/sky_festival.jpg' },
  gpContent: { is: 'Group', ...full, top: 84, bottom: 112 },
  comTopView: { is: 'TopStrip', moneys: [0, 2] },
  bottom: { is: 'BottomStrip', height: 112 },
  tabs: { is: 'InkTabs', left: 124, right: 20, bottom: 24 },
  btnClose: { is: 'BackButton', left: 18, bottom: 12 },
  gpTopEff: { is: 'Group', ...full, touchable: false },
} satisfies Parts;

/** The theme event that runs: a tab for each of its activities. */
export class ThemeActivityView extends BaseWin<typeof ThemeActivityViewSkin> {
  static override skin: object = ThemeActivityViewSkin;
  static override readonly funcId: number = Func.THEME;
  /** The activities that it was opened for; all where none are named. */
  private only: readonly number[] | undefined;
  private shown: TabRow[] = [];
  private builtFor = '';

  getModel() {
    return ThemeActivityModel.ins();
  }

  /** On an activity; `isSingle` shows no other one, `tabNos` those alone. */
  override open(actType = 0, subType = 0, isSingle = false, tabNos?: readonly number[]): void {
    super.open();
    const model = this.getModel(), asked = actType ? model.getThemeActInfo(actType, subType) : undefined;
    this.only = isSingle && asked ? [asked.tab_no] : tabNos;
    this.addEUIEvent(this.ui.tabs, 'selected', ({ data }) => this.choose(data));
    this.builtFor = '';
    this.build(asked?.tab_no);
    this.refreshOn(this.build, ...model.on('THEMEACTIVITY_TABBTN_CHANGE', 'THEME_VIEW_CFG'));
  }

  /** The tabs, where they are not the same any more. */
  private build(wanted = this.shown[this.getTabPaneIndex()]?.tab_no) {
    const model = this.getModel(), { only, ui: { tabs, gpContent } } = this;
    const open = model.getThemetInfo().filter((row) => panelOf(row) && (!only?.length || only.includes(row.tab_no)));
    const rows = open.map(({ act_type, actsub_type }) => model.getThemeActivityViewByType(act_type, actsub_type));
    const isFor = JSON.stringify([model.getThemetId(), open, rows]);
    if (isFor === this.builtFor) return;
    this.builtFor = isFor;
    this.shown = open;
    this.removeAllTabPane();
    this.setTabParent(gpContent);
    for (const row of open) this.addTabPane(panelOf(row)!, row);
    tabs.rows.replaceAll(rows.map((row) => ({ title: row?.Name ?? '', ...(row?.RedTipsNo && { redNo: row.RedTipsNo }) })));
    tabs.visible = open.length > 1;
    if (open.length) this.choose(Math.max(0, open.findIndex(({ tab_no }) => tab_no === wanted)));
  }

  private choose(index: number) {
    const { tabs, comTopView } = this.ui, { act_type, actsub_type } = this.shown[index]!;
    tabs.selectedIndex = index;
    comTopView.title = this.getModel().getThemeActivityViewByType(act_type, actsub_type)?.Name ?? '';
    this.showTabView(index);
  }
}
