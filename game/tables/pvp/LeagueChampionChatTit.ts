import type { Int } from '../kinds';

/** What stands before the name of somebody who chats about the peak championship: the last one that his score reaches. */
export interface LeagueChampionChatTit {
  Score: Int;
  Color: string;
  Title: string;
}
