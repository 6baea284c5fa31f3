import type { doubleheroplot, themeactivity } from '../../../../build/types/messages';
import { ItemGetWayHelper } from '../../../bag/ways/ItemGetWayHelper';
import { ItemGetWayJump } from '../../../bag/ways/ItemGetWayJump';
import { Conf } from '../../../framework/config/Conf';
import { post } from '../../../framework/event/marks';
import { WinPushMgr } from '../../../framework/view/WinPushMgr';
import type { WindowName } from '../../../framework/view/windows';
import { PlotHelp } from '../../plot/PlotHelp';
import { ThemeActivityModelCommon } from '../ThemeActivityModelCommon';

export type PlotInfo = themeactivity.S2c_heroplot_mainui;
export type PlotChapter = themeactivity.PlotChapter;
export type PlotChat = themeactivity.S2c_HeroPlotChat;

/** A pass of a story, as the cards of its chapter show it. */
export interface PassItem {
  PassInfo: themeactivity.PlotPass;
  /** Does the card of its chapter stand in front? */
  IsTop?: boolean | undefined;
  ChapterId: number;
  IsShowTw?: boolean;
  /** The type of the story's activity. */
  theMeType: number;
}

const TAKEN = 1;
const MAIN_SCREEN = 'AirShipView';
/** So many windows can announce a story. */
const announcements: Readonly<Record<number, WindowName>> = {
  1: 'PlotActView1', 2: 'PlotActView2', 3: 'PlotActView3', 4: 'PlotActView4', 5: 'PlotActView5',
};

/** What an event knows of its stories. */
export class ThemeStoriesData extends ThemeActivityModelCommon {
  /** By the fight type of a story. */
  readonly plotMainInfo: Record<number, PlotInfo> = {};
  /** The same: the pass that is fought. */
  readonly currPlotPassInfo: Record<number, PassItem> = {};
  /** The story that has opened last. */
  plotActInfo: themeactivity.S2c_heroplot_act_push | null = null;
  /** By chapter, counted from 0: 1 taken, 2 not reached yet. */
  plotChapterTypeAry: number[] = [];
  /** By the type of a story's activity. */
  readonly heroPlotChatInfo: Record<number, PlotChat> = {};

  constructor() {
    super();
    this.takes(this.postUpdatePlotMainUI, { 136: 1462, 151: 1462, 161: 1921, 162: 1921 });
    // All stories stand together, also those with guests of another world.
    this.hands('ThemeActivityModel.postUpdatePlotMainUI', { 2036: 1462 });
    this.hands('FateDuelModel.postUIInfo', { 137: 1471, 150: 1471 });
  }

  @post
  postUpdatePlotMainUI(info: PlotInfo): PlotInfo {
    this.plotMainInfo[PlotHelp.getPlotFightType(info.act_type)] = info;
    return info;
  }

  @post
  postUpdatePlotInfo(won: themeactivity.S2c_heroplot_battle_win_push): void {
    const info = PlotHelp.getPlotMainInfo(won.act_type), { new_chap_id, new_pass_id, new_pass_no, chat_id = 0 } = won;
    if (info) Object.assign(info, { new_chap_id, new_pass_id, new_pass_no, chat_id });
  }

  @post
  postGetRecordData(records: Partial<themeactivity.S2c_heroplot_battle_record>) {
    return records;
  }

  @post
  postGetChapterRewardAry({ chap_reward_list = [] }: Partial<themeactivity.S2c_heroplot_chap_reward_ui>): void {
    this.plotChapterTypeAry = [...chap_reward_list];
  }

  @post
  postGetChapterReward(taken: themeactivity.S2c_heroplot_is_success): void {
    const { act_type, chapter_id, is_get_all_reward, curr_reward_chap_no } = taken, info = PlotHelp.getPlotMainInfo(act_type);
    if (this.plotChapterTypeAry.length) this.plotChapterTypeAry[chapter_id - 1] = TAKEN;
    if (info) Object.assign(info, { is_get_all_reward, curr_reward_chap_no });
  }

  /** The event has two stories: 0 or 1 is the one that he follows. */
  get hasPlotChoice(): boolean {
    return this.themeMainCfg?.d_hero_plot === 0 || this.themeMainCfg?.d_hero_plot === 1;
  }

  /** Goes to the story that was chosen. */
  onPlotSelect({ select_type, plot_get_way_no = 0 }: Partial<doubleheroplot.heroplot_select>): void {
    if (this.hasPlotChoice) Object.assign(this.themeMainCfg!, { d_hero_plot: select_type });
    const way = ItemGetWayHelper.getCnf(plot_get_way_no);
    if (way) ItemGetWayJump.jumpFun(way);
  }

  /** The player taps a chapter that he can reach. */
  @post
  postClickShowChapter(chapter: number): number {
    return chapter;
  }

  @post
  postHeroPlotChat(chat: PlotChat, actType: number): void {
    if (actType) this.heroPlotChatInfo[actType] = chat;
  }

  @post
  postHeroPlotChatFinish({ chat_id = 0 }: Partial<themeactivity.S2c_HeroPlotChat_Finish>, actType: number): void {
    const info = PlotHelp.getPlotMainInfo(actType);
    if (info) info.chat_id = chat_id;
  }

  @post
  postHeroPlotChatSave({ save_talk_id, choose }: themeactivity.S2c_Save_HeroPlotChat, actType: number): void {
    const chat = this.heroPlotChatInfo[actType];
    if (!chat) return;
    chat.save_talk_id = save_talk_id;
    const talk = chat.plot_chat?.find(({ talk_id }) => talk_id === save_talk_id);
    if (talk) Object.assign(talk, { choose });
  }

  setCurrPlotPassInfo(pass: PassItem): void {
    this.currPlotPassInfo[PlotHelp.getPlotFightType(pass.theMeType)] = pass;
  }

  getChapterInfo(actType: number, chapter: number): PlotChapter | undefined {
    return PlotHelp.getPlotMainInfo(actType)?.chapter_info?.find(({ chapter_id }) => chapter_id === chapter);
  }

  /** Is the chapter before it done? */
  getIsPassChapter(chapter: number, actType: number): { isPassChapter: boolean; lastPassInfo: PlotChapter | undefined } {
    const { chapter_info = [], new_pass_no = 0 } = PlotHelp.getPlotMainInfo(actType) ?? {}, lastPassInfo = chapter_info[chapter - 2];
    const isPassChapter = !lastPassInfo || !new_pass_no || new_pass_no > PlotHelp.lastPassOf(lastPassInfo);
    return { isPassChapter, lastPassInfo };
  }

  /** The newest chapter that is shown: the one that the player has come to, if its day is there. */
  getNewChapterId(actType: number): number {
    const { chapter_info = [], new_chap_id = 0, day_no = 0 } = PlotHelp.getPlotMainInfo(actType) ?? {};
    const chapter = new_chap_id || (chapter_info.at(-1)?.chapter_id ?? 0), { unlock = 0 } = chapter_info[chapter - 1] ?? {};
    return day_no < unlock ? chapter - 1 : chapter;
  }

  checkChapterUnlock(actType: number, chapter: number): boolean {
    const { unlock = Infinity } = this.getChapterInfo(actType, chapter) ?? {}, { day_no = 0 } = PlotHelp.getPlotMainInfo(actType) ?? {};
    return day_no >= unlock && this.getIsPassChapter(chapter, actType).isPassChapter;
  }

  /** Under what the client remembers that a story was explained. */
  getPlotGuideKey(actType: number, fightType = PlotHelp.getPlotFightType(actType)): string {
    return `PlotGuide_${Conf.ThemeActivityCommonCfg.PlotGuideGroupIds[fightType]}`;
  }

  /** Announces the story that has opened, once the player stands in the city. */
  isOpenPlotActView(): void {
    const { plotActInfo: info } = this, row = info && this.getThemeActivityViewByType(info.act_type, info.actsub_type);
    if (!row) return;
    const [kind = 0, x, y, bannerY] = row.Param ?? [], view = announcements[kind];
    if (view) WinPushMgr.addWin({ view, param: [info, { x, y, bannerY }], doViews: [MAIN_SCREEN], isNews: true });
  }
}
