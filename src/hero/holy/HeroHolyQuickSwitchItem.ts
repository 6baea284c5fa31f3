/*
 * Draws a row of the switch window and turns its button from putting a weapon on into showing it
 * in the temple. Marks tell which steps an owned weapon could take now. A press finds the weapon's
 * index through the open pane, hands it to both the temple view and the pane, and closes the
 * window.
 */
import { TipWin } from '../../bag/TipWin';
import type { Parts } from '../../engine';
import { DisplayUtils } from '../../framework/util/DisplayUtils';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import { equipRow } from '../equip/EquipRenderer';
import { HeroModel } from '../HeroModel';
import { HeroHolySelectRenderer } from './HeroHolySelectRenderer';
import { HolyTempleModel } from './HolyTempleModel';
import { HoTemCnf } from './HoTemCnf';

const can = { is: 'Badge', colour: 'green' } as const;

/**
 * Built on `equipRow` and not on `holyRow`, so it has no `changeBtn` or `lockBtn`; `setState`
 * therefore has to replace the inherited one, which uses both.
 */
const skin = {
  ...equipRow,
  self: { is: 'Self', percentWidth: 100, height: 150 },
  labName: { ...equipRow.labName, top: 18 },
  grpScore: { ...equipRow.grpScore, top: 56 },
  grpCan: {
    is: 'Group', left: 126, top: 98, row: { gap: 6 }, parts: {
      canUpLab1: { ...can, text: '可升星' }, canUpLab2: { ...can, text: '可改造' }, canUpLab3: { ...can, text: '可精炼' },
    },
  },
  putOnBtn: { ...equipRow.putOnBtn, label: '切 换' },
  badgeHere: { is: 'Badge', right: 34, midY: 0, text: '当前', colour: 'green' },
} satisfies Parts;

/** Leads the temple to another weapon. */
export class HeroHolyQuickSwitchItem extends HeroHolySelectRenderer<typeof skin> {
  static override skin: object = skin;

  protected override setState(): void {
    const { wearItem, putOnBtn, badgeHere, canUpLab1, canUpLab2, canUpLab3 } = this.ui;
    const { WearId, ItemNo } = this.data;
    const { canUp, canChange, canRefine } = HoTemCnf.checkUp(this.data);
    wearItem.visible = !!WearId;
    wearItem.data = HeroModel.ins().heroInfo[Number(WearId)] ?? null;
    // Compared by item number, because weapons that are not owned have no Id to tell them apart.
    // The badge takes the button's place on the present weapon.
    putOnBtn.visible = HolyTempleModel.ins()._Info.ItemNo !== ItemNo;
    badgeHere.visible = !putOnBtn.visible;
    for (const [mark, isOn] of [[canUpLab1, canUp], [canUpLab2, canChange], [canUpLab3, canRefine]] as const) {
      // Weapons that are not owned show none of the marks, whatever `checkUp` says.
      DisplayUtils.setVisibleAndLayout(mark, this.isOwned && isOn);
    }
  }

  protected override onItemBtnHandler(): void {
    TipWin.showItemTips(this.data, undefined, false, false);
  }

  protected override onPutOnBtnHandler(): void {
    const temple = Vmgr.getView('HolyTempleView');
    const pane = temple?.getHeroHolyComPane();
    if (temple && pane) {
      // The view keeps an index of its own, so it is set along with the pane's choice; otherwise
      // the two would name different weapons.
      temple.curHolyTempleIndex = pane.getAllHeInIndexByItemNo(this.data.ItemNo);
      pane.selectHoyByIndex(temple.curHolyTempleIndex);
    }
    // The window closes even when no temple or pane was found to lead.
    Vclose('HeroHolyQuickSwitch');
  }
}
