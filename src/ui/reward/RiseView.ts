import { type Group, type Parts, Picture, type Visual } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { DisplayUtils } from '../../framework/util/DisplayUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { HeroItemInfo } from '../../records/HeroItemInfo';
import type { PropItemInfo } from '../../records/PropItemInfo';
import type { AttrStep } from '../attr/AttrStepRow';
import { AvatarItemBigView } from '../head/AvatarItemBigView';
import { BasePropItemBigWithName } from '../item/BasePropItemBigWithName';
import { landInTurn } from '../kit/arriveNow';
import { darkVeil, onPaper, onPicture } from '../kit/look';

/** An item, a hero, or the name of a picture. */
type Thing = PropItemInfo | HeroItemInfo | string;

/** What has become better. */
export interface Rise {
  /** The picture of the title. */
  title?: string;
  before?: Thing;
  after: Thing;
  /** `AttrSteps.of(now, next)` makes them. */
  steps?: readonly AttrStep[];
  /** What the thing can do now; the words are a styled text. */
  skill?: { name: string; words: string; icon?: string };
  /** Called when the player has seen enough. */
  closed?: () => void;
}

const { setVisibleAndLayout } = DisplayUtils;
const ROW = 58;
const AROUND = 40;
const SIDE = 120;

const skin = {
  // Names stand on it, also over a window of light paper.
  backRect: darkVeil,
  grpAll: {
    is: 'Group', midX: 0, midY: -30, column: { gap: 24, alignX: 'middle' }, childrenTouchable: false, parts: {
      comRewardView: { is: 'ComRewardBg' },
      grpThings: {
        is: 'Group', row: { gap: 56, alignY: 'middle' }, parts: {
          grpBefore: { is: 'Group' }, imgTo: { is: 'Picture', source: 'kit/becomes', scale: 1.3, offsetY: -14 }, grpAfter: { is: 'Group' },
        },
      },
      card: {
        is: 'Paper', width: 620, parts: { steps: { is: 'AttrSteps', left: 20, right: 20, top: 20 } },
      },
      grpSkill: {
        is: 'Group', width: 620, height: 142, parts: {
          bgSkill: { is: 'Picture', left: 0, right: 0, top: 0, bottom: 0, source: 'kit/row-own' },
          imgSkill: { is: 'Picture', left: 24, midY: 0, width: 92, height: 92 },
          labSkill: { is: 'Label', ...onPaper.heading, left: 136, top: 20 },
          labWords: { is: 'Label', ...onPaper.note, left: 136, top: 62, maxWidth: 460, lineGap: 4 },
        },
      },
    },
  },
  imgTipsClose: { is: 'Label', ...onPicture.note, midX: 0, bottom: 36 },
} satisfies Parts;

/** Something has become better: before and after, and all that it has won. Windows derive from it: `open` calls `show`. */
export abstract class RiseView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override titNameSource = 'img_tupochenggong_ysz_png';
  private closed: (() => void) | undefined;

  override close(): void {
    super.close();
    this.seen();
  }

  protected show({ title = this.titNameSource, before, after, steps = [], skill, closed }: Rise): void {
    this.seen();
    this.closed = closed;
    const { grpThings, grpBefore, grpAfter, imgTo, card, steps: list, grpSkill, imgSkill, labSkill, labWords, imgTipsClose } = this.ui;
    this.hideBtnClose();
    imgTipsClose.text = Lang.CLOSE_EMPTY_TIPS;
    this.showRewardTitle();
    this.setImgTitle(title);
    fill(grpBefore, before);
    fill(grpAfter, after);
    for (const [part, isThere] of [[grpBefore, before], [imgTo, before], [card, steps.length], [grpSkill, skill]] as const) {
      setVisibleAndLayout(part, !!isThere);
    }
    card.height = AROUND + steps.length * ROW;
    list.rows.replaceAll(steps);
    imgSkill.source = skill?.icon ?? null;
    labSkill.text = skill?.name ?? '';
    labWords.runs = TextFlow(skill?.words ?? '');
    labSkill.left = labWords.left = skill?.icon ? 136 : 28;
    landInTurn([grpThings, card, grpSkill]);
  }

  /** A next rise can come before this one is closed. */
  private seen() {
    const { closed } = this;
    this.closed = undefined;
    closed?.();
  }
}

function pictureOf(thing: Thing): Visual {
  if (typeof thing === 'string') return Object.assign(new Picture(thing), { width: SIDE, height: SIDE });
  if (thing instanceof HeroItemInfo) return Object.assign(new AvatarItemBigView(), { data: thing });
  return Object.assign(new BasePropItemBigWithName(), { isDark: true, data: thing });
}

function fill(group: Group, thing: Thing | undefined) {
  group.clear();
  if (thing) group.add(pictureOf(thing));
}
