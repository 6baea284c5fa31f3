import type { sent } from '../../../build/types/messages';
import { tables } from '../../../sandbox/data';
import { Func } from '../../../src/gate/Func';
import { choose } from '../../../src/welfare/bounty/bountyRules';
import type { Life } from '../Life';

/** A bounty that nobody has taken up. */
const OFFERED = 1;

/** Brings heroes home and sends others out, the best tasks first, while they and the points last; then once more for free. */
export default function bounties(life: Life): void {
  if (!life.has(Func.REWARD_TASKS)) return;
  life.ask('bounties', 526);
  for (let left = tables.RTConf.Refresh; left >= 0; left--) {
    const { tasks, refresh }: sent.rewardtask.S2c_rewardtask_MainUI = life.ask('bounties', 167);
    const offers = (tasks ?? []).filter(({ status }) => status === OFFERED).sort((a, b) => b.id - a.id);
    for (const { id } of offers) {
      const out: number[] = life.ask('bounties', 528).heroes, free = life.state.heroes.list.filter(({ Id }) => !out.includes(Id));
      const travellers = free.map(({ Id, HeroNo, Rare }) => ({ Id, camp: tables.HeroData[HeroNo]!.Camp, rare: Rare }));
      life.ask('bounties', 150, { id, heroes: choose(tables.RTInfo[id]!, travellers).map(({ Id }) => Id) });
    }
    if (refresh < tables.RTConf.Refresh) life.ask('bounties', 152);
  }
}
