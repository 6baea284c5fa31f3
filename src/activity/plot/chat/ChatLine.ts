/** A line of the chat with the hero of a story. */
export interface ChatLine {
  themeactNo: number;
  tabNo: number;
  themeType: number;
  talkId: number;
  /** What he says, or what the player could answer. */
  msgs: readonly string[];
  isBoss: boolean;
  /** How far the player had read. */
  currTalkId: number;
  /** For so many seconds he types. */
  interVale: number;
  bossName: string;
  bossPhoto: number;
  /** The answer that was chosen, from 1 on. */
  chooseIdx: number;
}

/** What the player can answer. */
export interface Answer {
  /** From 1 on. */
  index: number;
  msg: string;
  talkId: number;
}
