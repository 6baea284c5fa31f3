/*
 * Offers the camps of the wishing pond and three ways to other windows. The choice is not kept
 * here but written to the pond's model, from which the list is first marked and the preview reads
 * it. The model may be absent, so each use allows for that.
 */
import type { Parts } from '../../engine';
import { call, feature } from '../../framework/event/features';
import { BaseView } from '../../framework/view/BaseView';
import { Vopen } from '../../framework/view/ViewMgr';
import { onPicture } from '../../ui/kit/look';

const way = { is: 'InkButton', width: 200, height: 64 } as const;

const skin = {
  self: { is: 'Self', width: 688, height: 250 },
  labHint: { is: 'Label', ...onPicture.body, midX: 0, top: 0, text: '选定心愿所向的阵营' },
  list: { is: 'List', midX: 0, top: 38, rowClass: 'WishingCampItem', row: { gap: 26 } },
  grpWays: {
    is: 'Group', midX: 0, bottom: 0, row: { gap: 22 }, parts: {
      btnPreview: { ...way, label: '卡池预览' }, btnChange: { ...way, label: '英雄转化' }, btnStar: { ...way, label: '心魂召唤' },
    },
  },
} satisfies Parts;

/**
 * These numbers are both the rows' data and the values stored as the choice.
 */
const CAMPS = [1, 2, 3];

/** Of which camp the wishing pond is asked for a hero, and what else it can do. */
export class WishingPanel extends BaseView<typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    const { list, btnPreview, btnChange, btnStar } = this.ui, pond = feature('WishingPondModel');
    list.rows.replaceAll(CAMPS);
    // Without a choice the search for 0 gives -1, so no camp is marked.
    list.selectedIndex = CAMPS.indexOf(pond?.selectKind || 0);
    this.addTouchList(list, ({ item }) => {
      const model = feature('WishingPondModel');
      if (model) model.selectKind = item;
    });
    // Read at the tap, so the preview follows the latest choice; without one it gets 0.
    this.addTouchEvent(btnPreview, () => Vopen('WishingPondPreview', call('WishingPondModel.selectKind') || 0));
    this.addTouchEvent(btnChange, () => Vopen('HeroChangeView'));
    this.addTouchEvent(btnStar, () => Vopen('WishingStarPondView'));
  }
}
