/*
 * Gives the middle tab its own skin and leaves the behaviour to NavButton. The inherited code
 * finds the move and the dot by the names pop and imgRed, so both have to stay.
 */
import type { Parts } from '../../engine';
import { colours } from '../../ui/kit/look';
import { NavButton } from './NavButton';

/**
 * Both anchors are half of 112, so pop grows from the centre.
 */
const skin = {
  self: { is: 'Self', width: 110, height: 158 },
  icon: {
    is: 'Picture', midX: 0, top: 0, width: 112, height: 112, anchorX: 56, anchorY: 56, source: 'ui2/uiPanel/nav_campaign.png',
    moves: { pop: [{ scale: 0.86 }, { scale: 1, ms: 260, ease: 'backOut' }] },
  },
  label: {
    is: 'Label', midX: 0, bottom: 10, size: 26, bold: true, colour: 0xe8dcc8, edge: 2, edgeColour: colours.line,
    in: { selected: { colour: colours.wood } },
  },
  imgRed: { is: 'RedDot', right: 10, top: 6 },
} satisfies Parts<'selected'>;

/** The tab in the middle, larger than the others. */
export class CampaignButton extends NavButton {
  static override skin: object = skin;
}
