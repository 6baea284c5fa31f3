import { type Parts, Widget } from '../../../engine';
import { JingJieTBChapterRuleItem2 } from './JingJieTBChapterRuleItem2';

const skin = { self: { is: 'Self', touchable: false, column: { gap: 2 } } } satisfies Parts;

/** One star falls so long after the other. */
const APART = 260;

/** The stars that a battle has earned, in its result. */
export class JingJieTBFightResultRulesCom extends Widget<typeof skin> {
  static override skin: object = skin;
  private readonly items: JingJieTBChapterRuleItem2[] = [];

  /** `stars` begins with the victory, and goes on with the rules. */
  updateRids(rules: readonly number[], stars: readonly number[]): void {
    for (const item of this.items.splice(0)) item.removeSelf();
    [0, ...rules].forEach((ruleId, i) => {
      const item = this.add(new JingJieTBChapterRuleItem2());
      item.data = { ruleId, isLight: !!stars[i] };
      this.items.push(item);
    });
  }

  hideAllLight(): void {
    for (const item of this.items) item.hideLight();
  }

  /** Those that were earned fall one after another, the first one so many milliseconds from now. */
  playStarEffect(delay: number): void {
    const earned = this.items.filter(({ data }) => data.isLight);
    earned.forEach((item, i) => item.playStarEffect(delay + i * APART));
  }
}
