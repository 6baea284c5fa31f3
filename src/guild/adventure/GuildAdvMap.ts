import { Group, Picture, type Point, stage, type Touch } from '../../engine';
import { Pooled } from '../../framework/anim/Pooled';
import { Conf } from '../../framework/config/Conf';
import { CallFunc } from '../../framework/event/CallFunc';
import { Lang } from '../../framework/config/Lang';
import { MapBaseView } from '../../framework/util/map/MapBaseView';
import { StringUtils } from '../../framework/util/StringUtils';
import { Toast } from '../../ui/toast/Toast';
import { FIRST_ORDER, type GuildAdvElement, GuildAdvBgItem } from './GuildAdvBgItem';
import { GuildAdvCtrl } from './GuildAdvCtrl';
import { ElementType, GuildAdvHelp, SIDE, SNAPPED } from './GuildAdvHelp';
import { GuildAdvModel, type MapInfo, type Walk } from './GuildAdvModel';
import { GuildAdvParty } from './GuildAdvParty';

const { key, posOf, itemWidth, elePosY, mapWidth, mapHeight } = GuildAdvHelp;
/** The last wave of tiles; all further ones rise with it. */
const LAST_WAVE = 8;
/** A finger that moves so far looks around. */
const SLIP = 12;
/** So much higher lies the middle of the view than that of the screen. */
const VIEW_UP = 110;
const TORN_TILE = 5;
const HAZY = 0.45;
const AROUND = [[0, -1], [1, 0], [0, 1], [-1, 0]] as const;

const elementOf = ({ id, no, pos_x: x, pos_y: y, state = [], model_value }: MapInfo['elements'][number]): GuildAdvElement[] => {
  const elementInfo = Conf.ClubriskElementRmData[no];
  return elementInfo ? [{ id, type: elementInfo.Type, elementInfo, model_value, state, x, y }] : [];
};

/** The map of the adventure, with the party that walks on it. */
export class GuildAdvMap extends MapBaseView {
  /** By the keys of the cells: where they lie, and the order in which they are drawn. */
  readonly allPos: Record<string, Point> = {};
  readonly zIndexDic: Record<string, number> = {};
  readonly mapGroup = this.addDrop(new Group());
  /** Is it being asked who stands at a place? */
  isRequestMonsterInfo = false;
  private readonly markGroup = this.addBottomEffect(new Group());
  private readonly entities = this.addEntity(new Group());
  private readonly marks = new Pooled(() => Object.assign(new Picture(), { touchable: false }));
  private readonly shown: Picture[] = [];
  private readonly cells: GuildAdvBgItem[] = [];
  private readonly party = new GuildAdvParty();
  private here: GuildAdvBgItem | null = null;
  /** What the party goes to meet. */
  private goal: GuildAdvBgItem | null = null;
  private isAsking = false;
  private drag: (Point & { lookX: number; lookY: number }) | null = null;

  constructor() {
    super();
    this.mapGroup.byDepth = this.entities.byDepth = true;
    this.mapGroup.childrenTouchable = this.markGroup.childrenTouchable = false;
    this.party.moved = () => this.follow();
    this.on('move', this.onMove, this);
    for (const end of ['up', 'upOutside', 'lost'] as const) this.on(end, () => (this.drag = null), this);
  }

  // What there is

  /** Builds the map, and lets it rise where the player has just come. */
  begin(info: MapInfo, hadEffect: boolean): void {
    const { Cells = [] } = Conf.ClubriskMapRmData[info.map_id] ?? {}, elements = info.elements.flatMap(elementOf);
    this.end();
    this.change(0, 0, mapWidth, mapHeight, [], SIDE, SIDE);
    for (let row = 0; row < SIDE; row++) {
      for (let col = 0; col < SIDE; col++) {
        const { Tile, Description } = Conf.ClubriskCellRmData[Cells[row]?.[col] ?? ''] ?? {}, zIndex = col + row;
        const away = Math.max(Math.abs(col - info.pos_x), Math.abs(row - info.pos_y));
        const cell = new GuildAdvBgItem(this);
        this.allPos[key(col, row)] = posOf(col, row);
        this.zIndexDic[key(col, row)] = cell.depth = zIndex;
        this.cells.push(this.entities.add(cell));
        cell.init({
          mapId: info.map_id, order: FIRST_ORDER + Math.min(LAST_WAVE, away), row, col, zIndex, hadEffect,
          smalleMapId: Tile, descriptionId: Description, element: elements.find(({ x, y }) => x === col && y === row),
        });
      }
    }
    this.entities.add(this.party);
    this.stand(info);
  }

  /** Nothing is left of it. */
  end(): void {
    for (const cell of this.cells.splice(0)) cell.destory();
    this.party.removeSelf();
    this.here = this.goal = null;
    this.isRequestMonsterInfo = this.isAsking = false;
  }

  /** Who has fallen is gone, and who is new comes. On the way the player sees what was there when he set out. */
  refresh(info: MapInfo): void {
    this.isAsking = false;
    if (!this.cells.length) return this.begin(info, true);
    if (this.party.isWalking) return;
    const now = new Map(info.elements.flatMap(elementOf).map((element) => [key(element.x, element.y), element]));
    for (const cell of this.cells) {
      const element = now.get(key(cell.col, cell.row)), old = cell.elementData;
      if (old && old.id !== element?.id) cell.removeElement();
      if (element && old?.id !== element.id) cell.refreshElement(element, true);
    }
    this.stand(info);
  }

  private stand({ pos_x, pos_y, points }: MapInfo) {
    const cell = this.cellAt(pos_x, pos_y), isNew = cell !== this.here;
    if (!cell) return;
    this.here = cell;
    if (isNew) {
      this.party.rest();
      Object.assign(this.party, footOf(cell));
      this.party.depth = depthOn(cell);
      this.follow();
    }
    this.clearSight(this.party.depth);
    this.search(cell);
    this.showMarks(points);
  }

  private cellAt(col: number, row: number): GuildAdvBgItem | undefined {
    return col >= 0 && col < SIDE && row >= 0 && row < SIDE ? this.cells[row * SIDE + col] : undefined;
  }

  // Ways

  /** Finds the shortest way to all cells at once. Who stands in the way is reached, and nothing behind him. */
  private search(from: GuildAdvBgItem) {
    for (const cell of this.cells) {
      cell.parentItem = null;
      cell.g = cell.f = 0;
    }
    const reached = [from];
    for (const cell of reached) {
      for (const [x, y] of AROUND) {
        const next = this.cellAt(cell.col + x, cell.row + y);
        if (!next || next === from || next.parentItem || (next.isWall && !next.isHaveElement)) continue;
        next.updateParentItem(cell, cell.g + 1);
        if (!next.isWall) reached.push(next);
      }
    }
  }

  /** Where the party can go, and whom it can reach. */
  private showMarks(points: number) {
    this.hideMarks();
    for (const cell of this.cells) {
      const steps = cell.isWall ? cell.g - 1 : cell.g;
      if (!cell.parentItem || steps > points) continue;
      const mark = this.marks.show(this.markGroup);
      mark.source = cell.isHaveElement && cell.isWall ? 'guild_adv_goal_png' : 'guild_adv_near_png';
      mark.x = cell.x;
      mark.y = cell.y;
      this.shown.push(mark);
    }
  }

  /** What stands before the party lets it be seen. */
  private clearSight(depth: number) {
    for (const cell of this.cells) {
      const across = Math.abs(cell.col - cell.row - this.here!.col + this.here!.row);
      cell.desImgAlpha = across <= 1 && cell.depth > depth && cell.depth <= depth + 2.5 ? HAZY : 1;
    }
  }

  private hideMarks() {
    for (const mark of this.shown.splice(0)) this.marks.hide(mark);
  }

  // Walking

  /** The player wants to go there, or meet who is there. */
  movePoint(row: number, col: number): void {
    const cell = this.cellAt(col, row), { here } = this, points = GuildAdvModel.ins().mapViewInfo?.points ?? 0;
    if (!cell || !here || cell === here || this.party.isWalking || this.isAsking || this.isRequestMonsterInfo) return;
    if (!cell.parentItem) return Toast.popTip(Lang.GUILD_ADV_NO_WAY);
    const way: GuildAdvBgItem[] = [];
    for (let at: GuildAdvBgItem | null = cell; at && at !== here; at = at.parentItem) way.unshift(at);
    this.goal = cell.isWall ? way.pop()! : null;
    if (!way.length) return this.meet();
    if (way.length > points) return Toast.popTip(StringUtils.format(Lang.GUILD_ADV_NO_POINTS, way.length - points));
    this.isAsking = true;
    GuildAdvCtrl.ins().walk(way.map((one) => ({ pos_x: one.col, pos_y: one.row })));
  }

  /** The server lets the party go; a trap ends its way. */
  go({ way, trap }: Walk): void {
    const info = () => GuildAdvModel.ins().mapViewInfo;
    const step = (i: number) => {
      const { pos_x, pos_y } = way[i]!, cell = this.cellAt(pos_x, pos_y)!, isLast = i === way.length - 1;
      this.party.depth = Math.max(this.party.depth, depthOn(cell));
      const { x, y } = footOf(cell);
      this.party.walk(x, y, () => {
        const now = info(), isStopped = trap && now?.pos_x === pos_x && now.pos_y === pos_y;
        this.party.depth = depthOn(cell);
        cell.tweenMapImg();
        this.here = cell;
        this.clearSight(this.party.depth);
        if (!isLast && !isStopped) return step(i + 1);
        this.party.rest();
        if (now) this.refresh(now);
        if (isStopped) this.snap(cell);
        else this.meet();
      });
    };
    this.hideMarks();
    step(0);
  }

  private snap(cell: GuildAdvBgItem) {
    const element = cell.elementData;
    this.goal = null;
    cell.refreshMapImg(TORN_TILE);
    Toast.popTip(StringUtils.format(Lang.GUILD_ADV_TRAP, Conf.ClubriskBaseData.TrapPoints));
    if (!element) return;
    cell.refreshElement({ ...element, state: [] });
    cell.playProbAction(new CallFunc(() => cell.refreshElement({ ...element, state: [SNAPPED] }), this));
  }

  /** The party stands beside it. */
  private meet() {
    const { goal } = this, element = goal?.elementData;
    this.goal = null;
    if (!goal || !element) return;
    const { type, x, y, elementInfo } = element;
    if (type === ElementType.CHEST || type === ElementType.SPRING) return GuildAdvCtrl.ins().sendOpen(x, y, elementInfo.AddPoints);
    this.isRequestMonsterInfo = true;
    goal.showFightEffect();
  }

  // Looking around

  /** The party comes into the middle of the screen. */
  follow(): void {
    this.lookat(this.party.x, this.party.y);
  }

  protected override onTouchBegin({ stageX: x, stageY: y }: Touch): void {
    const lookX = -this.x + stage.width / 2, lookY = -this.y + stage.height / 2 + VIEW_UP;
    this.drag = { x, y, lookX, lookY };
  }

  private onMove(touch: Touch) {
    const { drag } = this;
    if (!drag) return;
    const x = touch.stageX - drag.x, y = touch.stageY - drag.y;
    if (Math.hypot(x, y) > SLIP && touch.claim(this)) this.lookat(drag.lookX - x, drag.lookY - y);
  }

  protected override onTap({ stageX, stageY }: Touch): void {
    const { col, row } = GuildAdvHelp.cellAt(this.fromStage(stageX, stageY));
    this.cellAt(col, row)?.onHeroChangeHandler();
  }
}

const footOf = ({ x, y }: GuildAdvBgItem): Point => ({ x: x + itemWidth / 2, y: y + elePosY - 8 });
const depthOn = ({ col, row }: GuildAdvBgItem) => col + row + 0.5;
