/*
 * Brings a player's guild in order when he enters and looks after it every minute. An account
 * marked as beginning is put once into an example guild, which the first such account builds and
 * the later ones find in the world's state. After that the role and the member list are made to
 * agree, and the minute's look passes the days and shows requests.
 */
import { Random } from '../../src/engine/core/random';
import { DAY } from '../../src/framework/util/seconds';
import { drawName } from '../people/Person';
import { personOf, some } from '../people/people';
import type { Player } from '../Player';
import { numberOf, setNumber } from '../role/role';
import { takeName } from '../role/names';
import { handlers } from '../rules';
import type { World } from '../World';
import {
  enterGuild, type Guild, guildAt, guildChanged, guildOf, leaderOf, memberOf, newGuild, News, Office, passDays, showRequests, uidOf,
} from './guilds';
import { LEAST_ASKING } from './requests';

/** The guild of the accounts called "guild". */
const EXAMPLE = 990;
const SEED = 7;
const COUNT = 11;
const ASKING = 2;

function begin(world: World): Guild {
  const people = some(200, SEED).filter(({ guild, serverId }) => !guild && serverId === 1);
  // The sort works on the slice's own copy, so `people` keeps its order and the applicants, taken
  // from behind COUNT, cannot be members too. The highest grade comes to index 0 and leads, 1 to 3
  // are elite; grade 50 has given 100 + 50 * 12 = 700.
  const members = people.slice(0, COUNT).sort((a, b) => b.grade - a.grade)
    .map(({ uid, grade }, i) => ({ uid, office: i ? (i < 4 ? Office.ELITE : Office.MEMBER) : Office.LEADER, given: 100 + grade * 12 }));
  const applicants = people.slice(COUNT).filter(({ grade }) => grade >= LEAST_ASKING).slice(0, ASKING)
    .map(({ uid }, i) => ({ uid, at: world.now - (i + 1) * 1200 }));
  const events = members.slice(0, 6).map(({ uid }, i) => (
    { kind: i % 2 ? News.JOINED : News.DONATED, time: world.now - (i + 1) * 7000, name: personOf(uid).name, value: 20 }
  ));
  return newGuild({
    id: EXAMPLE, events, name: '云起阁', photo: 3, frame: 2, grade: 6, exp: 2400, cups: 1480, members, applicants, crossAt: world.now - 5 * DAY,
    notice: '每晚八点一起挑战首领，新人先领悟帮派技能。',
  });
}

/** The account "guild" leads it, "guild2" and others are members. Only the first account of a name has one of its own. */
function settle(player: Player) {
  const { state: { membership, role }, world, account } = player;
  membership.begins = false;
  const guild = guildAt(world, EXAMPLE) ?? (world.state.guilds.all[EXAMPLE] = begin(world)), leads = account === 'guild';
  // The made-up leader steps down before the player enters as leader, or the guild would have two.
  if (leads) leaderOf(guild)!.office = Office.VICE;
  if (/\d$/.test(account)) {
    const name = drawName(new Random(uidOf(player)));
    takeName(world, uidOf(player), name);
    role.texts.Name = name;
  }
  enterGuild(world, guild, uidOf(player), leads ? Office.LEADER : Office.MEMBER);
  guildChanged(world, guild, player);
}

/** The role says that he is in a guild; the guild must know it too. */
function agree(player: Player) {
  const guild = guildOf(player);
  if (guild && !memberOf(guild, uidOf(player))) enterGuild(player.world, guild, uidOf(player));
  else if (!guild && numberOf(player, 'ClubId')) setNumber(player, 'ClubId', 0);
}

function look(player: Player) {
  const guild = guildOf(player);
  if (guild && passDays(player.world, guild)) guildChanged(player.world, guild);
  showRequests(player);
}

export default handlers({
  enters(player) {
    // `settle` goes first: it may create the guild that the next two steps look for.
    if (player.state.membership.begins) settle(player);
    agree(player);
    look(player);
  },
  everyMinute: look,
});
