/*
 * Runs the general settings window: volumes, duel and VIP boxes, gift codes, and the ways to
 * another account or server. `open` asks the server for the record; `updateView` takes its arrival
 * from the model's event and redraws. Volumes sound at once through `SoundMgr`, but are also held
 * in fields that go to the server and the local cache in `close`. The duel and VIP boxes send a
 * request straight away and are read back from the model, so the role's attributes decide what
 * they show.
 */
import { host, type Picture, type Slider } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { feature } from '../../framework/event/features';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { MainSocket } from '../../framework/net/MainSocket';
import { onSetback } from '../../framework/net/setback';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { AppVars } from '../../framework/util/AppVars';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { LoginCtrl } from '../../login/enter/LoginCtrl';
import { LoginModel } from '../../login/enter/LoginModel';
import type { ServerRow } from '../../login/enter/servers';
import { ActivateModel } from '../../gate/ActivateModel';
import { Func } from '../../gate/Func';
import { Toast } from '../../ui/toast/Toast';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleCtrl } from './RoleCtrl';
import { RoleModel } from '../../role/RoleModel';
import { ChangeNameConfigsHelper } from './ChangeNameConfigsHelper';
import { FunctionSettingSkin } from './FunctionSettingSkin';
import { changeAccount, leaveGame } from './leaveGame';

/** Seconds between two gift codes. */
const PAUSE = 2;
/**
 * Value of `IsAgreeChatPk` that clears the duel box; 0 or another number leaves it ticked.
 */
const REFUSES = 2;
const MUSIC = 1, EFFECTS = 2, VOICES = 3;

/** What the player hears, what others may ask of him, and the way out. */
export class FunctionSettingView extends BaseWin<typeof FunctionSettingSkin> {
  static override skin: object = FunctionSettingSkin;
  static override readonly keepUnderVisible = true;

  override titNameSource = 'img_biaoti_gnsz_ysz_png';
  /** In percent, as the sliders show them. */
  volume = 0;
  soundEff = 0;
  roleVolume = 0;
  /**
   * Not editable here: taken from the record and sent back as it came, because `close` sends it
   * along with the three volumes.
   */
  godds = 0;
  leftTime = 0;
  /** Has the server told its record to this window? */
  private isTold = false;

  override initUI(): void {
    super.initUI();
    const { ui } = this;
    this.nameParts();
    // Shows what `SoundMgr` holds until the server's record comes.
    this.showVolumes();
    for (const [bar, kind] of this.sliders) this.addEUIEvent(bar, 'change', () => this.updateSliderProgress(bar, kind));
    this.addEUIEvent(ui.chkDuel, 'change', this.onPKChange);
    this.addEUIEvent(ui.chkVip, 'change', this.onShieldChange);
    this.addTouchEvent(ui.grpEffects, this.onEffChange);
    this.addTouchEvent(ui.imgService, () => host.call('openQYService'));
    // The text is checked before it goes in, and `refuse` runs just when `inputChange` returns
    // false.
    this.addEUIEvent(ui.boxCode.ui.input, 'beforeChange', (typed) => this.inputChange(typed.data) || typed.refuse());
    this.addTouchEvent(ui.btnExchange, this.clickExchangeBtn);
    this.addTouchEvent(ui.btnExit, this.closeGame);
    this.addTouchEvent(ui.btnAccount, this.switchAccount);
    this.addTouchEvent(ui.btnServer, this.onBtnServer);
    this.addTouchEvent(ui.bigBack, this.closeSelf);
    onSetback(this.refShieldSelected, this);
  }

  override open(): void {
    super.open();
    RoleCtrl.ins().requestAllSetting();
  }

  override addModelEvents(): void {
    const role = RoleModel.ins(), login = LoginModel.ins();
    role.onEv('SETTING_INFO_CHANFE', this.updateView, this);
    this.refreshOn(this.onEffSelected, role.postFightEffect);
    this.refreshOn(this.refShieldSelected, role.postShieldVip, ...role.on('ATTRS_CHANGED'));
    login.onEv('CHOOSE_SERVER', this.chooseServer, this);
    login.onEv('LOGIN_BACK', this.onPHPLoginBack, this);
    this.showParts();
  }

  /** The record of the settings has come. */
  updateView(): void {
    this.isTold = true;
    this.godds = RoleModel.ins().getAllSettingData()?.goddess ?? 0;
    this.showVolumes();
    this.refShieldSelected();
    this.onEffSelected();
    this.showParts();
  }

  /** The player moves a slider: he hears it at once. */
  updateSliderProgress(bar: Slider, kind: number): void {
    // Percent to a fraction with three decimals: 37.46 gives 374.6, rounded 375, so 0.375. The
    // field keeps the slider's own value.
    const sounds = SoundMgr.ins(), volume = Math.round(bar.value * 10) / 1000;
    if (kind === MUSIC) sounds.setBgVolume(volume);
    else if (kind === EFFECTS) sounds.setEffectVolume(volume);
    else sounds.setHeroVolume(volume);
    this.keep(bar.value, kind);
  }

  /** Duels, and the VIP level; both as the server knows them. */
  refShieldSelected(): void {
    const { chkDuel, chkVip } = this.ui;
    const role = RoleModel.ins();
    chkDuel.selected = role.getAttrValue(RoleAttr.IsAgreeChatPk) !== REFUSES;
    chkVip.selected = !role.getAttrValue(RoleAttr.VipState);
  }

  onEffSelected(): void {
    // One set flag or one listed hero ticks the box; with no record it is clear.
    const { isCloseQueen, isCloseElf, heroNos } = RoleModel.ins().effSetting ?? {};
    this.ui.chkEffects.selected = !!isCloseQueen || !!isCloseElf || !!heroNos?.length;
  }

  onPKChange(): void {
    RoleCtrl.ins().requestChatPKSetting(this.ui.chkDuel.selected);
  }

  /** The box changes with the answer. */
  onShieldChange(): void {
    const { chkVip } = this.ui;
    // The check has already flipped when this runs, so `selected` is the wish to send. Flipping it
    // back keeps the known state on show until `refShieldSelected` reads the attribute again.
    RoleCtrl.ins().requestShieldVIPSetting(chkVip.selected);
    chkVip.selected = !chkVip.selected;
  }

  onEffChange(): void {
    Vopen('EffectSettingView');
  }

  /** May the code be that? */
  inputChange(code: string): boolean {
    const isShort = StringUtils.getStringLength(code) <= ChangeNameConfigsHelper.getSystemSetCommonConfig().CodeNumMax;
    if (!isShort) Toast.popTip(Lang.INPUT_MAX_LIMIT);
    return isShort;
  }

  clickExchangeBtn(): void {
    const { boxCode, btnExchange } = this.ui;
    if (!boxCode.text) return void Toast.popTip(Lang.CODE_NOT_NULL);
    RoleCtrl.ins().requestExchangeCode(boxCode.text);
    this.leftTime = PAUSE;
    btnExchange.enabled = false;
    // Runs once a second until `onCompleteHandler` removes it: 2 becomes 1, then 0, and the button
    // works again.
    TimerMgr.ins().doTimer(1000, 0, this.onCompleteHandler, this);
  }

  onCompleteHandler(elapsed: number): void {
    // Uses the time that really passed, so one late call after 2100 ms takes off 2 at once.
    this.leftTime -= Math.round(elapsed / 1000);
    if (this.leftTime > 0) return;
    this.ui.btnExchange.enabled = true;
    TimerMgr.ins().remove(this.onCompleteHandler, this);
  }

  closeGame(): void {
    leaveGame();
  }

  switchAccount(): void {
    changeAccount();
  }

  onBtnServer(): void {
    Vopen('ServerChooseView');
  }

  /**
   * First step of a change of server: the web login for the chosen row. `onPHPLoginBack` does the
   * second when `LOGIN_BACK` arrives.
   */
  chooseServer(server: ServerRow): void {
    LoginCtrl.ins().loginPHP(server);
  }

  /** The web service lets him into the other server, where he is somebody else. */
  onPHPLoginBack(): void {
    MainSocket.ins.reLogin();
  }

  override close(): void {
    super.close();
    const { volume, soundEff, roleVolume, godds } = this;
    const sounds = SoundMgr.ins();
    // The pause after a gift code may still be running; its timer must not outlive the window.
    TimerMgr.ins().remove(this.onCompleteHandler, this);
    // Before that nothing here is the player's wish.
    if (this.isTold) {
      // `godds` falls back to 0 without a record, and sending that could overwrite the real one.
      RoleCtrl.ins().requestSoundEffects({ volume, soundEffects: soundEff, goddess: godds, roleLanguage: roleVolume });
    }
    sounds.cacheSettingVolumes({ volume, etVolume: soundEff, ftVolume: roleVolume });
    sounds.setBgOn(volume > 0);
    // Effects and voices share one switch, so it goes off when both are 0.
    sounds.setEffectOn(soundEff > 0 || roleVolume > 0);
  }

  /**
   * In the order of `volumes` in `showVolumes`, which pairs them by index.
   */
  private get sliders(): [Slider, number][] {
    const { barMusic, barEffects, barVoices } = this.ui;
    return [[barMusic, MUSIC], [barEffects, EFFECTS], [barVoices, VOICES]];
  }

  private showVolumes() {
    const sounds = SoundMgr.ins();
    this.godds = RoleModel.ins().getAllSettingData()?.goddess ?? 0;
    const volumes = [sounds.getBgVolume(), sounds.getEffectVolume(), sounds.getHeroVolume()];
    // Sets slider, field and picture together; rounding turns 0.29 * 100 = 28.999… into 29.
    // Calling `keep` here means nothing depends on the slider firing `change`.
    this.sliders.forEach(([bar, kind], i) => {
      bar.value = Math.round(volumes[i]! * 100);
      this.keep(bar.value, kind);
    });
  }

  private keep(value: number, kind: number) {
    const { imgMusic, imgEffects, imgVoices } = this.ui;
    // img_wjxx_{yingyue,yuying,yingxiao}{,2}_png
    const show = (image: Picture, name: string) => (image.source = `img_wjxx_${name}${value > 0 ? '' : '2'}_png`);
    if (kind === MUSIC) {
      this.volume = value;
      show(imgMusic, 'yingyue');
    } else if (kind === EFFECTS) {
      this.soundEff = value;
      show(imgEffects, 'yingxiao');
    } else {
      this.roleVolume = value;
      show(imgVoices, 'yuying');
    }
  }

  private nameParts() {
    const { ui } = this;
    ui.titSound.text = Lang.SETTING_SOUND;
    ui.labMusic.text = Lang.SETTING_SOUND1;
    ui.labEffects.text = Lang.SETTING_SOUND2;
    ui.labVoices.text = Lang.SETTING_SOUND3;
    ui.chkDuel.label = Lang.SETTING_CHECK1;
    ui.chkVip.label = Lang.SETTING_CHECK2;
    ui.chkEffects.label = Lang.SETTING_CHECK3;
    ui.boxCode.prompt = Lang.CODE_TIPS;
    ui.btnExchange.label = Lang.EXCHANGE;
    ui.btnExit.label = Lang.EXIT_GAME;
    ui.btnAccount.label = Lang.SWITCH_ACCOUNT;
    ui.btnServer.label = Lang.SEL_SERVER;
  }

  /** What this player and this host may use. */
  private showParts() {
    const { grpEffects, chkVip, imgService, grpCode, btnExit, btnAccount, btnServer } = this.ui;
    const isOpen = (id: number) => ActivateModel.ins().funcIsOpen(id, false);
    const { isMiniGame, isAuditing, isSeaAuditing, regionNo } = AppVars;
    grpEffects.visible = isOpen(Func.EFFECT_SWITCHES);
    chkVip.visible = isOpen(Func.VIP);
    // `Number` lets the text "1" pass as well as the number.
    imgService.visible = Number(regionNo) === 1 && !isSeaAuditing;
    // Hidden while either audit flag is set or the feature asks for it; if there is no such
    // feature, `?.` gives undefined and the gift code stays.
    grpCode.visible = !isAuditing && !isSeaAuditing && !feature('YYActsModel')?.giftSwitchIsHide;
    // The bottom row has two faces: a mini game gets the server button, other hosts get exit and
    // account.
    btnExit.visible = btnAccount.visible = !isMiniGame;
    btnServer.visible = !!isMiniGame;
  }
}
