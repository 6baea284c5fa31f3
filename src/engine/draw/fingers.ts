import { stage } from '../display/Stage';
import { touches } from '../display/Touches';

/** Tells the stage what fingers do on a canvas; the mouse is a finger too. */
export function listenToFingers(canvas: HTMLCanvasElement) {
  /** The browser's number of the finger at each of our places. */
  const fingers: (number | null)[] = [];

  const tell = (event: PointerEvent, finger: number, what: 'down' | 'move' | 'up') => {
    const box = canvas.getBoundingClientRect();
    const scale = stage.width / box.width;
    touches[what](finger, (event.clientX - box.left) * scale, (event.clientY - box.top) * scale);
  };

  const end = (event: PointerEvent, lost: boolean) => {
    const finger = fingers.indexOf(event.pointerId);
    if (finger < 0) return;
    fingers[finger] = null;
    if (lost) touches.cancel(finger);
    else tell(event, finger, 'up');
  };

  canvas.addEventListener('pointerdown', (event) => {
    if (event.button !== 0 || fingers.includes(event.pointerId)) return;
    const free = fingers.indexOf(null);
    const finger = free < 0 ? fingers.length : free;
    fingers[finger] = event.pointerId;
    // Later moves come here also from outside the canvas.
    if (event.isTrusted) canvas.setPointerCapture(event.pointerId);
    tell(event, finger, 'down');
  });
  canvas.addEventListener('pointermove', (event) => {
    const finger = fingers.indexOf(event.pointerId);
    if (finger >= 0) tell(event, finger, 'move');
  });
  canvas.addEventListener('pointerup', (event) => end(event, false));
  canvas.addEventListener('pointercancel', (event) => end(event, true));
  canvas.addEventListener('contextmenu', (event) => event.preventDefault());
}
