/*
 * Goes through the rankings that have rewards and asks for each one that his score reaches.
 */
import { tables } from '../../../sandbox/data';
import type { Life } from '../Life';

/** What he has reached in the rankings of the hall. */
export default function milestones(life: Life): void {
  for (const [id, { RewardType = 0 }] of Object.entries(tables.TriumphalMonumentData)) {
    const rank_id = Number(id), { Rewards = [] } = tables.IntegralRewardData[RewardType] ?? {};
    if (!Rewards.length) continue;
    const { score, taken = [] } = life.ask('rankings', 315, { rank_id });
    // Rewards count from one here and in `taken`: the one at index 0 is asked for as no 1.
    Rewards.forEach(({ Score }, i) => Score <= score && !taken.includes(i + 1) && life.ask('rankings', 316, { rank_id, no: i + 1 }));
  }
}
