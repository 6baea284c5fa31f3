import type { Parts } from '../../engine';
import { full } from '../../ui/kit/look';

/** The page of an activity: what it is about and how long it runs, and below that a paper with `parts`. */
export const eventPage = <P extends Parts>(parts: P, text = '') =>
  ({
    self: { is: 'Self', ...full },
    actImg: { is: 'Banner', left: 16, right: 16, top: 14, height: 236, text },
    paper: { is: 'Paper', left: 16, right: 16, top: 264, bottom: 14, hugs: true, parts },
  }) satisfies Parts;
