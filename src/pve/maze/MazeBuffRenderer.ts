import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { playOnce } from '../../framework/anim/playOnce';
import { Conf } from '../../framework/config/Conf';
import { PathUtil } from '../../framework/util/PathUtil';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { MazeBuffRendererSkin } from './MazeBuffRendererSkin';
import { MazeModel } from './MazeModel';

/** Icons above these are careers. */
const LAST_CAMP = 6;
const CAREER = 10;
const FEEDBACK = 'YMGJ_dianjifankuitex';
const UP_SCALE = 2.5;

/** A treasure of the maze as a card. Once chosen it bursts, and flies on a curve to where it belongs. */
export class MazeBuffRenderer<T = { id: number }> extends BaseItemRender<T, typeof MazeBuffRendererSkin> {
  static override skin: object = MazeBuffRendererSkin;
  private readonly frame: BaseUIEntity[] = [];
  private flight = { x: 0, y: 0, toX: 0, toY: 0 };

  constructor(skin: object | string | null = null) {
    super();
    this.skin = skin;
  }

  protected override partsReady(): void {
    super.partsReady();
    this.makeFrame();
  }

  protected makeFrame(): void {
    const { grpBack, grpFore } = this.ui;
    this.frame.push(
      createDB({ dbName: 'YMGJ_xuanzekaungtex_back', aniName: 'effect' }, 0, 0, grpBack),
      createDB({ dbName: 'YMGJ_xuanzekaungtex_fore', aniName: 'effect' }, 0, 0, grpFore),
    );
    this.invalidateState();
  }

  /** Only the chosen card is framed. */
  protected override invalidateState(): void {
    for (const part of this.frame) part.visible = this.selected;
  }

  protected override dataChanged(): void {
    this.updateBuff((this.data as { id: number }).id);
  }

  updateBuff(id: number): void {
    const row = Conf.ExtraSkillData[id], { imgBg, imgIcon, imgType, labName, labDesc } = this.ui, model = MazeModel.ins();
    if (!row) return console.error(`There is no treasure ${id}`);
    const rare = model.findRare(id), { Icon = 0, BigIcon, Name, Describe } = row;
    imgIcon.source = PathUtil.getMazeSkillIcon(BigIcon);
    labName.text = Name;
    labName.colour = model.getColorByQuality(model.getBuffColor(rare));
    // img_symg_baowudi{1..3}_png
    imgBg.source = `img_symg_baowudi${rare}_png`;
    imgType.source = Icon <= LAST_CAMP ? `com_camp_${Icon}_png` : `com_career_${Icon - CAREER}_png`;
    labDesc.runs = TextFlow(Describe);
  }

  // The chosen card

  /** Bursts: only light is left of it. */
  showflyEffect(done?: () => void, owner?: object): void {
    while (this.count) this.remove(this.at(0)!);
    const at = { x: this.width / 2, y: this.height / 2 };
    playOnce(this, { dbName: FEEDBACK, ...at, endsByTouch: true, done: () => {
      playOnce(this, { dbName: FEEDBACK, aniName: 'effect2', ...at });
      done?.call(owner);
    } });
  }

  /** Arrives where it belongs. */
  showUpEffect(done?: () => void, owner?: object): void {
    while (this.count) this.remove(this.at(0)!);
    const at = { x: this.width / 2, y: this.height / 2 };
    playOnce(this, { dbName: FEEDBACK, aniName: 'effect3', ...at, scale: UP_SCALE, endsByTouch: true, done: () => done?.call(owner) });
  }

  /** Where `Bezier` leads from here: first down or up, and then across. */
  setEndPos(x: number, y: number): void {
    this.flight = { x: this.x, y: this.y, toX: x, toY: y };
  }

  /** How much of the way it has flown, from 0 to 1. */
  get Bezier(): number {
    return 0;
  }
  set Bezier(t: number) {
    const { x, y, toX, toY } = this.flight, rest = 1 - t;
    const along = (a: number, b: number, c: number) => rest * rest * a + 2 * rest * t * b + t * t * c;
    this.x = along(x, x, toX);
    this.y = along(y, y + (toY - y) / 2, toY);
  }
}
