import { fontFamily } from '../text/fonts';

const STYLE = `position:absolute;left:0;top:0;width:100%;z-index:2;background:#000;opacity:.8;color:#999;
  text-align:center;touch-action:pan-y`;
/** The rest of the way that need not be scrolled. */
const SLACK = 50;
const SETTLED = 500;

let hint: HTMLElement | null = null;

/** The page can be scrolled only while it is asked for. */
const letScroll = (on: boolean) => {
  for (const { style } of [document.documentElement, document.body]) {
    style.overflow = on ? 'visible' : '';
    style.touchAction = on ? 'pan-y' : '';
  }
};

/** Asks the player to scroll the page, which takes the bars of a mobile browser away. Asks anew each time. */
export function showScrollHint(text: string): void {
  if (typeof document === 'undefined') return;
  if (!hint) {
    hint = document.createElement('div');
    document.body.append(hint);
    window.addEventListener('scroll', hideAtEnd);
  }
  const { clientHeight } = document.documentElement;
  hint.textContent = text;
  hint.style.cssText = `${STYLE};height:${2 * clientHeight}px;font:50px/${clientHeight}px ${fontFamily}`;
  letScroll(true);
  window.scrollTo(0, 0);
}

function hideAtEnd() {
  if (!hint?.offsetHeight || window.scrollY < hint.offsetHeight / 2 - SLACK) return;
  hint.style.display = 'none';
  letScroll(false);
  // The browser has its new size only a little later.
  setTimeout(() => window.dispatchEvent(new Event('resize')), SETTLED);
}
