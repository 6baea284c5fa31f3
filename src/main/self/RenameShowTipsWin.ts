/*
 * Asks for a new name for the player, a guild or a legion, shows the price or that it is free, and
 * sends the request. `open` takes the kind and sets price and length limit from it; the input
 * handlers tidy the text and show the limit notice. `btnClick` may pass the name through a host's
 * check first, and `sendChangeName` then filters words, picks the receiver by `type` and closes
 * the window.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { call, feature } from '../../framework/event/features';
import { AppVars } from '../../framework/util/AppVars';
import { NameUtil } from '../../framework/util/NameUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { WordFilter } from '../../framework/util/WordFilter';
import { BaseWin } from '../../framework/view/BaseWin';
import { onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { MoneyType } from '../../role/MoneyType';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleCtrl } from './RoleCtrl';
import { RoleModel } from '../../role/RoleModel';
import { ChangeNameConfigsHelper } from './ChangeNameConfigsHelper';

const ROLE = 0, GUILD = 1, LEGION = 2;
/**
 * Row of the name-change table whose price holds for a paid rename of the player.
 */
const PAID = 2;
const PUBLIC_NAME = 1;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: -60, width: 600, height: 400, parts: {
      boxName: { is: 'InputBox', midX: 0, top: 110, width: 460, height: 72 },
      labLimit: { is: 'Label', ...onPaper.bad, size: 20, midX: 0, top: 190, visible: false },
      labFree: { is: 'Label', ...onPaper.good, midX: 0, top: 228, visible: false },
      grpPrice: {
        is: 'Group', midX: 0, top: 226, row: { gap: 6, alignY: 'middle' }, parts: {
          labPrice: { is: 'Label', ...onPaper.body }, imgMoney: { is: 'Picture', width: 36, height: 36 }, labAmount: { is: 'Label', ...onPaper.body },
        },
      },
      btnCancel: { is: 'BlueButton', left: 50, bottom: 34 },
      btnConfirm: { is: 'GoldButton', right: 50, bottom: 34 },
    },
  },
} satisfies Parts;

/** Gives a new name to the player (0), to his guild (1) or to his legion (2). */
export class RenameShowTipsWin extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override titNameSource = 'img_biaoti_gm_ysz_png';
  type = ROLE;
  /**
   * Starts as the player's limit; `open` replaces it from the tables for a guild or a legion.
   */
  changeNameMaxLen = 6;
  /** Where length is measured by width. */
  readonly idChangeNameMaxLen = 12;

  override initUI(): void {
    super.initUI();
    const { boxName, labLimit, labFree, btnCancel, btnConfirm } = this.ui;
    const { input } = boxName.ui;
    labFree.text = Lang.RENAME_FREE;
    labLimit.text = Lang.RENAME_LIMIT;
    btnCancel.label = Lang.CANCEL;
    btnConfirm.label = Lang.CONFIRM;
    boxName.prompt = Lang.RENAME_TIPS;
    input.alignX = 'middle';
    this.addEUIEvent(input, 'change', this.inputChange);
    this.addEUIEvent(input, 'composed', this.getTextInput);
    this.addEUIEvent(input, 'blur', this.onIptFocusOutHandler);
    this.addTouchEvent(btnCancel, this.closeSelf);
    this.addTouchEvent(btnConfirm, this.btnClick);
    // With his office goes the right to name a guild.
    const isOffice = (id: number) => id === RoleAttr.ClubId || id === RoleAttr.ClubOffice;
    // `type` is looked at when the event comes, so the listener set up once serves each kind of
    // rename; for the player's own name it does nothing.
    RoleModel.ins().onEv('EVENT_ATTR_UPDATE', ({ id }: { id: number }) => this.type !== ROLE && isOffice(id) && this.closeSelf(), this);
  }

  override open(type = ROLE): void {
    super.open();
    const { boxName, labFree, grpPrice, labPrice, labAmount, imgMoney } = this.ui;
    this.type = type;
    const price = this.priceOf(type);
    if (type === GUILD) this.changeNameMaxLen = Conf.ClubConfData.ClubNameLenMax;
    if (type === LEGION) this.changeNameMaxLen = Conf.ArmyClubCnf.NameLen;
    // `null` means free, so the test is against `null` and not for a falsy price.
    labFree.visible = price === null;
    grpPrice.visible = price !== null;
    if (price) {
      labPrice.text = Lang.RENAME_MONY;
      labAmount.runs = TextFlow(`C=0x887257&T=${price})`);
      imgMoney.source = RoleModel.ins().getRoleImgByAttr(MoneyType.RealYuanBao) ?? null;
    }
    // Comes after the tables are read, because `most` returns `changeNameMaxLen` outside region 1.
    boxName.limit = this.most;
  }

  inputChange(): void {
    const { boxName, labLimit } = this.ui;
    // Measured before the cut below: a text of 14 is cut to 12, and the limit notice still shows.
    // Elsewhere code points are counted, so a character stored as a surrogate pair counts as one.
    const length = isAsia() ? StringUtils.getStringLength(boxName.text) : [...boxName.text].length;
    if (isAsia()) boxName.text = StringUtils.cutOutString(boxName.text, this.most);
    // Reaching the limit is enough: 6 of 6 already shows the notice.
    labLimit.visible = length >= this.most;
  }

  /** An input method has put its word in place. */
  getTextInput(): void {
    this.ui.labLimit.visible = [...this.ui.boxName.text].length >= this.changeNameMaxLen;
  }

  onIptFocusOutHandler(): void {
    const { boxName, labLimit } = this.ui;
    boxName.text = NameUtil.replaceName(boxName.text);
    labLimit.visible = false;
  }

  btnClick(): void {
    const name = this.ui.boxName.text;
    // `name` is fixed at the tap, so what a check approves is what is sent, even if the box
    // changes meanwhile.
    const send = () => this.sendChangeName(name);
    if (!name) Toast.popTip(Lang.COM_NAME_NOT_NULL);
    else if (AppVars.isMiniGame) call('ChatHelper.checkWordMsg', name, send, PUBLIC_NAME);
    else if (AppVars.isH5SDK) call('ChatHelper.checkH5WordMsg', name, send);
    else send();
  }

  sendChangeName(name: string): void {
    // Runs on all three ways here, after a host's check as well as without one.
    if (WordFilter.ins().filterWord(name).hasDirty) Toast.popTip(Lang.COM_NAME_ILLEGALITY);
    else if (this.type === GUILD) call('GuildCtrl.sendChangeName', name);
    else if (this.type === LEGION) call('LegionCtrl.sendSetName', name);
    else RoleCtrl.ins().requestChangeName(name);
    this.closeSelf();
  }

  private get most() {
    return isAsia() ? this.idChangeNameMaxLen : this.changeNameMaxLen;
  }

  /** Null for a free one. */
  private priceOf(type: number): number | null {
    if (type === GUILD) return Conf.ClubConfData.ClubNameAmount;
    // A count of 0, or no legion record, makes it free.
    if (type === LEGION) return (feature('LegionModel')?.infoData?.change_cnt ?? 0) > 0 ? Conf.ArmyClubCnf.SetNameNeedYuanbao : null;
    // A count of 1 is still free, 2 is paid; without a record it counts as 0.
    const isPaid = (RoleModel.ins().getAllSettingData()?.changeNameNum ?? 0) > 1;
    return isPaid ? (ChangeNameConfigsHelper.getChangeNameDataById(PAID)?.YuanBao ?? 0) : null;
  }
}

/**
 * Region 1, given as a number or as text. A `const` below the class will do, as it is read when
 * methods run, after the module has loaded.
 */
const isAsia = () => Number(AppVars.regionNo) === 1;
