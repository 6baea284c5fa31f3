/*
 * Shows the spirit of a hero as looped animations laid over each other, chosen by his finished
 * tasks or his rank. They are rebuilt only when the stage differs from curShowCnt, so show can be
 * called repeatedly without restarting them.
 */
import type { Parts } from '../../engine';
import { createDB } from '../../framework/anim/createDB';
import { BaseView } from '../../framework/view/BaseView';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { ImmortalHelper } from './ImmortalHelper';
import { IMMORTAL, TASKS } from './ranks';

/** What is seen after each task, and at last. */
const stages = [
  ['xiuxian_benti_lan', 'xiuxian_huiju_lan'],
  ['xiuxian_benti_zi', 'xiuxian_huiju_zi'],
  ['xiuxian_benti_hong_d', 'xiuxian_huiju_hong_d', 'xiuxian_huiju2_hong_d'],
  ['xiuxian_benti_hong', 'xiuxian_huiju_hong', 'xiuxian_huiju2_hong'],
  ['xiuxian_benti_jin', 'xiuxian_huiju_jin', 'xiuxian_huiju2_jin'],
  ['xiuxian_benti2_cai', 'xiuxian_benti_cai', 'xiuxian_huiju_cai', 'xiuxian_huiju2_cai'],
] as const;

const skin = { self: { is: 'Self', width: 0, height: 0 } } satisfies Parts;

/** The spirit of a hero, who gathers himself task by task until he ascends. */
export class ImmortalFigure extends BaseView<typeof skin> {
  static override skin: object = skin;
  private curShowCnt = -1;

  /**
   * From rank IMMORTAL on the stage is TASKS + 1, the last entry of stages; below it the count is
   * capped at TASKS. Three finished tasks give stages[3].
   */
  show({ Id, Rare }: HeroItemInfo): void {
    const done = ImmortalHelper.checkImmTaskFinCnt(Id);
    const stage = Rare >= IMMORTAL ? TASKS + 1 : Math.min(done, TASKS);
    if (stage === this.curShowCnt) return;
    this.forget();
    this.curShowCnt = stage;
    for (const dbName of stages[stage]!) createDB({ dbName, loopTime: 0 }, 0, -76, this);
  }

  /**
   * -1 matches no stage, so the next show builds the animations again.
   */
  forget(): void {
    this.curShowCnt = -1;
    this.clear();
  }
}
