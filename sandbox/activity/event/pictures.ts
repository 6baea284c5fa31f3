/*
 * Shows three pictures that open on later and later days, each with nine fields uncovered by deeds
 * and three steps for the number of uncovered fields. States are not stored: `fieldsOf` and
 * `stepsOf` work them out from the deed counts and from what was claimed. The page, the red marks,
 * the claims and `owed` all use these two. Claims first pass through `pictureOf`, which refuses
 * pictures that do not exist or are still closed.
 */
import { drawReward, handOver, showRewards } from '../../bag/rewards';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { handlers } from '../../rules';
import type { Deed } from '../../welfare/tasks';
import { Activity } from '../Activity';
import { doneSince, eventOfTab, type TabRow } from '../theme';

/** By picture: the fields that are uncovered, and the steps that are taken. */
interface Own {
  /**
   * Holds task numbers, counted from 1. The length of a list is the progress by which the steps of
   * that picture are judged.
   */
  fields: number[][];
  /**
   * Holds the `pro_value` of each taken step, that is 3, 6 or 9.
   */
  steps: number[][];
}

const State = { OPEN: 0, READY: 1, TAKEN: 2 } as const;

/** What the fields of the first picture want. */
const deeds: readonly { words: string; deed: Deed; need: number; jump?: number }[] = [
  { words: '赢得{0}场战斗', deed: 'win', need: 5, jump: 1501 }, { words: '英雄升级{0}次', deed: 'train', need: 5, jump: 1503 },
  { words: '快速挂机{0}次', deed: 'hook', need: 1, jump: 1502 }, { words: '完成{0}次悬赏', deed: 'bounty', need: 3, jump: 1009 },
  { words: '登录{0}天', deed: 'login', need: 1 }, { words: '招募{0}次英雄', deed: 'draw', need: 2, jump: 1105 },
  { words: '在商店购买{0}次', deed: 'shop', need: 1, jump: 1491 }, { words: '收取{0}次挂机收益', deed: 'gather', need: 3, jump: 1501 },
  { words: '消耗{0}钻石', deed: 'diamonds', need: 100, jump: 1502 },
];
/** When each picture is hung up, how much more it wants, and what its steps bring. */
const pictures = [
  { day: 1, times: 1, steps: [[3, 13363], [6, 13364], [9, 13365]] },
  { day: 4, times: 3, steps: [[3, 13363], [6, 13366], [9, 13365]] },
  { day: 7, times: 5, steps: [[3, 13363], [6, 13364], [9, 13367]] },
] as const;
const FIELD_REWARDS = [13360, 13361, 13362];
/**
 * The three rewards repeat along the fields: 1, 4 and 7 bring 13360, and field 9 has index 8 % 3 =
 * 2 and brings 13362.
 */
const rewardOf = (field: number) => drawReward(FIELD_REWARDS[(field - 1) % FIELD_REWARDS.length]!);

const isOpen = (player: Player, tab: TabRow, no: number) => eventOfTab(player, tab).day >= pictures[no - 1]!.day;

/**
 * One deed count serves all pictures, and only the need grows: wins want 5, 15 and 25, so 15 wins
 * make that field ready in the first two pictures. Progress stops at the need, and a claimed field
 * stays TAKEN whatever the count says.
 */
function fieldsOf({ fields }: Own, no: number, done: (deed: Deed) => number) {
  const { times } = pictures[no - 1]!, taken = fields[no - 1]!;
  return deeds.map(({ words, deed, need: once, ...more }, i) => {
    const taskId = i + 1, need = once * times, progress = Math.min(need, done(deed));
    const get_type = taken.includes(taskId) ? State.TAKEN : progress >= need ? State.READY : State.OPEN;
    return { taskId, title: words.replace('{0}', `${need}`), progress, need, get_type, rinfo: rewardOf(taskId), ...more };
  });
}

/**
 * Only claimed fields count. Three fields that are READY but not claimed leave the first step
 * OPEN.
 */
const stepsOf = ({ fields, steps }: Own, no: number) => pictures[no - 1]!.steps.map(([pro_value, reward_no]) => {
  const isTaken = steps[no - 1]!.includes(pro_value), isReached = fields[no - 1]!.length >= pro_value;
  return { pro_value, reward_no, get_type: isTaken ? State.TAKEN : isReached ? State.READY : State.OPEN };
});
const isReady = ({ get_type }: { get_type: number }) => get_type === State.READY;

/**
 * Binds player and tab, so that `fieldsOf` is fed a counter of the same shape as the one `owed`
 * receives.
 */
const doneBy = (player: Player, tab: TabRow) => (deed: Deed) => doneSince(player, tab, deed);

/**
 * A closed picture gets no red mark, even when its deeds are already done.
 */
const listed = (player: Player, own: Own, tab: TabRow) => pictures.map(({ day }, i) => {
  const picture_no = i + 1, is_open = isOpen(player, tab, picture_no);
  const is_red = is_open && (fieldsOf(own, picture_no, doneBy(player, tab)).some(isReady) || stepsOf(own, picture_no).some(isReady));
  return { picture_no, open_day: day, is_open, value: own.fields[i]!.length, max_value: deeds.length, is_red };
});

/** Covered pictures, of which each deed uncovers a field. */
export const yearPictures = new Activity({
  kind: 149, places: { firework: 6 },
  name: '新春画卷', help: 4790, own: (): Own => ({ fields: pictures.map(() => []), steps: pictures.map(() => []) }),
  reds: { 35149: (player, own, tab) => listed(player, own, tab).some(({ is_red }) => is_red) },
  tell: (player, own, tab) => ({ pinfo: listed(player, own, tab) }),
  // Goes through all pictures, open or not. Steps are judged by the fields claimed so far, so the
  // ready fields paid here do not raise them.
  owed: (_, own, done) => pictures.flatMap((_, i) => {
    const fields = fieldsOf(own, i + 1, done).filter(isReady), steps = stepsOf(own, i + 1).filter(isReady);
    return [...fields.flatMap(({ rinfo }) => rinfo), ...steps.flatMap(({ reward_no }) => drawReward(reward_no))];
  }),
});

function pictureOf(player: Player, { picture_no, ...question }: { themeact_no: number; tab_no: number; picture_no: number }) {
  const { tab, own } = yearPictures.asked(player, question);
  // The test for the row must come first, since `isOpen` reads its day without checking that the
  // row exists.
  if (!pictures[picture_no - 1] || !isOpen(player, tab, picture_no)) refuse(5200);
  return { tab, own, fields: fieldsOf(own, picture_no, doneBy(player, tab)) };
}

function told(player: Player, question: Parameters<typeof pictureOf>[1]) {
  const { own, fields } = pictureOf(player, question), { picture_no } = question;
  return { picture_no, pro_value: own.fields[picture_no - 1]!.length, tinfo: fields, sinfo: stepsOf(own, picture_no) };
}

export default handlers({
  1659: yearPictures.answer,
  1644: told,

  /** The client shows what it brings; the uncovered field comes first. */
  1643(player, { taskId, ...question }) {
    const { own, fields } = pictureOf(player, question), field = fields.find((one) => one.taskId === taskId), { picture_no } = question;
    if (!field || !isReady(field)) return refuse(5200);
    own.fields[picture_no - 1]!.push(taskId);
    const rinfo = handOver(player, field.rinfo);
    // `told` works out the fields again. The `fields` from above were made before the push and
    // still show this one as READY.
    player.push(1646, told(player, question));
    yearPictures.push(player, 1650);
    return { picture_no, taskId, rinfo };
  },

  1645(player, { pro_value, ...question }) {
    const { own } = pictureOf(player, question), { picture_no } = question;
    const step = stepsOf(own, picture_no).find((one) => one.pro_value === pro_value);
    if (!step || !isReady(step)) return refuse(5200);
    own.steps[picture_no - 1]!.push(pro_value);
    showRewards(player, drawReward(step.reward_no));
    yearPictures.push(player, 1650);
    return told(player, question);
  },

  // Deeds that no field wants cause no push, and `void` keeps the result from being returned.
  does: (player, deed) => void (deeds.some((one) => one.deed === deed) && yearPictures.push(player, 1650)),
});
