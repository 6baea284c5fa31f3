type Class<T> = new () => T;

const instances = new Map<Class<unknown>, unknown>();

/** Has one instance, made on first use. */
export class Singleton {
  static ins<T>(this: Class<T>): T {
    let one = instances.get(this) as T | undefined;
    if (!one) {
      one = new this();
      instances.set(this, one);
    }
    return one;
  }

  /** Forgets the instance; the next `ins` makes a new one. */
  static drop(this: Class<unknown>): void {
    instances.delete(this);
  }
}

/** Forgets every instance: the start of a new run in the same process. */
export const dropAll = () => instances.clear();
