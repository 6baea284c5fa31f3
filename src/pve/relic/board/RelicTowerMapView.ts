/*
 * Builds the board of one area from cells and optional stairs, keeps the hero on his cell and
 * scrolls along with him. initView builds or refreshes and then places the hero, updateView
 * refreshes the cells, and startMove walks him. While RelicModel's isRun is set, placeHero leaves
 * him alone, so news from the server cannot disturb a walk. The walk ends in arrived, which hands
 * control back to RelicCtrl.
 */
import { clamp, frames, type Group, type Parts, Tween } from '../../../engine';
import { BaseUIEntity } from '../../../framework/anim/BaseUIEntity';
import { createDB } from '../../../framework/anim/createDB';
import { BaseView } from '../../../framework/view/BaseView';
import { RoleAttr } from '../../../role/RoleAttr';
import { RoleModel } from '../../../role/RoleModel';
import { full, onPicture } from '../../../ui/kit/look';
import { modelOf } from '../../boss/modelOf';
import { RelicCtrl } from '../RelicCtrl';
import { RelicHelp } from '../RelicHelp';
import { RelicModel } from '../RelicModel';
import { RelicTowerMapHelper } from '../RelicTowerMapHelper';
import { placeOf, sizeOf } from './places';
import { RelicTowerEleItem } from './RelicTowerEleItem';

const HOP_MS = 300;
const HOP_HIGH = 46;
const HERO_SCALE = 0.5;
/** Where the feet of somebody on a cell are. */
const FEET = { x: 68, y: 82 };
/** A cell so far out of sight rests. */
const NEAR = 260;
const SCROLL_MS = 240;
/** The hero's height on the screen. */
const MIDDLE = 0.56;

const skin = {
  scroller: {
    is: 'Scroller', ...full, scrollsX: false, parts: {
      view: {
        is: 'Group', parts: {
          content: {
            is: 'Group', width: 720, parts: {
              grpCells: { is: 'Group', ...full },
              grpTiles: { is: 'Group', ...full, touchable: false, childrenTouchable: false },
              grpEffects: { is: 'Group', ...full, touchable: false, childrenTouchable: false },
              grpHero: {
                is: 'Group', width: 0, height: 0, touchable: false, childrenTouchable: false, parts: {
                  imgShadow: { is: 'Picture', x: -40, y: -15, source: 'relic_tower_yingzi_png' },
                  labStep: { is: 'Label', ...onPicture.title, x: -20, width: 40, y: -150, alignX: 'middle', visible: false },
                },
              },
            },
          },
        },
      },
    },
  },
} satisfies Parts;

/** The board of the relic tower: cells that wind upwards, and the hero who walks on them. */
export class RelicTowerMapView extends BaseView<typeof skin> {
  static override skin: object = skin;
  /** The hero; nothing while he is on his way. */
  heroDB: BaseUIEntity | null = null;
  /**
   * Cells and stairs together, from the last degree down. A degree with a stair has two entries
   * here.
   */
  private items: RelicTowerEleItem[] = [];
  /**
   * The bounds of the board that is built; initView compares them to see whether the area has
   * changed.
   */
  private first = 0;
  private last = 0;
  /**
   * The scroll band wakeNear dealt with last; -1 matches no band on the board, so the next call
   * goes through.
   */
  private shown = -1;
  /** The hero's cell. */
  private stands = 0;

  protected override addEvents(): void {
    const model = RelicModel.ins(), { scroller, labStep } = this.ui;
    this.addEUIEvent(scroller, 'scroll', this.wakeNear);
    this.observe(model.postStepCntShowClient, (step: number) => Object.assign(labStep, { text: `${step}`, visible: true }));
    this.observe(model.postHideStepCnt, () => (labStep.visible = false));
  }

  protected override leftStage(): void {
    super.leftStage();
    // In this class only arrived() clears the flag otherwise, and a walk cut short may not get
    // there. Left set, it would keep placeHero from working.
    RelicModel.ins().isRun = false;
  }

  // The cells

  initView(): void {
    const { uiInfo } = RelicModel.ins();
    if (!uiInfo) return;
    const [first, last] = RelicHelp.getAreaDegreeLimitsByScore(uiInfo.init_degree);
    // Rebuilding is needed only for another area; the same area keeps its items and gets fresh
    // data.
    if (first !== this.first || last !== this.last) this.build(first, last);
    else this.updateView();
    this.placeHero(uiInfo.in_degree);
  }

  private build(first: number, last: number) {
    const { content, grpCells, grpTiles, grpEffects } = this.ui;
    for (const group of [grpCells, grpTiles, grpEffects]) group.clear();
    // The new bounds must be set before put runs, since it works out each place from them.
    Object.assign(this, { first, last, items: [], shown: -1 });
    content.height = sizeOf(last - first);
    // Who is nearer stands before the others.
    for (let degree = last; degree >= first; degree--) {
      this.put(degree, false, grpCells);
      if (RelicTowerMapHelper.getEditorCnf(degree)) this.put(degree, true, grpCells);
    }
  }

  private put(degree: number, isStair: boolean, cells: Group) {
    const { grpTiles, grpEffects } = this.ui, item = new RelicTowerEleItem();
    // Places count from the area's first degree: in an area that starts at 21, degree 23 is put at
    // step 2.
    Object.assign(item, placeOf(degree - this.first, this.last - this.first, isStair));
    cells.add(item);
    item.data = { degree, isStair };
    item.reparentImgBg(grpTiles, grpEffects);
    this.items.push(item);
  }

  updateView(): void {
    // The copy hands each cell a new data object although its degree is the same. Stairs are left
    // as they are.
    for (const item of this.items) if (!item.data.isStair) item.data = { ...item.data };
    const { uiInfo, start_move_degree } = RelicModel.ins();
    // No walk has brought him there, and none will.
    if (uiInfo && start_move_degree === undefined && this.stands !== uiInfo.in_degree) this.placeHero(uiInfo.in_degree);
  }

  private itemOf(degree: number) {
    // Gives undefined for a degree outside the board; the stair of the same degree must not be
    // taken for the cell.
    return this.items.find(({ data }) => data.degree === degree && !data.isStair);
  }

  /** Animations play only where the player can see them. */
  private wakeNear() {
    // Scroll news comes often, so the items are gone through once per band of 60: positions 100
    // and 140 both give band 2, 160 gives 3.
    const { scroller } = this.ui, band = Math.round(scroller.scrollY / 60);
    if (band === this.shown) return;
    this.shown = band;
    for (const { y, ui: { grpEffect } } of this.items) {
      // With the scroller at 600 and 1000 high, items between 340 and 1860 are awake.
      const isNear = y > scroller.scrollY - NEAR && y < scroller.scrollY + scroller.height + NEAR;
      // Only items that cross the border are switched; the others keep playing or resting
      // undisturbed.
      if (grpEffect.visible === isNear) continue;
      grpEffect.visible = isNear;
      BaseUIEntity.setChildDBVisible(grpEffect, isNear);
    }
  }

  // The hero

  private feetOn(degree: number) {
    // An unknown degree falls back on the first item, which is the cell of the last degree. There
    // must be at least one item. The last cell has its feet further in: an item at 100, 200 gives
    // 168, 282, but 202, 340 as the last.
    const item = this.itemOf(degree) ?? this.items[0]!, isEnd = degree === this.last;
    return { x: item.x + FEET.x + (isEnd ? 34 : 0), y: item.y + FEET.y + (isEnd ? 58 : 0) };
  }

  private placeHero(degree: number) {
    const { grpHero } = this.ui;
    // A running walk owns the hero's position, and without cells feetOn has nothing to go by.
    if (RelicModel.ins().isRun || !this.items.length) return;
    this.stands = degree;
    Object.assign(grpHero, this.feetOn(degree));
    const dbName = modelOf(RoleModel.ins().getAttrValue<string>(RoleAttr.AdventureImage));
    // The figure is made once and stays in the group; later calls just move the group.
    this.heroDB ??= createDB({ dbName, invisibleClean: false }, 0, 0, grpHero, HERO_SCALE, HERO_SCALE, 1);
    this.follow(grpHero.y, 0);
  }

  /** Keeps the hero in the middle. */
  private follow(y: number, ms = SCROLL_MS) {
    const { scroller, content } = this.ui;
    // Worked out on demand, since the content's height may still change. With a view 1000 high and
    // content of 3000, y 1800 gives 1800 - 560 = 1240, while y 200 is held at 0.
    const scrollY = () => clamp(y - this.height * MIDDLE, 0, Math.max(0, content.height - this.height));
    // An earlier tween or a swipe still running out would pull against the new position.
    Tween.stop(scroller);
    scroller.halt();
    if (ms) return void Tween.of(scroller, { onStep: () => this.wakeNear() }).to({ scrollY: scrollY() }, ms, 'sineInOut');
    // The board gets its height with the next layout.
    frames.nextFrame(() => {
      if (!this.stage) return;
      scroller.scrollY = scrollY();
      this.wakeNear();
    });
  }

  /** He hops from cell to cell. Whatever waits at the end comes then. */
  startMove(from: number, to: number): void {
    // Starting from the smaller degree puts him on the goal at once when from is greater than to:
    // the loop then adds no hop and arrived follows.
    const { grpHero } = this.ui, way = Tween.of(Object.assign(grpHero, this.feetOn(Math.min(from, to))));
    RelicModel.ins().isRun = true;
    // Set to the goal before the first hop, so that updateView finds him where the server says he
    // is.
    this.stands = to;
    // The whole chain is laid out beforehand. From 10 to 12 gives two hops of 300 ms, to 11 and
    // 12, each with its own target and direction.
    for (let degree = from + 1; degree <= to; degree++) {
      const { x, y } = this.feetOn(degree), isLeft = x < this.feetOn(degree - 1).x;
      // The group travels to the next cell while the figure inside it rises and falls. Both take
      // HOP_MS, so he lands just as the group arrives.
      way.call(() => {
        if (this.heroDB) this.heroDB.scaleX = isLeft ? -HERO_SCALE : HERO_SCALE;
        this.follow(y, HOP_MS);
        if (this.heroDB) Tween.of(this.heroDB).to({ y: -HOP_HIGH }, HOP_MS / 2, 'sineOut').to({ y: 0 }, HOP_MS / 2, 'sineIn');
      }).to({ x, y }, HOP_MS).call(() => this.itemOf(degree)?.tweenMapImg(0));
    }
    way.call(() => this.arrived());
  }

  private arrived() {
    const model = RelicModel.ins(), ctrl = RelicCtrl.ins();
    // Cleared before control passes on, so that whatever follows finds the walk over.
    model.isRun = false;
    if (model.trigger) ctrl.handleTrigger();
    else ctrl.autoUseStep();
  }
}
