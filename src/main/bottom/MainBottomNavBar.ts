/*
 * Keeps seven tabs and the main windows in step, in both directions. A tap changes navGroup,
 * onChange opens the window of that index, and the open event of Vmgr comes back through
 * onViewOpen, which chooses the tab of whatever is now in front. The order of TABS is the shared
 * key: the same index finds the button, its function and its window. While a battle holds the
 * lock, the tabs take no touches and showTip gives the reason instead. Red dots are worked out
 * anew from the models whenever one of them reports a change.
 */
import { BagModel } from '../../bag/BagModel';
import { RadioGroup, type Touch } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { Lang } from '../../framework/config/Lang';
import { delayFrame } from '../../framework/event/marks';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { BaseEuiView } from '../../framework/view/BaseEuiView';
import { liveView, type View, type ViewClass } from '../../framework/view/View';
import { viewHooks } from '../../framework/view/viewHooks';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { RedPointHelper, type RedTipsParams } from '../../role/RedPointHelper';
import { RedPointModel } from '../../role/RedPointModel';
import { ServerRed } from '../../role/ServerRed';
import { RoleModel } from '../../role/RoleModel';
import { call, feature } from '../../framework/event/features';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { ActivateModel } from '../../gate/ActivateModel';
import { Lock, type LockState } from './lock';
import { MainBottomNavBarSkin } from './MainBottomNavBarSkin';
import { Func } from '../../gate/Func';
import type { NavButton } from './NavButton';

export { Lock };

/** The tabs in their order: the button, its function, and the window that it opens. */
const TABS = [
  ['btnAirShip', Func.CITY, 'AirShipView'],
  ['btnHero', 0, 'HeroView'],
  ['btnBag', 0, 'BagView'],
  ['btnCampaign', 0, 'BattleView'],
  ['btnExperience', Func.TRIALS, 'ProvingWidget'],
  ['btnAdVebture', Func.CONTESTS, 'ArenaView'],
  ['btnGuild', Func.GUILD, 'GuildView'],
] as const;
/**
 * Index of btnCampaign in TABS; it has to move along when the order changes.
 */
const CAMPAIGN = 3;
/**
 * Index of btnAdVebture in TABS, under the same condition.
 */
const ARENA = 5;
/** Windows that belong to the tab of another one. */
const BELONGS: Readonly<Record<string, string>> = {
  CharpterFightView: 'BattleView', GuildHallView: 'GuildView', GuildListView: 'GuildView',
};
/**
 * Compared with the class name of the fight at run time, so renaming one of these classes changes
 * the text that showTip picks.
 */
const SPARRING = ['FriendBattleView', 'ChatPKFightView'];
/**
 * The openLevel of the main windows. Windows of another level leave no tab chosen.
 */
const HOST = 1;

const ARENA_SYSTEMS = [19200, 21200, 23600, 26800, 28300, 28400, 33500, 33600];
const CONTEST_SYSTEMS = [19300, 22400];
const GUILD_SYSTEM = 10600;
const GUILD_REDS = [21901, 21902];
/** The red points of features that the tabs lead to. */
const TOTALS = [
  'HeroModel.postTotal', 'BagModel.postTotal', 'HeroIllustrationModel.postTotal', 'FavorModel.postTotal', 'MapAdventureModel.postTotal',
  'ArenaModel.postTotal', 'AssistFightModel.postTotal', 'GameGirdModel.postTotal',
];
/** So many of this item are worth a look at the guild. */
const GUILD_ITEM = { no: 197001, count: 10 };

/** The seven main windows of the game. */
export class MainBottomNavBar extends BaseEuiView<typeof MainBottomNavBarSkin> {
  static override skin: object = MainBottomNavBarSkin;
  override enabledVisibleDB = false;
  readonly navGroup = new RadioGroup<number>();
  private _touchType: LockState = Lock.FREE;
  private fightView: View | null = null;
  private readonly VIEW_CONFs: readonly string[];
  /**
   * Put together once, when the bar is made. A feature that is absent then adds no numbers, and
   * the fixed ones still count.
   */
  private readonly redObj: RedTipsParams = {
    redNo: [...(feature('FateTempleHelper')?.TempleRedNos ?? []), 20003, 11602],
    sysRedNo: [19100, 20000, 12000, 20200, 22100, 20800, 32800],
    newFunNo: [1031, 1108, 1218, ...(feature('RealmConfigHelper')?.realmFuncId ?? [])],
  };
  private campaignDB1: BaseUIEntity | null = null;
  private campaignDB2: BaseUIEntity | null = null;
  /** Behind other windows the rays of the campaign would lie across their buttons. */
  private isCity = true;

  constructor() {
    super();
    this.touchable = false;
    // Same length and order as TABS; only the arena entry can differ, so code that looks for a
    // window must search here and not in TABS.
    this.VIEW_CONFs = TABS.map(([, , view], i) => (i === ARENA && CommonUtils.IsIosSmallAu ? 'ArenaSimpleView' : view));
    this.addToParent();
    this.initUI();
  }

  override initUI(): void {
    super.initUI();
    const { campaignEffect, grpBar } = this.ui;
    this.campaignDB1 = createDB({ dbName: 'Zhucengzhanyitubiao', aniName: 'effect' }, 49, 53, campaignEffect);
    this.campaignDB2 = createDB({ dbName: 'Zhucengzhanyitubiaozhuangji', loopTime: -2 }, 49, 61, campaignEffect);
    // Hidden until charge shows it, because showRays keeps the rays dark while it is visible.
    this.campaignDB2.visible = false;
    this.campaignDB2.onLoop(() => this.rest());
    // The value is what showLock checks later; the index is what navGroup hands to onChange.
    TABS.forEach(([, func], i) => {
      const button = this.buttonAt(i);
      button.value = func;
      this.navGroup.add(button, i);
    });
    this.navGroup.on('change', this.onChange, this);
    Vmgr.on('open', this.onViewOpen, this);
    // The group around the tabs takes touches itself, so a tap still arrives here when the tabs
    // are locked. When they are free, showTip finds no case and does nothing.
    grpBar.on('tap', this.showTip, this, { early: true });
  }

  override open(): void {
    const gate = ActivateModel.ins();
    const red = RedPointModel.ins();
    this.refreshOn(this.updateBtnActivatedState, RoleModel.ins().postGrade, gate.postUpdateIcon, gate.postNewOpenFunc);
    this.refreshOn(this.updateRedPoint, red.postServerRPUpdate, red.postNewFuncRPUpdate, ...TOTALS);
    // An item gained or spent can only matter to the guild tab through its count, so this skips
    // the full update.
    this.refreshOn(this.updateBtnGuildRed, BagModel.ins().postUpdateItem);
  }

  /** Locks the tabs for a battle, or frees them. */
  touchType(state: LockState, fight: View | null = null): void {
    this._touchType = state;
    // A fight is kept only together with a lock, so a freed bar holds no reference to an old
    // battle.
    this.fightView = state === Lock.FREE ? null : fight;
    this.ui.grpTabs.childrenTouchable = state === Lock.FREE;
  }

  /** Says why the tabs are locked. */
  showTip(_touch?: Touch): void {
    if (this._touchType === Lock.STORY) viewHooks.toast(Lang.DRARMTIP);
    if (this._touchType === Lock.ADVENTURE) viewHooks.toast(Lang.ADVENTURETIP);
    const { fightView: fight } = this;
    // Leaving is offered only while this very fight is still the live view of its class. One that
    // has closed or been replaced gives no dialogue.
    if (this._touchType !== Lock.REPLAY || !fight || liveView(fight.constructor as ViewClass) !== fight) return;
    const text = SPARRING.includes(fight.constructor.name) ? Lang.REPLAYTIP1 : Lang.REPLAYTIP2;
    ConfirmWin.showTips(text, () => {
      // Confirming closes the fight, but the lock stays until touchType is called with FREE.
      Vclose(fight);
      this.fightView = null;
    });
  }

  /** As a tap on that tab. */
  onVirtualTouch(index: number): void {
    if (this._touchType !== Lock.FREE) {
      this.showTip();
      return;
    }
    // The index is set first because onChange takes no argument and reads it from the group.
    this.navGroup.value = index;
    this.onChange();
  }

  /** Goes where the chosen tab leads. */
  @delayFrame(2)
  onChange(): void {
    // Read when the delayed body runs. If a window without a tab has come to the front meanwhile,
    // the value is undefined and nothing opens.
    const index = this.navGroup.value;
    if (index === undefined) return;
    if (index === CAMPAIGN) {
      // Without one, the battle in front stays until the campaign is there.
      if (call('FightCtrl.getFightViewByType', 1)) call('FightModel.cutOutFight');
      // When a running campaign fight could be brought back, that is the whole answer and
      // BattleView is not opened.
      if (call('FightCtrl.returnFightView', 1)) return;
      this.charge();
    }
    // The earlier battle is cut only after the new window is there. On failure the tab is set back
    // to the window on top, since the tap has already moved the choice.
    void Vmgr.openNamed(this.VIEW_CONFs[index]!).then((view) => {
      if (view) call('FightModel.cutOutFight');
      // It did not open: the player is still where he was, and so is his battle.
      else this.onViewOpen({ data: Vmgr.getTop() });
    });
  }

  /** The tab of the window in front is the chosen one. */
  onViewOpen({ data }: { data?: ViewClass }): void {
    // GuildListView, for example, becomes GuildView through BELONGS and so chooses index 6. A
    // window that is in neither list gives -1, and the group is left without a choice.
    const name = data?.name ?? '';
    call('YYActsModel.refreshContactBtn', name === 'AirShipView');
    const index = data?.openLevel === HOST ? this.VIEW_CONFs.indexOf(BELONGS[name] ?? name) : -1;
    this.navGroup.value = index < 0 ? undefined : index;
    // Windows of other levels do not touch this, so a dialogue over the city leaves the rays as
    // they were.
    if (data?.openLevel === HOST) this.isCity = name === 'AirShipView';
    this.showRays();
  }

  /** Tabs whose function is not open are locked. */
  @delayFrame(3)
  updateBtnActivatedState(): void {
    // The locks come first: showRedPoint reads enabled, which showLock sets, so the other order
    // would judge the dots by the old state.
    TABS.forEach((_, i) => this.buttonAt(i).showLock());
    this.updateRedPoint();
  }

  containsView(view: ViewClass): boolean {
    // True for the windows of the seven tabs and the guild's side windows, but not for
    // CharpterFightView, although it belongs to the campaign tab.
    return this.VIEW_CONFs.includes(view.name) || BELONGS[view.name] === 'GuildView';
  }

  /** The name of the button that leads to a window; empty when none does. */
  getButtonNameByViewName(view: string): string {
    return this.getButtonNameByIndex(this.VIEW_CONFs.indexOf(view));
  }

  getButtonNameByIndex(index: number): string {
    // An index outside the list, such as -1 from a failed search, gives an empty string.
    return TABS[index]?.[0] ?? '';
  }

  // Red points

  updateRedPoint(): void {
    const red = RedPointModel.ins();
    const { btnHero, btnBag, btnExperience, btnAdVebture } = this.ui;
    // A feature that is not there counts as having nothing waiting.
    const total = (...models: string[]) => models.some((model) => feature(model)?.getRedPoint());
    btnHero.showRedPoint(
      red.getServerRP(ServerRed.FASHION_BOOK) || total('AssistFightModel', 'HeroModel', 'HeroIllustrationModel', 'FavorModel', 'GameGirdModel'),
    );
    btnBag.showRedPoint(BagModel.ins().getRedPoint());
    btnExperience.showRedPoint(RedPointHelper.checkRedTipsNoParams(this.redObj) || total('MapAdventureModel'));
    // The arena systems count at once, whereas the contest systems light the tab only if the
    // championship function is open.
    btnAdVebture.showRedPoint(
      ARENA_SYSTEMS.some((system) => red.getSysRP(system)) || total('ArenaModel') ||
        (CONTEST_SYSTEMS.some((system) => red.getSysRP(system)) && ActivateUtils.checkIsOpen(Func.CHAMPIONSHIP, false, false)),
    );
    this.updateBtnGuildRed();
  }

  updateBtnGuildRed(): void {
    const red = RedPointModel.ins();
    // Ten of the item light the tab even if no guild system calls; nine do not.
    const isRich = BagModel.ins().getGoodsNumByNo(GUILD_ITEM.no) >= GUILD_ITEM.count;
    this.ui.btnGuild.showRedPoint(red.getSysRP(GUILD_SYSTEM) || red.checkArrRP(GUILD_REDS) || isRich);
  }

  override close(): void {
    super.close();
    // Vmgr is shared by all windows, so a listener left on it would go on calling a closed bar.
    Vmgr.off('open', this.onViewOpen, this);
    this.ties.release();
  }

  private buttonAt(index: number): NavButton {
    // Works only as long as the names in TABS are also the part names in the skin.
    return this.part<NavButton>(TABS[index]![0])!;
  }

  /** The swords meet once; then they shine on. */
  private charge() {
    const { campaignDB2: strike } = this;
    if (!strike) return;
    // Must be visible before showRays runs, as that is how the rays learn to give way.
    strike.visible = true;
    this.showRays();
    strike.play('effect', 1);
  }

  private rest() {
    // Runs when the strike has finished a loop. It is hidden first so that showRays can let the
    // rays return.
    if (this.campaignDB2) this.campaignDB2.visible = false;
    this.showRays();
    this.campaignDB1?.play('effect');
  }

  private showRays() {
    // Every change of isCity or of the strike has to be followed by a call of this, since nothing
    // watches them.
    if (this.campaignDB1) this.campaignDB1.visible = this.isCity && !this.campaignDB2?.visible;
  }
}
