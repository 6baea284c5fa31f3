import type { Label, Widget } from '../../engine';
import { CommonUtils } from '../../framework/util/CommonUtils';

const NARROW = 14;

/** Words of other languages are longer than Chinese ones. */
export function narrow(...buttons: readonly Widget[]): void {
  if (!CommonUtils.getIsCn()) for (const button of buttons) button.part<Label>('label')!.size = NARROW;
}
