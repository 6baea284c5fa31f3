/*
 * Lists the first hundred places of the adventure arena, with the player's own row fixed below
 * them. The controller asks for the ranking, and its answer arrives as a CADVRANKDETAL event whose
 * rows are brought into the shape of CadvRank. The own row does not come from that answer but from
 * the player's local data and the model.
 */
import type { cadvarena } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleHelper } from '../../role/RoleHelper';
import { RoleModel } from '../../role/RoleModel';
import { across } from '../../ui/kit/look';
import { CmnRankHelper } from '../../ui/rank/CmnRankHelper';
import type { RankPlayer } from '../../ui/rank/RankItem';
import { CadvarenaCtrl } from './CadvarenaCtrl';
import { CadvarenaModel } from './CadvarenaModel';
import { type CadvRank, CadvRankItem } from './CadvRankItem';

const LISTED = 100;
/** Where players are looked at from: an arena. */
const FROM = 3;

const CadvRankSkin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1040, parts: {
      scroll: { is: 'ListBox', ...across, top: 84, bottom: 160, parts: { list: { is: 'List', rowClass: 'CadvRankItem', column: { gap: 10 } } } },
      grpOwn: { is: 'Group', ...across, bottom: 30, height: 112 },
    },
  },
} satisfies Parts;

/** The first hundred of the adventure arena, and the player's own place. */
export class CadvRankPanel extends BaseWin<typeof CadvRankSkin> {
  static override skin: object = CadvRankSkin;
  static override readonly keepUnderVisible = true;
  override titNameSource = 'img_biaoti_phb_ysz_png';
  override showStyle = 3;
  private own!: CadvRankItem;

  override initUI(): void {
    super.initUI();
    this.own = this.ui.grpOwn.add(new CadvRankItem());
    this.own.state = 'own';
    CadvarenaModel.ins().onEv('CADVRANKDETAL', this.showTop, this);
    this.refreshOn(() => CadvarenaCtrl.ins().cadvarenaTopRankDetail(), ...GameSceneModel.ins().newDay);
  }

  private showTop(top: readonly cadvarena.TopRank[]) {
    // Club names are kept by uid, because what comes back from disposeDiscontinuity is read only
    // for the place and roleInfo.
    const { scroll, list } = this.ui, clubs = new Map(top.map(({ uid, club_name }) => [uid as RankPlayer['uid'], club_name]));
    const { rank } = CmnRankHelper.disposeDiscontinuity(top, LISTED);
    scroll.empty = Lang.NO_RANK;
    scroll.askCommit();
    // Places without roleInfo are dropped, so the list can be shorter than LISTED.
    list.rows.replaceAll(rank.flatMap(({ rank: place, roleInfo }) => (roleInfo ? [rowOf(place, roleInfo, clubs.get(roleInfo.uid))] : [])));
    // The own row gets its data only here, so it is drawn together with the list and not before an
    // answer.
    this.own.data = ownRow();
  }
}

/**
 * Turns a player's record into the field names that the row reads; fight becomes score, and a
 * missing club name an empty string.
 */
function rowOf(rank: number, player: RankPlayer, clubName = ''): CadvRank {
  const { uid, name, serName, serId: server_id, grade, head: photo, headFrame: frame, fight: score } = player;
  return { rank, uid, name: RoleHelper.serAndName(serName, name), grade, photo, frame, score, server_id, fightType: FROM, clubName };
}

/**
 * The score is the defScore of the model, which setMain fills; it stays 0 until the arena's main
 * answer has come.
 */
function ownRow(): CadvRank {
  const { rank, defScore: score } = CadvarenaModel.ins();
  const { uid, name, grade, photo, headFrame: frame, srvname } = CmnRankHelper.getSelfBaseData(rank);
  const clubName = RoleModel.ins().getAttrValue<string>(RoleAttr.ClubName) || '';
  return { rank, uid, name: RoleHelper.serAndName(srvname, name), grade, photo, frame, score, fightType: FROM, clubName };
}
