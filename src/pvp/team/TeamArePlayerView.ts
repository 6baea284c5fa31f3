/*
 * Shows the team as a column of rows that can be dragged, and sends the resulting order by button
 * or when the countdown ends. The array rows holds the order and is the source for everything
 * else: drag rearranges it, settleRows moves the rows to match it, and confirm reads the uids from
 * it. While a row is held, its position follows the finger and settleRows leaves it alone.
 */
import { clamp, type Parts, type Touch, Tween } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { TimeDownController } from '../../framework/util/TimeDownController';
import { utilHooks } from '../../framework/util/utilHooks';
import { BaseWin } from '../../framework/view/BaseWin';
import { onPaper } from '../../ui/kit/look';
import { TeamArenaCtrl } from './TeamArenaCtrl';
import { TeamArenaModel } from './TeamArenaModel';
import { TeamArePlayerRow } from './TeamArePlayerRow';

/**
 * From the top of one row to the top of the next: a row is 114 high, which leaves a gap of 12.
 * Positions and places are converted into each other with it.
 */
const STEP = 126;
const GLIDE = 160;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 664, title: '出战顺序', parts: {
      labHint: { is: 'Label', ...onPaper.note, midX: 0, top: 82, text: '按住队员上下拖动，排在前面的先出战' },
      grpRows: { is: 'Group', left: 30, right: 30, top: 128, height: 3 * STEP },
      labTime: { is: 'Label', ...onPaper.strong, left: 40, bottom: 52 },
      btnOk: { is: 'GoldButton', right: 30, bottom: 28, width: 250 },
    },
  },
} satisfies Parts;

/** Lets the player drag his team into the order in which it fights, until the match begins. */
export class TeamArePlayerView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  /** In the order in which they fight. */
  private rows: TeamArePlayerRow[] = [];
  /**
   * Null while nothing is being dragged.
   */
  private held: TeamArePlayerRow | null = null;
  /** Where the finger holds it. */
  private grip = 0;

  override initUI(): void {
    super.initUI();
    const { btnOk } = this.ui;
    btnOk.label = Lang.CONFIRM;
    this.addTouchEvent(btnOk, () => this.confirm());
  }

  /** With the seconds that are left. */
  override open(seconds: number): void {
    super.open();
    const { labTime } = this.ui;
    const tick = (_: unknown, ms: number) => (labTime.text = StringUtils.format(Lang.TE_AR_TI_DO, Math.ceil(ms / 1000)));
    // The window may be opened again; rows of the earlier opening would remain under the new ones.
    for (const row of this.rows) row.removeSelf();
    this.rows = (TeamArenaModel.ins().match?.left ?? []).map((player) => this.addRow(player));
    this.settleRows(false);
    TimeDownController.until(labTime, utilHooks.serverTime() + seconds, tick, () => this.confirm());
  }

  private addRow(player: TeamArePlayerRow['data']): TeamArePlayerRow {
    const row = this.ui.grpRows.add(new TeamArePlayerRow());
    row.data = player;
    this.addEUIEvent(row, 'down', (touch: Touch) => this.grab(row, touch));
    this.addEUIEvent(row, 'move', (touch: Touch) => this.drag(row, touch));
    // Each way a touch can end has to drop the row, or it would stay held and hang between two
    // places.
    for (const end of ['up', 'upOutside', 'lost'] as const) this.addEUIEvent(row, end, () => this.drop());
    return row;
  }

  private grab(row: TeamArePlayerRow, { stageY }: Touch) {
    // A glide still running would pull the row away from the finger.
    Tween.stop(row);
    this.held = row;
    // Keeps the row from jumping to the finger: touched at 500 with the row at 126, the grip is
    // 374, so a finger at 570 puts the row at 196.
    this.grip = stageY - row.y;
    // Added once more so that it is drawn above the rows it passes.
    this.ui.grpRows.add(row);
  }

  private drag(row: TeamArePlayerRow, { stageY }: Touch) {
    if (row !== this.held) return;
    const { rows } = this, last = rows.length - 1;
    // Keeps the row between the first and the last place; a team of one cannot move at all.
    row.y = clamp(stageY - this.grip, 0, last * STEP);
    // The nearest place wins: 186 / 126 is about 1.48 and gives place 1, 196 / 126 is about 1.56
    // and gives place 2. These places count from 0.
    const place = Math.round(row.y / STEP), before = rows.indexOf(row);
    if (place === before) return;
    // Taken out first and then put in, so the others close up: A, B, C with A moved to place 1
    // becomes B, A, C.
    rows.splice(before, 1);
    rows.splice(place, 0, row);
    this.settleRows();
  }

  private drop() {
    // Cleared before settling, since settleRows would otherwise skip this row and leave it where
    // the finger let go.
    this.held = null;
    this.settleRows();
  }

  /** Whoever is not held goes to his place. */
  private settleRows(glides = true) {
    this.rows.forEach((row, i) => {
      // Set before the check for the held row, so its number changes during the drag too.
      row.place = i + 1;
      if (row === this.held) return;
      Tween.stop(row);
      if (glides) Tween.of(row).to({ y: i * STEP }, GLIDE, 'sineOut');
      else row.y = i * STEP;
    });
  }

  private confirm() {
    TeamArenaCtrl.ins().sendFit(this.rows.map(({ data }) => data.uid));
    this.closeSelf();
  }
}
