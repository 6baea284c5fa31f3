import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';

/** Hands on what the new players' feature says of itself. */
export class NewPeopleModel extends BaseModel {
  @post
  postMain<T>(main: T): T {
    return main;
  }

  @post
  postRew<T>(reward: T): T {
    return reward;
  }
}
