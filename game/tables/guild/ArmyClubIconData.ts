/** The emblems of legions. */
export interface ArmyClubIconData {
  ImgRes: string;
}
