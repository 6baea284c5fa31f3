/*
 * Shows a short banner across the screen: a line of words, a round, or two names with VS between
 * them. `init` chooses the words, and `setTime2Play` then makes it visible and runs it on the
 * clock that the constructor was given. The end of the tween, a touch and a call from outside all
 * meet in `stop`.
 */
import { type Clock, type Parts, stage, Tween } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { StringUtils } from '../../../framework/util/StringUtils';
import { BaseView } from '../../../framework/view/BaseView';
import { full, onPicture } from '../../../ui/kit/look';

/** What it says: that the battle begins, who fights whom, or which round it is. */
export const StartForm = { PLAIN: 0, NAMED: 1, NUMBERED: 2 } as const;
const SWORDS = 'icon/funcicons/battle.png';
const side = { is: 'Group', midY: 0, width: 220, height: 112 } as const;
/**
 * The swords give way to the names in the state `named`, which `init` sets.
 */
const sword = { is: 'Picture', midX: 0, midY: 0, width: 112, height: 112, source: SWORDS, in: { named: { visible: false } } } as const;
const name = { is: 'Label', ...onPicture.title, size: 28, letterGap: 0, midX: 0, midY: 0, maxWidth: 220 } as const;

const skin = {
  self: { is: 'Self', left: 0, right: 0, midY: 0, height: 120, anchorY: 60, visible: false, touchable: false, childrenTouchable: false },
  imgBack: { is: 'Picture', ...full, source: 'kit/notice' },
  gpLeft: { ...side, midX: -230, parts: { imgLeft: sword, labLeft: name } },
  gpRight: { ...side, midX: 230, parts: { imgRight: sword, labRight: name } },
  gpWords: { is: 'Group', midX: 0, midY: 0, width: 0, height: 0, parts: {
    labStart: { is: 'Label', ...onPicture.title, size: 72, letterGap: 12, edge: 5, midX: 0, midY: 0 },
  } },
} satisfies Parts<'named'>;

/** Says that the battle begins. It moves in the time of that battle. */
export class FightStartEffetcView extends BaseView<typeof skin> {
  static override skin: object = skin;
  private played: (() => void) | null = null;

  constructor(private readonly time: Clock) {
    super();
  }

  init(form: number, round = 0, nameA = '', nameB = ''): void {
    const { labStart, labLeft, labRight } = this.ui;
    labStart.text = form === StartForm.NUMBERED ? StringUtils.format(Lang.FIGHT_ROUND, round) : Lang.FIGHT_BEGINS;
    // The other two forms keep the swords, and the names passed in go unused.
    if (form !== StartForm.NAMED) return;
    this.state = 'named';
    labStart.text = 'VS';
    labLeft.text = nameA;
    labRight.text = nameB;
  }

  /** Plays once, or until a finger comes down, and calls at its end: also when it is taken away before. */
  setTime2Play(played: () => void): void {
    const { time: clock, ui: { gpWords, gpLeft, gpRight } } = this;
    this.played = played;
    this.visible = true;
    stage.on('down', this.stop, this);
    // Comes in 130 ms, stands 650 and goes in 120, so an untouched banner calls back after 900 ms
    // of the battle's clock. The three tweens below are over within 200.
    Tween.of(this, { clock }).set({ alpha: 0, scaleY: 0.3 }).to({ alpha: 1, scaleY: 1 }, 130, 'sineOut').wait(650)
      .to({ alpha: 0, scaleY: 0.3 }, 120).call(() => this.stop());
    Tween.of(gpWords, { clock }).set({ scale: 1.6 }).to({ scale: 1 }, 180, 'backOut');
    Tween.of(gpLeft, { clock }).set({ offsetX: -300 }).to({ offsetX: 0 }, 200, 'sineOut');
    Tween.of(gpRight, { clock }).set({ offsetX: 300 }).to({ offsetX: 0 }, 200, 'sineOut');
  }

  stop(): void {
    this.removeSelf();
    stage.off('down', this.stop, this);
    // The callback is taken and cleared before it is called, so a second `stop` calls nobody, and
    // the callback may itself call `stop`. Before `setTime2Play` there is none to call.
    const { played, ui } = this;
    for (const one of [this, ui.gpWords, ui.gpLeft, ui.gpRight]) Tween.stop(one);
    this.played = null;
    played?.();
  }
}
