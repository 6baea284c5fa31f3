import type { sent, themeactivity } from '../../../build/types/messages';
import { Func } from '../../../src/gate/Func';
import { eventOf, PAIR, tabOf, tabsOf } from '../theme';
import { drawReward, payOut, showRewards } from '../../bag/rewards';
import { type Foe, monsters } from '../../battle/foes';
import { heroOf } from '../../battle/Lineup';
import { fights } from '../../battle/modes';
import { ready } from '../../battle/ready';
import { tables } from '../../data';
import { openFunctions } from '../../main/functions';
import { showRedTip } from '../../main/redTips';
import type { Player } from '../../Player';
import { gameDay } from '../../pve/days';
import { refuse } from '../../Refusal';
import { handlers } from '../../rules';
import { slice } from '../../slice';
import { PASSES, type Story, stories, TALES } from './stories';

/** How far the player is in a story. */
interface Tale {
  /** The passes that are won, one after the other. */
  won: number;
  /** The chapters whose rewards are taken. */
  taken: number[];
  records: sent.themeactivity.PlotRecord[];
  /** The last step of the chat, what was chosen on the way, and whether it is over. */
  talk: number;
  chosen: Record<number, number>;
  isOver: boolean;
}

declare module '../../slice' {
  interface State {
    /**
     * The stories of a theme event, by the type of their activity; `seen` are those that he has looked at, and `toldOn`
     * is the day on which he last heard of one; `choice` is the one of two that he follows.
     */
    plot: { event: number; seen: number[]; tales: Record<number, Tale>; toldOn?: number; choice?: number };
  }
}

const fresh = (): Tale => ({ won: 0, taken: [], records: [], talk: 0, chosen: {}, isOver: false });

export const plot = slice('plot', () => ({ event: 1, seen: [], tales: {} }), {
  // The last pass of the second chapter waits, and so does somebody to talk to.
  gods: () => ({ event: 1, seen: [], tales: { 136: { ...fresh(), won: 9, taken: [1] } } }),
});

const CHEST_RED = 24402;
const MOST_RECORDS = 20;
const Reward = { TAKEN: 1, WAITS: 2, READY: 3 } as const;
const DOUBLE = 161;
/** Where they are fought, by the type of their activity; the others in 71. */
const FIGHTS: Readonly<Record<number, number>> = { [DOUBLE]: 109, 2036: 134 };
/** The first pass is as hard as this many wins elsewhere. */
const FIRST = 3;

/** Who lends his sword is nobody's own. */
const LENT_ID = 9_170_000;
const LENT = { Grade: 60, Rare: 5 };
const ENEMIES = [5006, 5001, 5012, 5007, 5008];

/** Each event begins them anew. What was earned in the last one and not taken is paid. */
function taleOf(player: Player, actType: number): Tale {
  const { state, world } = player, { no } = eventOf(world), { event, tales } = state.plot;
  if (event !== no) {
    state.plot = { event: no, seen: [], tales: {} };
    payOut(player, Object.entries(tales).flatMap(([type, tale]) =>
      stories[Number(type)]!.chapters.flatMap(({ reward }, i) => (isReady(tale, i + 1) ? drawReward(reward) : []))));
  }
  return (state.plot.tales[actType] ??= fresh());
}

/** The story that a question is about. */
function asked(player: Player, question: { themeact_no: number; tab_no: number }) {
  const { act_type, tab_no } = tabOf(player, question), story = stories[act_type] ?? refuse(9006);
  return { act_type, tab_no, story, tale: taleOf(player, act_type) };
}

const isWhole = ({ won }: Tale, chapter: number) => won >= chapter * PASSES;
const isReady = (tale: Tale, chapter: number) => isWhole(tale, chapter) && !tale.taken.includes(chapter);

/** Where it goes on; zeros when all is done. */
function next({ chapters }: Story, { won }: Tale) {
  if (won >= chapters.length * PASSES) return { new_chap_id: 0, new_pass_id: 0, new_pass_no: 0 };
  return { new_chap_id: Math.floor(won / PASSES) + 1, new_pass_id: (won % PASSES) + 1, new_pass_no: won + 1 };
}

function goal({ chapters }: Story, { taken }: Tale) {
  const left = chapters.findIndex((_, i) => !taken.includes(i + 1));
  return { is_get_all_reward: left < 0, curr_reward_chap_no: left < 0 ? chapters.length : left + 1 };
}

/** The hero has something to say once the first chapter is done. */
const chatOf = ({ chat }: Story, tale: Tale) => (chat && isWhole(tale, 1) && !tale.isOver ? 1 : 0);

function tellRed(player: Player) {
  const isOn = TALES.some((actType) => stories[actType]!.chapters.some((_, i) => isReady(taleOf(player, actType), i + 1)));
  showRedTip(player, CHEST_RED, isOn);
}

function mainInfo(player: Player, question: themeactivity.C2s_tab_ui): sent.themeactivity.S2c_heroplot_mainui {
  const { act_type, tab_no, story, tale } = asked(player, question), { day, end } = eventOf(player.world);
  const { seen } = player.state.plot, is_first = seen.includes(act_type) || tale.won ? 0 : 1;
  if (!seen.includes(act_type)) seen.push(act_type);
  return {
    act_type, tab_no, ...next(story, tale), ...goal(story, tale), hero_no: story.hero, is_first, chat_id: chatOf(story, tale),
    act_lefttime: end, day_no: day, plot_get_way_no: story.way,
    chapter_info: story.chapters.map(({ name, reward, figure = 0, size = 0, passes }, i) => ({
      chapter_id: i + 1, chapter_name: name, unlock: i + 1, chapter_reward_no: reward, show_hero: figure, show_hero_size: size,
      pass_info: passes.map((pass, at) => ({ pass_id: at + 1, pass_no: i * PASSES + at + 1, name: pass, enemy: ENEMIES[at]! })),
    })),
  };
}

// The battle

/** The hero of the story fights for the player, about as strong as the best of his own. */
function lent({ state }: Player, no: number): sent.hero.HeroInfo {
  ready();
  const best = (what: 'Grade' | 'Rare') => Math.max(LENT[what], ...state.heroes.list.map((hero) => hero[what]));
  const { MaxRare, Camp } = tables.HeroData[no]!;
  const rare = Math.min(MaxRare, best('Rare')), grade = Math.min(tables.HeroUpRare[rare]![Camp]!.GradeMax, best('Grade'));
  const { Power = 0, attr } = heroOf({ no, pos: LENT_ID + no, grade, rare });
  return { Id: LENT_ID + no, HeroNo: no, Rare: rare, Grade: grade, Score: Power, Camp, ExclusiveGrade: -1, ...attr };
}

/** Who stands in the way in the next pass. */
function plotFoe(player: Player, question?: themeactivity.C2s_heroplot_battle): Foe | undefined {
  if (!question) return undefined;
  const { act_type, story, tale } = asked(player, question);
  const { new_chap_id: chapter, new_pass_id: pass, new_pass_no: no } = next(story, tale);
  if (!no || question.pass_no !== no || chapter > eventOf(player.world).day) refuse(3940);
  const foe = monsters(FIRST + no), guest = lent(player, story.hero), fightType = FIGHTS[act_type] ?? 71;
  return {
    ...foe, name: story.chapters[chapter - 1]!.passes[pass - 1]!, guests: [guest], ofStory: true, isKept: true,
    prize: [{ tagtype: 'cash', count: 300 + 60 * no }, { tagtype: 'heroexp', count: 240 + 40 * no }],
    counts: () => tale.won === no - 1,
    ended(isWon, fid) {
      const { list } = player.state.heroes, sentLast = player.state.battles.sent?.[fightType]?.owarlist ?? [];
      const sys_mercenary = sentLast.flatMap(({ hero_id, pos }) => {
        const hero = hero_id === guest.Id ? guest : list.find(({ Id }) => Id === hero_id);
        return hero ? [{ pos, hero_no: hero.HeroNo, fashion_no: hero.FashionNo ?? 0, grade: hero.Grade, rare: hero.Rare }] : [];
      });
      const emy_warrior = foe.lineup.fighters.map((one) => ({ pos: one.pos, hero_no: one.no, grade: one.grade, rare: one.rare }));
      const where = { chapter_name: story.chapters[chapter - 1]!.name, chapter_no: chapter, pass_id: pass };
      tale.records.unshift({ fid, ...where, status: isWon ? 1 : 0, sys_mercenary, emy_warrior });
      tale.records.splice(MOST_RECORDS);
      // In the next event the story has begun anew.
      if (!isWon || taleOf(player, act_type) !== tale) return;
      tale.won = no;
      player.push(act_type === DOUBLE ? 1925 : 1489, { act_type, ...next(story, tale), chat_id: chatOf(story, tale) });
      tellRed(player);
    },
  };
}

// The rewards of the chapters

function rewards(player: Player, question: themeactivity.C2s_tab_ui) {
  const { story, tale } = asked(player, question);
  const stateOf = (chapter: number) => (isWhole(tale, chapter) ? Reward.READY : Reward.WAITS);
  return { chap_reward_list: story.chapters.map((_, i) => (tale.taken.includes(i + 1) ? Reward.TAKEN : stateOf(i + 1))) };
}

function take(player: Player, question: themeactivity.C2s_heroplot_chap_reward) {
  const { act_type, story, tale } = asked(player, question), { chapter_id } = question;
  const chapter = story.chapters[chapter_id - 1] ?? refuse(9006);
  if (tale.taken.includes(chapter_id)) refuse(3009);
  if (!isReady(tale, chapter_id)) refuse(2106);
  tale.taken.push(chapter_id);
  showRewards(player, drawReward(chapter.reward));
  tellRed(player);
  return { act_type, chapter_id, ...goal(story, tale) };
}

const records = (player: Player, question: themeactivity.C2s_tab_ui) => ({ battle_record: asked(player, question).tale.records });

/** A story that he has not looked at yet is announced, once a day. */
function announce(player: Player) {
  const { plot } = player.state, today = gameDay(player.world), tabs = tabsOf(player.world), { end } = eventOf(player.world);
  const chosen = tabs.find((tab) => tab.act_type === PAIR[plot.choice ?? 0]) ?? tabs.find((tab) => stories[tab.act_type]);
  const { act_type, actsub_type } = chosen ?? {};
  if (!act_type || !actsub_type || plot.toldOn === today || plot.seen.includes(act_type)) return;
  if (!openFunctions(player).includes(Func.THEME)) return;
  plot.toldOn = today;
  player.push(1488, { act_type, actsub_type, act_endtime: end, plot_get_way_no: stories[act_type]!.way });
}

export const battles = fights({
  71: { asked: 1486, foe: plotFoe }, 109: { asked: 1917, foe: plotFoe }, 134: { asked: 2189, foe: plotFoe },
});

export default handlers({
  enters(player) {
    tellRed(player);
    announce(player);
  },

  /** He can turn to the other one as often as he likes. */
  1926(player, { themeact_no, select_type }) {
    const { tab_no } = tabsOf(player.world).find(({ act_type }) => act_type === PAIR[select_type]) ?? refuse(9006);
    const { story } = asked(player, { themeact_no, tab_no });
    player.state.plot.choice = select_type;
    return { themeact_no, select_type, plot_get_way_no: story.way };
  },

  1462: mainInfo,
  1921: mainInfo,
  1496: rewards,
  1918: rewards,
  2187: rewards,
  1485: take,
  1922: take,
  2191: take,
  1487: records,
  1920: records,
  2194: records,

  2442(player, question) {
    const { story: { chat = [] }, tale: { talk, chosen } } = asked(player, question);
    return { back_ground: 1, save_talk_id: talk, plot_chat: chat.map((one) => ({ ...one, choose: chosen[one.talk_id] ?? 0 })) };
  },

  /** One step after the other; only at his turns does the player choose. */
  2444(player, question) {
    const { story: { chat = [] }, tale } = asked(player, question), { save_talk_id, choose = 0 } = question, talk = chat[save_talk_id - 1];
    if (!talk || save_talk_id !== tale.talk + 1) refuse(9006);
    if (talk.is_boss ? choose : !talk.talk?.[choose - 1]) refuse(9006);
    tale.talk = save_talk_id;
    if (choose) tale.chosen[save_talk_id] = choose;
    return { save_talk_id, choose };
  },

  2443(player, question) {
    const { story, tale } = asked(player, question);
    if (!story.chat || tale.talk < story.chat.length) refuse(9006);
    tale.isOver = true;
    return { chat_id: 0 };
  },
});
