type Class<T, A extends unknown[]> = new (...args: A) => T;

interface Pool {
  readonly idle: object[];
  readonly resting: Set<object>;
}

/** Keeps objects that are not needed now for the next who needs one of their class. */
export class ObjectPool {
  private static readonly pools = new Map<Function, Pool>();
  /** What `pop` handed out at some time. */
  private static readonly known = new WeakSet<object>();

  /** An idle object as it was left, or a new one. */
  static pop<T extends object, A extends unknown[]>(type: Class<T, A>, ...args: A): T {
    const pool = this.pools.get(type);
    const idle = pool?.idle.pop() as T | undefined;
    if (idle) {
      pool!.resting.delete(idle);
      return idle;
    }
    const made = new type(...args);
    this.known.add(made);
    return made;
  }

  /** Takes an object back; false where it is not kept. */
  static push(object: object | null | undefined, max = Infinity): boolean {
    if (!object) return this.refuse('[ObjectPool] 无法回收空对象');
    if (!this.known.has(object)) return this.refuse('[ObjectPool] 不回收非对象池创建的对象');
    let pool = this.pools.get(object.constructor);
    if (!pool) this.pools.set(object.constructor, (pool = { idle: [], resting: new Set() }));
    if (pool.resting.has(object)) return this.refuse('[ObjectPool] 禁止重复回收，请检查回收逻辑是否存在问题！');
    if (pool.idle.length >= max) return false;
    pool.idle.push(object);
    pool.resting.add(object);
    return true;
  }

  /** Forgets the idle objects of a class, or all. */
  static clear(type?: Function): void {
    if (type) this.pools.delete(type);
    else this.pools.clear();
  }

  private static refuse(why: string): false {
    console.warn(why);
    return false;
  }
}
