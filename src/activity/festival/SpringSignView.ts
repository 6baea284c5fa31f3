/*
 * Shows the days of the spring's sign-in and plays petals before one is asked for. A row doesn't
 * send its request directly: it dispatches SPRING_SIGN_EFFECTPLAY with a callback, and play runs
 * that callback once the petals are done. The flag isPlaying lets one request through at a time.
 */
import type { Parts } from '../../engine';
import { playOnce } from '../../framework/anim/playOnce';
import { Lang } from '../../framework/config/Lang';
import { full } from '../../ui/kit/look';
import { eventPage } from '../theme/eventPage';
import { ThemeActBase } from '../theme/ThemeActBase';
import { days } from './festivalSkin';

const skin = {
  ...eventPage({ list: { ...days, rowClass: 'SpringSignItem', scale: 1.16 } } satisfies Parts),
  grpEffect: { is: 'Group', ...full, touchable: false, childrenTouchable: false },
} satisfies Parts;

/** The days of spring: each brings something, and who has missed one can make up for it. */
export class SpringSignView extends ThemeActBase<typeof skin> {
  static override skin: object = skin;
  private isPlaying = false;

  override onAdded(): void {
    super.onAdded();
    const { _model } = this;
    // Leaving may clear the petals before they are done; a flag left standing would block each
    // later request.
    this.isPlaying = false;
    this.setActTitleImg();
    this.ui.actImg.text = Lang.FESTIVAL_SIGN_WORDS;
    _model.onEv('SPRING_SIGN_EFFECTPLAY', this.play, this);
    this.refreshOn(this.refresh, ..._model.on('SPRING_SIGN_UPDATEUI', 'SPRING_SIGN_SIGN', 'SPRING_SIGN_FILLCHECK'));
    this.sentViewUiMsg();
  }

  override onRemoved(): void {
    super.onRemoved();
    this.ui.grpEffect.clear();
  }

  private refresh() {
    this.updateTime();
    const { signList = [] } = this._model.springSignUIData ?? {};
    // Copies keep the light's name out of the model's own days. Each day gets it, but a row shines
    // only when it is READY.
    this.ui.list.rows.replaceAll(signList.map((day) => ({ ...day, lightDB: 'festival_day' })));
  }

  /** Petals drift over the page, then the day is asked for. */
  private play(ask: () => void) {
    // A tap during the petals is dropped together with its callback, not queued.
    if (this.isPlaying) return;
    this.isPlaying = true;
    const { grpEffect } = this.ui, { width, height } = grpEffect;
    playOnce(grpEffect, {
      dbName: 'festival_petals', x: width / 2, y: height / 2, endsByTouch: true, done: () => {
        this.isPlaying = false;
        ask();
      },
    });
  }
}
