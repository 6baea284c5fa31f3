import { display } from '../battle/battles';
import { against, lineupOf } from '../battle/foes';
import { isMadeUp, personOf } from '../people/people';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { hears } from '../social/friends';
import { numberOf, setNumber } from './role';

const AGREES = 1;
const WANTS_NONE = 2;
const DUEL = 49;
/** So long somebody made up thinks about it, in milliseconds. */
const THINKS = 2000;

/** Whom they wait for who have asked somebody. */
const waitsFor = new WeakMap<Player, number>();

/** He is there to be asked. */
function online({ world }: Player, uid: number): Player | undefined {
  const player = world.role(uid);
  return player?.visit ? player : undefined;
}

/** Both can show it to others. */
const duel = (player: Player, foe: Parameters<typeof display>[2]) => display(player, DUEL, { ...foe, isKept: true }, []);

/** Somebody made up always does, unless the player has thought better of it. */
function agree(player: Player, uid: number) {
  if (waitsFor.get(player) !== uid) return;
  waitsFor.delete(player);
  if (player.visit) player.push(1179, duel(player, against(personOf(uid))));
}

/** Friendly fights: one asks, the other answers. */
export default handlers({
  1175: (player, { is_agree }) => {
    setNumber(player, 'IsAgreeChatPk', is_agree);
    return { is_agree };
  },

  1177: (player, { uid }) => {
    if (isMadeUp(uid)) {
      waitsFor.set(player, uid);
      player.world.clock.after(THINKS, () => player.world.change(() => agree(player, uid)));
      return { is_showbox: 1 };
    }
    const other = online(player, uid) ?? refuse(241);
    const own = numberOf(player, 'Uid');
    if (numberOf(other, 'IsAgreeChatPk') === WANTS_NONE || !hears(other, own)) refuse(242);
    waitsFor.set(player, uid);
    other.push(1178, { uid: own, name: player.state.role.texts.Name ?? '' });
    return { is_showbox: 1 };
  },

  1186: (player) => void waitsFor.delete(player),

  1176: (player, { uid, is_agree, is_save }) => {
    if (is_save === 1) setNumber(player, 'IsAgreeChatPk', is_agree);
    const other = online(player, uid), agrees = is_agree === AGREES;
    // He may have thought better of it, or asked somebody else.
    if (!other || waitsFor.get(other) !== numberOf(player, 'Uid')) return agrees ? refuse(243) : undefined;
    waitsFor.delete(other);
    // Who has asked fights the line-up of who agrees.
    if (agrees) other.push(1179, duel(other, lineupOf(player)));
    else other.push(1187, {});
  },
});
