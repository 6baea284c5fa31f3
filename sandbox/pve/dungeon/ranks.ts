/*
 * Answers with one page of the dungeon's ranking, built anew for each request from made-up players
 * and the player's own row. Nothing is stored; ranks are given after sorting, so the 0 in each row
 * is only a placeholder.
 */
import type { sent } from '../../../build/types/messages';
import { strongest } from '../../people/people';
import type { Player } from '../../Player';
import { numberOf } from '../../role/role';
import { handlers } from '../../rules';

const COUNT = 120;
const SEED = 20;
const PAGE = 50;
const TOP = 10;

/** The made-up players have come as deep as they are strong. */
const others = (): sent.dungeon.Rank[] =>
  strongest(COUNT, SEED).map(({ uid, name, photo, grade, headFrame, power }, i) => {
    // With 120 players and 10 floors, each floor gets twelve: the first twelve stand on 10, the
    // next twelve on 9, the last on 1.
    return { rank: 0, uid, name, photo: `${photo}`, grade, headFrame, score: power, floor: Math.max(1, TOP - Math.floor((i * TOP) / COUNT)) };
  });

function own(player: Player): sent.dungeon.Rank[] {
  const { role, dungeon } = player.state, number = (key: string) => numberOf(player, key);
  // Without a party there is no row. The party is not cleared when a run ends, so the row stays
  // after that.
  if (!dungeon.party.length) return [];
  return [{
    rank: 0, uid: number('Uid'), name: role.texts.Name ?? '', photo: `${number('Photo')}`, grade: number('Grade'), headFrame: number('HeadFrame'),
    score: number('CamAttackScore'), floor: dungeon.floor,
  }];
}

export default handlers({
  539(player, { cursor, count }) {
    // The deeper floor comes first, then the higher score; on a full tie the made-up player stays
    // ahead, as the sort is stable.
    const first = Math.max(1, cursor), ranks = [...others(), ...own(player)].sort((a, b) => b.floor - a.floor || b.score - a.score);
    ranks.forEach((one, i) => (one.rank = i + 1));
    // Looked up in the whole list, so the player learns the rank even when it is on another page.
    const myRank = ranks.find(({ uid }) => uid === numberOf(player, 'Uid'));
    // Cursor 51 with a count of 80 gives ranks 51 to 100, as PAGE caps the count.
    return { cursor: first, ranks: ranks.slice(first - 1, first - 1 + Math.min(PAGE, count)), ...(myRank && { myRank }) };
  },
});
