import type { AirShipCfg } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import type { RedTipsParams } from '../../role/RedPointHelper';

/** A building of the city, as its row says it. */
export interface Building extends Omit<AirShipCfg, 'RedNo' | 'IsShow'> {
  /** What it leads to. */
  Id: string;
  IsShow: boolean;
  RedNo: RedTipsParams;
  /** Functions whose news show on its board. */
  FuncOpenId?: readonly number[];
}

/** All buildings in the order of their table: the later ones stand in front. */
export const buildings = (): Building[] =>
  Object.entries(Conf.AirShipCfg).map(([Id, row]: [string, AirShipCfg]) => ({
    ...row,
    Id,
    IsShow: row.IsShow === 1,
    ItemNo: row.IsShowItem ? row.ItemNo : 0,
    RedNo: { redNo: row.RedNo, sysRedNo: row.SysRedNo },
  }));

/** The red point that a building has once each login. */
export const loginRed = ({ Id }: Building) => `Airship${Id}`;
