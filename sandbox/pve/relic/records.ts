import type { sent } from '../../../build/types/messages';
import { tables } from '../../data';
import { fightIdOf } from '../../people/fights';
import type { Person } from '../../people/Person';
import { some, strongest } from '../../people/people';
import { ranking, toldOf as playerTold, toldOfOwn } from '../../people/ranks';
import type { Player } from '../../Player';
import { handlers } from '../../rules';
import { running } from './board';

const COUNT = 50;
const SEED = 1172;
const KINDS = [1, 2, 3];
const BOSS_SEED = 2423;

const cells = () => Object.keys(tables.JetThroneDegree).length;

const toldOf = (person: Person) => ({ ...playerTold(person), server_id: person.serverId });

/** The stronger they are, the higher they have come. */
function ranks(player: Player): { rank_info: sent.jet_throne.RankEntry[]; own: sent.jet_throne.RankEntry } {
  const highest = cells() - 1, heightOf = (place: number) => Math.max(1, highest - Math.floor(place * 1.7));
  const others = strongest(COUNT, SEED).map((one, i) => ({ ...toldOf(one), in_degree: heightOf(i) }));
  const mine = { ...toldOfOwn(player), server_id: 1, in_degree: running(player)?.cell ?? 0 };
  const { rows: rank_info, own } = ranking(others, mine, ({ in_degree, score }) => in_degree && in_degree * 1e12 + score, COUNT);
  return { rank_info, own };
}

/** The fastest, the one with the least power and the latest. */
function passes(seed: number): sent.jet_throne.PassRecord[] {
  const [weakest, ...others] = some(KINDS.length, seed).sort((a, b) => a.power - b.power);
  return [others[0]!, weakest!, others[1]!].map((one, i) => ({ type: KINDS[i]!, ...toldOf(one), fid: fightIdOf(one) }));
}

/** The guard of the last cell of all has beaten everybody so far, and so has the boss at his worst. */
const isBeaten = (cell: number) => !!tables.JetThroneDegree[cell]?.FightType && cell < cells();

export default handlers({
  1172: ranks,
  1171: (_, { in_degree }) => ({ role_record: isBeaten(in_degree) ? passes(in_degree) : [] }),
  2423: (_, { difficulty }) => ({ role_record: difficulty < KINDS.length ? passes(BOSS_SEED + difficulty) : [] }),
  1191: ({ state }) => ({ logs: state.relic.logs }),
});
