import type { Button, CheckBox, Label, Parts, Picture } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { DateUtils } from '../../../framework/util/DateUtils';
import { HOUR } from '../../../framework/util/seconds';
import { Span } from '../../../framework/util/timeStyles';
import { colours, onPaper, small } from '../../../ui/kit/look';

/** What wears, unlocks or leads to a thing: on the right of its row. */
export const wearParts = {
  imgControl: { is: 'Picture', right: 16, midY: 14, width: 166, height: 84, source: 'kit/slot', touchable: false },
  chkUse: { is: 'Check', right: 77, midY: 14, width: 44, tapSound: 0 },
  btnActive: { is: 'GoldButton', ...small, right: 24, midY: 14 },
  btnGo: { is: 'BlueButton', ...small, right: 24, midY: 14 },
  labTime: { is: 'Label', ...onPaper.note, right: 24, top: 22 },
} satisfies Parts;

interface WearParts {
  imgControl: Picture;
  chkUse: CheckBox;
  btnActive: Button & { red: boolean };
  btnGo: Button;
  labTime: Label;
}

interface Wearable {
  isOwned: boolean;
  isWorn: boolean;
  mayActivate: boolean;
  /** Seconds that are left; 0 for ever. */
  left: number;
}

/** Shows what can be done with a thing now. */
export function showWear({ imgControl, chkUse, btnActive, btnGo, labTime }: WearParts, thing: Wearable): void {
  const { isOwned, isWorn, mayActivate, left } = thing;
  Object.assign(imgControl, isOwned ? { scale: 0.7, right: 41 } : { scale: 1, right: 16 });
  Object.assign(chkUse, { visible: isOwned, selected: isWorn });
  Object.assign(btnActive, { visible: !isOwned && mayActivate, label: Lang.ACTIVE });
  Object.assign(btnGo, { visible: !isOwned && !mayActivate, label: Lang.GOGET });
  // A time that is nearly over counts as an hour.
  const time = left ? DateUtils.getFormatBySecond(Math.max(HOUR, left), Span.DAYS_AND_HOURS) : Lang.FOREVER;
  labTime.text = isOwned ? time : Lang.ACTIVE_STATE_NEVER;
  labTime.colour = isOwned ? colours.paper.gold : colours.paper.bad;
}
