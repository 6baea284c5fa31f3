import type { skycracktower } from '../../../build/types/messages';
import type { StellarBoss } from '../../../build/types/tables';
import { WON } from '../../../src/battle/sim/fightTypes';
import { clamp } from '../../../src/engine/core/clamp';
import { drawReward, giveRewards, type Reward } from '../../bag/rewards';
import type { Foe } from '../../battle/foes';
import { tables } from '../../data';
import { setRedTip } from '../../main/redTips';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { bossOf } from '../boss/boss';
import { skyDisplay, treasureSkills } from '../skycrack/boosts';
import { clearedBy, running } from '../skycrack/period';

/** On the final floor only the damage counts that is done in this time. */
const SECONDS = 60;
/** Its boss cannot fall: a row of `ExtraSkillData`. */
const UNDYING = 9160001;
const FINAL_RED = 24903;

export const isOpen = (player: Player): boolean => clearedBy(running(player)) >= tables.SkyCrackTowerCnf.OpenLevel;

export function standBefore({ state: { stellar } }: Player, floor: number): void {
  stellar.floor = clamp(Math.floor(floor) || 1, 1, Object.keys(tables.SkyCrackTowerList).length + 1) - 1;
}

/** The bosses of the final floor: each period has others. */
export function packOf(player: Player): number {
  const packs = Object.keys(tables.SkyCrackTowerFinal).length;
  return 1 + (new Date(1000 * running(player).until).getUTCMonth() % packs);
}

/** Who stands on the floor that is next: one boss, or all of the final floor. */
export function bossesAhead(player: Player): StellarBoss[] {
  const next = tables.SkyCrackTowerList[player.state.stellar.floor + 1];
  return next ? [next] : Object.values(tables.SkyCrackTowerFinal[packOf(player)]!);
}

/** What both kinds of floors share: a battle of the last period has no effect, and the treasures of the sky crack help. */
function common(player: Player, { Boss, Grade }: StellarBoss) {
  const { until } = running(player), { floor } = player.state.stellar;
  return {
    lineup: { fighters: [bossOf(Boss, Grade)] }, name: tables.MonsterData[Boss]!.Name, isKept: true,
    buffs: treasureSkills(player), shown: { sky_display: skyDisplay(player) },
    counts: () => running(player).until === until && player.state.stellar.floor === floor,
  } satisfies Foe;
}

export function stellarFoe(player: Player, { boss = 1 }: Partial<skycracktower.C2s_battle> = {}): Foe {
  if (!isOpen(player)) refuse(3920);
  const { floor } = player.state.stellar, row = tables.SkyCrackTowerList[floor + 1];
  if (!row) return finalFoe(player, boss);
  return {
    ...common(player, row), prize: drawReward(row.RewardNo),
    ended(isWon) {
      if (!isWon) return;
      player.state.stellar.floor = floor + 1;
      if (!tables.SkyCrackTowerList[floor + 2]) setRedTip(player, FINAL_RED, true);
    },
  };
}

/** It has no loser. The first battle there is rewarded. */
function finalFoe(player: Player, boss: number): Foe {
  const row = tables.SkyCrackTowerFinal[packOf(player)]![boss] ?? refuse(9005);
  const shared = common(player, row);
  let rinfo: Reward[] = [];
  return {
    ...shared, buffs: [...shared.buffs, UNDYING], seconds: SECONDS, prize: [],
    ended(_isWon, _fid, battle) {
      const { hits } = player.state.stellar, isFirst = !Object.keys(hits).length, hit = Math.floor(battle?._bossAllHurt ?? 0);
      if (!hit) return;
      hits[boss] = Math.max(hits[boss] ?? 0, hit);
      if (isFirst) giveRewards(player, (rinfo = drawReward(row.RewardNo)));
    },
    outcome: () => ({ result: WON, rinfo }),
  };
}
