/*
 * A tab button for the spirit pages, with a picture and label colour that follow the selected
 * state and a red dot whose source depends on the page. Two pages ask their own feature models,
 * the others use the shared check on the tab entry. The events it refreshes on cover the server's
 * red points and both models, so the dot is worked out anew when one of them reports.
 */
import type { Label, Parts } from '../../engine';
import { feature } from '../../framework/event/features';
import { RedPointModel } from '../../role/RedPointModel';
import { colours, full } from '../../ui/kit/look';
import { ComTabItem } from '../../ui/tab/ComTabItem';
import { isRed } from '../../ui/tab/TabEntry';
import { SpiritTab, type SpiritTabEntry } from './spiritTabs';

/**
 * Both pictures take the same place; the selected state hides one and shows the other.
 */
const picture = { is: 'Picture', midX: 0, top: 10, width: 76, height: 76 } as const;

const skin = {
  self: { is: 'Self', width: 100, height: 132 },
  imgLight: { is: 'Picture', ...full, source: 'kit/nav-on', visible: false, in: { selected: { visible: true } } },
  imgBack: { ...picture, in: { selected: { visible: false } } },
  imgSelect: { ...picture, visible: false, in: { selected: { visible: true } } },
  label: { is: 'Label', midX: 0, bottom: 10, size: 24, bold: true, colour: 0xe8dcc8, in: { selected: { colour: colours.wood } } },
  imgRed: { is: 'RedDot', right: 10, top: 4 },
} satisfies Parts<'selected'>;

/** Leads to one of the pages about spirits. */
export class SpiritTabItem extends ComTabItem<SpiritTabEntry> {
  static override skin: object = skin;

  protected override isRed(): boolean {
    const { tab } = this.data;
    // The feature may be absent: the optional call then gives undefined, which becomes false, so
    // no dot shows.
    if (tab === SpiritTab.PULSE) return !!feature('SoulSpulseModel')?.getRedPoint();
    const tree = feature('SpiritTreeModel');
    // Either of the tree's two red points is enough to light the dot.
    return tab === SpiritTab.TREE ? !!(tree?.getRedPoint(1) || tree?.getRedPoint(2)) : isRed(this.data);
  }

  protected override addEvents(): void {
    const models = ['SpiritTreeModel.postTreeRed', 'SpiritTreeModel.postItemRed', 'SoulSpulseModel.postTotal'] as const;
    this.refreshOn(this.updateRP, RedPointModel.ins().postServerRPUpdate, ...models);
  }

  protected override dataChanged(): void {
    super.dataChanged();
    this.part<Label>('label')!.text = this.data.title!;
  }
}
