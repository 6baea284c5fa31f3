/*
 * Turns the number of somebody in a contest into what players are shown of him: name, strength,
 * figure, line-up and who fights in his place. Made-up people are read from their own records;
 * whoever is not made up is taken for the player and read from his state. Where a kind has teams,
 * its team function gives both the name and the fighters.
 */
import type { sent } from '../../../build/types/messages';
import { type Boxed } from '../../battle/Lineup';
import { isMadeUp, personOf } from '../../people/people';
import { serverName } from '../../people/guilds';
import { toldOf, toldOfOwn } from '../../people/ranks';
import { planOf } from '../../magic/plans';
import { wareOf } from '../../magic/wares';
import type { Player } from '../../Player';
import { spiritsOf } from '../../summon/standing';
import { numberOf } from '../../role/role';
import { powerOf } from '../arena/fights';
import { chosenFor, lineupFor } from '../replays';
import { KINDS } from './kinds';

const PLACES = 4;
const BOXES = [1, 2, 3];

export const serverOf = (uid: number): string => serverName(isMadeUp(uid) ? personOf(uid).serverId : 1);

/** Name, photo, level and power of somebody in a contest; the player is the only one who is not made up. */
const toldOfSide = (player: Player, uid: number) => (isMadeUp(uid) ? toldOf(personOf(uid)) : toldOfOwn(player));

/** The same as a contest calls him: whoever leads a team stands for it. */
export function toldIn(player: Player, type: number, uid: number) {
  // Only the name becomes the team's; photo, level and power stay those of the leader.
  const told = toldOfSide(player, uid), team = KINDS[type]!.team?.(player, uid);
  return team ? { ...told, name: team.name } : told;
}

/** Who fights a battle of somebody's match. */
export const fighterOf = (player: Player, type: number, uid: number, battle: number): number =>
  KINDS[type]!.team?.(player, uid).members[battle] ?? uid;

/** How strong the player is in each battle of a match of several. */
export const powersOf = (player: Player, type: number): number[] =>
  KINDS[type]!.fights.map((fight, i) => {
    // In a contest of teams the player fights the first battle himself and made-up mates count
    // with their own power. In kind 4 he fights all three, rated by the line-ups set for 89, 90
    // and 91.
    const uid = fighterOf(player, type, numberOf(player, 'Uid'), i);
    return isMadeUp(uid) ? personOf(uid).power : powerOf(player, chosenFor(player, fight));
  });

/** The figure that stands for him. */
export function figureOf(player: Player, uid: number): { adventureHeroNo: number; adventureFishonNo?: number } {
  if (isMadeUp(uid)) return { adventureHeroNo: personOf(uid).photo };
  // A text like 1203_s2 gives hero 1203 and skin 2. Without the _s part the skin field is left
  // out, and a hero that is no number becomes 0.
  const [hero = '', skin] = (player.state.role.texts.AdventureImage ?? '').split('_s');
  return { adventureHeroNo: Number(hero) || 0, ...(skin && { adventureFishonNo: Number(skin) }) };
}

/**
 * Gives a list for flatMap: an empty place yields nothing, but later ones keep their position, so
 * 7, 0, 9 comes out at positions 1 and 3.
 */
const ware = (one: number | Boxed, i: number) => {
  const { no, star, step } = typeof one === 'number' ? { no: one, star: 1, step: 0 } : one;
  return no ? [{ pos: i + 1, magicNo: no, star, smallStarLv: step, grade: 1 }] : [];
};

/** With whom and with what he comes. */
export function sideOf(player: Player, uid: number, power: number, fightType: number, isCross: boolean): sent.champion.Side {
  // Callers must ask only for somebody who has a line-up for this fight type, as taking it apart
  // fails otherwise.
  const { name, photo, grade, headframe } = toldOfSide(player, uid), { lineup } = lineupFor(player.world, uid, fightType)!;
  const hero = ({ pos, no: HeroNo, rare: Rare, grade: Grade }: (typeof lineup.fighters)[0]) => ({ pos, HeroNo, Rare, Grade });
  const common = {
    uid: `${uid}`, name, photo, grade, headframe, totalscore: power, hinfo: lineup.fighters.map(hero), ...figureOf(player, uid),
    ...(lineup.assist && { assist: hero(lineup.assist) }), ...(isCross && { server_name: serverOf(uid) }),
  };
  if (isMadeUp(uid)) {
    const { elfs = [], magics = [] } = lineup;
    return {
      ...common, elfinfo: elfs.flatMap((itemNo, i) => (itemNo ? [{ pos: i + 1, itemNo }] : [])), elfPosNum: PLACES,
      magicBoxUnlockInfo: BOXES, magicFormationInfo: magics.flatMap(ware),
    };
  }
  // These come from what the player wears now, whatever the fight type.
  const { oelflist } = spiritsOf(player);
  return {
    ...common, elfinfo: oelflist.map(({ pos, itemNo }) => ({ pos, itemNo })), elfPosNum: PLACES,
    magicBoxUnlockInfo: [...player.state.magic.open],
    magicFormationInfo: planOf(player).map(({ posId: pos, magicNo }) => {
      const { Grade = 1, Star = 1, SmallStarLv = 0 } = wareOf(player, magicNo);
      return { pos, magicNo, grade: Grade, star: Star, smallStarLv: SmallStarLv };
    }),
  };
}
