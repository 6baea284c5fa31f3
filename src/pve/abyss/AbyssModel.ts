import { BaseModel } from '../../framework/event/BaseModel';

/** The abyss. It tells "LAST_STAGE_REF" with the chapter that has just opened. */
export class AbyssModel extends BaseModel {}
