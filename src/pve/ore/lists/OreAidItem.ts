/*
 * Draws one request for aid: who was plundered, who did it, what helping brings, and a button that
 * starts the battle. The row is filled from its Aid record whenever the data changes, and the
 * button reads the record at the moment of the touch. In that record b_name and b_uid belong to
 * the member who asks, while name, score and club_name describe the opponent.
 */
import type { ore_battle } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { ColorUtil } from '../../../framework/util/ColorUtil';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { StringUtils } from '../../../framework/util/StringUtils';
import { asText, TextFlow } from '../../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { FightCtrl } from '../../../battle/flow/FightCtrl';
import { RewardHelp } from '../../../records/RewardHelp';
import { RoleModel } from '../../../role/RoleModel';
import { fitWords } from '../../../ui/kit/fitWords';
import { onPaper, rowBack } from '../../../ui/kit/look';
import { Toast } from '../../../ui/toast/Toast';
import { BattleState, ORE_FIGHT } from '../OreConst';
import { showHead } from '../showHead';

/**
 * The names begin at 118 and the rewards at 318, so a width of 190 leaves a gap of 10 between
 * them.
 */
const NAME = 190;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 176 },
  imgBack: rowBack,
  labAsks: { is: 'Label', ...onPaper.note, left: 18, top: 14 },
  comHead: { is: 'BaseHeadView', left: 16, bottom: 20 },
  grpFoe: { is: 'Group', left: 118, bottom: 22, column: { gap: 6 }, parts: {
    labName: { is: 'Label', ...onPaper.strong },
    labPower: { is: 'Label', ...onPaper.note, size: 20 },
    labGuild: { is: 'Label', ...onPaper.note, size: 20 },
  } },
  labReward: { is: 'Label', ...onPaper.note, size: 20, left: 318, top: 56 },
  listReward: { is: 'List', rowClass: 'BasePropItem', left: 318, bottom: 16, height: 96, scale: 0.7, row: { gap: 8 } },
  btnAid: { is: 'GoldButton', width: 114, height: 68, right: 12, bottom: 28 },
} satisfies Parts;

/** Somebody of the guild was plundered, and asks the others to win it back. */
export class OreAidItem extends BaseItemRender<ore_battle.Aid, typeof skin> {
  static override skin: object = skin;

  /**
   * These two texts are the same for each request, so they are set here and not in dataChanged.
   */
  protected override partsReady(): void {
    super.partsReady();
    this.ui.labReward.text = Lang.ORE_AID_REW;
    this.ui.btnAid.label = Lang.MENU_AID2;
  }

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnAid, () => this.help());
  }

  protected override dataChanged(): void {
    const { labAsks, comHead, labName, labPower, labGuild, listReward } = this.ui, { b_name, name, score, club_name, reward } = this.data;
    // The name is free text placed inside |C=…&T=…| markup, so it goes through asText before
    // TextFlow reads the whole sentence.
    const asking = `|C=${ColorUtil.NEW_TIPS_COLOR}&T=【${asText(b_name)}】|`;
    labAsks.runs = TextFlow(StringUtils.format(Lang.ORE_AID_MSG, asking));
    showHead(comHead, this.data);
    labName.text = name;
    // Fitting comes after the text is set, because the result depends on how wide the words are.
    fitWords(labName, onPaper.strong.size, NAME);
    labPower.text = Lang.SCORE + CommonUtils.transNum(score);
    // With || an empty club_name counts as having no guild, just like a missing one.
    labGuild.text = `${Lang.NEW_SETTING_TIP10}：${club_name || Lang.NOT_JOIN_GUILD3}`;
    fitWords(labGuild, 20, NAME);
    listReward.rows.replaceAll(RewardHelp.allRewardInfo(reward));
  }

  private help() {
    const { aid_index: AidIndex, b_uid: PlunderUid } = this.data;
    // A player who touches his own request gets a hint and no battle. For others the battle is
    // opened with the request's aid_index and the asking member's uid, under the field names the
    // fight expects.
    if (RoleModel.checkSelfUid(PlunderUid)) Toast.popTip(Lang.ORE_AID_TIPS);
    else FightCtrl.ins().openFight(ORE_FIGHT, { BattleState: BattleState.AID, AidIndex, PlunderUid });
  }
}
