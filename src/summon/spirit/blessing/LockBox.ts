/*
 * A check box drawn as a lock, pale at 0.4 until selected and then full. It has no logic of its
 * own; BaptizeAttrView listens for its change.
 */
import { CheckBox, type Parts } from '../../../engine';
import { full } from '../../../ui/kit/look';

const skin = {
  self: { is: 'Self', width: 56, height: 56 },
  imgBack: { is: 'Picture', ...full, source: 'kit/check-off', in: { selected: { source: 'kit/tab-ink-on' } } },
  imgLock: { is: 'Picture', midX: 0, midY: 0, width: 32, height: 36, source: 'kit/lock', alpha: 0.4, in: { selected: { alpha: 1 } } },
} satisfies Parts<'selected'>;

/** Keeps a blessing through the next wash. */
export class LockBox extends CheckBox {
  static override skin: object = skin;
}
