import { Group, type Visual, Widget } from '../../engine';

/** Finds what lies in a view by name. */
export class UIContainerFinder {
  /** The part of that name of the container's skin, else of the first widget in it that has one. */
  static seekUIChild(container: Group, name: string): Visual | null {
    const own = container instanceof Widget ? container.part<Visual>(name) : null;
    return own ?? first(container, (child) => this.seekUIChild(child, name));
  }

  /** The container itself, a child, or the first further in, that has that display name. */
  static seekUIChildByName(container: Group, name: string): Visual | null {
    if (container.name === name) return container;
    return container.find(name) ?? first(container, (child) => this.seekUIChildByName(child, name));
  }
}

function first(container: Group, seek: (child: Group) => Visual | null): Visual | null {
  for (let i = 0; i < container.count; i++) {
    const child = container.at(i);
    const found = child instanceof Group ? seek(child) : null;
    if (found) return found;
  }
  return null;
}
