/*
 * Answers the client's requests about the relic tower: walking the board, ending events, fighting,
 * moving on automatically, and taking targets and the idle box. Each handler checks the request
 * against the running board, lets the board, fight or guardian functions change the state, and
 * returns the direct answer. Further news is mostly pushed through afterwards(), so that it
 * follows that answer. Where a request carries act_type, BOARD means the tower's own board and
 * other values go to the guardians.
 */
import { RelicTowerMapHelper } from '../../../src/pve/relic/RelicTowerMapHelper';
import { handOver } from '../../bag/rewards';
import { tables } from '../../data';
import { isMadeUp } from '../../people/people';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { numberOf } from '../../role/role';
import { handlers } from '../../rules';
import {
  boardOf, boardTold, boxTold, cellRow, emptyBox, endEvent, isGuard, limitsOf, running, takeTarget, targetsOf, tellBoard, tellBox, tellRed,
  walk,
} from './board';
import { bossTold, openCell, skipCell, tellEvent } from './fights';
import { guardTargets, openGuardian, takeGuardTarget } from './guard';

const BOARD = 1;
const BLESSING = 4;
const CARDS = [1, 2, 3, 4];
/** How long a battle takes that nobody watches. */
const FIGHT_MS = 300;

/** What the client must hear behind the answer. */
const afterwards = (player: Player, work: () => void, ms = 0) => player.world.clock.after(ms, () => player.world.change(work));

/** The player has the server fight for the hero's cell. */
function fightUnseen(player: Player, isMotion: boolean) {
  afterwards(player, () => {
    const { relic } = player.state, board = running(player);
    // Checked again because this runs 300 ms after the request: by then the board may have ended
    // or the cell may already be cleared.
    if (!board?.left.includes(board.cell)) return;
    const outcome = skipCell(player);
    // A lost battle stops the automatic walk. This comes before the push, so that is_motion
    // already tells the client not to go on.
    if (!outcome.result) relic.isMotion = false;
    player.push(1297, { ...outcome, ...(isMotion && { skip_type: 1, is_motion: relic.isMotion ? 1 : 0 }) });
  }, FIGHT_MS);
}

/** The hero's cell, if something waits there that is no battle. */
function atEvent(player: Player): number {
  const { cell, left } = boardOf(player);
  return left.includes(cell) && !cellRow(cell).FightType ? cell : refuse(3840);
}

export default handlers({
  enters(player) {
    tellBox(player);
    tellRed(player);
  },

  everyMinute(player) {
    if (!running(player)) return;
    tellBox(player);
    tellRed(player);
  },

  // The board

  1173(player) {
    const board = boardTold(player);
    afterwards(player, () => {
      tellBox(player);
      tellEvent(player);
    });
    // Cleared only after boardTold has built the answer, which is thus made while the flag still
    // has its old value.
    boardOf(player).isFirst = false;
    return board;
  },

  1182(player, { step_cnt }) {
    const board = boardOf(player), { cell, used, actions, left } = board;
    // Each of the cards 1 to 4 can be played once while it stands in used, and from the upper
    // limit of the board there is no step further.
    if (!CARDS.includes(step_cnt) || used.includes(step_cnt) || cell === limitsOf(board)[1]) refuse(3841);
    if (actions >= tables.JetThroneBase.InitCardCnt) refuse(3842);
    // Only an unbeaten guard holds the hero on his cell; any other event still left there can be
    // walked past.
    if (left.includes(cell) && isGuard(cell)) refuse(3843);
    walk(player, step_cnt);
    afterwards(player, () => {
      tellBoard(player);
      tellEvent(player);
    });
    return { step_cnt };
  },

  1189: ({ state }, { is_show }) => {
    state.relic.isShow = is_show === 1;
    return { is_show };
  },

  1295: (player, { is_skip }) => {
    if (is_skip && numberOf(player, 'Grade') < tables.JetThroneBase.SkipGrade) refuse(3844);
    player.state.relic.isSkip = is_skip === 1;
    return { is_skip };
  },

  // Events

  1188(player, { uid = 0, in_degree }) {
    const cell = atEvent(player);
    // The cell named by the client must be the one where the hero stands, so a late request cannot
    // end the event of another cell. A blessing also needs a made-up person as its giver.
    if (cell !== in_degree || (cellRow(cell).EleType === BLESSING && !isMadeUp(uid))) refuse(3840);
    const { rinfo, buffs } = endEvent(player);
    if (rinfo.length) player.push(24, { show_type: 1, rinfo });
    afterwards(player, () => tellBoard(player));
    // The sign of buffs carries the case: -2 is told as get_buff 2 without a box, while 2 is told
    // as get_buff 2 with get_box 1.
    return { rinfo, ...(buffs < 0 ? { get_buff: -buffs } : { get_box: 1, get_buff: buffs }) };
  },

  1212: bossTold,

  1180: (player, body) => (body.act_type === BOARD ? openCell(player) : openGuardian(player, body)),

  1296(player) {
    const { cell, left } = boardOf(player);
    // The counterpart of atEvent: here the cell must hold a battle. The handler returns nothing
    // itself, and the outcome follows as message 1297.
    if (!left.includes(cell) || !cellRow(cell).FightType) refuse(3840);
    fightUnseen(player, false);
  },

  // The hero goes on by himself

  1572: ({ state }) => ({ ele_type: state.relic.wishes }),

  1569({ state: { relic } }, { ele_type = [] }) {
    const sorted = (types: readonly number[]) => [...types].sort().join();
    // Only the order may change: [3, 1] can replace [1, 3], but a type added, missing or doubled
    // is refused.
    if (sorted(ele_type) !== sorted(relic.wishes)) refuse(3840);
    relic.wishes = [...ele_type];
    return { ele_type };
  },

  1571({ state: { relic } }, { is_motion }) {
    // Enough guards are needed only for switching the walk on; switching it off is always
    // accepted.
    if (is_motion && relic.guards < tables.JetThroneBase.AutoGuards) refuse(3845);
    relic.isMotion = is_motion;
    return { is_motion };
  },

  1570(player) {
    const { cell, left, isMotion, wishes } = boardOf(player), { EleType = 0, FightType } = cellRow(cell);
    // The walk handles a cell by itself only if its type is among the wishes or the types that are
    // always jumped.
    if (!isMotion || !left.includes(cell) || ![...wishes, ...RelicTowerMapHelper.JumpEleTypeAry].includes(EleType)) refuse(3840);
    // A battle answers with an empty body and reports later through 1297, whereas an event is
    // settled at once and returned in confirm_info.
    if (FightType) {
      fightUnseen(player, true);
      return {};
    }
    const { rinfo, buffs } = endEvent(player);
    tellBoard(player);
    return { confirm_info: { rinfo, get_buff: buffs } };
  },

  // Targets, and the idle box

  1197(player, { act_type }) {
    if (act_type !== BOARD) return guardTargets(player);
    return { reward_info: targetsOf(boardOf(player)) };
  },

  1204(player, { no, act_type }) {
    if (act_type !== BOARD) takeGuardTarget(player, no);
    else {
      const board = boardOf(player), { reward_state } = targetsOf(board).find((one) => one.no === no) ?? refuse(3008);
      if (reward_state !== 1) refuse(reward_state ? 3009 : 3008);
      takeTarget(player, board, no);
    }
    return { no, act_type };
  },

  1202: boxTold,

  1208(player) {
    if (!running(player)) refuse(3840);
    const rinfo = handOver(player, emptyBox(player));
    // An empty box is noticed by what handOver returns, so the request is refused when nothing
    // came out.
    if (!rinfo.length) refuse(3003);
    tellRed(player);
    return { rinfo };
  },
});
