import type { battle } from '../../build/types/messages';
import { ATTACK, FightType } from '../../src/battle/sim/fightTypes';
import { type Lineup, lineupsOf, tellLineup } from '../hero/lineup';
import { hasGrown } from '../main/functions';
import type { Player } from '../Player';
import { handlers } from '../rules';
import { spiritsOf } from '../summon/standing';
import { checkChosen, withoutDoubles } from './own';
import { trioTeam } from './trios';

/** Until the player has chosen others, those of the campaign fight there. */
const LIKE_CAMPAIGN = [3, 32, 66, 69, 137, 154, 155, 159];

/** Of whom a saved line-up is. */
interface Side {
  readonly battle_type: number;
  readonly ad_type?: number;
}

interface Saved extends Side {
  readonly owarlist: readonly battle.unit[];
  readonly assist_id?: number;
}

const isMain = ({ battle_type, ad_type }: Side) => battle_type === FightType.CAMPAIGN && (ad_type || ATTACK) === ATTACK;
const keyOf = ({ battle_type, ad_type }: Side) => `${battle_type}_${ad_type || ATTACK}`;

function saved(player: Player, side: Side): Lineup {
  const { state } = player, { battle_type, ad_type } = side;
  const own = isMain(side) ? state.lineup : (state.lineups[keyOf(side)] ?? trioTeam(player, battle_type, ad_type));
  return withoutDoubles(player, own ?? (LIKE_CAMPAIGN.includes(side.battle_type) ? state.lineup : { owarlist: [] }));
}

/** With the spirits who stand beside it. */
const told = (player: Player, side: Side) => ({ ...saved(player, side), ...spiritsOf(player, side.battle_type, side.ad_type || ATTACK) });

/** Nobody at all can be saved, unlike sent into a battle. */
export function saveLineup(player: Player, { owarlist = [], assist_id = 0, ...side }: Saved): void {
  if (owarlist.length || assist_id) checkChosen(player, { owarlist, assist_id }, [], side.battle_type);
  const lineup = { owarlist: owarlist.map(({ hero_id, pos }) => ({ hero_id, pos })), assist_id };
  const { list } = player.state.heroes, stands = ({ Id }: { Id: number }) => lineupsOf(player, Id).length > 0;
  const before = list.map(stands);
  if (isMain(side)) player.state.lineup = lineup;
  else player.state.lineups[keyOf(side)] = lineup;
  const changed = list.filter((hero, i) => stands(hero) !== before[i]);
  const iinfo = changed.map((hero) => ({ id: hero.Id, key: 'IsWar', value: stands(hero) ? 1 : 0 }));
  if (iinfo.length) player.push(1195, { iinfo, sinfo: [] });
  if (isMain(side)) tellLineup(player);
}

export default handlers({
  209: told,

  204: (player, lineup) => {
    saveLineup(player, lineup);
    hasGrown(player);
    return {};
  },

  845: (player, { more_foramtion = [] }) => ({
    more_foramtion: more_foramtion.map(({ battle_type, ad_type = ATTACK }) => {
      return { battle_type, ad_type, ...told(player, { battle_type, ad_type }) };
    }),
  }),

  846: (player, { more_foramtion = [] }) => {
    for (const lineup of more_foramtion) saveLineup(player, lineup);
    hasGrown(player);
    return { more_foramtion };
  },
});
