/*
 * Shows the small rewards of the chosen pass on a plate with a title. refView reads the choice
 * from ForeignModel whenever it is called, and nothing here listens for changes, so the owner has
 * to call it again after another pass is chosen.
 */
import type { Parts } from '../../engine';
import { BaseView } from '../../framework/view/BaseView';
import { full, onPicture } from '../../ui/kit/look';
import { ForeignModel } from './ForeignModel';
import { rewardsOf } from './rewardsOf';

const skin = {
  self: { is: 'Self', width: 400, height: 76 },
  ground: { is: 'Picture', ...full, source: 'kit/name-plate' },
  middle: {
    is: 'Group', midX: 0, midY: 0, row: { gap: 14, alignY: 'middle' }, parts: {
      labTitle: { is: 'Label', ...onPicture.note, text: '通关奖励' },
      list: { is: 'List', rowClass: 'ForeignRewardItem', row: { gap: 10 } },
    },
  },
} satisfies Parts;

/** What the pass brings that is fought for. */
export class ForeignRewComView extends BaseView<typeof skin> {
  static override skin: object = skin;

  refView(): void {
    const { selChap, selPass } = ForeignModel.ins(), rewards = rewardsOf(selChap, selPass);
    this.ui.list.rows.replaceAll(rewards);
    // Without rewards the whole plate goes, title included.
    this.visible = rewards.length > 0;
  }
}
