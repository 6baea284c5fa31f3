/*
 * Shows the player's own page: name, level, power, guild, province or arena rank, title, and the
 * hero who stands for him. `onAdded` registers taps and observers and then asks for the settings;
 * when they are there, an event runs `initView`, which fills the page. Later changes redraw
 * through `updateAttribute`, `showHeroModel` or `updateRP`. The facts are read from RoleModel at
 * each redraw; the page itself remembers only whether the bar of experience has grown.
 */
import { type RowTap, Tween, type Visual } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { call, feature } from '../../framework/event/features';
import { versionInfo } from '../../framework/res/versionInfo';
import { AppVars } from '../../framework/util/AppVars';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { DisplayUtils } from '../../framework/util/DisplayUtils';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Vopen } from '../../framework/view/ViewMgr';
import { LoginModel } from '../../login/enter/LoginModel';
import { Func } from '../../gate/Func';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { fitWords } from '../../ui/kit/fitWords';
import { RedPointCtrl } from '../../role/RedPointCtrl';
import { RedPointModel } from '../../role/RedPointModel';
import { Pose } from '../../records/Pose';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleCtrl } from './RoleCtrl';
import { RoleHelper } from '../../role/RoleHelper';
import { DrawType } from '../../role/RoleLooks';
import { RoleModel } from '../../role/RoleModel';
import { AdornModel } from './adorn/AdornModel';
import { EXP_WIDTH, INFO_X, SettingView1Skin } from './SettingView1Skin';

const NOTICE_RED = 35801;
/**
 * Where the info group starts, left of the page, before it slides in to `INFO_X`.
 */
const OUTSIDE = -280;
const NO_TITLE = 'icon/nameTitle/default_title.png';
/**
 * How `heroImageInfo` records the look. Only 1 is tested for, so a missing value shows the small
 * model.
 */
const PAINTING = 1;
const SMALL_MODEL = 2;
/**
 * This and the next are handed to `AdornView`, to say what it should open with.
 */
const TITLES = 3;
const FIGURES = 4;

/** The player as a person: who he is, what he wears, whom he fights with. */
export class SettingView1 extends BaseTabPane<typeof SettingView1Skin> {
  static override skin: object = SettingView1Skin;
  /** The bar of experience grows once, when the page is shown. */
  private hasGrown = false;

  override onAdded(): void {
    const { info, tit1, tit2, btnHead } = this.ui;
    const role = RoleModel.ins(), red = RedPointModel.ins();
    // Set back on each showing, so that the bar grows again when the player returns to the page.
    this.hasGrown = false;
    Tween.of(info).set({ x: OUTSIDE, alpha: 0 }).wait(50).to({ x: INFO_X, alpha: 1 }, 250);
    tit1.text = Lang.NEW_SETTING_TIP19;
    tit2.text = Lang.NEW_SETTING_TIP7;
    this.listen();
    this.refreshOn(this.updateAttribute, ...role.on('ATTRS_CHANGED'));
    this.refreshOn(this.showCityBtn, role.sfDecorationActTimeInfo);
    this.refreshOn(this.updateRP, red.postServerRPUpdate, red.postNewFuncRPUpdate);
    this.refreshOn(() => (btnHead.red = AdornModel.ins().getRedPoint()), AdornModel.ins().postTotal);
    // Passes true, so that one look gives way to the other with a movement; `updateAttribute`
    // redraws without it.
    this.observe(role.roleImageSettings, () => this.showHeroModel(true));
    this.observe('HeroModel.postHeroBack', this.onHeroChange);
    role.onEv('SETTING_INFO_CHANFE', this.initView, this);
    role.onEv('EVENT_RENAME_UPDATE', this.updateRenameClick, this);
    feature('HeroModel')?.onEv('HERO_DIS_SUC', this.onHeroChange, this);
    // Comes last, when the listeners are in place, so that the answer cannot be missed.
    RoleCtrl.ins().requestAllSetting();
  }

  override onRemoved(): void {
    super.onRemoved();
    // Either movement may still be running when the page is left, and would go on changing parts
    // of a page that is gone.
    for (const part of [this.ui.info, this.ui.imgExp]) Tween.stop(part);
  }

  /** The record of the settings has come. */
  initView(): void {
    const { scroll, list, sector1, sector2, labVersion } = this.ui;
    const isLocked = !ActivateUtils.checkIsOpen(Func.HONOURS);
    this.updateAttribute();
    EuiUtils.setListPlayRun(list, feature('HeroModel')?.getMaxFiveFightHero() ?? []);
    EuiUtils.stopTo0(scroll, 1);
    const { nativeVersion } = LoginModel.ins();
    // Only a shell has a version of its own.
    const version = `${nativeVersion && `${nativeVersion}.`}${versionInfo.baseVersion || AppVars.v || '0'}`;
    // A native version 3 with a base version 1.20 reads 3.1.20. Without the native one it is 1.20,
    // and if no version is known at all it is 0.
    labVersion.text = `${Lang.NEW_SETTING_TIP3}: ${version}`;
    sector1.show(1, isLocked);
    sector2.show(2, isLocked);
  }

  /**
   * Redraws the whole page, from `initView` and whenever attributes change. The settings may not
   * be there yet, so whatever comes from them has a fallback.
   */
  updateAttribute(): void {
    const { ui } = this;
    const role = RoleModel.ins(), settings = role.getAllSettingData();
    const sex = role.getAttrValue(RoleAttr.Sex);
    ui.labUidCap.text = 'UID:';
    ui.labSexCap.text = `${Lang.NEW_SETTING_TIP9}:`;
    ui.labGuildCap.text = `${Lang.NEW_SETTING_TIP10}:`;
    ui.labLegionCap.text = `${Lang.NEW_SETTING_TIP14}:`;
    ui.labName.text = role.getAttrValue<string>(RoleAttr.Name) || '';
    fitWords(ui.labName, 28, 164);
    ui.labUid.text = `${role.getAttrValue(RoleAttr.Uid)}`;
    // The sex is an index into the list of words; an unknown one leaves the label empty. 0 takes
    // the second picture.
    ui.labSex.text = Lang.NEW_SETTING_TIP8[sex] ?? '';
    ui.imgSex.source = sex ? 'icon_wjxx_xinbie_png' : 'icon_wjxx_xinbie2_png';
    // The name of the server stands before that of the guild, and is left out when the helper
    // gives none.
    const scope: string = call('GuildScopeHelper.getServerName', role.getAttrValue(RoleAttr.ClubServerName)) ?? '';
    ui.labGuild.text = settings?.clubName ? scope + settings.clubName : Lang.NOT_JOIN_GUILD;
    ui.labGrade.runs = TextFlow(StringUtils.format(Lang.GRADE_NUM2, role.lv));
    ui.labPowerCap.text = Lang.SCORE;
    ui.labPower.text = CommonUtils.transNum(role.getAttrValue(RoleAttr.CamAttackScore));
    ui.labServer.text = `${Lang.NEW_SETTING_TIP15}: ${AppVars.serverName || settings?.serverName || ''}`;
    ui.comHead.setHeadPhoto(role.getAttrValue(RoleAttr.Photo), role.getAttrValue(RoleAttr.HeadFrame));
    const title = role.getAttrValue(RoleAttr.Title);
    if (title > 0) ui.comTitle.refreshNameTitle(title);
    else ui.comTitle.setImg(NO_TITLE);
    const isLegionOpen = ActivateUtils.checkIdAndTip(Func.LEGION_BOSS, false);
    const legion = role.getAttrValue<string>(RoleAttr.ArmyClubName) || Lang.NEW_SETTING_TIP13;
    // Three cases: the legion is not open to him yet, it is open but he has none, or it has a
    // name.
    ui.labLegion.text = isLegionOpen ? legion : Lang.NEW_SETTING_TIP12;
    this.showExp(role.getAttrValue(RoleAttr.Exp), role.getAttrValue(RoleAttr.ExpMax));
    this.setPro();
    this.showHeroModel();
  }

  /** Where the player lives; abroad, how he stands in the arena. */
  setPro(): void {
    const { labProCap, labPro, btnPro } = this.ui;
    const { IsShieldSame, sameProDec } = Conf.ChatData;
    const role = RoleModel.ins(), province = role.getAttrValue(RoleAttr.ProvincialNo);
    // What stays for a player without a province: the usual caption and the configured text.
    let [caption, text] = [Lang.NEW_SETTING_TIP11, sameProDec];
    if (isAsia()) {
      // In this region the row shows his arena rank instead. A rank of 0, or settings that have
      // not come, read as not listed.
      const rank = role.getAllSettingData()?.arenaRank ?? 0;
      [caption, text] = [Lang.COMPETRANK, rank > 0 ? StringUtils.format(Lang.RANK_NUM, rank) : Lang.NOT_LISTED];
    } else if (province) {
      // The record counts from 1 and the lists from 0: province 3 and city 2 read entry 2 and, in
      // it, city entry 1. A city of 0 finds nothing and leaves the province alone; an unknown
      // province gives empty text.
      const { ProvincialName = '', CityNo = [] } = Conf.ProvinciaInfo[province - 1] ?? {};
      text = ProvincialName + (CityNo[role.getAttrValue(RoleAttr.CityNo) - 1]?.CityName ?? '');
    }
    labProCap.text = `${caption}:`;
    labPro.text = text;
    labPro.visible = !IsShieldSame;
    // Where the arena rank stands there is no province to set, so the button goes too.
    btnPro.visible = !IsShieldSame && !isAsia();
  }

  /** The hero who stands for the player: as a painting, or as a small model. `isChange` lets one give way to the other. */
  showHeroModel(isChange = false): void {
    const { grpPaint, model, chkModel } = this.ui;
    const figure = `${RoleModel.ins().getAttrValue(RoleAttr.AdventureImage) || ''}`;
    const [heroNo, fashionNo] = RoleHelper.getAdVentureImage(figure);
    const isPainting = RoleModel.ins().heroImageInfo[DrawType.INFO] === PAINTING;
    // Used in two ways: run at once, or handed to `moveToDown` so that the model moves away before
    // the painting takes its place.
    const paint = () => {
      model.visible = false;
      grpPaint.show(heroNo, fashionNo, Pose.CARD);
    };
    // The label names the other look, the one a tap leads to.
    chkModel.label = isPainting ? Lang.FIGURE_MODEL : Lang.FIGURE_PAINTING;
    // Without a hero number both the painting and the model are hidden.
    grpPaint.visible = isPainting && !!heroNo;
    if (!heroNo) model.visible = false;
    else if (isPainting && isChange) model.moveToDown(paint);
    else if (isPainting) paint();
    else {
      grpPaint.hide();
      model.initModel(heroNo, fashionNo, isChange);
    }
  }

  changeModel(): void {
    const isPainting = RoleModel.ins().heroImageInfo[DrawType.INFO] === PAINTING;
    // Only asks. The picture changes when the reply has reached the model and the observer set up
    // in `onAdded` runs.
    RoleCtrl.ins().RoleImageSettingsReq(DrawType.INFO, isPainting ? SMALL_MODEL : PAINTING);
  }

  showCityBtn(): void {
    DisplayUtils.setVisibleAndLayout(this.ui.btnCity, !RoleModel.ins().judgeActivityFinish());
  }

  updateRP(): void {
    const red = RedPointModel.ins();
    this.ui.btnCity.red = red.getServerRP(Conf.DecorationNormalCnf.sf_redNo);
    this.ui.btnNotice.red = red.getServerRP(NOTICE_RED);
  }

  /** The server lets him have another name. */
  updateRenameClick(): void {
    Vopen('RenameShowTipsWin', 0);
  }

  /** Whoever is gone may have stood in the line-up. */
  onHeroChange(): void {
    // The new settings lead to `initView`, which reads the line-up afresh.
    RoleCtrl.ins().requestAllSetting();
  }

  private listen() {
    const { ui } = this;
    const unlessReviewed = (open: () => void) => () => void (isReviewed() || open());
    const taps: [Visual, () => void][] = [
      [ui.comHead, unlessReviewed(() => Vopen('AdornView'))],
      [ui.btnHead, unlessReviewed(() => Vopen('AdornView'))],
      [ui.btnFigure, unlessReviewed(() => Vopen('AdornView', FIGURES))],
      [ui.comTitle, unlessReviewed(() => Vopen('AdornView', TITLES))],
      [ui.btnSet, unlessReviewed(() => Vopen('FunctionSettingView'))],
      [ui.btnCopy, () => void CommonUtils.copyText(`${RoleModel.ins().getAttrValue(RoleAttr.Uid)}`)],
      [ui.btnName, () => RoleCtrl.ins().requestCanChangeName()],
      [ui.btnPro, () => Vopen('ProSettingView')],
      [ui.btnSex, () => Vopen('ResetSexTipsView')],
      [ui.btnNotice, () => call('YYActsCtrl.sendGetUpdateNotice')],
      [ui.btnCity, openCity],
      [ui.chkModel, this.changeModel],
    ];
    for (const [part, tapped] of taps) this.addTouchEvent(part, tapped);
    this.addEUIEvent(ui.list, 'rowTap', ({ data }: { data: RowTap<HeroItemInfo> }) => {
      call('HeroCtrl.showFrameViewMaybeTrial', data.index, data.item, ui.list.rows.items);
    });
  }

  /** At the highest level there is nothing to reach: the bar is full. */
  private showExp(exp: number, max: number) {
    const { imgExp, labExp } = this.ui;
    // 150 of 600 fills a quarter of `EXP_WIDTH`, and more than the maximum is cut to the full
    // width. A `max` of 0 is caught before the division.
    const width = max ? Math.min(EXP_WIDTH, (exp / max) * EXP_WIDTH) : EXP_WIDTH;
    labExp.text = `${exp}/${max}`;
    if (!this.hasGrown) {
      this.hasGrown = true;
      imgExp.width = 0;
      // The time follows the width, doubled for short bars: a width of 100 gets a duration of 200,
      // and a width of 300 gets 300.
      Tween.of(imgExp).to({ width }, width < 200 ? 2 * width : width);
    } else if (!Tween.moves(imgExp)) imgExp.width = width;
  }
}

/**
 * Converted first, so that a region given as the text "1" counts as well.
 */
const isAsia = () => Number(AppVars.regionNo) === 1;
const isReviewed = () => !!AppVars.isMiniGmAudit && !AppVars.isShield;

function openCity() {
  const { sf_redNo } = Conf.DecorationNormalCnf;
  // Opening the window uses up the red point. The message goes out only if the point is lit, so
  // repeated visits send nothing.
  if (RedPointModel.ins().getServerRP(sf_redNo)) RedPointCtrl.ins().sendDelRPMsg(sf_redNo);
  Vopen('SettingCityView');
}
