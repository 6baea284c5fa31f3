/*
 * Draws one opponent as a row and starts the challenge against him. The row's data joins the
 * opponent to the whole match reply, so the tap can read the challenges left and the skip setting
 * without asking the model. From there a challenge goes one of two ways: straight to the server,
 * or into a battle view through FightCtrl.
 */
import type { platform_league } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { PathUtil } from '../../framework/util/PathUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RoleHelper } from '../../role/RoleHelper';
import { fitWords } from '../../ui/kit/fitWords';
import { colours, onPaper, rowBack } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { AbattoirCtrl } from './AbattoirCtrl';
import { LEAGUE_FIGHT } from './AbattoirModel';

/** A battle whose end alone is told. */
const SKIPPED = 2;
const WATCHED = 1;
const NAME = 26;
/** Who is looked at here, and on which servers. */
const LOOK = { fightType: 1, serverType: 19 } as const;

/** An opponent, with what the window knows of the player's challenges. */
export interface Rival extends platform_league.MatchRole {
  /**
   * The rows of one list share this object with AbattoirMatchView, which changes it in place when
   * counts or the skip setting change.
   */
  readonly match: platform_league.S2c_MatchUi;
}

/**
 * The row is 178 high, which leaves grpHero 160 after its margins of 8 and 10; the hero's picture
 * is 179 high, so its lowest 19 are clipped. Cups and button share the same right edge and width,
 * which centres the one above the other.
 */
const skin = {
  self: { is: 'Self', percentWidth: 100, height: 178 },
  imgBack: rowBack,
  grpHero: {
    is: 'Group', left: 10, top: 8, bottom: 10, width: 128, clip: 'box', parts: { imgHero: { is: 'Picture', midX: 0, top: 0, width: 128, height: 179 } },
  },
  imgCamp: { is: 'Picture', left: 4, top: 4, width: 44, height: 44 },
  comHead: { is: 'BaseHeadView', left: 152, top: 18 },
  grpName: {
    is: 'Group', left: 256, top: 20, column: { gap: 8 }, parts: {
      labServer: { is: 'Label', ...onPaper.note }, labName: { is: 'Label', ...onPaper.strong, size: NAME },
    },
  },
  labPower: { is: 'Label', ...onPaper.body, left: 152, bottom: 22 },
  labCups: { is: 'Label', ...onPaper.strong, colour: colours.paper.gold, right: 26, top: 34, width: 180, alignX: 'middle' },
  btnGo: { is: 'GoldButton', right: 26, bottom: 22, width: 180, height: 68 },
} satisfies Parts;

/** Somebody whom the player can challenge, and the cups that a victory brings. */
export class AbattoirMatchRoleItem extends BaseItemRender<Rival, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.ui.btnGo.label = Lang.CHALLENGE;
    // The data is read at the tap, not here, so a row that has been given another opponent
    // challenges the one it shows now.
    this.addTouchEvent(this.ui.btnGo, () => this.challenge());
  }

  protected override dataChanged(): void {
    const { imgHero, imgCamp, comHead, labServer, labName, labPower, labCups } = this.ui, { data } = this;
    // The hero also picks the camp's picture below; one without a row in HeroData falls back to
    // camp 1.
    const [hero, fashion] = RoleHelper.getAdVentureImage(data.adv_image);
    imgHero.source = PathUtil.getHeroAbattoirImgPath(hero, fashion);
    // img_swjjc_tiaozhan_{1,2,3,4,5,6,8,9}_png
    imgCamp.source = `img_swjjc_tiaozhan_${Conf.HeroData[hero]?.Camp ?? 1}_png`;
    comHead.setPlayerInfo(data.photo, data.grade, data.headfram);
    comHead.setTouchHead(data.uid, LOOK.fightType, data.server_id, LOOK.serverType);
    labServer.text = `[${data.server_name}]`;
    labName.text = data.name;
    // Comes after the name is set, and starts from the size that the skin gives the label.
    fitWords(labName, NAME, 200);
    labPower.text = Lang.SCORE + CommonUtils.transFightNum(data.all_score);
    labCups.text = StringUtils.format(Lang.ABATTOIR_TIP28, data.get_cnt);
  }

  private challenge() {
    const { match_pos: pos, uid, match } = this.data;
    // Checked before either way is taken, so a player with 0 challenges left gets a notice and
    // nothing is sent or opened.
    if (match.l_battle_cnt <= 0) return Toast.popTip(Lang.GUILD_CHALLENGE_NOT);
    if (match.skip_state) AbattoirCtrl.ins().sendChallenge(SKIPPED, pos, uid);
    else FightCtrl.ins().openFight(LEAGUE_FIGHT, { ty: WATCHED, pos, uid });
  }
}
