/*
 * Shows one of the three best of a contest as a hero card with a name, a rank picture and a
 * worship button, or an empty frame when there is no such player. dataChanged fills the item and
 * testModelImg places the card. The red mark has its own method because it also changes when
 * TOP3_BACK arrives, without a new row.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { PathUtil } from '../../framework/util/PathUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RoleHelper } from '../../role/RoleHelper';
import { RoleModel } from '../../role/RoleModel';
import { InformationCtrl } from '../../social/information/InformationCtrl';
import { fitWords } from '../../ui/kit/fitWords';
import { full, onPicture } from '../../ui/kit/look';
import { ChampionCtrl } from './ChampionCtrl';
import { ChampionModel } from './ChampionModel';
import { type ChampionTop, Contest } from './championRecords';

/** One of the first three, and where his worship goes. */
export interface TopRow extends ChampionTop {
  /** 1 the contest of the server, 6 none, any other that of all servers. */
  Type: number;
  /**
   * When set, a touch on the player opens the guild information view, with SerType passed along.
   */
  SerId?: number;
  SerType?: number;
}

/**
 * A row of this Type shows no worship button.
 */
const NO_WORSHIP = 6;
const NAME = 22;
const USUAL = 0.5;

const skin = {
  self: { is: 'Self', width: 220, height: 500 },
  grpPlayer: {
    is: 'Group', left: 0, right: 0, top: 0, bottom: 84, touchable: true, childrenTouchable: false, parts: {
      imgBack: { is: 'Ink', ...full },
      grpCard: {
        is: 'Group', left: 8, right: 8, top: 8, bottom: 8, clip: 'box',
        parts: { imgModel: { is: 'Picture', midX: 0, bottom: -170, scale: USUAL } },
      },
      imgTitle: { is: 'Picture', midX: 0, top: -26, width: 92, height: 92 },
      lblName: { is: 'Label', ...onPicture.strong, size: NAME, midX: 0, bottom: 16 },
    },
  },
  grpEmpty: {
    is: 'Ink', left: 0, right: 0, top: 0, bottom: 84,
    parts: { imgEmpty: { is: 'Picture', midX: 0, midY: 0, source: 'img_benfuzhengbasai_yingzhang1_ysz_png' } },
  },
  btnMobai: { is: 'GoldButton', midX: 0, bottom: 0, width: 190, height: 68, icon: 'icon/funcicons/heart.png' },
} satisfies Parts;

/** One of the first three of a contest. Who worships him is told how many have done so. */
export class ChampionTop3View extends BaseItemRender<TopRow | undefined, typeof skin> {
  static override skin: object = skin;
  /** Where the skin has placed the card. */
  private place: { bottom: number; midX: number } | undefined;

  /** Shows another card in the same place. */
  testModelImg(hero: number, fashion = 0): void {
    // A hero or fashion without an entry falls back to no offset and the usual scale.
    const { imgModel } = this.ui, { PosOffset, Scale } = Conf.Top3ShowData[hero]?.[fashion] ?? {};
    // The skin's position is kept once, before the first offset is applied. With a bottom of -170
    // and an offset of 20 every such card stands at -150; adding to the current value instead
    // would move it to -130 the next time.
    this.place ??= { bottom: imgModel.bottom, midX: imgModel.midX };
    imgModel.source = PathUtil.getHeroCardImgPath(hero, fashion);
    imgModel.bottom = this.place.bottom + (PosOffset?.BtmOffset ?? 0);
    imgModel.midX = this.place.midX + (PosOffset?.HcOffset ?? 0);
    // Scale is a percentage: 60 gives 0.6, while zero or none gives 0.5.
    imgModel.scale = Scale ? Scale / 100 : USUAL;
  }

  protected override addEvents(): void {
    const { grpPlayer, btnMobai } = this.ui;
    this.addTouchEvent(btnMobai, () => this.worship());
    this.addTouchEvent(grpPlayer, () => this.showPlayer());
    ChampionModel.ins().onEv('TOP3_BACK', this.refRed, this);
  }

  protected override dataChanged(): void {
    const { data } = this, { grpPlayer, grpEmpty, imgTitle, lblName, btnMobai } = this.ui;
    grpPlayer.visible = !!data;
    grpEmpty.visible = !data;
    btnMobai.visible = !!data && data.Type !== NO_WORSHIP;
    // Runs before the early return, so that an emptied place loses its red mark too.
    this.refRed();
    if (!data) return;
    const { Rank, SerName, Name, MobaiNum, IsMobai, HeroNo, FashionNo } = data;
    lblName.text = RoleHelper.serAndName(SerName, Name);
    fitWords(lblName, NAME, 196, 40);
    btnMobai.label = `${MobaiNum}`;
    btnMobai.greyed = IsMobai;
    imgTitle.source = `icon_public_paiming_${Rank}_png`;
    // The rank picture is left out in the local contest, judged by the contest whose window is
    // open and not by the row's Type.
    imgTitle.visible = Rank <= 3 && ChampionModel.ins().uiType !== Contest.LOCAL;
    this.testModelImg(HeroNo, FashionNo);
  }

  private refRed() {
    const { data } = this;
    // The mark needs a player not yet worshipped and at least one worship left; before the main
    // data has come, the number left counts as 0.
    this.ui.btnMobai.red = !!data && !data.IsMobai && (ChampionModel.ins().main?.LeftCnt ?? 0) > 0;
  }

  private worship() {
    const { Type = 0, Rank = 0 } = this.data ?? {}, ctrl = ChampionCtrl.ins();
    // Only the local contest uses the first message; every other Type goes out with the second.
    if (Type === Contest.LOCAL) ctrl.sendMobai1Msg(Rank);
    else ctrl.sendMobai2Msg(Rank);
  }

  /** Nothing happens for the player himself. */
  private showPlayer() {
    const { Uid, SerId, SerType = 0, FightType } = this.data ?? {}, ctrl = InformationCtrl.ins();
    // An empty place has no Uid and stops here as well.
    if (!Uid || RoleModel.checkSelfUid(Uid)) return;
    // The order matters: a row with both SerId and FightType opens the guild view, and FightType
    // decides only when SerId is missing.
    if (SerId) ctrl.openGuildInformationView(Uid, SerId, SerType, FightType);
    else if (FightType) ctrl.openInformationView(Uid, false, null, FightType);
    else ctrl.openInformationView(Uid);
  }
}
