import { clamp, Group, type Parts, Picture, Plate } from '../../engine';
import { BaseView } from '../../framework/view/BaseView';
import { BracketName } from './BracketName';

/** Two who meet; a name is empty while nobody has come so far. */
export interface Match {
  readonly names: readonly [string, string];
  /** Which of them has won. */
  readonly winner?: 0 | 1;
  readonly canWatch?: boolean;
}

const WIDTH = 660;
const NAME = { width: 142, height: 50, most: 64 } as const;
const STEP = 62;
const WIDEST = 110;
const LINE = 4;
const EYE = 40;
/** A finger needs more room than the sign. */
const TOUCH = 64;
const WAY = 0x6a74b8;
const WON = 0xfdc44a;

const skin = {
  self: { is: 'Self', width: WIDTH },
  grpWays: { is: 'Group', touchable: false },
  grpNames: { is: 'Group', touchable: false },
  grpEyes: { is: 'Group' },
} satisfies Parts;

/** The rounds of a knockout from left to right, up to four: the winners' way is gold, and matches can be watched. */
export class Bracket extends BaseView<typeof skin> {
  static override skin: object = skin;
  /** Somebody wants to see a match. */
  watch: (match: Match) => void = () => {};
  private nameHeight: number = NAME.height;

  /** Shows them, spread over the height that there is, and answers how high they are. */
  show(rounds: readonly (readonly Match[])[], room = 0): number {
    const { grpWays, grpNames, grpEyes } = this.ui, first = rounds[0]?.length ?? 0;
    for (const group of [grpWays, grpNames, grpEyes]) group.clear();
    const step = clamp(room / (2 * first || 1), STEP, WIDEST), height = (this.height = 2 * first * step);
    this.nameHeight = Math.min(NAME.most, step - STEP + NAME.height);
    const across = (WIDTH - NAME.width) / rounds.length;
    rounds.forEach((matches, round) => {
      const high = step * 2 ** round, x = round * across, turn = x + NAME.width + (across - NAME.width) / 2;
      matches.forEach((match, i) => {
        const { names, winner, canWatch } = match, middle = (2 * i + 1) * high;
        names.forEach((name, side) => {
          const y = middle + (side ? high : -high) / 2, hasWon = winner === undefined ? undefined : winner === side;
          this.put(name, x, y, hasWon);
          this.draw(x + NAME.width, y, turn - x - NAME.width, LINE, hasWon);
          this.draw(turn, Math.min(y, middle), LINE, high / 2, hasWon);
        });
        this.draw(turn, middle, x + across - turn, LINE, winner !== undefined);
        if (canWatch) this.addEye(match, turn, middle);
      });
    });
    const final = rounds.at(-1)?.[0], champion = final?.winner === undefined ? '' : final.names[final.winner];
    if (final) this.put(champion, WIDTH - NAME.width, first * step, !!champion || undefined);
    return height;
  }

  private put(name: string, x: number, y: number, hasWon?: boolean) {
    const place = this.ui.grpNames.add(new BracketName()), height = this.nameHeight;
    Object.assign(place, { x, y: y - height / 2, height });
    place.show(name, hasWon);
  }

  /** A piece of the way; the winner's lies above the other's. */
  private draw(x: number, y: number, width: number, height: number, hasWon = false) {
    const { grpWays } = this.ui, colour = hasWon ? WON : WAY;
    const line = Object.assign(new Plate(), { x, y: y - LINE / 2, width, height, colour });
    grpWays.add(line, hasWon ? grpWays.count : 0);
  }

  private addEye(match: Match, x: number, y: number) {
    const eye = Object.assign(new Group(), { x: x - TOUCH / 2, y: y - TOUCH / 2, width: TOUCH, height: TOUCH, touchable: true });
    eye.add(Object.assign(new Picture('icon/funcicons/play.png'), { midX: 0, midY: 0, width: EYE, height: EYE, touchable: false }));
    this.addTouchEvent(this.ui.grpEyes.add(eye), () => this.watch(match));
  }
}
