/*
 * Draws two places side by side with an arrow between them. The owner adds the card to its own
 * group and calls `show` with both places; nothing else changes what it displays.
 */
import { type Parts, Widget } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { colours, onPicture } from '../../../ui/kit/look';

const side = { is: 'Group', top: 0, width: 180, height: 120 } as const;
/**
 * Both sides share these label styles, so that before and after stay level with each other.
 */
const note = { is: 'Label', ...onPicture.note, midX: 0, top: 0 } as const;
const place = { is: 'Label', ...onPicture.title, size: 46, letterGap: 0, midX: 0, top: 44 } as const;

const skin = {
  self: { is: 'Self', width: 520, height: 180, touchable: false, childrenTouchable: false },
  grpBefore: { ...side, left: 20, parts: { labBefore: { ...note, text: '挑战前' }, labOld: place } },
  imgArrow: { is: 'Picture', midX: 0, top: 46, width: 42, height: 50 },
  grpAfter: { ...side, right: 20, parts: { labAfter: { ...note, text: '挑战后' }, labNew: place } },
  labNote: { is: 'Label', ...onPicture.body, midX: 0, bottom: 8 },
} satisfies Parts;

/**
 * Place 0 means no place and is shown in words, while 12 becomes "12".
 */
const named = (rank: number) => (rank ? `${rank}` : Lang.CLOUD_TOP_TIT3);

/** The player's place on the ladder before a battle and after it. */
export class CloudTopResultCard extends Widget<typeof skin> {
  static override skin: object = skin;

  show(before: number, after: number): void {
    // Any difference counts as new. From 8 to 5 the arrow shows and the 5 takes the good colour;
    // from 8 to 8 the arrow is hidden and a note says that the place was kept.
    const { labOld, labNew, imgArrow, labNote } = this.ui, isNew = before !== after;
    labOld.text = named(before);
    labNew.text = named(after);
    labNew.colour = isNew ? colours.ink.good : colours.ink.word;
    imgArrow.visible = isNew;
    imgArrow.source = 'img_public_jiantou_5_png';
    labNote.text = isNew ? '' : Lang.CLOUD_TOP_KEPT;
  }
}
