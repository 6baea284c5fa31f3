import type { Group, Visual } from '../../engine';

/** Shows objects again that have served: what enters the stage anew must be prepared for drawing anew. */
export class Pooled<T extends Visual> {
  private readonly idle: T[] = [];

  constructor(private readonly make: () => T) {}

  show(place: Group): T {
    const one = this.idle.pop() ?? this.make();
    if (one.parent !== place) place.take(one);
    one.visible = true;
    return one;
  }

  /** It stays where it is, unseen, until somebody needs one. */
  hide(one: T): void {
    one.visible = false;
    this.idle.push(one);
  }
}
