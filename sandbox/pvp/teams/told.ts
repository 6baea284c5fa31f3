/*
 * Builds what the client is told about one member of a team: his face, his formation and his full
 * line-up. The calls that take a uid branch on isOwn, since the one who plays is read from his own
 * state, while others come from personOf. His power and his formation both start from chosenOf, so
 * they rest on the same choice of heroes. lineupFor joins face and formation and adds magics,
 * boxes and spirits.
 */
import type { sent } from '../../../build/types/messages';
import { powerOfAll, type Lineup } from '../../battle/Lineup';
import type { Chosen } from '../../battle/own';
import { strengthOf } from '../../hero/heroes';
import { OWN_SERVER } from '../../login/servers';
import { waresBeside } from '../../magic/plans';
import { serverName } from '../../people/guilds';
import type { Person } from '../../people/Person';
import { personOf } from '../../people/people';
import { toldOf, toldOfOwn } from '../../people/ranks';
import type { Player } from '../../Player';
import { spiritsOf } from '../../summon/standing';

/** Both kinds of matches are fought with the same line-up. */
export const TEAM = 32;
const BOXES = [1, 2, 3];

type Formation = sent.teammatch.Formation;

/** Whom the player sends, until he has chosen others those of the campaign. */
export function chosenOf({ state: { lineups, lineup } }: Player): Chosen {
  // A saved line-up without heroes counts as no choice, so the campaign's stands in until at least
  // one hero is placed.
  const own = lineups[`${TEAM}_1`];
  return own?.owarlist.length ? own : lineup;
}

/** How strong they are together. */
export function powerOf(player: Player): number {
  const { owarlist, assist_id = 0 } = chosenOf(player), ids = [...owarlist.map(({ hero_id }) => hero_id), assist_id];
  // Goes through the heroes he owns, not through the ids: an id without a hero adds nothing, and a
  // repeated one counts once.
  const heroes = player.state.heroes.list.filter(({ Id }) => ids.includes(Id));
  return heroes.reduce((sum, hero) => sum + strengthOf(player, hero).score, 0);
}

function formationOf({ fighters, assist }: Lineup): Formation {
  const told = ({ pos, no: heroNo, grade, rare }: Lineup['fighters'][number]) => ({ pos, heroNo, grade, rare });
  return { heros: fighters.map(told), ...(assist && { assist: told(assist) }) };
}

function ownFormation(player: Player): Formation {
  const { owarlist, assist_id = 0 } = chosenOf(player);
  const told = (id: number, pos: number) => {
    const hero = player.state.heroes.list.find(({ Id }) => Id === id);
    // The empty list lets flatMap drop the place of a hero who is not found; for the assistant it
    // leaves `assist` undefined, so that key is not sent.
    return hero ? [{ pos, heroNo: hero.HeroNo, grade: hero.Grade, rare: hero.Rare, fashionNo: hero.FashionNo ?? 0 }] : [];
  };
  const [assist] = told(assist_id, 6);
  return { heros: owarlist.flatMap(({ hero_id, pos }) => told(hero_id, pos)), ...(assist && { assist }) };
}

/** A player by his number: the one who plays, or somebody made up. */
export const isOwn = (player: Player, uid: number): boolean => toldOfOwn(player).uid === uid;

/** How all lists of the teams tell of somebody. */
export function faceOf(player: Player, uid: number) {
  // His own score is replaced by powerOf, so that it follows the line-up for team matches.
  const own = isOwn(player, uid), { headframe: frame, ...told } = own ? toldOfOwn(player) : toldOf(personOf(uid));
  return {
    ...told, frame, score: own ? powerOf(player) : told.score,
    srvname: serverName(own ? OWN_SERVER : personOf(uid).serverId),
  };
}

export const formationFor = (player: Player, uid: number): Formation =>
  (isOwn(player, uid) ? ownFormation(player) : formationOf(personOf(uid).lineup));

/** With his wares and spirits. */
export function lineupFor(player: Player, uid: number): sent.teammatch.Lineup {
  const face = faceOf(player, uid), formation = formationFor(player, uid);
  if (isOwn(player, uid)) {
    const { omagiclist: magics, omagicboxunlockInfo: boxes } = waresBeside(player, TEAM);
    const { oelflist: elfs, otrees_grade } = spiritsOf(player, TEAM);
    return { ...face, formation, magics, boxes, elfs, trees_grade: otrees_grade };
  }
  const { lineup, grade } = personOf(uid);
  // Empty places are skipped but still counted: [5, 0, 7] gives pos 1 and 3. A missing list gives
  // nothing.
  const placed = <T>(list: readonly T[] = []) => list.flatMap((one, i) => (one ? [{ one, pos: i + 1 }] : []));
  // Half the grade, rounded down, but at least 1: grade 7 gives 3, grade 1 gives 1.
  return {
    ...face, formation, boxes: BOXES, trees_grade: Math.max(1, Math.floor(grade / 2)),
    magics: placed(lineup.magics).map(({ one, pos }) => ({ pos, magicNo: typeof one === 'number' ? one : one.no })),
    elfs: placed(lineup.elfs).map(({ one, pos }) => ({ pos, itemNo: one })),
  };
}

/** How strong people without a team of their own are. */
export const powerOfTeam = (people: readonly Person[]): number => people.reduce((sum, { lineup }) => sum + powerOfAll(lineup), 0);
