/*
 * Sends the questions of one family of events and passes the answers to its model. A pushed tab
 * list enters at onMainInfoMsg, and the model then calls back here for the two configurations. The
 * data of tabs, answered or pushed, meets in onThemeViewBack, where the model finds the taker by
 * the type of activity. Purchases in the two shops bypass that path, as their answers bring a
 * single row.
 */
import type { Pushes } from '../../../build/types/messages';
import { BaseController } from '../../framework/event/BaseController';
import { PHPReportAPI } from '../../login/web/PHPReportAPI';
import type { ThemeGamesData } from './links/ThemeGamesData';
import { ThemeActHelper } from './ThemeActHelper';
import type { TabBody } from './ThemeActivityBaseModel';

/** Asks for the events of one family. */
export class ThemeActivityCtrlBase extends BaseController<ThemeGamesData> {
  /** The family. */
  readonly themeActType: number = 1;
  // What all families ask alike.
  protected readonly proto_MainCfg = 914;
  protected readonly proto_ViewCfg = 915;
  protected readonly proto_LeiChongGet = 804;
  protected readonly proto_XiaoFeiGet = 805;
  protected readonly proto_QianDaoGet = 808;
  protected readonly proto_HeroShopBuy = 1325;
  protected readonly proto_FuDaiTaskGet = 1090;
  protected readonly proto_monopoly = 1094;

  /** The place to hear pushes. All come to the first family. */
  protected listens(): void {
    this.hearTabs(807, 835, 898, 899, 937);
  }

  /** Under these numbers comes the data of tabs, of any family. */
  protected hearTabs(...ids: (keyof Pushes)[]): void {
    for (const id of ids) {
      // The body's own type chooses the controller: 136 goes to family 1, 1136 to family 2. While
      // that family has no controller, the push is dropped.
      this.listen(id, (body) => ThemeActHelper.getCtrlByType((body as TabBody).act_type)?.onThemeViewBack(body as TabBody));
    }
  }

  onMainInfoMsg(push: Parameters<ThemeGamesData['setOnMainInfo']>[0]): void {
    // The model gets this controller too, because it asks for the configurations itself, and only
    // when the event number is not 0.
    this.model.setOnMainInfo(push, this);
  }

  requestThemeActCfg(ThemeActNo: number): void {
    this.send(this.proto_MainCfg, { ThemeActNo }, (cfg) => this.model.upThemeActCfg(cfg));
  }

  requestThemeViewCfg(): void {
    this.send(this.proto_ViewCfg, {}, (cfg) => this.model.upThemeViewCfg(cfg));
  }

  /** Asks for the data of a tab that is open. */
  sentThemeViewUiMsg(themeact_no: number, tab_no: number, act_type: number): void {
    // A closed tab is sorted out first, so protoType does not report a missing number for it.
    const id = this.model.checkOpenByTabNo(tab_no) ? this.protoType(act_type) : undefined;
    // The cast only lends the question and answer types of 801; the number sent is the one found
    // for this type.
    if (id) this.send(id as 801, { themeact_no, tab_no }, (body) => this.onThemeViewBack(body));
  }

  protoType(actType: number): number | undefined {
    // An unknown type is reported and comes back undefined, which makes sentThemeViewUiMsg send
    // nothing.
    const id = this.model.questionOf(actType);
    if (!id) {
      console.error('主题活动，找不到协议', actType);
      PHPReportAPI.ins().error(`主题活动，找不到协议${actType}`);
    }
    return id;
  }

  onThemeViewBack(body: TabBody): void {
    this.model.refreshThemeDataBack(body);
  }

  /** The tab that some data came from, as questions name it. */
  protected tabOfData(data: TabBody | undefined): { themeact_no: number; tab_no: number } {
    // The event number comes from the model, not from the data; without data the tab number is 0.
    return { themeact_no: this.model.getThemetId(), tab_no: data?.tab_no ?? 0 };
  }

  requestThemeactivityLeiChongGet(themeact_no: number, tab_no: number, accu_no: number): void {
    this.send(this.proto_LeiChongGet, { themeact_no, tab_no, accu_no }, (body) => this.onThemeViewBack(body));
  }

  requestthemeactivityXiaoFeiGet(themeact_no: number, tab_no: number, consume_no: number): void {
    this.send(this.proto_XiaoFeiGet, { themeact_no, tab_no, consume_no }, (body) => this.onThemeViewBack(body));
  }

  requestSignInform(themeact_no: number, tab_no: number, day_no: number): void {
    this.send(this.proto_QianDaoGet, { themeact_no, tab_no, day_no }, (body) => this.onThemeViewBack(body));
  }

  requestHeroShopBuy(tab_no: number, id: number): void {
    const question = { themeact_no: this.model.getThemetId(), tab_no, id };
    // The answer holds just the bought row, so the model swaps it into the list it already has.
    this.send(this.proto_HeroShopBuy, question, ({ iinfo }) => this.model.postHeoroShopBuy(iinfo));
  }

  sendLuckBagTaskGet(themeact_no: number, tab_no: number, taskId: number): void {
    this.send(this.proto_FuDaiTaskGet, { themeact_no, tab_no, taskId }, (body) => this.onThemeViewBack(body));
  }

  sendMonopolyMainUI(themeact_no: number, tab_no: number): void {
    this.send(this.proto_monopoly, { themeact_no, tab_no }, (body) => this.onThemeViewBack(body));
  }

  /** Buys in the limited shop. */
  requestLimitShopBuy(tab_no: number, id: number, buy_num: number): void {
    const question = { themeact_no: this.model.getThemetId(), tab_no, id, buy_num };
    this.send(4602, question, ({ info }) => this.model.postLimitShopBuy(info));
  }
}
