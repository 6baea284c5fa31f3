/*
 * Draws one player's card for a finished king fight: head, name, score, an enemy mark for anyone
 * but the player himself, and the room he now occupies. The skin is borrowed from the arena row,
 * with a small group for room and arrow added. Each new KingSide passes through dataChanged, which
 * sets the parts anew from it.
 */
import type { kingsfightbase } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RoleHelper } from '../../role/RoleHelper';
import { RoleModel } from '../../role/RoleModel';
import { Lang } from '../../framework/config/Lang';
import { onInk } from '../../ui/kit/look';
import { arenaRowSkin } from '../match/arenaRowSkin';
import { KingFightHelp } from './KingFightHelp';

const BIG = 1;

/**
 * These four parts are taken out of the arena skin, so that the spread below does not bring them
 * into this card.
 */
const { imgIcon: _, lblIntegral: _points, gpGreen: _up, gpRed: _down, ...row } = arenaRowSkin;

const skin = {
  ...row,
  self: { is: 'Self', width: 310, height: 118 },
  grpRoom: {
    is: 'Group', left: 100, top: 42, row: { gap: 6, alignY: 'middle' }, parts: {
      labRoom: { is: 'Label', ...onInk.body, size: 22 }, imgArrow: { is: 'Picture', width: 24, height: 26 },
    },
  },
} satisfies Parts;

/** One side of a king fight that is over. */
export interface KingSide {
  readonly playerInfo: kingsfightbase.Player;
  /** Have seats been exchanged? */
  readonly hasRew: boolean;
}

/** Who has fought for a seat, and where he sits now. */
export class KingFightRAwatarRenderer2 extends BaseItemRender<KingSide, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { comHead, lblName, lblScore, imgEnemy, grpRoom, labRoom, imgArrow } = this.ui, { playerInfo, hasRew } = this.data;
    const { uid, photo, grade, headframe, srvname, name, score = 0, rid = 0, occupied } = playerInfo, room = occupied?.rid ?? 0;
    comHead.setPlayerInfo(photo, grade, headframe);
    lblName.text = RoleHelper.serAndName(srvname, name);
    lblScore.text = Lang.SCORE + CommonUtils.transNum(Number(score), BIG);
    imgEnemy.visible = !RoleModel.checkSelfUid(uid);
    // Both must hold: a side without a uid shows no room, even if seats were exchanged.
    grpRoom.visible = !!uid && hasRew;
    labRoom.text = room ? KingFightHelp.getRoomName(room) : '';
    // Room 0 means no seat. With rid 3, an occupied room 2 shows the first picture below and room
    // 4 the second; room 3 or 0 hides the arrow.
    imgArrow.visible = !!room && room !== rid;
    imgArrow.source = room < rid ? 'img_public_jiantou_6_png' : 'img_public_jiantou_5_png';
  }
}
