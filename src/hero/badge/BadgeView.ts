/*
 * Runs the badge window: four panes under one tab bar, with the total score of the badges above
 * them. The tab bar, the panes and the BadgeTab values share one index, and open and taps on the
 * bar both go through showTabView, which also decides what is visible around the pane. Replies to
 * waking, levelling and starring lead to onAttrUpdate, which floats the change in power. It
 * measures from the static power, so setPower has to run before the change.
 */
import { Lang } from '../../framework/config/Lang';
import { call } from '../../framework/event/features';
import { delayFrame } from '../../framework/event/marks';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { FightNumChangeCom } from '../../ui/power/FightNumChangeCom';
import { Toast } from '../../ui/toast/Toast';
import { BadgeCtrl } from './BadgeCtrl';
import { BadgeDebrisView } from './BadgeDebrisView';
import { BadgeItemListView } from './BadgeItemListView';
import { BadgeMapView } from './BadgeMapView';
import { BadgeTab, type BadgeTabEntry } from './BadgeTabItem';
import { BadgeViewSkin } from './BadgeViewSkin';
import { BadgeWSView } from './BadgeWSView';

const RULE = 280;
const ORDER = 4;
/** Where the power floats up. */
const POWER_Y = 248;

const icon = (name: string) => `icon/funcicons/${name}.png`;
/**
 * The order must match the BadgeTab values and the order of the panes in initUI, because a row's
 * index is used directly as the tab's number.
 */
const tabs: readonly BadgeTabEntry[] = [
  { tabType: BadgeTab.BADGES, title: '妖 灵', icon: icon('medal') },
  { tabType: BadgeTab.DEBRIS, title: '碎 片', icon: icon('puzzle') },
  { tabType: BadgeTab.ATLAS, title: '图 鉴', icon: icon('book') },
  { tabType: BadgeTab.WORKSHOP, title: '铸 造', icon: icon('forge') },
];

/**
 * This is the player's whole power, which floats up after a change; the label in the window shows
 * the score of the badges alone.
 */
const powerNow = () => RoleModel.ins().getAttrValue(RoleAttr.CamAttackScore);

/** The house of the badges: the player's own ones, their fragments, all that there are, and where fragments are cast. */
export class BadgeView extends BaseWin<typeof BadgeViewSkin> {
  static override skin: object = BadgeViewSkin;
  static override readonly funcId = Func.BADGE;
  /** The player's power before the last change of a badge. */
  static power = 0;

  /**
   * To be called before a badge changes. Nothing here moves the value on afterwards, so without a
   * fresh call the next difference would also contain older gains.
   */
  static setPower(): void {
    BadgeView.power = powerNow();
  }

  override initUI(): void {
    super.initUI();
    const { tabView, tabBtn, cmnTop, gpClick, detailBtn, orderBtn } = this.ui, ctrl = BadgeCtrl.ins();
    // The help button sits inside the top strip, so it is handed to the base class before the rule
    // is set on it.
    this.btnHelp = cmnTop.ui.btnHelp;
    this.setBtnHelp(RULE);
    this.setTabParent(tabView);
    // Panes are added in tab order: badges, fragments, atlas, workshop.
    for (const pane of [BadgeItemListView, BadgeDebrisView, BadgeMapView, BadgeWSView]) this.addTabPane(pane, undefined, 100);
    tabBtn.rows.replaceAll([...tabs]);
    this.addTouchList(tabBtn, ({ index }) => this.showTabView(index));
    for (const way of [gpClick, detailBtn]) this.addTouchEvent(way, () => Vopen('BadgeAllAttrView'));
    this.addTouchEvent(orderBtn, () => Vopen('RewardOrderView', ORDER));
    // The three replies share one handler, as each of them can change the player's power.
    for (const change of [ctrl.activityBack, ctrl.lvBack, ctrl.starUpBack]) this.observe(change, this.onAttrUpdate);
    this.refreshOn(this.showScore, ...RoleModel.ins().on('EVENT_ATTR_UPDATE'));
  }

  /** Without a tab it shows the one that is chosen. */
  override open(tab = this.ui.tabBtn.selectedIndex): void {
    super.open();
    this.showTabView(tab);
  }

  override showTabView(index: number): void {
    const { tabBtn, cmnTop, grpScore, grpOd } = this.ui, isWorkshop = index === BadgeTab.WORKSHOP;
    // Calls from open don't come from a tap on the bar, so the marked tab is set here too.
    tabBtn.selectedIndex = index;
    super.showTabView(index);
    cmnTop.setTitScoure('img_bowuzhi_daxiaobiaoti_png');
    grpScore.visible = !isWorkshop;
    // Compared with true, so that any other result of the call, such as undefined, keeps the
    // button hidden. On the workshop tab the call isn't made at all.
    grpOd.visible = !isWorkshop && call('YYActsHelper.isShowEnterCtrl') === true;
    this.showScore();
  }

  override onHelpTouch(): void {
    // The workshop explains itself by its chances; the other tabs show the rule set in initUI.
    if (this.isShowTab(BadgeTab.WORKSHOP)) Vopen('BadgeWSDetailWin');
    else super.onHelpTouch();
  }

  override close(): void {
    super.close();
    Toast.closeMarquee();
  }

  /**
   * Runs with a delay of three frames, so the new power is read then and not at the moment of the
   * reply.
   */
  @delayFrame(3)
  onAttrUpdate(): void {
    FightNumChangeCom.isShowNumChange(BadgeView.power, powerNow(), POWER_Y);
  }

  private showScore() {
    this.ui.powerLab.text = `${Lang.TOTAL_SCORE}${RoleModel.ins().getAttrValue(RoleAttr.BadgeAppreisal)}`;
  }
}
