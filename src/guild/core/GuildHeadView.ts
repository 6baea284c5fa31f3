/*
 * Starts the emblem picker with the guild's present emblem and sends the new pair when the button
 * is tapped. The picker holds the choice; this window reads it at the moment of saving.
 */
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { GuildCtrl } from './GuildCtrl';
import { GuildModel } from './GuildModel';
import { closeWithout } from './office';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 640, height: 732, title: '更换徽记', parts: {
      picker: { is: 'GuildEmblemPicker', midX: 0, top: 84 },
      btnSave: { is: 'GoldButton', midX: 0, bottom: 30, label: '更 换' },
    },
  },
} satisfies Parts;

/** Gives the guild another emblem. */
export class GuildHeadView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    closeWithout('IsClubName', this);
    const { btnSave, picker } = this.ui;
    this.addTouchEvent(btnSave, () => {
      // The ids are read before the window closes, and closing does not wait for the server's
      // answer.
      GuildCtrl.ins().sendChangeHead(picker.headId, picker.headBtmId);
      this.closeSelf();
    });
  }

  override open(): void {
    super.open();
    // Without guild info both values are undefined, and the picker's own defaults step in: the
    // first picture and the first frame.
    const { Photo, HeadBtm } = GuildModel.ins().myGuildInfo ?? {};
    this.ui.picker.show(Photo, HeadBtm);
  }
}
