/*
 * Describes the rows of the rankings as plain data, one skin for each sort of row. They are put
 * together from shared pieces by spreading: the place with its ground, the head with the name, and
 * the score group at the right. Later keys win over earlier ones, so a skin changes a shared part
 * by naming it again after the spread.
 */
import type { Parts } from '../../engine';
import { colours, full, onPaper } from '../../ui/kit/look';

/**
 * Only the ground reacts to a state: it changes its picture for myRank, while top and other look
 * the same here.
 */
type State = 'top' | 'other' | 'myRank';

/** The place of a row, on its ground. */
const place = {
  self: { is: 'Self', percentWidth: 100, height: 112 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row', in: { myRank: { source: 'kit/row-own' } } },
  imgRank: { is: 'Picture', x: 16, midY: 0, width: 76, height: 76 },
  labRank: { is: 'Label', ...onPaper.heading, x: 10, width: 88, alignX: 'middle', midY: 0 },
  labNoRank: { is: 'Label', ...onPaper.strong, x: 10, width: 88, alignX: 'middle', midY: 0 },
} satisfies Parts<State>;

const head = { comHead: { is: 'BaseHeadView', x: 108, midY: 0 }, labName: { is: 'Label', ...onPaper.strong, x: 220, midY: 0 } } satisfies Parts;

const power = { is: 'Picture', width: 32, height: 32, source: 'icon/funcicons/power.png' } as const;
const score = { is: 'Label', ...onPaper.heading, colour: colours.paper.gold } as const;
/**
 * Has no parts of its own; whoever spreads it must add them.
 */
const inRow = { is: 'Group', right: 24, midY: 0, row: { gap: 6, alignY: 'middle' } } as const;

export const MonRaceBaseItemSkin = {
  ...place, ...head, grpScore: { ...inRow, parts: { imgPower: power, labScore: score } },
} satisfies Parts<State>;

/**
 * The empty label stands at the same right edge as the group of stars, so the two would overlap if
 * both had something to show.
 */
export const MonRaceJingJieItemSkin = {
  ...place, ...head,
  grpStars: {
    ...inRow, parts: {
      labSection: { is: 'Label', ...onPaper.note },
      imgStar: { is: 'Picture', width: 30, height: 30, source: 'kit/star-on' },
      labScore: score,
    },
  },
  labEmpty: { is: 'Label', ...onPaper.note, right: 24, midY: 0 },
} satisfies Parts<State>;

/**
 * The name moves up by 18 to make room for a second line. In a row 112 high the middle is at 56,
 * and the score starts at 62, just below it.
 */
export const MonRaceArenaItemSkin = {
  ...place, ...head, labName: { ...head.labName, midY: -18 },
  grpScore: { is: 'Group', x: 220, top: 62, row: { gap: 6, alignY: 'middle' }, parts: { imgPower: power, labScore: { is: 'Label', ...onPaper.note } } },
  labPoints: { ...score, right: 24, midY: 0 },
} satisfies Parts<State>;

/**
 * The size stands after the spread, so 24 replaces any size that the shared score style brings.
 */
export const MonRaceCampItemSkin = {
  ...place, ...head, labName: { ...head.labName, midY: -18 },
  grpScore: { is: 'Group', x: 220, top: 62, row: { gap: 6, alignY: 'middle' }, parts: { imgPower: power, labScore: { ...score, size: 24 } } },
  comHero: { is: 'BasePropItem', right: 18, midY: 0, scale: 0.86 },
} satisfies Parts<State>;

/**
 * Leaves out the shared head. All that belongs to a guild sits in one group, so it can be hidden
 * as a whole when the label for no guild, invisible at first, takes its place.
 */
export const MonRaceGuildItemSkin = {
  ...place,
  grpGuild: {
    is: 'Group', ...full, parts: {
      labName: { is: 'Label', ...onPaper.strong, x: 112, top: 16 },
      labLeader: { is: 'Label', ...onPaper.note, x: 112, bottom: 16 },
      labMember: { is: 'Label', ...onPaper.note, right: 24, bottom: 16 },
      grpScore: { ...inRow, midY: -18, parts: { imgPower: power, labScore: score } },
    },
  },
  labNoGuild: { is: 'Label', ...onPaper.strong, x: 112, midY: 0, visible: false },
} satisfies Parts<State>;

/**
 * Takes only the name from the head, since the flag fills the place of the portrait.
 */
export const MonRaceArmyItemSkin = {
  ...place, flag: { is: 'LegionFlagItem', x: 122, midY: 0, scale: 0.6 }, labName: head.labName,
  grpScore: { ...inRow, parts: { imgPower: power, labScore: score } },
} satisfies Parts<State>;
