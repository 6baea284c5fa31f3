/*
 * Sets which rarities of eggs the one-press hatching may use. The three checks and RARITIES belong
 * together by position: open ticks them from the saved choice in SpiritModel, and save reads them
 * back into a list for the server.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { SpiritCtrl } from './SpiritCtrl';
import { SpiritModel } from './SpiritModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 600, height: 560, title: '一键孵化', parts: {
      labRule: { is: 'Label', ...onPaper.note, midX: 0, top: 84, maxWidth: 520, alignX: 'middle', lineGap: 8 },
      grpChecks: {
        is: 'Group', midX: 0, top: 178, column: { gap: 14 }, parts: {
          check1: { is: 'Check', label: '普通灵宠蛋' }, check2: { is: 'Check', label: '史诗灵宠蛋' }, check3: { is: 'Check', label: '传说灵宠蛋' },
        },
      },
      btnSave: { is: 'GoldButton', midX: 0, bottom: 34 },
    },
  },
} satisfies Parts;

/** Of each check: the rarity of eggs. */
const RARITIES = [2, 4, 6] as const;

/** Which eggs may be hatched at one press? */
export class HatchOneKeyView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const { labRule, btnSave } = this.ui;
    labRule.text = Lang.SPIRIT_HATCH_ONE_DESC;
    btnSave.label = Lang.SAVE;
    this.addTouchEvent(btnSave, this.save);
  }

  override open(): void {
    super.open();
    // Set afresh on each opening, so ticks that were changed but not saved are gone the next time.
    this.checks.forEach((check, i) => (check.selected = SpiritModel.ins().oneKey.includes(RARITIES[i]!)));
  }

  private get checks() {
    const { check1, check2, check3 } = this.ui;
    // The order must match RARITIES; swapping two here would save the wrong rarity.
    return [check1, check2, check3];
  }

  private save() {
    // First and third ticked give [2, 6].
    const chosen = RARITIES.filter((_, i) => this.checks[i]!.selected);
    // An empty choice is refused with a tip, and the window stays open for another try.
    if (!chosen.length) return Toast.popTip(Lang.SPIRIT_HATCH_NO_SEL);
    SpiritCtrl.ins().sendSaveSetMsg([...chosen]);
    // Closes right after sending, without waiting for an answer.
    this.closeSelf();
  }
}
