/** What the peak championship calls its bouts. */
export interface LeagueChampionMatchName {
  TitName: string;
}
