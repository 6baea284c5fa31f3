import { GuildModel } from '../core/GuildModel';
import { type Feast, serversFeast } from './feasts';
import { GuildDishModel } from './GuildDishModel';

/** In the stage of several servers. */
const ARRIVED = 2;

/** The same of the feast that guilds of several servers hold. */
export class GuildDishKFModel extends GuildDishModel {
  override readonly feast: Feast = serversFeast;

  override init(): void {
    super.init();
    this.observe(GuildModel.ins().enterCrossGuild, () => this.postTime());
  }

  protected override get isGuest(): boolean {
    return super.isGuest && GuildModel.ins().enterCrossGuildType === ARRIVED;
  }
}
