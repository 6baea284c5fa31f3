import type { Group, Skeleton } from '../../engine';
import { DBFactory } from '../../framework/anim/DBFactory';
import { Pooled } from '../../framework/anim/Pooled';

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
