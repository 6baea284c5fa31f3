import { type Area, frames, Group, Picture, stage, type Texture, type Touch, type Visual } from '../../../engine';
import { MapBase } from './MapBase';

/** What is looked at lies so much below the middle of the screen. */
const BELOW_MIDDLE = 110;
/** So much around the screen is ready to be seen. */
const SPARE = 100;

const meet = (a: Area, b: Area) =>
  a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height;

/** Where the view of one axis begins; a map that is smaller than the screen lies in its middle. */
const scrolled = (look: number, screen: number, spare: number) =>
  spare > 0 ? -Math.min(Math.max(look - (screen >> 1), 0), spare) : -spare / 2;

/** A map larger than the screen: tiles, and above them what lies, walks and flies there. */
export class MapBaseView extends Group {
  readonly grid = new MapBase();
  private readonly groundLayer = this.layer();
  private readonly dropLayer = this.layer();
  private readonly bottomEffectLayer = this.layer();
  private readonly shadowLayer = this.layer();
  private readonly entityLayer = this.layer();
  private readonly topEffectLayer = this.layer();
  private readonly bloodLayer = this.layer();
  private readonly bloods = new Map<string, Group>();
  /** The whole map in small, shown until the tiles are there. */
  private readonly thumb = this.groundLayer.add(new Picture());
  private thumbLoaded = false;
  private readonly tiles = new Map<string, Picture>();
  private tileSize = 256;
  private readonly size = { width: 0, height: 0 };
  private readonly look = { x: 0, y: 0 };
  /** Where the view was when the tiles were brought last. */
  private readonly updated = { x: 0, y: 0 };

  constructor() {
    super();
    this.thumb.on('loaded', this.thumbShown, this);
    this.groundLayer.on('down', this.onTouchBegin, this);
    this.groundLayer.on('tap', this.onTap, this);
    this.groundLayer.tapSound = 0;
    this.entityLayer.on('down', this.onTouchBegin, this);
  }

  get lookatX(): number {
    return this.look.x;
  }
  get lookatY(): number {
    return this.look.y;
  }
  get mapWidth(): number {
    return this.size.width;
  }
  get mapHeight(): number {
    return this.size.height;
  }
  get numCols(): number {
    return this.grid.numCols;
  }
  get numRows(): number {
    return this.grid.numRows;
  }
  get gridSize(): number {
    return this.grid.gridSize;
  }

  /** Shows another map from a point on. */
  change(
    lookX: number,
    lookY: number,
    mapWidth: number,
    mapHeight: number,
    flags: readonly number[],
    rows: number,
    cols: number,
    gridSize = 64,
    tileSize = 256,
  ): void {
    Object.assign(this.size, { width: mapWidth, height: mapHeight });
    this.tileSize = tileSize;
    this.grid.gridSize = gridSize;
    this.grid.initGrid(rows, cols, flags);
    this.dropTiles();
    const { thumb } = this;
    const source = this.getThumbSource();
    this.thumbLoaded &&= thumb.source === source;
    thumb.source = source;
    thumb.width = mapWidth;
    thumb.height = mapHeight;
    this.lookat(lookX, lookY, true);
  }

  /** Scrolls to a point. The tiles follow when the view has moved by more than a cell, or by `force`. */
  lookat(x: number, y: number, force = false): void {
    const { look, updated, size, gridSize } = this;
    look.x = x;
    look.y = y;
    this.x = scrolled(x, stage.width, size.width - stage.width);
    this.y = scrolled(y - BELOW_MIDDLE, stage.height, size.height - stage.height);
    if (!force && Math.abs(this.x - updated.x) <= gridSize && Math.abs(this.y - updated.y) <= gridSize) return;
    updated.x = this.x;
    updated.y = this.y;
    if (this.thumbLoaded) frames.beforeDraw(this.updateTiles, this);
  }

  /** Brings the tiles that can be seen, and lets go of the others. */
  updateTiles(): void {
    const { tiles, tileSize, size } = this;
    const seen = this.getDisplayRect();
    const spare: Picture[] = [];
    for (const [key, tile] of tiles) {
      if (meet(seen, { x: tile.x, y: tile.y, width: tileSize, height: tileSize })) continue;
      tiles.delete(key);
      spare.push(tile);
    }
    const last = (end: number, length: number) => Math.ceil(Math.min(end, length) / tileSize);
    for (let col = Math.max(Math.floor(seen.x / tileSize), 0); col < last(seen.x + seen.width, size.width); col++) {
      for (let row = Math.max(Math.floor(seen.y / tileSize), 0); row < last(seen.y + seen.height, size.height); row++) {
        const key = `${row}_${col}`;
        if (tiles.has(key)) continue;
        const tile = spare.pop() ?? this.groundLayer.add(new Picture());
        tile.x = col * tileSize;
        tile.y = row * tileSize;
        tile.source = this.getTileSource(col, row);
        tiles.set(key, tile);
      }
    }
    for (const tile of spare) tile.removeSelf();
  }

  /** What the screen shows of the map, and a little more. */
  getDisplayRect(): Area {
    const { width, height } = stage;
    return { x: -this.x - SPARE, y: -this.y - SPARE, width: width + 2 * SPARE, height: height + 2 * SPARE };
  }

  isInDisplayRect(area: Area): boolean {
    return meet(this.getDisplayRect(), area);
  }

  isEntityInDisplayRect({ x, y, anchorX, anchorY, width, height }: Visual): boolean {
    return this.isInDisplayRect({ x: x - anchorX, y: y - anchorY, width, height });
  }

  addDrop<T extends Visual>(object: T): T {
    return this.dropLayer.add(object);
  }
  addBottomEffect<T extends Visual>(object: T): T {
    return this.bottomEffectLayer.add(object);
  }
  addEntity<T extends Visual>(object: T): T {
    return this.entityLayer.add(object);
  }
  addTopEffect<T extends Visual>(object: T): T {
    return this.topEffectLayer.add(object);
  }
  addEntityShadow<T extends Visual>(object: T): T {
    return this.shadowLayer.add(object);
  }

  /** Health bars of a group lie together. */
  addBlood<T extends Visual>(object: T, group = 'default'): T {
    let bloods = this.bloods.get(group);
    if (!bloods) this.bloods.set(group, (bloods = this.bloodLayer.add(new Group())));
    return bloods.add(object);
  }

  clearBloodLayer(): void {
    this.bloodLayer.clear();
    this.bloods.clear();
  }

  /** Takes out all but the ground. */
  clearAground(): void {
    for (const layer of [this.dropLayer, this.bottomEffectLayer, this.shadowLayer]) layer.clear();
    for (const layer of [this.entityLayer, this.topEffectLayer]) layer.clear();
    this.clearBloodLayer();
  }

  /** Puts the figures in order; those further down lie in front. */
  sortEntity(compare = (a: Visual, b: Visual) => a.y - b.y): void {
    const { entityLayer } = this;
    const entities = Array.from({ length: entityLayer.count }, (_, i) => entityLayer.at(i)!);
    entities.sort(compare).forEach((entity, i) => entityLayer.add(entity, i));
  }

  isWalkable(x: number, y: number, inPixels = false): boolean {
    const size = inPixels ? this.gridSize : 1;
    return this.grid.isWalkable(Math.floor(x / size), Math.floor(y / size));
  }

  isHidden(x: number, y: number, inPixels = false): boolean {
    const size = inPixels ? this.gridSize : 1;
    return this.grid.isHidden(Math.floor(x / size), Math.floor(y / size));
  }

  destructor(): void {
    this.thumb.offAll(this);
    this.tiles.clear();
    this.clear();
  }

  /** The whole map in small. Without it there are no tiles. */
  protected getThumbSource(): string | Texture | null {
    return null;
  }

  protected getTileSource(col: number, row: number): string | Texture | null {
    return `${row}_${col}`;
  }

  protected onTouchBegin(_touch: Touch): void {}

  protected onTap(_touch: Touch): void {}

  private thumbShown() {
    this.thumbLoaded = true;
    this.updateTiles();
  }

  private dropTiles() {
    for (const tile of this.tiles.values()) tile.removeSelf();
    this.tiles.clear();
  }

  private layer(): Group {
    return this.add(new Group());
  }
}
