import type { Group } from '../../../engine';
import { RES_DIR_DB_ENTITY } from '../../../framework/util/resDirs';
import type { Battle } from '../../sim/Battle';
import type { BaseEntity } from '../../sim/entity/BaseEntity';
import type { FightArt } from '../FightArt';
import { Crowd } from './Crowd';
import { DarkMask } from './DarkMask';
import { FightBody } from './FightBody';
import { HeadBar } from './HeadBar';

/** All fighters of a battle as they are drawn, those further down in front. */
export class Bodies {
  readonly darkMask: DarkMask;
  private readonly bodies = new Map<BaseEntity, FightBody>();
  private readonly bars = new Map<BaseEntity, HeadBar>();
  private readonly crowd = new Crowd();
  /** The same bodies, for who compares each with each. */
  private readonly all: FightBody[] = [];
  /** What lies on the layer, back to front. */
  private readonly sorted: (FightBody | DarkMask)[] = [];
  private readonly windups = new Set<BaseEntity>();

  constructor(private readonly art: FightArt, private readonly layer: Group, private readonly headLayer: Group) {
    this.darkMask = layer.add(new DarkMask());
    this.sorted.push(this.darkMask);
  }

  /** Brings the bodies of all fighters, waiting ones too. Whom no file draws fights all the same. */
  async load({ entityMgr }: Battle): Promise<void> {
    await Promise.all(entityMgr.getAllEntitysIncludeAssist().map((entity) => this.add(entity)));
  }

  private async add(entity: BaseEntity) {
    if (this.bodies.has(entity)) return;
    const body = this.layer.add(new FightBody(entity));
    this.bodies.set(entity, body);
    this.bars.set(entity, this.headLayer.add(new HeadBar(body)));
    this.sorted.push(body);
    this.all.push(body);
    await this.art.load(RES_DIR_DB_ENTITY, entity.info._dbName);
    if (this.bodies.get(entity) === body) body.dress(this.art);
  }

  /** How a fighter is drawn; nothing for spirits and magic wares. */
  of(entity: BaseEntity): FightBody | undefined {
    return this.bodies.get(entity);
  }

  onWinupAction(on: boolean, entity: BaseEntity, hide: boolean): void {
    const body = this.bodies.get(entity), bar = this.bars.get(entity);
    if (on) this.windups.add(entity);
    else this.windups.delete(entity);
    if (body) body.isBright = on;
    if (bar) bar.isHidden = on && hide;
  }

  keepPlaces(): void {
    for (const body of this.bodies.values()) body.keepPlace();
  }

  draw(rest: number, cameraX: number, ms: number): void {
    const { all, darkMask, bars } = this, isDark = this.windups.size > 0;
    this.crowd.part(all, ms, cameraX);
    for (let i = 0; i < all.length; i++) all[i]!.draw(rest, ms);
    darkMask.x = cameraX;
    darkMask.draw(isDark, ms);
    for (const bar of bars.values()) bar.draw(ms, darkMask.part);
    this.sort();
  }

  /** Nearly always nothing has changed, and the drawing keeps what it has prepared. */
  private sort() {
    const { sorted, layer } = this;
    let isOld = false;
    for (let i = 1; i < sorted.length; i++) {
      const one = sorted[i]!, { order } = one;
      let at = i;
      for (; at > 0 && sorted[at - 1]!.order > order; at--) sorted[at] = sorted[at - 1]!;
      if (at === i) continue;
      sorted[at] = one;
      isOld = true;
    }
    if (isOld) for (let i = 0; i < sorted.length; i++) layer.add(sorted[i]!, i);
  }

  /** Who is out of the battle for good leaves the field. */
  dropGone(): void {
    const { bodies, bars, all, sorted } = this;
    for (const [entity, body] of bodies) {
      if (!entity._isGone) continue;
      body.undress(this.art);
      body.removeSelf();
      bars.get(entity)!.removeSelf();
      bodies.delete(entity);
      bars.delete(entity);
      all.splice(all.indexOf(body), 1);
      sorted.splice(sorted.indexOf(body), 1);
    }
  }

  /** All leave the field: another battle comes. */
  clear(): void {
    for (const body of this.bodies.values()) body.undress(this.art);
    for (const list of [this.bodies, this.bars]) {
      for (const one of list.values()) one.removeSelf();
      list.clear();
    }
    this.windups.clear();
    this.all.length = 0;
    this.sorted.splice(0, Infinity, this.darkMask);
  }
}
