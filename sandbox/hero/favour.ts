/*
 * Lets the player give gifts to heroes, which fills a grade for that hero and a common one for all
 * heroes together. Both climb by the same exp through climb, each with its own table. The common
 * grade lifts everybody, and the gifts a hero has received lift him alone. Handlers replace a
 * hero's entry instead of changing it, then send the new state to the client. Rewards for grades
 * come partly at once, as thanks, and partly when they are claimed.
 */
import type { sent } from '../../build/types/messages';
import { amountOf } from '../bag/bag';
import { drawReward, handOver, showRewards } from '../bag/rewards';
import { spend } from '../bag/spend';
import { tables } from '../data';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { numberOf, setNumber } from '../role/role';
import { handlers } from '../rules';
import { slice } from '../slice';
import { lifting } from './heroes';
import { type Lift, liftOf, lifts } from './lifts';

/** What a hero number feels for the player, and the grades whose reward was taken. */
interface Feel {
  grade: number;
  exp: number;
  /**
   * Counts by item number. They are both the measure for the gift's limit and the factor for its
   * attributes.
   */
  gifts: Record<number, number>;
  taken: number[];
}

interface Favour {
  heroes: Record<number, Feel>;
  /** What they feel together. */
  all: Pick<Feel, 'grade' | 'exp'>;
  /** The lines that the player knows. */
  heard: number[];
}

declare module '../slice' {
  interface State {
    favour: Favour;
  }
}

const last = (rows: object) => Math.max(...Object.keys(rows).map(Number));
const friend = (grade: number, exp = 0): Feel => ({ grade, exp, gifts: {}, taken: [] });
const stranger = () => friend(tables.HeroFeelBase.DefGrade);
const among = (heroes: Favour['heroes'], grade = 0): Favour => ({ heroes, all: { grade, exp: 0 }, heard: [] });

/** Everybody has come as far as he can, and has given all that he had for the player. */
function everybody(): Favour['heroes'] {
  // All heroes share this one object, which works because the handlers write a new entry for a
  // hero and leave the old one untouched.
  const done = { ...friend(last(tables.FeelHeroGrade)), taken: Object.keys(tables.FeelHeroGrade).map(Number) };
  return Object.fromEntries(Object.keys(tables.HeroData).map((no) => [no, done]));
}

export const favour = slice('favour', () => among({}), {
  /** One is about to rise, and two have rewards for the player. */
  star: () => among({ 1010: friend(4, 150), 1023: friend(2) }, 6),
  rich: () => among({ 1001: friend(9, 80), 1003: friend(4) }, 12),
  gods: () => among(everybody(), last(tables.FeelRoleGrade)),
});

/**
 * A hero without an entry gets a fresh stranger that is not stored, so a change must be written
 * back to favour.heroes.
 */
const feelOf = ({ state: { favour } }: Player, no: number) => favour.heroes[no] ?? stranger();

/**
 * True if a reached grade has a reward that was not claimed yet; it becomes the client's red mark.
 */
const waits = ({ grade, taken }: Feel) =>
  Object.entries(tables.FeelHeroGrade).some(([at, { RewardNo }]) => RewardNo && Number(at) <= grade && !taken.includes(Number(at)));

function told(no: number, feel: Feel): sent.hero_feel.HeroFeel {
  return { HeroNo: no, Grade: feel.grade, Exp: feel.exp, EatItem: feel.gifts, RewardRed: waits(feel) ? 1 : 0 };
}

const tell = (player: Player, no: number) => player.push(1313, { feels: [told(no, feelOf(player, no))] });

/** Adds to what fills a grade, and climbs; the last one holds nothing. */
function climb(rows: { readonly [grade: number]: { MaxExp: number } }, grade: number, exp: number) {
  // The exp of the old row is taken off while the grade moves on. With MaxExp 100 at grade 4 and
  // 150 at 5, 270 exp at grade 4 ends at grade 6 with 20. A MaxExp of 0 marks the last grade.
  while (rows[grade]!.MaxExp && exp >= rows[grade]!.MaxExp) exp -= rows[grade++]!.MaxExp;
  return { grade, exp: rows[grade]!.MaxExp ? exp : 0 };
}

/** The best copy that the player has of a hero says how much he takes. */
function rankOf({ state }: Player, no: number): number {
  const ranks = state.heroes.list.filter(({ HeroNo }) => HeroNo === no).map(({ Rare }) => Rare);
  // Without a copy of the hero the gift is refused.
  return ranks.length ? Math.max(...ranks) : refuse(221);
}

/** How many of a gift he gets at once. */
function countOf(player: Player, no: number, itemNo: number): number {
  const { AddFeel, IsTotal, Rare = [] } = tables.HeroFeelItem[itemNo] ?? refuse(213);
  const { grade, exp, gifts } = feelOf(player, no), limit = Rare[rankOf(player, no) - 1]?.LimitCnt;
  // A gift without a limit for this rank has endless room. Otherwise a limit of 10 with 4 given
  // leaves 6.
  const room = limit ? limit - (gifts[itemNo] ?? 0) : Infinity;
  if (room <= 0) refuse(3680);
  // Several go at once only if the gift allows it and the player has switched it on through 1849.
  if (!IsTotal || !numberOf(player, 'HeroFellState')) return 1;
  // Enough to fill the present grade and no more: 30 missing at 8 each need 4 gifts. With room for
  // 6 and 20 in the bag, 4 are given.
  const missing = Math.ceil((tables.FeelHeroGrade[grade]!.MaxExp - exp) / AddFeel);
  // At the last grade nothing is missing, and the lower bound of 1 still lets a gift be given for
  // its attributes.
  return Math.max(1, Math.min(room, amountOf(player, itemNo), missing));
}

const attrsOf = (no: number) => tables.HeroFeelAttr[no] ?? {};

/** All heroes together lift everybody; what a hero was given lifts him alone. */
export const favourLift = lifts((player, { HeroNo }): Lift => {
  const gifts = Object.entries(feelOf(player, HeroNo).gifts).map(([item, count]) => {
    const { AttrNo = 0 } = tables.HeroFeelItem[Number(item)]!;
    // Attributes grow with the number given: a gift worth 5 that was given three times adds 15.
    return Object.fromEntries(Object.entries(attrsOf(AttrNo)).map(([key, value]) => [key, value * count]));
  });
  return liftOf([attrsOf(tables.FeelRoleGrade[player.state.favour.all.grade]!.AttrNo), ...gifts]);
});

function tellAll(player: Player) {
  const { grade, exp } = player.state.favour.all;
  // Numbers that already agree are not set again.
  if (numberOf(player, 'FeelGrade') !== grade) setNumber(player, 'FeelGrade', grade);
  if (numberOf(player, 'FeelExp') !== exp) setNumber(player, 'FeelExp', exp);
}

export default handlers({
  enters(player) {
    const { heroes, heard } = player.state.favour;
    tellAll(player);
    player.push(1313, { feels: Object.entries(heroes).map(([no, feel]) => told(Number(no), feel)) });
    player.push(2291, { ids: heard });
  },

  1318: (player, { hero_no: no, item_no: item }) => {
    const add_cnt = countOf(player, no, item), exp = tables.HeroFeelItem[item]!.AddFeel * add_cnt;
    // Both climbs are worked out before spending and stored after it. The old objects stay
    // unchanged, so before and all still hold the former grades for the reply.
    const before = feelOf(player, no), now = climb(tables.FeelHeroGrade, before.grade, before.exp + exp);
    const { favour } = player.state, { all } = favour, next = climb(tables.FeelRoleGrade, all.grade, all.exp + exp);
    spend(player, [{ tagtype: 'item', no: item, count: add_cnt }]);
    lifting(player, () => {
      const gifts = { ...before.gifts, [item]: (before.gifts[item] ?? 0) + add_cnt };
      favour.heroes[no] = { ...before, ...now, gifts };
      favour.all = next;
    });
    tellAll(player);
    tell(player, no);
    // Thanks come for each grade that was passed: from 4 to 6 those of 5 and 6 are drawn, but not
    // that of 4.
    const thanks = Object.entries(tables.FeelHeroGrade).flatMap(([at, { Thanks }]) =>
      Thanks && Number(at) > before.grade && Number(at) <= now.grade ? drawReward(Thanks) : []);
    return {
      o_grade: before.grade, n_grade: now.grade, a_o_grade: all.grade, a_n_grade: next.grade, add_cnt,
      reward_info: handOver(player, thanks),
    };
  },

  1849: (player, { state }) => {
    setNumber(player, 'HeroFellState', state ? 1 : 0);
    return {};
  },

  1315: (player, { hero_no }) => ({ hero_no, taken: feelOf(player, hero_no).taken }),

  1314: (player, { hero_no, grade }) => {
    const feel = feelOf(player, hero_no), { RewardNo } = tables.FeelHeroGrade[grade] ?? refuse(213);
    if (!RewardNo || grade > feel.grade || feel.taken.includes(grade)) return refuse(3681);
    // The grade is marked as taken before tell, so that the red mark it sends leaves this reward
    // out.
    player.state.favour.heroes[hero_no] = { ...feel, taken: [...feel.taken, grade] };
    tell(player, hero_no);
    showRewards(player, drawReward(RewardNo));
    return { hero_no, grade };
  },

  2292: ({ state: { favour } }, { id }) => {
    if (!tables.FeelDialogContent[id]) refuse(213);
    // A line that was heard before is accepted and not listed twice.
    if (!favour.heard.includes(id)) favour.heard.push(id);
    return { id };
  },
});
