import { type Clock, type Parts, Tween } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { StringUtils } from '../../../framework/util/StringUtils';
import { BaseView } from '../../../framework/view/BaseView';
import { full, onPicture } from '../../../ui/kit/look';

/** The form that names the round. */
const ROUND = 2;
const SWORDS = 'icon/funcicons/arena.png';
const sword = { is: 'Picture', midY: 0, width: 112, height: 112, source: SWORDS } as const;

const skin = {
  self: { is: 'Self', left: 0, right: 0, midY: 0, height: 120, anchorY: 60, visible: false, touchable: false, childrenTouchable: false },
  imgBack: { is: 'Picture', ...full, source: 'kit/notice' },
  imgLeft: { ...sword, midX: -230 },
  imgRight: { ...sword, midX: 230 },
  gpWords: { is: 'Group', midX: 0, midY: 0, width: 0, height: 0, parts: {
    labStart: { is: 'Label', ...onPicture.title, size: 72, letterGap: 12, edge: 5, midX: 0, midY: 0 },
  } },
} satisfies Parts;

/** Says that the battle begins. It moves in the time of that battle. */
export class FightStartEffetcView extends BaseView<typeof skin> {
  static override skin: object = skin;
  private played: (() => void) | null = null;

  constructor(private readonly time: Clock) {
    super();
  }

  /** Form 2 names the round of a battle of several. */
  init(form: number, _isBoss = false, round = 0): void {
    this.ui.labStart.text = form === ROUND ? StringUtils.format(Lang.FIGHT_ROUND, round) : Lang.FIGHT_BEGINS;
  }

  /** Plays once, and calls at its end: also when it is taken away before. */
  setTime2Play(played: () => void): void {
    const { time: clock, ui: { gpWords, imgLeft, imgRight } } = this;
    this.played = played;
    this.visible = true;
    Tween.of(this, { clock }).set({ alpha: 0, scaleY: 0.3 }).to({ alpha: 1, scaleY: 1 }, 130, 'sineOut').wait(650)
      .to({ alpha: 0, scaleY: 0.3 }, 120).call(() => this.stop());
    Tween.of(gpWords, { clock }).set({ scale: 1.6 }).to({ scale: 1 }, 180, 'backOut');
    Tween.of(imgLeft, { clock }).set({ offsetX: -300 }).to({ offsetX: 0 }, 200, 'sineOut');
    Tween.of(imgRight, { clock }).set({ offsetX: 300 }).to({ offsetX: 0 }, 200, 'sineOut');
  }

  stop(): void {
    this.removeSelf();
    const { played, ui } = this;
    for (const one of [this, ui.gpWords, ui.imgLeft, ui.imgRight]) Tween.stop(one);
    this.played = null;
    played?.();
  }
}
