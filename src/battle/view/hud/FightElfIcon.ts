/*
 * Shows a spirit and the name of his skill when he casts, on the left for the player's side and
 * mirrored on the right for the enemy's. The constructor keeps the data; addEvents picks the look
 * by rank, fills the parts and starts two tweens, one that brings the notice in and one that ends
 * it with removeSelf.
 */
import { type Parts, Tween } from '../../../engine';
import { createDB } from '../../../framework/anim/createDB';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { PathUtil } from '../../../framework/util/PathUtil';
import { BaseView } from '../../../framework/view/BaseView';
import { StageUtils } from '../../../framework/view/StageUtils';
import { onPicture } from '../../../ui/kit/look';
import { type EntityInfo, SkillType } from '../../sim/entity/EntityInfo';

const WIDTH = 440;
/** The buttons at the edges of the screen leave him free. */
const ELF = 168;
/**
 * Measured from the outer edge of the screen: in the left state x becomes 440 - 166 = 274.
 */
const MIDDLE = 166;
/**
 * This wait includes the slide of 180 ms, as both chains are started together. The notice is gone
 * after 1600 + 67 = 1667 ms.
 */
const STAYS = 1600;
const FADES = 67;

const FightElfIconSkin = {
  self: { is: 'Self', width: WIDTH, height: 170, touchable: false, childrenTouchable: false },
  gpBack: { is: 'Group', x: 196, y: 92, width: 0, height: 0, in: { left: { x: WIDTH - 196 } } },
  imgElf: {
    is: 'Picture', x: MIDDLE, y: -6, width: ELF, height: ELF, anchorX: ELF / 2, in: { left: { x: WIDTH - MIDDLE } },
  },
  lblSkill: { is: 'Label', ...onPicture.title, size: 32, edge: 4, left: 246, midY: 8, in: { left: { left: NaN, right: 246 } } },
} satisfies Parts<'left' | 'right'>;

/** By the rank of the spirit: what lies behind him, and the line around the name of his skill. */
const lookOf = (rare: number) => {
  // Ranks from 6 up take the first look, 4 and 5 the second, and lower ones the third.
  if (rare >= 6) return ['dibanchengse', 0x6c2f27] as const;
  return rare >= 4 ? (['dibanzise', 0x5d276c] as const) : (['dibanlanse', 0x263b73] as const);
};

/** Tells that a spirit casts. */
export class FightElfIcon extends BaseView<typeof FightElfIconSkin> {
  static override skin: object = FightElfIconSkin;

  constructor(private readonly elf: EntityInfo, private readonly skillId: number) {
    super();
  }

  protected override addEvents(): void {
    const { elf, skillId, ui: { gpBack, imgElf, lblSkill } } = this, isB = elf._isMonster;
    // The name comes from the first skill listed for the spirit, not from skillId, which only
    // decides below whether Lang.AWAKE follows it.
    const [back, edgeColour] = lookOf(elf._rare), skill = Conf.ElfTreesInfo[elf._heroId]?.Skills[0] ?? 0;
    this.y = 330;
    this.x = isB ? StageUtils.uiRoot.width - WIDTH : 0;
    // The state names the way he faces, not his place: enemies stand on the right and take left.
    this.state = (isB ? 'left' : 'right') as 'left';
    createDB({ dbName: back, loopTime: 1, isFlip: isB }, 0, 0, gpBack);
    imgElf.source = PathUtil.getSpititDraw(elf._heroId);
    imgElf.mirrored = isB;
    lblSkill.text = (Conf.HeroSkillDes[skill]?.SkillName ?? '') + (elf.getSkillType(skillId) === SkillType.AWAKE ? Lang.AWAKE : '');
    lblSkill.edgeColour = edgeColour;
    Tween.of(this).set({ offsetX: isB ? WIDTH : -WIDTH }).to({ offsetX: 0 }, 180, 'sineOut');
    Tween.of(this).wait(STAYS).to({ alpha: 0 }, FADES).call(() => this.removeSelf());
  }

  /**
   * Stops both chains, so that an early removal is not followed by a second one from the tween.
   */
  protected override leftStage(): void {
    Tween.stop(this);
    super.leftStage();
  }
}
