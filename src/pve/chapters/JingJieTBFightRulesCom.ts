import { type Parts, Widget } from '../../engine';
import { full } from '../../ui/kit/look';
import { JingJieTBChapterRuleItem } from './JingJieTBChapterRuleItem';

const skin = {
  self: { is: 'Self', touchable: false },
  imgBack: { is: 'Picture', ...full, source: 'kit/tip', alpha: 0.86 },
  grpRules: { is: 'Group', column: { gap: 2, pad: { left: 18, right: 20, top: 12, bottom: 12 } } },
} satisfies Parts;

const VICTORY = 0;

/** The rules of a section over its battle: they light up and go out while it runs. */
export class JingJieTBFightRulesCom extends Widget<typeof skin> {
  static override skin: object = skin;
  private readonly items: JingJieTBChapterRuleItem[] = [];
  private rules: readonly number[] | null = null;
  /** A bit for each light that is on, the victory first. */
  private lights = 0;

  /** A line-up can't win yet: there the victory is left out. */
  constructor(private readonly hasVictory = true) {
    super();
  }

  /** It is called in every step of the battle, and drawn when a light changes. */
  updateView(rules: readonly number[], stars: readonly number[], isWon: boolean): void {
    let lights = isWon ? 1 : 0;
    for (let i = 0; i < rules.length; i++) if (stars[i]) lights |= 2 << i;
    if (lights === this.lights && rules === this.rules) return;
    if (rules !== this.rules) this.make(rules);
    const first = this.hasVictory ? 0 : 1;
    this.items.forEach((item, i) => {
      const isLight = !!(lights & (1 << (first + i)));
      if (item.data.isLight !== isLight) item.data = { ...item.data, isLight };
    });
    this.lights = lights;
  }

  private make(rules: readonly number[]) {
    this.rules = rules;
    for (const item of this.items.splice(0)) item.removeSelf();
    for (const ruleId of this.hasVictory ? [VICTORY, ...rules] : rules) {
      const item = this.ui.grpRules.add(new JingJieTBChapterRuleItem());
      item.data = { ruleId, isLight: false };
      this.items.push(item);
    }
  }
}
