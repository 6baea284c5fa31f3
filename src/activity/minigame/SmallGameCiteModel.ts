import { BaseModel } from '../../framework/event/BaseModel';

/** What small games of other makers tell this one: nothing yet. */
export class SmallGameCiteModel extends BaseModel {}
