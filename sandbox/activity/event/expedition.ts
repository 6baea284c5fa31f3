import type { sent } from '../../../build/types/messages';
import { drawReward, type Reward, payOut, showRewards } from '../../bag/rewards';
import { ended, startAgain } from '../../battle/battles';
import { type Foe, monsters } from '../../battle/foes';
import { openOne } from '../../battle/modes';
import type { Chosen } from '../../battle/own';
import { heal } from '../../battle/wounds';
import { tables } from '../../data';
import { heroById } from '../../hero/heroes';
import { isMadeUp, some, strongest } from '../../people/people';
import { ranking, toldOf, toldOfOwn } from '../../people/ranks';
import type { Player } from '../../Player';
import { gameDay } from '../../pve/days';
import { whoGoesOn } from '../../pve/endless/steps';
import { refuse } from '../../Refusal';
import { handlers } from '../../rules';
import { sendLetter } from '../../social/mail';
import { Activity } from '../Activity';
import { eventOfTab, type TabRow } from '../theme';

type Bonus = sent.godadventure.Bonus;
type Need = sent.godadventure.LineupNeed;

interface Run {
  /** What is to be fought next. */
  wave: number;
  won: number;
  hasBegun?: boolean;
  /** The place that the assist has taken in the last battle. */
  joined?: number | undefined;
}

export interface Own {
  day: number;
  /** Attempts of the day, its furthest wave, and that of the last day. */
  used: number;
  best: number;
  before: number;
  total: number;
  taken: number[];
  /** Is the reward of the day taken? */
  isPaid: boolean;
  /** Who was asked today and when, who of them waits, and who stands by him. */
  asked: Record<number, number>;
  waiting: number[];
  helpers: number[];
  hired: number;
  /** Players who ask him, whom he has helped today, and whether he has seen who asks. */
  asking: number[];
  helped: number[];
  hasSeen: boolean;
  run?: Run | undefined;
}

/** The fight type of its battles. */
export const TYPE = 92;
const RUN = 'expedition';
const ATTEMPTS = 2;
/** A run begins so many waves before the furthest one of the last day. */
const BACK = 10;
/** So many others a player may help each day. */
export const HELPS = 3;
/** Somebody made up thinks about it for a minute. */
const THINKS = 60;
const Daily = { OPEN: 1, READY: 2, TAKEN: 3 } as const;
const Refusal = { OVER: 5330, NO_ATTEMPTS: 5331, RULES: 5332 } as const;

const DAILY_REWARD = 13300;
/** What each wave brings. */
const WAVE: Reward = { tagtype: 'item', no: 100005, count: 2 };
/** So many waves in all bring something more. */
const steps = [[10, 13310], [30, 13311], [60, 13312], [100, 13313], [140, 13314], [180, 13315], [240, 13316], [300, 13317]] as const;
const places = [[1, 1, 13330], [2, 3, 13331], [4, 10, 13332], [11, 50, 13333]] as const;

/** What the places of the assists bring: a row of `HeroSkillDes`, and one of `ExtraSkillData`. */
export const bonuses = [[915600001, 303, '伤害+25%'], [915600002, 201, '受伤-15%'], [915600003, 202, '持续回复']] as const;

const rulesOf = (camp: string, Which: number) => ({ words: `至少2名${camp}英雄`, needs: [{ Kind: 1, Which, AtLeast: 2 }] satisfies Need[] });
const rules = [rulesOf('水系', 1), rulesOf('火系', 2), rulesOf('风系', 3)];
const ruleOf = (player: Player, tab: TabRow) => rules[eventOfTab(player, tab).no % rules.length]!;

const begin = (own: Partial<Own> = {}): Own => ({
  day: 0, used: 0, best: 0, before: 0, total: 0, taken: [], isPaid: false, asked: {}, waiting: [], helpers: [], hired: 0, asking: [],
  helped: [], hasSeen: false, ...own,
});

const isReady = ({ best, isPaid }: Own) => best > 0 && !isPaid;

/** Each day begins anew. What was earned on the last one comes by mail. */
export function renew(player: Player, own: Own) {
  const day = gameDay(player.world);
  own.day ||= day;
  if (own.day !== day) {
    if (isReady(own)) sendLetter(player, '远征', '这是您昨日远征的奖励，请查收。', drawReward(DAILY_REWARD));
    Object.assign(own, begin({ before: own.best || own.before, total: own.total, taken: own.taken }), { day });
  }
  for (const [uid, since] of Object.entries(own.asked)) {
    if (!isMadeUp(Number(uid)) || player.world.now - since < THINKS) continue;
    delete own.asked[Number(uid)];
    own.waiting.push(Number(uid));
  }
  return own;
}

const stepsOf = ({ taken }: Own) => steps.map(([step, reward_no]) => ({ step, is_get: taken.includes(step) ? 1 : 0, reward_no }));
const readySteps = (own: Own) => steps.filter(([step]) => own.total >= step && !own.taken.includes(step));

export const isFree = ({ helpers }: Own) => helpers.length < bonuses.length;

export const bonusAt = (place: number, status: number): Bonus => {
  const [id, extra, desc] = bonuses[place]!;
  return { id, status, desc, icon: tables.ExtraSkillData[extra]!.BigIcon };
};
/** Those that count; all of them, as a promise, while nobody stands by him. */
export const bonusesOf = ({ helpers }: Own): Bonus[] =>
  (helpers.length ? helpers.map((_, i) => bonusAt(i, 1)) : bonuses.map((_, i) => bonusAt(i, 0)));

// Rankings

function ranksOf(player: Player, own: Own, day: number) {
  const others = strongest(40, 156).map((person, i) => ({ ...toldOf(person), step: day * (90 - 2 * i) }));
  return ranking(others, { ...toldOfOwn(player), step: own.total }, ({ step }) => step);
}

const LAST_DAY = 14;

export const expedition = new Activity({
  kind: 156, places: { capsule: 8 }, name: '远征', own: begin, help: 190,
  accounts: { rich: () => begin({ before: 14, total: 31, taken: [10], waiting: some(1, TYPE).map(({ uid }) => uid) }) },
  reds: {
    28501: (player, own) => renew(player, own).used < ATTEMPTS,
    28502: (player, own) => readySteps(renew(player, own)).length > 0,
    28503: (player, own) => isReady(renew(player, own)),
    28504: (player, own) => isFree(renew(player, own)) && own.waiting.length > 0,
    28505: (player, own) => !renew(player, own).hasSeen,
  },
  tell(player, own, tab) {
    renew(player, own);
    const { rows, own: self_info } = ranksOf(player, own, eventOfTab(player, tab).day), { words: camp_desc, needs } = ruleOf(player, tab);
    return {
      times: ATTEMPTS - own.used, camp_desc, binfo: bonusesOf(own), assists_times: own.helped.length, assists_max_times: HELPS,
      self_info: withRank(self_info), max_step: own.before, sinfo: stepsOf(own), rules: needs, rinfo: rows.slice(0, 3),
      daily_reward_status: isReady(own) ? Daily.READY : own.isPaid ? Daily.TAKEN : Daily.OPEN, daily_reward_no: DAILY_REWARD,
    };
  },
  owed(player, own) {
    const { rank } = ranksOf(player, own, LAST_DAY).own, place = places.find(([from, to]) => rank >= from && rank <= to);
    return [
      ...(isReady(own) ? drawReward(DAILY_REWARD) : []), ...readySteps(own).flatMap(([, no]) => drawReward(no)), ...prizeOf(own.run),
      ...(place ? drawReward(place[2]) : []),
    ];
  },
});

/** Who is not listed has no place. */
function withRank<T extends { rank: number }>({ rank, ...others }: T) {
  return { ...others, ...(rank && { rank }) };
}

// The battles

const prizeOf = (run?: Run): Reward[] => (run?.won ? [{ ...WAVE, count: WAVE.count * run.won }] : []);

/** Each wave is much stronger than the one before, and every fifth has a boss. */
function foeOf(player: Player, own: Own, run: Run): Foe {
  const { wave } = run;
  return {
    ...monsters(3 * wave - 1), run: RUN, buffs: own.helpers.map((_, i) => bonuses[i]![1]), step: { step: wave }, prize: [],
    ended(isWon) {
      if (!isWon || own.run !== run) return;
      // Who has begun later has passed those before as well.
      own.total += run.won ? 1 : wave;
      run.won++;
      run.wave = wave + 1;
      own.best = Math.max(own.best, wave);
      expedition.light(player);
    },
  };
}

function checkRule(player: Player, tab: TabRow, { owarlist, assist_id }: Chosen) {
  const camps = [...owarlist.map(({ hero_id }) => hero_id), ...(assist_id ? [assist_id] : [])].map((id) => {
    const { HeroNo, LinkCamp } = heroById(player, id);
    return LinkCamp || tables.HeroData[HeroNo]!.Camp;
  });
  const isMet = ({ Which, AtLeast }: Need) => camps.filter((camp) => camp === Which).length >= AtLeast;
  if (!ruleOf(player, tab).needs.every(isMet)) refuse(Refusal.RULES);
}

/** The run is over: the player gets what it has brought, and sees how far he has come. */
function settle(player: Player, own: Own, tab: TabRow) {
  const { run } = own;
  own.run = undefined;
  if (!run?.hasBegun) return;
  const rinfo = prizeOf(run), { rank } = ranksOf(player, own, eventOfTab(player, tab).day).own;
  payOut(player, rinfo, 0);
  player.push(1773, { step: run.won && run.wave - 1, sum_step: own.total, ...(rank && { rank }), rinfo });
}

export function asked(player: Player, question: { themeact_no: number; tab_no: number }) {
  const { tab, own } = expedition.asked(player, question);
  return { tab, own: renew(player, own) };
}

export default handlers({
  1757: expedition.answer,

  1759(player, question) {
    const { tab, own } = asked(player, question);
    if (!isReady(own)) refuse(5200);
    own.isPaid = true;
    showRewards(player, drawReward(DAILY_REWARD));
    return expedition.told(player, tab);
  },

  1762(player, question) {
    const { tab, own } = asked(player, question), [step, reward] = readySteps(own).find(([one]) => one === question.step) ?? refuse(5200);
    own.taken.push(step);
    showRewards(player, drawReward(reward));
    return expedition.told(player, tab);
  },

  1766(player, question) {
    const { tab, own } = asked(player, question), { rows: role_info, own: self } = ranksOf(player, own, eventOfTab(player, tab).day);
    return { self_info: withRank(self), role_info };
  },
  1767: () => ({ rrinfo: places.map(([start, end, reward_no]) => ({ start, end, reward_no })) }),

  // The battles

  1774: (player, question) => ({ is_fighting: asked(player, question).own.run?.hasBegun ? 1 : 0 }),

  1769(player, question) {
    const { tab, own } = asked(player, question);
    settle(player, own, tab);
    if (own.used >= ATTEMPTS) refuse(Refusal.NO_ATTEMPTS);
    heal(player, RUN);
    const run = (own.run = { wave: Math.max(1, own.before - BACK), won: 0 });
    return openOne(player, TYPE, foeOf(player, own, run));
  },

  1770(player, { themeact_no, tab_no, ...chosen }) {
    const { tab, own } = asked(player, { themeact_no, tab_no }), run = own.run ?? refuse(Refusal.OVER);
    const team = whoGoesOn(player, RUN, run.joined, chosen);
    if (!run.hasBegun) {
      checkRule(player, tab, team);
      own.used++;
      run.hasBegun = true;
    }
    const start = startAgain(player, openOne(player, TYPE, foeOf(player, own, run), team));
    expedition.light(player);
    return start;
  },

  1771(player, { assistReplace, ...claim }) {
    const [tab] = expedition.tabs(player), own = tab ? expedition.ownOf(player, tab) : refuse(Refusal.OVER);
    const run = own.run ?? refuse(Refusal.OVER), { result } = ended(player, claim);
    run.joined = assistReplace;
    return { result, curStep: run.wave, sumStep: own.total };
  },

  1772(player, question) {
    const { tab, own } = asked(player, question);
    settle(player, own, tab);
    return {};
  },
});
