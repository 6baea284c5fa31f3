/*
 * Draws one task that earns a packet, with a single control at its right end that follows is_send:
 * go there, send, open, or a badge when it is done. The row merely picks what is visible; what a
 * tap does is decided by the go function that comes with the data.
 */
import type { themeactivity } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full, onInk } from '../../ui/kit/look';
import { PackState } from '../theme/links/ThemeNewYearData';

/** What lets the player send a packet, and what a tap on its button does. */
export type SendTask = themeactivity.RedPackTask & { go(): void };

/**
 * The three buttons lie on the same spot, so no two of them may be visible at once.
 */
const button = { right: 14, midY: 0, width: 136, height: 60 } as const;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 78 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row-ink' },
  labTitle: { is: 'Label', ...onInk.body, left: 22, midY: 0 },
  labProgress: { is: 'Label', ...onInk.strong, right: 172, midY: 0 },
  btnGo: { is: 'BlueButton', ...button, label: '前 往' },
  btnSend: { is: 'GoldButton', ...button, label: '发红包', red: true },
  btnOpen: { is: 'GreenButton', ...button, label: '拆 开', red: true },
  imgOpened: { is: 'Badge', right: 40, midY: 0, text: '已拆开', colour: 'green' },
} satisfies Parts;

/** A deed of the day, the packet that it lets the player send, and his own share of it. */
export class RedPackTaskRow extends BaseItemRender<SendTask, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    const { btnGo, btnSend, btnOpen } = this.ui;
    // One handler serves all three, because go looks at the state of the task itself. It is read
    // from the data at the tap, so it fits the task shown by then.
    for (const one of [btnGo, btnSend, btnOpen]) this.addTouchEvent(one, () => this.data.go());
  }

  protected override dataChanged(): void {
    const { labTitle, labProgress, btnGo, btnSend, btnOpen, imgOpened } = this.ui, { title, progress, need, is_send } = this.data;
    labTitle.text = title;
    // Once the packet is sent the progress has no more use, and a word takes its place.
    labProgress.text = is_send === PackState.SENT || is_send === PackState.OPENED ? Lang.REDPACK_SENT : `${progress}/${need}`;
    // Each state shows one of the four and hides the rest, which also clears what an earlier task
    // left visible.
    btnGo.visible = is_send === PackState.OPEN;
    btnSend.visible = is_send === PackState.READY;
    btnOpen.visible = is_send === PackState.SENT;
    imgOpened.visible = is_send === PackState.OPENED;
  }
}
