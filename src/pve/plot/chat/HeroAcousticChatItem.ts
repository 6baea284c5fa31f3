/*
 * Draws one line of a chat between a hero and the player, on the left or the right. A line beyond
 * the last one kept first shows moving dots for a while; when they end, the row asks the server to
 * keep the line. The words themselves are set when the row gets its data, and `say` is the one
 * place that fills and sizes the bubble.
 */
import type { Parts } from '../../../engine';
import { ThemeActivityCtrl } from '../../../activity/theme/ThemeActivityCtrl';
import { TimerMgr } from '../../../framework/event/TimerMgr';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { RoleAttr } from '../../../role/RoleAttr';
import { RoleModel } from '../../../role/RoleModel';
import { onPaper, onPicture } from '../../../ui/kit/look';
import type { ChatLine } from './ChatLine';

const TICK = 100;
/**
 * Ten ticks of 100 make 1000, so an interVale of 3 means 30 ticks.
 */
const TICKS = 10;
const DOT = '·';
const HEAD = 96;
/** The room between a bubble and its words. */
const PAD = { x: 56, y: 36 } as const;
/**
 * Together with NAME this fills the head's height exactly: 34 + 62 = 96.
 */
const LOWEST = 62;
const NAME = 34;

const HeroAcousticChatItemSkin = {
  self: { is: 'Self', percentWidth: 100, height: HEAD },
  comHead: { is: 'HeroAcousticHead', top: 0, in: { left: { left: 0 }, right: { right: 0 } } },
  labName: { is: 'Label', ...onPicture.note, top: 0, in: { left: { left: 112 }, right: { right: 112 } } },
  grpBubble: {
    is: 'Group', top: NAME, in: { left: { left: 104 }, right: { right: 104 } }, parts: {
      imgBubble: {
        is: 'Picture', left: 0, right: 0, top: 0, bottom: 0, in: { left: { source: 'kit/chat-left' }, right: { source: 'kit/chat-right' } },
      },
      labMsg: { is: 'Label', ...onPaper.body, left: PAD.x / 2, top: PAD.y / 2, maxWidth: 340, lineGap: 6 },
    },
  },
} satisfies Parts<'left' | 'right'>;

/** A line of the chat. The hero types before it stands there; then it is said and kept. */
export class HeroAcousticChatItem extends BaseItemRender<ChatLine, typeof HeroAcousticChatItemSkin> {
  static override skin: object = HeroAcousticChatItemSkin;
  private ticks = 0;

  protected override dataChanged(): void {
    const { data, ui: { comHead, labName } } = this, { bossName, isBoss, msgs, chooseIdx, talkId, currTalkId, interVale } = data;
    const role = RoleModel.ins();
    this.state = isBoss ? 'left' : 'right';
    labName.text = bossName || role.getAttrValue<string>(RoleAttr.Name) || '';
    comHead.show(bossName ? data.bossPhoto : role.getAttrValue<number>(RoleAttr.Photo));
    // A timer from the row's former data would otherwise run on and save the line that now stands
    // here.
    TimerMgr.ins().removeAll(this);
    this.ticks = 0;
    this.say('');
    // Dots need both a line not yet kept and an interval above 0. Otherwise the words come at
    // once; chooseIdx counts from 1, so 2 takes msgs[1], and 0 finds nothing and leaves the bubble
    // empty.
    if (talkId > currTalkId && interVale) TimerMgr.ins().doTimer(TICK, TICKS * interVale, this.type, this, this.typed, this);
    else this.say((bossName ? msgs[0] : msgs[chooseIdx - 1]) ?? '');
  }

  private type() {
    // Counts up before it draws: one, two, three dots, then none, and again.
    this.say(DOT.repeat(++this.ticks % 4));
  }

  private typed() {
    const { themeactNo, tabNo, talkId, themeType } = this.data;
    this.say('');
    ThemeActivityCtrl.ins().sendHeroPlotChatSave(themeactNo, tabNo, talkId, themeType);
  }

  /** The bubble is as large as its words. */
  private say(text: string) {
    const { labMsg, grpBubble } = this.ui;
    // Set first, because the sizes below are read from the label. Words 100 high give a bubble of
    // 136 and a row of 170.
    labMsg.runs = TextFlow(text);
    grpBubble.width = labMsg.width + PAD.x;
    grpBubble.height = Math.max(LOWEST, labMsg.height + PAD.y);
    this.height = Math.max(HEAD, NAME + grpBubble.height);
  }

  protected override leftStage(): void {
    super.leftStage();
    // Stops the dots, so a row that has left the stage saves nothing.
    TimerMgr.ins().removeAll(this);
  }
}
