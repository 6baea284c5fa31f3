/*
 * Draws one cell that stands either for a whole team or for a single place in it. The `pos` in its
 * data decides: 0 brings the team's picture and power, while other numbers bring a hero's head or,
 * at an empty assist place, a word.
 */
import type { Parts } from '../../../engine';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { full, onPaper } from '../../../ui/kit/look';
import { SoundTabItemRender } from '../../../ui/tab/SoundTabItemRender';
import type { OfferedHero } from '../OfferedHero';

/** A place in one of the teams, or the team itself. */
export interface TeamPlace {
  /** Counted from 0. */
  readonly team: number;
  /** 1 to 5 on the field, 6 the assist; 0 stands for all of them. */
  readonly pos: number;
  readonly hero?: OfferedHero | null | undefined;
  /** Of the whole team. */
  readonly power?: number;
}

const skin = {
  self: { is: 'Self', width: 80, height: 84, touchable: true, childrenTouchable: false },
  imgBack: { is: 'Picture', ...full, source: 'kit/slot', in: { selected: { source: 'kit/row-own' } } },
  imgTeam: { is: 'Picture', midX: 0, top: 6, width: 72, height: 41 },
  labPower: { is: 'Label', ...onPaper.strong, size: 19, midX: 0, bottom: 8 },
  labAssist: { is: 'Label', ...onPaper.note, midX: 0, midY: 0, text: '助战' },
  head: { is: 'AvatarItemView', midX: 0, midY: 0, scale: 0.74 },
} satisfies Parts<'selected'>;

export class QueueCell extends SoundTabItemRender<TeamPlace, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgTeam, labPower, labAssist, head } = this.ui, { team, pos, hero, power = 0 } = this.data;
    // The pictures are numbered from 1 but `team` from 0, so team 0 takes the picture ending in
    // `biandui1_png`.
    imgTeam.source = pos ? null : `img_zhandhoubuzheng_biandui${team + 1}_png`;
    labPower.text = pos ? '' : CommonUtils.transNum(power);
    // With `pos` 6 and no hero the word shows; an empty place from 1 to 5 shows the bare slot.
    labAssist.visible = pos > 5 && !hero;
    head.visible = !!hero;
    if (hero) head.data = hero;
  }
}
