/*
 * Shows the player's match one pair at a time, with tabs where there are several, or a note and
 * perhaps a button where there is none. The record is kept, because tabs, taps and changes of size
 * all read it again later. The paper behind is cut to the height of what it holds.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseView } from '../../framework/view/BaseView';
import { across, full, onPicture } from '../../ui/kit/look';
import type { ContestMatch } from './ContestMatch';

const side = { is: 'Group', ...across, height: 288 } as const;
const row = { is: 'Picture', ...full, source: 'kit/row' } as const;
const flag = { is: 'Badge', right: 18, top: 20, width: 92, height: 38 } as const;

/** How near the paper comes to the lower edge, and how high a match is, with its button and without, or a note in its place. */
const REST = 12;
/**
 * The 90 between the first two is the strip at the bottom that the button for watching takes up.
 */
const HIGH = { watched: 780, told: 690, none: 480 } as const;

const skin = {
  self: { is: 'Self', ...full },
  head: { is: 'ContestHead' },
  paper: {
    is: 'Paper', left: 16, right: 16, top: 160, bottom: REST, parts: {
      tabs: { is: 'BoxTabs', left: 30, right: 30, top: 18 },
      grpMatch: {
        is: 'Group', left: 0, right: 0, top: 48, height: HIGH.watched, parts: {
          grpOne: { ...side, top: 0, parts: { rowOne: row, one: { is: 'PlayerLineup', midX: 0, top: 18 }, flagOne: flag } },
          imgLine: { is: 'Divider', ...across, top: 329 },
          labVs: { is: 'Label', ...onPicture.title, size: 52, midX: 0, top: 295, text: 'VS' },
          grpOther: { ...side, top: 372, parts: { rowOther: row, other: { is: 'PlayerLineup', midX: 0, top: 18 }, flagOther: flag } },
          btnWatch: { is: 'GoldButton', midX: 0, bottom: 16, label: '观看战斗' },
        },
      },
      empty: { is: 'EmptyNote' },
      btnInstead: { is: 'GoldButton', midX: 0, midY: 150, visible: false },
    },
  },
} satisfies Parts;

/** The player's own match in a contest: both sides with all that they send into it. */
export class MyMatchPane extends BaseView<typeof skin> {
  static override skin: object = skin;
  /**
   * Nothing until the first showing, which the other methods have to allow for.
   */
  private match: ContestMatch | undefined;

  show(match: ContestMatch): void {
    const { head, tabs, grpMatch, btnWatch, empty, btnInstead } = this.ui, { teams, watch, instead } = match;
    this.match = match;
    head.show(match);
    tabs.visible = teams.length > 1;
    // The match moves down by 44 to make room for the tabs.
    grpMatch.top = tabs.visible ? 92 : 48;
    // The labels depend on the number of teams alone, so an update with the same number keeps the
    // tab that the player has chosen.
    if (tabs.rows.length !== teams.length) {
      tabs.rows.replaceAll(teams.map((_, i) => StringUtils.format(Lang.CONTEST_TEAM, i + 1)));
      // With another number of teams the old choice may point at nothing, so the first one is
      // taken.
      tabs.selectedIndex = 0;
    }
    grpMatch.visible = teams.length > 0;
    empty.visible = !teams.length;
    empty.text = match.empty ?? '';
    btnInstead.visible = !teams.length && !!instead;
    btnInstead.label = instead?.label ?? '';
    btnWatch.visible = !!watch;
    // This needs the top of the match, which is set above.
    this.endPaper();
    // The sides are drawn even if the chosen tab has stayed the same, since the record is new.
    this.showTeam();
  }

  protected override resized(): void {
    super.resized();
    // The lower edge is reckoned from the pane's height and has to follow it.
    this.endPaper();
  }

  /** It ends below what it shows. */
  private endPaper() {
    const { paper, grpMatch } = this.ui, { teams = [], watch } = this.match ?? {};
    // A change of size before the first record counts as no match. One team with a battle to watch
    // needs 48 + 780 = 828, and two need 92 + 780 = 872.
    const needs = teams.length ? grpMatch.top + (watch ? HIGH.watched : HIGH.told) : HIGH.none;
    // In a pane 1100 high, 828 leaves 1100 - 160 - 828 = 112 below the paper. At 900 it would be
    // -88, so the paper stops at 12 from the edge.
    paper.bottom = Math.max(REST, this.height - paper.top - needs);
  }

  protected override addEvents(): void {
    const { tabs, btnWatch, btnInstead } = this.ui;
    this.addEUIEvent(tabs, 'selected', () => this.showTeam());
    // The taps read the record that shows now, not the one from when the listeners were added.
    this.addTouchEvent(btnWatch, () => this.match?.watch?.());
    this.addTouchEvent(btnInstead, () => this.match?.instead?.go());
  }

  private showTeam() {
    const { tabs, one, other, flagOne, flagOther } = this.ui, { teams = [], winner } = this.match ?? {};
    // An index without a pair falls back on the first; with no pairs at all the hidden sides stay
    // as they were.
    const pair = teams[tabs.selectedIndex] ?? teams[0];
    if (!pair) return;
    one.show(pair[0]);
    other.show(pair[1]);
    [flagOne, flagOther].forEach((flag, place) => {
      // The result is one for the whole match, so the badges are the same on every tab; while it
      // is open they are hidden.
      flag.visible = winner !== undefined;
      Object.assign(flag, winner === place ? { text: Lang.CONTEST_WON, colour: 'gold' } : { text: Lang.CONTEST_LOST, colour: 'blue' });
    });
  }
}
