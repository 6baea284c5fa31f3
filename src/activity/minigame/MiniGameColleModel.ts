import type { minigames } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';

/** What the host's collection of small games brings. */
export class MiniGameColleModel extends BaseModel {
  /**
   * Undefined until the first answer is in.
   */
  uiInfo: minigames.S2c_CollectUi | undefined;

  @post
  postCollectUiBack(info: minigames.S2c_CollectUi) {
    return (this.uiInfo = info);
  }

  @post
  postGetCollectReward(): void {}
}
