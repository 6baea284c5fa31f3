import type { Parts } from '../../../engine';
import { ThemeActivityCtrl } from '../../theme/ThemeActivityCtrl';
import { TimerMgr } from '../../../framework/event/TimerMgr';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { RoleAttr } from '../../../role/RoleAttr';
import { RoleModel } from '../../../role/RoleModel';
import { onPicture } from '../../../ui/kit/look';
import type { ChatLine } from './ChatLine';

const TICK = 100;
const TICKS = 10;
const DOT = '·';
const HEAD = 96;
const NAME = 34;

const HeroAcousticChatItemSkin = {
  self: { is: 'Self', percentWidth: 100, height: HEAD },
  comHead: { is: 'HeroAcousticHead', top: 0, in: { left: { left: 0 }, right: { right: 0 } } },
  labName: { is: 'Label', ...onPicture.note, top: 0, in: { left: { left: 112 }, right: { right: 112 } } },
  bubble: { is: 'Bubble', top: NAME, in: { left: { left: 104 }, right: { right: 104 } } },
} satisfies Parts<'left' | 'right'>;

/** A line of the chat. The hero types before it stands there; then it is said and kept. */
export class HeroAcousticChatItem extends BaseItemRender<ChatLine, typeof HeroAcousticChatItemSkin> {
  static override skin: object = HeroAcousticChatItemSkin;
  private ticks = 0;

  protected override dataChanged(): void {
    const { data, ui: { comHead, labName, bubble } } = this, { bossName, isBoss, msgs, chooseIdx, talkId, currTalkId, interVale } = data;
    const role = RoleModel.ins();
    this.state = isBoss ? 'left' : 'right';
    bubble.state = isBoss ? '' : 'own';
    labName.text = bossName || role.getAttrValue<string>(RoleAttr.Name) || '';
    comHead.show(bossName ? data.bossPhoto : role.getAttrValue<number>(RoleAttr.Photo));
    TimerMgr.ins().removeAll(this);
    this.ticks = 0;
    this.say('');
    if (talkId > currTalkId && interVale) TimerMgr.ins().doTimer(TICK, TICKS * interVale, this.type, this, this.typed, this);
    else this.say((bossName ? msgs[0] : msgs[chooseIdx - 1]) ?? '');
  }

  private type() {
    this.say(DOT.repeat(++this.ticks % 4));
  }

  private typed() {
    const { themeactNo, tabNo, talkId, themeType } = this.data;
    this.say('');
    ThemeActivityCtrl.ins().sendHeroPlotChatSave(themeactNo, tabNo, talkId, themeType);
  }

  private say(text: string) {
    const { bubble } = this.ui;
    bubble.text = text;
    this.height = Math.max(HEAD, NAME + bubble.height);
  }

  protected override leftStage(): void {
    super.leftStage();
    TimerMgr.ins().removeAll(this);
  }
}
