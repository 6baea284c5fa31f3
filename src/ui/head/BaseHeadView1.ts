/*
 * Lays the parts of the usual head out in a wider row, with the name to the right of the frame.
 */
import type { Parts } from '../../engine';
import { onPaper } from '../kit/look';
import { BaseHeadView, CommonHeadSkin } from './BaseHeadView';

/**
 * The level keeps its place on the frame: its right edge is at 300 - 220 = 80, as it is at 88 - 8
 * in the narrow skin.
 */
const CommonHead1Skin = {
  ...CommonHeadSkin,
  self: { is: 'Self', width: 300, height: 88 },
  comHead: { is: 'BaseHeadCom', left: 9, top: 9, width: 70, height: 70 },
  comFrame: { is: 'Picture', width: 88, height: 88 },
  groupGrade: { ...CommonHeadSkin.groupGrade, right: 220 },
  lab_name: { is: 'Label', ...onPaper.strong, left: 104, midY: 0, maxWidth: 196 },
} satisfies Parts;

/** The same with the name beside it. */
export class BaseHeadView1 extends BaseHeadView {
  static override skin: object = CommonHead1Skin;
}
