import { Post, postOf } from '../../../src/guild/legion/posts';
import { tables } from '../../data';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { pay } from '../../role/role';
import { handlers } from '../../rules';
import { slice } from '../../slice';
import type { World } from '../../World';
import { allGuilds, type Guild, guildChanged, guildOf, isLegion, officeOf, ofGuild } from '../guilds';
import { checkName } from '../joining';

declare module '../guilds' {
  interface Parts {
    /** A name of its own, once somebody has given it one, and how often that was. */
    legion: { name: string; changes: number };
  }
}

declare module '../../slice' {
  interface State {
    /** Does the player know that he is in a legion? */
    legion: { isGreeted: boolean };
  }
}

export const legion = slice('legion', () => ({ isGreeted: false }));

const partOf = ofGuild('legion', () => ({ name: '', changes: 0 }));

export const allLegions = (world: World): Guild[] => allGuilds(world).filter((guild) => isLegion(world, guild));

export function legionOf(player: Player): Guild | undefined {
  const guild = guildOf(player);
  return guild && isLegion(player.world, guild) ? guild : undefined;
}

/** The same; who has none is refused. */
export const needLegion = (player: Player): Guild => legionOf(player) ?? refuse(5090);

/** The same for who leads it or helps to. */
export function needOfficer(player: Player): Guild {
  const legion = needLegion(player);
  return postOf(officeOf(player)) >= Post.VICE ? legion : refuse(5091);
}

const told = (guild: Guild) => ({ change_cnt: partOf(guild).changes });

export default handlers({
  4200: (player) => told(needLegion(player)),

  4202(player) {
    needLegion(player);
    const { legion } = player.state, is_new = !legion.isGreeted;
    legion.isGreeted = true;
    return { is_new };
  },

  /** The first new name costs nothing. */
  4201(player, { name }) {
    const legion = needOfficer(player), { world } = player, own = partOf(legion);
    checkName(world, name);
    if (own.changes) pay(player, 'RealYuanBao', tables.ArmyClubCnf.SetNameNeedYuanbao);
    Object.assign(own, { name, changes: own.changes + 1 });
    guildChanged(world, legion);
    return told(legion);
  },
});
