import type { Parts } from '../../../engine';
import { ThemeActivityCtrl } from '../../theme/ThemeActivityCtrl';
import { ThemeActivityModel } from '../../theme/ThemeActivityModel';
import { time } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { TimerMgr } from '../../../framework/event/TimerMgr';
import { EuiUtils } from '../../../framework/util/EuiUtils';
import { BaseWin } from '../../../framework/view/BaseWin';
import { across, full, onPaper } from '../../../ui/kit/look';
import { PlotHelp } from '../PlotHelp';
import type { Answer, ChatLine } from './ChatLine';

/** A second tap so soon is not meant. */
const APART = 500;

const HeroAcousticWinSkin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1100, parts: {
      grpChat: { is: 'Group', ...across, top: 78, bottom: 30, parts: {
        imgChatBg: { is: 'Picture', ...full },
        scrollChat: { is: 'ListBox', left: 12, right: 12, top: 12, bottom: 12, parts: {
          listChat: { is: 'List', rowClass: 'HeroAcousticChatItem', column: { gap: 14 } },
        } },
      } },
      grpAnswer: { is: 'Paper', ...across, bottom: 30, height: 232, visible: false, parts: {
        labAnswer: { is: 'Label', ...onPaper.note, midX: 0, top: 14, text: '选择你的回复' },
        listMsg: { is: 'List', left: 20, right: 20, top: 52, rowClass: 'HeroAcousticMsgItem', column: { gap: 10 } },
      } },
    },
  },
} satisfies Parts;

/** The room that the answers take from the chat. */
const ANSWERS = 250;
const EDGE = 12;

/** A chat with the hero of a story. The server keeps each step, and the window goes on from there. */
export class HeroAcousticWin extends BaseWin<typeof HeroAcousticWinSkin> {
  static override skin: object = HeroAcousticWinSkin;
  static override readonly keepUnderVisible = true;
  private themeactNo = 0;
  private tabNo = 0;
  private themeType = 0;
  private _currTalkId = 0;
  private lastTap = -APART;

  override initUI(): void {
    super.initUI();
    this.addTouchList(this.ui.listMsg, ({ item }) => this.answer(item));
  }

  override open(themeactNo: number, tabNo: number, themeType: number, heroNo: number): void {
    super.open();
    Object.assign(this, { themeactNo, tabNo, themeType });
    const model = ThemeActivityModel.ins();
    this.ui.groupBg.title = Conf.HeroData[heroNo]?.Name ?? '';
    this.observe(model.postHeroPlotChat, this.show);
    this.observe(model.postHeroPlotChatSave, this.show);
    ThemeActivityCtrl.ins().sendGetHeroPlotChat(themeactNo, tabNo, themeType);
  }

  override close(): void {
    super.close();
    TimerMgr.ins().removeAll(this);
    this.ui.listChat.rows.replaceAll([]);
  }

  private show() {
    const chat = PlotHelp.getHeroPlotChat(this.themeType), { imgChatBg, listChat, listMsg } = this.ui;
    if (!chat) return;
    const { back_ground, save_talk_id: talk, plot_chat = [] } = chat, { themeactNo, tabNo, themeType } = this;
    // img_plotchat_bg{1..3}_png
    imgChatBg.source = `img_plotchat_bg${back_ground || 1}_png`;
    this._currTalkId = talk;
    const lines = plot_chat.map((one): ChatLine => ({
      themeactNo, tabNo, themeType, talkId: one.talk_id, msgs: one.talk ?? [], isBoss: one.is_boss === 1, currTalkId: talk,
      interVale: one.interval ?? 0, bossName: one.left_name ?? '', bossPhoto: one.left_photo ?? 0, chooseIdx: one.choose ?? 0,
    }));
    const next = lines.find(({ talkId }) => talkId === talk + 1), isTyped = !!next?.isBoss && next.interVale > 0;
    listChat.rows.replaceAll(lines.filter(({ talkId }) => talkId <= talk || (isTyped && talkId === talk + 1)));
    this.showAnswers(!!next && !next.isBoss);
    if (talk >= plot_chat.length) ThemeActivityCtrl.ins().sendHeroPlotChatFinish(themeactNo, tabNo, themeType);
    else if (next && !next.isBoss) {
      listMsg.rows.replaceAll(next.msgs.map((msg, i): Answer => ({ index: i + 1, msg, talkId: next.talkId })));
    } else if (next && !isTyped) this.save(next.talkId);
  }

  private showAnswers(on: boolean) {
    const { grpAnswer, scrollChat } = this.ui;
    grpAnswer.visible = on;
    scrollChat.bottom = on ? ANSWERS : EDGE;
    TimerMgr.ins().setDelayFrame(2, () => EuiUtils.scrollToBottom(scrollChat), this, []);
  }

  private answer({ talkId, index }: Answer) {
    const now = time.sinceStart();
    if (now - this.lastTap < APART || talkId !== this._currTalkId + 1) return;
    this.lastTap = now;
    this.save(talkId, index);
  }

  private save(talkId: number, choose?: number) {
    ThemeActivityCtrl.ins().sendHeroPlotChatSave(this.themeactNo, this.tabNo, talkId, this.themeType, choose);
  }
}
