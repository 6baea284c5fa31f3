/*
 * Builds the main screen around the city: the icon groups, the guardian's card with its pointing
 * finger, and the event entries at the lower edge. The window in front gives a mask, which sets
 * what is visible; the guardian and the entries then follow from the icons through iconsShown.
 * News from the models comes in through the listeners set up in open, and each handler refreshes
 * only the parts that it concerns. Other features are reached by name, so the screen also works
 * where one of them is not there.
 */
import type { Parts, Row } from '../../engine';
import { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { showWebPicture } from '../../framework/res/webPicture';
import { AppVars } from '../../framework/util/AppVars';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { BaseEuiView } from '../../framework/view/BaseEuiView';
import { viewCode } from '../../framework/view/ViewCode';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { call, feature } from '../../framework/event/features';
import { members } from '../../framework/event/names';
import { full } from '../../ui/kit/look';
import { ActivateHelper } from '../../gate/ActivateHelper';
import { ActivateModel } from '../../gate/ActivateModel';
import { Func } from '../../gate/Func';
import { ICON_NEWS } from './iconNews';

/** What a mask shows or hides. */
const ICONS = 2;
/**
 * These two bits hide when they are set, whereas ICONS shows when it is set. 11 therefore shows
 * both groups, and 11 + 16 = 27 takes away the lower one.
 */
const NO_BOTTOM = 16;
const NO_TOP = 32;
const USUAL = 11;
/** From the middle of the guardian's card to what the finger points at. */
const RING_X = -40;

const REBATE_NEWS = members('YYActsModel.postOffRebateUpdate', 'YYActsModel.postOffRebateTimeUpdate');

/**
 * Hidden until showWhere has asked whether the event runs.
 */
const entry = { is: 'EventEntry', visible: false } as const;

const skin = {
  uiIcons: { is: 'UiIcons', ...full },
  gpGuardian: { is: 'Group', left: 12, bottom: 160, width: 300, height: 96, visible: false, parts: { guardianCard: { is: 'GuardianCardView' } } },
  grpFixed: {
    is: 'Group', right: 8, bottom: 156, row: { gap: 6 }, parts: {
      btnOffRebate: { ...entry, helper: 'OffRebateHelper', window: 'OffRebateView', label: '返利', icon: 'icon/funcicons/welfare.png' },
      btnTwVip: { ...entry, helper: 'TwVipHelper', label: '贵宾', icon: 'icon/funcicons/vip.png' },
      btnOperateVip: {
        ...entry, helper: 'YYActsHelper', window: 'SuperVipView', label: '超级贵宾', icon: 'icon/funcicons/vip.png',
      },
      btnPreview: { is: 'IconButton', visible: false, label: '功能预告', icon: 'icon/funcicons/book.png' },
    },
  },
} satisfies Parts;

/** The icons around the city, and what else the main screen offers beside its bars. */
export class MainUIView extends BaseEuiView<typeof skin> {
  static override skin: object = skin;
  /** The last mask that it was given. */
  type = USUAL;
  /** A finger points at the guardian. */
  isShowGuide = false;
  /**
   * The ring and the dialog exist only while the finger points. Null means not made, which keeps
   * repeated calls of showGrua from stacking a second one.
   */
  private gurEff: BaseUIEntity | null = null;
  private gurDia: Row | null = null;

  constructor() {
    super();
    this.touchable = false;
    this.addToParent();
    this.onTotalYuanBaoUpdate();
  }

  override open(): void {
    const role = RoleModel.ins();
    const gate = ActivateModel.ins();
    const heard: [model: string, event: string, handler: () => void][] = [
      ['LimitActivateModel', 'LIMIT_ACTIVE_UPDATE', this.$onFuncUpdate],
      ['TaskModel', 'UPDATEICONS', this.tasksChanged],
      ['GuideModel', 'FINGERBATTLE', this.fingerFun],
      ['GuideModel', 'UFLISTEVENT', this.updateGuaGuide],
    ];
    // A feature that is not there is passed over, and nothing is heard from it.
    for (const [model, event, handler] of heard) feature(model)?.onEv(event, handler, this);
    role.onEv('EVENT_ATTR_UPDATE', this.checkIsGuild, this);
    // A window that opens or closes can change whether the guide wants the finger, so it is asked
    // each time.
    for (const change of ['open', 'close']) this.addEUIEvent(Vmgr, change, this.fingerFun);
    this.refreshOn(this.$onFuncUpdate, role.postGrade, gate.postNewOpenFunc);
    this.refreshOn(this.onlyUpdateIcons, gate.postUpdateIcon, ...ICON_NEWS, ...GameSceneModel.ins().on('SERVER_OPEN_DAY_SUC'));
    // The red points of the server and of new functions are heard by each icon itself.
    this.refreshOn(this.updateRP, 'HeroModel.postTotal');
    this.refreshOn(this.updateGuardian, 'GuardianModel.postUpgrade');
    this.refreshOn(this.updateGuaGuide, 'GuardianModel.postMainUI');
    this.refreshOn(this.onTotalYuanBaoUpdate, role.postTotalRealYuanBao);
    this.refreshOn(this.onOffRebateUpdate, ...REBATE_NEWS);
    this.refreshOn(this.showVipPicture, 'YYActsModel.postShowSvipIcon');
    // Opening starts from the usual mask, whatever mask was set before.
    this.setGroupVisable();
  }

  /** Shows what the mask of the window in front names. */
  setGroupVisable(mask = USUAL): void {
    this.setGroupVisable1(mask);
  }

  setGroupVisable1(mask = USUAL): void {
    // The visibility of the icons must be set first, because setGuaVisable and setPreviewVisible
    // work from iconsShown, which reads it back. With mask 27 the upper icons stay, but the
    // guardian and the entries go together with the lower group.
    const { uiIcons } = this.ui;
    this.type = mask;
    uiIcons.visible = !!(mask & ICONS);
    uiIcons.ui.groupBottomBtn.visible = !(mask & NO_BOTTOM);
    uiIcons.ui.groupTopBtn.visible = !(mask & NO_TOP);
    this.setGuaVisable(this.iconsShown);
    this.setPreviewVisible();
    BaseUIEntity.setChildDBVisible(this, uiIcons.visible);
  }

  /**
   * Used where a function may have opened, which can bring the guardian too; news about icons
   * alone takes onlyUpdateIcons.
   */
  updateIcons(): void {
    this.onlyUpdateIcons();
    this.checkGuardianOpen();
  }

  onlyUpdateIcons(): void {
    this.ui.uiIcons.updateIcons();
  }

  updateRP(): void {
    this.ui.uiIcons.updateRP();
  }

  /**
   * The preview is looked at as well, since its button goes once every function is open.
   */
  $onFuncUpdate(): void {
    this.updateIcons();
    this.setPreviewVisible();
  }

  funOpen(id: number, tell = false, special = true): boolean {
    return ActivateModel.ins().funcIsOpen(id, tell, special);
  }

  /** The player has come into a guild, or left it. */
  checkIsGuild({ id }: { id?: number }): void {
    // The event comes for other attributes too, and the icons are rebuilt only for this one.
    if (id === RoleAttr.ClubId) this.onlyUpdateIcons();
  }

  onFunPreview(): void {
    Vopen('PreviewView');
  }

  // The guardian

  checkGuardianOpen(): void {
    this.setGuaVisable(this.iconsShown);
  }

  updateGuardian(): void {
    this.setGuaVisable(this.iconsShown);
  }

  setGuaVisable(on: boolean): void {
    const { gpGuardian } = this.ui;
    // Without the guardian feature both levels are 0, and 0 < 0 keeps the card hidden. The same
    // comparison takes it away at the highest level.
    const { curLv = 0, maxLv = 0 } = feature('GuardianModel') ?? {};
    const shown = on && this.funOpen(Func.GUARDIAN) && curLv < maxLv;
    gpGuardian.visible = gpGuardian.inLayout = shown;
    const card = this.part<Row>('guardianCard');
    // The card gets its level only when that has changed, so switching masks does not set it
    // again.
    if (shown && card && card.data !== curLv) card.data = curLv;
  }

  updateGuardianTask(): void {
    const card = this.part<Row>('guardianCard');
    // No comparison with the old level here, because tasks can change while the level stays the
    // same.
    if (card && this.funOpen(Func.GUARDIAN)) card.data = feature('GuardianModel')?.curLv;
  }

  updateGuaGuide(): void {
    if (feature('BattleModel')?.isNextChapter) this.hideGrua();
    else this.fingerFun();
  }

  /** Points at the guardian while the guide wants it. */
  fingerFun(): void {
    // No group, or no guide at all, gives 0 and takes the finger away. If the guide wants it but
    // the guardian's data are not there yet, they are asked for and nothing is drawn; postMainUI
    // then leads back here through updateGuaGuide.
    const group: number = call('GuideCtrl.checkCommonConf2Guide', 'battleGuar', true) ?? 0;
    if (!group) this.hideGrua();
    else if (feature('GuardianModel')?.guardianData) this.showGrua(group);
    else call('GuardianCtrl.sentMainUIMsg');
  }

  showGrua(group: number): void {
    const { gpGuardian } = this.ui;
    // In the group of 300 by 96 the ring stands at x = 150 - 40 = 110 and y = 48.
    this.gurEff ??= createDB('guangquan', gpGuardian.width / 2 + RING_X, gpGuardian.height / 2, gpGuardian);
    // The dialog is looked up by name and may not be loaded yet. The ring then stands alone, and
    // the next call tries again.
    const Dialog = viewCode.find('GuideDialogPane1') as (new () => Row) | null;
    if (Dialog && !this.gurDia) {
      // The dialog takes its content from the first step of the group.
      const [first] = call('GuideConfigsHelp.getGroupCnf', group)?.Group ?? [];
      this.gurDia = gpGuardian.add(Object.assign(new Dialog(), { data: call('GuideConfigsHelp.getStepCnf', first) }));
    }
    this.isShowGuide = true;
  }

  hideGrua(): void {
    // May be called with nothing on show, as happens whenever the guide wants no finger.
    this.gurEff?.removeSelf();
    this.gurDia?.removeSelf();
    this.gurEff = this.gurDia = null;
    this.isShowGuide = false;
  }

  // The entries at the lower edge

  setPreviewVisible(): void {
    const { btnPreview, btnOperateVip, btnTwVip, uiIcons } = this.ui;
    const shown = this.iconsShown;
    // There is something to preview only while a function is still closed, and the button stays
    // away during a review.
    btnPreview.visible = shown && !ActivateHelper.checkAllOpen() && !CommonUtils.IsIosSmallAu && !AppVars.isAuditing;
    btnOperateVip.showWhere(shown);
    btnTwVip.showWhere(shown);
    // The club button goes with the upper group, unlike the entries, which follow the lower one.
    call('GameClubModel.refreshClubBtn', uiIcons.visible && uiIcons.ui.groupTopBtn.visible);
    this.onOffRebateUpdate();
  }

  onOffRebateUpdate(): void {
    this.ui.btnOffRebate.showWhere(this.iconsShown);
  }

  /** The host may have a picture of its own for it. */
  private showVipPicture() {
    // Nobody waits for the picture; the entry can be used meanwhile.
    void showWebPicture(this.ui.btnOperateVip.ui.icon, feature('YYActsModel')?.svipIconUrl);
  }

  /** Some events run only for those who have bought enough. */
  onTotalYuanBaoUpdate(): void {
    const { btnOperateVip, btnTwVip, btnOffRebate } = this.ui;
    // This comes first because showWhere stores whether an entry is allowed, and the delayed look
    // a second later uses that stored answer. Entries whose event does not run are not looked at
    // again.
    this.setPreviewVisible();
    for (const button of [btnOperateVip, btnTwVip, btnOffRebate]) button.delayCheckShow();
  }

  protected override addEvents(): void {
    // The event entries listen for their own taps, so only the preview is connected here.
    this.addTouchEvent(this.ui.btnPreview, this.onFunPreview);
  }

  /** Are the icons to be seen, the lower ones too? */
  private get iconsShown() {
    const { uiIcons } = this.ui;
    // The upper group does not count: mask 11 + 32 = 43 hides it, and this still says yes.
    return uiIcons.visible && uiIcons.ui.groupBottomBtn.visible;
  }

  private tasksChanged() {
    // Tasks concern the icons as well as the guardian's card, which onlyUpdateIcons leaves alone.
    this.onlyUpdateIcons();
    this.updateGuardianTask();
  }
}
