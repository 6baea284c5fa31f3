/*
 * Runs the VIP page: his own level and progress on top, a list of levels, and for the level shown
 * its pack, its super reward and its noble gifts. A full record goes from VipCtrl to VipModel and
 * arrives as VIPUIBACK in showAll; answers to single requests bring smaller parts. Each of them
 * ends in showLevels, which works out the red dots, picks the level to show and passes it to
 * showLevel. The fields hold the last known record and the choice, so they must be updated before
 * showLevels runs.
 */
import { Lang } from '../../framework/config/Lang';
import { SoundId } from '../../framework/sound/SoundId';
import { AppVars } from '../../framework/util/AppVars';
import { Direction, EuiUtils } from '../../framework/util/EuiUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Vmgr } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { PropType } from '../../records/PropType';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { firstShort } from '../../ui/cost/firstShort';
import { price } from '../../ui/cost/price';
import { OpenHelp } from '../../ui/rule/OpenHelp';
import { GiftType, VipConfigHelp } from './VipConfigHelp';
import { VipCtrl } from './VipCtrl';
import { VipModel, type VipRecord } from './VipModel';
import { VipViewSubSkin } from './VipViewSubSkin';

const RULES = 34;
const DIAMOND = 'icon/currency/currency_100002.png';
/** So many levels above his own can be looked at. */
const AHEAD = 10;
const NONE = -1;
/** The tabs of a level that has noble gifts. */
const RIGHTS = 0;
const GIFTS = 1;
/** Their numbers, in the same order. */
const TABS = [1, 2];

export interface VipLevelEntry {
  id: number;
  red: boolean;
}

/** What each VIP level brings, and how far the next one is. */
export class VipViewSub extends BaseTabPane<typeof VipViewSubSkin> {
  static override skin: object = VipViewSubSkin;
  private card = false;
  private gift_data: readonly number[] = [];
  private super_reward: readonly number[] = [];
  private day_reward = 0;
  /** The level that is shown, the one before a choice, and the one whose tab was set back. */
  private curSelectIndex = 0;
  private lastSelect = NONE;
  private curSelectBtn = NONE;
  private curIndex = RIGHTS;

  override onAdded(): void {
    const { gpTop, gpCard, actImg, buyBtn, listBtn, grpBelow } = this.ui, model = VipModel.ins(), role = RoleModel.ins();
    model.onEv('VIPUIBACK', this.showAll, this);
    model.onEv('VIPGIFTBACK', this.packBought, this);
    model.onEv('SUPERBACK', this.superTaken, this);
    model.onEv('VIPLIBAOBACK', this.showLevels, this);
    role.onEv('CHONGZHI', this.ask, this);
    role.onEv('EVENT_ATTR_UPDATE', this.showVip, this);
    this.hearTaps();
    listBtn.rows.replaceAll([]);
    this.curSelectIndex = 0;
    this.curIndex = RIGHTS;
    // Number turns a flag given as '0' into 0, which a plain truth test would count as set.
    const isReviewed = !!AppVars.isAuditing || !!Number(AppVars.isMiniGmAudit);
    for (const part of [gpTop, gpCard, actImg, buyBtn]) part.visible = !isReviewed;
    if (isReviewed) grpBelow.top = gpTop.top;
    this.showVip();
    this.refreshOn(this.ask, ...GameSceneModel.ins().newDay);
  }

  override onRemoved(): void {
    super.onRemoved();
    this.curSelectIndex = 0;
    // With NONE the first level shown after the pane is added again counts as new, so its texts
    // and rewards are filled again.
    this.lastSelect = this.curSelectBtn = NONE;
  }

  private hearTaps() {
    const { listBtn, listType, btn, superBtn, buyBtn, btnHelp } = this.ui;
    listBtn.tapSound = SoundId.TAP;
    this.addEUIEvent(listBtn, 'rowTap', ({ data }) => this.chooseLevel((data.item as VipLevelEntry).id));
    this.addEUIEvent(listType, 'selected', ({ data }) => this.chooseTab(data));
    this.addTouchEvent(btn, this.buy);
    this.addTouchEvent(superBtn, this.takeSuper);
    this.addTouchEvent(buyBtn, () => Vmgr.jump2ViewById(Func.RECHARGE));
    this.addTouchEvent(btnHelp, () => OpenHelp(RULES));
  }

  private get vip(): number {
    return RoleModel.ins().getAttrValue(RoleAttr.Vip);
  }

  private ask() {
    VipCtrl.ins().mainUI();
  }

  // News

  private showAll({ buyCard2, gift_data = [], super_reward = [], day_reward, total_var = 0 }: VipRecord) {
    const { progress, moneyBitLabel, moneyDnyLbl, superBtn } = this.ui;
    this.card = !!buyCard2;
    Object.assign(this, { gift_data, super_reward, day_reward });
    // showVip sets progress.max, which must be right before the text below is made: with a max of
    // 500 and a total of 380 it says 120 more.
    this.showVip();
    progress.value = total_var;
    moneyBitLabel.runs = moneyDnyLbl.runs = TextFlow(StringUtils.format(Lang.VIP_MORE, progress.max - total_var));
    superBtn.label = this.card ? Lang.PICK : Lang.GOBTN;
    this.showLevels();
  }

  private packBought({ gift_data = [] }: VipRecord) {
    this.gift_data = gift_data;
    this.showLevels();
  }

  private superTaken({ day_reward, super_reward = [] }: VipRecord) {
    Object.assign(this, { day_reward, super_reward });
    this.showLevels();
  }

  // His own level

  private showVip() {
    const { vipLvLabel, imgMedal, vipTopGroup, vipTopDnyGp, nextVipLabel, nextVipDnyLbl, labTop, progress } = this.ui, { vip } = this;
    const next = VipConfigHelp.getLvCnf(vip + 1), isFirstRegion = Number(AppVars.regionNo) === 1;
    vipLvLabel.text = StringUtils.format(Lang.VIP_NUM, vip);
    imgMedal.source = `vip_medal_${vip}_png`;
    vipTopDnyGp.visible = !!next && isFirstRegion;
    vipTopGroup.visible = !!next && !isFirstRegion;
    nextVipLabel.text = StringUtils.format(Lang.VIP_NUM, vip + 1);
    nextVipDnyLbl.text = `${vip + 1}`;
    labTop.text = next ? '' : Lang.VIP_TOP;
    // At the top there is no next row, so the bar measures against the Exp of his own level, and
    // against 1 if that row is missing too.
    progress.max = (next ?? VipConfigHelp.getLvCnf(vip))?.Exp ?? 1;
  }

  // The levels

  private isPackOpen(level: number): boolean {
    // Packs that cost diamonds count as waiting too, even if he cannot pay for them.
    return this.vip >= level && !this.gift_data.includes(level);
  }

  private isSuperOpen(level: number): boolean {
    const { card, vip, super_reward, day_reward } = this;
    // With the card each level up to his own gives once, and his own again whenever day_reward is
    // 0. At VIP 2 with 0, 1 and 2 taken and day_reward 0, level 2 is open and 0 and 1 are not.
    return card && vip >= level && (!super_reward.includes(level) || (!day_reward && level === vip));
  }

  private isSuperTaken(level: number): boolean {
    const { vip, super_reward, day_reward } = this;
    return (vip > level && super_reward.includes(level)) || (!!day_reward && level === vip);
  }

  private isLibraryOpen(level: number): boolean {
    return VipModel.ins().checkCurVipCanGet(level);
  }

  private showLevels() {
    const { scrBtn, listBtn } = this.ui, { vip } = this;
    const levels = Object.keys(VipConfigHelp.getLvCnfsMap()).map(Number).filter((level) => level <= vip + AHEAD);
    // Free noble gifts do not light this dot, though bestOf goes by them; the gifts tab has a dot
    // for them.
    const entries = levels.map((id): VipLevelEntry => ({ id, red: this.isPackOpen(id) || this.isSuperOpen(id) }));
    const level = this.bestOf(levels);
    listBtn.rows.replaceAll(entries);
    // The level doubles as the row index, which holds while the levels in the table run from 0
    // without a gap.
    listBtn.selectedIndex = level;
    // showLevel stores a tapped level in the same field, so the list scrolls when the page moves
    // by itself and keeps its place when it stays on his choice.
    if (level !== this.curSelectIndex) {
      this.curSelectIndex = level;
      // The one before stays in sight.
      EuiUtils.scrollToIndex(scrBtn, listBtn, Math.max(0, level - 1), false, Direction.VERTICAL, true);
    }
    this.showLevel(level);
  }

  /** Where something waits: it stays on his choice, goes on upwards from there, and begins anew. */
  private bestOf(levels: readonly number[]): number {
    const { curSelectIndex: now, lastSelect: last, vip } = this;
    const [isSuper, isPack, isLibrary] = [this.isSuperOpen, this.isPackOpen, this.isLibraryOpen].map((test) => test.bind(this));
    if (now <= vip && [isSuper, isPack, isLibrary].some((test) => test!(now))) return now;
    // Takes the kinds in order: super reward, pack, free gift. With last at 3 and packs open at 1
    // and 4 it goes to 4; with 1 alone it goes back to 1. With nothing open his own level is
    // shown.
    for (const test of [isSuper, isPack, isLibrary]) {
      const open = levels.filter((level) => test!(level));
      if (open.length) return (last === NONE ? undefined : open.find((level) => level > last)) ?? open[0]!;
    }
    return vip;
  }

  private chooseLevel(level: number) {
    VipModel.ins().dispatch('CHANGEBTNLIST');
    this.showLevel(level, true);
  }

  private showLevel(level: number, isTapped = false) {
    const row = VipConfigHelp.getLvCnf(level);
    if (!row) return;
    const { vipTitleLabel, labPassLevel, imgMark, listContext, listGift0, listSuper, btn, group, gotImg } = this.ui, { vip } = this;
    const isNew = level !== this.curSelectBtn, isBought = this.gift_data.includes(level);
    if (isNew) this.curIndex = RIGHTS;
    // VipModel.curVipId must be set before showTabs fills the tabs, since their red dot reads it.
    this.curSelectBtn = this.lastSelect = this.curSelectIndex = VipModel.ins().curVipId = level;
    vipTitleLabel.text = StringUtils.format(Lang.VIP_RIGHTS, level);
    labPassLevel.text = Lang.VIP_PASS_LEVEL[level] ?? '';
    imgMark.source = `vip_medal_${level}_png`;
    // These come from the tables, so a refresh of the same level leaves the lists as they are.
    // What is bought or taken can change with each answer and is drawn every time.
    if (isNew) {
      const lines = row.detailed.split(';'), hasExp = row.Exp > 0 && !Number(AppVars.isMiniGmAudit);
      EuiUtils.setListPlayRun(listContext, hasExp ? [StringUtils.format(Lang.VIP_EXP_LINE, row.Exp), ...lines] : lines);
      listGift0.rows.replaceAll(PropType.getRewardList(row.gift));
      listSuper.rows.replaceAll(PropType.getRewardList(row.superMonthlyCardReward));
    }
    btn.icon = row.price ? DIAMOND : null;
    btn.label = row.price ? `${row.price}` : Lang.FREE;
    btn.red = vip >= level && !isBought;
    group.visible = !isBought;
    gotImg.visible = isBought;
    gotImg.text = Lang.VIP_BOUGHT;
    this.showSuper(level);
    this.showTabs(level, isTapped);
  }

  private showSuper(level: number) {
    const { superBtn, gotImg0 } = this.ui, { card, vip } = this, isTaken = this.isSuperTaken(level);
    // Without the card the button stays on his own level even when the day's reward is taken, as
    // it then leads to the monthly cards. For the same reason it is greyed only with the card.
    superBtn.visible = !isTaken || (level === vip && !card);
    superBtn.greyed = card && (level > vip || isTaken);
    superBtn.red = this.isSuperOpen(level);
    gotImg0.visible = !superBtn.visible;
    gotImg0.text = Lang.PICKED;
  }

  // Its noble gifts

  private showTabs(level: number, isTapped: boolean) {
    const { listType, listGift, grpTeQuan } = this.ui, gifts = VipConfigHelp.getGifts(level);
    // In this mode one gift for money hides the tabs of the whole level, its free gifts included.
    const isHidden = !!Number(AppVars.isMiniGmAudit) && gifts.some(({ giftType }) => giftType === GiftType.MONEY);
    const hasTabs = ActivateUtils.checkIsOpen(Func.VIP_GIFTS) && this.vip >= level && gifts.length > 0 && !isHidden;
    listType.visible = hasTabs;
    grpTeQuan.top = hasTabs ? this.ui.grpLiBao.top : listType.top;
    if (!hasTabs) return this.showTab(RIGHTS);
    const numbers = [...new Set(gifts.map(({ Pos_1 }) => Pos_1))];
    // The rights need a tab with number 1. Gifts that all have Pos_1 1 give tabs 1 and 2, all with
    // 3 give 1 and 3, and several numbers stand as they are.
    listType.rows.replaceAll(numbers.length > 1 ? numbers : numbers[0] === 1 ? TABS : [1, numbers[0]!]);
    this.fillList(listGift, gifts);
    // After a tap curIndex holds: the rights for a new level, the open tab for the same one. After
    // news tabOf chooses.
    this.showTab(isTapped ? this.curIndex : this.tabOf(level));
  }

  private tabOf(level: number): number {
    // The pack is looked up in the last full record, not in this.gift_data, so one bought just now
    // does not pull the page to the gifts tab until the next full record.
    const isOpen = this.isLibraryOpen(level), hadPack = !!VipModel.ins().allData?.gift_data.includes(level);
    if (isOpen && hadPack && !this.isSuperOpen(level)) return GIFTS;
    return (isOpen || hadPack) && this.curIndex === GIFTS ? GIFTS : RIGHTS;
  }

  private chooseTab(index: number) {
    if (index === this.curIndex) return;
    VipModel.ins().dispatch('CHANGETYPELIST');
    this.showTab(index);
  }

  private showTab(index: number) {
    const { listType, grpTeQuan, grpLiBao } = this.ui;
    this.curIndex = index;
    // curIndex is set first, so if this line raises 'selected', chooseTab finds nothing changed
    // and stops.
    listType.selectedIndex = index;
    grpTeQuan.visible = index === RIGHTS;
    grpLiBao.visible = index !== RIGHTS;
  }

  // Taps

  private buy() {
    const { curSelectIndex: level, vip } = this, cost = VipConfigHelp.getLvCnf(level)?.price ?? 0;
    // Who has not reached the level hears so from the server.
    if (vip >= level && cost && firstShort([price('realyuanbao', cost)])) return;
    VipCtrl.ins().vipBuyGift(level);
  }

  private takeSuper() {
    if (this.card) VipCtrl.ins().vipSuperReward(this.curSelectIndex);
    else Vmgr.jump2ViewById(Func.MONTHLY_CARDS);
  }
}
