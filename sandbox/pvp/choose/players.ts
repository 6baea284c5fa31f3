/*
 * Puts those who meet in a match into the shapes that the client is sent. toldPerson and toldSelf
 * draw on different sources but give the same type, so sideOf can shorten either of them to the
 * row that results and records keep. ownHeroes stands apart and lists the player's heroes with
 * their places.
 */
import type { sent } from '../../../build/types/messages';
import { type Fighter, type Lineup, powerOf as powerOfOne } from '../../battle/Lineup';
import { lineupOf } from '../../battle/foes';
import type { Chosen } from '../../battle/own';
import { ready } from '../../battle/ready';
import { strengthOf } from '../../hero/heroes';
import { OWN_SERVER } from '../../login/servers';
import { waresBeside } from '../../magic/plans';
import { serverName } from '../../people/guilds';
import type { Person } from '../../people/Person';
import { toldOf, toldOfOwn } from '../../people/ranks';
import { ownHero } from '../../people/shown';
import type { Player } from '../../Player';
import { spiritsOf } from '../../summon/standing';
import { powerOf } from '../arena/fights';

type Told = sent.txranking.Player;
type Side = sent.txranking.Side;

const BOXES = [1, 2, 3];

const heroOf = ({ no, grade, rare, pos }: Fighter, score: number): sent.txranking.Hero =>
  ({ hero_no: no, hero_grade: grade, hero_rare: rare, hero_pos: pos, hero_score: score });

function beside({ elfs = [], magics = [] }: Lineup) {
  // Places are counted from the index before empty slots are dropped, so a gap moves nobody: elfs
  // of [0, 7] give a single entry with pos 2.
  return {
    magic_info: magics.flatMap((one, i) => {
      if (!one) return [];
      // A bare number stands for a ware with star 1 and step 0.
      const { no, star, step } = typeof one === 'number' ? { no: one, star: 1, step: 0 } : one;
      return { pos: i + 1, magicNo: no, starLv: star, smallStarLv: step };
    }),
    elf_info: elfs.flatMap((itemNo, i) => (itemNo ? { pos: i + 1, itemNo } : [])),
  };
}

/** Somebody with all that he sends into a match. */
export function toldPerson(person: Person, point: number): Told {
  ready();
  const { serverId: server_id, lineup, grade, photo } = person;
  // The tree's grade is a fifth of the person's, and at least 1: grade 37 gives 7, grade 4 gives
  // 1. The boxes are copied, so the message does not share the list with the line-up or with
  // BOXES.
  return {
    ...toldOf(person), server_id, srvname: serverName(server_id), point, adventureHeroNo: photo,
    hero_info: lineup.fighters.map((one) => heroOf(one, powerOfOne(one))), ...beside(lineup),
    trees_grade: Math.max(1, Math.floor(grade / 5)), boxes: [...(lineup.boxes ?? BOXES)],
  };
}

/** The same of the player. */
export function toldSelf(player: Player, lineup: Chosen, type: number, point = player.state.choose.point): Told {
  // The text holds the figure and, after "_s", perhaps a fashion: "12_s3" gives 12 and 3, while
  // "12" leaves the fashion out of the message.
  const { heroes, role: { texts } } = player.state, [figure = '', fashion] = (texts.AdventureImage ?? '').split('_s');
  const { oelflist, otrees_grade } = spiritsOf(player, type), { omagiclist, omagicboxunlockInfo } = waresBeside(player, type);
  const { fighters } = lineupOf(player, lineup).lineup;
  // A fighter is traced back to his hero by his place in the line-up, so each place in it must
  // name a hero that the player still has.
  const hero = ({ pos }: Fighter) => heroes.list.find(({ Id }) => Id === lineup.owarlist.find((one) => one.pos === pos)?.hero_id)!;
  return {
    ...toldOfOwn(player), score: powerOf(player, lineup), server_id: OWN_SERVER, srvname: serverName(OWN_SERVER), point,
    adventureHeroNo: Number(figure), ...(fashion && { adventureFishonNo: Number(fashion) }),
    hero_info: fighters.map((one) => heroOf(one, strengthOf(player, hero(one)).score)),
    magic_info: omagiclist, elf_info: oelflist, trees_grade: otrees_grade, boxes: omagicboxunlockInfo,
  };
}

/** As results and records show him. */
export const sideOf = ({ uid, name, photo, headframe, grade, score }: Told, before: number, now = before): Side =>
  ({ uid: `${uid}`, name, photo, headframe, grade, score: Number(score), last_integral: before, now_integral: now });

/** The player's heroes as others see them, with their places. */
export const ownHeroes = (player: Player, { owarlist }: Chosen): sent.hero.HeroInfo[] =>
  owarlist.flatMap(({ hero_id, pos }) => {
    const hero = ownHero(player, hero_id);
    return hero ? { ...hero, Pos: pos } : [];
  });
