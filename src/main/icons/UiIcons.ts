import { column, type Group, grid, type Parts } from '../../engine';
import { BaseView } from '../../framework/view/BaseView';
import { RedPointModel } from '../../role/RedPointModel';
import type { CommonIconBtn } from './CommonIconBtn';
import { CommonIconsHelp } from './CommonIconsHelp';
import { fillIcons, From, iconsIn } from './fillIcons';

/** The groups of the table. */
const RIGHT = 1;
const LEFT = 2;
/** So many have room below each other; the others would cover the city, and come when the player wants to see them. */
const MOST = 7;
/** Then all are smaller, in columns of the same length. */
const SMALL = { scale: 0.8, most: 8 } as const;
/** These stay: the first payment, signing in, the chat, welfare, events and the theme. */
const DAILY: readonly number[] = [4, 5, 6, 41, 52, 61];
const GAP = 8;

const skin = {
  groupTopBtn: {
    is: 'Group', right: 8, top: 136, parts: { btnMore: { is: 'IconButton', icon: 'ui2/uiPanel/more.png', visible: false, inLayout: false } },
  },
  groupBottomBtn: { is: 'Group', left: 8, top: 136 },
} satisfies Parts;

/** The icons at both sides of the city. */
export class UiIcons extends BaseView<typeof skin> {
  static override skin: object = skin;

  private areAllShown = false;

  protected override addEvents(): void {
    const points = RedPointModel.ins();
    this.addTouchEvent(this.ui.btnMore, () => {
      this.areAllShown = !this.areAllShown;
      this.updateIcons();
    });
    this.refreshOn(this.markMore, points.postServerRPUpdate, points.postNewFuncRPUpdate);
  }

  /** Makes the icons that show now. */
  updateIcons(): void {
    const { groupTopBtn, groupBottomBtn, btnMore } = this.ui, types = CommonIconsHelp.getCnfsType();
    this.fill(groupTopBtn, types[RIGHT], From.right);
    this.fill(groupBottomBtn, types[LEFT], From.above);
    const groups = [groupTopBtn, groupBottomBtn], areMany = groups.some((group) => shownIn(group).length > MOST);
    btnMore.visible = btnMore.inLayout = areMany;
    btnMore.label = this.areAllShown ? '收起' : '更多';
    groupTopBtn.add(btnMore);
    if (areMany && !this.areAllShown) {
      fold(groupTopBtn, MOST - 1);
      fold(groupBottomBtn, MOST);
    }
    for (const group of groups) lineUp(group);
    this.markMore();
  }

  updateRP(): void {
    for (const group of [this.ui.groupTopBtn, this.ui.groupBottomBtn]) for (const icon of iconsIn(group)) icon.updateRP();
    this.markMore();
  }

  private markMore() {
    const { groupTopBtn, groupBottomBtn, btnMore } = this.ui;
    btnMore.red = [groupTopBtn, groupBottomBtn].some((group) => shownIn(group).some((icon) => !icon.inLayout && icon.isShowRP));
  }

  private fill(group: Group, ids: readonly number[] = [], from: number) {
    fillIcons(group, ids.map((id) => CommonIconsHelp.getCnf(id)!).filter((row) => CommonIconsHelp.getIconIsOpen(row)), from);
  }
}

const shownIn = (group: Group) => iconsIn(group).filter(({ isShown }) => isShown);

/** Leaves so many beside the city, those of every day first. */
function fold(group: Group, most: number) {
  const isDaily = ({ data }: CommonIconBtn) => Number(DAILY.includes(data.id));
  const icons = shownIn(group).sort((a, b) => isDaily(b) - isDaily(a));
  for (const icon of icons.slice(most)) icon.visible = icon.inLayout = false;
}

function lineUp(group: Group) {
  const count = Array.from({ length: group.count }, (_, i) => group.at(i)).filter((one) => one?.inLayout).length, areMany = count > MOST;
  group.scale = areMany ? SMALL.scale : 1;
  group.arrange = areMany ? grid({ gap: GAP, rows: Math.ceil(count / Math.ceil(count / SMALL.most)) }) : column({ gap: GAP });
}
