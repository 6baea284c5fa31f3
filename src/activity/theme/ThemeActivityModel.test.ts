/*
 * Checks the model in two ways: through a played game that receives pushed tab lists, and by
 * feeding story data straight into the model.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { Vmgr } from '../../framework/view/ViewMgr';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { Func } from '../../gate/Func';
import { ThemeActivityModel } from './ThemeActivityModel';

const model = () => ThemeActivityModel.ins();

test('the tabs of the running event are known, and what an end leaves behind', async () => {
  const game = await play({ role: { numbers: { Grade: 50 } } }), { player } = game.world;
  expect([model().getThemetTabNo(161), model().themeIsOpen(136, 1), model().themeIsOpen(136, 2)]).toEqual([1612, true, false]);
  await game.open('ThemeActivityView');
  // Event number 0 means that nothing runs: the tabs are emptied and the window expires, but the
  // model keeps the last event number, hence the 1 expected below.
  player.push(802, { themeact_no: 0 });
  await game.settle();
  const isOpen = ActivateUtils.checkIsOpen(Func.THEME);
  expect([Vmgr.getView('ThemeActivityView'), model().getThemetStatus(), isOpen, model().getThemetId()]).toEqual([undefined, false, false, 1]);
  // The tabs behind the buttons are those that are open.
  player.push(802, { themeact_no: 1, tinfo: [{ act_type: 136, actsub_type: 1, tab_no: 1361 }] });
  await game.settle();
  // Only 1361 is open, so button 1 lists it alone and button 0 leads nowhere. The configuration of
  // 1612 is still known, since closed tabs are kept there too.
  expect([model().checkThemeIconShow(0), model().enterActList[1], model().getThemeTabCfg(1612)?.TabNo]).toEqual([false, [1361], 1612]);
});

test('what is done decides which chapter is reached, and its day which one is shown', () => {
  const chapter_info = [1, 2, 3].map((chapter_id) => {
    // Pass numbers run on across chapters: chapter 2 starts at 5 * 1 + 1 = 6, chapter 3 at 11.
    const pass_info = [1, 2, 3, 4, 5].map((pass_id) => ({ pass_id, pass_no: 5 * (chapter_id - 1) + pass_id }));
    return { chapter_id, unlock: chapter_id === 3 ? 4 : 1, pass_info };
  });
  const info: any = { act_type: 136, chapter_info, day_no: 3, new_chap_id: 2, new_pass_no: 6 };
  const tell = (more: object) => model().postUpdatePlotMainUI({ ...info, ...more });
  const passed = () => [1, 2, 3].map((chapter) => model().getIsPassChapter(chapter, 136).isPassChapter);
  tell({});
  expect([passed(), model().getNewChapterId(136)]).toEqual([[true, true, false], 2]);
  tell({ new_chap_id: 3, new_pass_no: 11 });
  // Chapter 3 is reached but unlocks on day 4, so on day 3 chapter 2 is still the one shown.
  expect([passed(), model().getNewChapterId(136), model().checkChapterUnlock(136, 3)]).toEqual([[true, true, true], 2, false]);
  // With both numbers 0 every chapter counts as passed, and day 4 lets chapter 3 be shown.
  tell({ new_chap_id: 0, new_pass_no: 0, day_no: 4 });
  expect([passed(), model().getNewChapterId(136)]).toEqual([[true, true, true], 3]);
});
