import type { sent } from '../../../build/types/messages';
import { Conf } from '../../framework/config/Conf';
import { BaseModel } from '../../framework/event/BaseModel';
import { call } from '../../framework/event/features';
import { post } from '../../framework/event/marks';
import { GameSceneModel } from '../../role/GameSceneModel';
import { GoalStatus, type MergeGoal, MergeType } from './MergeHelper';

type ViewCfg = sent.mergeactivity.ViewCfg;
type ShopPage = sent.mergeactivity.S2c_shop_ui;
type ExchangePage = sent.mergeactivity.S2c_collect_ui;
type SigninPage = sent.mergeactivity.S2c_signin_ui;
type SignDay = sent.mergeactivity.SignDay;

/** A box of the goals; so many points open it. */
interface GoalBox {
  BoxNo: number;
  RewardNo: number;
  Condition: number;
}

/** What the player knows of the events of merged servers. */
export class MergeModel extends BaseModel {
  actNo = 0;
  tabs: readonly sent.mergeactivity.Tab[] = [];
  entries: readonly sent.mergeactivity.Entry[] = [];
  shop: ShopPage | null = null;
  exchange: ExchangePage | null = null;
  signin: SigninPage | null = null;
  /** How many days of goals are unlocked, and the points that goals have brought. */
  curDay = 0;
  sevenVal = 0;
  /** By day and tab, both from 1 on: can a goal be claimed there? */
  reds: Record<number, Record<number, boolean>> = {};
  private views: readonly ViewCfg[] = [];
  private goals: readonly sent.mergeactivity.Goal[] = [];
  private boxes: readonly number[] = [];

  get boxCfg(): readonly GoalBox[] {
    const chests = Object.entries(Conf.TaskChestData[MergeType.GOALS] ?? {});
    return chests.map(([no, { Points, RewardNo }]) => ({ BoxNo: Number(no), RewardNo, Condition: Points }));
  }

  get sevenLeft(): number {
    return this.getActLeft(MergeType.GOALS);
  }

  /** How an event looks. */
  getCfg(type: number): ViewCfg | undefined {
    return this.views.find((view) => view.type === type);
  }

  /** How many seconds the event of that type still runs. */
  getActLeft(type: number): number {
    return GameSceneModel.ins().getLeftTime(this.tabs.find((tab) => tab.type === type)?.end_time ?? 0);
  }

  getBoxState(no: number, condition: number): number {
    if (this.boxes.includes(no)) return GoalStatus.TAKEN;
    return this.sevenVal >= condition ? GoalStatus.READY : GoalStatus.OPEN;
  }

  /** The goals of a day under one of its tabs, both counted from 1. */
  getTaskList(day: number, tab: number): MergeGoal[] {
    return this.goals.flatMap((goal) => {
      const { Merge, TaskLv } = Conf.TaskInfo[goal.taskNo] ?? {}, round = TaskLv?.[goal.taskLv];
      return round && Merge?.Day === day && Merge.Tab === tab ? [{ ...goal, max: round.MaxProgress }] : [];
    });
  }

  @post
  postTabs({ act_no, tabs = [] }: sent.mergeactivity.S2c_tab_list): void {
    this.actNo = act_no;
    this.tabs = tabs;
    call('ActivateModel.updateIcon');
  }

  @post
  postViews(views: readonly ViewCfg[]): void {
    this.views = views;
  }

  @post
  postEntries(entries: MergeModel['entries']): void {
    this.entries = entries;
  }

  @post
  postShop(page: ShopPage): ShopPage {
    this.keepEnd(MergeType.SHOP, page);
    return (this.shop = page);
  }

  @post
  postShopBuy(page: ShopPage): ShopPage {
    this.keepEnd(MergeType.SHOP, page);
    return (this.shop = page);
  }

  @post
  postExchange(page: ExchangePage): ExchangePage {
    this.keepEnd(MergeType.EXCHANGE, page);
    return (this.exchange = page);
  }

  @post
  postSignin(page: SigninPage): SigninPage {
    this.keepEnd(MergeType.SIGNIN, page);
    return (this.signin = page);
  }

  @post
  postSigninRew(days: SignDay[]): void {
    this.setDays(days);
  }

  @post
  postFillSignin(days: SignDay[]): void {
    this.setDays(days);
  }

  @post
  postSeven(page: sent.mergeactivity.S2c_seven_ui): void {
    this.keepEnd(MergeType.GOALS, page);
    this.curDay = page.day_no;
    this.setSeven(page.state);
  }

  /** Goals or boxes have changed. */
  setSeven({ val, boxes = [], goals = [] }: sent.mergeactivity.S2c_seven_change): void {
    Object.assign(this, { sevenVal: val, boxes, goals });
    this.changeTaskState();
    this.changeSevenVal();
  }

  @post
  changeTaskState(): void {
    this.reds = {};
    for (const { taskNo, status } of this.goals) {
      const { Merge } = Conf.TaskInfo[taskNo] ?? {};
      if (Merge && status === GoalStatus.READY) (this.reds[Merge.Day] ??= {})[Merge.Tab] = true;
    }
  }

  @post
  changeSevenVal(): number {
    return this.sevenVal;
  }

  private setDays(signList: SignDay[]) {
    if (this.signin) this.signin = { ...this.signin, signList };
  }

  /** The page of an event says anew how long it runs. */
  private keepEnd(type: number, { act_lefttime }: { act_lefttime: number }) {
    const end_time = GameSceneModel.ins().parseToTimeStamp(act_lefttime);
    this.tabs = this.tabs.map((tab) => (tab.type === type ? { ...tab, end_time } : tab));
  }
}
