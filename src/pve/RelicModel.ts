import { BaseModel } from '../framework/event/BaseModel';
import { post } from '../framework/event/marks';

/** The relics of the player. */
export class RelicModel extends BaseModel {
  /** A relic has another level. */
  @post
  postGrade() {}
}
