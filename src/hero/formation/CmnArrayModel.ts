import { BaseModel } from '../../framework/event/BaseModel';

/** The line-ups that several modes share. */
export class CmnArrayModel extends BaseModel {}
