import type { Art, Id } from '../kinds';

/** So many heroes of one camp; of any one where no camp is named. */
export interface HaloNeed {
  Camp?: number;
  CampHeroCnt: number;
}

/** What camps that fight together give to their side. */
export interface HaloCnf {
  /** Left out where it only explains. */
  OpenType?: HaloNeed[];
  /** Of several that hold, the highest counts. */
  AttrSort?: number;
  /** The order in the list of halos. */
  ClSort: number;
  HaloAttributeNo?: Id<'HaloAttrData'>;
  Icon: Art<'img_zhandhoubuzheng_zhenron{}_png'>;
  HaloTermTips: string;
  HaloTermAttrTips?: string;
}
