import { BaseModel } from '../../framework/event/BaseModel';

/** Tells when the player has chosen an awakening: "EVENT_AWAKE_CHOOSE". */
export class ForgeHouseModel extends BaseModel {}
