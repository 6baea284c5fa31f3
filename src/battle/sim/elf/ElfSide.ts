import type { ElfTreesInfo } from '../../../../build/types/tables';
import type { FightElfData } from '../data/FightTeamData';
import type { BaseEntity } from '../entity/BaseEntity';

/** A place for a spirit, as the battle window shows it too. */
export interface ElfSlot {
  /** 0 where nobody is. */
  readonly itemNo: number;
  readonly isLock: boolean;
  readonly confVo: ElfTreesInfo | undefined;
  /** 1 to 4. */
  readonly pos: number;
  /** Milliseconds that the spirit waits between two casts, and how long he has waited. */
  readonly skillCD: number;
  curSkillTime: number;
  /** The soul fire that his next cast costs. */
  needSoul: number;
}

/** The spirits of one side, their soul fire, and whose turn it is. */
export class ElfSide {
  /** In the order of their places. */
  readonly elfs: BaseEntity[] = [];
  readonly slots: readonly ElfSlot[];
  /** The places of `elfs`. */
  readonly taken: readonly ElfSlot[];
  /** Milliseconds since the last cast of the side. */
  skillTime: number;
  /** Whose turn it is: the others wait for him. */
  turn = 0;

  constructor(records: readonly FightElfData[], public soulFire: number, wait: number) {
    this.skillTime = wait;
    this.slots = records.map(({ heroId: itemNo, isLock, confVo, posId: pos }) => {
      const skillCD = (confVo?.SkillCD ?? 0) * 1000;
      return { itemNo, isLock, confVo, pos, skillCD, curSkillTime: skillCD, needSoul: 0 };
    });
    this.taken = this.slots.filter(({ confVo }) => confVo);
    this.updateSlots(0);
  }

  /** Time passes, and what can be paid decides about the next skills. */
  updateSlots(ms: number): void {
    const { taken, soulFire } = this;
    for (let i = 0; i < taken.length; i++) {
      const slot = taken[i]!, { AwakeFire, NormalFire } = slot.confVo!;
      slot.curSkillTime += ms;
      slot.needSoul = AwakeFire && soulFire >= AwakeFire ? AwakeFire : NormalFire;
    }
  }
}
