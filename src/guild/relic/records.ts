import type { cclubleague } from '../../../build/types/messages';
import type { GuildRelicHeroInfo } from '../../records/GuildRelicHeroInfo';
import type { PropItemInfo } from '../../records/PropItemInfo';

/** A place in a bracket. Without a guild it is still open. */
export interface RelicRiseInfo {
  /** The stage of its column, as `getStrongIndex` counts; 6 for the champion. */
  RiseState: number;
  GuildId?: number;
  GuildName?: string;
  GuildHead?: number;
  GuildHeadBtm?: number;
  ServerId?: number;
  ServerName?: string;
  IsPass?: number;
  BattleState?: number;
  RiseGroup?: number;
  RiseIndex?: number;
}

export interface RelicBoxInfo {
  BoxNo: number;
  BoxType: number;
  /** Somebody has opened it. */
  IsGet: boolean;
  PlayerName?: string;
  Uid?: number;
  ServerName?: string;
  Reward?: PropItemInfo;
}

export interface RelicLogInfo {
  LogDate: string;
  LogContent: string;
  LogNo: number;
  LogType: number;
  IsMyGuild: boolean;
}

/** A hero of somebody else's team: whose it is, and in which battle it stands. */
export type TeamHero = GuildRelicHeroInfo & { BattleType?: number; Uid?: number };

/** A stronghold, as it was asked for. `id` and `server_id` are known where it was opened from the map. */
export type Stronghold = cclubleague.S2c_battle_info & { id?: number; server_id?: number };

/** A team of the guild, in the order in which they fight. */
export type TeamEntry = cclubleague.Formation;

/** A battle of a match; those that the left side wins in a row are counted. */
export type RoundEntry = cclubleague.Round & { LeftWinNum?: number };

/** Who has attacked a stronghold, with the heroes of his teams. */
export type Attacker = Omit<cclubleague.Attacker, 'role_info'> & { role_info: { hero_info: TeamHero[]; assist?: TeamHero }[] };

/** A place for a magic ware. */
export interface MagicPlace {
  Pos: number;
  ItemNo?: number;
  isOpen: boolean;
}
