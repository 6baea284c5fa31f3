/*
 * Shows a queue of event invitations in a single window, one letter at a time. Opening it fills
 * the queue, and showViews takes the front entry and puts its pictures and text into the skin.
 * Turning an invitation down moves on to the next, while accepting one shuts the window and leads
 * to the event. The window closes by itself once the queue has run out.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BaseWin } from '../../framework/view/BaseWin';
import { ArenaPreviewHelper } from './ArenaPreviewHelper';
import type { PreviewInfo } from './ArenaPreviewModel';

const RULES = 1041;
const LEAST_LINES = 4;

const skin = {
  backRect: { is: 'Veil' },
  grpAll: {
    is: 'Group', midX: 0, midY: 0, width: 680, height: 720, touchable: false, parts: {
      imgBg: { is: 'Picture', left: 30, right: 0, top: 110, bottom: 60, source: 'img_jjcyqh_baidi_png' },
      imgRole: { is: 'Picture', left: -36, bottom: 60, width: 330, height: 560, touchable: false },
      imgRibbon: { is: 'Picture', right: 24, top: 142, width: 380, height: 84, source: 'img_jjcyqh_lanke_png', touchable: false },
      imgTitle: { is: 'Picture', midX: 126, top: 158, touchable: false },
      list: { is: 'List', rowClass: 'InviteLine', left: 276, right: 36, top: 244, column: { gap: 6 } },
      btnHelp: { is: 'HelpButton', left: 60, top: 132 },
      btnClose: { is: 'CloseButton', right: -8, top: 82 },
      btnBack: { is: 'BlueButton', left: 150, bottom: 20, label: '稍后再说' },
      btnGo: { is: 'GoldButton', right: 60, bottom: 20, label: '立即前往' },
    },
  },
} satisfies Parts;

/** Invites to events that run, one after the other. */
export class ArenaInviteWin extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;
  private list: PreviewInfo[] = [];
  private current: PreviewInfo | undefined;

  override initUI(): void {
    super.initUI();
    const { btnBack, btnGo } = this.ui;
    this.setBtnHelp(RULES);
    this.addTouchEvent(btnBack, () => this.closeSelf());
    this.addTouchEvent(btnGo, () => this.jump());
  }

  override open(list: readonly PreviewInfo[] = []): void {
    super.open();
    // A copy, because showViews shifts entries off it and the caller's array must stay whole.
    this.list = [...list];
    this.showViews();
  }

  /** Whoever turns one down sees the next. */
  override closeSelf(): void {
    // The real closing happens in showViews, through super.closeSelf, when nothing is left to
    // show.
    this.showViews();
  }

  override close(): void {
    super.close();
    this.list = [];
    this.current = undefined;
  }

  private showViews() {
    this.current = this.list.shift();
    // An empty list passed to open ends here as well, so the window closes at once.
    if (!this.current) return super.closeSelf();
    const { type } = this.current, { imgRole, imgTitle, list } = this.ui, lines = (Conf.ArenaPreviewData[type]?.InviteDesc ?? '').split('\n');
    // img_jjcyqh_juese{1,2,3,4,5,7,8}_png img_jjcyqh_title{1,2,3,4,5,7,8}_ysz_png
    imgRole.source = `img_jjcyqh_juese${type}_png`;
    imgTitle.source = `img_jjcyqh_title${type}_ysz_png`;
    // Short letters are filled up with blank rows: two lines of text give four rows, the last two
    // empty, while six lines give six.
    list.rows.replaceAll(Array.from({ length: Math.max(LEAST_LINES, lines.length) }, (_, i) => lines[i] ?? ''));
  }

  private jump() {
    const { current } = this;
    if (!current) return;
    // The base method is called on purpose: this class's own closeSelf would bring up the next
    // invitation instead of leaving.
    super.closeSelf();
    ArenaPreviewHelper.jump(current.type);
  }
}
