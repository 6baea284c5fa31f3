/*
 * Keeps which wares fight: a line-up for a fight type and side, and three sets that can be put
 * into the box. Plans sent by the client pass through checked before they are stored. planOf reads
 * a line-up back and falls back to the box where none is saved, so using a set, which overwrites
 * the box, also changes the fights without a line-up of their own.
 */
import type { magic } from '../../build/types/messages';
import { ATTACK, FightType } from '../../src/battle/sim/fightTypes';
import { tables } from '../data';
import { lifting } from '../hero/heroes';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { slice } from '../slice';
import { boxOf, placed, placesOf, tellWares, wareOf } from './wares';

declare module '../slice' {
  interface State {
    /** The wares of line-ups by fight type and side, where they are not those of the box, and three sets to choose from. */
    magicPlans: { lineups: Record<string, Plan>; sets: Record<number, Plan> };
  }
}

type Plan = readonly magic.Place[];

export const magicPlans = slice('magicPlans', () => ({ lineups: {}, sets: {} }));

const SETS = [1, 2, 3];

/**
 * A side of 0 counts as ATTACK, so both share one entry.
 */
const keyOf = (type: number, side: number) => `${type}_${side || ATTACK}`;

/** The wares that fight; those of the box, until the player has chosen others. */
export const planOf = ({ state: { magic, magicPlans } }: Player, type: number = FightType.CAMPAIGN, side = ATTACK): Plan =>
  magicPlans.lineups[keyOf(type, side)] ?? placesOf(magic.box);

/** Refuses wares that the player does not have, at places that are closed, or twice. */
function checked(player: Player, plan: Plan = []): Plan {
  // The set holds what wareOf returns, not numbers: the test for doubles below needs the same
  // object for the same number.
  const { open } = player.state.magic, wares = new Set(plan.map(({ magicNo }) => wareOf(player, magicNo)));
  // Two wares at place 1 make a set of one place for a plan of two, which is refused.
  if (!plan.every(({ posId }) => open.includes(posId)) || new Set(plan.map(({ posId }) => posId)).size < plan.length) refuse(3746);
  if (wares.size < plan.length) refuse(3749);
  // Copies the two known fields, so that nothing else from the request gets into the state.
  return plan.map(({ posId, magicNo }) => ({ posId, magicNo }));
}

/** The wares that fight along, as the client is told of them. */
export function waresBeside(player: Player, type?: number, side?: number) {
  // The box's bonus and the halo go by how many wares the plan has, not by which: three wares look
  // for the row with Num 3, and without such a row there are no halo skills.
  const plan = planOf(player, type, side), { HaloAttrs } = tables.MagicBoxDefault;
  return {
    omagiclist: plan.map(({ posId: pos, magicNo }) => {
      const { Star: starLv, SmallStarLv: smallStarLv } = wareOf(player, magicNo);
      return { pos, magicNo, starLv, smallStarLv, id: `oMagic${pos}` };
    }),
    omagicboxunlockInfo: player.state.magic.open,
    omagicattr: { i_attr: Object.entries(boxOf(player, plan.length)).map(([key, value]) => ({ key, value })) },
    o_magic_haloskills: HaloAttrs.find(({ Num }) => Num === plan.length)?.SkillNos ?? [],
  };
}

const setOf = (id: number) => (SETS.includes(id) ? id : refuse(3746));

export default handlers({
  2286: (player, { battleType, adType }) => ({ battleType, formations: [...planOf(player, battleType, adType)] }),

  2285: (player, { battle_type, ad_type, formationInfo }) => {
    const plan = checked(player, formationInfo);
    player.state.magicPlans.lineups[keyOf(battle_type, ad_type)] = plan;
    placed(player, ...plan.map(({ magicNo }) => magicNo));
    return { battle_type, ad_type, formationInfo: [...plan] };
  },

  2275: (player, { id, formationInfo }) => {
    const plan = checked(player, formationInfo);
    player.state.magicPlans.sets[setOf(id)] = plan;
    return { id, formationInfo: [...plan] };
  },

  2276: (player, { id }) => {
    // Opens a set as an empty one; a set that is already there keeps its wares.
    player.state.magicPlans.sets[setOf(id)] ??= [];
    return { id };
  },

  2277: (player, { id }) => {
    // A set that was never opened is refused, while an opened but empty one empties the box.
    const plan = player.state.magicPlans.sets[setOf(id)] ?? refuse(3746);
    // The box is keyed by place: an entry with posId 1 and magicNo 1002 becomes { 1: 1002 }.
    lifting(player, () => (player.state.magic.box = Object.fromEntries(plan.map(({ posId, magicNo }) => [posId, magicNo]))));
    placed(player, ...plan.map(({ magicNo }) => magicNo));
    tellWares(player);
    return { id };
  },
});
