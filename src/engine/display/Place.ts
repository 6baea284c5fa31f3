/** Where a visual wants to lie in its parent; NaN where it does not care. */
export class Place {
  left = NaN;
  right = NaN;
  top = NaN;
  bottom = NaN;
  midX = NaN;
  midY = NaN;
  percentWidth = NaN;
  percentHeight = NaN;
}
