import type { Picture } from '../engine';
import { PathUtil } from '../framework/util/PathUtil';

/** The bones of the first circle; those of the others follow. */
const FIRST = 801;

/** Knows the bones that heroes carry. Each of their four circles serves the heroes of one career. */
export class MYZLHelp {
  /** What the circles of bones are called, by their type from 1 on. */
  static readonly circleNames: readonly string[] = [];

  /** Is it spent on them? */
  static isExpItem(_itemNo: number): boolean {
    return false;
  }

  static subKind2CircleId(subKind: number): number {
    return subKind - FIRST + 1;
  }

  /** The sign of a circle: that of its career. */
  static circleTag(circle: number): string {
    return `com_career_${circle}_png`;
  }

  static setItemIcon(image: Picture, itemNo: number, _rare?: number): void {
    image.source = PathUtil.getIconPath(itemNo);
  }
}
