/*
 * Lays out ten slots in rows of one, two, three and four, and lets the inherited drawer move a
 * light over them. Showing the slots fills the cells and decides whether the light wanders; a draw
 * then runs it to the chosen cell, which celebrates at the end.
 */
import type { godadventure_gift } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { LotteryDrawer } from '../../ui/wheel/LotteryDrawer';

const first = { is: 'GodAdvGiftItem', midX: 0, top: 0, scale: 1.15 } as const;
const second = { is: 'GodAdvGiftItem', top: 186 } as const;
const third = { is: 'GodAdvGiftItem', top: 352, scale: 0.9 } as const;
/**
 * At this scale a slot 150 wide takes 123, so steps of 160 leave 37 between two neighbours.
 */
const last = { is: 'GodAdvGiftItem', top: 504, scale: 0.82 } as const;

const skin = {
  self: { is: 'Self', width: 640, height: 640 },
  item1: first,
  item2: { ...second, midX: -110 }, item3: { ...second, midX: 110 },
  item4: { ...third, midX: -186 }, item5: { ...third, midX: 0 }, item6: { ...third, midX: 186 },
  item7: { ...last, midX: -240 }, item8: { ...last, midX: -80 }, item9: { ...last, midX: 80 }, item10: { ...last, midX: 240 },
} satisfies Parts;

/** Ten slots, with a light that wanders, runs, and stops on the one that was drawn. */
export class GodAdvGiftBoard extends LotteryDrawer<typeof skin> {
  static override skin: object = skin;
  override itemCount = 10;
  override loopRun = 2;
  override vDefault = 14;
  override maxv = 16;
  override minv = 3;
  override aConfig = [0, 0, -3, -8];
  override pollingSpeed = 1.4;

  protected override built(): void {
    this.itemList = this.cells;
  }

  override lotteryFinish(arg?: unknown, snap = false): void {
    // Celebrates only if the light was really running, and only if the index points at a cell.
    if (this.isPlaying) this.cells[this.selectIndex]?.celebrate();
    super.lotteryFinish(arg, snap);
  }

  /**
   * The order matters: place 0 holds the slot with idx 1, and both show and the drawn index rely
   * on it.
   */
  private get cells() {
    const { item1, item2, item3, item4, item5, item6, item7, item8, item9, item10 } = this.ui;
    return [item1, item2, item3, item4, item5, item6, item7, item8, item9, item10];
  }

  show(slots: readonly godadventure_gift.GiftSlot[]): void {
    const { cells } = this;
    for (const slot of slots) cells[slot.idx - 1]?.show(slot);
    // The light wanders as long as at least one slot has not been drawn.
    this.playPolling = slots.some(({ status }) => !status);
    // With nothing left to draw the light goes out in all cells, but not during a spin, which
    // still needs it to reach the last prize.
    if (!this.playPolling && !this.isPlaying) for (const cell of cells) cell.setItemSelect(false);
  }
}
