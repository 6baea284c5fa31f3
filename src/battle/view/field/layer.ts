import { Group } from '../../../engine';

/** A group without a box: what moves in it asks for no layout, and no touch looks for it. */
export function layer(name = ''): Group {
  return Object.assign(new Group(), { name, width: 0, height: 0, childrenTouchable: false });
}
