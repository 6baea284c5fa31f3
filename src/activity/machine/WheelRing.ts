import type { Parts, Visual } from '../../engine';
import { LotteryDrawer } from '../../ui/wheel/LotteryDrawer';

const skin = { self: { is: 'Self', width: 600, height: 600 } } satisfies Parts;

/** Eight things in a ring; a light runs round and stops on one of them. */
export class WheelRing extends LotteryDrawer<typeof skin> {
  static override skin: object = skin;

  /** `light` shows that it stands on one. */
  place<T extends Visual>(things: readonly T[], radius: number, light: (thing: T, on: boolean) => void): void {
    things.forEach((thing, i) => {
      const angle = (i / things.length) * Math.PI * 2;
      Object.assign(this.add(thing), { midX: Math.sin(angle) * radius, midY: -Math.cos(angle) * radius });
    });
    this.itemList = things.map((thing) => ({ setItemSelect: (on) => light(thing, on) }));
  }
}
