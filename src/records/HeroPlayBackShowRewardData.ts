import type { HeroPlayBackRinfo } from './HeroPlayBackRinfo';

/** What giving heroes back would bring, and how it is shown. */
export class HeroPlayBackShowRewardData {
  rinfo: HeroPlayBackRinfo[] = [];
  show_type = 1;
}
