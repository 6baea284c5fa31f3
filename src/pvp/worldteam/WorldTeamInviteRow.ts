import { TeamAreInviteRenderer } from '../team/TeamAreInviteRenderer';
import { WorldTeamCtrl } from './WorldTeamCtrl';

/** Somebody who could be invited into the team. */
export class WorldTeamInviteRow extends TeamAreInviteRenderer {
  protected override invite(): void {
    WorldTeamCtrl.ins().invite(this.data.uid);
  }
}
