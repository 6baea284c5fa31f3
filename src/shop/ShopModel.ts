import { BaseModel } from '../framework/event/BaseModel';

/** Announces what the shops have sold. */
export class ShopModel extends BaseModel {}
