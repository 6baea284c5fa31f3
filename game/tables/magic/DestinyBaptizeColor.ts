/** The grades of washed values; 0 stands for a place that is still closed. */
export interface DestinyBaptizeColor {
  Name: string;
  /** The colours of its words and of the line around them, such as "0xffffff". */
  Text: string;
  Border: string;
}
