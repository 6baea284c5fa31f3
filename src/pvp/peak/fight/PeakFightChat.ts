/*
 * Sends the player's comments and switches those of others off and on. A text passes the word
 * check before say publishes it and notes the time in the model; from that time refChatCD locks
 * the input and counts down once a second. The shield is a role attribute, so the switch only asks
 * for a change and is redrawn when the attributes are updated.
 */
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { call } from '../../../framework/event/features';
import { TimerMgr } from '../../../framework/event/TimerMgr';
import { SECOND } from '../../../framework/util/milliseconds';
import { NameUtil } from '../../../framework/util/NameUtil';
import { ShaderUtil } from '../../../framework/util/ShaderUtil';
import { StringUtils } from '../../../framework/util/StringUtils';
import { utilHooks } from '../../../framework/util/utilHooks';
import { RoleAttr } from '../../../role/RoleAttr';
import { RoleModel } from '../../../role/RoleModel';
import { ChatHelper } from '../../../social/chat/ChatHelper';
import { Toast } from '../../../ui/toast/Toast';
import { Setting } from '../PeakCtrl';
import { PeakItemBase } from '../PeakItemBase';

const CHANNEL = 5;

const skin = {
  self: { is: 'Self', width: 692, height: 88 },
  imgBack: { is: 'Picture', left: 0, right: 0, top: 0, bottom: 0, source: 'kit/ink' },
  imgSwitch: { is: 'Picture', left: 14, midY: 0, width: 64, height: 64 },
  ipt: { is: 'InputBox', left: 90, right: 172, midY: 0, height: 64 },
  cdMask: { is: 'Picture', left: 90, right: 172, midY: 0, height: 64, source: 'kit/input', alpha: 0.01, visible: false },
  btnSend: { is: 'GoldButton', right: 14, midY: 0, width: 146, height: 64, label: '发送' },
} satisfies Parts;

/** Lets words of the player fly over the battle that others watch too, and those of others not fly over his. */
export class PeakFightChat extends PeakItemBase<unknown, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    const { btnSend, imgSwitch } = this.ui;
    this.addTouchEvent(btnSend, () => this.onSend());
    // Asks for the opposite of the present state; the picture changes only with EVENT_ATTR_UPDATE.
    this.addTouchEvent(imgSwitch, () => this.ctrl.sendSet(Setting.NO_COMMENTS, this.isShielded ? 0 : 1));
    RoleModel.ins().onEv('EVENT_ATTR_UPDATE', this.showSwitch, this);
    this.showSwitch();
    // The time of the last comment is kept in the model, so a wait that began before this view was
    // opened goes on here.
    this.refChatCD();
  }

  protected override leftStage(): void {
    super.leftStage();
    // The listener and the countdown are held by shared managers and would outlive the view if
    // they were not removed.
    RoleModel.ins().removeAll(this);
    TimerMgr.ins().removeAll(this);
  }

  private get isShielded() {
    return !!RoleModel.ins().getAttrValue(RoleAttr.PlatformBulletShield);
  }

  private showSwitch() {
    this.ui.imgSwitch.source = this.isShielded ? 'peak56_png' : 'peak55_png';
  }

  private onSend() {
    const { text } = this.ui.ipt;
    // Trimming only serves the test for blank text; what is sent keeps its spaces.
    if (!text.trim()) return Toast.popTip(Lang.MSG_NOT_NULL);
    // The check is given say as its callback; only when it returns nothing truthy is the text sent
    // from here.
    if (!ChatHelper.checkPlatformWordMsg(text, this.say, this)) this.say(text);
  }

  private say(text: string) {
    // Has to be set before refChatCD below, which reckons the wait from it.
    this.model.saidAt = utilHooks.serverTime();
    call('BulletChatCtrl.bulletChatPublish', CHANNEL, NameUtil.replaceName(text));
    this.refChatCD();
  }

  /** Who has just spoken waits for a while. */
  private refChatCD() {
    // Part seconds are cut off: said at 100 with a wait of 10, a clock of 103.4 shows 6, and from
    // just after 109 the wait is over.
    const seconds = Math.floor(this.model.saidAt + Conf.ChatData.ChampionChatTime - utilHooks.serverTime()), isWaiting = seconds > 0;
    const { ipt, cdMask, btnSend } = this.ui;
    ipt.prompt = isWaiting ? StringUtils.format(Lang.CHAT_COUNT_DOWN, seconds) : Lang.CHAT_INPUT;
    // Empties the box after sending, and again at each step of the countdown.
    if (isWaiting) ipt.text = '';
    // The mask has the same bounds as the input and comes after it in the skin, so it covers the
    // box during the wait.
    cdMask.visible = isWaiting;
    ShaderUtil.setGray2(btnSend, isWaiting);
    // Each call orders just the next one, so the countdown ends by itself when no whole second is
    // left.
    if (isWaiting) TimerMgr.ins().delayTimer(SECOND, this.refChatCD, this);
  }
}
