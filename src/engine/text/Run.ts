/** A stretch of text in one look. What it leaves out comes from the style of the whole text. */
export interface Run {
  text: string;
  size?: number;
  colour?: number;
  /** Width of the outline in pixels. */
  edge?: number;
  edgeColour?: number;
  underline?: boolean;
  bold?: boolean;
  italic?: boolean;
  /** A font of the device in place of the game's own: for names and messages that players typed. */
  family?: string;
  /** What a tap on the run tells. */
  link?: string;
  /** A picture in place of the text, as high as the line. */
  icon?: string;
}
