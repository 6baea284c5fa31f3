/** How far the lines of a magic ware have come. */
export class MagicLinesInfo {
  Id = 0;
  magicNo = 0;
  highRare = 1;
  subHighRare = 1;
}
