import { GuildMemberRend } from './GuildMemberRend';

/** The same with how active he is in the legion. */
export class GuildMemberArmyRend extends GuildMemberRend {
  protected override get contribution(): string {
    return `${this.data.actGrade}`;
  }
}
