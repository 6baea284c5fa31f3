/*
 * Finds helpers for an expedition and lets the player help others in theirs. A uid moves through
 * the expedition's `Own` record from `asked` to `waiting` to `helpers`, and its index in `helpers`
 * decides which bonus it brings. Somebody made up moves to `waiting` through `renew` once the time
 * to think is over, a real player by answering with 4715, and a hired one goes there at once. Each
 * handler gets its record through `asked`, which renews it first, so the lists are those of the
 * current day. Asking or helping a real player also changes that player's record.
 */
import type { sent } from '../../../build/types/messages';
import { drawReward, showRewards } from '../../bag/rewards';
import { alike } from '../../battle/foes';
import { isMadeUp, personOf, some } from '../../people/people';
import { toldOf, toldOfOwn } from '../../people/ranks';
import type { Player } from '../../Player';
import { gameDay } from '../../pve/days';
import { refuse } from '../../Refusal';
import { numberOf, pay } from '../../role/role';
import { handlers } from '../../rules';
import { callsForHelp } from '../../social/chat';
import type { TabRow } from '../theme';
import { asked, bonusAt, bonuses, bonusesOf, expedition, HELPS, isFree, type Own, renew, TYPE } from './expedition';

/** Helpers who can be hired each day, and the diamonds that one costs. */
const HIRES = 3;
const HIRE = 20;
const Ask = { FREE: 0, ASKED: 1, AGREED: 2 } as const;
const Refusal = { NO_HELPS: 5333, NOT_NOW: 5334, FULL: 5380, HELPED: 5381 } as const;
const HELPED_REWARD = 13301;
const PLACED_REWARD = 13302;

function assistant({ world }: Player, uid: number, assist_status: number): sent.godadventure.Assistant {
  // Made-up people are built from their uid, real ones from their role in the world; a uid with
  // neither is refused.
  const { headframe: frame, ...told } = isMadeUp(uid) ? toldOf(personOf(uid)) : toldOfOwn(world.role(uid) ?? refuse(104));
  return { ...told, frame, assist_status };
}

/** Friends come first, then those who are about as strong. */
function known(player: Player): number[] {
  // Friends who are neither made up nor found in this world are dropped, as `assistant` would
  // refuse the whole list because of them.
  const friends = player.state.friends.list.filter((uid) => isMadeUp(uid) || player.world.role(uid));
  return [...new Set([...friends, ...alike(player, TYPE).map(({ uid }) => uid)])].slice(0, 10);
}

/** Nobody pays for more than there are places. */
const hiresOf = ({ hired, waiting, helpers }: Own) =>
  Math.max(0, Math.min(HIRES - hired, bonuses.length - helpers.length - waiting.length));

function helpUI(player: Player, own: Own): sent.godadventure.S2c_god_adventure_help_ui {
  // `renew` removes a made-up uid from `asked` when it starts to wait, and 4715 does the same for
  // a real one, so the first test does not hide an agreement.
  const statusOf = (uid: number) => (own.asked[uid] ? Ask.ASKED : [...own.waiting, ...own.helpers].includes(uid) ? Ask.AGREED : Ask.FREE);
  return { left_npc_times: hiresOf(own), amount: HIRE, rinfo: known(player).map((uid) => assistant(player, uid, statusOf(uid))) };
}

const battleUI = (player: Player, own: Own): sent.godadventure.S2c_god_adventure_assist_battle_ui => ({
  binfo: bonusesOf(own),
  pinfo: bonuses.map((_, i) => {
    // Places fill from the front, so a place beyond the last helper has no uid and is shown with
    // status 0.
    const uid = own.helpers[i];
    return { bonus: bonusAt(i, uid ? 1 : 0), ...(uid && { who: assistant(player, uid, Ask.AGREED) }) };
  }),
  rinfo: own.waiting.map((uid) => assistant(player, uid, Ask.AGREED)),
});

/** Each day others ask him, made-up ones too. */
const applicants = (player: Player, { asking, helped }: Own) =>
  [...new Set([...asking, ...helped, ...alike(player, gameDay(player.world)).slice(0, HELPS + 1).map(({ uid }) => uid)])];

/** The same of another player; nothing where there is none. */
function ownOfOther(player: Player, tab: TabRow, uid: number) {
  const other = player.world.role(uid);
  // The other record must be renewed before anything is written to it. If it still belonged to an
  // earlier day, its next renewal would empty `asking` and `waiting` again.
  return other && { other, theirs: renew(other, expedition.ownOf(other, tab)) };
}

function assistUI(player: Player, own: Own): sent.godadventure.S2c_god_adventure_assist_ui {
  const { helped, hasSeen } = own, more = { left_assist: HELPS - helped.length, is_new: hasSeen ? 0 : 1 };
  const statusOf = (uid: number) => (helped.includes(uid) ? Ask.AGREED : Ask.FREE);
  const rinfo = applicants(player, own).map((uid) => ({ ...assistant(player, uid, statusOf(uid)), ...more }));
  return { assists_times: helped.length, assists_max_times: HELPS, rinfo };
}

/** Who reads the call may come. */
callsForHelp.link = (player) => {
  const [tab] = expedition.tabs(player);
  if (!tab) return '';
  // Each call marks the first known person not asked yet, so repeated calls work down the list
  // until nobody is left.
  const own = renew(player, expedition.ownOf(player, tab)), uid = known(player).find((one) => !isAsked(own, one));
  if (uid) own.asked[uid] = player.world.now;
  return `|C=0x55e52d&T=[前往助阵]&H=godadventure:${numberOf(player, 'Uid')}|`;
};

/**
 * Covers all three stages, so nobody is asked twice on one day, even after having agreed.
 */
const isAsked = ({ asked: open, waiting, helpers }: Own, uid: number) => uid in open || [...waiting, ...helpers].includes(uid);

export default handlers({
  1768: (player, question) => battleUI(player, asked(player, question).own),

  1764(player, { uid, ...question }) {
    const { own } = asked(player, question);
    if (!isFree(own)) refuse(Refusal.FULL);
    if (!own.waiting.includes(uid)) refuse(Refusal.NOT_NOW);
    own.waiting = own.waiting.filter((one) => one !== uid);
    // The position is the bonus: the first helper brings `bonuses[0]`, the second `bonuses[1]`.
    // Reordering this list would change the buffs of the next battle.
    own.helpers.push(uid);
    showRewards(player, drawReward(PLACED_REWARD), 0);
    expedition.light(player);
    return battleUI(player, own);
  },

  1760: (player, question) => helpUI(player, asked(player, question).own),

  1763(player, { uid, ...question }) {
    const { tab, own } = asked(player, question), me = numberOf(player, 'Uid');
    // A uid asks that person; 0 or none hires a helper for diamonds instead.
    if (uid) {
      if (!known(player).includes(uid) || isAsked(own, uid)) refuse(Refusal.NOT_NOW);
      own.asked[uid] = player.world.now;
      const { other, theirs } = ownOfOther(player, tab, uid) ?? {};
      // Taking `me` out before adding it keeps the list free of duplicates and puts the latest
      // request last. `hasSeen` goes back to false so that the other player is told of it.
      if (theirs) Object.assign(theirs, { asking: [...theirs.asking.filter((one) => one !== me), me], hasSeen: false });
      if (other) expedition.light(other);
    } else {
      // Those waiting count as well as those placed: with one of each and nobody hired yet, the
      // smaller of 3 and 1 leaves one hire.
      if (!hiresOf(own)) refuse(Refusal.FULL);
      // `hiresOf` above zero means `hired` is below `HIRES`, so this index stays inside a list of
      // that length.
      const hired = some(HIRES, HIRES)[own.hired]!.uid;
      pay(player, 'RealYuanBao', HIRE);
      own.hired++;
      own.waiting.push(hired);
      expedition.light(player);
    }
    return helpUI(player, own);
  },

  1761: (player, question) => assistUI(player, asked(player, question).own),

  1779(player, question) {
    const { own } = asked(player, question);
    own.hasSeen = true;
    expedition.light(player);
    return assistUI(player, own);
  },

  4715(player, { uid, ...question }) {
    const { tab, own } = asked(player, question), me = numberOf(player, 'Uid'), { other, theirs } = ownOfOther(player, tab, uid) ?? {};
    if (own.helped.includes(uid)) refuse(Refusal.HELPED);
    if (own.helped.length >= HELPS) refuse(Refusal.NO_HELPS);
    // The target must be another real player or somebody made up. For the latter `theirs` is
    // undefined, and only the player's own record changes.
    if (uid === me || !(theirs || isMadeUp(uid))) refuse(Refusal.NOT_NOW);
    own.helped.push(uid);
    own.asking = own.asking.filter((one) => one !== uid);
    // Whoever already waits or stands there is not added again, but the help still counts and is
    // rewarded.
    if (theirs && ![...theirs.waiting, ...theirs.helpers].includes(me)) {
      delete theirs.asked[me];
      theirs.waiting.push(me);
      expedition.light(other!);
    }
    showRewards(player, drawReward(HELPED_REWARD), 0);
    return assistUI(player, own);
  },
});
