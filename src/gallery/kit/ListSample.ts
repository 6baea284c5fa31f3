/*
 * Fills a list with eight made-up tasks and changes its rows with the tab.
 */
import { BaseWin } from '../../framework/view/BaseWin';
import { ListSampleSkin } from './ListSampleSkin';
import { type SampleTask, TaskSampleRow } from './TaskSampleRow';

const task = (icon: number, rank: number, amount: number, name: string, done: number, all: number): SampleTask => ({
  icon: `icon/item/${icon}.png`, rank, amount, name, done, all,
});

const tasks = [
  task(10001, 2, 1, '登录游戏', 1, 1), task(10003, 3, 1, '招募英雄', 3, 3), task(10005, 2, 20, '挑战竞技场', 2, 5),
  task(10007, 4, 1, '强化装备', 4, 10), task(10009, 2, 8, '赠送友情点', 0, 5), task(10010, 3, 3, '通关战役', 2, 3),
  task(10013, 2, 30, '派出飞舟', 0, 2), task(10014, 1, 1, '完成悬赏', 1, 8),
];

/** A list in a frame over the scene, as an example. */
export class ListSample extends BaseWin<typeof ListSampleSkin> {
  static override skin = ListSampleSkin;

  override open() {
    const { list, tabs } = this.ui;
    // The skin names no row class, so it is set here before the rows come.
    list.rowClass = TaskSampleRow;
    list.rows.replaceAll(tasks);
    // Tab 0 shows all eight tasks, tab 1 leaves out the first and shows seven, and tab 2 shows
    // none, which brings up the text for an empty list.
    this.addEUIEvent(tabs, 'selected', () => list.rows.replaceAll(tabs.selectedIndex === 2 ? [] : tasks.slice(tabs.selectedIndex)));
  }
}
