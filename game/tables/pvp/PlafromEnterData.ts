import type { Art, Id, Int, Window } from '../kinds';

/** The contests of all platforms, as they lie in their world. */
export interface PlafromEnterData {
  EnterId: Int;
  /** The picture of its name. */
  ImgTitle: Art<'{}', string>;
  OpenView: Window;
  /** Its red points: those of the client, and those of the server. */
  SysRed?: Int[];
  RedNo?: Id<'RedTipsData'>[];
  /** Where a tap means it. */
  TouchArea: { w: Int; h: Int };
}
