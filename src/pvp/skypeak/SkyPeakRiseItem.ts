/*
 * Turns a group of pairs from the server into what the bracket can draw: two names, whether there
 * is something to watch, and the winner if one is known. The group brings its own watch function,
 * so the item doesn't know how a replay is started.
 */
import type { skypeak } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onInk } from '../../ui/kit/look';
import type { Match } from '../../ui/rank/Bracket';
import { SkyPeakHelper } from './SkyPeakHelper';

/**
 * A group has either a number, from which its heading is made, or a title of its own; no wins if
 * both are given.
 */
export interface RiseGroup {
  readonly no?: number;
  readonly title?: string;
  readonly rounds: readonly (readonly skypeak.Pair[])[];
  readonly watch: (pair: skypeak.Pair) => void;
}

const TITLE = 40;

const skin = {
  self: { is: 'Self', width: 660 },
  labTitle: { is: 'Label', ...onInk.strong, left: 8, top: 0 },
  bracket: { is: 'Bracket', left: 0, top: TITLE },
} satisfies Parts;

/** A group of the field, from its first matches to who has come through it. */
export class SkyPeakRiseItem extends BaseItemRender<RiseGroup, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    // The bracket hands back its own match objects, so this map leads from each of them to the
    // pair it was made from. It is built anew with the data.
    const { labTitle, bracket } = this.ui, { no = 0, title = '', rounds, watch } = this.data, pairs = new Map<Match, skypeak.Pair>();
    labTitle.text = no ? StringUtils.format(Lang.SKYPEAK_GROUP, no) : title;
    bracket.watch = (match) => watch(pairs.get(match)!);
    bracket.show(rounds.map((round) => round.map((pair) => {
      const { left, right, results = [], fids = [] } = pair;
      // Without results the winner is left out entirely, so an open match isn't shown as decided.
      // With [1, 2, 1] the left side has two wins and winner is 0; with [2] it is 1.
      const match: Match = {
        names: [left?.name ?? '', right?.name ?? ''], canWatch: fids.length > 0,
        ...(results.length && { winner: SkyPeakHelper.hasLeftWon(results) ? (0 as const) : (1 as const) }),
      };
      pairs.set(match, pair);
      return match;
    })));
    // Set after show, because the bracket's height depends on the rounds just drawn.
    this.height = TITLE + bracket.height;
  }
}
