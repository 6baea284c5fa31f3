import type { sent, themeactivity } from '../../../build/types/messages';
import type { Battle } from '../../../src/battle/sim/Battle';
import { RatedHeroes } from '../../../src/pve/chapters/RatedHeroes';
import { drawReward, showRewards } from '../../bag/rewards';
import type { Foe } from '../../battle/foes';
import type { Fighter } from '../../battle/Lineup';
import { fights } from '../../battle/modes';
import { tables } from '../../data';
import type { Player } from '../../Player';
import { bossOf, lifeOf } from '../../pve/boss/boss';
import { ofToday } from '../../pve/days';
import { refuse } from '../../Refusal';
import { handlers } from '../../rules';
import { Activity } from '../Activity';
import { eventOfTab, type TabRow } from '../theme';

interface Own {
  /** By chapter, the first at 0: the stars of its passes, one after the other. */
  stars: number[][];
  /** What is left of the boss who is next; nothing while nobody has hurt him. */
  hp?: number | undefined;
  /** By chapter: the chests that were taken, by their stars. */
  taken: number[][];
  /** The battles of that day against bosses. */
  day: number;
  fought: number;
}

const TRIES = 3;
const WHOLE = 10_000;
const STARS = 3;
/** The weakest pass has so many guards, and each next one is so many levels higher. */
const FEWEST = 3;
const HIGHER = 3;
const BOSS_ID = 'e4';
const ENEMIES = 2;
/** Where each chapter is fought: a bay, mist, frost, lava, ruins. */
const GROUNDS = ['006', '010', '002', '012', '009'];

const chapters = () => Object.values(tables.AbyssChapter);
const rowOf = (chapter: number) => tables.AbyssChapter[chapter] ?? refuse(9006);
const isBoss = (chapter: number, pass: number) => pass === rowOf(chapter).Passes.length;
const wonIn = ({ stars }: Own, chapter: number) => stars[chapter - 1] ?? [];
const starsIn = (own: Own, chapter: number) => wonIn(own, chapter).reduce((sum, one) => sum + one, 0);
const isPassed = (own: Own, chapter: number) => chapter < 1 || wonIn(own, chapter).length === rowOf(chapter).Passes.length;
const isOpen = (player: Player, tab: TabRow, own: Own, chapter: number) =>
  eventOfTab(player, tab).day >= rowOf(chapter).Day && isPassed(own, chapter - 1);
const leftToday = ({ world }: Player, own: Own) => TRIES - ofToday(own, world, { fought: 0 }).fought;

const readyIn = (own: Own, chapter: number) =>
  rowOf(chapter).Chests.filter(({ Stars }) => Stars <= starsIn(own, chapter) && !own.taken[chapter - 1]?.includes(Stars));
const ready = (own: Own) => chapters().flatMap((_, i) => readyIn(own, i + 1));

const bossIn = (chapter: number) => bossOf(rowOf(chapter).Boss, rowOf(chapter).BossGrade);

/** The boss who is next; nothing while his chapter is closed, or something else comes before him. */
const waitingBoss = (player: Player, tab: TabRow, own: Own) =>
  chapters().findIndex(({ Passes }, i) => isOpen(player, tab, own, i + 1) && wonIn(own, i + 1).length === Passes.length - 1) + 1;

function lifeIn(own: Own, chapter: number): number {
  if (isPassed(own, chapter)) return 0;
  const isHurt = own.hp !== undefined && wonIn(own, chapter).length === rowOf(chapter).Passes.length - 1;
  return isHurt ? Math.ceil((WHOLE * own.hp!) / lifeOf(bossIn(chapter))) : WHOLE;
}

const begin = (own: Partial<Own> = {}): Own => ({ stars: [], taken: [], day: 0, fought: 0, ...own });

export const abyss = new Activity({
  kind: 122, places: { capsule: 9 }, name: '深渊试炼', help: 4760, own: begin,
  // The first boss has fallen, the second one is hurt, and a chest waits.
  accounts: { rich: () => begin({ stars: [[3, 3, 3, 2, 3], [3, 2, 3, 1]], hp: 120_000, taken: [[5, 10], [5]] }) },
  reds: { 35365: (player, own, tab) => ready(own).length > 0 || (waitingBoss(player, tab, own) > 0 && leftToday(player, own) > 0) },
  tell: (player, own, tab) => ({
    left_battlecnt: leftToday(player, own), day_no: eventOfTab(player, tab).day,
    chapters: chapters().map((_, i) => ({
      chapter_no: i + 1, is_open: isOpen(player, tab, own, i + 1) ? 1 : 0, boss_life: lifeIn(own, i + 1), stars: wonIn(own, i + 1),
      taken: own.taken[i] ?? [],
    })),
  }),
  owed: (_, own) => ready(own).flatMap(({ RewardNo }) => drawReward(RewardNo)),
});

/** A star for the win, and one more each for whose heroes have not fallen but for one, or not at all. */
function rate(battle: Battle | undefined): number {
  const fallen = battle ? [...new RatedHeroes().of(battle).values()].filter(({ CurHp }) => CurHp <= 0).length : STARS;
  return Math.max(1, STARS - fallen);
}

function guardsOf(chapter: number, pass: number): Fighter[] {
  const { Guards, Grade } = rowOf(chapter);
  return Guards.slice(0, FEWEST + Math.floor(pass / 2)).map((no, i) => {
    return { no, pos: i + 1, grade: Grade + HIGHER * (pass - 1), rare: tables.MonsterData[no]!.Rare };
  });
}

/** Who stands in a pass. What a boss has suffered stays until he falls. */
function abyssFoe(player: Player, asked?: themeactivity.C2s_abyss_battle): Foe | undefined {
  if (!asked) return undefined;
  const { chapter_no: chapter, pass_no: pass, themeact_no } = asked, { tab } = abyss.asked(player, asked), row = rowOf(chapter);
  const now = () => abyss.ownOf(player, tab), before = now(), isFirst = () => wonIn(now(), chapter).length === pass - 1;
  const isLast = isBoss(chapter, pass), mayTry = () => !isLast || leftToday(player, now()) > 0;
  if (!isOpen(player, tab, before, chapter) || pass < 1 || pass > wonIn(before, chapter).length + 1 || !row.Passes[pass - 1]) refuse(5365);
  if (!mayTry()) refuse(5366);
  const isHurt = isLast && isFirst() && before.hp !== undefined, isNew = isFirst();
  let result: sent.battle.AbyssOutcome | undefined;
  return {
    lineup: { fighters: isLast ? [bossIn(chapter)] : guardsOf(chapter, pass) }, name: row.Passes[pass - 1]!,
    map: GROUNDS[chapter - 1]!, isKept: true,
    prize: isNew ? drawReward(isLast ? row.BossRewardNo : row.PassRewardNo) : [],
    ...(isHurt && { left: [{ hero_id: BOSS_ID, hp: before.hp! }] }),
    // Not in the next event, nor twice for the same win.
    counts: () => eventOfTab(player, tab).no === themeact_no && !eventOfTab(player, tab).isOver && mayTry() && isFirst() === isNew,
    ended(isWon, _fid, battle) {
      const own = now(), won = (own.stars[chapter - 1] ??= []), hp = battle?.entityMgr.getStateInfos(ENEMIES)[BOSS_ID]?.hp;
      if (isLast) own.fought++;
      if (isLast && isNew) own.hp = isWon ? undefined : (hp ?? own.hp);
      if (isWon) won[pass - 1] = Math.max(won[pass - 1] ?? 0, rate(battle));
      result = { stars: isWon ? rate(battle) : 0, ...(isLast && isNew && { boss_life: lifeIn(own, chapter) }) };
      abyss.light(player);
    },
    outcome: () => (result ? { abyssResult: result } : {}),
  };
}

export const battles = fights({ 42: { asked: 1159, foe: abyssFoe } });

export default handlers({
  1140: abyss.answer,

  4760(player, { chapter_no, stars, ...question }) {
    const { tab, own } = abyss.asked(player, question);
    const { RewardNo } = readyIn(own, chapter_no).find(({ Stars }) => Stars === stars) ?? refuse(5367);
    (own.taken[chapter_no - 1] ??= []).push(stars);
    showRewards(player, drawReward(RewardNo));
    return abyss.told(player, tab);
  },
});
