/*
 * Lays 25 covered cells over a picture, with twelve line rewards around them and the state of the
 * rounds below. `refresh` hands the model's data to cells and rewards, which decide for themselves
 * whether to draw or to wait for their show. The show then passes by events: a cell uncovers and
 * wakes the rewards, a waiting reward sends 'SPRING_PUZZLE_LINE_EFF', and `sweep` answers with
 * light over its line.
 */
import type { Parts } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { playOnce } from '../../framework/anim/playOnce';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { PathUtil } from '../../framework/util/PathUtil';
import { Vopen } from '../../framework/view/ViewMgr';
import { full, onInk, onPicture } from '../../ui/kit/look';
import { BoxState } from '../../ui/reward/CmnRewBox';
import type { PuzzleLine } from '../theme/links/ThemePuzzleData';
import { ThemeActBase } from '../theme/ThemeActBase';
import { ThemeActHelper } from '../theme/ThemeActHelper';
import { COIN } from './SpringPuzzleItem';

const SIDE = 5;
/**
 * Has to agree with the width and height in the skin of `SpringPuzzleItem`, as the rewards and the
 * light are placed by it.
 */
const CELL = 102;
const GAP = 2;
const PITCH = CELL + GAP;
/**
 * Five cells and the four gaps between them: 5 * 104 - 2 = 518.
 */
const GRID = SIDE * PITCH - GAP;
/** Where the rewards of lines stand: beside their rows, below their columns, and at the ends of the diagonals. */
const [BEHIND, AWAY] = [7, 106];

/**
 * Column and row count from 0, so 5 is just outside the grid: (5, 0) gives x 527, y 106, beside
 * the first row, and (0, 5) gives x 7, y 626, below the first column. Row -1 gives y 2, above the
 * grid.
 */
const rewardAt = (column: number, row: number) => ({ is: 'SpringPuzzleRewardItem', x: column * PITCH + BEHIND, y: row * PITCH + AWAY } as const);

const skin = {
  self: { is: 'Self', ...full },
  imgBg: { is: 'Picture', left: 0, right: 0, top: 0, height: 1560, source: 'ui2/bg/puzzle_market.jpg' },
  grpTime: {
    is: 'Ink', left: 14, top: 12, width: 326, height: 52, parts: {
      labTime: { is: 'Label', ...onInk.body, size: 22, left: 18, midY: 0 },
      labCountDown: { is: 'Label', ...onInk.strong, size: 22, left: 176, midY: 0 },
    },
  },
  held: { is: 'MoneySlot', right: 20, top: 14 },
  grpBoard: {
    is: 'Group', midX: 0, midY: -42, width: GRID + PITCH, height: GRID + PITCH * 2, parts: {
      labTip: { is: 'Label', ...onPicture.strong, x: 0, y: 60, width: GRID, alignX: 'middle' },
      imgFrame: { is: 'Picture', x: -8, y: AWAY - 10, width: GRID + 16, height: GRID + 16, source: 'kit/paper-small' },
      picture: { is: 'Picture', x: 0, y: AWAY - 2, width: GRID, height: GRID },
      grpGrid: {
        is: 'Group', x: 0, y: AWAY - 2, width: GRID, height: GRID, parts: {
          list: { is: 'List', rowClass: 'SpringPuzzleItem', grid: { columns: SIDE, gap: GAP, gapY: GAP } },
          grpSweep: { is: 'Group', ...full, touchable: false, childrenTouchable: false },
        },
      },
      reward1: rewardAt(5, 0), reward2: rewardAt(5, 1), reward3: rewardAt(5, 2), reward4: rewardAt(5, 3), reward5: rewardAt(5, 4),
      reward6: rewardAt(0, 5), reward7: rewardAt(1, 5), reward8: rewardAt(2, 5), reward9: rewardAt(3, 5), reward10: rewardAt(4, 5),
      reward11: rewardAt(5, 5), reward12: rewardAt(5, -1),
    },
  },
  panel: {
    is: 'Ink', left: 14, right: 14, bottom: 12, height: 120, parts: {
      imgChest: { is: 'Picture', left: 26, midY: -2, width: 96, height: 96, source: 'kit/chest' },
      grpChest: { is: 'Group', left: 74, midY: -2, touchable: false, childrenTouchable: false },
      labRounds: { is: 'Label', ...onInk.heading, left: 144, midY: 0, text: '拼图轮次' },
      labRound: { is: 'Label', ...onInk.title, left: 276, midY: 0 },
      btnRound: { is: 'GoldButton', right: 22, midY: 0, width: 210, label: '轮次大奖' },
    },
  },
} satisfies Parts;

/** A picture under 25 cells: full lines bring something, and the whole picture what the player has chosen. */
export class SpringPuzzleView extends ThemeActBase<typeof skin> {
  static override skin: object = skin;
  private chest: BaseUIEntity | null = null;

  override onAdded(): void {
    super.onAdded();
    const { ui, _model } = this;
    ui.labTime.text = Lang.ActiveRemainTime;
    ui.labTip.text = Lang.SPRING_PUZZLE_TIPS;
    ui.held.icon = PathUtil.getVirtualPath(COIN);
    this.addTouchEvent(ui.held, () => Vopen('ItemGetWayView', COIN));
    for (const part of [ui.btnRound, ui.imgChest]) this.addTouchEvent(part, () => Vopen('SpringPuzzleRoundRewardView'));
    _model.onEv('SPRING_PUZZLE_LINE_EFF', this.sweep, this);
    // What was known before may be old: a cell that has opened since would wait for its show.
    this.observe(_model.springPuzzleUi, this.refresh);
    // Comes last, when the listeners are in place, so that nothing it brings about is missed.
    this.sentViewUiMsg();
  }

  /**
   * The chest's animation loops without end, so it has to be released when the page goes.
   */
  override onRemoved(): void {
    super.onRemoved();
    this.showChest(false);
  }

  private refresh() {
    const { ui, _model } = this, { _ginfo, _linfo, _bigRewards, _curRewardTabNo, _pieces_num, _picture } = _model;
    this.updateTime();
    // ui2/puzzle/{garden_1002_1001,snow_1006_1010,harbour_1023_1012}.jpg
    ui.picture.source = `ui2/puzzle/${ThemeActHelper.pictureName(_picture)}.jpg`;
    // Cells are filled before the rewards of lines, from the same state of the model, so a cell
    // and the line it completes begin to wait in the same pass.
    ui.list.rows.replaceAll(_ginfo);
    // The order of `_linfo` decides the place: index 0 goes to `reward1`, index 11 to `reward12`.
    // The skin has twelve, and a longer list would find no part.
    _linfo.forEach((line, i) => this.part<typeof ui.reward1>(`reward${i + 1}`)!.data = line);
    ui.held.amount = CommonUtils.transNum(_pieces_num);
    ui.labRound.text = `${_curRewardTabNo}/${_bigRewards.length}`;
    // One finished round whose prize is still there is enough, even if it isn't the present one.
    this.showChest(_bigRewards.some(({ gtype }) => gtype === BoxState.READY));
  }

  /** It moves while something waits in it. */
  private showChest(isReady: boolean) {
    const { btnRound, imgChest, grpChest } = this.ui;
    btnRound.red = isReady;
    // The still chest fades out fully while the moving one stands in its place.
    imgChest.alpha = isReady ? 0 : 1;
    if (isReady) this.chest ??= createDB({ dbName: 'chunjiepintu_baoxiang', loopTime: 0 }, 0, 0, grpChest);
    else {
      this.chest?.release();
      this.chest = null;
    }
  }

  /** Light runs over a line that is full now. */
  private sweep({ lineNo: no, line_type }: PuzzleLine) {
    // `first` is the number of the middle line of its kind, 3 for rows and 8 for columns, and
    // `middle` is 259. Row 1 gives y = 259 - 2 * 104 = 51, the centre of the first row; column 7
    // gives x = 259 - 104 = 155, the centre of the second.
    const middle = GRID / 2, from = (first: number) => middle + (no - first) * PITCH;
    const [x, y] = no <= SIDE ? [middle, from(3)] : no <= 2 * SIDE ? [from(8), middle] : [middle + 8, middle];
    const light = playOnce(this.ui.grpSweep, { dbName: 'chunjiepintu_shuaxin', aniName: `effect${line_type}`, x, y });
    if (no === 12) light.scaleY = -1;
  }
}
