/** What the host gave at the start and the login added. It is filled in place. */
export interface LaunchData {
  /** Writes what `Log.trace` and `Log.warn` say. */
  dbg?: number | boolean;
  /** Keeps the logs of battles. */
  fightLog?: number | boolean;
  /** Empty or "zh" for Chinese. */
  lang?: string;
  isMiniGame?: number | boolean;
  isMiniGmAudit?: number | boolean;
  isShield?: number | boolean;
  isIOSSmall?: number | boolean;
  isSeaAuditing?: number | boolean;
  /** 1 where heroes may not speak. */
  isHexie?: number | boolean;
}

export const AppVars: LaunchData = {};
