import { TowerYLConst } from './TowerYLConst';

/** A floor of the spirit tower, or the end behind the last one. */
export class TowerInfoYL {
  constructor(readonly TowerNum: number, readonly Status: number, readonly fid?: string) {}

  static createTopTower(floor: number): TowerInfoYL {
    return new TowerInfoYL(floor, TowerYLConst.TowerStatus.TOP);
  }
}
