/** Weights of the formulas: 1, 6, 9 the hit rate, 7, 8 critical heals, 10, 11 what defence takes. */
export interface FactorData {
  factor: number;
}
