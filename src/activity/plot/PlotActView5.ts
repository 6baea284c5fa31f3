import { type ActLook, PlotActView1 } from './PlotActView1';

/** Announces a story drawn in bronze. */
export class PlotActView5 extends PlotActView1 {
  protected override get look(): ActLook {
    return { style: 'plot5', x: 4, effect: ['nmw_tanchuang', 356, 705] };
  }
}
