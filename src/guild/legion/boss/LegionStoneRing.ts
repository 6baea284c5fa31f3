/*
 * Shows seven slots and tells its owner which one was tapped. The owner fills them through show
 * and sets choose; the ring itself keeps no state of the stones.
 */
import type { Parts } from '../../../engine';
import { BaseView } from '../../../framework/view/BaseView';
import type { LegionStoneSlot, Place } from './LegionStoneSlot';

const slot = { is: 'LegionStoneSlot' } as const;

/**
 * The upper row has a slot every 154 and the lower one is shifted by half of that, 77. The last
 * slots end at 462 + 150 = 612 and 168 + 156 = 324, the size of the whole.
 */
const skin = {
  self: { is: 'Self', width: 612, height: 324 },
  slot1: { ...slot, x: 0, y: 0 }, slot2: { ...slot, x: 154, y: 0 }, slot3: { ...slot, x: 308, y: 0 }, slot4: { ...slot, x: 462, y: 0 },
  slot5: { ...slot, x: 77, y: 168 }, slot7: { ...slot, x: 231, y: 168 }, slot6: { ...slot, x: 385, y: 168 },
} satisfies Parts;

/** The seven places for star stones, the core in the middle. */
export class LegionStoneRing extends BaseView<typeof skin> {
  static override skin: object = skin;
  /** A tap on a place calls this with its number. */
  choose: (pos: number) => void = () => {};

  protected override built(): void {
    // choose is looked up at each tap, so the owner may set it after the ring is built.
    for (const one of this.slots) one.on('tap', () => this.choose(one.data.pos));
  }

  private get slots(): readonly LegionStoneSlot[] {
    const { slot1, slot2, slot3, slot4, slot5, slot6, slot7 } = this.ui;
    return [slot1, slot2, slot3, slot4, slot5, slot6, slot7];
  }

  show(places: readonly Place[]): void {
    // Index i fills slot i + 1, so places must hold seven entries ordered by pos; the core comes
    // last here although it stands between 5 and 6 on screen.
    this.slots.forEach((one, i) => (one.data = places[i]!));
  }
}
