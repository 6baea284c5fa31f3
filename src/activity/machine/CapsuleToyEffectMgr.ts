import { type Group, Tween } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { playOnce } from '../../framework/anim/playOnce';
import { Conf } from '../../framework/config/Conf';
import type { RewardEntry } from '../../records/RewardHelp';

const CAPSULE = { y: 216 } as const;
const SHAKE = 70;

/** The colour of the capsule says how rare the best thing in it is. */
function colourOf(rewards: readonly RewardEntry[]): 'zi' | 'cheng' | 'hong' {
  const best = Math.max(0, ...rewards.map(({ no = 0 }) => Conf.ItemData[no]?.Rare ?? 0));
  if (best >= 8) return 'hong';
  return best === 5 || best === 6 ? 'cheng' : 'zi';
}

/** The machine: it stands there, or turns and gives a capsule. */
export class CapsuleToyEffectMgr {
  private readonly machine: BaseUIEntity;

  constructor(private readonly group: Group) {
    this.machine = createDB({ dbName: 'xingyunniudan_ji', loopTime: 0 }, 0, 0, group);
  }

  /** Calls `end` when the last capsule is open. */
  playLotteryEff(rewards: readonly RewardEntry[], end: () => void): void {
    const { group, machine } = this, shake = Tween.of(machine, { loop: true });
    for (const rotation of [-2, 2, -1, 1, 0]) shake.to({ rotation }, SHAKE);
    playOnce(group, {
      dbName: 'xingyunniudan_chou', done: () => {
        this.rest();
        playOnce(group, { dbName: `xingyunniudan_${colourOf(rewards)}`, ...CAPSULE, done: end });
      },
    });
  }

  /** The machine stands still. */
  rest(): void {
    Tween.stop(this.machine);
    this.machine.rotation = 0;
  }

  clearEffect(): void {
    this.rest();
    this.machine.release();
    this.group.clear();
  }
}
