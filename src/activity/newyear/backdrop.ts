/** A scene behind a page. It stands on the page's foot, and is never squeezed. */
export const backdrop = <S extends string>(source: S) =>
  ({ is: 'Picture', left: 0, right: 0, bottom: 0, height: 1340, source, touchable: false }) as const;
