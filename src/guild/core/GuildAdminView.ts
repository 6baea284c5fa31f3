/*
 * Lets an officer set how players join and from which grade. open copies the present settings from
 * GuildModel into the controls, and btnSave sends both values through GuildCtrl and closes at
 * once, without waiting for the answer. closeWithout ties the window to the right IsCondition.
 */
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { onPaper } from '../../ui/kit/look';
import { GuildCtrl } from './GuildCtrl';
import { GuildModel } from './GuildModel';
import { closeWithout } from './office';

const HIGHEST = 150;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 640, height: 440, title: '加入设置', parts: {
      labStyle: { is: 'Label', ...onPaper.note, midX: 0, top: 84, text: '加入方式' },
      tabs: { is: 'BoxTabs', left: 40, right: 40, top: 116, items: '自由加入|申请加入|不收新人' },
      labGrade: { is: 'Label', ...onPaper.note, midX: 0, top: 200, text: '玩家等级不低于' },
      amount: { is: 'AmountBar', midX: 0, top: 236 },
      btnSave: { is: 'GoldButton', midX: 0, bottom: 34, label: '保 存' },
    },
  },
} satisfies Parts;

/** Says who may join the guild, and how. */
export class GuildAdminView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    closeWithout('IsCondition', this);
    const { btnSave, tabs, amount } = this.ui;
    amount.max = HIGHEST;
    this.addTouchEvent(btnSave, () => {
      // The index of the tab is itself the join style: 0 is free entry, 1 entry by application, 2
      // no entry. Changing the order of the tabs would change what is sent.
      GuildCtrl.ins().sendChangeJoin(tabs.selectedIndex, amount.value);
      this.closeSelf();
    });
  }

  override open(): void {
    super.open();
    // Without guild info the window shows free entry from grade 1.
    const { joinStyle = 0, joinGrade = 1 } = GuildModel.ins().myGuildInfo ?? {};
    this.ui.tabs.selectedIndex = joinStyle;
    this.ui.amount.value = joinGrade;
  }
}
