import { type ActLook, PlotActView1 } from './PlotActView1';

/** Announces a story drawn in red lacquer. */
export class PlotActView4 extends PlotActView1 {
  protected override get look(): ActLook {
    return { style: 'plot4', x: 4, effect: ['ht_tanchuang', 356, 705] };
  }
}
