/*
 * Checks how the windows' root follows covered edges and stage sizes, and how frame costs become
 * statistics. The root and the launch data are shared, so before each test the data is cleared and
 * the root added anew. `adapt` then starts the resizing on which the later steps rely.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { assets, frames, host, type Label, resetEngine, stage, trouble } from '../../engine';
import { dropAll } from '../event/Singleton';
import { AppVars } from '../util/AppVars';
import type { GPUDisplay } from './GPUDisplay';
import { StageUtils } from './StageUtils';

const COVERED = ['bFitScreen', 'bFitScreenH', 'bFitScreenBar', 'bFitScreenBarH', 'showGameWidth', 'deviceModel', 'screenWidth'] as const;

beforeEach(() => {
  resetEngine();
  dropAll();
  for (const name of COVERED) delete AppVars[name];
  stage.add(StageUtils.uiRoot);
});

const adapt = () => {
  const utils = StageUtils.ins();
  utils.startFullscreenAdaptation(720, 1440, () => utils.fixCutOut());
  return utils;
};

// In the third row 1280 - 44 - 34 leaves 1202. In the fourth the 44 counts for nothing, because
// `bFitScreen` is not set.
test.each([
  [{}, 0, 720, 1280],
  [{ bFitScreen: 1, bFitScreenH: 44 }, 44, 720, 1236],
  [{ bFitScreen: 1, bFitScreenH: 44, bFitScreenBar: 1, bFitScreenBarH: 34 }, 44, 720, 1202],
  [{ bFitScreenH: 44, showGameWidth: 640 }, 0, 640, 1280],
])('with %o the windows begin at %i and have %i by %i', (launch, y, width, height) => {
  Object.assign(AppVars, launch);
  const utils = adapt();
  expect([StageUtils.uiRoot.y, utils.uiRootWidth, utils.uiRootHeight]).toEqual([y, width, height]);
  // The windows gain 1500 - 1280 = 220, while the offset is measured from the designed height:
  // 1500 - 1440 = 60.
  stage.height = 1500;
  frames.frame(16);
  expect([StageUtils.uiRoot.y, utils.uiRootHeight, StageUtils._offsetHeight]).toEqual([y, height + 220, 60]);
});

test('without a native host the page itself says what is covered, at each change of its size', () => {
  vi.spyOn(trouble, 'report').mockReturnValueOnce();
  const utils = adapt();
  utils.isRunEndGame = true;
  // 390 wide becomes 720, so 844, 47 and 34 grow by the same factor to 1558, 87 and 63.
  stage.fit(390, 844, 47, 34);
  frames.frame(16);
  expect([StageUtils.uiRoot.y, utils.uiRootHeight, stage.find('btm_bar')!.height]).toEqual([87, 1558 - 87 - 63, 63]);
  stage.fit(844, 390);
  frames.frame(16);
  expect([StageUtils.uiRoot.y, utils.uiRootHeight, stage.find('btm_bar')!.height]).toEqual([0, 1280, 0]);
});

// 22 * 828 / 720 = 25.3; without a screen width the 22 stays unscaled.
test.each([
  ['iPhone12,1', 828, 25.3],
  ['iPhone12,1', undefined, 22],
  ['iPhone8,1', 828, undefined],
])('the bar at the bottom of an %s, %s wide', (deviceModel, screenWidth, expected) => {
  host.agent = 'iPhone';
  const report = vi.spyOn(trouble, 'report').mockReturnValue();
  Object.assign(AppVars, { deviceModel, screenWidth });
  const utils = adapt();
  utils.isRunEndGame = true;
  utils.isIosAddBarImg();
  // The second call finds the bar by its name and only sets its height, so the stage still holds
  // two objects.
  utils.isIosAddBarImg();
  expect(AppVars.bFitScreenBarH).toBe(expected);
  expect(stage.count).toBe(expected ? 2 : 1);
  host.agent = '';
  report.mockRestore();
});

test('the statistics show the latest 101 seconds, and how the memory changed', () => {
  const utils = adapt();
  utils.showFPS();
  const display = stage.at(stage.count - 1) as GPUDisplay;
  // Second 1 has 10 frames of 100 ms, the others 20 of 50 ms. A minimum of 20 proves that the
  // first has dropped out.
  for (let second = 1; second <= 102; second++) {
    const count = second > 1 ? 20 : 10;
    for (let i = 0; i < count; i++) utils.frameUpdate(2, 3, 1000 / count);
  }
  const texts = [1, 2, 3].map((i) => (display.at(i) as Label).text);
  expect(texts[1]).toBe('20 FPS\nmin20 max20 avg20\nCost>> Ticker3 Render2');
  expect(display.getTextFlow(1048576, 1050624)).toEqual([{ text: 'GPU 1.00M ' }, { text: '-2K', colour: 0x18fefe }]);
  expect([texts[0], assets.textureBytes]).toEqual(['GPU 0.00M +0K', 0]);
});
