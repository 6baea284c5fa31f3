/*
 * Requests a draw for the lottery item given to open and turns the wheel to the cell named in the
 * answer. The prize waits in a field until close shows it, so the end of the spin has only to
 * close the window.
 */
import type { dungeon } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { BaseWin } from '../../framework/view/BaseWin';
import { RewardModel } from '../../ui/reward/RewardModel';
import { DungeonFloorCtrl } from './DungeonFloorCtrl';
import { DungeonFloorModel } from './DungeonFloorModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 720, title: '幸运转盘', parts: {
      wheel: { is: 'DungeonFloorLotteryWheel', midX: 0, top: 96 },
      btnDraw: { is: 'GoldButton', midX: 0, top: 336, width: 150, height: 84, label: '抽 奖' },
    },
  },
} satisfies Parts;

/** Draws a lottery that lies on the board. */
export class DungeonFloorLotteryMainView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  private drop!: dungeon.Drop;
  private won: dungeon.S2c_use_item['rinfo'] | null = null;

  override initUI(): void {
    super.initUI();
    this.addTouchEvent(this.ui.btnDraw, () => {
      const { drop, drop: { itemNo, pos } } = this;
      DungeonFloorCtrl.ins().C2sUseItem(drop, { itemNo, pos });
    });
    this.observe(DungeonFloorModel.ins().postUseItem, this.drawn);
  }

  override open(drop: dungeon.Drop): void {
    super.open();
    this.drop = drop;
  }

  /** Who does not wait for the wheel hears of it too. */
  override close(): void {
    super.close();
    if (this.won) RewardModel.ins().showRewardInfo(this.won);
    // Emptied so that closing again does not show the prize twice.
    this.won = null;
  }

  private drawn(used?: { useRspn: Partial<dungeon.S2c_use_item> }) {
    // It was drawn by itself.
    if (!used) return this.closeSelf();
    const { pos, wheel: cell = 0, rinfo = [] } = used.useRspn, { wheel, btnDraw } = this.ui;
    // Cells count from 1 in the answer, so cell 3 becomes index 2 below, and 0 or an absent cell
    // means there is nothing to play. An answer for another place is passed over.
    if (pos !== this.drop.pos || !cell) return;
    this.won = rinfo;
    // Hidden so that no second draw can be requested while the wheel turns.
    btnDraw.visible = false;
    wheel.setGetWardFunc(() => this.closeSelf());
    wheel.playLotteryResult({ index: cell - 1 });
  }
}
