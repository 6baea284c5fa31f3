/*
 * Sends the requests of the story pages and hands pushes and answers to the model. Kinds of story
 * ask the same questions under different message numbers, so `messagesOf` picks the set by
 * activity type and `tabOf` supplies the address. The chat requests get their address from the
 * caller and use the same numbers for all types; the type is not sent but passed along to the
 * model, which files the answer under it.
 */
import type { themeactivity } from '../../../../build/types/messages';
import { Vclose } from '../../../framework/view/ViewMgr';
import { PlotHelp } from '../../plot/PlotHelp';
import { Toast } from '../../../ui/toast/Toast';
import { ThemeActivityCtrlBase } from '../ThemeActivityCtrlBase';

/** The messages that a kind of story has for the same questions. */
interface PlotMessages {
  rewards: 1496;
  take: 1485;
  records: 1487;
}

const ofOne: PlotMessages = { rewards: 1496, take: 1485, records: 1487 };
// They carry the same under numbers of their own.
const ofTwo = { rewards: 1918, take: 1922, records: 1920 } as unknown as PlotMessages;
/**
 * The fields of `PlotMessages` are literal numbers, so other sets need this cast. The compiler
 * then checks each call as if it used the numbers of `ofOne` and cannot notice a message that
 * differs in shape.
 */
const linked = { rewards: 2187, take: 2191, records: 2194 } as unknown as PlotMessages;
/**
 * Types without an entry fall back to `ofOne`: 161 asks for rewards with 1918, while 136 asks with
 * 1496.
 */
const stories: Readonly<Record<number, PlotMessages>> = { 161: ofTwo, 162: ofTwo, 2036: linked };

/** Asks for the stories. */
export class ThemeStoriesAsker extends ThemeActivityCtrlBase {
  protected override listens(): void {
    super.listens();
    // Both numbers get the same treatment. `as const` keeps them as literal types instead of
    // widening them to `number`.
    for (const id of [1488, 1924] as const) this.listen(id, (push) => this.onPlotOpened(push));
    for (const id of [1489, 1925] as const) this.listen(id, (push) => void this.model.postUpdatePlotInfo(push));
  }

  private onPlotOpened(push: themeactivity.S2c_heroplot_act_push) {
    // Only stored, with no event. `isOpenPlotActView` reads it later to announce the story.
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

  /** The player turns to one of the two stories of an event. */
  sendPlotSelect(select_type: number): void {
    // No tab is named, because the choice is made for the event as a whole.
    this.send(1926, { themeact_no: this.model.getThemetId(), select_type }, (chosen) => this.model.onPlotSelect(chosen));
  }

  sendGetHeroPlotChat(themeact_no: number, tab_no: number, actType: number): void {
    this.send(2442, { themeact_no, tab_no }, (chat) => void this.model.postHeroPlotChat(chat, actType));
  }

  sendHeroPlotChatFinish(themeact_no: number, tab_no: number, actType: number): void {
    this.send(2443, { themeact_no, tab_no }, (ended) => void this.model.postHeroPlotChatFinish(ended, actType));
  }

  sendHeroPlotChatSave(themeact_no: number, tab_no: number, save_talk_id: number, actType: number, choose?: number): void {
    // Without a choice, or with 0, the key `choose` is left out of the message altogether.
    const step = { themeact_no, tab_no, save_talk_id, ...(choose && { choose }) };
    this.send(2444, step, (saved) => void this.model.postHeroPlotChatSave(saved, actType), (code) => {
      Toast.popError(code);
      // An answer can be given again. What the hero says is said anew when the chat opens.
      if (!choose) Vclose('HeroAcousticWin');
    });
  }

  private tabOf(actType: number) {
    // The tab comes from the story's stored main data; as long as there is none, `tab_no` is 0.
    return { themeact_no: PlotHelp.getThemeNo(actType), tab_no: PlotHelp.getPlotMainInfo(actType)?.tab_no ?? 0 };
  }
}

const messagesOf = (actType: number) => stories[actType] ?? ofOne;
