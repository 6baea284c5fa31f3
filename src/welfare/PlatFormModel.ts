import type { welfare } from '../../build/types/messages';
import { BaseModel } from '../framework/event/BaseModel';
import { post } from '../framework/event/marks';

/** Welfare that the platform offers. */
export class PlatFormModel extends BaseModel {
  /** 0 while there is none. */
  openType = 0;
  urlData: readonly string[] = [];

  @post
  welfarepush({ openType, urlData }: welfare.S2c_IsOpen): void {
    this.openType = openType;
    this.urlData = urlData ?? [];
  }
}
