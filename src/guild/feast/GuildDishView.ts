/*
 * Runs the main pane of a feast: it asks the controller for the state, draws it from the model and
 * sends foods back. partsReady prepares the rows, then onAdded ties the drawing to the model's
 * posts and to the bag, and starts the timer that repeats old notices. New notices and the timer
 * both end in tell, which shares one roll line. Giving foods goes from fitting through the
 * controller to landed, which animates it. Subclasses exchange the source, the row classes and the
 * way windows open.
 */
import type { Parts } from '../../engine';
import { BagModel } from '../../bag/BagModel';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Vopen } from '../../framework/view/ViewMgr';
import { PropItemInfo } from '../../records/PropItemInfo';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RedPointModel } from '../../role/RedPointModel';
import { flyCopy } from '../../ui/item/flyCopy';
import { across, colours, full, onInk, onPaper } from '../../ui/kit/look';
import { uiHooks } from '../../ui/uiHooks';
import { type Bound, toGuild } from './bind';
import type { Feast } from './feasts';
import { type Food, GuildDishItem } from './GuildDishItem';
import type { FeastTime, GuildDishModel, Notice } from './GuildDishModel';
import { GuildDishRollNoticeItem } from './GuildDishRollNoticeItem';

const ROLL_MS = 3600;
/** So many of the last gifts are told of, one after the other. */
const MOST_ROLLED = 12;
const onLeft = { is: 'IconButton', left: 18 } as const, onRight = { is: 'IconButton', right: 18 } as const;

const skin = {
  self: { is: 'Self', ...full },
  pot: { is: 'FeastPot', midX: 0, midY: -64 },
  head: {
    is: 'Ink', left: 20, right: 20, top: 16, height: 108, parts: {
      labLevel: { is: 'Label', ...onInk.heading, left: 24, top: 14 },
      time: { is: 'Countdown', right: 118, top: 18, colour: colours.ink.good },
      labOver: { is: 'Label', ...onInk.bad, right: 118, top: 18, visible: false },
      bar: { is: 'Bar', left: 24, right: 118, bottom: 18, height: 28, colour: 'gold' },
      btnLevels: { is: 'IconButton', right: 14, midY: 2, scale: 0.84, icon: 'kit/chest', label: '奖励' },
    },
  },
  grpRoll: { is: 'Group', left: 20, right: 20, top: 132, height: 44, childrenTouchable: false },
  btnTasks: { ...onLeft, top: 196, icon: 'icon/funcicons/tasks.png', label: '任务' },
  btnGifts: { ...onLeft, top: 320, icon: 'icon/funcicons/giftPack.png', label: '贡献' },
  btnClubs: { ...onRight, top: 196, icon: 'icon/funcicons/ranking.png', label: '排名' },
  btnMembers: { ...onRight, top: 320, icon: 'icon/funcicons/friends.png', label: '成员' },
  btnRecord: { ...onRight, top: 444, icon: 'icon/funcicons/book.png', label: '记录' },
  panel: {
    is: 'Paper', left: 16, right: 16, bottom: 12, height: 306, parts: {
      labFoods: { is: 'Label', ...onPaper.heading, left: 30, top: 20, text: '我的食材' },
      btnRules: { is: 'HelpButton', left: 152, top: 10, scale: 0.8 },
      labToday: { is: 'Label', ...onPaper.note, right: 30, top: 24 },
      foods: { is: 'List', ...across, top: 66, row: { gap: 12, alignX: 'middle' } },
      btnAll: { is: 'GoldButton', midX: 0, bottom: 20, label: '全部投入' },
    },
  },
} satisfies Parts;

const tasksOf = ({ baseCfg: { TaskRedNo, DailyTaskRedNo } }: GuildDishModel) => [TaskRedNo, DailyTaskRedNo];
/**
 * Used for the red point of the whole tab, so it gathers the numbers that the single buttons in
 * onAdded watch.
 */
const redsOf = (model: GuildDishModel) => [model.baseCfg.LevelRedNo, model.baseCfg.GiftRedNo, ...tasksOf(model)];

/** The pot in the middle, who puts what into it, and the foods that the player has for it. */
export class GuildDishView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;
  static readonly titleSource: string = '火锅';
  static readonly icon: string = 'icon/funcicons/hotpot.png';
  protected readonly model = this.initDataCC().model;
  protected readonly cc = this.initDataCC().cc;
  private roll!: GuildDishRollNoticeItem;
  /**
   * Counts on without being reset; rollOn brings it into range with a remainder.
   */
  private rolled = 0;

  static initDataCC(): Bound {
    return toGuild();
  }

  static get redPointNum(): readonly number[] {
    return redsOf(this.initDataCC().model);
  }

  static andTimeInfo(): FeastTime | undefined {
    return this.initDataCC().model.time;
  }

  protected initDataCC(): Bound {
    // Finds the static version of the actual class, so a subclass that overrides only that one
    // also gets its own model and cc when the fields are set.
    return (this.constructor as typeof GuildDishView).initDataCC();
  }

  protected getItem(): new () => GuildDishItem {
    return GuildDishItem;
  }

  /** The row that tells of a gift in passing. */
  protected getRollItem(): new () => GuildDishRollNoticeItem {
    return GuildDishRollNoticeItem;
  }

  protected override partsReady(): void {
    super.partsReady();
    this.roll = this.ui.grpRoll.add(new (this.getRollItem())());
    // Hidden while there is nothing to tell; the first call of its tell makes it visible.
    this.roll.visible = false;
    this.ui.foods.rowClass = this.getItem();
  }

  override onAdded(): void {
    const { model, cc, ui } = this, { windows } = model.feast, { LevelRedNo, GiftRedNo } = model.baseCfg;
    const scene = GameSceneModel.ins(), points = RedPointModel.ins();
    // Each button with the window it opens and the red point numbers it watches; an empty list
    // stands for a button with none.
    const leads = [
      [ui.btnLevels, windows.levels, [LevelRedNo]], [ui.btnGifts, windows.gifts, [GiftRedNo]], [ui.btnTasks, windows.tasks, tasksOf(model)],
      [ui.btnClubs, windows.clubs, []], [ui.btnMembers, windows.members, []], [ui.btnRecord, windows.record, []],
    ] as const;
    // Opens through lead, so a subclass can add parameters for a window.
    for (const [button, window] of leads) this.addTouchEvent(button, () => this.lead(window));
    this.refreshOn(() => leads.forEach(([button, , reds]) => (button.red = points.checkArrRP(reds))), points.postServerRPUpdate);
    this.addTouchEvent(ui.btnRules, () => void Vopen('GuildDishTipsWin'));
    this.addTouchEvent(ui.btnAll, this.giveAll);
    this.refreshOn(() => cc.sendMain(), model.postTime, ...scene.newDay, ...scene.on('EVENT_RECONNECT_SUCESS'));
    this.refreshOn(this.showPot, model.postMain, model.postNews);
    const bag = BagModel.ins().on('BAG_ALL_INFO_BACK', 'BAG_INFO_CAHNGE');
    // The bag counts too, because the number held decides both the tiles and whether btnAll can be
    // used.
    this.refreshOn(this.showFoods, model.postMain, model.postLimit, model.postTime, ...bag);
    // Several notices in one post are told at once: each drops its food into the pot, but the line
    // keeps the words of the last.
    this.observe(model.postNews, (notices: readonly Notice[]) => notices.forEach((notice) => this.tell(notice)));
    model.onEv('FOOD_GIVEN', this.landed, this);
    TimerMgr.ins().doTimer(ROLL_MS, 0, this.rollOn, this);
  }

  protected override leftStage(): void {
    super.leftStage();
    // Without this the timer would go on calling rollOn for a pane that has left the stage.
    TimerMgr.ins().removeAll(this);
    this.cc.sendLeave();
  }

  protected lead(window: Feast['windows'][keyof Feast['windows']]): void {
    Vopen(window);
  }

  private showPot() {
    const { model: { pot, lvCfg, time: at }, ui: { pot: picture, labLevel, bar, time, labOver } } = this;
    // Exp is the total at which a level begins. If level 2 begins at 100 and level 3 at 300, a pot
    // with 150 shows 50/200. A level without an entry begins at 0.
    const from = lvCfg[pot.level]?.Exp ?? 0, to = lvCfg[pot.level + 1]?.Exp;
    picture.show(pot.level);
    labLevel.text = StringUtils.format(Lang[this.model.feast.words.pot], pot.level);
    // At the top level there is no next entry: the bar is filled as 1 of 1 and a text replaces the
    // numbers.
    bar.max = to ? to - from : 1;
    bar.value = to ? pot.exp - from : 1;
    bar.ui.label.text = to ? `${pot.exp - from}/${to - from}` : Lang.TIMETREA_LIMIT_TIP2;
    time.visible = this.model.isRunning;
    labOver.visible = !time.visible;
    labOver.text = Lang.ACT_DABIAO_TIME_OVER;
    // The time can be undefined, so it is read only when the feast runs.
    if (time.visible) time.until(at!.end_time);
  }

  /**
   * Built anew at each reading, so held is always the present count. Whole-number keys come in
   * rising order, which gives the rows their order by foodNo.
   */
  private get foods(): Food[] {
    return Object.entries(this.model.foodCfg).map(([no, { ItemNo, Exp }]) => (
      { foodNo: Number(no), ItemNo, Exp, held: uiHooks.itemsHeld(ItemNo) }
    ));
  }

  private showFoods() {
    const { model: { dayExp, baseCfg }, ui: { foods: list, labToday, btnAll }, foods } = this;
    // Once filled, the list keeps its rows and each food is put at its own index; only an empty
    // list is filled as a whole.
    if (list.rows.length) foods.forEach((food, i) => list.rows.put(food, i));
    else list.rows.replaceAll(foods);
    labToday.text = StringUtils.format(Lang.FEAST_TODAY, dayExp, baseCfg.DailyLimitExp);
    btnAll.enabled = this.fitting.length > 0;
  }

  /** All that still goes into the pot today, the best first. */
  private get fitting() {
    const { model: { isRunning, baseCfg, dayExp }, foods } = this;
    let room = isRunning ? baseCfg.DailyLimitExp - dayExp : 0;
    // Takes from the highest foodNo down. With room for 100, two held of Exp 30 both go in and
    // leave 40; of nine held with Exp 10 then only four fit. A food too big for the remaining room
    // is left out, while a smaller one after it may still fit. When the feast is not running the
    // room is 0 and the result is empty.
    return foods.toReversed().flatMap(({ foodNo, Exp, held }) => {
      const count = Math.min(held, Math.floor(room / Exp));
      room -= count * Exp;
      return count > 0 ? [{ foodNo, count }] : [];
    });
  }

  private giveAll() {
    // Worked out once before sending: the answer must animate what was sent, and a second reading
    // could differ by then.
    const { fitting, ui: { foods: list } } = this;
    this.cc.sendFoods(fitting, () => {
      // Rows count from 0 and foods from 1, so this relies on foodNo running without gaps.
      for (const { foodNo, count } of fitting) this.landed(list.rowAt(foodNo - 1) as GuildDishItem, count);
    });
  }

  /** Of what the player gives a copy flies into the pot. */
  private landed(tile: GuildDishItem | null, count: number) {
    // A row may have no tile at the moment; then nothing flies.
    if (!tile) return;
    const { pot } = this.ui, exp = tile.data.Exp * count;
    // One copy flies whatever the count, and the sum appears on its arrival: 3 of a food with Exp
    // 10 splash as 30.
    flyCopy(tile.ui.icon, pot.ui.soup, () => pot.splash(exp), { ms: 360, curved: true });
  }

  private tell(notice: Notice) {
    this.roll.tell(notice);
    // A notice whose food is not in the settings falls back to item number 0.
    this.ui.pot.drop(PropItemInfo.getIoncUrl(this.model.foodCfg[notice.foodNo]?.ItemNo ?? 0));
  }

  private rollOn() {
    const { notices } = this.model;
    // With 20 notices the index runs from 0 to 11 and starts again; with 5 it runs from 0 to 4.
    // The check before it keeps the remainder from being taken by 0.
    if (notices.length) this.tell(notices[this.rolled++ % Math.min(notices.length, MOST_ROLLED)]!);
  }
}
