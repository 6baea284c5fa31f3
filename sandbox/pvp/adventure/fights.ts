import { random } from '../../../src/engine/core/random';
import { HOUR } from '../../../src/framework/util/seconds';
import { drawReward, giveRewards } from '../../bag/rewards';
import { find } from '../../battle/battles';
import { fight, setupOf } from '../../battle/fight';
import { against, type Foe, lineupOf } from '../../battle/foes';
import { outcome } from '../../battle/watched';
import { tables } from '../../data';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { numberOf } from '../../role/role';
import { rankOf } from '../arena/ladder';
import { holderOf, LAST, placesAround, swap } from './ladder';
import { ADVENTURE, defenceOf, leftOf, runs, turn } from './season';
import { tellMain } from './told';

const WON_REWARD = 10190;
const LOST_REWARD = 10191;
/** A battle is over by then, whether the player has seen its end or not. */
const LATEST_MS = 300_000;
/** So often somebody tries his defence, and so many tries are made up for after a time away. */
const BETWEEN = 3 * HOUR;
const MOST_TRIES = 3;

/** Draws the places that the player can fight for. */
export function findRivals(player: Player): void {
  const own = player.state.cadvarena;
  own.rivals = placesAround(own.rank, 0.06 * random.next());
}

function checkChallenge(player: Player) {
  const own = turn(player);
  if (!runs(player.world)) refuse(4860);
  if (rankOf(player.state.arena.points) > tables.CrossAdvArenaBaseData.ArenaRank) refuse(4863);
  if (leftOf(own) <= 0) refuse(4862);
}

/** Who holds the place that the player wants. A developer names nobody, and meets the next one ahead. Whoever beats him takes it. */
export function adventureFoe(player: Player, uid?: number): Foe {
  const own = turn(player);
  if (uid !== undefined) checkChallenge(player);
  else own.rivals = [placesAround(own.rank, 0).findLast((rank) => rank < (own.rank || LAST + 1)) ?? 2];
  const isWanted = (place: number) => uid === undefined || holderOf(player, place)?.uid === uid;
  const rank = own.rivals.find(isWanted) ?? refuse(4861), person = holderOf(player, rank)!;
  return {
    ...against(person), byServer: true, prize: [],
    begins(_, fid) {
      const { world } = player, battle = find(player, fid);
      if (uid !== undefined) {
        checkChallenge(player);
        own.used++;
      }
      world.clock.after(LATEST_MS, () => world.change(() => outcome(player, battle)));
    },
    outcome(isWon) {
      const { role } = player.state, before = own.rank || LAST + 1, reward = drawReward(isWon ? WON_REWARD : LOST_REWARD);
      const climbed = isWon && holderOf(player, rank) === person && rank < before ? before - rank : 0;
      if (climbed) swap(player, rank, person);
      giveRewards(player, reward);
      findRivals(player);
      player.world.clock.after(0, () => tellMain(player));
      const me = { name: role.texts.Name ?? '', photo: numberOf(player, 'Photo'), score: numberOf(player, 'CamAttackScore') };
      return {
        rinfo: reward,
        arenainfo: {
          sides: [
            { ...me, self_rank: before - climbed, self_sum_rank: -climbed },
            { name: person.name, photo: person.photo, score: person.power, self_rank: rank + climbed, self_sum_rank: climbed },
          ],
        },
      };
    },
  };
}

/** From time to time somebody below tries to take the player's place. */
export function defend(player: Player): void {
  const own = turn(player), { now } = player.world, tries = Math.min(MOST_TRIES, Math.floor((now - own.tried) / BETWEEN));
  if (tries > 0) own.tried = now;
  for (let i = 0; i < tries && own.rank && own.rank < LAST && runs(player.world); i++) {
    const rank = Math.min(LAST, own.rank + random.whole(1, 1 + Math.floor(own.rank / 10))), person = holderOf(player, rank)!;
    const { lineup } = lineupOf(player, defenceOf(player)), rules = { name: person.name, fightType: ADVENTURE };
    if (fight(setupOf(person.lineup, lineup, random.whole(1, 2 ** 30), rules)).result === 1) swap(player, rank, person);
  }
}
