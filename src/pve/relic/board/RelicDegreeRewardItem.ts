import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { ColorUtil } from '../../../framework/util/ColorUtil';
import { lockUntil } from '../../../framework/util/lockUntil';
import { StringUtils } from '../../../framework/util/StringUtils';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import type { PropItemInfo } from '../../../records/PropItemInfo';
import { onPaper, rowBack, small } from '../../../ui/kit/look';
import { RelicCtrl } from '../RelicCtrl';

export interface DegreeTarget {
  readonly no: number;
  /** 0 not yet, 1 ready, 2 taken. */
  readonly state: number;
  readonly degree: number;
  readonly isReached: boolean;
  readonly rewards: readonly PropItemInfo[];
}

const READY = 1;
const TAKEN = 2;
const LOCK = 1000;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 170 },
  imgBack: rowBack,
  labDesc: { is: 'Label', ...onPaper.strong, left: 20, top: 14 },
  list: { is: 'List', rowClass: 'BasePropItem', left: 20, bottom: 14, row: { gap: 12 } },
  btnGet: { is: 'GreenButton', ...small, right: 18, midY: 0, label: '领取', red: true },
  imgTaken: { is: 'Badge', right: 40, midY: 0, colour: 'green', text: '已领取' },
} satisfies Parts;

/** A target on the board, and what it brings. */
export class RelicDegreeRewardItem extends BaseItemRender<DegreeTarget, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnGet, () => {
      lockUntil(this, LOCK);
      RelicCtrl.ins().sendGetTowerTargetReward(this.data.no);
    });
  }

  protected override dataChanged(): void {
    const { labDesc, list, btnGet, imgTaken } = this.ui, { state, degree, isReached, rewards } = this.data;
    const colour = isReached ? ColorUtil.NEW_COMMON_GREEN : ColorUtil.NEW_COMMON_RED;
    labDesc.runs = TextFlow(StringUtils.format(Lang.RELIC_TOWER_TARGET, degree, colour));
    list.rows.replaceAll(rewards);
    btnGet.visible = state !== TAKEN;
    btnGet.enabled = btnGet.red = state === READY;
    imgTaken.visible = state === TAKEN;
  }
}
