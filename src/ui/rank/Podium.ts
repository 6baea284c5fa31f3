import type { Parts } from '../../engine';
import { BaseView } from '../../framework/view/BaseView';
import type { RankSource } from './CmnRankHelper';

const place = { is: 'PodiumPlace', bottom: 0 } as const;

const skin = {
  self: { is: 'Self', width: 660, height: 450 },
  second: { ...place, x: 6 },
  third: { ...place, x: 442 },
  first: { ...place, x: 224 },
} satisfies Parts;

/** The first three of a ranking; a step is free while nobody has earned it. */
export class Podium extends BaseView<typeof skin> {
  static override skin: object = skin;

  /** `noteOf` says more of a player than his power. */
  show(players: readonly (RankSource | null | undefined)[], noteOf?: (player: any) => string): void {
    const { first, second, third } = this.ui;
    [first, second, third].forEach((step, i) => {
      const player = players[i];
      step.show(i + 1, player, player ? noteOf?.(player) : undefined);
    });
  }
}
