/*
 * Shows a hero's drawing and lets it be scaled and dragged within limits taken from the
 * configuration tables. show has to run first, because move and the private lookups read the hero
 * it stores. A drag goes through take, drag and letGo, sharing the remembered starting point.
 * Scaling and dragging change the outer group, while move slides the parts inside the painting, so
 * neither overwrites the other's position.
 */
import { clamp, type Group, type Point, type Touch, Tween } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { ActivateUtils } from '../../../framework/view/ActivateUtils';
import { Func } from '../../../gate/Func';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { Pose } from '../../../records/Pose';
import type { HeroPainting } from '../../HeroPainting';

/** Where the drawing rests. */
export const REST: Point = { x: 360, y: 720 };
const SCALES = [0.5, 1.5] as const;
const WAY = [100, 100] as const;
const MOVE = 500;

type Places = readonly (readonly [number, number])[];

/** The drawing in a hero's story, which the player can scale and drag as far as the tables allow. */
export class StoryArt {
  scaleOpen = false;
  dragOpen = false;
  /**
   * Both limits stay zero until readLimits has run; before that, share would divide zero by zero.
   */
  private readonly scaleLimit = { min: 0, max: 0 };
  private readonly dragLimit = { x: 0, y: 0 };
  private hero!: HeroItemInfo;
  /** Where the finger and the drawing were when a drag began. */
  private from: { finger: Point; art: Point } | null = null;

  constructor(
    private readonly gpImage: Group,
    private readonly gpDb: HeroPainting,
  ) {}

  /** Draws him anew, as large as he is and where he rests. */
  show(hero: HeroItemInfo): void {
    // This comes before the lookups below, since placesOf and offset read this.hero and not the
    // argument.
    this.hero = hero;
    this.from = null;
    Object.assign(this.gpImage, REST, { scale: 1 });
    const { HeroNo, FashionNo = 0, GodFashion } = hero, skin = Conf.FashionData[HeroNo]?.[FashionNo];
    const [at = 0] = this.placesOf('MoveStage3')[0] ?? [];
    // With a place of 100, an offset of 20 and a FashionUiPos of 30, the shift is 90. Without a
    // fashion row nothing is shifted.
    const shift = skin ? at + this.offset - (skin.FashionUiPos?.[0]?.[0] ?? 0) : 0;
    this.gpDb.show(HeroNo, FashionNo, FashionNo ? Pose.SKIN : Pose.STORY, shift, 0, GodFashion === 1);
    this.readLimits(hero);
  }

  readLimits(hero: HeroItemInfo): void {
    this.hero = hero;
    const { HeroNo, FashionNo = 0, GodFashion } = hero, isGod = GodFashion === 1;
    // The god form takes its row from the hero table even when a fashion is worn, and reads
    // columns such as CanScaleGod there.
    const row = FashionNo && !isGod ? Conf.FashionData[HeroNo]?.[FashionNo] : Conf.HeroData[HeroNo];
    const isOpen = ActivateUtils.checkIsOpen(Func.DRAWING_ZOOM);
    const may = (what: 'CanScale' | 'CanDrag') => isOpen && !!(row as Record<string, unknown> | undefined)?.[isGod ? `${what}God` : what];
    this.scaleOpen = may('CanScale');
    this.dragOpen = may('CanDrag');
    const [min, max] = row?.ScaleLimit ?? SCALES, [x, y] = row?.DragLimit ?? WAY;
    Object.assign(this.scaleLimit, { min, max });
    // Without the absolute values a negative limit would swap the lower and upper bounds that drag
    // hands to clamp.
    Object.assign(this.dragLimit, { x: Math.abs(x), y: Math.abs(y) });
  }

  get scale(): number {
    return this.gpImage.scaleX;
  }

  /** From the smallest (0) to the largest (1). */
  get share(): number {
    const { min, max } = this.scaleLimit;
    // With limits 0.5 and 1.5, a scale of 1 gives 0.5. Equal limits would leave nothing to divide
    // by.
    return (this.scale - min) / (max - min);
  }
  set share(value: number) {
    const { min, max } = this.scaleLimit;
    // Unlike scaleTo this does not clamp, so callers have to stay within 0 and 1.
    this.gpImage.scale = min + (max - min) * value;
  }

  scaleTo(scale: number): void {
    const { min, max } = this.scaleLimit;
    this.gpImage.scale = clamp(scale, min, max);
  }

  take({ stageX, stageY }: Touch): void {
    const { x, y } = this.gpImage;
    this.from = { finger: { x: stageX, y: stageY }, art: { x, y } };
  }

  drag({ stageX, stageY }: Touch): void {
    if (!this.from) return;
    const { finger, art } = this.from, { x, y } = this.dragLimit;
    // Measured from the start of the drag, not from the last touch. With a limit of 100, x stays
    // between 260 and 460, and a finger that went too far must come back before the drawing
    // follows.
    this.gpImage.x = clamp(art.x + stageX - finger.x, REST.x - x, REST.x + x);
    this.gpImage.y = clamp(art.y + stageY - finger.y, REST.y - y, REST.y + y);
  }

  letGo(): void {
    this.from = null;
  }

  /** Moves to the middle of the screen, or back beside the words. */
  move(isPreview: boolean): void {
    // With MoveUI each body has a place of its own by index; otherwise the single picture, if
    // there is one, takes the first place.
    const { dbBody, img_draw } = this.gpDb, parts = Conf.HeroData[this.hero.HeroNo]?.MoveUI ? dbBody : img_draw ? [img_draw] : [];
    this.placesOf(isPreview ? 'MoveStage' : 'MoveStage3').forEach(([x], i) => {
      const part = parts[i];
      if (!part) return;
      // A slide still under way would go on pulling x towards the former place.
      Tween.stop(part);
      Tween.of(part).to({ x: x + this.offset }, MOVE, 'circOut');
    });
  }

  leave(): void {
    for (const part of [this.gpImage, ...this.gpDb.dbBody]) Tween.stop(part);
    this.gpDb.hide();
  }

  private placesOf(column: 'MoveStage' | 'MoveStage3'): Places {
    return Conf.HeroData[this.hero.HeroNo]?.[column] ?? [];
  }

  private get offset() {
    const { HeroNo, FashionNo } = this.hero;
    return Conf.FashionData[HeroNo]?.[FashionNo]?.FashionPosOffset?.[0] ?? 0;
  }
}
