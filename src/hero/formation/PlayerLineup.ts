import type { battle } from '../../../build/types/messages';
import { type Parts, Widget } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { call } from '../../framework/event/features';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { Func } from '../../gate/Func';
import { RoleHelper } from '../../role/RoleHelper';
import { onPaper } from '../../ui/kit/look';
import type { HeroHead } from '../../ui/head/HeroHead';
import type { ContestHero, ContestSide } from './ContestSide';

/** A hero as servers tell of him. */
export interface SentHero {
  readonly hero_no: number;
  readonly hero_grade: number;
  readonly hero_rare: number;
  readonly hero_cam?: number;
  readonly hero_pos: number;
}

/** Another player with all that he sends into a battle. */
export interface SentLineup {
  readonly uid: number;
  readonly server_id: number;
  readonly name: string;
  readonly photo: string;
  readonly grade: number;
  readonly score: number;
  readonly hero_info?: readonly SentHero[];
  readonly magic_info?: readonly { readonly magicNo: number }[];
  readonly elf_info?: readonly battle.Elf[];
  readonly trees_grade?: number;
}

const BOXES = [1, 2, 3];
/** Numbers are written in full below 100,000. */
const FULL = 2;

const heroOf = ({ hero_no: No, hero_grade: Grade, hero_rare: Rare, hero_cam: Camp, hero_pos: Pos }: SentHero): ContestHero =>
  ({ Pos, No, Grade, Rare, ...(Camp && { Camp }) });

/** The heads of heroes, by their places; that of the assist is marked, and comes last. */
export function headsOf(heroes: readonly ContestHero[], assist?: ContestHero): HeroHead[] {
  const head = ({ No: HeroNo, Grade, Rare, Camp, FashionNo }: ContestHero, assistType: number): HeroHead =>
    ({ HeroNo, Grade, Rare, assistType, ...(Camp && { Camp }), ...(FashionNo && { FashionNo }) });
  const own = heroes.toSorted((a, b) => a.Pos - b.Pos).map((hero) => head(hero, 0));
  return assist ? [...own, head(assist, 1)] : own;
}

export const headsOfSent = (heroes: readonly SentHero[] = []): HeroHead[] => headsOf(heroes.map(heroOf));

const skin = {
  self: { is: 'Self', width: 600, height: 256 },
  comHead: { is: 'BaseHeadView' },
  lblName: { is: 'Label', ...onPaper.strong, x: 102, y: 12 },
  lblFight: { is: 'Label', ...onPaper.note, x: 102, y: 48 },
  grpSlots: {
    is: 'Group', midX: 0, y: 98, height: 52, row: { gap: 36 }, parts: {
      magicSlot: { is: 'ChampionMyArrayMagicCom' }, spiritSlot: { is: 'ChampionMyArraySpiritCom' },
    },
  },
  listHero: { is: 'List', rowClass: 'AvatarItemView', midX: 0, y: 160, height: 96, row: { gap: 14 } },
  lblNote: { is: 'Label', ...onPaper.note, midX: 0, y: 160 },
} satisfies Parts;

/**
 * A player, his heroes by their places, and the wares and spirits beside them. Both ways in which servers tell of him are
 * known; without a player the place is empty, and a hidden team keeps its heroes to itself.
 */
export class PlayerLineup extends Widget<typeof skin> {
  static override skin: object = skin;

  show(player?: SentLineup | ContestSide, server?: number | string): void {
    const { comHead, lblName, lblFight, grpSlots, magicSlot, spiritSlot, listHero, lblNote } = this.ui;
    const side = player && ('Uid' in player ? player : sideOf(player, server)), isShown = !!side?.Hinfo && !side.isHidden;
    for (const part of [grpSlots, listHero]) part.visible = isShown;
    lblNote.visible = !isShown;
    lblNote.text = side?.isHidden ? Lang.LINEUP_HIDDEN : '';
    if (!side) {
      comHead.setDefaultAll();
      lblName.text = Lang.RANK_VACANT;
      lblFight.text = '';
      return;
    }
    const { Uid, Name, Photo, Grade, Frame, Emblem, SerName, Score, Hinfo = [], Assist, Magics = [], Spirits = [] } = side;
    comHead.setPlayerInfo(Photo, Grade, Frame, !!Grade);
    if (Emblem) comHead.setHeadIconImg(Emblem);
    else if ('Uid' in player) comHead.setTouchHead(Uid);
    else comHead.setTouchHead(Uid, 1, player.server_id, 3);
    lblName.text = RoleHelper.serAndName(SerName, Name);
    lblFight.text = side.isHidden ? '' : Lang.SCORE + CommonUtils.transNum(Score, FULL);
    magicSlot.data = Magics;
    spiritSlot.visible = spiritSlot.inLayout = ActivateUtils.checkIsOpen(Func.SPIRIT_PLACES);
    spiritSlot.data = Spirits;
    // With an assist there are six.
    listHero.arrange!.gap = Assist ? 4 : 14;
    listHero.rows.replaceAll(headsOf(Hinfo, Assist));
  }
}

/** The same of somebody whom other servers tell of. */
function sideOf(player: SentLineup, SerName: number | string = player.server_id): ContestSide {
  const { uid: Uid, name: Name, photo: Photo, grade: Grade, score: Score, hero_info = [], magic_info = [], elf_info, trees_grade } = player;
  return {
    Uid, Name, Photo, Grade, Score, SerName, Spirits: call('SpiritHelper.getSpiritArr', elf_info, trees_grade),
    Hinfo: hero_info.map(heroOf),
    Magics: BOXES.map((pos, i) => {
      const magicNo = magic_info[i]?.magicNo ?? 0;
      return { pos, isOpen: true, magicNo, conf: Conf.MagicData[magicNo] };
    }),
  };
}
