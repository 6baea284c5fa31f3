import type { sent } from '../../build/types/messages';
import { BREAK_STONE } from '../../src/records/itemKinds';
import { giveRewards, type Reward } from '../bag/rewards';
import { type Foe, grownTo } from '../battle/foes';
import { type Fighter, powerOfAll } from '../battle/Lineup';
import { fights, nextFight } from '../battle/modes';
import { ready } from '../battle/ready';
import { tables } from '../data';
import { tellFunctions } from '../main/functions';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { numberOf } from '../role/role';
import { handlers } from '../rules';
import { slice } from '../slice';
import { bank, hookTime } from './hook';
import { lastWon, type Level, levelOf, levels } from './levels';
import { did } from '../welfare/tasks';

declare module '../slice' {
  interface State {
    campaign: {
      /** So many levels are won. */
      won: number;
      /** The level that was fought last; 0 for none. */
      last: number;
      /** The pass rewards that the player has taken. */
      taken: number[];
      /** So often he has lost since he won. */
      lost?: number;
    };
  }
}

const at = (won: number, taken: number[]) => () => ({ won, last: 0, taken });

/** `gods` has one level left to win. */
export const campaign = slice('campaign', at(0, []), {
  rich: at(41, [1, 2]), guild: at(41, [1, 2]), star: at(30, [1]), gods: () => at(levels().length - 2, [1, 2, 3])(),
});

const isAtEnd = ({ state }: Player) => !!levels()[state.campaign.won]!.Closing;
const isWaiting = (player: Player) => levelOf(player).OpenLevel > numberOf(player, 'Grade');
const nextReward = ({ state }: Player) => Object.keys(tables.CamPassReward).map(Number).find((id) => !state.campaign.taken.includes(id));

function stateOf(player: Player): sent.campaign.S2c_campaign {
  const { won, last, lost } = player.state.campaign, level = levelOf(player);
  ready();
  const fighters = foesOf(level, lost);
  return {
    curr: level.id, reached: levels()[won]!.id, last, state: isAtEnd(player) ? 2 : 0, next_wait: isWaiting(player) ? 1 : 0,
    reward_id: nextReward(player) ?? 0, hook_time: hookTime(player), foe_power: powerOfAll({ fighters }),
    foes: fighters.map(({ no, pos, grade, rare, isBoss }) => ({ enemy_id: `e${pos}`, no, pos, grade, rare, is_boss: isBoss ? 1 : 0 })),
  };
}

export const tellCampaign = (player: Player) => player.push(3002, stateOf(player));

// The battle

/** Who lives in the chapters, those in front first; after the last one they begin anew. On each level one of them is missing. */
const DWELLERS: readonly (readonly number[])[] = [
  [5010, 5002, 5003, 5001], [5007, 5013, 5002, 5005], [5004, 5006, 5003, 5012], [5004, 5011, 5013, 5009],
  [5007, 5002, 5013, 5005], [5010, 5006, 5003, 5001], [5004, 5002, 5006, 5012], [5010, 5011, 5002, 5009],
  [5007, 5003, 5006, 5012], [5004, 5013, 5011, 5005], [5010, 5006, 5011, 5001], [5007, 5002, 5012, 5005],
];
/** Two of these pass by, others on each level and after each defeat: so nobody stands long before those who suit him least. */
const WANDERERS = [5001, 5011, 5009, 5013, 5012, 5006, 5005, 5003, 5002, 5009, 5001];
/** The lords of the chapters in turn, and how much less they need to be as strong as five others. */
const LORDS = [[5008, 2.2], [9140001, 1.55], [5008, 2.2], [9140002, 1.4], [5008, 2.2], [9140003, 1.55]] as const;
const LORDS_PLACE = 4;
/** Some are harder to beat than others of their level: with them all are a little weaker, so that no chapter is a wall. */
const EASED: Readonly<Record<number, number>> = { 5007: 0.88, 5004: 0.94, 5009: 0.96, 5012: 0.98, 5003: 1.02, 5005: 1.04, 5013: 1.06 };
/** Some of the dwellers help each other more than others, by the places of their chapters above. */
const TOGETHER = [0.98, 0.94, 1.04, 1.03, 0.93, 1.03, 1.05, 1.04, 0.99, 0.99, 1.03, 0.95];
/** Those in front first. */
const PLACES = [1, 2, 4, 3, 5];
const LEVELS = 10;

/**
 * From the first of these levels on monsters grow twice as fast: the heroes need what their hook earns. From the second one on each level
 * adds more than the last: then spirits, badges and all else make heroes stronger too. From the third one on each adds the same, for star
 * ranks come slowly by then. 1 more in `EVEN` lets him come further in a month.
 */
const [STEEP, LATE, HIGH, EVEN, EACH] = [18, 110, 225, 35, 4];
const strengthAt = (n: number) =>
  n + Math.max(0, n - STEEP) + Math.max(0, Math.min(n, HIGH) - LATE) ** 2 / EVEN + EACH * Math.max(0, n - HIGH);

/** Who stands in a level: three at first, then four and five. The last one of a chapter has a lord with two others. */
export function foesOf({ PassNum: n }: Pick<Level, 'PassNum'>, lost = 0): Fighter[] {
  const chapter = Math.ceil(n / LEVELS) - 1, dwellers = DWELLERS[chapter % DWELLERS.length]!, [lord, less] = LORDS[chapter % LORDS.length]!;
  const hasLord = n % LEVELS === 0, count = hasLord || n <= 3 ? 3 : n <= 8 ? 4 : 5;
  const passing = [n + lost, n + lost + 4].map((at) => WANDERERS[at % WANDERERS.length]!);
  const here = [...dwellers.filter((_, i) => i !== n % dwellers.length), ...passing];
  const together = TOGETHER[chapter % DWELLERS.length]!;
  const eased = hasLord ? 1 / less : here.slice(0, count).reduce((all, no) => all * (EASED[no] ?? 1), together);
  const grown = grownTo(Math.ceil(eased * strengthAt(n)));
  return PLACES.slice(0, count).map((pos, i) => {
    const isBoss = hasLord && pos === LORDS_PLACE, no = isBoss ? lord : here[i]!;
    return { no, pos, ...grown, rare: tables.MonsterData[no]!.Rare, ...(isBoss && { isBoss }) };
  });
}

/** Every fifth level has a chest for newcomers, and later keys. */
const [CHEST, KEY, NEWCOMER] = [10031, 10019, 80];
/** So many boxes of fragments become a hero whom the player chooses. */
const [FRAGMENTS, FOR_ONE] = [10037, 6];
const TREASURE_MAP = 10015;

/** What a win brings. The lords of the chapters guard more. */
export const prizeOf = ({ PassNum: n }: Pick<Level, 'PassNum'>): Reward[] => [
  { tagtype: 'cash', count: 140 * n + 100 },
  { tagtype: 'heroexp', count: 112 * n + 80 },
  { tagtype: 'exp', count: 30 + 6 * n },
  { tagtype: 'item', no: BREAK_STONE, count: 2 },
  ...(n % 5 ? [] : [n > NEWCOMER ? { tagtype: 'item', no: KEY, count: 2 } : { tagtype: 'item', no: CHEST, count: 1 }]),
  ...(n % LEVELS ? [] : [{ tagtype: 'item', no: FRAGMENTS, count: FOR_ONE }, { tagtype: 'item', no: TREASURE_MAP, count: 2 }]),
];

/** Who stands in the level that the player may fight now. */
export function campaignFoe(player: Player): Foe {
  if (isAtEnd(player)) refuse(3002);
  if (isWaiting(player)) refuse(3001);
  const level = levelOf(player), fighters = foesOf(level, player.state.campaign.lost);
  return {
    lineup: { fighters }, map: level.Back ?? tables.CampaignData[level.chapter]!.Back, prize: prizeOf(level),
    ended: (isWon) => fought(player, level, isWon),
  };
}

/** After a win the player moves on, and what his hook has earned until now stays as it is. */
export function fought(player: Player, { id, chapter }: Level, isWon: boolean): void {
  const { campaign } = player.state;
  campaign.last = id;
  campaign.lost = isWon ? 0 : (campaign.lost ?? 0) + 1;
  if (isWon && levelOf(player).id === id && !isAtEnd(player)) {
    bank(player);
    campaign.won++;
    did(player, 'pass');
    if (levelOf(player).chapter !== chapter || isAtEnd(player)) tellFunctions(player);
  }
  tellCampaign(player);
}

const FIGHT = 1;
export const battles = fights({ [FIGHT]: { asked: 173, foe: campaignFoe } });

export default handlers({
  3001: stateOf,
  1067: (player) => nextFight(player, FIGHT),

  3006: (player, { reward_id }) => {
    const row = tables.CamPassReward[reward_id] ?? refuse(3006), { taken } = player.state.campaign;
    if (taken.includes(reward_id)) refuse(3009);
    if ((lastWon(player)?.id ?? 0) < row.Adven[1]) refuse(3006);
    const isNew = !player.state.heroes.list.some(({ HeroNo }) => HeroNo === row.HeroNo);
    const hero = { tagtype: 'hero', no: row.HeroNo, count: 1, rare: tables.HeroData[row.HeroNo]!.Rare, ...(isNew && { is_new: 1 }) };
    giveRewards(player, [hero]);
    taken.push(reward_id);
    player.push(602, { hero_no: row.HeroNo });
    tellCampaign(player);
    return { reward_id, rinfo: [hero] };
  },
});
