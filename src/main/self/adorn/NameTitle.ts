/** A title, with all that its row shows. */
export interface NameTitle {
  TitleNo: number;
  /** Its place among those of its kind. */
  id: number;
  IsActivate: boolean;
  IsAdorn: boolean;
  /** The one that was tapped last. */
  IsChoose: boolean;
  IsAcShow: boolean;
  IsHideCtrl: boolean;
  GainDesc: string;
  /** In percent. */
  ImgScale: number;
  AttrNo: number;
  /** When it ends, in the server's seconds; 0 for never. */
  Time: number;
  JumpTo: number;
  GetWayId: number;
}
