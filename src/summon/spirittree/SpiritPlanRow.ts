/*
 * Shows one saved plan as a row of up to four spirits with buttons to rename, save and use it. The
 * taps go out through SpiritTreeCtrl, or open the rename window, and carry the fight type, side
 * and seq of the entry. The row changes nothing itself: it is drawn anew when it is given new
 * data.
 */
import type { elfformation } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vopen } from '../../framework/view/ViewMgr';
import { onPaper, rowBack } from '../../ui/kit/look';
import { SpiritHelper } from '../spirit/SpiritHelper';
import { SpiritChgPreNameView } from './SpiritChgPreNameView';
import { SpiritTreeCtrl } from './SpiritTreeCtrl';
import { SpiritTreeHelper } from './SpiritTreeHelper';

export interface PlanEntry {
  readonly plan: elfformation.Preset;
  readonly fightType: number;
  readonly side: number;
}

const REST = 600;
const slot = { is: 'BasePropItem', scale: 0.66 } as const;
const button = { width: 118, height: 58, right: 16 } as const;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 148 },
  imgBack: rowBack,
  labName: { is: 'Label', ...onPaper.strong, left: 20, top: 18 },
  btnName: { is: 'PaperButton', left: 190, top: 8, width: 84, height: 46, label: '改名' },
  labEmpty: { is: 'Label', ...onPaper.note, left: 20, bottom: 34, text: '尚未保存阵容' },
  grpSpirits: { is: 'Group', left: 18, bottom: 12, row: { gap: 10 }, parts: { item1: slot, item2: slot, item3: slot, item4: slot } },
  btnSave: { is: 'BlueButton', ...button, top: 12 },
  btnUse: { is: 'GoldButton', ...button, bottom: 12 },
} satisfies Parts;

/** A saved plan: the player uses it, puts the present line-up into it, or gives it a name. */
export class SpiritPlanRow extends BaseItemRender<PlanEntry, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    const { btnName, btnSave, btnUse } = this.ui, ctrl = SpiritTreeCtrl.ins();
    btnSave.label = Lang.SAVE;
    btnUse.label = Lang.APPLY;
    // The handlers read this.data at the moment of the tap, so a row that has been given another
    // plan sends the seq of that one.
    this.addTouchEvent(btnName, () => Vopen(SpiritChgPreNameView, this.data.plan.seq));
    this.addTouchEvent(btnSave, () => {
      btnSave.rest(REST);
      ctrl.sendBattleAsPreset(this.data.fightType, this.data.side, this.data.plan.seq);
    });
    this.addTouchEvent(btnUse, () => {
      btnUse.rest(REST);
      ctrl.sendUsePreset(this.data.fightType, this.data.side, this.data.plan.seq);
    });
  }

  protected override dataChanged(): void {
    const { labName, labEmpty, btnUse, item1, item2, item3, item4 } = this.ui, { plan } = this.data;
    // Places without a spirit drop out here. A plan with only its first and third place filled
    // yields two spirits, shown in item1 and item2, so a slot's number is not a place's number.
    const spirits = SpiritHelper.setSpiritForm(plan.forms).flatMap(({ bagInfo }) => bagInfo ?? []);
    labName.text = SpiritTreeHelper.getPlanName(plan);
    labEmpty.visible = !spirits.length;
    // An empty plan can't be used, but it can still be saved into.
    btnUse.enabled = spirits.length > 0;
    // Slots past the last spirit are cleared as well as hidden, since the row may have shown a
    // longer plan before: with two spirits, item3 and item4 get null.
    [item1, item2, item3, item4].forEach((item, i) => {
      const spirit = spirits[i];
      item.visible = item.inLayout = !!spirit;
      item.data = spirit ? Object.assign(SpiritHelper.ItemInfo(spirit), { Num: 1 }) : null;
    });
  }
}
