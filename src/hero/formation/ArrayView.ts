/*
 * Runs the screen on which a team is set before a battle or kept as an arena defence. `open`
 * stores the display first and then builds map, team, spirits, wares and title from it. Pressing
 * the fight button leads through several gates: pending skeletons, an empty team, expired trials
 * and a missing assist; after them `dealFight` sends the line-up. `_loadList` and `_loadCount` tie
 * the figures to that button: `making` fills them, `onLoadDBEnd` empties the list, and the last
 * arrival presses the button again if the download view is open.
 */
import type { battle } from '../../../build/types/messages';
import { DEFENCE, FightType } from '../../battle/sim/fightTypes';
import { Label, type RowTap } from '../../engine';
import { DBFactory } from '../../framework/anim/DBFactory';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { call, feature } from '../../framework/event/features';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { genv } from '../../framework/res/genv';
import { isResCached } from '../../framework/res/versionInfo';
import { RES_DIR_DB_ENTITY, RES_DIR_DB_UI } from '../../framework/util/resDirs';
import { StringUtils } from '../../framework/util/StringUtils';
import { Vclose, Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { AssistFightModel } from '../AssistFightModel';
import { HeroModel } from '../HeroModel';
import { HeroTrialModel } from '../HeroTrialModel';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { Toast } from '../../ui/toast/Toast';
import { curtain } from '../../battle/flow/curtain';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightModel } from '../../battle/flow/FightModel';
import { ArrayBubble } from './ArrayBubble';
import type { ArrayDisplay } from './ArrayDisplay';
import type { FigureOptions } from './ArrayEntity';
import type { ArrayArgs } from './ArrayPlans';
import type { ArrayHaloButton } from './ArrayHaloButton';
import { ArrayHiddenPos } from './ArrayHiddenPos';
import { ArrayLineup } from './ArrayLineup';
import { hintLook } from './ArraySkin';
import type { FieldEntry } from './FieldEntry';
import type { OfferedHero } from './OfferedHero';

/** These battles begin behind the screen, which stays. */
const WITHOUT_CURTAIN = [3, 7, 54];
/** The fight button rests so long after a press. */
const REST = 500;
const BELOW_FIELD = 205;
const HIGHEST = 1440;
/** The enemy's side: who is carried there stays where he was. */
const ENEMY_SIDE = { x: 392, y: 0, width: 188, height: 538 };
const TITLE_X = 405;
const TITLE_ALONE_X = 425;
const HINT_ABOVE = 45;
const FIRST_PAGE = 1;

/**
 * The player sets his heroes before a battle, or for his defence. The screens of modes derive from it. It opens with a
 * display; where several teams fight, with one for each.
 */
export class ArrayView<Shown extends ArrayDisplay | readonly ArrayDisplay[] = ArrayDisplay> extends ArrayLineup {
  /** The size of the figures. */
  _scale = 1;
  /** The height of the band in which rage skills are previewed. */
  skillH = 334;
  /** Skeletons that the app must download first, and how many there were. */
  _loadList: string[] = [];
  /**
   * Within this class it falls only in `cancelLoad`, not when a skeleton arrives, so the count
   * minus the length of `_loadList` is the number already loaded.
   */
  _loadCount = 0;
  private hiddenPos: ArrayHiddenPos | null = null;

  override initUI(): void {
    super.initUI();
    const { ui } = this, { field } = ui, { ARRAY_A_POS } = Conf.arraySystemCnf;
    // Scale and height are plain numbers read once here; changing `_scale` or `skillH` afterwards
    // does not reach the field through this line.
    Object.assign(field, { owner: this, blocked: ENEMY_SIDE, figureScale: this._scale, fieldHeight: this.skillH });
    field.setPoints(ARRAY_A_POS);
    for (const slot of [ui.rightAssist, ui.rightSpirt, ui.rightMagic]) slot.isRight = true;
    ui.labName.text = RoleModel.ins().getAttrValue<string>(RoleAttr.Name) || '';
    // Follows the same `isArena` by which `dealFight` later saves a defence instead of starting a
    // battle.
    ui.fight.label = this.isArena ? Lang.SAVE : Lang.FIGHT;
    this.addTouchList(ui.listHero, ({ item }: RowTap<OfferedHero>) => this.onTouchHeroList(item));
    this.addTouchEvent(ui.fight, () => this.onBtnFight());
    this.addTouchEvent(ui.backBtn, () => this.onBtnBack());
    this.addTouchEvent(ui.btnOneDown, () => this.onOneDown());
    this.addTouchEvent(ui.btnOnUp, () => this.onBtnOneUp());
    this.addTouchEvent(ui.btnTips, ({ stageX, stageY }) => Vopen('ArrayTipsView', stageX, stageY));
    this.addTouchEvent(ui.leftFightTip, ({ stageX: x, stageY: y }) => Vopen('PropItemTipsView', 0, { x, y }, Lang.FIGHT_DESC));
    for (const halo of [ui.leftHalo, ui.rightHalo]) this.addTouchEvent(halo, () => this.openHalo(halo));
    this.addEUIEvent(this, 'resize', this.downSize);
    // The listener above reacts to later changes of size; this call sets the first position.
    this.downSize();
    this.updateClickTips();
    this.updateCampTips();
  }

  protected override addEvents(): void {
    super.addEvents();
    this.observe(AssistFightModel.ins().postArrayOffHero, this.onPutOffHero);
    this.observe('SpiritTreeModel.postChangeBattle', this.refreshSpirit1);
    this.observe('SpiritTreeModel.postUsePreset', this.refreshSpirit1);
    this.observe('MagicModel.postChangeBattle', this.refreshMagic1);
    this.observe('MagicModel.postGetBattleInfo', this.refreshMagic1);
    feature('MagicModel')?.onEv?.('boxInfo', this.refreshMagic1, this);
    this.refreshOn(this.followHeroes, ...HeroModel.ins().on('HERO_GRADE_CHANGE', 'HERO_PROP_CHANGE'));
  }

  /**
   * The data are stored before anything is drawn, because the later steps work from `_displayData`
   * and `fightType`. `showTitle` comes last and reads the visibility of the right halo as the
   * earlier steps left it.
   */
  override open(shown: Shown, ..._mode: ArrayArgs): void {
    super.open();
    this.clear();
    // `concat` turns one display or a list of them into a flat list. With a single display the
    // team index must be 0; the `!` checks nothing, so an index past the end fails at
    // `display.battle_type`.
    const display = ([] as ArrayDisplay[]).concat(shown)[this._selTeamIdx]!;
    this._displayData = display;
    this.fightType = display.battle_type;
    // Keyed by hero id. An entry without `hp` counts as 0, while a hero who is not in the list has
    // no key at all: `[{ hero_id: 7 }]` gives `{ 7: 0 }`. Without a list the table is empty, and
    // of two entries for one hero the later wins.
    this._hpObj = Object.fromEntries((display.ohplist ?? []).map(({ hero_id, hp = 0 }) => [hero_id, hp]));
    this._rageObj = Object.fromEntries((display.oragelist ?? []).map(({ hero_id, rage = 0 }) => [hero_id, rage]));
    this.find(Vmgr.NAME_SCREENSHOT)?.removeSelf();
    this.refreshMap();
    this.ui.imgFar.source = `${this.mapFolder}behind1.png`;
    this.ui.imgField.source = `${this.mapFolder}1.png`;
    this.showSpiritPlaces();
    this.initByData();
    this.refreshSpirit();
    this.refreshMagic();
    this.showMagicPlaces();
    this.showTitle();
  }

  override close(): void {
    super.close();
    this.ui.listHero.rows.replaceAll([]);
    TimerMgr.ins().removeAll(this);
    this.forgetMagicPlans();
  }

  // What lies around the field

  protected showTitle(): void {
    // Label and `grpRightFight` share one x: 405 beside a visible right halo, 425 without it.
    const { labDes0, grpRightFight, rightHalo } = this.ui, x = rightHalo.visible ? TITLE_X : TITLE_ALONE_X;
    labDes0.text = this.titleText();
    labDes0.x = grpRightFight.x = x;
  }

  /**
   * The campaign ignores `tname` and builds its title from the current level, 0 if there is none.
   * Elsewhere `||` makes an empty `tname` fall through to the name of the mode, and then to an
   * empty text.
   */
  private titleText(): string {
    const { tname } = this._displayData;
    if (this.fightType !== FightType.CAMPAIGN) return tname || (this.modeRow?.Name ?? '');
    return `${Lang.CHAPTERLEVEL}: ${call('InformationModel.getCampaignData', feature('BattleModel')?.currLevelId ?? 0)}`;
  }

  /** The heroes to choose from begin below the field, on all phones. */
  downSize(): void {
    // Index 2 is the third point of the field. The last term moves the panel by half of the change
    // in height: on a view 1280 high it is (1280 - 1440) / 2 = -80.
    this.ui.down.top = Conf.arraySystemCnf.ARRAY_A_POS[2]!.y + BELOW_FIELD + (this.height - HIGHEST) / 2;
  }

  /**
   * Decided once, from `initUI`, as is the camp bubble below: progress made while the screen
   * exists neither adds nor removes them. The hint is a child of `down` and so moves with it.
   */
  private updateClickTips() {
    if (!call('CampaignHelper.isBetween', Conf.arraySystemCnf.ARRAY_HERO_TIPS)) return;
    const look = { ...hintLook, touchable: false, midX: 0, y: -HINT_ABOVE };
    this.ui.down.add(Object.assign(new Label(Lang.ARRAY_HERO_TIPS), look));
  }

  private updateCampTips() {
    if (!call('CampaignHelper.isBetween', Conf.arraySystemCnf.ARRAY_CAMP_TIPS)) return;
    this.ui.campTab.add(Object.assign(new ArrayBubble(), { x: -60, y: -20 }));
  }

  /** The enemy does not show who fights. */
  addHiddenPos(): ArrayHiddenPos {
    // Made at the first need and then kept, so repeated calls return the same cover instead of
    // stacking new ones.
    return (this.hiddenPos ??= this.ui.field.ui.gpPos.add(new ArrayHiddenPos()));
  }

  override createEnemy(enemies?: battle.S2c_display['ewarlist']): boolean {
    if (this.isSecret) this.addHiddenPos();
    // A cover made for a secret enemy outlives him, so it must be hidden when the next enemy may
    // be seen.
    if (this.hiddenPos) this.hiddenPos.visible = this.isSecret;
    return super.createEnemy(enemies);
  }

  private openHalo({ halo }: ArrayHaloButton) {
    // `undefined` stands where the line-up editor passes its list of fight types.
    Vopen('ArraySystemListPanel', FIRST_PAGE, halo, false, undefined, this.fightType, this.adType);
  }

  // Skeletons that the app has not downloaded yet

  making(options: FigureOptions): FigureOptions {
    const { dbName, isQmod } = options, file = `${isQmod ? RES_DIR_DB_UI : RES_DIR_DB_ENTITY}${dbName}_ske.dbbin`;
    // Nothing has to be awaited off the native app, for a cached file, or for a skeleton already
    // in memory; the options then go back untouched. Otherwise the name is noted and a copy of the
    // options reports the end of loading. A name asked for twice is listed twice, and each report
    // takes out one entry.
    if (!genv.isNative || isResCached(file) || DBFactory.getGroupByName(dbName)) return options;
    this._loadList.push(dbName);
    this._loadCount++;
    return { ...options, onLoad: (name) => this.onLoadDBEnd(name) };
  }

  /**
   * Lowers the list and the count together, so the number loaded stays true: with 5 asked for and
   * 3 pending, a cancel leaves 4 and 2, still 2 loaded. A name that is no longer pending changes
   * nothing, since it has already been counted as loaded.
   */
  cancelLoad(name: string): void {
    const at = this._loadList.indexOf(name);
    if (at < 0) return;
    this._loadList.splice(at, 1);
    this._loadCount--;
  }

  /** The battle goes on by itself once the last one is there. */
  onLoadDBEnd(name: string): void {
    const at = this._loadList.indexOf(name), view = Vmgr.getView('ArrayDownloadView');
    if (at >= 0) this._loadList.splice(at, 1);
    // With 5 asked for and 2 pending this shows 3 of 5.
    view?.setProgress(this._loadCount - this._loadList.length, this._loadCount);
    // Without the download view the player has not agreed to wait, so the arrival is merely noted
    // and no battle begins.
    if (!view || this._loadList.length) return;
    Vclose('ArrayDownloadView');
    // The list is empty now, so this passes the download question and goes on to the checks of the
    // line-up, just like a press.
    this.onBtnFight();
  }

  showDownloadView(): void {
    // The last skeleton may arrive while the question is still open. `onLoadDBEnd` does not go on
    // then, as there is no download view, so the battle has to be taken up here.
    if (!this._loadList.length) return this.onBtnFight();
    Vopen('ArrayDownloadView', this._loadCount - this._loadList.length, this._loadCount);
  }

  private askDownload() {
    ConfirmWin.show({
      content: StringUtils.format(Conf.DownloadGiftCnf.ShowTips), btnLabels: [Lang.CANCEL, Lang.DOWNLOAD], canTouch: false,
      // `button` is the index in `btnLabels`: 0 cancels and does nothing, 1 downloads.
      cbFun: (button) => button === 1 && this.showDownloadView(),
    });
  }

  // The battle

  onBtnFight(): void {
    // Returns before the button is put to rest. Past this point it rests for 500 even if a check
    // fails or the question about the assist is still open.
    if (this._loadList.length) return this.askDownload();
    if (this.checkArray()) this.checkAssistUpArray(() => this.dealFight());
    this.ui.fight.rest(REST);
  }

  /** May this line-up fight? */
  checkArray(): boolean {
    // Must come before the check of trials, which an empty team would pass, as `some` is false for
    // an empty list.
    if (!this._curArray.length) {
      Toast.popTip(Lang.ARRAY_NO_EMPTY);
      return false;
    }
    return this.checkTrials(this._curArray);
  }

  /** Nobody fights whose trial is over. */
  protected checkTrials(team: readonly FieldEntry[]): boolean {
    const isOver = team.some(({ id, bagHero }) => bagHero.isTrial && HeroTrialModel.ins().isExpire(id));
    if (isOver) Toast.popTip(Lang.H_TRIAL_EXPIRE);
    return !isOver;
  }

  /** Asks before somebody who could help stays at home. */
  checkAssistUpArray(next: () => void): void {
    // `used` holds the fighters and, if there is one, the assist. `next` runs at once if there is
    // nothing to ask; otherwise it is handed to the dialog, so callers must not expect it to have
    // run on return.
    const assist = this._queueAssistA[this._selTeamIdx], used = [...this._curArray, ...(assist ? [assist] : [])];
    if (!this.ui.leftAssist.checkUpArray(assist?.id, used, this._heroList)) return next();
    ConfirmWin.showTips(StringUtils.format(Lang.ASSISTFT_SAVE_TIP, this.aim), next);
  }

  /** What the line-up is for, as the player reads it. */
  protected get aim(): string {
    return this.isArena || this.adType === DEFENCE ? Lang.ASSISTFT_ARRAY_SAVE : Lang.ASSISTFT_ARRAY_FIGHT;
  }

  /** Hands the line-up on. */
  dealFight(): void {
    const { fid = '', battle_type, oelflist, otrees_grade } = this._displayData;
    const lineup = this._curArray.map(({ id: hero_id, pos }) => ({ hero_id, pos })), assistId = this.getAssistId();
    // False for the arena whatever its fight type, so that saving a defence closes the screen.
    const stays = !this.isArena && this.checkNoBg(), fight = FightCtrl.ins();
    if (this.isArena) fight.arenaDefauceFormation(DEFENCE, this.arenaType, lineup, assistId);
    else {
      // The curtain is down before the battle is asked for and before the screen closes below.
      if (!stays) curtain.cover(this.mapFolder);
      fight.confirmStartFight(fid, battle_type, lineup, assistId, oelflist, otrees_grade);
    }
    // Done after every mode, the arena included. Clearing comes before the request, so that the
    // fresh answer is not thrown away with the old data.
    FightModel.ins().clearArrayData(FightType.CAMPAIGN);
    fight.arraySystemRequest(FightType.CAMPAIGN);
    if (!stays) this.closeSelf();
  }

  checkNoBg(): boolean {
    return WITHOUT_CURTAIN.includes(this.fightType);
  }

  onBtnBack(): void {
    // The event goes out while this screen is still open; other fight types just close.
    if (this.fightType === FightType.FOREIGN_LAND) feature('ForeignModel')?.dispatch('ARRAY_BACK_RESET');
    this.closeSelf();
  }

  /** The screens of some modes fill the team by themselves. */
  onBtnOneUp(): void {}
}
