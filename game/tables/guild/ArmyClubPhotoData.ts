/** The flags behind the emblems of legions. */
export interface ArmyClubPhotoData {
  ImgRes: string;
}
