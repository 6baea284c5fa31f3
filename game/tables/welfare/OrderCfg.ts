import type { Art, Id, Int } from '../kinds';

/** The tabs of the orders' window. */
export interface OrderCfg {
  FuncId: Id<'ActivateData'>;
  /** When its red point shows. */
  RedTips: { redNo?: Id<'RedTipsData'>[]; sysRedNo?: Int[] };
  TabName: string;
  /** The page, and what it is made with. */
  ClassName: string;
  Param?: Int | Int[];
  Icon: Art<'icon/funcicons/{}.png', string>;
  /** What the order is about. */
  ShowWord?: string;
}
