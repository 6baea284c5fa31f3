/*
 * Draws a player's line-up from what the server has sent: head, name and score, then the slots for
 * wares and spirits, then the heroes. The skin declares the parts, and show() fills all of them
 * from one SentLineup, so it can be called again for another player. headsOf brings the heroes
 * into order and wareOf looks up the wares; where either list is missing, it counts as empty.
 */
import type { battle } from '../../../build/types/messages';
import { type Parts, Widget } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { Func } from '../../main/gate/Func';
import { RoleHelper } from '../../role/RoleHelper';
import { SpiritHelper } from '../../summon/spirit/SpiritHelper';
import { onPaper } from '../../ui/kit/look';
import type { HeroHead } from '../../ui/head/HeroHead';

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

/**
 * The places for wares. show() goes through these and not through the wares sent, so there are
 * three boxes whatever arrives, and a fourth ware is not shown.
 */
const BOXES = [1, 2, 3];
/** Numbers are written in full below 100,000. */
const FULL = 2;

/** The heads of heroes, by their places. */
export const headsOf = (heroes: readonly SentHero[] = []): HeroHead[] =>
  [...heroes].sort((a, b) => a.hero_pos - b.hero_pos).map(({ hero_no, hero_grade, hero_rare, hero_cam }) => {
    // Without a camp, or with camp 0, the key is left out altogether instead of being set to
    // undefined.
    return { HeroNo: hero_no, Grade: hero_grade, Rare: hero_rare, ...(hero_cam && { Camp: hero_cam }) };
  });

const skin = {
  self: { is: 'Self', width: 600, height: 256 },
  comHead: { is: 'BaseHeadView' },
  lblName: { is: 'Label', ...onPaper.strong, x: 102, y: 12 },
  lblFight: { is: 'Label', ...onPaper.note, x: 102, y: 48 },
  grpSlots: {
    is: 'Group', midX: 0, y: 98, height: 52, row: { gap: 36 }, parts: {
      magicSlot: { is: 'ArrayMagicItemCon' }, spiritSlot: { is: 'ArraySpirtItemCon' },
    },
  },
  listHero: { is: 'List', rowClass: 'AvatarItemView', midX: 0, y: 160, height: 96, row: { gap: 14 } },
} satisfies Parts;

/** A player, his heroes by their places, and the wares and spirits beside them. */
export class PlayerLineup extends Widget<typeof skin> {
  static override skin: object = skin;

  /**
   * The server given here changes only the name line; the head still gets the player's own
   * server_id.
   */
  show(player: SentLineup, server: number | string = player.server_id): void {
    const { comHead, lblName, lblFight, magicSlot, spiritSlot, listHero } = this.ui;
    const { uid, server_id, name, photo, grade, score, hero_info, magic_info = [], elf_info, trees_grade } = player;
    comHead.setPlayerInfo(photo, grade);
    comHead.setTouchHead(uid, 1, server_id, 3);
    lblName.text = RoleHelper.serAndName(server, name);
    lblFight.text = Lang.SCORE + CommonUtils.transNum(score, FULL);
    // Wares are matched to boxes by their index: with two wares sent, the third box gets null.
    magicSlot.data = {
      isRight: true, data: BOXES.map((pos, i) => ({ pos, isAct: true, magic: wareOf(magic_info[i]?.magicNo) })),
    };
    // Both flags take the one answer of checkIsOpen, so they cannot differ.
    spiritSlot.visible = spiritSlot.inLayout = ActivateUtils.checkIsOpen(Func.SPIRIT_PLACES);
    const spirits = SpiritHelper.getSpiritArr(elf_info, trees_grade);
    // A spirit without a number is passed on as 0, and isOpen is turned round into a lock.
    spiritSlot.data = { isRight: true, data: spirits.map(({ ItemNo = 0, isOpen }) => ({ itemNo: ItemNo, isTreeLock: !isOpen })) };
    listHero.rows.replaceAll(headsOf(hero_info));
  }
}

/**
 * A missing number is looked up as 0; a number that has no row in MagicData gives null.
 */
function wareOf(no = 0) {
  const cfg = Conf.MagicData[no];
  return cfg ? { cfg } : null;
}
