/*
 * Shows one attack on a stronghold, with the attacker on the left and the defender on the right.
 * Filling the row draws both players, the stars and the time, and marks the row if the player took
 * part on either side. Tapping a head looks up that player's guild and server through the model's
 * map, since the attack itself names just one guild. The middle button plays the recorded battles.
 */
import type { cclubleague } from '../../../build/types/messages';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import type { Parts } from '../../engine';
import { DateUtils } from '../../framework/util/DateUtils';
import { Stamp } from '../../framework/util/timeStyles';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RoleModel } from '../../role/RoleModel';
import type { BaseHeadView } from '../../ui/head/BaseHeadView';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { fitWords } from '../../ui/kit/fitWords';
import { onPaper, rowBack } from '../../ui/kit/look';
import { GuildRelicCtrl } from './GuildRelicCtrl';
import { GuildRelicModel } from './GuildRelicModel';

/**
 * The width for fitting names stays just inside the groups, which are 150 wide.
 */
const NAME = { size: 20, width: 148 };
const name = { is: 'Label', ...onPaper.note, size: NAME.size, midX: 0, midY: 0 } as const;
const side = { is: 'Group', y: 108, width: 150, height: 28 } as const;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 148 },
  imgBack: rowBack,
  comHead: { is: 'BaseHeadView', left: 38, y: 16 },
  grpName: { ...side, left: 6, parts: { labName: name } },
  comHead2: { is: 'BaseHeadView', right: 38, y: 16 },
  grpName2: { ...side, right: 6, parts: { labName2: name } },
  stars: { is: 'Stars', midX: 0, top: 14, size: 34, max: 2 },
  btnWatch: { is: 'PaperButton', midX: 0, top: 52, width: 110, height: 60, label: '录像' },
  labTime: { is: 'Label', ...onPaper.note, size: 20, midX: 0, bottom: 8 },
} satisfies Parts;

/** An attack on a stronghold: who came, who held it, and the stars that it took. */
export class RelicFightRow extends BaseItemRender<cclubleague.Attack, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    const { btnWatch, comHead, comHead2 } = this.ui;
    this.addTouchEvent(btnWatch, () => FightCtrl.ins().sendQueueRecord(this.data.fids ?? [], 0));
    // The data is read at the tap, not when the listener is added, so a row that was given another
    // attack opens the right player.
    this.addTouchEvent(comHead, () => this.look(this.data.role, 0));
    this.addTouchEvent(comHead2, () => this.look(this.data.def_role, 1));
  }

  protected override dataChanged(): void {
    const { comHead, labName, comHead2, labName2, stars, btnWatch, labTime } = this.ui;
    const { role, def_role, star_cnt, fids = [], time } = this.data;
    this.showSide(comHead, labName, role);
    this.showSide(comHead2, labName2, def_role);
    stars.value = star_cnt;
    // An attack without recorded battles has nothing to play, so the button is hidden.
    btnWatch.visible = fids.length > 0;
    labTime.text = DateUtils.getFormatByTimeStamp(time, Stamp.DAY_AND_TIME);
    this.state = [role, def_role].some(({ uid }) => RoleModel.checkSelfUid(uid)) ? 'selected' : '';
    ItemRendererEffect.pullDownAuto(this);
  }

  private showSide(head: BaseHeadView, label: typeof this.ui.labName, { photo, grade, headframe, name: text }: cclubleague.Player) {
    head.setPlayerInfo(photo, grade, headframe);
    label.text = text;
    // Fitting comes after the text is set, because it depends on the words.
    fitWords(label, NAME.size, NAME.width);
  }

  private look({ uid }: cclubleague.Player, side: 0 | 1) {
    // The attack's club_id is the attacker's guild, which sidesFrom puts first; so 0 picks the
    // attacker's side and 1 the defender's. If the map has not come, both ids fall back to 0.
    const { club_id = 0, server_id = 0 } = GuildRelicModel.ins().sidesFrom(this.data.club_id)[side] ?? {};
    GuildRelicCtrl.ins().lookAt(uid, club_id, server_id);
  }
}
