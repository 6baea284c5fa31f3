/*
 * Shows the weekly cards as tabs, draws the days of a card or the contents of the pack below them,
 * and leads to the payment. Questions go out through WeeklyCardCtrl, answers are stored in
 * WeeklyCardModel, and its WEEKLY_INFO event brings them to cardCame, which rebuilds the tabs and
 * draws again. The lit tab is the shared state: drawing and buying both read it through weekNo, so
 * a late answer for another card cannot change what is sold. What the model holds is drawn at once
 * while a newer answer is on its way. A new day, or a countdown that runs out, sends the questions
 * again through askAll.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { Log } from '../../framework/util/Log';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { BaseWin } from '../../framework/view/BaseWin';
import { Pose } from '../../records/Pose';
import { Func } from '../../gate/Func';
import { PropType } from '../../records/PropType';
import { GameSceneModel } from '../../role/GameSceneModel';
import { full, onPaper, onPicture } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { DayState } from '../sign/DayState';
import { CardState, WeeklyCardModel } from './WeeklyCardModel';
import { WeeklyCardCtrl } from './WeeklyCardCtrl';
import type { WeekDay } from './WeeklyCardRenderer';
import { WeeklyHelp } from './WeeklyHelp';
import type { WeekTab } from './WeeklyTabBtn';

const HERO = 6013;
const PLACE = [-18, -6] as const;
/**
 * Days 1 to 6 fill the grid, two rows of three. The entry at index 6, the seventh day, goes to the
 * larger finalItem.
 */
const FIRST_DAYS = 6;
/** The log's words for a card without a price, and for one that no table knows. */
const [NO_PRICE, NO_CARD] = [1269, 1270];

/**
 * The days and the pack's rewards lie on the same paper, and showCard makes one set visible and
 * hides the other. finalItem, labZhiChong and imgHadBuy start hidden because nothing is known of a
 * card until the first answer.
 */
const skin = {
  backRect: { is: 'Veil' },
  grpAll: {
    is: 'Group', midX: 0, midY: 0, width: 720, height: 1130, touchable: false, parts: {
      imgBack: { is: 'Picture', ...full, source: 'week_card_back_png', touchable: true },
      midGrp: { is: 'HeroPainting', left: 360, top: 400, touchable: false, childrenTouchable: false },
      imgFront: { is: 'Picture', left: 0, right: 0, top: 452, source: 'week_card_front_png', touchable: false },
      imgTitleBg: { is: 'Picture', left: 44, top: 132, touchable: false },
      imgWord: { is: 'Picture', left: 40, top: 58, touchable: false },
      timeGroup: {
        is: 'Group', left: 46, top: 186, row: { gap: 8, alignY: 'middle' }, touchable: false, parts: {
          imgClock: { is: 'Picture', source: 'kit/clock' }, timeLabel: { is: 'Label', ...onPicture.strong },
        },
      },
      tabs: { is: 'TabBar', right: 36, top: 148, rowClass: 'WeeklyTabBtn', column: { gap: 16 } },
      paper: {
        is: 'Paper', left: 22, right: 22, top: 540, bottom: 26, parts: {
          listDay: { is: 'List', rowClass: 'WeeklyCardRenderer', left: 22, top: 36, grid: { columns: 3, gap: 10 } },
          finalItem: { is: 'WeeklyCardRenderer', right: 22, top: 58, scale: 1.8, visible: false },
          labZhiChong: { is: 'Label', ...onPaper.strong, midX: 0, top: 26, visible: false },
          listReward: { is: 'List', rowClass: 'WeeklyCardRenderer2', midX: 0, top: 78, grid: { columns: 3, gap: 12 } },
        },
      },
      btnBuy: { is: 'PayButton', midX: 0, bottom: 50, width: 300, height: 84 },
      imgHadBuy: { is: 'Badge', midX: 0, bottom: 70, scale: 1.5, colour: 'green', visible: false },
      btnClose: { is: 'CloseButton', right: 14, top: 30 },
    },
  },
} satisfies Parts;

/** Two cards that bring something on each of seven days, and a pack for who holds both. */
export class BlackGoldWeeklyCardView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly funcId = Func.WEEKLY_GIFTS;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const { tabs, midGrp, labZhiChong, imgHadBuy, btnClose } = this.ui, model = WeeklyCardModel.ins();
    midGrp.show(HERO, 0, Pose.AT_HOME, ...PLACE);
    labZhiChong.text = Lang.WEEKLY_CARD_ZHIGOU_TIPS;
    imgHadBuy.text = Lang.VIP_BOUGHT;
    // With no card named as open, mayChoose turns down each tab until the first answer comes.
    tabs.rows.replaceAll(this.tabsOf([]));
    tabs.check = (index) => this.mayChoose(index);
    this.addEUIEvent(tabs, 'selected', () => this.turn());
    this.addTouchEvent(btnClose, () => this.closeSelf());
    model.onEv('WEEKLY_INFO', this.cardCame, this);
    this.refreshOn(this.askAll, ...GameSceneModel.ins().on('EVENT_ZERO_HOUR'), ...GameSceneModel.ins().newDay);
    // Sent last, when the listener for WEEKLY_INFO stands. No open card is known yet, so the
    // server picks one.
    WeeklyCardCtrl.ins().reqInfo(0);
  }

  /** The card whose tab is lit. */
  private get weekNo(): number {
    // Without a lit tab this gives 0, the same number that asks for the first open card, so a
    // question sent with it still makes sense.
    return (this.ui.tabs.selectedItem as WeekTab | null)?.index ?? 0;
  }

  /**
   * Object.keys gives whole-number keys in rising order, so the tabs follow the card numbers: 1001
   * at position 0, 1002 at 1, 1003 at 2. A card in the table without a title here gets an empty
   * one instead of failing.
   */
  private tabsOf(open: readonly number[]): WeekTab[] {
    const titles: Record<number, string> = { 1001: Lang.WEEKLY_CARD_1001, 1002: Lang.WEEKLY_CARD_1002, 1003: Lang.WEEKLY_CARD_1003 };
    return Object.keys(WeeklyHelp.getWeeklyDataCnfsMap()).map(Number).map((index) =>
      ({ title: titles[index] ?? '', index, isOpen: open.includes(index) }));
  }

  /**
   * The answer decides whether the tab may be lit; a closed one is refused with a message.
   */
  private mayChoose(index: number): boolean {
    const { isOpen } = this.ui.tabs.rows.items[index] as WeekTab;
    if (!isOpen) Toast.popTip(Lang.ACT_CLOSE_NO_REWARD);
    return isOpen;
  }

  /**
   * Asks on each change of tab, even for a known card, and draws without waiting. Until an unknown
   * card is answered, daysOf gives its days as ahead.
   */
  private turn() {
    WeeklyCardCtrl.ins().reqInfo(this.weekNo);
    this.showCard();
  }

  /** A new day: those that were bought have one more. */
  private askAll() {
    // Cards that were never answered are left out; turn or cardCame asks for them once their tab
    // is lit.
    const known = (this.ui.tabs.rows.items as WeekTab[]).filter(({ index }) => WeeklyCardModel.ins().getWeeklyInfo(index));
    for (const { index } of known) WeeklyCardCtrl.ins().reqInfo(index);
  }

  /** What came may be of another card: then only the tabs change. */
  private cardCame({ open_weekcards }: { open_weekcards: readonly number[] }) {
    // The lit position is read before the rows are replaced, so that it can be put back whatever
    // the new rows do to the selection.
    const { tabs } = this.ui, entries = this.tabsOf(open_weekcards), before = tabs.selectedIndex;
    tabs.rows.replaceAll(entries);
    const first = entries.findIndex(({ isOpen }) => isOpen);
    // The lit tab stays while its card is open; otherwise the first open one takes over. With
    // position 0 lit and only 1002 and 1003 open, entries[0] is closed, first is 1, and the second
    // tab is lit. If none is open, first is -1 and the selection is left alone.
    tabs.selectedIndex = entries[before]?.isOpen || first < 0 ? before : first;
    // The answer may have been for another card than the one now lit. This does not go round in
    // circles: the model stores a card before it sends the event, so the answer for the lit card
    // finds it known.
    if (!WeeklyCardModel.ins().getWeeklyInfo(this.weekNo)) WeeklyCardCtrl.ins().reqInfo(this.weekNo);
    this.showCard();
  }

  private showCard() {
    const { tabs, imgWord, imgTitleBg, listDay, finalItem, labZhiChong, listReward, btnBuy } = this.ui, { weekNo } = this;
    const row = WeeklyHelp.getWeeklyItemDataCnfsMap(weekNo);
    if (!row) return console.error(Log.LangLog[NO_CARD]!, weekNo);
    // A row that has no rewards by day is the pack; the flag decides which half of the paper is
    // shown.
    const isPack = !row.DayReward.length, days = this.daysOf(weekNo);
    // img_zhouka_meisuzi{1..3}_png
    imgWord.source = `img_zhouka_meisuzi${tabs.selectedIndex + 1}_png`;
    imgTitleBg.source = isPack ? 'img_zhouka_biaoti2_png' : 'img_zhouka_biaoti1_png';
    listDay.visible = finalItem.visible = !isPack;
    labZhiChong.visible = listReward.visible = isPack;
    if (isPack) listReward.rows.replaceAll(PropType.getRewardList(row.BuyReward ?? 0));
    else {
      listDay.rows.replaceAll(days.slice(0, FIRST_DAYS));
      finalItem.data = days[FIRST_DAYS]!;
    }
    if (!row.ChongZhiId) return console.error(Log.LangLog[NO_PRICE]!);
    // The button does not pay on its own tap: it hands the paying step to buy, which calls it only
    // after its checks.
    btnBuy.show({ id: row.ChongZhiId, words: Lang.STAR_SOUL_PAY_NUM, ask: (buy) => this.buy(buy) });
    this.showTime(isPack);
  }

  private daysOf(card: number): WeekDay[] {
    const model = WeeklyCardModel.ins(), states = model.getDayData(card), isBought = model.getWeeklyInfo(card)?.is_buy === CardState.BOUGHT;
    // States are keyed from 1, so states[day_no] is the day itself and states[i] the day before.
    // For a bought card with 2, 0, 0 the second day has status 0 after a 2 and is next, while the
    // third follows a 0 and is not. The first day has no day before it and is never next. A day
    // the server did not name counts as ahead.
    return (WeeklyHelp.getWeeklyItemDataCnfsMap(card)?.DayReward ?? []).map((reward, i) => {
      const day_no = i + 1, status = states[day_no] ?? DayState.AHEAD;
      return { card, day_no, status, reward, isBought, isNext: isBought && !status && !!states[i] };
    });
  }

  /**
   * An unknown card counts as neither bought nor locked: the button is shown and enabled, the
   * clock is hidden.
   */
  private showTime(isPack: boolean) {
    const { timeGroup, timeLabel, btnBuy, imgHadBuy } = this.ui, info = WeeklyCardModel.ins().getWeeklyInfo(this.weekNo);
    const isBought = info?.is_buy === CardState.BOUGHT, isLocked = info?.is_buy === CardState.LOCKED;
    btnBuy.visible = !isBought;
    // A locked pack looks grey but still takes taps, so that buy can say what must be bought
    // first. Another locked card is disabled altogether.
    btnBuy.enabled = isPack || !isLocked;
    btnBuy.greyed = isLocked;
    imgHadBuy.visible = isBought;
    // The clock is hidden for a bought card, yet the countdown below starts for it too: its end is
    // what asks for the next day.
    timeGroup.visible = !!info && !isBought;
    // The offer is over, or the day of a card.
    if (info) showTimeLeft(timeLabel, info.end, { done: () => this.askAll() });
  }

  /**
   * The checks run at the moment of the tap, with what the model holds for the lit card. For an
   * unknown card the tap only asks, and a second tap is needed to pay.
   */
  private buy(pay: () => void) {
    const info = WeeklyCardModel.ins().getWeeklyInfo(this.weekNo);
    if (info?.is_buy === CardState.LOCKED) return Toast.popTip(Lang.HEIJING_ZHICHONG_TIP);
    // Its question was refused, or is under way.
    if (!info) return WeeklyCardCtrl.ins().reqInfo(this.weekNo);
    // The model keeps a card after its end has passed, so the time is looked at once more before
    // paying.
    if (!GameSceneModel.ins().getLeftTime(info.end)) return Toast.popTip(Lang.LIMIT_TIME_HAD);
    pay();
  }
}
