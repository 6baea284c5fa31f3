/*
 * Shows the notices held by `LoginModel`, one at a time, and stores the check box there as 1 or 0.
 * Opening fills the tabs and shows the first notice; choosing a tab shows another through the same
 * `show`.
 */
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { LoginModel } from '../enter/LoginModel';
import { NewServerNoticeSkin } from './NewServerNoticeSkin';

/** What the operators have to say before the game. */
export class NewServerNoticeView extends BaseWin<typeof NewServerNoticeSkin> {
  static override skin = NewServerNoticeSkin;
  private readonly login = LoginModel.ins();

  override initUI(): void {
    super.initUI();
    const { tabs, chkToday } = this.ui;
    this.addEUIEvent(tabs, 'selected', () => this.show(tabs.selectedIndex));
    this.addEUIEvent(chkToday, 'change', () => this.login.setNoticeSetting(chkToday.selected ? 1 : 0));
  }

  override addModelEvents(): void {
    const { tabs, chkToday, boxText } = this.ui;
    const { noticeList } = this.login;
    tabs.rows.replaceAll(noticeList.map(({ title = '' }) => title));
    // Has to be settled before `show`, which puts the title in the heading only when the tabs are
    // hidden.
    tabs.visible = noticeList.length > 1;
    boxText.top = tabs.visible ? 152 : 90;
    // Any setting other than 0 ticks the box.
    chkToday.selected = this.login.getNoticeSetting() !== 0;
    this.show(0);
  }

  private show(index: number) {
    // An empty list gives blank texts.
    const { title = '', content = '' } = this.login.noticeList[index] ?? {};
    this.ui.tabs.selectedIndex = index;
    // A single one has no tab that says its title.
    this.ui.labHead.text = this.ui.tabs.visible ? '' : title;
    this.ui.labText.runs = TextFlow(content);
  }
}
