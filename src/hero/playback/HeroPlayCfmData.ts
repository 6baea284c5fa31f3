/** What the player is asked to agree to. */
export const CfmType = { GO_BACK: 2, PAID_RESET: 3, FREE_RESET: 6 } as const;

/** How a way back is paid. */
export const CostKind = { DIAMONDS: 1, ITEM: 2 } as const;

export interface HeroPlayCfmData {
  type: number;
  /** The picture of what it costs. */
  icon?: string;
  needNum: number;
  hasNum: number;
  itemNo?: number | 'realyuanbao';
  /** Of a way back: how it is paid. */
  extra?: number;
}
