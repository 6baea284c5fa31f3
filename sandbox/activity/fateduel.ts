import type { fateful_duel, sent } from '../../build/types/messages';
import { eventOf, tabOf } from './theme';
import { drawReward, giveRewards, type Reward, showRewards } from '../bag/rewards';
import { type Foe, monsters } from '../battle/foes';
import { openOne, stillThere } from '../battle/modes';
import { tables } from '../data';
import { strongest } from '../people/people';
import { ranking, toldOf, toldOfOwn } from '../people/ranks';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { slice } from '../slice';
import { sendLetter } from '../social/mail';
import { bossOf, hurtBy } from '../pve/boss/boss';
import { gameDay } from '../pve/days';

/** How far the player is in a duel of fate. */
interface Duel {
  /** The chapters that are cleared, one after the other. */
  won: number;
  /** What chapters have brought, and the most damage to the boss that counted. */
  points: number;
  best: number;
  /** The challenges of that day. */
  day: number;
  fought: number;
  reports: sent.fateful_duel.Report[];
}

declare module '../slice' {
  interface State {
    /** The duels of a theme event, by the type of their activity. */
    fateduel: { event: number; duels: Record<number, Duel> };
  }
}

const fresh = (): Duel => ({ won: 0, points: 0, best: 0, day: 0, fought: 0, reports: [] });

export const fateduel = slice('fateduel', () => ({ event: 1, duels: {} }), {
  // The fourth chapter waits in one of them, the boss in the other.
  gods: () => ({ event: 1, duels: { 137: { ...fresh(), won: 3, points: 600 }, 150: { ...fresh(), won: 5, points: 1500 } } }),
});

/** The fight types of the duels. */
const duels: Readonly<Record<number, number>> = { 137: 70, 150: 81 };
const State = { LOCKED: 0, OPEN: 1, CLEARED: 2 } as const;
const FINAL = 0;
const CHAPTERS = 5;
const CHALLENGES = 5;
const BLESSING = 1;
const BOSS = { no: 5014, grade: 100 };
/** The first chapter is as hard as this many wins elsewhere, and each next one by as many more. */
const HARDER = 4;
const SWEPT = 0.2;
const MOST_REPORTS = 20;
const MOST_RANKS = 50;
const SHOWN_RANKS = 3;
const SEED = 70;

/** So much damage brings a reward, once. */
const steps = [200_000, 1_000_000, 5_000_000, 20_000_000, 100_000_000].map((hurt, i) => ({ hurt, reward: 6906 + i }));
/** What the places bring: up to which one. */
const places = [1, 2, 3, 10, 20, 50].map((rankr, i, all) => ({ rankl: (all[i - 1] ?? 0) + 1, rankr, reward: 6911 + i }));

const pointsOf = (chapter: number) => 100 * chapter;
/** The points of a fight for damage. */
const worth = (hurt: number) => Math.floor(Math.sqrt(hurt));
const scoreOf = ({ points, best }: Duel) => points + worth(best);
const levelOf = (score: number) => tables.FateDuelBuffCnf[BLESSING]!.Levels.filter(({ Score }) => score >= Score).length;

interface Question { themeact_no: number; tab_no: number }

/** Each event begins them anew. What the places of the last one bring is paid then. */
function running(player: Player): Record<number, Duel> {
  const { state, world } = player, { no } = eventOf(world), { event, duels } = state.fateduel;
  if (event === no) return duels;
  for (const duel of Object.values(duels)) {
    const { rank } = ranks(player, duel).myrank, place = places.find(({ rankl, rankr }) => rankl <= rank && rank <= rankr);
    const text = `上期对决已经落幕，您最终名列|C=0x1e7e03&T=第${rank}名|，这是您的奖励，请查收。`;
    if (place) sendLetter(player, '命运对决排名奖励', text, drawReward(place.reward));
  }
  state.fateduel = { event: no, duels: {} };
  return state.fateduel.duels;
}

/** The duel that a question is about. Each day brings new challenges. */
function asked(player: Player, question: Question) {
  const { act_type, actsub_type } = tabOf(player, question), day = gameDay(player.world);
  if (!duels[act_type]) refuse(9006);
  const duel = (running(player)[act_type] ??= fresh());
  if (duel.day !== day) Object.assign(duel, { day, fought: 0 });
  return { act_type, actsub_type, duel };
}

const leftOf = ({ fought }: Duel) => CHALLENGES - fought;

function stateOf({ won }: Duel, chapter: number): number {
  if (chapter === FINAL) return won >= CHAPTERS ? State.OPEN : State.LOCKED;
  return chapter <= won ? State.CLEARED : chapter === won + 1 ? State.OPEN : State.LOCKED;
}

const opensAfter = (chapter: number) => `通关|C=0xfdc44a&T=第${chapter}章|后开启`;
const rewardOf = (chapter: number) => drawReward(6900 + chapter);

// The ranking

function ranks(player: Player, duel: Duel): { rinfo: sent.fateful_duel.Rank[]; myrank: sent.fateful_duel.Rank } {
  const others = strongest(MOST_RANKS, SEED).map((person) => {
    return { ...toldOf(person), integral: pointsOf(15) + worth(hurtBy(person, SEED)) };
  });
  const mine = { ...toldOfOwn(player), integral: scoreOf(duel) };
  const { rows: rinfo, own: myrank } = ranking(others, mine, ({ integral }) => integral, MOST_RANKS);
  return { rinfo, myrank };
}

/** Where the player stands. */
function standing(player: Player, duel: Duel) {
  const score = scoreOf(duel);
  return { left_battlecnt: leftOf(duel), buff_lv: levelOf(score), rank: ranks(player, duel).myrank.rank, score };
}

// The battles

/** Counts a fight, and says what it has brought. A lost chapter costs nothing. */
function count(player: Player, duel: Duel, chapter: number, isWon: boolean, hurt: number): sent.battle.DuelOutcome {
  const before = scoreOf(duel), isFinal = chapter === FINAL, isUsed = leftOf(duel) > 0 && (isFinal || isWon), reached: Reward[] = [];
  if (isWon && !isFinal) duel.won = chapter;
  if (isUsed) {
    duel.fought++;
    if (!isFinal) duel.points += pointsOf(chapter);
    for (const step of steps) if (step.hurt > duel.best && step.hurt <= hurt) reached.push(...drawReward(step.reward));
    duel.best = Math.max(duel.best, hurt);
    giveRewards(player, reached);
  }
  const score = scoreOf(duel), buff = levelOf(score);
  const next = reached.length ? undefined : steps.find((step) => step.hurt > duel.best);
  return {
    is_consumecnt: isUsed ? 1 : 0, addscore: score - before, ...(buff > levelOf(before) && { buff_lv: buff }),
    ...(isFinal && {
      now_hurt: hurt, max_hurt: duel.best, this_score: worth(hurt), max_score: worth(duel.best), rinfo: reached,
      ...(next && { next_hurt: next.hurt }),
    }),
  };
}

/** Those whom the player has sent last, as a report shows them. */
const sentTo = ({ state: { battles, heroes } }: Player, fightType: number) =>
  (battles.sent?.[fightType]?.owarlist ?? []).flatMap(({ hero_id }) => {
    const hero = heroes.list.find(({ Id }) => Id === hero_id);
    return hero ? [{ hero_no: hero.HeroNo, grade: hero.Grade, rare: hero.Rare, fashion_no: hero.FashionNo ?? 0 }] : [];
  });

/** Who waits in a chapter. The boss cannot fall: there the damage counts. */
function duelFoe(player: Player, question: fateful_duel.C2s_fateful_battle): Foe {
  const { act_type, duel } = asked(player, question), { chapter_no: chapter } = question, isFinal = chapter === FINAL;
  if (chapter < 0 || chapter > CHAPTERS || stateOf(duel, chapter) === State.LOCKED) refuse(3960);
  const Rate = tables.FateDuelBuffCnf[BLESSING]!.Levels[levelOf(scoreOf(duel)) - 1]?.Rate ?? 0;
  let fatefulResult: sent.battle.DuelOutcome = { is_consumecnt: 0 };
  return {
    ...(isFinal ? { lineup: { fighters: [bossOf(BOSS.no, BOSS.grade)] } } : monsters(HARDER * chapter)),
    name: isFinal ? tables.MonsterData[BOSS.no]!.Name : `第${chapter}章`,
    isKept: true, lift: { AckRate: Rate, MaxHpRate: Rate }, prize: isFinal ? [] : rewardOf(chapter),
    counts: () => isFinal || chapter === duel.won + 1,
    ended(isWon, fid, battle) {
      const hurt = isFinal ? Math.floor(battle?._bossAllHurt ?? 0) : 0;
      fatefulResult = count(player, duel, chapter, isWon, hurt);
      const { addscore = 0 } = fatefulResult, heroes = sentTo(player, duels[act_type]!);
      duel.reports.unshift({ fid, chapter_no: chapter, result: isWon ? 1 : 0, time: player.world.now, hurt, addscore, heroes });
      duel.reports.splice(MOST_REPORTS);
    },
    outcome: () => ({ fatefulResult }),
  };
}

export default handlers({
  enters: running,
  everyMinute: running,

  1473: (player, question) => openOne(player, duels[asked(player, question).act_type]!, stillThere(() => duelFoe(player, question))),

  1471(player, question) {
    const { act_type, actsub_type } = asked(player, question), { end } = eventOf(player.world);
    return { act_type, actsub_type, act_lefttime: end - player.world.now };
  },

  1466(player, question) {
    const { duel } = asked(player, question);
    const cinfo = Array.from({ length: CHAPTERS }, (_, i) => {
      return { chapter_no: i + 1, is_open: stateOf(duel, i + 1), rinfo: rewardOf(i + 1), unlock_info: i ? opensAfter(i) : '' };
    });
    const rinfo = ranks(player, duel).rinfo.slice(0, SHOWN_RANKS);
    return { cinfo, ...standing(player, duel), buff_des_no: BLESSING, final_isopen: stateOf(duel, FINAL), rinfo };
  },

  1468(player, question) {
    const { duel } = asked(player, question), hlist = steps.map(({ hurt, reward }) => ({ hurt, rinfo: drawReward(reward) }));
    return { drinfo: hlist.at(-1)!.rinfo, open_info: opensAfter(CHAPTERS), boss_no: BOSS.no, max_hurt: duel.best, hlist };
  },

  1469(player, question) {
    asked(player, question);
    return { rinfo: places.map(({ reward, ...place }) => ({ ...place, rinfo: drawReward(reward) })) };
  },
  1470: (player, question) => ranks(player, asked(player, question).duel),
  1467: (player, question) => ({ rlist: asked(player, question).duel.reports }),

  1472(player, question) {
    const { duel } = asked(player, question), { chapter_no: chapter } = question;
    if (chapter < 1 || stateOf(duel, chapter) !== State.CLEARED) refuse(3960);
    if (leftOf(duel) <= 0) refuse(3961);
    duel.fought++;
    duel.points += SWEPT * pointsOf(chapter);
    showRewards(player, rewardOf(chapter));
    return standing(player, duel);
  },
});
