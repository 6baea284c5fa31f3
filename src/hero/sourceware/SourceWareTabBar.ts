/*
 * Draws one tab of the source ware pages, with its picture, title and red dot. The skin switches
 * between the plain and the selected look by itself; the class adds only the title, the question
 * whether its tab is red, and the events after which that is asked again.
 */
import type { Label, Parts } from '../../engine';
import { RedPointModel } from '../../role/RedPointModel';
import { colours, full } from '../../ui/kit/look';
import { ComTabItem } from '../../ui/tab/ComTabItem';
import { SourceWareModel } from './SourceWareModel';
import { isTabRed, type SourceTabEntry } from './sourceTabs';

/**
 * Shared by imgBack and imgSelect, which lie on the same spot and swap visibility with the
 * selected state, so a change of size or place here moves both together.
 */
const picture = { is: 'Picture', midX: 0, top: 10, width: 76, height: 76 } as const;

const skin = {
  self: { is: 'Self', width: 116, height: 132 },
  imgLight: { is: 'Picture', ...full, source: 'kit/nav-on', visible: false, in: { selected: { visible: true } } },
  imgBack: { ...picture, in: { selected: { visible: false } } },
  imgSelect: { ...picture, visible: false, in: { selected: { visible: true } } },
  label: { is: 'Label', midX: 0, bottom: 10, size: 24, bold: true, colour: 0xe8dcc8, in: { selected: { colour: colours.wood } } },
  imgRed: { is: 'RedDot', right: 14, top: 4 },
} satisfies Parts<'selected'>;

/** Leads to one of the pages about source wares. */
export class SourceWareTabBar extends ComTabItem<SourceTabEntry> {
  static override skin: object = skin;

  protected override isRed(): boolean {
    return isTabRed(this.data.tab);
  }

  protected override addEvents(): void {
    const model = SourceWareModel.ins();
    this.refreshOn(
      this.updateRP, RedPointModel.ins().postServerRPUpdate, model.postCubeUpGradeRed, model.postSourceTabRed, model.postChipResearchRed,
      model.postCompoundRed, model.postCopyOpen,
    );
  }

  protected override dataChanged(): void {
    super.dataChanged();
    // The base class is not given this skin's type, so the label is fetched by name; renaming it
    // in the skin without changing this string would break the title.
    this.part<Label>('label')!.text = this.data.title!;
  }
}
