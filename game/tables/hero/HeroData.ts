import type { Art, Id, Int } from '../kinds';
import type { Figure } from '../shared';

/** The heroes that a player can own. */
export interface HeroData extends Figure {
  /** 1 rare, 2 epic, 3 legendary. */
  Rarity: Int;
  /** The star rank that it comes with, and the highest that it can reach. */
  Rare: Int;
  MaxRare: Int;
  /** His set of star maps, which only some heroes have. */
  GodStarNo?: Id<'GodStarMap'>;
  /** The name with all honours. */
  HeroTitle?: string;
  /** Shown on goods instead of the name. */
  ItemName?: string;
  /** The skeleton in battles, and the small one of the screens. */
  Modle: Art<'dragon/ui/{}', string>;
  Qmod: Art<'dragon/ui/{}', string>;
  /** What his star rank brings. */
  RareSkillGroup?: Id<'HeroSkillDes'>;
  Info: string;
  /** In a word, what he is good for. */
  GachaFunction?: string;
  /** 1 marks him as one to build on. */
  Core?: Int;
  /** 1: his rarity is shown when he presents himself. */
  IsShowRarity?: Int;
  /** 5: he can be shared. */
  ShareType?: Int;
  /** The moving drawing, a skeleton for each part; or a still one. */
  MoveUI?: Art<'dragon/ui/{}', string>[];
  HeroImg?: Art<'icon/npcAll/{}.png', string>;
  /** Where the parts stand, and how large they are: in the hero windows, on cards, in his story. */
  MoveStage?: [number, number][];
  MoveScale?: [number, number][];
  MoveStage2?: [number, number][];
  MoveScale2?: [number, number][];
  MoveStage3?: [number, number][];
  MoveScale3?: [number, number][];
  /** The drawing of his god form: moving, or a still one. */
  GodMoveUI?: Art<'dragon/ui/{}', string>[];
  GodStateUI?: Art<'icon/npcAll/{}.png', string>;
  /** 1: in his story the drawing can be scaled, and dragged; the same for the god form. */
  CanScale?: Int;
  CanScaleGod?: Int;
  CanDrag?: Int;
  CanDragGod?: Int;
  /** The smallest and the largest scale; how far it can be dragged to the sides and up and down. */
  ScaleLimit?: [number, number];
  DragLimit?: [number, number];
  /** Behind his story. */
  BgUrl?: Art<'{}_jpg', string>;
  /** The order of heroes as they came. */
  Sort?: Int;
  /** The order of the handbook within a camp. */
  IllustrSort?: Int;
  /** 1 keeps it out of lists and of the handbook. */
  IsHide?: Int;
  /** What it fights with. */
  SkillGroup?: Id<'HeroSkillGroup'>;
  /** What players read of it. */
  HeroSkill?: Id<'HeroSkillDes'>[];
  /** The rage that killing it brings. */
  RageKill?: Int;
  /** Of those who can ascend: their set of runes, and their skills as gods. */
  ImmRuneNo?: Id<'ImmortalRune'>;
  MagicNo?: Id<'MagicCodeInfo'>;
  /** Where effects lie on its body: above its head, at its middle, at its feet. */
  EffPos?: Int[];
}

export type KeyArt =
  | 'icon/takeCard/{}.png' | 'icon/tavern/{}.png' | 'icon/npcPhoto/{}.png' | 'icon/npcAll/{}.png' | 'icon/npcAbattoir/{}.png';
