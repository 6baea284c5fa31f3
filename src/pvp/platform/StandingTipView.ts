/*
 * A window that states a standing and its change, with one button for the records and one to
 * close. A subclass supplies look for the first button and calls tell to fill in the text;
 * AbattoirTipView does so right after opening. The labels and taps of the buttons are set up once
 * in initUI, while tell may be called again with new values.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { across, colours, onPaper } from '../../ui/kit/look';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 600, height: 420, parts: {
      labTip: { is: 'Label', ...onPaper.body, midX: 0, top: 96 },
      inset: {
        is: 'Inset', ...across, top: 146, height: 120, parts: {
          grpStand: {
            is: 'Group', midX: 0, midY: 0, row: { gap: 14, alignY: 'middle' }, parts: {
              imgKind: { is: 'Picture', width: 56, height: 56 },
              labRank: { is: 'Label', ...onPaper.title, size: 44, letterGap: 0 },
              imgArrow: { is: 'Picture', width: 26, height: 30 },
              labChange: { is: 'Label', ...onPaper.heading },
            },
          },
        },
      },
      grpButtons: {
        is: 'Group', midX: 0, bottom: 34, row: { gap: 30 }, parts: { btnLook: { is: 'BlueButton' }, btnSure: { is: 'GoldButton' } },
      },
    },
  },
} satisfies Parts;

/** Where the player stands now, and by how much that has changed; his records say how. */
export abstract class StandingTipView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override titNameSource = 'img_biaoti_tishi_ysz_png';
  override showStyle = 3;

  /** Asks for the records. */
  protected abstract look(): void;

  override initUI(): void {
    super.initUI();
    const { btnLook, btnSure } = this.ui;
    btnLook.label = Lang.LOOK_REPORT;
    btnSure.label = Lang.CONFIRM;
    // The tap runs the subclass's look and does not itself close the window.
    this.addTouchEvent(btnLook, () => this.look());
    this.addTouchEvent(btnSure, () => this.closeSelf());
  }

  /** `kind` is the picture of what is counted, if it has one. */
  protected tell(tip: string, stand: string, change: number, kind = ''): void {
    const { labTip, imgKind, labRank, imgArrow, labChange } = this.ui, isMore = change > 0;
    labTip.text = tip;
    imgKind.source = kind;
    // Without a kind the picture also leaves the layout, so the standing and its change stay
    // centred in the row.
    imgKind.visible = imgKind.inLayout = !!kind;
    labRank.text = stand;
    imgArrow.source = isMore ? 'img_public_jiantou_5_png' : 'img_public_jiantou_6_png';
    // The sign is written by hand and Math.abs drops the number's own: 25 becomes "+25" and -25
    // becomes "-25".
    labChange.text = `${isMore ? '+' : '-'}${Math.abs(change)}`;
    labChange.colour = isMore ? colours.paper.good : colours.paper.bad;
  }
}
