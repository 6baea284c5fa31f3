import type { BattleJumpWay } from '../../../build/types/tables';
import { grid, Label, type List, type Parts, type Visual } from '../../engine';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseView } from '../../framework/view/BaseView';
import { BasePropItemBigWithName } from '../../ui/item/BasePropItemBigWithName';
import { BasePropItemWithName } from '../../ui/item/BasePropItemWithName';
import { onPicture } from '../../ui/kit/look';
import { inLines } from '../../ui/reward/inLines';
import { showWays } from './showWays';

/** What it shows: rewards and the player's level, rewards under the lines of a mode, or ways to become stronger. */
export type RewardPart = 'rewards' | 'lines' | 'ways';

/** Two rows of rewards fit below the level and a line. */
const HEIGHT = 326;
const GAP = 8;
const PAD = { left: 9, right: 9, top: 2, bottom: 2 };
/** More rewards, or those under many lines, come as smaller icons: two rows are seen at once. */
const ONE_ROW = 5;
/** The names of the rewards keep clear of their frames. */
const NAME_TOP = -5;
const gone = { absent: true } as const;

const skin = {
  self: { is: 'Self', width: 720, height: HEIGHT, column: { gap: GAP, alignX: 'middle', alignY: 'middle' } },
  grpLv: {
    is: 'Group', row: { gap: 16, alignY: 'middle' }, in: { lines: gone, ways: gone }, parts: {
      lv: { is: 'Label', ...onPicture.strong },
      progress: { is: 'ResultProgressBar', width: 300, colour: 'blue' },
    },
  },
  lines: { is: 'Group', column: { gap: 4, alignX: 'middle' } },
  scroller: { is: 'ListBox', parts: { listAward: { is: 'List', reuse: false } } },
  labFailTips: { is: 'Label', ...onPicture.note, in: { rewards: gone, lines: gone } },
} satisfies Parts<RewardPart>;

/** What a battle has brought, in the middle of its result window. */
export class ResultRewards extends BaseView<typeof skin> {
  static override skin: object = skin;

  /** Adds a part of a mode above the rewards: styled words, or what it has made. */
  addLine(line: string | Visual): void {
    const isText = typeof line === 'string';
    this.ui.lines.add(isText ? Object.assign(new Label(), onPicture.body, { runs: TextFlow(line) }) : line);
  }

  /** The lines of the last battle go. */
  clearLines(): void {
    this.ui.lines.clear();
  }

  /** Makes room for so many rewards, in place of those of the last battle. */
  makeRoom(count: number): void {
    const { scroller, listAward } = this.ui;
    listAward.rows.items = [];
    const { room } = this, heightOf = ({ defaultHeight }: typeof BasePropItemWithName) => defaultHeight + NAME_TOP;
    const isBig = count <= ONE_ROW && heightOf(BasePropItemBigWithName) + PAD.top + PAD.bottom <= room;
    const Icon = this.getAwardListItemRenderer(isBig), { DEFAULT_SIZE } = Icon, tiles = this.getAwardListLayout(isBig);
    const columns = (tiles.columns = inLines(count, tiles.columns)), rows = Math.ceil(count / columns);
    listAward.arrange = tiles;
    scroller.width = columns * (DEFAULT_SIZE + tiles.gap) - tiles.gap + PAD.left + PAD.right;
    scroller.height = Math.min(room, rows * (heightOf(Icon) + tiles.gapY) - tiles.gapY + PAD.top + PAD.bottom);
    listAward.rowClass = Icon;
    listAward.onRowMade = (_, row) => {
      const icon = row as BasePropItemWithName;
      icon.isDark = true;
      icon.setlabTop(NAME_TOP);
    };
  }

  showWays(ways: readonly BattleJumpWay[]): void {
    showWays(this.ui.listAward as List, this.ui.scroller, ways);
  }

  getAwardListLayout(isBig: boolean) {
    if (!CommonUtils.getIsCn()) return grid({ columns: 4, gap: 40, gapY: 50, pad: PAD });
    return grid({ columns: isBig ? ONE_ROW : ONE_ROW + 1, gap: 20, gapY: 2, pad: PAD });
  }

  getAwardListItemRenderer(isBig: boolean): typeof BasePropItemWithName {
    return isBig ? BasePropItemBigWithName : BasePropItemWithName;
  }

  /** What the other parts leave. */
  private get room() {
    const { grpLv, lines } = this.ui;
    this.settle();
    return HEIGHT - [grpLv, lines].reduce((sum, part) => (part.parent && part.height ? sum + part.height + GAP : sum), 0);
  }
}
