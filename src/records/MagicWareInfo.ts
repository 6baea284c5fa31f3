import type { MagicData, MagicStar } from '../../build/types/tables';
import { Conf } from '../framework/config/Conf';

/** What the server says of a magic ware that the player owns. */
export interface MagicState {
  MagicNo: number;
  Grade?: number;
  Star?: number;
  SmallStarLv?: number;
}

/** A magic ware, whether the player owns it or not. */
export class MagicWareInfo {
  ItemNo: number;
  cfg: MagicData;
  MagicInfo?: MagicState;
  /** The line of a high rarity that it has reached. */
  highRare?: number;
  subHighRare?: number;

  constructor(public Id: number) {
    this.cfg = Conf.MagicData[Id]!;
    this.ItemNo = this.cfg.ItemNo;
  }

  setInfo(info: MagicState | undefined): void {
    this.MagicInfo = info;
  }

  get isAct(): boolean {
    return !!this.MagicInfo;
  }

  /** Its skills at its present star. */
  get starCfg(): MagicStar | undefined {
    const { Star = 1, SmallStarLv = 0 } = this.MagicInfo ?? {};
    return Conf.MagicStar[this.Id]?.[Star]?.[SmallStarLv];
  }
}
