import { time } from '../../engine';
import { StringUtils } from '../../framework/util/StringUtils';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { GuildModel } from './GuildModel';

const ENTERED = 2;
/** So long after it opens, in seconds, it is still news. */
const NEWS_TIME = 64_800;

/** The stage in which guilds of several servers play with each other. */
export class GuildScopeHelper {
  /** A key for the device's storage that is another one each day, for each role. */
  static getKey(name: string): string {
    const today = time.local();
    const parts = [today.getUTCFullYear(), today.getUTCMonth(), today.getUTCDate(), RoleModel.ins().getAttrValue(RoleAttr.Uid)];
    return StringUtils.format(`${name}_{0}_{1}_{2}_{3}`, ...parts);
  }

  /** What stands before a guild's name, once it plays with those of other servers. */
  static getServerName(server?: string): string {
    return server && GuildModel.ins().enterCrossGuildTime ? `[${server}]` : '';
  }

  /** Is the guild about to enter the stage, or has it just begun? */
  static checkGuildScopeActIsOpen(): boolean {
    const { enterCrossGuildType, advanceType, crossGuildOpenTime, adVanceOpenTime } = GuildModel.ins();
    if (enterCrossGuildType === ENTERED || advanceType === ENTERED) return false;
    const open = crossGuildOpenTime || adVanceOpenTime;
    return !!open && GameSceneModel.ins().serverTime < open + NEWS_TIME;
  }
}
