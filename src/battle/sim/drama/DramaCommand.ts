import type { DramaFightData } from '../../../../build/types/tables';
import type { Battle } from '../Battle';

type Cmd = DramaFightData['Cmd'];

/** Who plays a story: a method for each kind of command. Those that take time call `dealCommand` when they are done. */
export type DramaStage = { readonly [C in Cmd as `onCommand${C}`]: (row: DramaFightData) => void } & {
  readonly battle: Battle | undefined;
  /** Everybody stands and does nothing by himself. */
  NALComponents(): void;
  /** They walk to whom they are after, and strike when they are told. */
  addNSAIComponents(): void;
};

/** Goes through the commands of a story. */
export class DramaCommand {
  private rows: readonly DramaFightData[] = [];
  private next = 0;

  constructor(private readonly view: DramaStage) {}

  init(rows: Readonly<Record<number, DramaFightData>>): void {
    this.rows = Object.values(rows);
    this.next = 0;
  }

  /** Gives the next command. */
  dealCommand(): void {
    const row = this.rows[this.next++], { view } = this;
    if (!row) return;
    const isOrder = row.Cmd === 'Skill' || row.Cmd === 'AITarget';
    // While somebody speaks to the player nobody moves, until the next order.
    if (isOrder) view.addNSAIComponents();
    else if (row.Cmd === 'Dialog') view.NALComponents();
    view[`onCommand${row.Cmd}`](row);
    if (isOrder) this.goOn(row.Time);
  }

  /** Gives the next command when so much time has passed. */
  goOn(ms = 0): void {
    if (ms > 0) this.view.battle!.loop.getTween(this).wait(ms).call(() => this.dealCommand());
    else this.dealCommand();
  }

  /** The story is over, wherever it stands; it may not have begun. */
  stop(): void {
    this.rows = [];
    this.view.battle?.loop.removeTween(this);
  }
}
