import type { themeactivity } from '../../../build/types/messages';
import { BaseController } from '../../framework/event/BaseController';
import { Vclose } from '../../framework/view/ViewMgr';
import { PHPReportAPI } from '../../login/web/PHPReportAPI';
import { PlotHelp } from '../../pve/plot/PlotHelp';
import { Toast } from '../../ui/toast/Toast';
import { ThemeActivityModel } from './ThemeActivityModel';

const TAB_LIST = 802;

/** The messages that a kind of story has for the same questions. */
interface PlotMessages {
  rewards: 1496;
  take: 1485;
  records: 1487;
}

const ofOne: PlotMessages = { rewards: 1496, take: 1485, records: 1487 };
// They carry the same under numbers of their own.
const ofTwo = { rewards: 1918, take: 1922, records: 1920 } as unknown as PlotMessages;
const linked = { rewards: 2187, take: 2191, records: 2194 } as unknown as PlotMessages;
const stories: Readonly<Record<number, PlotMessages>> = { 161: ofTwo, 162: ofTwo, 2036: linked };

/** By type of activity: what asks for the data of its tab. */
const tabData: Readonly<Record<number, number>> = { 136: 1462, 151: 1462, 161: 1921, 162: 1921, 137: 1471, 150: 1471 };

/** Asks for the events of the first family, and for their stories. */
export class ThemeActivityCtrl extends BaseController<ThemeActivityModel> {
  constructor() {
    super(ThemeActivityModel.ins());
    this.listen(TAB_LIST, (push) => this.model.setOnMainInfo(push, this));
    for (const id of [1488, 1924] as const) this.listen(id, (push) => this.onPlotOpened(push));
    for (const id of [1489, 1925] as const) this.listen(id, (push) => void this.model.postUpdatePlotInfo(push));
  }

  requestThemeActCfg(ThemeActNo: number): void {
    this.send(914, { ThemeActNo }, (cfg) => this.model.upThemeActCfg(cfg));
  }

  requestThemeViewCfg(): void {
    this.send(915, {}, (cfg) => this.model.upThemeViewCfg(cfg));
  }

  /** Asks for the data of a tab that is open. */
  sentThemeViewUiMsg(themeact_no: number, tab_no: number, act_type: number): void {
    const id = this.model.checkOpenByTabNo(tab_no) ? this.protoType(act_type) : undefined;
    if (id) this.send(id as 1462, { themeact_no, tab_no }, (body) => this.onThemeViewBack(body));
  }

  protoType(actType: number): number | undefined {
    const id = tabData[actType];
    if (!id) {
      console.error('主题活动，找不到协议', actType);
      PHPReportAPI.ins().error(`主题活动，找不到协议${actType}`);
    }
    return id;
  }

  onThemeViewBack(body: { act_type: number }): void {
    this.model.refreshThemeDataBack(body);
  }

  // The stories

  private onPlotOpened(push: themeactivity.S2c_heroplot_act_push) {
    this.model.plotActInfo = push;
  }

  sendPlotChapterReward(actType: number): void {
    this.send(messagesOf(actType).rewards, this.tabOf(actType), (list) => void this.model.postGetChapterRewardAry(list));
  }

  sendPlotGetReward(actType: number, chapter_id: number): void {
    const asked = { ...this.tabOf(actType), chapter_id };
    this.send(messagesOf(actType).take, asked, (taken) => void this.model.postGetChapterReward(taken));
  }

  sendPlotRecord(actType: number): void {
    this.send(messagesOf(actType).records, this.tabOf(actType), (records) => void this.model.postGetRecordData(records));
  }

  sendGetHeroPlotChat(themeact_no: number, tab_no: number, actType: number): void {
    this.send(2442, { themeact_no, tab_no }, (chat) => void this.model.postHeroPlotChat(chat, actType));
  }

  sendHeroPlotChatFinish(themeact_no: number, tab_no: number, actType: number): void {
    this.send(2443, { themeact_no, tab_no }, (ended) => void this.model.postHeroPlotChatFinish(ended, actType));
  }

  sendHeroPlotChatSave(themeact_no: number, tab_no: number, save_talk_id: number, actType: number, choose?: number): void {
    const step = { themeact_no, tab_no, save_talk_id, ...(choose && { choose }) };
    this.send(2444, step, (saved) => void this.model.postHeroPlotChatSave(saved, actType), (code) => {
      Toast.popError(code);
      // An answer can be given again. What the hero says is said anew when the chat opens.
      if (!choose) Vclose('HeroAcousticWin');
    });
  }

  private tabOf(actType: number) {
    return { themeact_no: PlotHelp.getThemeNo(actType), tab_no: PlotHelp.getPlotMainInfo(actType)?.tab_no ?? 0 };
  }
}

const messagesOf = (actType: number) => stories[actType] ?? ofOne;
