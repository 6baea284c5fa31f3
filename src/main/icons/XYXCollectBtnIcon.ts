import { CommonIconBtn } from './CommonIconBtn';

/** Leads to the host's collection of small games. */
export class XYXCollectBtnIcon extends CommonIconBtn {}
