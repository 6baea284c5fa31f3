/*
 * Turns a team as the server sends it into the form the line-up items display. Heroes are sorted
 * and rebuilt as GuildRelicHeroInfo, while spirits and magics go through their helpers together
 * with the tree grade and the boxes. Every field may be missing, and so may the team itself.
 */
import type { launch_battle } from '../../../build/types/messages';
import type { ElfSlots } from '../../hero/formation/slots/ArraySpirtItemCon';
import type { MagicSlots } from '../../hero/formation/slots/ArrayMagicItemCon';
import { GuildRelicHeroInfo } from '../../records/GuildRelicHeroInfo';
import { SpiritHelper } from '../../summon/spirit/SpiritHelper';
import { GuildRelicConst } from '../../ui/head/GuildRelicConst';
import { TeamArenaHelp } from '../team/TeamArenaHelp';

const { HAVE_HERO } = GuildRelicConst.HERO_ITEM_TYPE;

/** A line-up as its display shows it. */
export interface ShownTeam {
  readonly hero_info: readonly GuildRelicHeroInfo[];
  readonly assist?: GuildRelicHeroInfo | undefined;
  readonly queen_no: number;
  readonly spirits: ElfSlots['data'];
  readonly magics: MagicSlots['data'];
  readonly is_hide?: boolean;
}

/**
 * Carries the message's fields over to the capitalised names of the record; a hero without
 * fashion_no gets 0.
 */
const heroOf = ({ hero_no: HeroNo, grade: Grade, rare: Rare, pos: Pos, fashion_no: FashionNo = 0 }: launch_battle.TeamHero) =>
  Object.assign(new GuildRelicHeroInfo(HeroNo), { Grade, Rare, Pos, FashionNo, ItemType: HAVE_HERO });

/** The heroes by their places, with the spirits and wares beside them; nobody where no line-up is known. */
export function teamOf(team: Partial<launch_battle.TeamInfo> = {}): ShownTeam {
  // These defaults step in for undefined only, not for null.
  const { hero_info = [], assist, elfs, treesGrade, magics, magicBoxes, queen_no = 0 } = team;
  // toSorted copies, so the message keeps its own order. Places are not filled up: heroes at 5 and
  // 2 become a list of two, 2 before 5, and the place itself is still read from Pos.
  return {
    hero_info: hero_info.toSorted((a, b) => a.pos - b.pos).map(heroOf), queen_no, assist: assist && heroOf(assist),
    spirits: SpiritHelper.getSpiritArr(elfs, treesGrade).map(({ ItemNo = 0, isOpen }) => ({ itemNo: ItemNo, isTreeLock: !isOpen })),
    magics: TeamArenaHelp.getMagicDatas(magics, magicBoxes),
  };
}
