/*
 * Draws a feast's pot over its fire, with steam, and animates what happens to it. show picks the
 * picture for a level and celebrates a rise. drop throws a food in and ends in splash, which can
 * also be called directly with the amount gained. Foods and floating numbers share one group,
 * which is emptied when the pot leaves the stage.
 */
import { Label, type Parts, Picture, random, Tween } from '../../engine';
import { createDB } from '../../framework/anim/createDB';
import { BaseView } from '../../framework/view/BaseView';
import { onPicture } from '../../ui/kit/look';

/** It grows finer with each second level. */
const POTS = ['feast_pot_1_png', 'feast_pot_2_png', 'feast_pot_3_png', 'feast_pot_4_png'] as const;
/** The middle of its soup. */
const SOUP = { x: 260, y: 196 } as const;
const FOOD = 76;

const skin = {
  self: { is: 'Self', width: 520, height: 520, touchable: false, childrenTouchable: false },
  grpBehind: { is: 'Group', x: 260, y: 270 },
  imgPot: { is: 'Picture', x: 260, y: 490, width: 460, height: 420, anchorX: 230, anchorY: 420 },
  grpFront: { is: 'Group', x: 260, y: 452 },
  grpSteam: { is: 'Group', ...SOUP },
  grpFoods: { is: 'Group' },
  soup: { is: 'Group', x: SOUP.x - 30, y: SOUP.y - 30, width: 60, height: 60 },
} satisfies Parts;

/** The pot of a feast on its fire. Foods fall into it. */
export class FeastPot extends BaseView<typeof skin> {
  static override skin: object = skin;
  /**
   * 0 means that no level has been shown yet, so the first one appears without a celebration.
   */
  private shown = 0;

  protected override partsReady(): void {
    super.partsReady();
    const { grpBehind, grpFront, grpSteam } = this.ui;
    createDB('feast_glow', 0, 0, grpBehind);
    createDB('feast_fire', 0, 0, grpFront);
    createDB('feast_steam', 0, 0, grpSteam);
  }

  protected override leftStage(): void {
    super.leftStage();
    Tween.stop(this.ui.imgPot);
    this.ui.grpFoods.clear();
  }

  /** The pot of that level. One that has risen since is celebrated. */
  show(level: number): void {
    // The comparison needs the old level, so it comes before shown is overwritten.
    const { imgPot } = this.ui, hasRisen = this.shown > 0 && level > this.shown;
    this.shown = level;
    // Levels 1 and 2 give the first pot, 5 gives the third, and from 7 on it stays the fourth. A
    // level must be at least 1, since 0 would lead to index -1.
    imgPot.source = POTS[Math.min(POTS.length, Math.ceil(level / 2)) - 1]!;
    if (!hasRisen) return;
    createDB('feast_rise', SOUP.x, SOUP.y + 90, this).loopOnce();
    // A second rise may come while the pot still swells; the old movement ends first so that two
    // do not fight over the scale.
    Tween.stop(imgPot);
    Tween.of(imgPot).set({ scale: 0.86 }).to({ scale: 1.06 }, 260, 'backOut').to({ scale: 1 }, 180, 'sineOut');
  }

  /** Somebody else throws something in. */
  drop(source: string): void {
    // The side decides where the food starts: x 50 on the left or 470 on the right, both 210 from
    // the soup's middle.
    const { grpFoods } = this.ui, side = random.next() < 0.5 ? -1 : 1, half = FOOD / 2;
    const food = grpFoods.add(Object.assign(new Picture(source), {
      x: SOUP.x + side * 210, y: 20, width: FOOD, height: FOOD, anchorX: half, anchorY: half, alpha: 0,
    }));
    // It rises and turns towards the pot, to x 170 or 350, then falls into the soup at half its
    // size.
    Tween.of(food).to({ alpha: 1, x: SOUP.x + side * 90, y: -30, rotation: side * -120 }, 320, 'sineOut')
      .to({ x: SOUP.x, y: SOUP.y, rotation: side * -280, scale: 0.5 }, 360, 'sineIn').call(() => {
        food.removeSelf();
        // Called without an amount, so a food thrown by somebody else splashes but shows no
        // number.
        this.splash();
      });
  }

  /** Something has landed, and has brought so much. */
  splash(exp = 0): void {
    createDB('feast_splash', SOUP.x, SOUP.y, this).loopOnce();
    if (!exp) return;
    const words = Object.assign(new Label(), { ...onPicture.good, size: 34, text: `+${exp}`, x: SOUP.x - 30, y: SOUP.y - 40 });
    this.ui.grpFoods.add(words);
    // The number floats up from y 156 to 66, fades and then removes itself, so none pile up in the
    // group.
    Tween.of(words).to({ y: SOUP.y - 130 }, 700, 'sineOut').to({ alpha: 0 }, 250).call(() => void words.removeSelf());
  }
}
