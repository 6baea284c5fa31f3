import { GuildBountyResultFloatPanel } from './GuildBountyResultFloatPanel';

/** The same of a battle that has ended behind other screens. */
export class GuildBossResultFloatPanel extends GuildBountyResultFloatPanel {
  protected override readonly building = 1;
}
