import type { Art, Id, Int } from '../kinds';

/** The contests of the hub, in their order. */
export interface ArenaEnterData {
  /** Opens its window. */
  funNo: Id<'ActivateData'>;
  Name: string;
  bg: Art<'contest_{}_jpg', string>;
  /** What it can bring. */
  RewardNo?: Id<'RewardData'>;
  redNo?: Id<'RedTipsData'>[];
  sysRedNo?: Int[];
}
