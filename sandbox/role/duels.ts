import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { numberOf, setNumber } from './role';

const WANTS_NONE = 2;

/** He is there to be asked. */
function online({ world }: Player, uid: number): Player | undefined {
  const player = world.role(uid);
  return player?.visit ? player : undefined;
}

/** Friendly fights: one asks, the other answers. */
export default handlers({
  1175: (player, { is_agree }) => {
    setNumber(player, 'IsAgreeChatPk', is_agree);
    return { is_agree };
  },

  1177: (player, { uid }) => {
    const other = online(player, uid) ?? refuse(241);
    if (numberOf(other, 'IsAgreeChatPk') === WANTS_NONE) refuse(242);
    other.push(1178, { uid: numberOf(player, 'Uid'), name: player.state.role.texts.Name ?? '' });
    return { is_showbox: 1 };
  },

  1186: (player, { uid }) => online(player, uid)?.push(1187, {}),

  1176: (player, { uid, is_agree, is_save }) => {
    if (is_save === 1) setNumber(player, 'IsAgreeChatPk', is_agree);
    online(player, uid)?.push(1187, {});
  },
});
