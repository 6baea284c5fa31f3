import type { Group } from '../../engine';
import { BaseUIEntity, type DBSource } from './BaseUIEntity';

/**
 * Makes an animation and puts it into its parent, in front where no index is given. The animations of a list play one
 * after the other, each once; then it leaves its parent.
 */
export function createDB(
  source: DBSource | readonly DBSource[],
  x?: number,
  y?: number,
  parent?: Group | null,
  scaleX?: number,
  scaleY?: number,
  index?: number,
): BaseUIEntity {
  const [first, ...rest] = isList(source) ? source : [source];
  const entity = new BaseUIEntity(first);
  if (isList(source)) {
    entity.$dbInfoGroup = rest;
    entity.loopOnce();
  }
  if (x !== undefined) entity.x = x;
  if (y !== undefined) entity.y = y;
  if (scaleX !== undefined) entity.scaleX = scaleX;
  if (scaleY !== undefined) entity.scaleY = scaleY;
  return parent ? parent.add(entity, index) : entity;
}

const isList = (source: DBSource | readonly DBSource[]): source is readonly DBSource[] => Array.isArray(source);
