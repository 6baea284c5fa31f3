import type { ItemData, ItemVirtualData } from '../../../build/types/tables';
import { type Group, Label, time } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { GODEQUIP_KINDS } from '../../framework/util/constants';
import { DateUtils } from '../../framework/util/DateUtils';
import { DisplayUtils } from '../../framework/util/DisplayUtils';
import { Log } from '../../framework/util/Log';
import { StringUtils } from '../../framework/util/StringUtils';
import { TimeDownController } from '../../framework/util/TimeDownController';
import { Span } from '../../framework/util/timeStyles';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { GMCtrl } from '../../login/gm/GMCtrl';
import { RoleHelper } from '../../role/RoleHelper';
import { RoleModel } from '../../role/RoleModel';
import { GameSceneModel } from '../../role/GameSceneModel';
import { ItemKind, ItemSubKind } from '../../records/itemKinds';
import { arriveNow } from '../../ui/kit/arriveNow';
import { onInk } from '../../ui/kit/look';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { PropItemInfo } from '../../records/PropItemInfo';
import { UNCOUNTED } from '../bagConstants';
import { BagModel } from '../BagModel';
import { TipWin } from '../TipWin';
import { ItemGetWayHelper } from '../ways/ItemGetWayHelper';
import { type AttrBlock, TipEleAttrComponent } from './attr/TipEleAttrComponent';
import { BadgeTipNowGradeCom } from './BadgeTipNowGradeCom';
import { EleBtnMenu, type MenuButton } from './EleBtnMenu';
import { EleDesc } from './EleDesc';
import { EleItemTitle } from './EleItemTitle';
import { EleLine } from './EleLine';
import { showLines, type TipLine, typeLine, useLine } from './tipLines';
import type { TipMenuEntry } from './tipMenu';
import { TipsBaseSkin2 } from './TipsBaseSkin2';

const OPENS = 118;
/** The body scrolls where it is higher than this part of the screen. */
const MOST_BODY = 0.58;
const QUICK = 1000;
const MOST_ADDED = 100;

/** What a tip shows: a stack of the bag, or a thing that the player only sees. */
export type TipRecord = BagItemInfo & Partial<PropItemInfo> & { LuckFunc?: () => void };

/** Says what a thing is. Single kinds of things fill in what they have to say. */
export class TipBase extends BaseWin<typeof TipsBaseSkin2> {
  static override skin: object = TipsBaseSkin2;
  static override readonly keepUnderVisible = true;

  bagItemInfo!: TipRecord;
  /** All that it was opened with. */
  params: readonly unknown[] = [];
  /** What the icon shows. */
  propItem!: PropItemInfo;
  /** Its row, as the record changes it. */
  propData!: Partial<ItemData>;
  /** Does a line stand above the buttons? */
  menuLine = false;
  menuBtns: EleBtnMenu | null = null;
  private countdown: TimeDownController | null = null;
  private countdownLabel: Label | null = null;
  private holyEffect: BaseUIEntity | null = null;
  private lastAdded = 0;
  private addCount = 0;

  get bagModel(): BagModel {
    return BagModel.ins();
  }

  override initUI(): void {
    super.initUI();
    if (TipWin.canPlayedSound) SoundMgr.ins().playSoundById(OPENS);
    this.ui.scrollGroup.on('contentResize', this.fitBody, this);
  }

  parseParam(args: readonly unknown[]): void {
    this.bagItemInfo = args[0] as TipRecord;
    this.params = args;
  }

  override open(...args: unknown[]): void {
    super.open();
    this.parseParam(args);
    const { bagItemInfo: info } = this;
    const { ItemNo: no } = info;
    const row: ItemData | ItemVirtualData | undefined = isNumber(no) ? Conf.ItemData[Number(no)] : Conf.ItemVirtualData[`${no}`];
    if (!row) {
      console.error(Log.LangLog[1129], no);
      return;
    }
    this.propItem = this.iconOf(info, no);
    this.propData = { ...row, ...(info.Rare && { Rare: info.Rare }) };
    this.showCount();
    this.removeGroupChildren();
    this.setView();
    this.addItemId();
    this.addRewPreTips();
    this.ui.card.settle();
    arriveNow(this.ui.card);
  }

  override close(...args: unknown[]): void {
    super.close(...args);
    this.countdown?.stop();
  }

  // What it is made of

  removeGroupChildren(): void {
    this.ui.scrollGroup.clear();
    this.ui.scrollContent.clear();
    this.menuBtns = null;
    this.fitBody();
  }

  /** Puts something into the part that scrolls. */
  addScrollGroup(element: Group): void {
    this.ui.scrollGroup.add(element);
  }

  /** Puts something below that part. */
  addScrollContent(element: Group): void {
    this.ui.scrollContent.add(element);
  }

  addDesc(text: string | undefined, inBody = false): void {
    if (!text) return;
    if (inBody) this.addScrollGroup(new EleDesc(text));
    else this.addScrollContent(new EleDesc(text));
  }

  /** Puts a block of attributes into the part that scrolls. */
  addAttr(block: AttrBlock): void {
    this.addScrollGroup(new TipEleAttrComponent(block));
  }

  /** Says how far the badge has come of which this is a piece. */
  addBadgeStu(): void {
    this.addScrollGroup(new BadgeTipNowGradeCom(this.bagItemInfo));
  }

  addLine(y?: number, parent: Group = this.ui.scrollGroup): void {
    parent.add(new EleLine(y));
  }

  // What it says

  setView(): void {
    const { item, item6 } = this.ui;
    const isWare = this.propData.Kind === ItemKind.CHIP;
    (isWare ? item6 : item).data = this.propItem;
    item.visible = !isWare;
    item6.visible = isWare;
    if (this.propData.Kind === ItemKind.EQUIP && this.propData.SubKind === ItemSubKind.HOLY) this.addNewDb();
    this.setQuality();
    this.setName();
    this.setInfo();
    this.showMenu([]);
  }

  setQuality(): void {
    this.ui.imgQuality.source = this.bagModel.getRarityBg(this.propData.Rare ?? 1);
  }

  setName(): void {
    this.ui.labName.text = PropItemInfo.getName(this.propData);
  }

  setInfo(): void {
    this.setInfos([this.getTypeTipDsc(), this.getActTipDsc()]);
  }

  /** The line that says what it is. */
  getTypeTipDsc(text?: string): TipLine {
    return typeLine(text);
  }

  /** The line that says what it is good for; what its row says goes before the text. */
  getActTipDsc(text?: string): TipLine {
    return useLine(this.propData.TipsDsc || text);
  }

  /** Fills the two lines beside the icon. */
  setInfos(lines: readonly (TipLine | undefined)[]): void {
    showLines(this.ui, lines);
  }

  /** The second line tells how good it is. */
  setScore(score: number | string): void {
    const { grpLine2, labTitle2, labValue2 } = this.ui;
    labTitle2.text = Lang.APPREISAL2;
    labValue2.text = `${score}`;
    DisplayUtils.setVisibleAndLayout(grpLine2, true);
  }

  /** Holy weapons shine. */
  addNewDb(): void {
    this.holyEffect ??= createDB('shenhuawuqitips', 0, 0, this.ui.gp_Eff);
    this.holyEffect.play(`effect${this.propData.Rare}`);
  }

  // How many the player has

  showItemNum(): void {
    const no = Number(this.propItem.ItemNo);
    this.showHas(this.bagModel.getGoodsNumByNo(no));
  }

  showEquipNum(): void {
    this.showHas(this.bagModel.getGoodsNumByNo(Number(this.propItem.ItemNo), true));
  }

  showVirtualNum(): void {
    const { ItemNo: key } = this.propItem;
    const attr = RoleHelper.getAttrId(key), money = RoleHelper.getMoneyId(key), role = RoleModel.ins();
    // Of others only their own mode knows how many there are.
    const count = attr !== undefined ? role.getAttrValue(attr) : money !== undefined && role.getMoneyValue(money);
    if (count) this.showHas(count);
  }

  checkIsEquip(): boolean {
    const { Kind } = this.propData;
    return Kind !== undefined && Kind !== ItemKind.GOODS && Kind !== ItemKind.FRAGMENT;
  }

  // The buttons

  /** Shows those of these buttons that `judgeMenuItem` lets through. */
  showMenu(entries: readonly TipMenuEntry[]): void {
    const shown = entries.filter(({ btnName }) => this.judgeMenuItem(btnName));
    if (!shown.length) return;
    if (this.menuLine) this.addLine(undefined, this.ui.scrollContent);
    this.menuBtns = new EleBtnMenu(
      shown, (btnName) => this.onMenuBtnsClick(btnName), (button, entry) => this.onRefreshMenuItem(button, entry),
    );
    this.addScrollContent(this.menuBtns);
    this.addBtnRedImg();
  }

  /** The place to mark buttons that something waits behind. */
  addBtnRedImg(): void {}

  judgeMenuItem(_btnName: string): boolean {
    return false;
  }

  onRefreshMenuItem(_button: MenuButton, _entry: TipMenuEntry): void {}

  onMenuBtnsClick(_btnName: string): void {
    this.closeSelf();
  }

  /** Only of what the player owns, and where there is a way. */
  judgeMenuGetWay(): boolean {
    return !!this.bagItemInfo.Id && !ItemGetWayHelper.isEmptyItemWay(Number(this.propItem.ItemNo));
  }

  handleMenuGetWay(): void {
    Vopen('ItemGetWayView', this.propItem.ItemNo);
  }

  // What only some have

  /** Opens what a gift gives, and how often. */
  addRewPreTips(): void {
    const { grpContent } = this.ui;
    const { RewPreId } = this.propData;
    grpContent.find('labRate')?.removeSelf();
    if (!RewPreId) return;
    const label = Object.assign(new Label(Lang.LOOK_RATE), onInk.strong, { name: 'labRate', underline: true, right: 23, y: 120, touchable: true });
    label.on('tap', () => Vopen('RewardPreView', RewPreId));
    grpContent.add(label);
  }

  /** Counts down until it is gone; the end is in seconds of the server. */
  itemDeleteCD(label: Label, end: number, format: string = Lang.ITEM_DELETE_TIME): void {
    const left = GameSceneModel.ins().getLeftTime(end);
    this.countdown?.stop();
    this.countdownLabel = label;
    if (left <= 0) return this.timeOverCB();
    this.countdown = new TimeDownController(label);
    const tick = (_: Label, ms: number) =>
      (label.text = StringUtils.format(format, DateUtils.getFormatBySecond(ms / 1000, Span.PADDED_UNITS)));
    this.countdown.start(left * 1000, tick, this.timeOverCB, this);
  }

  timeOverCB(): void {
    this.countdown?.stop();
    if (this.countdownLabel) this.countdownLabel.text = '';
  }

  /** Developers read its number, and get one by a tap. */
  addItemId(): void {
    if (!GMCtrl.ins().dbgItemTips || !isNumber(this.propItem.ItemNo) || !this.propData.ItemName) return;
    this.addLine(undefined, this.ui.scrollContent);
    const title = new EleItemTitle(StringUtils.format(Log.LangLog[1279] ?? 'ItemNo: {0}', this.propItem.ItemNo));
    title.touchable = true;
    title.on('tap', this.GmListener, this);
    this.addScrollContent(title);
  }

  /** Quick taps bring ten times as many, up to a hundred. */
  GmListener(): void {
    const now = time.sinceStart();
    const isQuick = this.addCount && now - this.lastAdded < QUICK;
    this.addCount = isQuick ? Math.min(MOST_ADDED, this.addCount * 10) : this.addCount || 1;
    this.lastAdded = now;
    GMCtrl.ins().gmAdd(Number(this.propItem.ItemNo), this.addCount);
  }

  private iconOf({ AwakeLv, Streng, Rare, Star, RefineGrade, LinkQueenNo, DestinyInfo }: TipRecord, no: number | string) {
    const own = { AwakeLv, Streng, Rare, Star, RefineGrade, LinkQueenNo, DestinyInfo };
    const what = { ItemNo: no, PropType: isNumber(no) ? 'item' : `${no}`, param: this.bagItemInfo };
    return Object.assign(new PropItemInfo(), own, what, { isCanClick: true });
  }

  private showCount() {
    const { SubKind = 0 } = this.propData;
    DisplayUtils.setVisibleAndLayout(this.ui.gpHas, false);
    if (!isNumber(this.propItem.ItemNo)) this.showVirtualNum();
    else if (!this.checkIsEquip() && !UNCOUNTED.includes(SubKind)) this.showItemNum();
    else if (GODEQUIP_KINDS.includes(SubKind)) this.showEquipNum();
  }

  private showHas(count: number) {
    this.ui.hasNum.text = CommonUtils.transNum(count);
    DisplayUtils.setVisibleAndLayout(this.ui.gpHas, true);
  }

  private fitBody() {
    const { scroll, scrollGroup } = this.ui;
    scroll.height = scrollGroup.count ? Math.min(scrollGroup.contentHeight, Math.round(this.height * MOST_BODY)) : 0;
  }
}

const isNumber = (no: number | string) => !Number.isNaN(Number(no));
