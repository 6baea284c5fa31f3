import type { dreamland } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RewardHelp } from '../../records/RewardHelp';
import { onPaper, rowBack, small } from '../../ui/kit/look';
import { DreamLandCtrl } from './DreamLandCtrl';
import { DreamLandModel } from './DreamLandModel';

const Taken = { READY: 1, DONE: 2 } as const;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 176 },
  imgBack: rowBack,
  labName: { is: 'Label', ...onPaper.strong, left: 22, top: 16 },
  labCount: { is: 'Label', ...onPaper.note, right: 24, top: 18 },
  list: { is: 'List', rowClass: 'BasePropItem', left: 22, bottom: 16, row: { gap: 12 } },
  btnTake: { is: 'GreenButton', ...small, right: 20, bottom: 26, label: '领 取' },
  imgTaken: { is: 'Badge', right: 30, bottom: 40, text: '已领取', colour: 'green' },
} satisfies Parts;

/** The reward for so many battles. */
export class DreamLandPreRewardsItem extends BaseItemRender<dreamland.CountReward, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnTake, () => DreamLandCtrl.ins().takeCountReward(this.data.cnt));
  }

  protected override dataChanged(): void {
    const { labName, labCount, list, btnTake, imgTaken } = this.ui, { cnt, state, reward } = this.data;
    labName.text = StringUtils.format(Lang.DREAMLAND_TXT_FIGHTS, cnt);
    labCount.text = `${Math.min(cnt, DreamLandModel.ins().getEnterInfo?.accu_battlecnt ?? 0)}/${cnt}`;
    list.rows.replaceAll(RewardHelp.allRewardInfo(reward));
    btnTake.visible = state !== Taken.DONE;
    btnTake.enabled = btnTake.red = state === Taken.READY;
    imgTaken.visible = state === Taken.DONE;
  }
}
