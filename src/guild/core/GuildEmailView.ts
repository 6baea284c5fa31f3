/*
 * Takes a title and a text, holds both to their limits while the player types, and sends them to
 * the whole guild through GuildCtrl. The field for the text feeds a counter, which is refreshed
 * after the text has been cut. Sending closes the window only once the server has replied.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { across, onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { GuildCtrl } from './GuildCtrl';
import { letterInput } from './letterInput';
import { closeWithout } from './office';

/** By width. */
const TITLE = 12;
/**
 * The limit for the letter itself, which is also the right side of the counter.
 */
const CONTENT = 200;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: -40, width: 640, height: 600, title: '全员邮件', parts: {
      boxTitle: { is: 'InputBox', ...across, top: 84, height: 66, prompt: '标题' },
      paper: {
        is: 'Inset', ...across, top: 164, height: 270, parts: {
          input: { ...letterInput, prompt: '写给全体成员的信' },
        },
      },
      labLeft: { is: 'Label', ...onPaper.note, right: 34, top: 442 },
      btnSend: { is: 'GoldButton', midX: 0, bottom: 34, label: '发 送' },
    },
  },
} satisfies Parts;

/** Writes a letter to all members. */
export class GuildEmailView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    closeWithout('IsMail', this);
    const { boxTitle, input, btnSend } = this.ui;
    EuiUtils.blurTextInput(input);
    this.addEUIEvent(boxTitle.ui.input, 'change', () => (boxTitle.text = StringUtils.cutOutString(boxTitle.text, TITLE)));
    this.addEUIEvent(input, 'change', () => this.cut());
    this.addTouchEvent(btnSend, () => this.send());
    // Fills the counter before the first key is pressed; with no text it reads 0/200.
    this.cut();
  }

  private cut() {
    const { input, labLeft } = this.ui;
    // Cutting comes before counting, so the counter tells the length of what is kept and not of
    // what was typed.
    input.text = StringUtils.cutOutString(input.text, CONTENT);
    labLeft.text = `${StringUtils.getStringLength(input.text)}/${CONTENT}`;
  }

  private send() {
    const { boxTitle, input } = this.ui;
    // Trimming serves the test alone: a title of three spaces counts as empty, but what is sent
    // keeps its spaces.
    if (!boxTitle.text.trim() || !input.text.trim()) return Toast.popTip(Lang.MSG_NOT_NULL);
    // A refusal does not run this callback, so sending does not throw the letter away with it.
    GuildCtrl.ins().sendAllMail(boxTitle.text, input.text, () => this.closeSelf());
  }
}
