import { Lang } from '../../framework/config/Lang';

/** A button of a tip. */
export interface TipMenuEntry {
  /** What the tip hears when it is pressed. */
  btnName: string;
  labDsiplaytxt: string;
  /** The first for what the player is here for, the second for what he can do besides. */
  skin: 'Com1Btn1SmallSkin' | 'Com1Btn2SmallSkin';
}

const MAIN = 1;
const SIDE = 2;

/** The text and the look of each; some answer as another one. */
const entries = {
  menu_use_item: ['MENU_USE_ITEM', MAIN],
  menu_wear: ['MENU_WEAR', MAIN],
  menu_get_way: ['MENU_GET_WAY', MAIN],
  menu_get_way_2: ['MENU_GET_WAY', SIDE, 'menu_get_way'],
  menu_details: ['MENU_DETAILS', SIDE],
  menu_strengthen: ['MENU_STRENGTHEN', MAIN],
  menu_peiyang: ['MENU_PEIYANG', MAIN],
  menu_upstart: ['MENU_UPSTAR', SIDE],
  menu_upstart2: ['MENU_UPSTAR', MAIN, 'menu_upstart'],
  menu_buy: ['MENU_BUY', MAIN],
  rune_replace: ['REPLACE', MAIN],
  rune_replace_2: ['REPLACE', SIDE, 'rune_replace'],
  rune_reforge: ['FORGE', SIDE],
  rune_merge: ['MERGE', MAIN],
  rune_putoff: ['RUNEPUTOFF', SIDE],
  rune_compose: ['RUNECOMPOSE', MAIN],
  rune_compose2: ['RUNECOMPOSE', SIDE, 'rune_compose'],
  rune_wakeUp: ['MENU_WAKEUP', MAIN],
  menu_transform: ['MENU_TRANSFORM', SIDE],
  menu_upgrade: ['MENU_UPGRADE', SIDE],
  menu_uprare: ['MENU_UPRARE', SIDE],
  menu_upgrade2: ['MENU_UPGRADE', MAIN],
  menu_nextrare: ['MENU_NEXTRARE', MAIN],
  menu_holy: ['MENU_HOLY', SIDE],
  menu_exclusive_active: ['ACTIVE', MAIN],
  menu_exclusive_strengthen: ['MENU_STRENGTHEN', MAIN],
  menu_destroy: ['HERO_LAY_OFF_3', MAIN],
  menu_decomposition: ['DECOMPSITION', MAIN],
  menu_active: ['ACTIVE', MAIN],
  menu_liferune_reset: ['HERO_LAY_OFF_3', MAIN],
  menu_liferune_exchange: ['LIFE_RUNE_EXCHANGE', MAIN],
  menu_liferune_full: ['LIFE_UPGRADE_FULL', SIDE],
  menu_close: ['CLOSE', MAIN],
  menu_liferune_pre: ['LIFE_PRE_BTN', SIDE],
  menu_spirit_battle: ['SPIRIT_GO_BATTEL', MAIN],
  menu_casting: ['SEAL_CASTING', MAIN, 'menu_recast'],
  menu_identify: ['SEA_IDENTIFY', MAIN],
  menu_xiLian: ['MENU_XILIAN', MAIN],
  menu_uprare2: ['MENU_UPRARE2', SIDE],
  menu_adjust: ['MENU_ADJUST', SIDE],
  menu_promote: ['MENU_PROMOTE', MAIN],
  menu_in_use: ['MENU_IN_USE', MAIN],
  menu_set_big_reward: ['MENU_SET_BIG_REWARE', MAIN],
  menu_uprare3: ['MENU_UPRARE', MAIN, 'menu_uprare'],
} as const satisfies Record<string, readonly [text: keyof typeof Lang, look: 1 | 2, answersAs?: string]>;

export type TipMenu = Readonly<Record<keyof typeof entries, TipMenuEntry>>;

/** The buttons that tips choose from, in the player's language. */
export const makeTipMenu = (): TipMenu =>
  Object.fromEntries(
    Object.entries(entries).map(([key, [text, look, btnName = key]]) => [
      key, { btnName, labDsiplaytxt: Lang[text], skin: `Com1Btn${look}SmallSkin` } satisfies TipMenuEntry,
    ]),
  ) as unknown as TipMenu;
