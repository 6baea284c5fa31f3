import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { numberOf, setNumber, setText } from '../../role/role';
import { handlers } from '../../rules';
import type { World } from '../../World';
import { allGuilds, type Guild, guildOf, Office, officeOf } from '../guilds';

/** The posts in a legion, by the office in the guild. */
const POSTS: Readonly<Record<number, number>> = { [Office.LEADER]: 3, [Office.VICE]: 2, [Office.ELITE]: 1, [Office.MEMBER]: 0 };
/** The pictures of flags, and those on them. */
const FLAGS = 3;

const isLegion = ({ now }: World, { crossAt }: Guild) => !!crossAt && crossAt <= now;

/** The player's guild, once it plays with those of other servers: then it is called a legion. */
export function legionOf(player: Player): Guild | undefined {
  const guild = guildOf(player);
  return guild && isLegion(player.world, guild) ? guild : undefined;
}

/** The same; who has none is refused. */
export const needLegion = (player: Player): Guild => legionOf(player) ?? refuse(5061);

export const allLegions = (world: World): Guild[] => allGuilds(world).filter((guild) => isLegion(world, guild));

export const postOf = (player: Player): number => POSTS[officeOf(player)] ?? 0;

/** A legion's flag, and the picture on it. */
export const flagOf = ({ photo, frame }: Guild) => ({ photo: 1 + (frame % FLAGS), icon: 1 + (photo % FLAGS) });

/** The player's attributes say what his legion is. */
function keep(player: Player) {
  const legion = legionOf(player), flag = legion && flagOf(legion);
  const numbers = {
    ArmyClubId: legion?.id ?? 0, ArmyClubPost: legion ? postOf(player) : 0, ArmyClubPhoto: flag?.photo ?? 0, ArmyClubIcon: flag?.icon ?? 0,
    ClubExped: legion ? 1 : 0,
  };
  for (const [key, value] of Object.entries(numbers)) if (numberOf(player, key) !== value) setNumber(player, key, value);
  if ((player.state.role.texts.ArmyClubName ?? '') !== (legion?.name ?? '')) setText(player, 'ArmyClubName', legion?.name ?? '');
}

export default handlers({ enters: keep, everyMinute: keep });
