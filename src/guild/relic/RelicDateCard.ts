/*
 * Shows one part of the war with its name, description and hours. The badge and the countdown
 * share the upper right corner, so exactly one of them is visible: the badge while the part runs,
 * the countdown until it begins.
 */
import type { Parts } from '../../engine';
import { BaseView } from '../../framework/view/BaseView';
import { full, onPaper } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', height: 130 },
  card: {
    is: 'Card', ...full, parts: {
      labName: { is: 'Label', ...onPaper.heading, left: 24, top: 16 },
      labWhat: { is: 'Label', ...onPaper.note, left: 24, top: 58 },
      labWhen: { is: 'Label', ...onPaper.note, left: 24, top: 90 },
      badgeOn: { is: 'Badge', right: 20, top: 20, colour: 'green', text: '进行中' },
      time: { is: 'Countdown', right: 22, top: 20 },
    },
  },
} satisfies Parts;

interface Event {
  readonly name: string;
  readonly what: string;
  readonly when: string;
  readonly isOn: boolean;
  /** When it begins next. */
  readonly next: number;
  /**
   * Called by way of the countdown, so it has no effect on a card that is on.
   */
  readonly done: () => void;
}

/** A part of the war, and when it begins. */
export class RelicDateCard extends BaseView<typeof skin> {
  static override skin: object = skin;

  show({ name, what, when, isOn, next, done }: Event): void {
    const { labName, labWhat, labWhen, badgeOn, time } = this.ui;
    labName.text = name;
    labWhat.text = what;
    labWhen.text = when;
    badgeOn.visible = isOn;
    time.visible = !isOn;
    // A running part has no start to wait for, so its countdown is not set.
    if (!isOn) time.until(next, done);
  }
}
