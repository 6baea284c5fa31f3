/*
 * Runs the challenge tab of the arena: the list of opponents, the player's standing, tickets, the
 * refresh button with its countdown, the skip toggle and the weekly boxes. onAdded wires
 * everything up and then sends its requests; the answer reaches onReq, which redraws most of the
 * tab from the message and from ArenaModel. Boxes and tickets also have triggers of their own. The
 * pane can be added again after its removal, so onAdded has to reset what an earlier stay left
 * behind.
 */
import { DEFENCE, FightType } from '../../battle/sim/fightTypes';
import { Picture } from '../../engine';
import { BagModel } from '../../bag/BagModel';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { onSetback } from '../../framework/net/setback';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { SECOND } from '../../framework/util/milliseconds';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Vopen } from '../../framework/view/ViewMgr';
import { GuideModel } from '../../main/guide/GuideModel';
import { PropItemInfo } from '../../records/PropItemInfo';
import { RedPointModel } from '../../role/RedPointModel';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { shopHadOpen } from '../../shop/shopRules';
import { CmnBuyView } from '../../ui/buy/CmnBuyView';
import { ArenaRewBox } from '../../ui/rank/ArenaRewBox';
import { BoxState } from '../../ui/reward/CmnRewBox';
import { calcVal } from '../../ui/reward/ProBoxUtils';
import { Toast } from '../../ui/toast/Toast';
import { uiHooks } from '../../ui/uiHooks';
import { ArenaChallengeSkin } from './ArenaChallengeSkin';
import { ArenaCtrl } from './ArenaCtrl';
import { ArenaModel } from './ArenaModel';
import { showSeasonLeft } from './showSeasonLeft';

const Shop = { ARENA: 1004, WINS: 1018 } as const;
const SHOP_RED = 16020;
const DEFENCE_RED = 34601;
const LESSON = 3401;
const SKIP = 627;
const TICKETS_AT_ONCE = 10;
/** Numbers are written in full below 100,000. */
const FULL = 2;
/** What a box is, by what the server says of it. */
const states = [BoxState.CLOSED, BoxState.READY, BoxState.TAKEN] as const;
/** Their middles lie on the bar. */
const HALF_BOX = 64;
/** So much of the way to the first box is always to be seen. */
const LEAST = 8;

/** Whom the player can challenge, how he stands, and the boxes for his challenges of the week. */
export class ArenChallengeView extends BaseTabPane<typeof ArenaChallengeSkin> {
  static override skin: object = ArenaChallengeSkin;
  /**
   * boxes and marks run in parallel: index i in both belongs to entry i of BoxInfo, and makeBoxes
   * rebuilds the two together.
   */
  private readonly boxes: ArenaRewBox[] = [];
  private readonly marks: Picture[] = [];
  /** The next opponents come in one after another. */
  private isFirst = true;
  /**
   * Seconds until btnRefresh can be used again; it matters only while the countdown runs.
   */
  private lockedFor = 0;

  override onAdded(): void {
    const { ui } = this, model = ArenaModel.ins(), points = RedPointModel.ins(), { ItemNo, DayTime } = Conf.ArenaData;
    this.isFirst = true;
    // onRemoved stops the countdown but leaves the button disabled with its last seconds on it, so
    // a pane that is added again has to unlock it first.
    this.unlock();
    ui.btnSkip.label = Lang.SKIP_FIGHT;
    ui.labTip.text = StringUtils.format(Lang.ARENALABEL1, `${DayTime}:00`);
    ui.imgTicket.source = PropItemInfo.getIoncUrl(ItemNo);
    // inLayout goes along with visible so that a hidden shop button takes no room in its row.
    for (const shop of [ui.btnShop, ui.btnWinShop]) shop.visible = shop.inLayout = !CommonUtils.IsIosSmallAu;
    this.addTouchEvent(ui.btnRefresh, () => this.touchRef());
    this.addTouchEvent(ui.btnShop, () => this.openShop(Shop.ARENA));
    this.addTouchEvent(ui.btnWinShop, () => this.openShop(Shop.WINS));
    this.addTouchEvent(ui.btnDefence, () => FightCtrl.ins().requestArenaDefauce(DEFENCE, FightType.ARENA));
    this.addTouchEvent(ui.btnAdd, () => CmnBuyView.openQuick(Conf.ArenaData.QuickNo, TICKETS_AT_ONCE, 1));
    this.addTouchEvent(ui.btnRecord, () => ArenaCtrl.ins().sendReportMsg());
    this.addTouchEvent(ui.imgTicket, () => uiHooks.showTips(PropItemInfo.createCfgItem(ItemNo, 1)!));
    this.addEUIEvent(ui.btnSkip, 'change', () => this.onSkip());
    this.observe(model.postReport, (records) => Vopen('ArenaRecordView', records));
    this.observe(model.postChallenge, (list) => this.onReq(list));
    this.observe(model.postBox, () => this.refBox());
    this.refreshOn(this.showTickets, ...BagModel.ins().on('BAG_INFO_CAHNGE', 'BAG_EQUIP_INFO_CAHNGE'));
    this.refreshOn(this.showPower, ...RoleModel.ins().on('ATTRS_CHANGED'));
    this.refreshOn(() => {
      ui.btnShop.red = points.getServerRP(SHOP_RED);
      ui.btnDefence.red = points.getServerRP(DEFENCE_RED);
    }, points.postServerRPUpdate);
    // The toggle has flipped before the server has answered, so a setback puts it back to the
    // stored isSkip.
    onSetback(() => this.showSkip(), this, SKIP);
    // The requests follow the observers above, so that their answers find somebody listening.
    ArenaCtrl.ins().sendChallengeMsg();
    FightCtrl.ins().arraySystemRequest(FightType.ARENA);
    // The season is asked for only while the model has none; onSkip needs it to find its limit.
    if (!model.season) ArenaCtrl.ins().sendEnter();
    this.coverForLesson();
  }

  override onRemoved(): void {
    super.onRemoved();
    // Without this the countdown would go on ticking against a pane that has been taken away.
    TimerMgr.ins().removeAll(this);
    this.ui.list.rows.replaceAll([]);
  }

  /** In his first lesson here the player's first tap only goes on with it. */
  private coverForLesson() {
    const { guideCover } = this.ui;
    // The cover lies over the tab just while the current guide step is LESSON, and the first tap
    // on it hides it again.
    guideCover.visible = GuideModel.ins().currentId === LESSON;
    this.addTouchEvent(guideCover, () => (guideCover.visible = false));
  }

  private openShop(shop: number) {
    if (shopHadOpen(shop)) Vopen('ShopView', shop);
  }

  // Opponents

  private onReq({ self_rank, integral, box_battle_cnt, time }: Parameters<ArenaModel['postChallenge']>[0]) {
    const { labRank, labIntegral, labWeek, labTime } = this.ui;
    this.showRivals();
    labRank.text = `${self_rank}`;
    labIntegral.text = StringUtils.format(Lang.ARENA_POINTS, integral);
    labWeek.text = StringUtils.format(Lang.ARENA_WEEK_COUNT, box_battle_cnt);
    // The callback asks for the challenge data anew, which leads back into onReq.
    showSeasonLeft(labTime, time, () => ArenaCtrl.ins().sendChallengeMsg());
    this.showSkip();
    this.showPower();
    this.refBox();
  }

  /** After a battle the list stands where it was. */
  private showRivals() {
    const { scroll, list } = this.ui, model = ArenaModel.ins(), { listScrollV, arenaInfo: { FightRank = [] } } = model;
    // The entrance one after another is kept for the first list since the pane was added, and only
    // when no scroll position is waiting; otherwise the rows are simply exchanged.
    if (this.isFirst && !listScrollV) this.fillList(list, FightRank);
    else list.rows.replaceAll(FightRank);
    this.isFirst = false;
    if (!listScrollV) return;
    scroll.settle();
    scroll.scrollY = listScrollV;
    // The position is good for one use; left in place, it would pull every later list back to the
    // same spot.
    model.listScrollV = 0;
  }

  private showPower() {
    const power = RoleModel.ins().getAttrValue(RoleAttr.ArenaAttScore);
    this.ui.labPower.text = StringUtils.format(Lang.ARENA_POWER, CommonUtils.transNum(power, FULL));
  }

  private showTickets() {
    this.ui.labTicket.text = CommonUtils.transNum(uiHooks.itemsHeld(Conf.ArenaData.ItemNo), FULL);
  }

  // Refreshing

  private touchRef() {
    const { btnRefresh } = this.ui;
    ArenaCtrl.ins().sendChallengeMsg(true);
    // A RefreshTime of 0 means no lock at all. With 5 the label starts at 5, the ticks show 4 to
    // 1, and the fifth tick unlocks the button.
    this.lockedFor = Conf.ArenaData.RefreshTime;
    if (!this.lockedFor) return;
    btnRefresh.enabled = false;
    btnRefresh.label = StringUtils.format(Lang.SECOND, this.lockedFor);
    // The timer is not given a number of rounds that matches the seconds; it is unlock that ends
    // it.
    TimerMgr.ins().doTimer(SECOND, 0, this.tick, this);
  }

  private tick() {
    if (--this.lockedFor <= 0) this.unlock();
    else this.ui.btnRefresh.label = StringUtils.format(Lang.SECOND, this.lockedFor);
  }

  private unlock() {
    const { btnRefresh } = this.ui;
    // The timer is found by the method and its owner, so both must be the same as in touchRef.
    // onAdded also comes through here when no timer is running.
    TimerMgr.ins().remove(this.tick, this);
    btnRefresh.enabled = true;
    btnRefresh.label = Lang.REFRESH;
  }

  // Skipping

  private showSkip() {
    this.ui.btnSkip.selected = !!ArenaModel.ins().arenaInfo.isSkip;
  }

  private onSkip() {
    // The toggle already shows the new state here. Switching off is passed on without a condition,
    // while switching on needs at least this many battles: with a limit of 30, a BattleTime of 30
    // is enough, and 29 turns the toggle back and tells the player the number.
    const { btnSkip } = this.ui, model = ArenaModel.ins(), least = model.seasonLimitCnt(model.season);
    if (!btnSkip.selected) return ArenaCtrl.ins().sendSkipMsg(1);
    if ((model.arenaInfo.BattleTime ?? 0) >= least) return ArenaCtrl.ins().sendSkipMsg(0);
    btnSkip.selected = false;
    Toast.popTip(StringUtils.format(Lang.ARENA_CHALLAGE_TIME_NO_ENOUGH, least));
  }

  // Boxes

  private refBox() {
    const { barBox } = this.ui, { boxCfg, arenaInfo: { BoxInfo = [], BattleTime = 0 } } = ArenaModel.ins();
    const goals = Object.values(boxCfg).map((row) => row!.BattleCnt), [first = 0] = goals;
    // Boxes are matched to the server's entries by index below, so with unequal counts nothing is
    // drawn and the earlier boxes stay as they were.
    if (BoxInfo.length !== goals.length) return console.error(`The arena has ${goals.length} boxes, and the server ${BoxInfo.length}`);
    // Existing boxes are kept while their number stays the same, and just get new data.
    if (this.boxes.length !== goals.length) this.makeBoxes(goals.length);
    BoxInfo.forEach(({ box_no, box_state }, i) => {
      // A box_no that isn't in the configuration gets a goal and a reward of 0, and a state
      // outside the three known ones counts as closed.
      const { BattleCnt = 0, RewardNo = 0 } = boxCfg[box_no] ?? {}, state = states[box_state] ?? BoxState.CLOSED;
      this.marks[i]!.visible = BattleTime >= BattleCnt;
      this.boxes[i]!.data = { no: box_no, rewId: RewardNo, state, condition: BattleCnt, isRed: state === BoxState.READY };
    });
    // Up to the first goal the value is squeezed so that the bar is never empty. With a first goal
    // of 10, no battles give 8 / 18 * 10, about 4.4, and 10 battles give exactly 10, so the bar
    // runs on without a jump into the plain count above it.
    calcVal(barBox, BattleTime <= first ? ((BattleTime + LEAST) / (first + LEAST)) * first : BattleTime, goals);
  }

  private makeBoxes(count: number) {
    const { grpBox } = this.ui, { width, height } = grpBox;
    // splice empties both arrays and hands over the old parts in one go, so they leave the display
    // before their successors are added.
    for (const part of [...this.boxes.splice(0), ...this.marks.splice(0)]) part.removeSelf();
    for (let i = 0; i < count; i++) {
      // The bar is cut into equal stretches with a box at the end of each: at a width of 500 and 5
      // boxes the middles lie at 100, 200 and so on, the last at the right end itself.
      const x = (width / count) * (i + 1);
      const box = grpBox.add(new ArenaRewBox());
      this.boxes.push(Object.assign(box, { x: x - box.width / 2, y: height / 2 - HALF_BOX }));
      // The star is added after its box and so lies above it; being untouchable, it lets taps
      // through. It reaches from 54 to 18 left of the box's middle.
      const mark = Object.assign(new Picture('kit/star-on'), { x: x - 54, y: -8, width: 36, height: 36, touchable: false });
      this.marks.push(grpBox.add(mark));
    }
  }
}
