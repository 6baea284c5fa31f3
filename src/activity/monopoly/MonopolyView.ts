/*
 * Runs the board: it shows the cells and counts, sends a throw, and plays the answer. A throw
 * starts from a button, the list of numbers or a tapped cell, and they all meet in throwDie. The
 * controller hands the answer to the model, whose postThrow brings play into action; play rolls
 * the die, walks the figure, then refreshes the board and tells what was won. The model's thrown
 * lasts until showWon takes it, so a throw cut short by leaving is still told on return.
 */
import { type Point, random, Tween } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { PathUtil } from '../../framework/util/PathUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { utilHooks } from '../../framework/util/utilHooks';
import { Vopen } from '../../framework/view/ViewMgr';
import { PropItemInfo } from '../../records/PropItemInfo';
import { RewardHelp } from '../../records/RewardHelp';
import { Drawing } from '../../ui/draw/Drawing';
import { Toast } from '../../ui/toast/Toast';
import { ThemeActBase } from '../theme/ThemeActBase';
import { MonopolyCtrl } from './MonopolyCtrl';
import { type GridRow, MonopolyGridView } from './MonopolyGridView';
import { type Board, MonopolyModel } from './MonopolyModel';
import { MonopolySkin } from './MonopolySkin';
import { MonopolyWalker } from './MonopolyWalker';

type Cell = NonNullable<Board['grids']>[number];

/** So many cells lie on each side of the round, its corners counted. */
const SIDE = 6;
const AWAY = 109;
const DIE = 1.3;
/**
 * Fills the list of numbers, and its length is also the farthest that a tapped cell may lie.
 */
const SIDES = [1, 2, 3, 4, 5, 6].map((Num) => ({ Num }));
const State = { START: 1, COINS: 2, THING: 3, LUCK: 4 } as const;
/**
 * A thing has no entry, since rowOf takes the icon of the item itself.
 */
const pictures: Readonly<Record<number, string>> = { [State.START]: 'start', [State.COINS]: 'coin', [State.LUCK]: 'luck' };
const words: Readonly<Record<number, 'MONOPOLY_START_TIP' | 'MONOPOLY_COIN_TIP' | 'MONOPOLY_LUCK_TIP'>> = {
  [State.START]: 'MONOPOLY_START_TIP', [State.COINS]: 'MONOPOLY_COIN_TIP', [State.LUCK]: 'MONOPOLY_LUCK_TIP',
};

/** A round of islands: the die says how far one goes, and what lies there is one's own. */
export class MonopolyView extends ThemeActBase<typeof MonopolySkin> {
  static override skin: object = MonopolySkin;
  private readonly model = MonopolyModel.ins();
  private readonly cells: MonopolyGridView[] = [];
  private readonly walker = new MonopolyWalker();
  private draw!: Drawing;

  override onAdded(): void {
    super.onAdded();
    const { model, ui: { btnThrow, btnMagic, banner, grpFigure, list } } = this;
    // The model finds its board by this type, so it has to be set before anything here reads the
    // board.
    model.type = this.type;
    banner.setParam(this.themeId, this.tab_no);
    grpFigure.add(this.walker);
    list.rows.replaceAll(SIDES);
    this.draw = new Drawing(this, { question: 4751, buttons: [btnThrow, btnMagic] });
    this.addTouchEvent(btnThrow, () => this.throwDie(0));
    this.addTouchEvent(btnMagic, this.choose);
    this.addTouchList<{ Num: number }>(list, ({ item }) => this.throwDie(item.Num));
    model.onEv('GRID_CLICK', this.tapCell, this);
    this.observe(model.postThrow, this.play);
    this.refreshOn(this.refresh, ...model.on('MONOPOLY_BOARD'));
    this.sentViewUiMsg();
    // He has left during the last throw.
    this.showWon();
  }

  override onRemoved(): void {
    super.onRemoved();
    // A roll that is cut off would otherwise go on and leave the die tilted or swollen.
    Tween.stop(this.ui.imgDie);
    Object.assign(this.ui.imgDie, { rotation: 0, scale: DIE });
  }

  private get board(): Board | undefined {
    return this.model.board;
  }

  private refresh() {
    const { board, ui } = this;
    // The answer to a throw already holds the board with the goal on it. Waiting while the draw is
    // busy keeps the figure from jumping there; play refreshes at its end.
    if (!board || this.draw.isBusy) return;
    const { grid, dice, magic, grids = [] } = board;
    this.updateTime();
    grids.forEach((cell, i) => (this.cellAt(i).data = rowOf(cell)));
    this.walker.put(this.middleOf(grid));
    ui.banner.data = this.model.banner;
    ui.labDice.text = StringUtils.format(Lang.MONOPOLY_DICE, dice);
    ui.labMagic.text = StringUtils.format(Lang.MONOPOLY_DICE, magic);
    ui.btnThrow.red = dice > 0;
  }

  /** They lie in a ring, the start at the upper left. */
  private cellAt(i: number): MonopolyGridView {
    // A side owns five cells, as its last corner begins the next one. Index 7 is side 1, 218
    // along, and so lies at 545, 218. The index must stay from 0 to 19, because a fifth side has
    // no place.
    const side = Math.floor(i / (SIDE - 1)), along = (i % (SIDE - 1)) * AWAY, far = (SIDE - 1) * AWAY;
    const [x, y] = [[along, 0], [far, along], [far - along, far], [0, far - along]][side]!;
    return (this.cells[i] ??= this.ui.grpCells.add(Object.assign(new MonopolyGridView(), { x, y })));
  }

  private middleOf(grid: number): Point {
    // Grid numbers begin at 1, indexes of cells at 0.
    return this.cellAt(grid - 1).getMiddlePos();
  }

  private choose() {
    const { grpChoice } = this.ui;
    if (!this.board?.magic) Toast.popTip(Lang.MONOPOLY_NO_MAGIC);
    else grpChoice.visible = !grpChoice.visible;
  }

  private throwDie(num: number) {
    this.ui.grpChoice.visible = false;
    // Only a throw of 0 uses the common dice, so only that is checked against their count; choose
    // has looked for a magic one before it showed the numbers.
    if (!num && (this.board?.dice ?? 0) < 1) Toast.popTip(Lang.MONOPOLY_NO_DICE);
    else this.draw.ask(() => MonopolyCtrl.ins().sendThrow(num));
  }

  /** While he chooses a number, a tap on an island within reach leads there. */
  private tapCell(grid: number) {
    // Counts forward round the ring: on 20 cells, from 18 to 2 makes (2 - 18 + 20) % 20 = 4 steps.
    // The cell he stands on gives 0 and only shows its tip.
    const { grids = [], grid: from } = this.board!, cell = grids[grid - 1]!, steps = (grid - from + grids.length) % grids.length;
    if (this.ui.grpChoice.visible && steps > 0 && steps <= SIDES.length) this.throwDie(steps);
    else if (cell.thing) utilHooks.showItemTipsByNo(cell.thing.no ?? 0);
    else Toast.popTip(StringUtils.format(Lang[words[cell.state] ?? 'MONOPOLY_COIN_TIP'], cell.coins));
  }

  /** The die rolls, and the hero goes as far as it says. */
  private play() {
    const { thrown } = this.model;
    if (!thrown) return;
    const { num, board: { grid, grids = [] } } = thrown, { imgDie } = this.ui;
    // The board already names the goal, so the way is counted back from it. With goal 2, a throw
    // of 4 and 20 cells it leads over 19, 20, 1 and 2.
    const way = Array.from({ length: num }, (_, i) => this.middleOf(((grid - num + i + grids.length) % grids.length) + 1));
    this.draw.show((end) => {
      this.roll(num, () => this.walker.walk(way, (step) => {
        // The same cell as in way, but without the 1 added, since cellAt counts from 0.
        this.cellAt((grid - num + step + grids.length) % grids.length).sink();
        if (step === num - 1) end();
      }));
    }, () => {
      // Sets the die to its final look wherever the roll has got to; the roll itself ends at a
      // rotation of 360.
      Tween.stop(imgDie);
      Object.assign(imgDie, { rotation: 0, scale: DIE, source: faceOf(num) });
      this.refresh();
      if (thrown.coins) this.ui.banner.playEffect();
      this.showWon();
    });
  }

  /**
   * Nine turns of 40 degrees make one full round, each slower than the last, from 55 to 119 ms.
   * The faces on the way are random and only for show; the last one is the number thrown.
   */
  private roll(num: number, done: () => void) {
    const { imgDie } = this.ui, tumble = Tween.of(imgDie);
    for (let i = 0; i < 9; i++) {
      tumble.call(() => (imgDie.source = faceOf(1 + Math.floor(random.next() * SIDES.length))))
        .to({ rotation: (i + 1) * 40, scale: DIE + 0.3 * Math.sin((i / 9) * Math.PI) }, 55 + i * 8);
    }
    tumble.call(() => (imgDie.source = faceOf(num))).to({ scale: DIE * 0.88, rotation: 360 }, 90).to({ scale: DIE }, 160, 'backOut').call(done);
  }

  private showWon() {
    const { thrown } = this.model;
    if (!thrown) return;
    // Cleared before anything is shown, because both onAdded and the end of play come here and a
    // win should be told once.
    this.model.thrown = undefined;
    const { coins, magic, rinfo } = thrown, rewards = RewardHelp.allRewardInfo(rinfo);
    if (coins) Toast.popTip(StringUtils.format(Lang.MONOPOLY_WON_COINS, coins));
    if (magic) Toast.popTip(Lang.MONOPOLY_WON_MAGIC);
    if (rewards.length) Vopen('RewardView', { rewards });
  }
}

const faceOf = (num: number) => `img_wwtxd_miracle${num}_png`;

/**
 * A cell with an item shows that item's icon; without one the state picks the picture, and a state
 * that has none falls back to the coin.
 */
function rowOf({ grid: Grid, state: State, lv: Lv, thing }: Cell): GridRow {
  const [item] = thing ? RewardHelp.disposeRewardInfo(thing) : [];
  const Icon = item ? PropItemInfo.getPropData(item).iconUrl : PathUtil.monopolyIcon(pictures[State] ?? 'coin');
  return { Grid, State, Lv, Cnt: thing?.count ?? 0, Icon };
}
