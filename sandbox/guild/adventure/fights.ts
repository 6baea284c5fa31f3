/*
 * Sets up the battles on a guild's island: with monsters, with the boss and with towers. A
 * question names a cell; `fighterAt` finds who stands there, `lineupOf` makes his team, and a
 * `Foe` carries the hooks that run as the battle goes on. These hooks write to the player's
 * adventure state: `fights` holds battles not yet seen to their end, `gone` who is beaten, `hurt`
 * the damage done to the boss over several battles.
 */
import type { clubrisk, sent } from '../../../build/types/messages';
import { WON } from '../../../src/battle/sim/fightTypes';
import { Random } from '../../../src/engine/core/random';
import { addUp, drawReward, giveRewards, type Reward } from '../../bag/rewards';
import { display, find, startAgain, winsOf } from '../../battle/battles';
import { drawMonsters } from '../../battle/draw';
import { type Foe, monsters } from '../../battle/foes';
import { fights } from '../../battle/modes';
import { fought, outcome } from '../../battle/watched';
import { tables } from '../../data';
import type { Player } from '../../Player';
import { bossOf, lifeOf } from '../../pve/boss/boss';
import { refuse } from '../../Refusal';
import { adventureOf, mapOf, standsAt } from './season';
import { areNear, type Placed, rowOf } from './island';

const FIGHT = 35;
const Type = { MONSTER: 1, TOWER: 4, BOSS: 5 } as const;
const FIGHTERS: readonly number[] = Object.values(Type);
const BOSS = 5008;
const BOSS_LIVES = 12;
const SECONDS = 60;
/** What each battle with the boss brings. */
const ATTEMPT = 10904;
/** So much stronger than the player's heroes the last ones are. */
const TOUGH = 1.1;
const EASY = 0.75;

const lives = new Map<number, number>();

/** He has to be beaten several times: it takes some days. */
export function bossLife(grade: number): number {
  // Worked out once for each grade, then kept as long as the process runs.
  if (!lives.has(grade)) lives.set(grade, BOSS_LIVES * lifeOf(bossOf(BOSS, grade)));
  return lives.get(grade)!;
}

export const mapNow = (player: Player, added?: number) => mapOf(player, bossLife, added);

/** Who waits there; the party must stand beside him. */
export function fighterAt(player: Player, { pos_x: x, pos_y: y }: clubrisk.C2s_Battle): Placed {
  const own = adventureOf(player), one = standsAt(own, { x, y }) ?? refuse(4982);
  if (!areNear(own, one)) refuse(4983);
  return FIGHTERS.includes(rowOf(one).Type) ? one : refuse(4982);
}

/** The further from the start, the stronger. */
export function lineupOf(player: Player, one: Placed, team = 0): Foe['lineup'] {
  const { grade, season } = adventureOf(player), [x = 0, y = 0] = tables.ClubriskMapRmData[1]!.Start;
  if (rowOf(one).Type === Type.BOSS) return { fighters: [bossOf(BOSS, grade)] };
  // Counted in steps from the start, full at 14. For grade 40: beside the start about level 30 and
  // 3 monsters, at 7 steps level 37 and 4, from 14 on level 44 and 5.
  const away = Math.min(1, (Math.abs(one.x - x) + Math.abs(one.y - y)) / 14);
  const level = Math.max(1, Math.round(grade * (EASY + (TOUGH - EASY) * away)));
  // The seed hangs only on season, id and team, so a look at the enemies (4182) and the battle
  // itself show the same ones. In season 3, id 12 has the seeds 3120 and 3121 for his two teams.
  return drawMonsters(new Random(1000 * season + 10 * one.id + team), { grade: level, count: 3 + Math.round(2 * away), boss: false });
}

const common = (player: Player, one: Placed, team?: number) => {
  return { lineup: lineupOf(player, one, team), name: rowOf(one).ElementName ?? '', byServer: true } satisfies Foe;
};

/** He is gone, and the coins come faster. */
function beat(player: Player, one: Placed) {
  const own = adventureOf(player), { AddOut = 0 } = rowOf(one);
  own.gone.push(one.id);
  own.out += AddOut;
  player.push(4189, mapNow(player, AddOut));
}

const isThere = (player: Player, { id }: Placed) => !adventureOf(player).gone.includes(id);
/**
 * Takes the battle off the list, so that question 4187 does not count it again.
 */
const seen = (player: Player, fid: string) => {
  const own = player.state.adventureOfGuild;
  own.fights = own.fights.filter((other) => other !== fid);
};

/** A monster, or the boss. */
function riskFoe(player: Player, asked?: clubrisk.C2s_Battle): Foe {
  if (!asked) return monsters(winsOf(player, FIGHT));
  const one = fighterAt(player, asked), { RewardNo = 0, Type: type } = rowOf(one);
  // Towers have two battles and go through `towerDisplay` instead.
  if (type === Type.TOWER) refuse(4982);
  if (type === Type.BOSS) return bossFoe(player, one);
  return {
    ...common(player, one), prize: drawReward(RewardNo), counts: () => isThere(player, one),
    begins: (_, fid) => void player.state.adventureOfGuild.fights.push(fid),
    ended(isWon, fid) {
      seen(player, fid);
      if (isWon) beat(player, one);
    },
  };
}

/** All damage counts until he has fallen. */
function bossFoe(player: Player, one: Placed): Foe {
  // Filled by `ended` and read by `outcome`: what the boss brings is known only when the damage
  // is. So `prize` stays empty, and `ended` gives the rewards itself.
  let hurt = 0, rinfo: Reward[] = [];
  return {
    ...common(player, one), seconds: SECONDS, prize: [], counts: () => isThere(player, one),
    begins(_, fid) {
      const own = adventureOf(player), { BossPoints } = tables.ClubriskBaseData;
      // The points are checked and taken as the battle begins, so an attempt costs them however it
      // ends.
      if (own.points < BossPoints) refuse(4981);
      own.points -= BossPoints;
      own.fights.push(fid);
    },
    ended(_, fid, battle) {
      const own = adventureOf(player), rows = find(player, fid).record?.stat.teamA ?? [];
      seen(player, fid);
      // Without a battle at hand, the damage is the sum of what team A put out by the record.
      hurt = Math.round(battle?._bossAllHurt ?? rows.reduce((sum, { OutPut }) => sum + OutPut, 0));
      own.hurt += hurt;
      // Damage adds up over the attempts: with a life of 12000 and 11500 done, 600 more make him
      // fall. Each attempt brings ATTEMPT; the reward of his own row comes only with the fall.
      const hasFallen = own.hurt >= bossLife(own.grade);
      rinfo = addUp([...drawReward(ATTEMPT), ...(hasFallen ? drawReward(rowOf(one).RewardNo!) : [])]);
      giveRewards(player, rinfo);
      if (hasFallen) beat(player, one);
      else player.push(4189, mapNow(player));
    },
    outcome: () => ({ result: WON, rinfo, clubriskBoss: { hurt } }),
  };
}

export const battles = fights({ [FIGHT]: { asked: 958, foe: riskFoe } });

/** A tower has two teams. The player sees both battles when they are over. */
export function towerDisplay(player: Player, asked: clubrisk.C2s_Battle): sent.battle.S2c_display {
  const one = fighterAt(player, asked);
  if (rowOf(one).Type !== Type.TOWER) refuse(4982);
  // The second team carries the prize, and only a win over it beats the tower; the first battle
  // gives nothing by itself.
  const last: Foe = {
    ...common(player, one, 1), prize: drawReward(rowOf(one).RewardNo!), counts: () => isThere(player, one),
    ended: (isWon) => void (isWon && beat(player, one)),
  };
  const first: Foe = {
    ...common(player, one), prize: [],
    // Both battles are fought here, one after the other, with the same choice of the player. A
    // lost first one leaves a single result, so `result` is 0; it is 1 only when there is a second
    // and that is won.
    shows(fid, chosen) {
      const battles = [find(player, fid)];
      if (fought(player, battles[0]!).isWinA) {
        const next = startAgain(player, display(player, FIGHT, last, [], chosen));
        battles.push(find(player, next.fid));
        fought(player, battles[1]!);
      }
      const results = battles.map((battle) => outcome(player, battle));
      player.push(959, {
        tower_finish: results.map(({ fid: id }) => ({ fid: id })), result: Number(results.length > 1 && results[1]!.result === WON),
        rinfo: results.flatMap(({ rinfo = [] }) => rinfo),
      });
    },
  };
  return display(player, FIGHT, first, []);
}
