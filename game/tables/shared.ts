import type { Art, Int } from './kinds';

/** How a hero or monster looks. */
export interface Figure {
  Name: string;
  /** 1 water, 2 fire, 3 wind, 4 earth (monsters alone), 5 light, 6 dark, 8 void, 9 linked. */
  Camp: Int;
  /** 1 guard, 2 warrior, 3 mage, 4 helper. */
  Career: Int;
  Icon: Art<
    'icon/avatar/small/{}.png' | 'icon/avatar/head/{}.png' | 'icon/avatar/pvpHead/{}.png' | 'icon/fightCard/{}.png'
  >;
  /** The portrait. */
  Paint: Art<'icon/paint/{}.png', string>;
  FashionNo?: Int;
}

/** 1 for each voice that a hero has, and the words of those that can be read. */
export interface Voices {
  hv?: Int;
  array?: Int;
  bigskill?: Int;
  win?: Int;
  lose?: Int;
  hv_tans?: string;
  array_tans?: string;
  bigskill_tans?: string;
  win_tans?: string;
  lose_tans?: string;
}
