/*
 * Shows tab bars, select bars and hero filters, one kind on each tab. It first replaces the shared
 * gate's answer, so that one entry counts as closed, and then fills the three tabs. The tab
 * titles, the picture tabs and the red-dot button are tied together by one red point number. On
 * the last tab three filter strips work on the same heroes and write to the same list, so it shows
 * the result of whichever strip reported last.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { CallFunc } from '../../framework/event/CallFunc';
import { gate } from '../../framework/view/ActivateUtils';
import { RedPointModel } from '../../role/RedPointModel';
import type { ComCampCarRarTab } from '../../hero/filter/ComCampCarRarTab';
import { onPaper } from '../../ui/kit/look';
import { HeroItemInfo } from '../../records/HeroItemInfo';
import { OpenHelp } from '../../ui/rule/OpenHelp';
import { CommonSelectBarRenderer3 } from '../../ui/select/CommonSelectBarRenderer3';
import type { SelectRow } from '../../ui/select/SelectRow';
import { CommonSelectBarInkSkin } from '../../ui/select/selectSkins';
import { ComPopTabTitleItem } from '../../ui/tab/ComPopTabTitleItem';
import { Toast } from '../../ui/toast/Toast';
import { Page } from './Page';
import { room, sheet } from './sheet';

/**
 * The one id the gate refuses. ActivateData needs a row for it, because the toast reads its Info
 * without a check.
 */
const CLOSED = 1005;
/**
 * The red point number shared by the mail title, the picture tabs and btnRed, so one press can
 * reach all of them.
 */
const MAIL = 101;

const skin = {
  paper: {
    ...sheet, parts: {
      tabs: { is: 'Tabs', items: '标签|选择|筛选' },
      tab0: {
        is: 'Group', ...room, column: { gap: 16, alignX: 'middle' }, parts: {
          headPop: { is: 'Heading', text: '弹窗' },
          popBar: { is: 'ComPopTabBar', width: 600 },
          popMany: { is: 'ComPopTabBar', width: 600 },
          headLine: { is: 'Heading', text: '滑动' },
          lineBar: { is: 'CommonTabBar' },
          headItems: { is: 'Heading', text: '列表' },
          paperTabs: { is: 'TabBar', rowClass: 'ComTabBarItem5', row: { gap: 8 } },
          inkTabs: { is: 'TabBar', rowClass: 'ComTabBarItem6', row: { gap: 8 } },
          pictures: { is: 'TabBar', rowClass: 'ScrollTabItem', row: { gap: 12 } },
          tags: { is: 'Group', row: { gap: 20, alignY: 'middle' }, parts: { tag: { is: 'ComPopTag' }, tag2: { is: 'ComPopTag2' } } },
          rules: {
            is: 'Group', row: { gap: 16 }, parts: {
              btnRules: { is: 'BlueButton', width: 180, label: '规则' }, btnFilled: { is: 'BlueButton', width: 180, label: '带数值' }, btnRed: { is: 'GoldButton', width: 180, label: '红点' },
            },
          },
        },
      },
      tab1: {
        is: 'Group', ...room, parts: {
          labChosen: { is: 'Label', ...onPaper.strong, midX: 0, y: 20 },
          above: { is: 'CommonSelectBar', x: 20, y: 420 },
          ink: { is: 'CommonSelectBar3', x: 330, y: 420, width: 280, skin: CommonSelectBarInkSkin },
          below: { is: 'CommonSelectBar', x: 20, y: 90, width: 280 },
        },
      },
      tab2: {
        is: 'Group', ...room, parts: {
          labCount: { is: 'Label', ...onPaper.strong, midX: 0, y: 10 },
          box: { is: 'ListBox', left: 10, right: 10, top: 50, bottom: 330, empty: '没有这样的英雄', parts: { faces: { is: 'List', rowClass: 'AvatarItemView', grid: { columns: 6, gap: 8, gapY: 10, pad: { top: 4 } } } } },
          filter: { is: 'ComCampCarRarTab', midX: 0, bottom: 170 },
          limited: { is: 'ComCampCarRarTab2', midX: 0, bottom: 90 },
          wide: { is: 'RewardTaskCampCarRarTab', midX: 0, bottom: 10 },
        },
      },
    },
  },
} satisfies Parts;

/** Bars of tabs, select bars and the hero filter. */
export class TabPage extends Page<typeof skin> {
  static override skin = skin;

  protected override addEvents(): void {
    super.addEvents();
    // The gate is a shared object, so this answer holds for whatever else asks it, not for this
    // page alone. It is set before the bars are filled, so they already meet it if they ask while
    // being built.
    gate.isOpen = (id, tell) => {
      // The toast appears only if the caller asks to tell; a silent check of the same id just gets
      // false.
      if (id === CLOSED && tell) Toast.popTip(Conf.ActivateData[id]!.Info);
      return id !== CLOSED;
    };
    this.showTabs();
    this.showSelects();
    this.showFilters();
  }

  private showTabs() {
    const { popBar, popMany, lineBar, paperTabs, inkTabs, pictures, tag, tag2, btnRules, btnFilled, btnRed } = this.ui;
    // One title for each case: plain, with a red point number, with a closed function, and with
    // its red mark set directly.
    const titles = [{ title: '任务' }, { title: '邮件', redNo: MAIL }, { title: '命运之殿', fundId: CLOSED }, { title: '成就', isShowRed: true }];
    popBar.setData({ val: titles, rendererCls: ComPopTabTitleItem });
    popMany.setData({ val: ['每日奖励', '赛季', '排名', 'Achievements', '商店', '兑换', '记录'] }, 2);
    lineBar.setData({ val: ['英 雄', '图 鉴', '遣 散', '回 退', '英雄升阶'] }, 1);
    // The plain first title is dropped, leaving the three that carry a mark or a lock.
    for (const bar of [paperTabs, inkTabs]) bar.rows.replaceAll(titles.slice(1));
    // The lit picture has the name of the dark one plus _ysz, so both must exist for every name
    // here.
    pictures.rows.replaceAll(['hero', 'mail', 'shop', 'arena'].map((name) => ({ darkImg: `icon_tab_${name}`, lightImg: `icon_tab_${name}_ysz`, redNo: MAIL })));
    tag.setName('本周|C=0x9A1C12&T=限时|');
    tag2.setName('参与奖励');
    this.addTouchEvent(btnRules, () => OpenHelp(50));
    this.addTouchEvent(btnFilled, () => OpenHelp(3));
    this.addTouchEvent(btnRed, () => {
      // Turns the current state round: a red point that is on gives 0, one that is off gives 1.
      const isshow = Number(!RedPointModel.ins().getServerRP(MAIL));
      RedPointModel.ins().updateInfo([{ redtips_no: MAIL, isshow }]);
    });
  }

  private showSelects() {
    const { above, ink, below, labChosen } = this.ui;
    // Both plain bars get this same array, so a change made to a row through one would be seen by
    // the other.
    const rows: SelectRow[] = ['全部', '本赛季', '上赛季', '|C=0xC42A1E&T=巅峰|赛季'].map((lab) => ({ lab, useState: true }));
    const icons: SelectRow[] = ['水', '火', '风'].map((lab, i) => ({ lab, icon: `com_camp_${i + 1}_png` }));
    // The number matches the rows each bar receives, four texts or three icons. The two bars at y
    // 420 also pass true; the one near the top, at y 90, does not.
    above.setchooseGpHeight(4, true);
    ink.setchooseGpHeight(3, true);
    below.setchooseGpHeight(4);
    for (const bar of [above, ink, below]) {
      // The callback is set before the data, so a choice reported while the data is being set
      // would already reach labChosen.
      bar.setClickCallBackFun({
        callBack: ({ itemInfo }) => (labChosen.text = itemInfo.lab),
        renderer: bar === ink ? CommonSelectBarRenderer3 : undefined,
      });
      bar.setData(bar === ink ? icons : rows, 0);
    }
  }

  private showFilters() {
    const { filter, limited, wide, faces, labCount } = this.ui;
    const heroes = Object.keys(Conf.HeroData).map((no) => HeroItemInfo.getHeroItemData(Number(no)));
    // The count is found out of all: 12 matches among 40 heroes would read "12 / 40". An empty
    // result clears the list, and the box then has its own text to show.
    const show = (found: HeroItemInfo[]) => {
      labCount.text = `${found.length} / ${heroes.length}`;
      faces.rows.replaceAll(found);
    };
    // The strips are of different classes; the cast lets one loop drive them through the methods
    // they share.
    for (const strip of [filter, limited, wide] as ComCampCarRarTab[]) {
      strip.setHeros(heroes);
      // Only the limited strip gets a list, 2 and 3; the others pass null.
      strip.setClickCallBackFun(new CallFunc(show, this), strip === limited ? [2, 3] : null);
    }
    // Asks the first strip to report once without a click, so that the list and the count are
    // filled from the start. It has to come after the callback is set.
    filter.callBackAgain();
  }
}
