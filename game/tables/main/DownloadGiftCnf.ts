export interface DownloadGiftCnf {
  /** Asks whether the figures may be fetched that are missing on the phone. */
  ShowTips: string;
}

export type Table = DownloadGiftCnf;
