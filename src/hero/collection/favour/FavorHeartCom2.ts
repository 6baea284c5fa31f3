import { FavorHeartCom } from './FavorHeartCom';

/** A full heart with any level. */
export class FavorHeartCom2 extends FavorHeartCom {
  setLv(level: number): void {
    this.write(level, 1);
  }
}
