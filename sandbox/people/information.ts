/*
 * Answers what one player sees when he looks at another, in the same shape for real and made-up
 * ones. The number of the role decides the way: a made-up person is worked out from his Person, a
 * real player is read from his state. The handler then lays extra fields over that answer,
 * depending on where the request came from.
 */
import type { sent } from '../../build/types/messages';
import { guildOf, guildOfRole } from '../guild/guilds';
import { standingOf } from '../guild/legion/boss/ranks';
import { heroesInWar } from '../guild/relic/heroes';
import { planOf } from '../magic/plans';
import { wareOf } from '../magic/wares';
import type { Player } from '../Player';
import { rankOf } from '../pvp/arena/ladder';
import { LISTED, pointsOf } from '../pvp/arena/told';
import { refuse } from '../Refusal';
import { numberOf } from '../role/role';
import { handlers } from '../rules';
import { spiritsOf } from '../summon/standing';
import { serverName } from './guilds';
import type { Person } from './Person';
import { isMadeUp, personOf } from './people';
import { heroesOf, ownHero } from './shown';

type Information = sent.role.S2c_Interface_Info;

function inArena(points: number) {
  // Ranks beyond LISTED are told as 0, while the points are told in full.
  const rank = rankOf(points);
  return { ArenaScore: points, ArenaRank: rank <= LISTED ? rank : 0 };
}

function ofPerson(asker: Player, person: Person): Information {
  const { uid, name, photo, grade, headFrame, sex, vip, serverId, guild, power, title, lineup } = person;
  const { elfs = [], magics = [] } = lineup, heroes = heroesOf(person);
  // The guild that the world knows for this number goes before the one he was made up with. The
  // grade of the trees is a fifth of his own, but at least 1: grade 150 gives 30, grade 3 gives 1.
  return {
    Uid: uid, Name: name, Photo: `${photo}`, Grade: grade, HeadFrame: headFrame, Sex: sex, Vip: vip, VipState: vip ? 1 : 0, ServerId: serverId,
    ServerName: serverName(serverId), ClubName: (guildOfRole(asker.world, uid) ?? guild)?.name ?? '',
    ...inArena(pointsOf(asker, person)), TotalScore: power, Title: title,
    Heros: heroes, TreesGrade: Math.max(1, Math.floor(grade / 5)), adventureHeroNo: photo,
    Elfs: elfs.flatMap((ItemNo, i) => (ItemNo ? { Pos: i + 1, ItemNo } : [])),
    magicFormationInfo: magics.flatMap((one, i) => {
      // Empty places are left out, yet the others keep their position, since it comes from the
      // index in the full list.
      if (!one) return [];
      // A bare number is a ware without known stars and is shown with one.
      return typeof one === 'number' ? { pos: i + 1, MagicNo: one, Star: 1 } : { pos: i + 1, MagicNo: one.no, Star: one.star };
    }),
  };
}

function ofPlayer(player: Player): Information {
  const { arena, lineup, role: { texts } } = player.state, { oelflist, otrees_grade } = spiritsOf(player);
  const of = (key: string) => numberOf(player, key);
  // Splits a figure from its skin: '12_s3' gives 12 and 3. Without a skin the field is left out,
  // and without an image the figure becomes 0.
  const [figure = '', skin] = (texts.AdventureImage ?? '').split('_s');
  return {
    Uid: of('Uid'), Name: texts.Name ?? '', Photo: texts.Photo ?? `${of('Photo')}`, Grade: of('Grade'), HeadFrame: of('HeadFrame'), Sex: of('Sex'),
    Vip: of('Vip'), VipState: of('VipState'), ServerId: 1, ServerName: serverName(1), Title: of('Title'), TotalScore: of('CamAttackScore'),
    ClubName: guildOf(player)?.name ?? '', ...inArena(arena.points),
    Heros: lineup.owarlist.flatMap(({ hero_id }) => ownHero(player, hero_id) ?? []),
    magicFormationInfo: planOf(player).map(({ posId, magicNo }) => ({ pos: posId, MagicNo: magicNo, Star: wareOf(player, magicNo).Star })),
    Elfs: oelflist.map(({ pos, itemNo }) => ({ Pos: pos, ItemNo: itemNo })), TreesGrade: otrees_grade,
    adventureHeroNo: Number(figure) || 0, ...(skin && { adventureFishonNo: Number(skin) }),
  };
}

/** He is looked at from the war of the guilds, or the event of the legions. */
const [WAR, LEGION] = [12, 103];

export default handlers({
  205(player, { uid, interfaceType }) {
    const { world } = player, info = isMadeUp(uid) ? ofPerson(player, personOf(uid)) : ofPlayer(world.role(uid) ?? refuse(104));
    if (interfaceType === LEGION) return { ...info, ...standingOf(world, uid) };
    // For the war, the heroes taken from there replace the usual ones, so Heros has to come after
    // the spread.
    return interfaceType === WAR ? { ...info, Heros: heroesInWar(world, uid) } : info;
  },
});
