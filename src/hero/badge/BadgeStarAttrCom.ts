/*
 * Fixes the isLevel argument of its base class to false, so stars and their milestones are shown.
 */
import type { BadgeInfo, BadgeShowType } from './BadgeInfo';
import { BadgeLvAttrCom } from './BadgeLvAttrCom';

/** The same for its stars. */
export class BadgeStarAttrCom extends BadgeLvAttrCom {
  constructor(info: BadgeInfo, mode: BadgeShowType) {
    super(info, mode, false);
  }
}
