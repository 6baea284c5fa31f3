import { beforeEach, expect, test } from 'vitest';
import { frames, List, resetEngine, Row, Scroller, stage } from '../../engine';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { ItemRendererEffect } from './ItemRendererEffect';

beforeEach(resetEngine);

test.each(['pullDownAuto', 'zoomInAuto'] as const)('%s: rows come in once, and end where the list has them', (effect) => {
  class Cell extends Row<object> {
    static override skin = { self: { is: 'Self', width: 80, height: 50 } };
    protected override dataChanged() {
      ItemRendererEffect[effect](this);
    }
  }
  const scroller = stage.add(new Scroller());
  Object.assign(scroller, { width: 100, height: 220 });
  const list = scroller.add(new List<object>());
  list.rowClass = Cell;
  const items = Array.from({ length: 9 }, (_, i) => ({ i }));
  EuiUtils.setPlayRunZoomIn(list, items);
  list.rows.replaceAll(items);
  frames.frame(16);
  expect(list.rowAt(1)!.alpha).toBeLessThan(1);
  for (let i = 0; i < 30; i++) frames.frame(16);
  const places = () => [0, 1, 2].map((i) => list.rowAt(i)!.toStage(0, 0));
  expect(places()).toEqual([{ x: 0, y: 0 }, { x: 0, y: 50 }, { x: 0, y: 100 }]);
  list.rows.touched();
  frames.frame(16);
  expect([list.rowAt(1)!.alpha, list.rowAt(1)!.scale]).toEqual([1, 1]);
});
