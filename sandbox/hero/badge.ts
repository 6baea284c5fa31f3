/*
 * Keeps the badges of a player, each with a level and a star, and turns them into attributes for
 * all heroes and into one score. Requests check the tables first, then spend, then hand the new
 * badge to change, which stores it inside lifting, updates the score and tells the client. The
 * workshop requests work on items alone: one draws rewards for a price, the other melts fragments
 * that are no longer needed.
 */
import type { sent } from '../../build/types/messages';
import type { GoldBadgeInfo } from '../../build/types/tables';
import { reachedOf } from '../../src/hero/badge/suits';
import { AttrUtil } from '../../src/records/AttrUtil';
import { amountOf, take } from '../bag/bag';
import { addUp, drawReward, handOver, type Reward } from '../bag/rewards';
import { spend } from '../bag/spend';
import { ready } from '../battle/ready';
import { tables } from '../data';
import { isMadeUp } from '../people/people';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { numberOf, setNumber } from '../role/role';
import { handlers } from '../rules';
import { slice } from '../slice';
import { lifting } from './heroes';
import { liftOf, lifts } from './lifts';

interface Badge {
  grade: number;
  star: number;
}
type Badges = Record<number, Badge>;

declare module '../slice' {
  interface State {
    /** By number. */
    badges: Badges;
  }
}

/**
 * Keys are compared as numbers: of 1, 2 and 10 the last is 10, where sorting them as text would
 * end with 2.
 */
const last = (rows: object) => Math.max(...Object.keys(rows).map(Number));
/**
 * Builds a set of badges from the table, leaving out those for which the callback answers null.
 */
const all = (badgeOf: (no: number, row: GoldBadgeInfo) => Badge | null): Badges =>
  Object.fromEntries(Object.entries(tables.GoldBadgeInfo).flatMap(([no, row]) => {
    const badge = badgeOf(Number(no), row);
    return badge ? [[no, badge]] : [];
  }));

export const badges = slice('badges', () => ({}), {
  /** All that everybody sees, at different levels. */
  rich: () => all((no, { Hide }) => (Hide ? null : { grade: (no * 7) % 10 || 1, star: 1 + (no % 3) })),
  gods: () => all((_, { BadgeType }) => ({ grade: last(tables.GoldBadgeGrade[BadgeType]!), star: last(tables.GoldBadgeStar[BadgeType]!) })),
});

const CRAFT = 3540;
const MELT = 3541;
/** What each fragment that no badge needs any more becomes. */
const [DUST, DUST_EACH] = [120011, 2];
/** What a level and a star are worth, by rarity. */
const WORTH = { level: 5, star: 50 };

const rowOf = (no: number) => tables.GoldBadgeInfo[no] ?? refuse(213);
/**
 * Undefined past the last star. 1360 and the melting request use that to tell that a badge can
 * rise no further.
 */
const starOf = (no: number, star: number) => tables.GoldBadgeStar[rowOf(no).BadgeType]![star];
const gradeOf = (no: number, grade: number) => tables.GoldBadgeGrade[rowOf(no).BadgeType]![grade];
const badgeOf = ({ state }: Player, no: number) => state.badges[no] ?? refuse(1401);

/** What a badge gives at a level and a star. */
function attrsOf(no: number, { grade, star }: Badge): Record<string, number> {
  // The base attributes grow with the level, while the rows in LvAttr and StarAttr are added once
  // their step is reached. At level 4 a base of 10 gives 40, and steps 3 and 6 add only the row of
  // 3.
  const { Attrs, LvAttr = [], StarAttr = [] } = rowOf(no);
  return AttrUtil.combineAttrObjs(
    Object.fromEntries(Object.entries(Attrs).map(([key, value]) => [key, value * grade])),
    ...LvAttr.filter((at) => at <= grade).map((at) => gradeOf(no, at)?.Attrs ?? {}),
    ...StarAttr.filter((at) => at <= star).map((at) => starOf(no, at)?.Attrs ?? {}),
  );
}

/**
 * A badge of rarity 3 at level 4 with 2 stars scores 3 * (4 * 5 + 2 * 50) = 360.
 */
const scoreOf = (no: number, { grade, star }: Badge) => rowOf(no).Rare * (grade * WORTH.level + star * WORTH.star);

const shown = (no: number, badge: Badge) => ({ attr_info: attrsOf(no, badge), appreisal: scoreOf(no, badge) });

const told = ({ badges }: Player['state'], no: number): sent.gold_badge.Badge => ({ badge_no: no, ...badges[no]!, ...shown(no, badges[no]!) });

const owned = ({ badges }: Player['state']) => Object.keys(badges).map(Number);

/** What suits bring whose badges all have the stars for it. */
const suitAttrs = ({ badges }: Player['state']) =>
  tables.GoldBadgeSuit.flatMap(({ Bonus }, i) => Bonus.slice(0, reachedOf(i + 1, (no) => badges[no]?.star ?? 0)).map(({ Attrs }) => Attrs));

const allAttrs = (state: Player['state']) => [...owned(state).map((no) => attrsOf(no, state.badges[no]!)), ...suitAttrs(state)];

/** All heroes have them. */
export const badgeLift = lifts(({ state }) => liftOf(allAttrs(state)));

function tellScore(player: Player) {
  const { state } = player, score = owned(state).reduce((sum, no) => sum + scoreOf(no, state.badges[no]!), 0);
  // The number is set only if it differs, so entering with an unchanged score sends nothing from
  // here.
  if (numberOf(player, 'BadgeAppreisal') !== score) setNumber(player, 'BadgeAppreisal', score);
}

function change(player: Player, no: number, badge: Badge) {
  lifting(player, () => {
    // The badge has to be stored first, since both the score and the message below are read from
    // the state.
    player.state.badges[no] = badge;
    tellScore(player);
  });
  player.push(1357, { badge_info: [told(player.state, no)] });
  return { badge_no: no };
}

/**
 * Costs with a count of 0 or none are left out, so a step that needs no items adds nothing to the
 * price.
 */
const items = (...costs: [no: number, count: number][]): Reward[] =>
  costs.flatMap(([no, count]) => (count ? [{ tagtype: 'item', no, count }] : []));

/** A badge as somebody asks for it, within what there is. */
function asked(no: number, { grade, star }: Badge): Badge {
  // The level and star come from the request, so both must have a row in the tables before
  // anything is worked out from them.
  if (!gradeOf(no, grade) || !starOf(no, star)) refuse(213);
  return { grade, star };
}

export default handlers({
  enters(player) {
    tellScore(player);
    player.push(1357, { badge_info: owned(player.state).map((no) => told(player.state, no)) });
  },

  1358: (player, { badge_no: no }) => {
    const { NeedItemNo, NeedItemCnt } = rowOf(no);
    if (player.state.badges[no]) refuse(1400);
    spend(player, items([NeedItemNo, NeedItemCnt]));
    return change(player, no, { grade: 1, star: 1 });
  },

  1359: (player, { badge_no: no }) => {
    const { grade, star } = badgeOf(player, no), next = gradeOf(no, grade + 1);
    // The star limits the level: at MaxGrade the badge needs another star first, even if the table
    // has a next level.
    if (!next || grade >= starOf(no, star)!.MaxGrade) return refuse(1402);
    spend(player, [...items([next.NeedItemNo, next.NeedItemCnt]), { tagtype: 'cash', count: next.NeedCash }]);
    return change(player, no, { grade: grade + 1, star });
  },

  1360: (player, { badge_no: no }) => {
    // The price stands in the row of the star to be reached, not in that of the present one.
    const { grade, star } = badgeOf(player, no), next = starOf(no, star + 1) ?? refuse(1403);
    spend(player, items([rowOf(no).NeedItemNo, next.DebrisCnt], [next.NeedItemNo, next.NeedItemCnt]));
    return change(player, no, { grade, star: star + 1 });
  },

  1389: ({ state }) => {
    ready();
    const list = Object.values(state.badges), sum = (key: keyof Badge) => list.reduce((all, badge) => all + badge[key], 0);
    return { all_cnt: list.length, all_grade: sum('grade'), all_star: sum('star'), attr_info: AttrUtil.combineAttrObjs(...allAttrs(state)) };
  },

  1393: (_, { badge_no: no, ...badge }) => shown(no, asked(no, badge)),

  /** A shared badge is shown as it was then. */
  1396: ({ world }, { badge_no: no, uid, grade, star }) => {
    // The sharer must be a made-up player or a role in this world. His present badge is not looked
    // up, as level and star come with the request.
    if (!isMadeUp(uid) && !world.role(uid)) refuse(1404);
    const badge = asked(no, { grade, star }), { Bonus = [] } = tables.GoldBadgeSuit[rowOf(no).SuitNo - 1] ?? {};
    // Counts the bonuses that this star alone would reach: with steps at 1, 3 and 5, star 3 gives
    // 2. The other badges of the suit are not considered, unlike in suitAttrs.
    return { badge_no: no, ...badge, ...shown(no, badge), suit_index: Bonus.filter(({ Star }) => Star <= star).length };
  },

  [CRAFT]: (player, { id, cnt }) => {
    const { NeedItemNo, NeedItemCnt, NeedItemCntTen, RewardNo } = tables.WorkShopInfo[id] ?? refuse(213);
    if (cnt !== 1 && cnt !== 10) refuse(213);
    // Ten at once have a price of their own, which need not be ten times the single one.
    spend(player, items([NeedItemNo, cnt === 1 ? NeedItemCnt : NeedItemCntTen]));
    // Each piece is drawn separately, and equal rewards are then added up.
    return { rinfo: handOver(player, addUp(Array.from({ length: cnt }, () => drawReward(RewardNo)).flat())) };
  },

  [MELT]: (player, { badge_no: no }) => {
    // Fragments can be melted only once their badge has its last star; until then they may still
    // be needed.
    if (starOf(no, badgeOf(player, no).star + 1)) refuse(1405);
    // The whole stock goes at once: 7 fragments become 14 of DUST.
    const { NeedItemNo } = rowOf(no), count = amountOf(player, NeedItemNo);
    if (!count) refuse(211);
    take(player, NeedItemNo, count);
    return { rinfo: handOver(player, items([DUST, DUST_EACH * count])) };
  },
});
