import { frames, type Group, Picture, type Skeleton } from '../../engine';
import { DBFactory } from '../../framework/anim/DBFactory';
import { Pooled } from '../../framework/anim/Pooled';
import { RES_DIR_DB_EFFECT, RES_DIR_DB_ENTITY } from '../../framework/util/resDirs';
import type { Battle } from '../sim/Battle';
import type { FightEntityData } from '../sim/data/FightTeamData';
import { effectsOf, effectsOfSkills } from './effectsOf';

/** So clear that it is drawn, and nobody sees it. */
const UNSEEN = 0.004;
/** Pictures come up about so large: those that shrink a lot are sent in smaller copies too. */
const SIZE = 160;

/** The skeletons of a battle. It holds their memory until its view closes. */
export class FightArt {
  private readonly loading = new Map<string, Promise<void>>();
  private readonly pools = new Map<string, Pooled<Skeleton>>();
  private readonly made: Skeleton[] = [];
  private isClosed = false;

  /** Brings a skeleton. It never fails: one that cannot be had is not shown. */
  load(folder: string, name: string): Promise<void> {
    let loading = this.loading.get(name);
    if (!loading) this.loading.set(name, (loading = this.bring(folder, name)));
    return loading;
  }

  /** Brings all that a battle is drawn with. */
  async preload(battle: Battle): Promise<void> {
    await Promise.all([
      ...battle.entityMgr.getAllEntitysIncludeAssist().map(({ info }) => this.load(RES_DIR_DB_ENTITY, info._dbName)),
      ...Array.from(effectsOf(battle), (name) => this.load(RES_DIR_DB_EFFECT, name)),
    ]);
  }

  /** The same for somebody who comes later. */
  async preloadOne({ model, commonSkillId, skillList, rageSkillId }: FightEntityData): Promise<void> {
    const effects = effectsOfSkills([...commonSkillId, ...skillList, ...rageSkillId]);
    await Promise.all([
      this.load(RES_DIR_DB_ENTITY, model), ...Array.from(effects, (name) => this.load(RES_DIR_DB_EFFECT, name)),
    ]);
  }

  private async bring(folder: string, name: string) {
    const first = await DBFactory.build(folder, name, () => this.isClosed);
    if (!first) return;
    const keep = (one: Skeleton) => {
      this.made.push(one);
      return one;
    };
    const pool = new Pooled(() => keep(DBFactory.buildArmatureDisplay(name)!));
    pool.hide(keep(first));
    this.pools.set(name, pool);
  }

  /** Draws all of them and these pictures once, unseen: in the battle the graphics card has them, and nobody waits. */
  async drawOnce(place: Group, names: readonly string[]): Promise<void> {
    const all = Array.from(this.pools.keys(), (name) => this.show(name, place)!);
    const pictures = names.map((name) => place.add(Object.assign(new Picture(name), { width: SIZE, height: SIZE })));
    for (const one of all) {
      // Many begin with nothing, and end with nothing.
      const action = one.actions[0] ?? '';
      one.showAt(action, one.lengthOf(action) / 2000);
    }
    for (const one of [...all, ...pictures]) one.alpha = UNSEEN;
    await new Promise<void>((drawn) => frames.after(0, () => frames.after(0, drawn)));
    // What leaves the stage may be forgotten.
    for (const one of pictures) one.visible = false;
    if (!this.isClosed) for (const one of all) this.hide(one);
  }

  /** Shows a skeleton that is there; null where it is not. */
  show(name: string, place: Group): Skeleton | null {
    return this.pools.get(name)?.show(place) ?? null;
  }

  /** It has served, until somebody shows it again. */
  hide(skeleton: Skeleton): void {
    this.pools.get(skeleton.bodyName)!.hide(skeleton);
  }

  close(): void {
    this.isClosed = true;
    for (const one of this.made.splice(0)) DBFactory.destroyArmatureDisplay(one);
    this.pools.clear();
  }
}
