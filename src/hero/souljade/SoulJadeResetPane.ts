/*
 * Lists the jades that have gained levels and shows what a reset of the chosen one gives back.
 * Tapping a row stores its id and runs refresh, which rebuilds the rows, the top item, the returns
 * and the button from the bag. The reset itself is sent after a confirmation.
 */
import { BagModel } from '../../bag/BagModel';
import { spentOnLevels } from '../../bag/smelt/meltsTo';
import type { Parts } from '../../engine';
import { BaseView } from '../../framework/view/BaseView';
import { RewardHelp } from '../../records/RewardHelp';
import { ItemKind } from '../../records/itemKinds';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { onPaper } from '../../ui/kit/look';
import { SoulJadeCtrl } from './SoulJadeCtrl';
import type { JadeChoice } from './SoulJadeSmeltItem';

const skin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  topItem: { is: 'SoulJadeSmeltTopItem', midX: 0, top: 0 },
  scroll: {
    is: 'ListBox', left: 0, right: 0, top: 122, bottom: 262, empty: '没有强化过的命格', foot: 'kit/slot', parts: {
      list: { is: 'List', rowClass: 'SoulJadeResetItem', grid: { columns: 5, gap: 20, gapY: 14, pad: { left: 16, top: 8, bottom: 8 } } },
    },
  },
  inset: {
    is: 'Inset', left: 0, right: 0, bottom: 96, height: 150, parts: {
      labBack: { is: 'Label', ...onPaper.note, left: 16, top: 10 },
      back: { is: 'List', rowClass: 'BasePropItem', left: 20, top: 42, reuse: false, row: { gap: 24 } },
    },
  },
  btnReset: { is: 'GoldButton', midX: 0, bottom: 0, label: '重 置' },
} satisfies Parts;

/** Sets a soul jade back to its first level, also one that a hero wears. */
export class SoulJadeResetPane extends BaseView<typeof skin> {
  static override skin: object = skin;
  /**
   * Kept as an id, not as an object, because refresh makes new choices each time.
   */
  private chosen = 0;

  refresh(): void {
    // Level 0 or no level is falsy, so such jades are left out.
    const jades = BagModel.ins().getBagArrByGoodsKindAndSubKind([ItemKind.SOUL_JADE]).filter(({ Streng }) => Streng);
    const choices = jades.map((BagItem): JadeChoice => ({ BagItem, IsSelect: BagItem.Id === this.chosen }));
    const { topItem, list, labBack, back, btnReset } = this.ui;
    // Once the chosen jade is reset or gone from the bag, nothing is found here: the top item and
    // the returns empty and the button goes off.
    const choice = choices.find(({ IsSelect }) => IsSelect);
    list.rows.replaceAll(choices);
    // A copy with IsSelect off, so the top item bears no mark of choice while the row in the list
    // keeps its own.
    topItem.data = choice ? { ...choice, IsSelect: false } : null;
    back.rows.replaceAll(choice ? spentOnLevels(choice.BagItem).flatMap((one) => RewardHelp.disposeRewardInfo(one)) : []);
    labBack.text = choice ? '重置后返还' : '选择要重置的命格';
    btnReset.enabled = !!choice;
  }

  protected override addEvents(): void {
    const { list, btnReset } = this.ui;
    this.addTouchList(list, ({ item }) => {
      this.chosen = (item as JadeChoice).BagItem.Id;
      this.refresh();
    });
    this.addTouchEvent(btnReset, () => {
      // Taken now, so the confirmation acts on the jade it was opened for even if chosen changes
      // meanwhile.
      const { chosen } = this;
      ConfirmWin.showTips('重置后命格等级归零，是否继续？', () => SoulJadeCtrl.ins().sendReset(chosen));
    });
  }
}
