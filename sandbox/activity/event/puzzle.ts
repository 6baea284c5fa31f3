/*
 * Runs a puzzle of three pictures with 25 cells each, which are opened one by one for coins. Daily
 * tasks bring the coins, each cell hides a reward, and full lines, whole pictures and the end of
 * the last picture bring more. A round goes in order: 2621 chooses its prize, 2622 opens cells,
 * 2619 takes lines and 2620 closes it and clears the board for the next. Whatever `waiting` finds
 * lights the red mark and is paid by `owed`.
 */
import { drawReward, showRewards } from '../../bag/rewards';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { gives, handlers } from '../../rules';
import { Activity } from '../Activity';
import { DAILY, newTasks, type PaidTasks } from '../dailyTasks';

interface Own extends PaidTasks {
  coins: number;
  /** The open cells, from 1 on, and the lines that were taken. */
  open: number[];
  /**
   * Line numbers of the current picture only; they are emptied together with the cells when the
   * next one begins.
   */
  lines: number[];
  /** What the player has chosen for each round; 0 before. */
  prizes: number[];
  /** The rounds whose prize was taken. */
  done: number;
  isFinished: boolean;
}

const COIN = 'newpuzzlecoin';
const PRICE = 1;
const SIDE = 5;
const [ROWS, COLUMNS, DIAGONALS] = [1, 2, 3];
const State = { TAKEN: 1, OPEN: 2, READY: 3 } as const;
/** The client opens the cell when the window with this reward closes. */
const UNDER_CELL = 25;

const pictures = ['garden_1002_1001', 'snow_1006_1010', 'harbour_1023_1012'];
const hidden = [13450, 13451, 13452, 13450, 13453, 13451, 13454];
const choices = [13470, 13471, 13472, 13473, 13474, 13475];
const FINAL = 13480;

const places = [0, 1, 2, 3, 4];
/**
 * Numbered row by row from 1: row 2 and column 3, both counted from 0, give 2 * 5 + 3 + 1 = 14.
 */
const cells = places.flatMap((row) => places.map((column) => row * SIDE + column + 1));
const line = (line_type: number, rewardNo: number, cellOf: (place: number) => number) =>
  ({ line_type, rewardNo, cells: places.map(cellOf) });
const lines = [
  ...places.map((row) => line(ROWS, row % 2 ? 13461 : 13460, (column) => row * SIDE + column + 1)),
  ...places.map((column) => line(COLUMNS, column % 2 ? 13463 : 13462, (row) => row * SIDE + column + 1)),
  line(DIAGONALS, 13464, (place) => place * SIDE + place + 1), line(DIAGONALS, 13465, (place) => (place + 1) * SIDE - place),
].map((one, i) => ({ lineNo: i + 1, ...one }));

/**
 * After the third round `done + 1` is 4; the minimum keeps the last picture on show.
 */
const roundOf = ({ done }: Own) => Math.min(done + 1, pictures.length);
/**
 * Fixed by cell and round, so the page and the claim agree. Cell 1 has index (3 + 1) % 7 = 4 in
 * round one, which is 13453, and index 5 in round two, which is 13451.
 */
const underCell = (own: Own, grid: number) => hidden[(grid * 3 + roundOf(own)) % hidden.length]!;
/**
 * Comparing lengths is enough, because 2622 refuses unknown cells and those that are open already.
 */
const isWhole = ({ open }: Own) => open.length === cells.length;

const linesOf = ({ open, lines: taken }: Own) =>
  lines.map(({ cells, ...line }) => {
    const isFull = cells.every((cell) => open.includes(cell));
    return { ...line, gtype: taken.includes(line.lineNo) ? State.TAKEN : isFull ? State.READY : State.OPEN };
  });
/**
 * With `done` at 1 and all cells open, round 1 is TAKEN, round 2 READY and round 3 OPEN.
 */
const stateOfRound = (own: Own, round: number) =>
  (round <= own.done ? State.TAKEN : round === own.done + 1 && isWhole(own) ? State.READY : State.OPEN);
/** Behind the last picture, whether its own prize is taken or not. */
const stateOfFinal = (own: Own) =>
  (own.isFinished ? State.TAKEN : stateOfRound(own, pictures.length) === State.OPEN ? State.OPEN : State.READY);

const readyLines = (own: Own) => linesOf(own).filter(({ gtype }) => gtype === State.READY);
/** The numbers of all rewards that wait to be taken. */
const waiting = (own: Own) => [
  ...readyLines(own).map(({ rewardNo }) => rewardNo), ...own.prizes.filter((_, i) => stateOfRound(own, i + 1) === State.READY),
  ...(stateOfFinal(own) === State.READY ? [FINAL] : []),
];

const begin = (own: Partial<Own> = {}): Own =>
  ({ coins: 0, open: [], lines: [], prizes: pictures.map(() => 0), done: 0, isFinished: false, day: 0, paid: 0, ...own });

export const puzzle = new Activity({
  kind: 205, places: { firework: 14 }, name: '新春拼图', help: 205, own: begin,
  /** The row in the middle lacks one cell. */
  accounts: { rich: () => begin({ coins: 20, open: [1, 7, 9, 11, 12, 14, 15, 19, 22] }) },
  reds: { 35205: (_, own) => (own.coins >= PRICE && !isWhole(own)) || waiting(own).length > 0 },
  // A prize that is not chosen yet is 0, and spreading 0 adds nothing, so its entry then has no
  // `rewardNo`.
  tell: (_, own) => ({
    pieces_num: own.coins, curRewardTabNo: roundOf(own), picture: pictures[roundOf(own) - 1]!, choices,
    ginfo: cells.map((grid) => ({ grid, is_open: Number(own.open.includes(grid)), need_pcard_cnt: PRICE, rewardNo: underCell(own, grid) })),
    linfo: linesOf(own),
    bigRewards: own.prizes.map((rewardNo, i) => ({ RewardTabNo: i + 1, gtype: stateOfRound(own, i + 1), ...(rewardNo && { rewardNo }) })),
    final_state: stateOfFinal(own), final_reward_no: FINAL,
  }),
  owed: (_, own) => waiting(own).flatMap(drawReward),
});

/** The client must know how it stands before it shows what that has brought. */
function bring(player: Player, rewards: readonly number[], show?: number) {
  puzzle.push(player, 2625);
  showRewards(player, rewards.flatMap(drawReward), show);
}

export const coins = gives({
  [COIN](player, _, count) {
    for (const tab of puzzle.tabs(player)) puzzle.ownOf(player, tab).coins += count;
    puzzle.push(player, 2625);
  },
});

export default handlers({
  2624: puzzle.answer,

  2622(player, { grid, ...question }) {
    const { own } = puzzle.asked(player, question);
    if (!cells.includes(grid) || own.open.includes(grid)) refuse(5350);
    // `done` is also the index of the current round. Asking for the prize before the first cell
    // makes sure that a whole picture has one to pay.
    if (!own.prizes[own.done]) refuse(5351);
    if (own.coins < PRICE) refuse(211);
    own.coins -= PRICE;
    own.open.push(grid);
    bring(player, [underCell(own, grid)], UNDER_CELL);
    return {};
  },

  2619(player, { line_no, ...question }) {
    const { own } = puzzle.asked(player, question), line = readyLines(own).find(({ lineNo }) => lineNo === line_no) ?? refuse(5200);
    own.lines.push(line_no);
    bring(player, [line.rewardNo]);
    return {};
  },

  /** The next picture begins; lines that were forgotten are paid too. */
  2620(player, { round_no, ...question }) {
    // Read before the board is cleared, since afterwards no line would be full.
    const { own } = puzzle.asked(player, question), forgotten = readyLines(own);
    if (stateOfRound(own, round_no) !== State.READY) refuse(5200);
    own.done = round_no;
    // The last picture keeps its cells open, so its forgotten lines must be marked as taken, or
    // they would stay READY and be paid again.
    if (own.done < pictures.length) Object.assign(own, { open: [], lines: [] });
    else own.lines.push(...forgotten.map(({ lineNo }) => lineNo));
    bring(player, [own.prizes[round_no - 1]!, ...forgotten.map(({ rewardNo }) => rewardNo)]);
    return {};
  },

  2621(player, { round_no, reward_no, ...question }) {
    const { own } = puzzle.asked(player, question);
    if (!choices.includes(reward_no) || !(round_no > own.done && round_no <= pictures.length)) refuse(5302);
    // The choice can still be changed until the prize of that round is taken.
    own.prizes[round_no - 1] = reward_no;
    return { round_no, reward_no };
  },

  2623(player, question) {
    const { own } = puzzle.asked(player, question);
    if (stateOfFinal(own) !== State.READY) refuse(5200);
    own.isFinished = true;
    bring(player, [FINAL]);
    return {};
  },

  /** Each daily task brings a coin. */
  claimed(player, type) {
    const [tab] = puzzle.tabs(player);
    if (type !== DAILY || !tab) return;
    const count = newTasks(player, puzzle.ownOf(player, tab));
    // The coins go out as a reward with the tag `COIN`, for which `coins` above adds them to the
    // record.
    if (count) showRewards(player, [{ tagtype: COIN, count }], 0);
  },
});
