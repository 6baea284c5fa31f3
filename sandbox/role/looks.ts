import { handlers } from '../rules';

export default handlers({
  /** The developer level: everybody is a developer here. */
  362: () => ({ is_open: 1 }),
  592: () => ({ headFrameList: [{ id: 1 }] }),
  1670: () => ({ bubbleList: [{ id: 1 }] }),
});
