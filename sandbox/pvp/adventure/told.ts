/*
 * Puts the player's arena state into the messages that the client reads. Both builders call `turn`
 * first, so rewards, a new day or a new season are settled before a number is told. A second
 * `turn` at the same moment finds nothing left to pay.
 */
import type { sent } from '../../../build/types/messages';
import { tables } from '../../data';
import { serverName } from '../../people/guilds';
import type { Player } from '../../Player';
import { powerOf } from '../arena/fights';
import { holderOf } from './ladder';
import { defenceOf, isThere, leftOf, runs, timeLeft, turn } from './season';

export function toldState(player: Player): sent.cadvarena.S2c_cadvarena_display_ui {
  const { world } = player, { rank } = turn(player);
  return { rank, is_funcopen: isThere(player) ? 1 : 0, is_act: runs(world) ? 1 : 0, left_time: timeLeft(player) };
}

/** A place with its holder; between two seasons nobody holds one. */
function toldPlace(player: Player, rank: number, i: number): sent.cadvarena.Place {
  // The player's own place has no holder here either, so it too is sent with position and rank
  // alone.
  const person = runs(player.world) ? holderOf(player, rank) : undefined, pos = i + 1;
  if (!person) return { pos, rank };
  const { uid, name, serverId, power: score, photo: adventureHeroNo } = person;
  return { pos, rank, uid, name, server_name: serverName(serverId), score, adventureHeroNo };
}

export function toldMain(player: Player): sent.cadvarena.S2c_cadvarena_ui {
  const own = turn(player), { rivals, bought, skips } = own;
  // Rivals are sent as they were last drawn, not drawn anew. Each try bought raises
  // `left_battlecnt` and lowers `left_buycnt` by one.
  return {
    state: toldState(player), places: rivals.map((rank, i) => toldPlace(player, rank, i)), left_battlecnt: leftOf(own),
    left_buycnt: tables.CrossAdvArenaBaseData.BuyCount - bought, defscore: powerOf(player, defenceOf(player)), is_skip: skips ? 1 : 0,
  };
}

/** His place, or those around it, have changed. */
export const tellMain = (player: Player): void => player.push(4845, toldMain(player));
