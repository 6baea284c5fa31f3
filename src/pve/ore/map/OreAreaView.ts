/*
 * Shows one area of a tier: up to four pillars, tabs for the other areas, and the player's own
 * yield. Opening stores the tier and area and asks the server for them; the drawing waits until
 * OreModel reports new area info and then reads everything from that model. Choosing another tab
 * changes the area and asks again, so requests and drawing meet only in the model. The flag
 * seeksTab stays set from opening until the first answer, and decides whether a refusal closes the
 * window and whether the tabs scroll. Two timers belong to the window and end with it.
 */
import type { ore_battle } from '../../../../build/types/messages';
import { Tween } from '../../../engine';
import type { BaseUIEntity } from '../../../framework/anim/BaseUIEntity';
import { createDB } from '../../../framework/anim/createDB';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { TimerMgr } from '../../../framework/event/TimerMgr';
import { onSetback } from '../../../framework/net/setback';
import { ColorUtil } from '../../../framework/util/ColorUtil';
import { DateUtils } from '../../../framework/util/DateUtils';
import { SECOND } from '../../../framework/util/milliseconds';
import { StringUtils } from '../../../framework/util/StringUtils';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { Span } from '../../../framework/util/timeStyles';
import { BaseWin } from '../../../framework/view/BaseWin';
import { Vopen } from '../../../framework/view/ViewMgr';
import { GameSceneModel } from '../../../role/GameSceneModel';
import { MoneyType } from '../../../role/MoneyType';
import { RedPointModel } from '../../../role/RedPointModel';
import { ConfirmBuyUseMonWin } from '../../../ui/dialog/ConfirmBuyUseMonWin';
import { Toast } from '../../../ui/toast/Toast';
import { OreCtrl } from '../OreCtrl';
import { OreConst } from '../OreConst';
import { OreHelper } from '../OreHelper';
import { OreModel } from '../OreModel';
import { openDefence } from '../openDefence';
import type { AreaTab } from './OreAreaTabItem';
import { OreAreaSkin } from './OreAreaSkin';
import { OreItem } from './OreItem';
import { showEnd, showNews } from './showEnd';

const RULES = 113;
const SHOP = 1022;
/**
 * Compared in initUI with what onSetback reports as refused; no other value closes the window.
 */
const AREA = 1256;
/**
 * Caps the spots even if the tier's MaxOreCnt is larger, since TAKEN has rows only for counts of 1
 * to 4.
 */
const MOST = 4;
const FRAMES = 3;
const GLIDE = 300;
/** Nearer than they are drawn, so that the pillars fill the sky. */
const NEAR = 1.25;

/** The places of the layout that so many spots take. */
const TAKEN: Readonly<Record<number, readonly number[]>> = { 1: [1], 2: [1, 4], 3: [2, 3, 4], 4: [1, 2, 3, 4] };

/** An area of a tier: its pillars with who holds them, and what the player's own one yields. */
export class OreAreaView extends BaseWin<typeof OreAreaSkin> {
  static override skin: object = OreAreaSkin;
  private tier = 1;
  /**
   * Counts from 1, while the index of the tabs counts from 0; both directions convert by one.
   */
  private area = 1;
  /** The tab of this area is still to be brought into sight. */
  private seeksTab = false;
  /** When the player took his pillar. */
  private since = 0;
  /**
   * Made on the first opening and afterwards only refreshed with another name, so grpBg never
   * collects several of them.
   */
  private scene: BaseUIEntity | null = null;
  /**
   * Slot i belongs to role_info[i]. Items are made when first needed and hidden, not removed, when
   * their spot is missing, so a slot keeps its item.
   */
  private readonly spots: OreItem[] = [];

  override initUI(): void {
    super.initUI();
    const { ui } = this, model = OreModel.ins(), { btnRecord, tabs } = ui;
    this.setBtnHelp(RULES);
    this.addTouchEvent(ui.btnRank, () => Vopen('OreRankView'));
    this.addTouchEvent(ui.btnChoose, () => Vopen('OreTierChooseView', this.tier));
    this.addTouchEvent(btnRecord, () => Vopen('OreRecordView'));
    this.addTouchEvent(ui.btnArray, openDefence);
    this.addTouchEvent(ui.btnShop, () => Vopen('OreShopView', SHOP));
    this.addTouchEvent(ui.btnEarn, () => Vopen('OreEarnRuleView'));
    this.addTouchEvent(ui.btnBuff, () => Vopen('OreBuffTipsView'));
    this.addTouchEvent(ui.btnBuy, () => this.buy());
    // Also heard when code moves the selection, which is why go() ignores the area that is already
    // set.
    this.addEUIEvent(tabs, 'selected', () => this.go(tabs.selectedIndex + 1));
    this.observe(model.postUpdateAreaInfo, () => this.showArea());
    // The counts come from the tier info, so an update of it redraws them without a new request
    // for the area.
    this.refreshOn(this.showCounts, model.postUpdateTierInfo, model.postUpdateOccupyBuyNum);
    this.refreshOn(() => showNews(btnRecord), RedPointModel.ins().postServerRPUpdate);
    model.onEv('BUY_OCCUPY_CNT', this.buy, this);
    // A new day asks for the tier info again; its update then reaches showCounts through the line
    // above.
    this.refreshOn(() => OreCtrl.ins().sendGetTierInfo(), ...GameSceneModel.ins().newDay);
    // Nothing of it is to be seen yet.
    onSetback((refused) => refused === AREA && this.seeksTab && this.closeSelf(), this);
  }

  override open(tier: number, area = 1): void {
    super.open();
    // Set before the next two calls, because showScene reads the tier and ask reads both. An area
    // left out means the first one.
    Object.assign(this, { tier, area, seeksTab: true });
    this.showScene();
    this.ask();
  }

  private ask() {
    OreCtrl.ins().sendGetAreaInfo(this.tier, this.area);
  }

  override close(): void {
    // Stops the clock of showHeld and a seekTab that still waits; both were registered with this
    // window as owner.
    super.close();
    TimerMgr.ins().removeAll(this);
  }

  private showScene() {
    // Tier types count from 1 and the colour words from 0, so type 1 reads entry 0.
    const { imgBg, grpBg } = this.ui, word = OreConst.TierDBColorArr2[OreHelper.getTierType(this.tier) - 1]!;
    // bg_sjzd_beijing{lv,lan,zi,cheng}_jpg dragon/ui/shengjingzhengduo_{lv,lan,zi,cheng}
    imgBg.source = `bg_sjzd_beijing${word}_jpg`;
    if (this.scene) this.scene.refresh(`shengjingzhengduo_${word}`);
    else this.scene = createDB(`shengjingzhengduo_${word}`, 0, 0, grpBg);
  }

  private go(area: number) {
    // showTabs sets selectedIndex from this same area. Without this check, a 'selected' event
    // raised by that would send a request, whose answer would fill the tabs again, and so on.
    if (area === this.area) return;
    this.area = area;
    this.ask();
  }

  // What the server tells

  private showArea() {
    const { areaInfo } = OreModel.ins();
    // Nothing is drawn until an area has been received.
    if (!areaInfo) return;
    this.showSpots(areaInfo);
    showEnd(this.ui.labEnd);
    this.showOwn(areaInfo);
    // Has to come before the tabs are sought, as it fills their rows.
    this.showCounts();
    if (!this.seeksTab) return;
    // Cleared at the first answer, so later updates of the area leave the tabs where the player
    // has scrolled them, and a later refusal no longer closes the window.
    this.seeksTab = false;
    // The rows have just been replaced, and seekTab reads their position and total width, so it
    // runs some frames later.
    TimerMgr.ins().setDelayFrame(FRAMES, this.seekTab, this, []);
  }

  /** A layout that nobody has written down is that of the tier's last area. */
  private get layout() {
    // Integer keys come out of Object.values in ascending order, so at(-1) is the highest area.
    // With areas 1 to 5 written down, area 7 takes the tempId of area 5; a tier without any areas
    // takes tempId 1.
    const areas = Conf.OreBattleArea[this.tier] ?? {}, { tempId } = areas[this.area] ?? Object.values(areas).at(-1) ?? { tempId: 1 };
    return Conf.OrePosTemp[tempId]!;
  }

  private showSpots({ role_info }: ore_battle.S2c_AreaInfo) {
    const { tier: tierNum, area: areaNum, layout, spots, ui: { grpArea } } = this;
    // With a count of 2 the places are 1 and 4: the first spot stands at layout[1] with idx 1, the
    // second at layout[2] with idx 4. An unknown tier gives a count of 0, and all spots are
    // hidden.
    const count = Math.min(OreHelper.getOreTierCnf()[tierNum]?.MaxOreCnt ?? 0, MOST), places = TAKEN[count] ?? [];
    for (let i = 0; i < MOST; i++) {
      const roleInfo = i < count ? role_info[i] : undefined;
      if (roleInfo) {
        const item = (spots[i] ??= grpArea.add(new OreItem()));
        Object.assign(item, { ...layout[i + 1]!.Pos, scale: NEAR, visible: true, data: { tierNum, areaNum, roleInfo, idx: places[i]! } });
      } else if (spots[i]) spots[i]!.visible = false;
    }
  }

  private showOwn({ sum_rate, ore_time }: ore_battle.S2c_AreaInfo) {
    const { labArea, labEarn } = this.ui, { tier, area } = this;
    labArea.text = StringUtils.format(Lang.ORE_AREA_NAME2, OreHelper.getTierName(tier, true, Lang.ORE_AREA_TYPE_NAME), area);
    labEarn.text = StringUtils.format(Lang.EVER_HOUR, sum_rate);
    // Keeps the start and not the duration, so each tick computes from the server's clock and a
    // late tick adds no error. At server time 10000 with ore_time 600 this is 9400; a minute later
    // showHeld gets 660.
    this.since = GameSceneModel.ins().serverTime - ore_time;
    TimerMgr.ins().doTimer(SECOND, 0, this.showHeld, this);
    // Fills the label at once instead of leaving it until the first tick.
    this.showHeld();
  }

  private showHeld() {
    this.ui.labHeld.text = DateUtils.getFormatBySecond(Math.round(GameSceneModel.ins().serverTime - this.since), Span.CLOCK);
  }

  private showTabs(count: number) {
    const { tabs } = this.ui, { tier: param, area } = this;
    tabs.rows.replaceAll(Array.from({ length: count }, (_, i): AreaTab => ({ title: `${i + 1}`, index: i + 1, param })));
    // Follows the new rows, so that the index points into the list that is now shown.
    tabs.selectedIndex = area - 1;
  }

  private seekTab() {
    // The farthest the tabs may scroll. With 900 of content in a width of 600 that is 300, so a
    // tab at 450 stops at 300 and one at 120 comes to the left edge. Content that fits gives 0.
    const { scrTabs, tabs } = this.ui, tab = tabs.rowAt(this.area - 1), most = Math.max(0, tabs.contentWidth - scrTabs.width);
    if (tab) Tween.of(tabs).to({ scrollX: Math.min(tab.x, most) }, GLIDE, 'sineOut');
  }

  private showCounts() {
    // Before any tier info both counts are 0 and therefore red.
    const { labOccupy, labPlunder } = this.ui, { tierInfo, areaInfo } = OreModel.ins(), { occ_cnt = 0, barry_cnt = 0 } = tierInfo ?? {};
    const words = (text: string, count: number) =>
      TextFlow(StringUtils.format(text, count > 0 ? ColorUtil.DARK_COMMON_GREEN : ColorUtil.DARK_COMMON_RED, count));
    labOccupy.runs = words(Lang.ORE_OCCUPY_CNT, occ_cnt);
    labPlunder.runs = words(Lang.ORE_PLUNDER_CNT, barry_cnt);
    if (areaInfo) this.showTabs(areaInfo.max_area);
  }

  // More occupations

  private buy() {
    // The row for the next purchase: after two purchases row 3 gives the price. When there is no
    // such row, the limit is reached and only a tip appears. Both the button and the
    // BUY_OCCUPY_CNT event end here.
    const { buy_cnt = 0 } = OreModel.ins().tierInfo ?? {}, next = Conf.OreBattleBuy[buy_cnt + 1];
    if (!next) return Toast.popTip(Lang.MONTH_BOSS_BUY_MAX);
    const buyLimitDesc = StringUtils.format(Lang.TOWERYL_BUY_TIPS1, OreHelper.getBuyLeft());
    const cost = { type: MoneyType.RealYuanBao, needNum: next.NeedYuanBao, buyLimitDesc };
    ConfirmBuyUseMonWin.showBuyView(Lang.TOWERYL_BUY_TIPS2, cost, () => OreCtrl.ins().sendBuyOccupyCnt());
  }
}
