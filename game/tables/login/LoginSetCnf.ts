import type { Int } from '../kinds';

/** What the login screen shows: 1 or 0. */
export interface LoginSetCnf {
  AgeImgIsShow: Int;
  HealthIsShow: Int;
  PubIsShow: Int;
  BtnCutIsShow: Int;
  BtnNoticeIsShow: Int;
  BtnRepairIsShow: Int;
  DBLightIsShow: Int;
  DBNvzhuIsShow: Int;
  DBFlowerIsShow: Int;
  DBHaloIsShow: Int;
  /** The figures, and where each of their parts stands. */
  DBLoginNvzhuMultil: { dbName: string; pos: [number, number][] }[];
}

export type Table = LoginSetCnf;
