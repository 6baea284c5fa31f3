import { type Group, Tween } from '../../engine';
import type { PlotChapter } from '../theme/ThemeActivityModel';
import type { PlotChapterItem } from './PlotChapterItem';

/** The places on the way, from the far end to the near one: where on the curve, and how large a card is there. */
const PLACES = [
  { scale: 0, bezier: 0 }, { scale: 0, bezier: 0.07 }, { scale: 0.5, bezier: 0.25 }, { scale: 0.7, bezier: 0.6 },
  { scale: 1, bezier: 0.88 }, { scale: 1, bezier: 1 },
] as const;
const FAR = 0;
const FRONT = 4;
const NEAR = 5;

const START = { x: 550, y: 480 };
const BEND = { x: -500, y: 500 };
const BEND2 = { x: 1700, y: 600 };
const END = { x: -340, y: 1120 };

const STEP = 500;
const FADE = 300;
const APART = 200;

/** The cards of a story's chapters, which travel along a curve. One stands in front, and the later ones behind it. */
export class PlotMap {
  /** By place. */
  private cards: (PlotChapterItem | undefined)[] = [];
  private chapters: readonly PlotChapter[] = [];
  /** How many cards still move, and how many steps follow. */
  private moving = 0;
  private steps = 0;
  private isUp = false;

  constructor(private readonly group: Group, private readonly make: () => PlotChapterItem) {}

  get front(): PlotChapterItem | undefined {
    return this.cards[FRONT];
  }

  get isMoving(): boolean {
    return this.moving > 0;
  }

  /** Puts that chapter in front and the later ones behind it. What moves has arrived then. */
  show(chapters: readonly PlotChapter[], first: number, fades: boolean): void {
    this.steps = 0;
    this.arrive();
    this.chapters = chapters;
    const places = PLACES.map((_, place) => chapters[first - 1 + FRONT - place]);
    PLACES.forEach((_, place) => {
      const chapter = place > FAR && place <= FRONT ? places[place] : undefined, card = this.cards[place];
      if (!chapter) return this.drop(place);
      if (card) card.data = chapter;
      else this.add(chapter, place);
      if (fades) {
        const target = Object.assign(this.cards[place]!, { alpha: 0 });
        Tween.of(target).wait(APART * (place - 1)).set({ alpha: 0.5 }).to({ alpha: 1 }, FADE);
      }
    });
    this.sort();
    this.front?.setGrpListVis(true);
  }

  /** Goes so many chapters on, or back to earlier ones. */
  move(steps: number, isUp: boolean): void {
    if (this.isMoving || steps <= 0) return;
    this.steps = steps;
    this.isUp = isUp;
    this.step();
  }

  clear(): void {
    this.steps = this.moving = 0;
    PLACES.forEach((_, place) => this.drop(place));
  }

  private step() {
    const { front, isUp, chapters } = this, chapter = front?.data.chapter_id ?? 0;
    if (!front || chapter === (isUp ? 1 : chapters.length)) {
      this.steps = 0;
      return;
    }
    this.steps--;
    const entry = isUp ? NEAR : FAR, last = this.cards[1]?.data.chapter_id;
    const entering = isUp ? chapters[chapter - 2] : last && chapters[last];
    if (!this.cards[entry] && entering) this.add(entering, entry);
    front.setGrpListVis(false);
    this.cards = isUp ? this.cards.slice(1) : [undefined, ...this.cards.slice(0, NEAR)];
    this.cards.forEach((card, place) => {
      if (!card) return;
      const { bezier: Bezier, scale } = PLACES[place]!;
      this.moving++;
      Tween.stop(card);
      card.alpha = 1;
      Tween.of(card).to({ Bezier, scale }, STEP).call(() => --this.moving || this.landed());
    });
  }

  private landed() {
    this.arrive();
    if (this.steps) this.step();
  }

  /** All cards stand at their places; those that have reached an end are gone. */
  private arrive() {
    this.moving = 0;
    this.cards.forEach((card, place) => card && this.stand(card, place));
    this.drop(FAR);
    this.drop(NEAR);
    this.sort();
    this.front?.setGrpListVis(true);
  }

  private stand(card: PlotChapterItem, place: number) {
    const { bezier, scale } = PLACES[place]!;
    Tween.stop(card);
    card.index = place;
    card.alpha = 1;
    card.Bezier = bezier;
    card.scale = scale;
  }

  private add(chapter: PlotChapter, place: number) {
    const card = this.group.add(this.make());
    card.setBezierPoint(START, BEND, BEND2, END);
    card.data = chapter;
    this.cards[place] = card;
    this.stand(card, place);
    card.depth = depthOf(card);
  }

  private drop(place: number) {
    this.cards[place]?.removeSelf();
    this.cards[place] = undefined;
  }

  /** Lower ones lie in front. */
  private sort() {
    for (const card of this.cards) if (card) card.depth = depthOf(card);
  }
}

const depthOf = ({ y, scale }: PlotChapterItem) => (y < 0 || !scale ? 0 : Math.floor(y));
