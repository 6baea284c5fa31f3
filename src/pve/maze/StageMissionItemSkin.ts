/*
 * Lays out a row for a goal with three states. Of btnGet, btnJump and imgMark just one is there in
 * each: canGet leaves the first, notGet the second, yetGet the third.
 */
import type { Parts } from '../../engine';
import { full, onPaper, small } from '../../ui/kit/look';

/**
 * Each of the three names the two states that it is missing from, so a new state must be added to
 * all of them.
 */
const absent = { absent: true } as const;

/** A goal, what it brings, and how it stands with it. */
export const StageMissionItemSkin = {
  self: { is: 'Self', percentWidth: 100, height: 178 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  grpDesc: { is: 'Group', left: 20, top: 14, row: { gap: 6, alignY: 'middle' }, parts: {
    labDesc: { is: 'Label', ...onPaper.strong },
  } },
  list: { is: 'List', rowClass: 'BasePropItem', left: 20, bottom: 14, row: { gap: 12 } },
  btnGet: { is: 'GreenButton', ...small, right: 18, bottom: 30, label: '领取', red: true, in: { notGet: absent, yetGet: absent } },
  btnJump: { is: 'BlueButton', ...small, right: 18, bottom: 30, label: '前往', in: { canGet: absent, yetGet: absent } },
  imgMark: { is: 'Badge', right: 40, bottom: 46, colour: 'green', text: '已领取', in: { canGet: absent, notGet: absent } },
} satisfies Parts<'canGet' | 'notGet' | 'yetGet'>;
