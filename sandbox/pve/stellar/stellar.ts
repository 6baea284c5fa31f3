/*
 * Answers the requests of a tower that all climb from floor to floor, with a final floor where
 * damage counts. Both the battle that the player fights and the quick one of the server take their
 * foe from `stellarFoe`, which moves `state.stellar` on; the pages, rankings and records here only
 * read its floor and hits. The red tip of the opening is shown on entering and each minute, until
 * request 2077 notes that the player has been there.
 */
import type { sent } from '../../../build/types/messages';
import { powerOf } from '../../battle/Lineup';
import { sentLast } from '../../battle/battles';
import { fights, openOne } from '../../battle/modes';
import { ready } from '../../battle/ready';
import { fightOut } from '../../battle/skipped';
import { tables } from '../../data';
import { showRedTip } from '../../main/redTips';
import { fightIdOf } from '../../people/fights';
import type { Person } from '../../people/Person';
import { strongest } from '../../people/people';
import { ranking, toldOfOwn } from '../../people/ranks';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { handlers } from '../../rules';
import { bossOf, hurtBy } from '../boss/boss';
import { running } from '../skycrack/period';
import { bossesAhead, isOpen, packOf, stellarFoe } from './fights';

const FIGHT = 126;
const OPEN_RED = 24902;
const RANKED = 50;
const RECORDS = 5;
/** The power that each floor asks for, about. */
const PER_FLOOR = 12_000;

/**
 * The count of rows serves as the highest floor, so the floors have to be numbered from 1 without
 * a gap.
 */
const lastFloor = () => Object.keys(tables.SkyCrackTowerList).length;

const faceOf = ({ uid, name, photo, grade, headFrame: frame, serverId, power: score }: Person) =>
  ({ uid, name, photo: `${photo}`, grade, frame, serverId, srvname: `s${serverId}`, score });

/**
 * The 0 keeps the result finite for a player who has hurt no boss yet: `Math.max` of nothing is
 * -Infinity.
 */
const best = ({ state }: Player) => Math.max(0, ...Object.values(state.stellar.hits));

/** Who is furthest, and on the final floor who has done the most damage. */
function ranks(player: Player): sent.skycracktower.S2c_ranks {
  const others = strongest(RANKED, FIGHT).map((person) => {
    // At 12,000 a floor, a power of 30,000 gives floor 3. The cap is one above the last floor,
    // which stands for the final one, and only there is damage shown.
    const floor = Math.min(lastFloor() + 1, Math.ceil(person.power / PER_FLOOR));
    return { ...faceOf(person), floor, hits: floor > lastFloor() ? hurtBy(person, FIGHT) : 0 };
  });
  const { headframe: frame, ...told } = toldOfOwn(player), hits = best(player), { floor: passed } = player.state.stellar;
  // One hit is enough to stand on the final floor. Who has passed every floor but hurt nobody
  // there still counts as one floor lower.
  const mine = { ...told, frame, floor: hits ? lastFloor() + 1 : passed, hits };
  // The floor weighs 1e12, so damage decides only between players on the same floor, as long as it
  // stays below that.
  const { rows: list, own } = ranking(others, mine, ({ floor, hits: done }) => floor * 1e12 + done, RANKED);
  return { list, own };
}

/** A battle of somebody, and the treasures that he had. */
function passOf(person: Person, i: number, isFinal: boolean): sent.skycracktower.PlayInfo {
  const boxes = Object.keys(tables.SkyCrackDropBox).map(Number), count = (person.uid + i) % 5;
  // With uid 7 and `i` 1 there are three boxes, from the places 7, 12 and 17, each taken modulo
  // the number of rows.
  const held = Array.from({ length: count }, (_, at) => ({ box_no: boxes[(person.uid + 5 * at) % boxes.length]!, pos: at + 1 }));
  return { ...faceOf(person), boxes: held, hits: isFinal ? hurtBy(person, FIGHT) : 0, fid: fightIdOf(person) };
}

function records(floor: number, boss: number): sent.skycracktower.S2c_battle_list {
  const isFinal = floor > lastFloor(), people = strongest(4 * RECORDS, 100 * floor + boss).slice(0, RECORDS);
  const passes = people.map((person, i) => passOf(person, i, isFinal));
  if (isFinal) return { floor, recent: passes };
  // Sorted by rising power: the weakest winner becomes `scoreOne`, the next one `fastOne`, and the
  // other three are the recent ones.
  const [scoreOne, fastOne, ...recent] = passes.sort((a, b) => (a.score ?? 0) - (b.score ?? 0));
  return { floor, fastOne: fastOne!, scoreOne: scoreOne!, recent };
}

/** The server fights for the next floor, with those who have fought last. */
function quick(player: Player, boss: number): Record<string, never> {
  const { floor } = player.state.stellar;
  if (floor < tables.SkyCrackTowerCnf.FastBattleLv) refuse(3921);
  const { result, rinfo = [] } = fightOut(player, openOne(player, FIGHT, stellarFoe(player, { boss }), sentLast(player, FIGHT)));
  // The floor is read from the state again, since a victory moves it on and `floor` above is still
  // the old one.
  player.push(2542, { towerLv: player.state.stellar.floor, result, rinfo });
  return {};
}

/** The tower has opened, and the player has not been there yet. */
function tellOpen(player: Player) {
  if (!player.state.stellar.isKnown && isOpen(player)) showRedTip(player, OPEN_RED, true);
}

export const battles = fights({ [FIGHT]: { asked: 2079, foe: stellarFoe } });

export default handlers({
  enters: tellOpen,
  everyMinute: tellOpen,

  2077: (player) => {
    if (!isOpen(player)) refuse(3920);
    ready();
    const { stellar } = player.state;
    stellar.isKnown = true;
    showRedTip(player, OPEN_RED, false);
    // Hits are kept by place from 1 on, hence `i + 1`. Below the final floor they are told as 0,
    // even if the state holds some.
    const isFinal = stellar.floor >= lastFloor(), monsters = bossesAhead(player).map(({ Boss: monsNo, Grade }, i) => {
      return { monsNo, monsScore: powerOf(bossOf(monsNo, Grade)), maxHits: (isFinal && stellar.hits[i + 1]) || 0 };
    });
    return { floor: stellar.floor, pack: packOf(player), monsters, skip: stellar.isQuick ? 1 : 0, endTime: running(player).until };
  },

  2078: ranks,
  2080: (_, { floor, boss = 1 }) => records(floor, boss),
  2085: () => ({ stat: 1 }),

  2540: ({ state: { stellar } }) => {
    stellar.isQuick = !stellar.isQuick;
    return { skip: stellar.isQuick ? 1 : 0 };
  },
  2541: (player, { boss = 1 }) => quick(player, boss),
  2544: (player, { boss = 1 }) => quick(player, boss),
});
