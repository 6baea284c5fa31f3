/*
 * Draws one row of places with its rewards, and either a button that leads to the points or the
 * winner. The view puts the row of the table, the player on its first place and the over flag into
 * each RankPlace. The type of the ranking is not part of that data: it is read from
 * LimitRankModel, which the view sets before it fills the list.
 */
import type { LimitRankConditionRewardConfig } from '../../../build/types/tables';
import type { limitrank } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { PropType } from '../../records/PropType';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { onPaper, rowBack, small } from '../../ui/kit/look';
import { OSLimitActTypes } from '../rankKinds';
import { LimitRankModel } from './LimitRankModel';

/** What some places bring, and who stands on the first of them. */
export interface RankPlace {
  row: LimitRankConditionRewardConfig;
  /**
   * The player whose rank equals RankMin; undefined while nobody holds it.
   */
  role: limitrank.Player | undefined;
  isOver: boolean;
}

/**
 * The button and the winner share the right corner; dataChanged shows the one before the end and
 * the other only after it, so they never overlap.
 */
const skin = {
  self: { is: 'Self', percentWidth: 100, height: 156 },
  imgBack: rowBack,
  labTitle: { is: 'Label', ...onPaper.strong, size: 22, left: 20, top: 14 },
  list: { is: 'List', rowClass: 'BasePropItem', left: 18, bottom: 12, scale: 0.86, row: { gap: 12 } },
  btnGo: { is: 'BlueButton', ...small, right: 18, bottom: 24 },
  grpWinner: {
    is: 'Group', right: 20, bottom: 10, width: 190, height: 116, parts: {
      comHead: { is: 'BaseHeadView', midX: 0, top: 0, scale: 0.84 }, labName: { is: 'Label', ...onPaper.strong, size: 20, midX: 0, bottom: 0 },
    },
  },
} satisfies Parts;

/** Places of a ranking: what they bring, and in the end who has won. */
export class towerRwRankItemRender extends BaseItemRender<RankPlace, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    const model = LimitRankModel.ins();
    // The jump wants the kind, but the model holds the activity type, so its place in
    // OSLimitActTypes turns it back. It is read at the tap and thus fits the ranking shown then.
    this.addTouchEvent(this.ui.btnGo, () => model.openServerRankJump(OSLimitActTypes.indexOf(model.type)));
  }

  protected override dataChanged(): void {
    const { labTitle, list, btnGo, grpWinner, comHead, labName } = this.ui, { row, role, isOver } = this.data;
    const { RankMin, RankMax, Condition, RewardNo } = row, isSingle = RankMin === RankMax;
    const words = Lang[`LIMITRANKLABEL${LimitRankModel.ins().type}` as 'LIMITRANKLABEL27'];
    ItemRendererEffect.pullDownAuto(this);
    list.rows.replaceAll(PropType.getFirstRewardList(RewardNo));
    // Places 4 to 10 read as "4-10", a single place as just its number.
    labTitle.runs = TextFlow(StringUtils.format(words, isSingle ? RankMin : `${RankMin}-${RankMax}`, Condition));
    btnGo.label = Lang.GOBTN;
    btnGo.visible = !isOver;
    // A range can have a player too, but only a single place names its winner.
    grpWinner.visible = isOver && isSingle && !!role;
    // Head and name may keep older contents here, which does not show because the group has just
    // been hidden.
    if (!role) return;
    comHead.setPlayerInfo(role.Photo, 0, role.HeadFrame, false);
    comHead.setTouchHead(role.Uid);
    labName.text = role.Name;
  }
}
