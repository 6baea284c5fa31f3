/*
 * Keeps the display around a battle in step with its FightView, and turns taps into calls on that
 * view, FightCtrl or FightModel. The buttons are wired once in initUI; init then fills the parts
 * anew for each battle, and tick reads clock, rage and soul fire again for each drawn frame.
 * Single events, such as a rage skill or an assist, come in through the on… methods. initUI has to
 * run before init, which places the buttons from the height stored there. Parts are looked up
 * through the parts getter, since a skin may lack them.
 */
import type { Fits, Group, Label, Picture, Touch, Visual } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { call, feature } from '../../../framework/event/features';
import { ActivateUtils } from '../../../framework/view/ActivateUtils';
import { BaseView } from '../../../framework/view/BaseView';
import { Vclose, Vopen } from '../../../framework/view/ViewMgr';
import { StringUtils } from '../../../framework/util/StringUtils';
import { Func } from '../../../gate/Func';
import { RoleAttr } from '../../../role/RoleAttr';
import { RoleModel } from '../../../role/RoleModel';
import { FightCtrl } from '../../flow/FightCtrl';
import { FightModel } from '../../flow/FightModel';
import type { Halo } from '../../flow/halo';
import type { BaseEntity } from '../../sim/entity/BaseEntity';
import type { EntityInfo } from '../../sim/entity/EntityInfo';
import { FightConst } from '../../sim/FightConst';
import { BATTLESTATE, FightType, isEndless } from '../../sim/fightTypes';
import { TestConfig } from '../../sim/TestConfig';
import type { FightView } from '../FightView';
import { FightAssistIcon } from './FightAssistIcon';
import { FightBuffListView } from './FightBuffListView';
import type { FightButton } from './FightButton';
import type { FightCardList } from './FightCardList';
import { FightElfIcon } from './FightElfIcon';
import type { FightHaloIcon } from './FightHaloIcon';
import type { FightMagicBar } from './FightMagicBar';
import type { FightSpiritComPlane } from './FightSpiritComPlane';
import type { FightUICharItem } from './FightUICharItem';
import { infosOf } from './infosOf';

/** What the skins of these windows can have. */
interface HudParts {
  labName: Label;
  /** The kind of battle. */
  labDes0: Label;
  lblTimer: Label;
  /**
   * The player's side; rightComponent is the other one.
   */
  leftComponent: FightHaloIcon;
  rightComponent: FightHaloIcon;
  gpElf: Group;
  comElfA: FightSpiritComPlane;
  comElfB: FightSpiritComPlane;
  gpMagic: Group;
  comMagicA: FightMagicBar;
  comMagicB: FightMagicBar;
  listChar: FightCardList;
  gpBtn: Group;
  btnPause: Visual;
  btnVeloticy: FightButton;
  btnAuto: FightButton;
  btnSkip: FightButton;
  btnBuff: Visual;
  btnBuff1: Visual;
  btnTips: Visual;
  btnChat: Visual;
  /** What lies over the field while the player pauses. */
  gpPause: Group;
  boxPause: Visual;
  labPause: Label;
  btnContinue: Visual;
  btnAgain: Visual;
  btnExit: Visual;
  fireDbGroup: Group;
  gpImgRes: Group;
}

const SKIP_GUIDE = 6001;
/** Without magic bars the buttons lie so much lower. */
const NO_MAGIC = 70;
const BUFF_BELOW_TIPS = 174;
const BUFF_ALONE = 122;
/** Degrees a millisecond that light runs around the buttons of a battle that goes by itself. */
const SPIN = 0.2;
export const RAGE_SOUND = 106;

/**
 * In test mode everything counts as open, whatever the player has reached.
 */
const isOpen = (func: number) => TestConfig.isTest || ActivateUtils.checkIsOpen(func);
const two = (value: number) => `${Math.floor(value)}`.padStart(2, '0');

/**
 * What lies around the field of a battle: names, clock, spirits, magic wares, the cards of the player's heroes, and the
 * buttons. Its skin may leave parts out. Each kind of battle hears here what its own shows.
 */
export class BaseFightUI<S extends Fits<S> = any> extends BaseView<S> {
  /** The heroes that have cards. */
  protected _collection: readonly EntityInfo[] = [];
  /**
   * The level last set through setTimeScale. The speed button works out the next one from it.
   */
  protected _timeScale = 1;
  /** Where the skin has the buttons. */
  protected _gpbtnY = 0;
  /**
   * While this is false, switching to auto leaves the cards untouched.
   */
  protected _isFightStart = false;
  /**
   * A clock of 0 or more never shows -1, so the first tick after init writes the label.
   */
  private seconds = -1;

  constructor(protected readonly _fightView: FightView) {
    super();
    this.percentWidth = this.percentHeight = 100;
  }

  /**
   * Typed as partial, so that the compiler asks for a check before a part is used. Where a "!"
   * stands instead, an earlier check or a visible group has to vouch for the part.
   */
  protected get parts(): Partial<HudParts> {
    return this.ui as unknown as Partial<HudParts>;
  }

  // The beginning

  /** Once, when the parts are there. */
  initUI(): void {
    const { parts } = this, { btnBuff, btnBuff1, btnTips, listChar, btnPause, leftComponent, rightComponent } = parts;
    for (const button of [btnBuff, btnBuff1]) {
      if (!button) continue;
      // Taken out of the layout too, so that a closed button leaves no gap.
      button.visible = button.inLayout = isOpen(Func.BATTLE_BUFFS);
      this.onTap(button, () => this._fightView._uiContainer.add(new FightBuffListView(this._fightView)));
    }
    if (btnTips) btnTips.visible = false;
    if (btnBuff) btnBuff.y = btnTips?.visible ? BUFF_BELOW_TIPS : BUFF_ALONE;
    this.onTap(btnPause, () => this.onBtnPause());
    this.onTap(parts.btnContinue, () => this.onBtnContinue());
    this.onTap(parts.btnAgain, () => this.onBtnAgain());
    this.onTap(parts.btnExit, () => this.onBtnExit());
    this.onTap(parts.btnVeloticy, () => this.onBtnVeloticy());
    this.onTap(parts.btnAuto, () => this.onBtnAuto());
    this.onTap(parts.btnSkip, () => this.onBtnSkip());
    this.onTap(parts.btnChat, () => Vopen('ChatView', 1));
    this.onTap(btnTips, ({ stageX, stageY }) => Vopen('ArrayTipsView', stageX, stageY));
    // Camps are asked for by side of the screen: true is the left, which is the player's own.
    this.onTap(leftComponent?.ui.camp, () => this.openCampDesView(true));
    this.onTap(rightComponent?.ui.camp, () => this.openCampDesView(false));
    if (listChar) listChar.fightType = this._fightView.getFightType();
    if (btnPause) btnPause.visible = false;
    // Kept as the base for init. Were NO_MAGIC added to the current y instead, the buttons would
    // sink by 70 with each battle without magic bars.
    this._gpbtnY = parts.gpBtn?.y ?? 0;
  }

  private onTap(part: Visual | undefined, handler: (touch: Touch) => void) {
    part?.on('tap', handler, this);
  }

  /** At the start of each battle of the view. */
  init(): void {
    const { _fightView: view, parts } = this;
    this._isFightStart = false;
    this.seconds = -1;
    // The heroes are gathered before the card list is shown, which gets this same array.
    this._collection = this.ownHeroes();
    parts.listChar?.show(this._collection);
    if (parts.gpPause) parts.gpPause.visible = false;
    this.setNameInfo();
    this.setTimeScale(view.getTimeScale(false));
    this.showAuto(view.isAuto());
    this.setHaloInfo();
    this.setElfInfo();
    const hasMagic = this.setMagicInfo();
    // With the buttons at 1000 in the skin, they lie at 1000 with magic bars and at 1070 without.
    if (parts.gpBtn) parts.gpBtn.y = this._gpbtnY + (hasMagic ? 0 : NO_MAGIC);
    this.checkBtnShipStatues();
  }

  /** By their places; an assist has a card where there is room. */
  private ownHeroes(): EntityInfo[] {
    const { entityMgr } = this._fightView.battle;
    const heroes = infosOf(entityMgr.getOneSide(false)).sort((a, b) => a._posId - b._posId);
    // Once the heroes alone reach FIELD_MAX_NUM, no assist is listed here. One that joins later is
    // still offered to the list by onAssist.
    return heroes.length < FightConst.FIELD_MAX_NUM ? [...heroes, ...infosOf(entityMgr.getAssistData(false))] : heroes;
  }

  protected setNameInfo(): void {
    const { labName, labDes0 } = this.parts;
    if (labName) labName.text = RoleModel.ins().getAttrValue<string>(RoleAttr.Name) || '';
    if (labDes0) labDes0.text = this.modeName();
  }

  /**
   * Falls back to the configured name where a campaign has no level to show or no chapter is
   * selected in the foreign land. A kind of battle without an entry gets an empty text.
   */
  private modeName(): string {
    const type = this._fightView.getFightType(), name = Conf.HeroArrayName[type]?.Name ?? '';
    if (type === FightType.CAMPAIGN) {
      const level = call('InformationModel.getCampaignData', call('BattleModel.currLevelId'));
      return level ? `${Lang.CHAPTERLEVEL}: ${level}` : name;
    }
    if (type !== FightType.FOREIGN_LAND) return name;
    const { selChap, selPass } = feature('ForeignModel')!;
    if (!selChap) return name;
    return Lang.CHAPTERLEVELCNT + StringUtils.format(Lang.JINGJIE_TB_SECTION_TITLE, selChap, selPass);
  }

  private setHaloInfo() {
    const { leftComponent, rightComponent } = this.parts, { battle, startRecord } = this._fightView;
    // No server has begun the show fight.
    const isTold = !battle.isRecordFight && this._fightView.getFightType() !== FightType.DEMO;
    // A told battle takes the ids from its start record; a recorded one and the show fight work
    // them out from the line-up. Where there is no id, 0 is passed.
    leftComponent?.setHalo((isTold ? startRecord.shold_no : this.haloOf(false).id) ?? 0);
    rightComponent?.setHalo((isTold ? startRecord.thold_no : this.haloOf(true).id) ?? 0);
  }

  /**
   * Worked out from the line-up at each call, not stored. False is the player's side, true the
   * other.
   */
  private haloOf(isB: boolean): Halo {
    return FightModel.ins().getHaloIdByList(this._fightView.battle.entityMgr.getOneSideCampList(isB));
  }

  private setElfInfo() {
    const { gpElf, comElfA, comElfB } = this.parts, { elfMgr } = this._fightView.battle;
    if (!comElfA || !comElfB) return;
    const { PetBattle, ShieldPet } = Conf.HeroArrayName[this._fightView.getFightType()] ?? {}, isHidden = !!(PetBattle || ShieldPet);
    if (gpElf) gpElf.visible = TestConfig.isTest || (!isHidden && isOpen(Func.SPIRITS));
    if (isHidden) return;
    comElfA.init(elfMgr, false);
    comElfB.init(elfMgr, true);
    this.updateElfInfo();
  }

  /** Answers whether there are any. */
  private setMagicInfo(): boolean {
    const { gpMagic, comMagicA, comMagicB } = this.parts, { magicMgr } = this._fightView.battle;
    if (!gpMagic || !comMagicA || !comMagicB) return false;
    const isPetBattle = !!Conf.HeroArrayName[this._fightView.getFightType()]?.PetBattle;
    // This visibility is also the switch for later: tick and onRunMagicSkill leave the bars alone
    // while the group is hidden.
    gpMagic.visible = TestConfig.isTest || (!isPetBattle && isOpen(Func.MAGIC_WARES));
    if (!gpMagic.visible) return false;
    comMagicA.init(magicMgr.getMagicInfo(false), magicMgr.getNeedRage(false));
    comMagicB.init(magicMgr.getMagicInfo(true), magicMgr.getNeedRage(true));
    this.updateMagicInfo();
    return true;
  }

  // A frame

  /** Once a drawn frame, with the milliseconds of the battle that it shows. */
  tick(ms: number): void {
    const { listChar, gpElf, comElfA, comElfB, gpMagic, comMagicA, comMagicB, btnAuto, btnVeloticy } = this.parts;
    const seconds = Math.floor(this._fightView.getRealTime() / 1000);
    // The label is written only when the whole second changes. At 61,900 and 61,100 ms it is 61
    // both times and nothing happens; at 60,950 it becomes 60 and the label turns to 01:00.
    if (seconds !== this.seconds) this.setTime(1000 * (this.seconds = seconds));
    if (listChar) {
      listChar.tick(ms);
      // Runs in each frame for as long as a card is full, not just once when it fills.
      for (let i = 0; i < listChar.all.length; i++) if (listChar.all[i]!.isFull) this.onRageFull(listChar.all[i]!);
    }
    if (gpElf?.visible) {
      this.updateElfInfo();
      comElfA!.tick(ms);
      comElfB!.tick(ms);
    }
    if (gpMagic?.visible) {
      this.updateMagicInfo();
      comMagicA!.tick(ms);
      comMagicB!.tick(ms);
    }
    // Light runs only in auto mode, and whatever is added below this line would stop with it. A
    // frame of 16 ms turns the two buttons 3.2 degrees in opposite directions.
    if (!btnAuto?.isLit) return;
    btnAuto.spin(SPIN * ms);
    btnVeloticy?.spin(-SPIN * ms);
  }

  /**
   * Uses both planes unchecked. setElfInfo leaves before this call when one is missing, but tick
   * goes by gpElf alone, so a skin with a visible gpElf needs both.
   */
  updateElfInfo(): void {
    const { comElfA, comElfB } = this.parts, { elfMgr } = this._fightView.battle;
    comElfA!.setSoulFire(elfMgr.getSoulFire(false));
    comElfB!.setSoulFire(elfMgr.getSoulFire(true));
    comElfA!.data = elfMgr.getElfInfo(false);
    comElfB!.data = elfMgr.getElfInfo(true);
  }

  updateMagicInfo(): void {
    const { comMagicA, comMagicB } = this.parts, { magicMgr } = this._fightView.battle;
    comMagicA!.setRage(magicMgr.getRage(false));
    comMagicB!.setRage(magicMgr.getRage(true));
  }

  /** Shows the time that is left: what the battle has where none is given. */
  setTime(ms = 0): void {
    // 65,000 ms are 65 seconds: 65 / 60 floors to 01 and 65 % 60 is 5, so it reads 01:05. A given
    // 0 counts as none and the battle is asked; in its last second that still reads 00:00.
    const { lblTimer } = this.parts, seconds = (ms || this._fightView.getRealTime()) / 1000;
    if (lblTimer) lblTimer.text = `${two(seconds / 60)}:${two(seconds % 60)}`;
  }

  /** The guide may show the player what a full card is for. */
  private onRageFull(card: FightUICharItem) {
    const guide = feature('GuideCtrl');
    if (!guide) return;
    const { _fightView: view } = this;
    if (guide.isGuiding) {
      guide.triggerHeroRageGuide(card.data._heroId, view.name, () => {
        this.onBtnPause();
        // onBtnPause has just shown the pause layer, which would lie over the card that the guide
        // wants tapped. The battle itself stays paused.
        this.parts.gpPause!.visible = false;
        const { gpCard } = card.ui, goOn = () => {
          // The handler takes itself off first, so later taps on the card do not resume the battle
          // again.
          gpCard.off('tap', goOn, this);
          this.onBtnContinue();
        };
        gpCard.on('tap', goOn, this);
      });
    }
    // Also reached after the guiding branch above. The tip is asked for only in the campaign, and
    // the configured time is multiplied by 1000 for the view.
    if (view.getFightType() === FightType.CAMPAIGN && guide.checkRageTip()) view.showRageGuide(1000 * Conf.guideComConf.rageTime);
  }

  // Speed, and who decides

  private onBtnVeloticy() {
    const { _fightView: view, _timeScale: level } = this, type = view.getFightType();
    if (!TestConfig.isTest && type !== FightType.DEMO && !ActivateUtils.checkIdAndTip(Func.BATTLE_SPEED)) return;
    // Endless battles go round 1, 2, 4 and back to 1, and the choice is not sent. Others switch
    // between 1 and 2, and the new level is sent together with the auto setting.
    if (isEndless(type)) {
      this.setTimeScale(level === 4 ? 1 : level * 2);
      return;
    }
    this.setTimeScale(level === 1 ? 2 : 1);
    FightCtrl.ins().requestFightSetting(this._timeScale, view.isAuto());
  }

  /**
   * Changes the remembered level, the label and the view together, so that the button shows the
   * speed at which the battle goes.
   */
  setTimeScale(level: number): void {
    const { btnVeloticy } = this.parts;
    this._timeScale = level;
    if (btnVeloticy) btnVeloticy.label = `x${level}`;
    this._fightView.setTimeScale(level);
  }

  private onBtnAuto() {
    const { _fightView: view, parts: { listChar } } = this, on = !view.isAuto();
    // The cards are touched while the view is still in manual mode; setAuto comes after.
    if (on && this._isFightStart) for (const card of listChar?.all ?? []) card.onTouch();
    this.setAuto(on);
    // The speed of endless battles is theirs alone.
    const speed = isEndless(view.getFightType()) ? FightModel.ins().fightTimeScale : this._timeScale;
    FightCtrl.ins().requestFightSetting(speed, on);
  }

  /**
   * Tells the view and then shows it. init calls showAuto alone, because there the setting comes
   * from the view.
   */
  setAuto(on: boolean): void {
    this._fightView.setAuto(on);
    this.showAuto(on);
  }

  protected showAuto(on: boolean) {
    const { btnAuto, btnVeloticy, fireDbGroup } = this.parts;
    if (btnAuto) {
      btnAuto.label = on ? Lang.FIGHT_AUTO : Lang.FIGHT_MANUAL;
      btnAuto.isLit = on;
    }
    if (btnVeloticy) btnVeloticy.isLit = on;
    if (fireDbGroup) fireDbGroup.visible = false;
  }

  // Pause

  onBtnPause(): void {
    const { gpPause } = this.parts;
    if (gpPause) gpPause.visible = true;
    // The view is paused before the pause hook runs, which has no body here and is left to the
    // windows of single kinds.
    this._fightView.pauseFight();
    this.pause();
  }

  onBtnContinue(): void {
    const { gpPause } = this.parts;
    if (gpPause) gpPause.visible = false;
    this._fightView.resumeFight();
    this.resume();
  }

  /** The battle is over, and nothing comes of it: the player may try again or leave. */
  showWayOut(): void {
    const { gpPause, btnContinue, boxPause, labPause } = this.parts;
    // The pause box serves as the way out, so all four parts are needed. A skin that lacks one
    // closes the battle at once, for the player would have nothing to tap.
    if (!gpPause || !btnContinue || !boxPause || !labPause) return Vclose(this._fightView, true);
    gpPause.visible = true;
    labPause.text = Lang.FIGHT_OVER;
    btnContinue.visible = btnContinue.inLayout = false;
    boxPause.height = 308;
  }

  protected onBtnAgain(): void {
    // Type and fid are read before the view is closed, so that nothing below depends on a closed
    // view. Without a fid no state is sent, but the fight is still restarted.
    const { _fightView: view } = this, type = view.getFightType(), { fid } = view.startRecord, fight = FightCtrl.ins();
    Vclose(view, true);
    if (fid) fight.sendBattleState(fid, BATTLESTATE.AGAIN);
    fight.restartFight(type);
  }

  protected onBtnExit(): void {
    Vclose(this._fightView, true);
  }

  // Skipping

  /** Whether battles of this type can be skipped, and what must be open for it. */
  protected getSkipData(): { HideBtn?: boolean; FuncNo?: number } {
    // A type without an entry counts as one that cannot be skipped, and its button stays hidden.
    return Conf.BattleSkipType[this._fightView.getFightType()] ?? { HideBtn: true };
  }

  protected checkBtnShipStatues(): void {
    const { btnSkip } = this.parts, type = this._fightView.getFightType();
    if (!btnSkip) return;
    // The rules below run from general to special, and a later one overrides this value, so their
    // order matters.
    btnSkip.visible = !this.getSkipData().HideBtn;
    btnSkip.greyed = !this.isCanSkipStyleBtn();
    const rank = type === FightType.ADVENTURE_ARENA && feature('CadvarenaModel')?.fightRank;
    if (rank) {
      const { HideSkipStart, HideSkipEnd } = Conf.CrossAdvArenaBaseData;
      // The ends of the range are hidden too: with 5 and 10, ranks 4 and 11 see the button, ranks
      // 5 and 10 do not. A rank of 0 or none leaves the setting from above.
      btnSkip.visible = rank < HideSkipStart || rank > HideSkipEnd;
    }
    // Only a plain false hides the button; no answer leaves it as it is.
    if (type === FightType.CAMPAIGN && call('GuideCtrl.checkExitBattleBtnVisible') === false) btnSkip.visible = false;
  }

  /**
   * Asks without tips, since it only decides how the button looks and whether the guide may point
   * at it. The tap itself goes through checkCanSkipFight.
   */
  protected isCanSkipStyleBtn(): boolean {
    return ActivateUtils.checkIsOpen(Func.SKIP_BATTLE) && this.isSkipBossFight();
  }

  /** Bosses of the campaign are skipped later than others. */
  protected isSkipBossFight(showTip = false): boolean {
    const isBoss = this._fightView.getFightType() === FightType.CAMPAIGN && call('BattleModel.isBoss') === true;
    // Other battles pass without the second check, so no tip about bosses can come up for them.
    return !isBoss || ActivateUtils.checkIdAndTip(Func.SKIP_BOSS, showTip);
  }

  protected checkCanSkipFight(): boolean {
    const { FuncNo } = this.getSkipData();
    // The checks stop at the first that fails, so the player is not given the tips of the later
    // ones as well.
    return (!FuncNo || ActivateUtils.checkIsOpen(FuncNo, true)) && this.isSkipBossFight(true)
      && ActivateUtils.checkIdAndTip(Func.SKIP_BATTLE);
  }

  onBtnSkip(): void {
    if (TestConfig.isTest || this.checkCanSkipFight()) this._fightView.skipFight();
  }

  /** The battle runs: the guide shows once that it can be skipped. */
  showSkipG(): void {
    const { _fightView: { isSeen }, parts: { btnSkip } } = this;
    if (!btnSkip?.visible || !isSeen || !this.isCanSkipStyleBtn()) return;
    // The key contains the player's Urs, which keeps the guide of one apart from that of another.
    call('GuideCtrl.showGuide', SKIP_GUIDE, `${RoleModel.ins().getAttrValue<string>(RoleAttr.Urs)}gskip`);
  }

  // Halos

  private openCampDesView(isLeft: boolean) {
    // The side is turned round here: haloOf asks whether it is the other team, which stands on the
    // right.
    const halo = this.haloOf(!isLeft), type = this._fightView.getFightType();
    if (type === FightType.DEMO) Vopen('ArraySystemListPalyPanel', halo);
    else Vopen('ArraySystemListPanel', 1, halo, true, undefined, type);
  }

  // What the battle tells

  onRunRageSkill({ info }: BaseEntity): void {
    const card = this.parts.listChar?.of(info._objectId);
    // A fighter without a card makes no rage sound here either.
    if (!card) return;
    this._fightView.sounds.playSoundById(RAGE_SOUND);
    card.onRunRageSkill();
  }

  onRelive({ info }: BaseEntity): void {
    this.parts.listChar?.of(info._objectId)?.onRelive();
  }

  /** An assist joins. Those of the player's side have cards. */
  onAssist({ info }: BaseEntity): void {
    // The card is added even when nobody looks at the battle, so that it is there on return. The
    // icon is only for a battle that is seen.
    if (!info._isMonster) this.parts.listChar?.join(info);
    if (this._fightView.isSeen) this.playAssistInIcon(info._isMonster, info);
  }

  playAssistInIcon(isB: boolean, assist: EntityInfo): void {
    this.add(new FightAssistIcon(isB, assist), 0);
  }

  onRunElfSkill({ info }: BaseEntity, isRun: boolean, skillId: number): void {
    const { comElfA, comElfB } = this.parts;
    // The plane hears both values of isRun; the icon below comes only when it is true.
    (info._isMonster ? comElfB : comElfA)?.onRunElfSkill(info._posId, isRun);
    if (isRun) this.add(new FightElfIcon(info, skillId), 0);
  }

  onRunMagicSkill({ info }: BaseEntity, isRun: boolean, _skillId: number): void {
    const { gpMagic, comMagicA, comMagicB } = this.parts;
    if (gpMagic?.visible) (info._isMonster ? comMagicB : comMagicA)?.onRunMagicSkill(isRun);
  }

  // How the teams of a battle of several came out

  refResImg(team: number, isWon: boolean): void {
    this.showResult(team, isWon ? 'sheng_ysz' : 'bai_ysz', isWon);
  }

  resetResImg(): void {
    // Teams count from 1, as the names of their images do. Numbers without an image are passed
    // over in showResult, and without gpImgRes the loop does not run.
    for (let team = 1; team <= (this.parts.gpImgRes?.count ?? 0); team++) this.showResult(team, 'huo', true);
  }

  private showResult(team: number, mark: string, isBright: boolean) {
    const image = this.part<Picture>(`imgResult${team}`), ground = this.part<Picture>(`imgResultBg${team}`);
    // img_zuduijingjichang_{sheng_ysz,bai_ysz,huo}_png
    if (image) image.source = `img_zuduijingjichang_${mark}_png`;
    if (ground) ground.source = isBright ? 'img_zuduijingjichang_shengdi_png' : 'img_zuduijingjichang_baidi_png';
  }

  // What single kinds of battles show

  onRunFight(): void {}
  onHPChange(_entity: BaseEntity, _hp: number, _shield: number): void {}
  onDamageChange(_total: number): void {}
  onEnemyDamage(_total: number): void {}
  addAwardBox(): void {}
  floatAwardBox(): void {}
  initGuildBossHead(_params?: unknown): void {}
  setGoddessSkillTime(): void {}
  goddessFullEff(): void {}
  initNextFight(): void {}
  setSkipVisible(_isVisible: boolean): void {}
  stopTime(): void {}
  /**
   * Called at the end of onBtnPause, as resume is at the end of onBtnContinue. A window with
   * movement of its own can override both.
   */
  pause(): void {}
  resume(): void {}
  stop(): void {}
  destroy(): void {}
}
