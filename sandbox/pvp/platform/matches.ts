import type { sent } from '../../../build/types/messages';
import { Random } from '../../../src/engine/core/random';
import { tables } from '../../data';
import type { Person } from '../../people/Person';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { type Match, meet, type Side } from '../knockout';
import { matchFid } from '../replays';
import { Code, LEAGUE } from './fights';
import { type Standing, standings } from './field';
import { turn } from './season';

type Told = sent.platform_league.TierMatch;

const CLOUDS = 155;
/** Two meet in each field every five minutes, and so many of their battles are kept. */
const PAUSE = 300;
const KEPT = 30;
/** What the player has liked and collected is known that long. */
const MOST_OWN = 100;
/** The first and the last place of each field of the cloud top. */
const BANDS = [[1, 32], [33, 65], [66, 128], [129, 256], [257, 512]] as const;
const TIERS = 5;
const FIELDS = TIERS + BANDS.length;
/** What is asked for: the latest or the best liked of a field, of the whole cloud top or of all, or what he has collected. */
const Get = { TIER: 1, BAND: 2, HOT_TIER: 3, HOT_CLOUDS: 4, LIKED: 5, LINEUPS: 6, COLLECTED: 7 } as const;

/** Who stands in a field. Its numbers count the battlefields of the tiers first, and then the bands of the cloud top. */
function peopleIn(field: number): readonly Standing[] {
  const [first, last] = BANDS[field - TIERS] ?? [];
  if (first) return standings().slice(first - 1, last);
  const tiers = Object.values(tables.PlatformLeagueTier).filter(({ TierType }) => TierType === field + 1);
  const from = tiers[0]!.StartCnt, to = tiers.at(-1)!.EndCnt ?? Infinity;
  return standings().filter(({ place, cups }) => !place && from <= cups && cups <= to);
}

interface Fight {
  readonly id: number;
  readonly field: number;
  readonly match: Match<Side & Standing>;
  readonly likes: number;
}

const fights = new Map<number, Fight>();

/** A battle by its number: the field and the time say who has met. */
function fightOf(id: number): Fight {
  let fight = fights.get(id);
  if (!fight) {
    const field = id % FIELDS, random = new Random(id), people = peopleIn(field), at = random.whole(0, people.length - 2);
    const side = (one: Standing) => ({ ...one, id: one.person.uid, power: one.person.power });
    const match = meet(id, [side(people[at]!), side(people[at + 1]!)]);
    fight = { id, field, match, likes: Math.floor(300 * random.next() ** 3) };
    if (fights.size > 2 * KEPT * FIELDS) fights.clear();
    fights.set(id, fight);
  }
  return fight;
}

/** The latest of a field, the newest first. */
const latest = (now: number, field: number) =>
  Array.from({ length: KEPT }, (_, i) => fightOf((Math.floor(now / PAUSE) - i) * FIELDS + field));

const heroes = ({ lineup }: Person) => ({
  hero_info: lineup.fighters.map((one) => ({ hero_no: one.no, hero_grade: one.grade, hero_rare: one.rare, hero_pos: one.pos })),
});

function told({ state: { league: own } }: Player, { id: index_id, field, match, likes }: Fight): Told {
  const [left, right] = match.sides, isLiked = own.likedFights.includes(index_id);
  const side = ({ person, cups, place, power }: typeof left) =>
    ({ uid: person.uid, name: person.name, server_id: person.serverId, after_cnt: cups, o_rank_no: place, all_score: power });
  return {
    fid: matchFid(field < TIERS ? LEAGUE : CLOUDS, match), index_id, win_uid: match.sides[match.winner].person.uid,
    like_cnt: likes + Number(isLiked), like_state: isLiked ? 1 : 0, collect_state: own.collected.includes(index_id) ? 1 : 0,
    role_left: side(left), role_right: side(right), a_team_info: heroes(left.person), t_team_info: heroes(right.person),
  };
}

export function fightsOf(player: Player, get_type: number, rank_type = 0): Told[] {
  const { collected } = turn(player), { now } = player.world, all = Array.from({ length: FIELDS }, (_, i) => i);
  const isCloud = get_type === Get.BAND || get_type === Get.HOT_CLOUDS, field = Math.max(1, rank_type) - 1 + (isCloud ? TIERS : 0);
  if (!all.includes(field)) refuse(Code.NO_FIGHT);
  const fields = { [Get.HOT_CLOUDS]: all.slice(TIERS), [Get.LIKED]: all, [Get.LINEUPS]: all }[get_type] ?? [field];
  const found = get_type === Get.COLLECTED ? collected.map(fightOf) : fields.flatMap((one) => latest(now, one));
  const strength = ({ match: { sides: [one, other] } }: Fight) => one.power + other.power;
  if (get_type === Get.LINEUPS) found.sort((a, b) => strength(b) - strength(a));
  else if (get_type >= Get.HOT_TIER && get_type < Get.COLLECTED) found.sort((a, b) => b.likes - a.likes);
  return found.slice(0, get_type === Get.COLLECTED ? MOST_OWN : KEPT).map((one) => told(player, one));
}

/** Is there such a battle by now? */
function knownFight(player: Player, id: number): Fight {
  return id > 0 && Math.floor(id / FIELDS) <= player.world.now / PAUSE ? fightOf(id) : refuse(Code.NO_FIGHT);
}

export function likeFight(player: Player, index_id: number): sent.platform_league.S2c_SetHotLike {
  const own = turn(player), fight = knownFight(player, index_id);
  if (!own.likedFights.includes(index_id)) own.likedFights = [index_id, ...own.likedFights].slice(0, MOST_OWN);
  return { index_id, like_cnt: told(player, fight).like_cnt };
}

/** Who collects a battle likes it too. */
export function collect(player: Player, index_id: number, isWanted: boolean): sent.platform_league.S2c_SetCollect {
  const own = turn(player), others = own.collected.filter((one) => one !== index_id);
  own.collected = isWanted ? [index_id, ...others].slice(0, MOST_OWN) : others;
  const { like_cnt } = isWanted ? likeFight(player, index_id) : told(player, knownFight(player, index_id));
  return { index_id, set_type: isWanted ? 1 : 0, like_cnt };
}
