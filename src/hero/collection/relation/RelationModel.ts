import { BaseModel } from '../../../framework/event/BaseModel';

/** The bonds between heroes. */
export class RelationModel extends BaseModel {}
