/*
 * Shows the guild's growth above a list of the ways to donate. Two model events drive the two
 * halves: one redraws name and bar, the other rebuilds the rows. What was already given is kept in
 * the model, and the view asks the server for it anew on a new day and after a reconnect.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { GameSceneModel } from '../../role/GameSceneModel';
import { across, onPaper } from '../../ui/kit/look';
import { GuildCtrl } from './GuildCtrl';
import { GuildModel } from './GuildModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 800, title: '帮派捐献', parts: {
      groupGuild: {
        is: 'Card', ...across, top: 80, height: 110, parts: {
          labName: { is: 'Label', ...onPaper.heading, left: 24, top: 16 },
          bar: { is: 'Bar', left: 24, right: 24, bottom: 20 },
        },
      },
      list: { is: 'List', ...across, top: 206, rowClass: 'GuildDonateItem', column: { gap: 14 } },
      labHint: { is: 'Label', ...onPaper.note, midX: 0, bottom: 30, text: '每种捐献每天一次，凌晨五点重置' },
    },
  },
} satisfies Parts;

/** Members give something each day: the guild grows, and they get its money. */
export class GuildDonateView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const ctrl = GuildCtrl.ins(), model = GuildModel.ins(), scene = GameSceneModel.ins();
    this.refreshOn(this.showGuild, ...model.on('GUILD_INFO_CHANGE'));
    this.refreshOn(this.showKinds, ...model.on('GUILD_DONATE_CHANGE'));
    this.refreshOn(() => ctrl.sendDonateNum(), ...scene.newDay, ...scene.on('EVENT_RECONNECT_SUCESS'));
    // Guild info already in the model is used as it is. Without it, showGuild draws from its
    // defaults.
    if (!model.myGuildInfo) ctrl.sendGuildInfo();
  }

  private showGuild() {
    const { labName, bar } = this.ui, { Name = '', Grade = 1, Exp = 0, UpExpNum = 0 } = GuildModel.ins().myGuildInfo ?? {};
    labName.text = `${Name}  ${CommonUtils.getLevelStr(Grade)}`;
    // The last grade has nothing before it.
    bar.max = UpExpNum || 1;
    // With Exp 200 and UpExpNum 500 the bar stands at 200 of 500. With UpExpNum 0 it stands at 1
    // of 1, which is full.
    bar.value = UpExpNum ? Exp : 1;
  }

  private showKinds() {
    const { donated } = GuildModel.ins();
    // Object keys are strings, and includes in the next line compares strictly, so '1' has to
    // become 1 or no kind would ever count as given.
    const kinds = Object.entries(Conf.ClubDonateData).map(([no, row]) => ({ kind: Number(no), row }));
    this.ui.list.rows.replaceAll(kinds.map((one) => ({ ...one, isGiven: donated.includes(one.kind) })));
  }
}
