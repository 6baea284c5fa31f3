/*
 * Shows the window that greets a player whose guild has become a legion, with its flag, its name
 * and a button to its page. `LegionCtrl.showJoinDialog` queues it by name once the server says the
 * legion is new.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { across, glimpse, onPaper } from '../../ui/kit/look';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 590, title: '晋升军团', parts: {
      view: { ...glimpse('ui2/bg/legion_deck.jpg', 620, 252), midX: 0, top: 76 },
      flag: { is: 'LegionFlagItem', midX: 0, top: 120 },
      labName: { is: 'Label', ...onPaper.heading, midX: 0, top: 340 },
      labText: { is: 'Label', ...onPaper.body, ...across, top: 388, alignX: 'middle', lineGap: 8 },
      btnGo: { is: 'GoldButton', midX: 0, bottom: 32, label: '前往军团' },
    },
  },
} satisfies Parts;

/** Says that the player's guild has become a legion. It comes by itself, once. */
export class LegionJoinView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const { flag, labName, labText, btnGo } = this.ui, role = RoleModel.ins();
    // Emblem and name are read from the role's attributes, not from the legion's info, so the
    // window needs no answer to 4200. They are read once, and later changes do not reach an open
    // window.
    flag.setFlagHead(role.getAttrValue<number>(RoleAttr.ArmyClubIcon), role.getAttrValue<number>(RoleAttr.ArmyClubPhoto));
    labName.text = role.getAttrValue<string>(RoleAttr.ArmyClubName);
    labText.text = Lang.LEGION_JOINED;
    // The button opens the legion's page first and then closes this window.
    this.addTouchEvent(btnGo, () => {
      Vopen('LegionMainView');
      this.closeSelf();
    });
  }
}
