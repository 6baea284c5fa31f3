/*
 * Shows the pieces and the cost of forging a whole kind at once, then carries it out after the
 * player agrees. The plan given to `open` fills the list and also steers the button: `ask` closes
 * on an empty plan, puts a question first if awakened pieces would be used, and otherwise goes on
 * to `forge`. There the work goes either to the caller's own call or to BagCtrl.
 */
import type { item } from '../../../build/types/messages';
import { grid, type Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { PropItemInfo } from '../../records/PropItemInfo';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { across, onPaper } from '../../ui/kit/look';
import { BagCtrl } from '../BagCtrl';
import { BagHelp } from '../BagHelp';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 640, title: '一键合成', parts: {
      labHint: { is: 'Label', ...onPaper.body, midX: 0, top: 84, text: '现有装备可合成以下装备' },
      scroll: { is: 'ListBox', ...across, top: 134, bottom: 190, empty: '没有可以合成的装备', parts: { list: { is: 'List', rowClass: 'BasePropItemWithName' } } },
      grpPrice: {
        is: 'Group', midX: 0, bottom: 132, row: { gap: 8, alignY: 'middle' }, parts: {
          labPrice: { is: 'Label', ...onPaper.body, text: '消耗' },
          imgCash: { is: 'Picture', width: 40, height: 40 },
          labCash: { is: 'Label', ...onPaper.strong },
        },
      },
      grpBtns: { is: 'Group', midX: 0, bottom: 34, row: { gap: 24 }, parts: { btnCancel: { is: 'BlueButton' }, btnForge: { is: 'GoldButton' } } },
    },
  },
} satisfies Parts;

/** Shows what all pieces of a kind would become, and makes it. */
export class HeroEquipForgeHousePropView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;
  /**
   * Partial, so every field may be missing: no `finfo` means nothing to make, no `consume_cash`
   * shows as 0.
   */
  private made: Partial<item.S2c_Forge_OneKeyInfo> = {};
  private subKind = 0;
  private go: (() => void) | null = null;

  override initUI(): void {
    super.initUI();
    const { btnCancel, btnForge, list, imgCash } = this.ui;
    btnCancel.label = Lang.CANCEL;
    btnForge.label = Lang.MERGE;
    imgCash.source = PropItemInfo.getSmallIconUrl('cash');
    list.arrange = grid({ columns: 4, gap: 44, gapY: 20, alignX: 'middle', pad: { top: 8, bottom: 8 } });
    list.reuse = false;
    this.addTouchEvent(btnCancel, this.closeSelf);
    this.addTouchEvent(btnForge, this.ask);
  }

  /** With a call of its own the caller makes it himself. */
  override open(made: Partial<item.S2c_Forge_OneKeyInfo>, subKind: number, go?: () => void, owner?: object): void {
    super.open();
    this.made = made;
    this.subKind = subKind;
    // Ties the call to its owner, so that `this` inside it is the caller. Null also clears the
    // call of an earlier opening.
    this.go = go ? () => go.call(owner) : null;
    const pieces = (made.finfo ?? []).map(({ itemno, forge_cnt }) => PropItemInfo.createCfgItem(itemno, forge_cnt, false)!);
    // `map` has made a new array, so sorting in place leaves the order inside the plan untouched.
    this.ui.list.rows.replaceAll(pieces.sort(BagHelp.bagSortFunc));
    this.ui.labCash.text = CommonUtils.transNum(made.consume_cash ?? 0);
  }

  private ask() {
    // An empty plan has nothing to send, so the button merely closes the window.
    if (!this.made.finfo?.length) return this.closeSelf();
    // Only a plan with `is_awake` set needs the question. In the dialog, button 1 goes on to
    // forge; any other leaves this window open with its plan, and the player can tap again.
    if (!this.made.is_awake) return this.forge();
    ConfirmWin.show({
      content: Lang.FORHOUSE_AWAKE_HAVE, btnLabels: Lang.FORHOUSE_AWAKE_BTN, cbFun: (button) => button === 1 && this.forge(),
    });
  }

  private forge() {
    // Without a call from the caller, the sub-kind given to `open` is what the request names.
    if (!this.go) return BagCtrl.ins().requestOneForgeKeymsg(this.subKind);
    this.go();
    this.closeSelf();
  }
}
