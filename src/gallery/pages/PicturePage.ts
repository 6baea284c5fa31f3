/*
 * Shows one picture under many treatments, each in a labelled cell: colour, masks, tweens, frames
 * and snapshots. fill builds the cells once, and afterwards two things change from outside them:
 * growPie redraws the sector mask on each frame, and takeShot replaces the picture in the last
 * cell. That is why the sector, the two snapshots and that last picture are fields. leftStage ends
 * the frame calls and disposes of the snapshots.
 */
import {
  assets,
  Clip,
  type ColourMatrix,
  frames,
  Group,
  Label,
  type Parts,
  Picture,
  Shape,
  Snapshot,
  type Texture,
  Tween,
  type Visual,
} from '../../engine';
import { onPaper } from '../../ui/kit/look';
import { Page } from './Page';
import { sheet } from './sheet';

const SIDE = 140;
const WIDTH = 100;
const TURNS = 12;
const FACE = 'icon/paint/1003.png';

const skin = {
  paper: {
    ...sheet,
    parts: {
      head: { is: 'Heading', top: 20, text: '一张图的种种模样' },
      cells: { is: 'Group', left: 20, right: 20, top: 76, grid: { columns: 4, gap: 20, gapY: 0, cellWidth: SIDE, alignX: 'middle' } },
      btnShot: { is: 'GoldButton', right: 26, bottom: 26, width: 180, height: 64, label: '拍 照' },
      labShot: { is: 'Label', ...onPaper.note, left: 30, bottom: 46, text: '把整页拍成一张小图' },
    },
  },
} satisfies Parts;

/**
 * Four rows of five, for red, green, blue and alpha; the fifth number of a row is added after the
 * scaling. A green of 100 with scale 0.7 and 20 added becomes 90. The last row leaves alpha as it
 * was.
 */
const colours = (red: number, green: number, blue: number, add: readonly number[]): ColourMatrix =>
  [red, 0, 0, 0, add[0]!, 0, green, 0, 0, add[1]!, 0, 0, blue, 0, add[2]!, 0, 0, 0, 1, 0];

/** What can be done to a picture. */
export class PicturePage extends Page<typeof skin> {
  static override skin = skin;
  private readonly shot = new Snapshot();
  private readonly coins = new Snapshot();
  private readonly pie = new Shape();
  private readonly shown = new Picture();

  protected override addEvents(): void {
    this.fill();
    this.addTouchEvent(this.ui.btnShot, () => this.takeShot());
    frames.every(this.growPie, this);
    // The page may have been left within this second, which takeShot checks for itself.
    frames.after(1000, () => this.takeShot());
  }

  protected override leftStage(): void {
    super.leftStage();
    frames.drop(this.growPie, this);
    this.shot.dispose();
    this.coins.dispose();
  }

  private fill() {
    // Empties the group first, so that filling again does not double the cells.
    this.ui.cells.clear();
    const face = (fields: Partial<Picture> = {}) => {
      // Centres a picture 100 wide in a cell of 140, at x 20. The caller's fields are assigned
      // later and so can replace any of these.
      const place = { x: (SIDE - WIDTH) / 2, width: WIDTH, height: SIDE };
      return Object.assign(new Picture(FACE), place, fields);
    };
    this.cell('原图', face());
    this.cell('灰色', face({ greyed: true }));
    this.cell('半暗', face({ matrices: [colours(0.5, 0.5, 0.5, [0, 0, 0])] }));
    this.cell('高亮', face({ matrices: [colours(1, 1, 1, [70, 70, 70])] }));
    this.cell('剪影', face({ matrices: [colours(0, 0, 0, [60, 40, 90])] }));
    this.cell('染色', face({ matrices: [colours(0.5, 0.7, 1, [0, 20, 70])] }));
    this.cell('半透明', face({ alpha: 0.5 }));
    // A mirrored picture reaches left from its x, so x is the right edge, 120, and it covers 20 to
    // 120 like the others.
    this.cell('镜像', face({ mirrored: true, x: (SIDE + WIDTH) / 2 }));
    this.cell('模糊', face({ blur: 6 }));
    // The anchor is the picture's own middle, 50 and 70, laid on the middle of the cell, so it
    // turns in place.
    this.cell('旋转', this.turning(face({ anchorX: WIDTH / 2, anchorY: SIDE / 2, x: SIDE / 2, y: SIDE / 2 })));
    // Counted from the picture's corner, not the cell's: a circle of radius 50 around 50, 50
    // leaves the lower 40 of the height hidden.
    this.cell('圆形遮罩', face({ clip: new Shape().pie({ x: WIDTH / 2, y: WIDTH / 2 }, WIDTH / 2, 0, 360) }));
    this.cell('扇形遮罩', face({ clip: this.pie }));
    this.cell('图片遮罩', this.starry(face()));
    this.cell('裁剪', this.panned(face({ x: 0, scale: 2 })));
    this.cell('九宫格', this.breathing());
    this.cell('逐帧', this.coin());
    this.cell('冻结', this.bitmap(face()));
    // Stays without a source until the first shot is taken.
    this.cell('快照', Object.assign(this.shown, { source: null, width: SIDE, height: SIDE }));
  }

  private cell(name: string, what: Visual) {
    const cell = this.ui.cells.add(new Group());
    Object.assign(cell, { width: SIDE, height: SIDE + 32 });
    cell.add(what);
    cell.add(Object.assign(new Label(name), onPaper.note, { midX: 0, top: SIDE + 2 }));
  }

  private turning(face: Picture) {
    Tween.of(face, { loop: true }).set({ rotation: 0 }).to({ rotation: 360 }, 4000);
    return face;
  }

  /** The mask stands beside what it covers. */
  private starry(face: Picture) {
    const both = new Group();
    both.add(face);
    face.clip = both.add(Object.assign(new Picture('kit/star-on'), { width: SIDE, height: SIDE }));
    return both;
  }

  /** A window on a part of a larger picture. */
  private panned(face: Picture) {
    const window = Object.assign(new Group(), { width: SIDE, height: SIDE, clip: 'box' });
    window.add(face);
    // At scale 2 the picture is 200 by 280 in a window of 140, so it can move by 60 and 140 before
    // an edge shows. The way is 56 and 140.
    Tween.of(face, { loop: true }).to({ x: -SIDE * 0.4, y: -SIDE }, 1500, 'sineInOut').to({ x: 0, y: 0 }, 1500, 'sineInOut');
    return window;
  }

  /** The corners keep their size. */
  private breathing() {
    const frame = Object.assign(new Picture('kit/dialog'), { width: SIDE, height: SIDE });
    Tween.of(frame, { loop: true }).to({ height: 96 }, 900, 'sineInOut').to({ height: SIDE }, 900, 'sineInOut');
    return frame;
  }

  private bitmap(face: Picture) {
    const group = Object.assign(new Group(), { width: SIDE, height: SIDE });
    group.add(face);
    group.add(Object.assign(new Picture('kit/rim-purple'), { width: SIDE, height: SIDE }));
    group.frozen = true;
    return group;
  }

  /** A coin that turns: its frames are drawn once, side by side. */
  private coin() {
    const strip = new Group();
    // What is not on the stage loads nothing by itself.
    const coin = assets.peek<Texture>('kit/round-gold');
    for (let i = 0; i < TURNS; i++) {
      // The cosine narrows the coin as if it turned: 140 at step 0, about 99 at step 3. At step 6
      // it would vanish, so the floor of 0.08 keeps 11.2. Twelve steps make half a turn, after
      // which the width is full again and the loop closes.
      const width = SIDE * Math.max(0.08, Math.abs(Math.cos((i * Math.PI) / TURNS)));
      strip.add(Object.assign(new Picture(coin), { x: i * SIDE + (SIDE - width) / 2, width, height: SIDE }));
    }
    this.coins.draw(strip, { x: 0, y: 0, width: SIDE * TURNS, height: SIDE });
    const names = Array.from({ length: TURNS }, (_, i) => `turn${i}`);
    const clip = new Clip();
    // The names join the two tables: pictures says where each lies in the strip, frames in what
    // order they come. turn3 is cut at x 420.
    clip.setData(
      {
        rate: 14, width: SIDE, height: SIDE, labels: { turn: 1 },
        pictures: Object.fromEntries(names.map((name, i) => [name, [i * SIDE, 0, SIDE, SIDE]])),
        frames: names.map((name) => [name, 0, 0]),
      },
      this.coins,
    );
    clip.play('turn');
    return clip;
  }

  private growPie() {
    // Clears first, or the old sectors would stay under the new one. It starts at the top, and its
    // radius of 140 reaches past the corners, about 86 from the centre, so a full sector hides
    // nothing.
    this.pie.clear().pie({ x: WIDTH / 2, y: SIDE / 2 }, SIDE, -90, -90 + ((frames.now / 8) % 360));
  }

  private takeShot() {
    if (!this.stage) return;
    const { paper } = this.ui;
    // Takes a square from the top of the sheet, as high as it is wide. A sheet 700 wide would be
    // scaled by 0.2 to 140.
    this.shot.draw(paper, { x: 0, y: 0, width: paper.width, height: paper.width }, SIDE / paper.width);
    // The snapshot is the same object at every shot. Setting null in between makes the next line a
    // real change of source.
    this.shown.source = null;
    this.shown.source = this.shot;
  }
}
