import type { Int } from '../kinds';

/** What the hook is for each VIP level. */
export interface VipCampaignData {
  /** It holds so many hours. */
  MaxTime: Int;
  /** So many percent more experience, hero experience and gold. */
  Addition: Int;
}
