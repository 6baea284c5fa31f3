import { BaseModel } from '../../framework/event/BaseModel';

/** When battles of teams were last shared, in the server's seconds; 0 for never. */
export class TeamArenaModel extends BaseModel {
  shareWorld = 0;
  shareGuild = 0;
  shareCross = 0;
  shareMatch = 0;
}
