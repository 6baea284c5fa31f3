/*
 * Shows one player of the podium as a figure with his name, or a note that the place is free.
 * setRank lays out the step for a place, dataChanged fills it, and the two animated lights are
 * made once a player is there. They are released when the place becomes empty or the item leaves
 * the stage.
 */
import type { cpfleaguechampion } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import type { BaseUIEntity } from '../../../framework/anim/BaseUIEntity';
import { createDB } from '../../../framework/anim/createDB';
import { RoleHelper } from '../../../role/RoleHelper';
import { fitWords } from '../../../ui/kit/fitWords';
import { onPicture } from '../../../ui/kit/look';
import { PeakItemBase } from '../PeakItemBase';

const WIDTH = 220;
const NAME = 22;
/** Where one stands, by his place. */
const FEET = [316, 350, 374] as const;

const skin = {
  self: { is: 'Self', width: WIDTH, height: 490 },
  imgStep: { is: 'Picture', midX: 0, bottom: 20 },
  gpBase: { is: 'Group', x: WIDTH / 2 },
  gpPlayer: {
    is: 'Group', left: 0, right: 0, top: 0, bottom: 0, childrenTouchable: false, parts: {
      figure: { is: 'HeroFigure', x: WIDTH / 2 },
      gpTitle: { is: 'Group', x: WIDTH / 2 },
      lblName: { is: 'Label', ...onPicture.strong, size: NAME, midX: 0, bottom: 0 },
    },
  },
  gpNone: { is: 'Label', ...onPicture.note, midX: 0, bottom: 0, text: '虚位以待' },
  btnLike: { is: 'LikeButton', midX: 0, top: 0, visible: false },
} satisfies Parts;

/** One of the first three of the last season, on his step. */
export class PeakTopItem extends PeakItemBase<cpfleaguechampion.MatchPlayer | null, typeof skin> {
  static override skin: object = skin;
  private place = 1;
  private lights: BaseUIEntity[] = [];

  /**
   * Has to come before the data, because lighten chooses its animations by `place`. For place 1
   * the feet are at 316 and the title at 316 - 250 = 66. A place without an entry in FEET stands
   * as high as the first.
   */
  setRank(place: number): void {
    const { imgStep, gpBase, gpTitle, figure } = this.ui, feet = FEET[place - 1] ?? FEET[0];
    this.place = place;
    imgStep.source = `kit/podium-${place}`;
    figure.y = gpBase.y = feet;
    gpTitle.y = feet - 250;
  }

  protected override addEvents(): void {
    // Nothing is sent for an empty place or a player without a rank.
    this.addTouchEvent(this.ui.btnLike, () => this.data?.rank && this.ctrl.sendLike(this.data.rank));
  }

  protected override dataChanged(): void {
    const { data, ui: { gpPlayer, gpNone, figure, lblName } } = this;
    gpPlayer.visible = !!data;
    gpNone.visible = !data;
    // Called without a player too, with an empty model, so that the figure of the one before does
    // not stay.
    figure.show(data?.model ?? '');
    if (!data) return this.darken();
    lblName.text = RoleHelper.serAndName(data.srvname, data.name);
    // 8 less than the item's width keeps long names off its edges.
    fitWords(lblName, NAME, WIDTH - 8, 32);
    // New data for the same place keeps the lights that burn; making them again would lose hold of
    // the old ones, and darken could not release them.
    if (!this.lights.length) this.lighten();
  }

  protected override leftStage(): void {
    super.leftStage();
    // The lights are not left to the item's removal but released here by hand.
    this.darken();
    this.ui.figure.show('');
  }

  /** Light on his step, and his title over him. */
  private lighten() {
    const { gpBase, gpTitle } = this.ui, { place } = this;
    this.lights = [
      createDB({ dbName: place === 1 ? 'zhigaodiyi' : 'zhigaodier' }, 0, 0, gpBase),
      createDB({ dbName: ['zhigao3', 'zhigao2', 'zhigao1'][place - 1] ?? 'zhigao1' }, 0, 0, gpTitle),
    ];
  }

  private darken() {
    for (const light of this.lights) light.release();
    // The empty list is also the sign for dataChanged that lights may be made again.
    this.lights = [];
  }
}
