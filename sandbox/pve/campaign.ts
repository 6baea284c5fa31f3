import type { sent } from '../../build/types/messages';
import { giveRewards, type Reward } from '../bag/rewards';
import type { Foe } from '../battle/foes';
import { type Fighter, powerOfAll } from '../battle/Lineup';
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

declare module '../slice' {
  interface State {
    campaign: {
      /** So many levels are won. */
      won: number;
      /** The level that was fought last; 0 for none. */
      last: number;
      /** The pass rewards that the player has taken. */
      taken: number[];
    };
  }
}

const at = (won: number, taken: number[]) => () => ({ won, last: 0, taken });

/** `gods` has one level left to win. */
export const campaign = slice('campaign', at(0, []), { rich: at(41, [1, 2]), star: at(30, [1]), gods: at(49, [1, 2, 3]) });

const isAtEnd = ({ state }: Player) => !!levels()[state.campaign.won]!.Closing;
const isWaiting = (player: Player) => levelOf(player).OpenLevel > numberOf(player, 'Grade');
const nextReward = ({ state }: Player) => Object.keys(tables.CamPassReward).map(Number).find((id) => !state.campaign.taken.includes(id));

function stateOf(player: Player): sent.campaign.S2c_campaign {
  const { won, last } = player.state.campaign, level = levelOf(player);
  ready();
  return {
    curr: level.id, reached: levels()[won]!.id, last, state: isAtEnd(player) ? 2 : 0, next_wait: isWaiting(player) ? 1 : 0,
    reward_id: nextReward(player) ?? 0, hook_time: hookTime(player), foe_power: powerOfAll({ fighters: foesOf(level) }),
  };
}

export const tellCampaign = (player: Player) => player.push(3002, stateOf(player));

// The battle

const MONSTERS = [5001, 5002, 5003, 5004, 5005, 5006, 5007, 5009, 5010, 5011, 5012, 5013];
const BOSS = 5008;
const BOSS_PLACE = 4;
/** Those in front first. */
const PLACES = [1, 2, 4, 3, 5];

/** From this level on monsters grow twice as fast: the heroes need what their hook earns. */
const STEEP = 18;

/** Who stands in a level: three at first, then four and five. Every tenth has a boss with two others, who are slighter. */
export function foesOf({ PassNum: n }: Pick<Level, 'PassNum'>): Fighter[] {
  const hasBoss = n % 10 === 0, count = hasBoss || n <= 3 ? 3 : n <= 8 ? 4 : 5;
  const grade = Math.ceil((n + Math.max(0, n - STEEP)) / (hasBoss ? 2.5 : 1));
  return PLACES.slice(0, count).map((pos, i) => {
    const isBoss = hasBoss && pos === BOSS_PLACE, no = isBoss ? BOSS : MONSTERS[(n + i) % MONSTERS.length]!;
    return { no, pos, grade, rare: tables.MonsterData[no]!.Rare, ...(isBoss && { isBoss }) };
  });
}

const BREAK_STONE = 100005;
const CHEST = 10031;

/** What a win brings. */
export const prizeOf = ({ PassNum: n }: Pick<Level, 'PassNum'>): Reward[] => [
  { tagtype: 'cash', count: 140 * n + 100 },
  { tagtype: 'heroexp', count: 112 * n + 80 },
  { tagtype: 'exp', count: 30 + 6 * n },
  { tagtype: 'item', no: BREAK_STONE, count: 2 },
  ...(n % 5 ? [] : [{ tagtype: 'item', no: CHEST, count: 1 }]),
];

/** Who stands in the level that the player may fight now. */
export function campaignFoe(player: Player): Foe {
  if (isAtEnd(player)) refuse(3002);
  if (isWaiting(player)) refuse(3001);
  const level = levelOf(player);
  return {
    lineup: { fighters: foesOf(level) }, map: tables.CampaignData[level.chapter]!.Back, prize: prizeOf(level),
    ended: (isWon) => fought(player, level, isWon),
  };
}

/** After a win the player moves on, and what his hook has earned until now stays as it is. */
export function fought(player: Player, { id, chapter }: Level, isWon: boolean): void {
  const { campaign } = player.state;
  campaign.last = id;
  if (isWon && levelOf(player).id === id && !isAtEnd(player)) {
    bank(player);
    campaign.won++;
    if (levelOf(player).chapter !== chapter || isAtEnd(player)) tellFunctions(player);
  }
  tellCampaign(player);
}

export default handlers({
  3001: stateOf,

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
