/*
 * Serves the comments on each hero, with votes, paging and the player's favourite heroes. Made-up
 * comments are computed anew on each call from the hero number, while those of players are stored
 * in the shared state. Votes for both kinds are kept apart by comment id, and commentsOn joins all
 * of it into one list. The handlers read through that list, so a comment that was just written or
 * voted on is looked up again for the reply.
 */
import type { sent } from '../../build/types/messages';
import { Random } from '../../src/engine/core/random';
import { DAY } from '../../src/framework/util/seconds';
import { tables } from '../data';
import { some } from '../people/people';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { numberOf } from '../role/role';
import { handlers } from '../rules';
import { shared, slice } from '../slice';
import { cover } from '../words';
import { opinionsOn } from './opinions';

type Comment = sent.herocomment.Comment;

declare module '../slice' {
  interface Shared {
    /** What players have written, by hero; and how often the comments were voted for and against. */
    comments: { written: Record<number, Omit<Comment, 'likes' | 'stamps' | 'vote'>[]>; votes: Record<number, [likes: number, stamps: number]> };
  }
  interface State {
    /** The player's votes by comment, and the heroes whom he likes most. */
    taste: { votes: Record<number, number>; heroes: number[] };
  }
}

export const comments = shared('comments', () => ({ written: {}, votes: {} }));
export const taste = slice('taste', () => ({ votes: {}, heroes: [] }));

const LIKE = 1, STAMP = 2;
const HOT = 3;
const PAGE = 8;
/** Comments of players are numbered from here on, those that are made up by their heroes. */
const FIRST = 100_000_000;
/**
 * Each hero has a block of 100 ids: the third line of hero 1001 is 100102. A hero with more than
 * 100 lines would run into the ids of the next.
 */
const MADE_UP = 100;

/** All of a hero, the newest first. */
function commentsOn({ world, state: { taste } }: Player, heroNo: number): Comment[] {
  // Seeding with the hero number gives the same likes and stamps on each call. Changing the order
  // or number of the draws below would change them all.
  const { written, votes } = world.state.comments, hero = tables.HeroData[heroNo] ?? refuse(221), random = new Random(heroNo);
  const lines = opinionsOn(hero), people = some(lines.length, heroNo);
  const madeUp = lines.map((content, i) => {
    const { uid, name, photo, grade, headFrame } = people[i]!, likes = random.whole(0, 400), stamps = random.whole(0, 30);
    // Lines lie about three days apart, the last one newest. With five lines and a draw of 0.5,
    // the first is 13.5 days old and the last 1.5.
    const time = world.now - Math.round((lines.length - i - random.next()) * 3 * DAY);
    return { id: heroNo * MADE_UP + i, uid, name, photo: `${photo}`, grade, headFrame, content, time, likes, stamps };
  });
  const own = (written[heroNo] ?? []).map((one) => ({ ...one, likes: 0, stamps: 0 }));
  // Players' comments are appended after the made-up ones, so turning the list round puts the
  // latest of them first.
  return [...madeUp, ...own].reverse().map((one) => {
    const [likes, stamps] = votes[one.id] ?? [0, 0];
    return { ...one, likes: one.likes + likes, stamps: one.stamps + stamps, vote: taste.votes[one.id] ?? 0 };
  });
}

const commentOf = (player: Player, heroNo: number, id: number): Comment =>
  commentsOn(player, heroNo).find((one) => one.id === id) ?? refuse(3702);

const liking = ({ state: { taste } }: Player, heroNo: number) => {
  const is_favorite = taste.heroes.includes(heroNo);
  return { is_favorite, favorites: new Random(heroNo).whole(200, 9000) + Number(is_favorite) };
};

export default handlers({
  702: (player, { hero_no, id, vote }) => {
    const { world, state: { taste } } = player;
    if (vote !== LIKE && vote !== STAMP) refuse(221);
    // One vote for each comment, which cannot be changed later. An unknown hero or comment is
    // refused by the same lookup.
    if (commentOf(player, hero_no, id).vote) refuse(3703);
    taste.votes[id] = vote;
    (world.state.comments.votes[id] ??= [0, 0])[vote === LIKE ? 0 : 1]++;
    return { comment: commentOf(player, hero_no, id) };
  },

  703: (player, { hero_no, content: typed }) => {
    if (!tables.HeroData[hero_no]) refuse(221);
    const { world, state: { role } } = player, { written } = world.state.comments, { Grade, Length } = tables.HeroCommentCnf;
    const number = (name: string) => numberOf(player, name), content = typed.trim();
    if (number('Grade') < Grade) refuse(3704);
    // Spreading counts code points, so a simple emoji is one character, where length would say
    // two.
    if (!content || [...content].length > Length) refuse(3701);
    if (cover(content).hasDirty) refuse(3700);
    // The number runs across all heroes: with two comments on one and one on another, the next
    // gets FIRST + 3. Ids stay unique as long as no comment is removed.
    const id = FIRST + Object.values(written).reduce((sum, list) => sum + list.length, 0);
    (written[hero_no] ??= []).push({
      id, uid: number('Uid'), name: role.texts.Name ?? '', photo: role.texts.Photo ?? `${number('Photo')}`, grade: number('Grade'),
      headFrame: number('HeadFrame'), content, time: world.now,
    });
    return { comment: commentOf(player, hero_no, id) };
  },

  704: (player, { hero_no, before }) => {
    // Continues after the comment named by before. If that id is not found, findIndex gives -1 and
    // the list starts from the top.
    const all = commentsOn(player, hero_no), from = before ? all.findIndex(({ id }) => id === before) + 1 : 0;
    return { comments: all.slice(from, from + PAGE), more: all.length > from + PAGE };
  },

  705: (player, { hero_no }) => {
    // The list is built for this call, so sorting it in place harms nothing. Equal likes keep the
    // newest first.
    const hot = commentsOn(player, hero_no).sort((a, b) => b.likes - a.likes).slice(0, HOT);
    return { hot, ...liking(player, hero_no) };
  },

  706: (player, { hero_no, is_favorite }) => {
    const { taste } = player.state;
    if (!tables.HeroData[hero_no]) refuse(221);
    // Taking the hero out first means that a repeated request cannot list him twice.
    taste.heroes = taste.heroes.filter((no) => no !== hero_no);
    if (is_favorite) taste.heroes.push(hero_no);
    return liking(player, hero_no);
  },
});
