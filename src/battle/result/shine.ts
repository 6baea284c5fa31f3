import type { Group } from '../../engine';
import { BaseUIEntity } from '../../framework/anim/BaseUIEntity';

/** Adds an animation that comes in once and then goes on for ever; one of that name which is there begins again. */
export function shine(parent: Group, dbName: string, x: number, y: number, index = 0): void {
  parent.find(dbName)?.removeSelf();
  const db: BaseUIEntity = new BaseUIEntity({
    dbName, aniName: 'in', loopTime: 1, invisibleClean: false, onLoop: () => db.onLoop().play('loop'),
  });
  parent.add(Object.assign(db, { name: dbName, x, y, touchable: false }), index);
}
