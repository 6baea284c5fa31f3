import { type Picture, Tween } from '../../engine';

interface Flight {
  image: string;
  /** Where its middle lies, and its size at first. */
  middle: number;
  from: number;
  /** Its sizes, step by step. */
  to: readonly number[];
  /** So long the first step takes, where it is no step like others. */
  first?: number;
}

const STEP = 165;
/** The trees of the next floor show themselves with this step. */
const SHOWS = 3;
const BOB = { high: 5, up: 210, down: 240, times: 4 } as const;

/** The trees of the floor that one leaves rush by. */
const leaving: readonly Flight[] = [
  { image: 'imgShu1', middle: 52, from: 1, to: [1.15, 1.34, 1.62, 2.04, 2.75, 4.21, 9.07, 10] },
  { image: 'imgShu2', middle: 70, from: 1, to: [1.11, 1.23, 1.38, 1.57, 1.82, 2.18, 2.7, 3.55, 4.3] },
  { image: 'imgShu3', middle: 60, from: 1, to: [1.07, 1.16, 1.26, 1.38, 1.53, 1.7, 1.93, 2.23, 2.64, 3.24, 4.15, 5.84] },
];

/** Those of the next one come nearer. */
const coming: readonly Flight[] = [
  { image: 'imgShu1_1', middle: 52, from: 0.49, to: [0.51, 0.53, 0.56, 0.59, 0.62, 0.655, 0.695, 0.74, 0.79, 0.85, 0.92, 1] },
  { image: 'imgShu2_1', middle: 70, from: 1, to: [0.6, 0.62, 0.65, 0.67, 0.705, 0.735, 0.77, 0.81, 0.85, 0.895, 0.95, 1] },
  { image: 'imgShu3_1', middle: 60, from: 1, to: [0.675, 0.7, 0.72, 0.75, 0.78, 0.805, 0.84, 0.875, 0.91, 0.955, 1], first: 330 },
];

type Images = Readonly<Record<string, unknown>>;

const imagesOf = (images: Images) => [...leaving, ...coming].map(({ image }) => images[image] as Picture);

/** Begins the flight to the next floor. It can be held half way, and go on later. */
export function fly(images: Images): void {
  for (const flight of [...leaving, ...coming]) {
    const { image, middle, from, to, first = STEP } = flight, picture = images[image] as Picture, isLeaving = leaving.includes(flight);
    const seen = isLeaving ? to.length - 1 : SHOWS;
    Tween.stop(picture);
    Object.assign(picture, { scale: from, alpha: isLeaving ? 1 : 0, midY: middle });
    const sizes = Tween.of(picture);
    to.forEach((scale, i) => {
      const ms = i ? STEP : first;
      if (i === seen) sizes.to({ scale, alpha: isLeaving ? 0 : 1 }, ms);
      else sizes.to({ scale }, ms);
    });
    const bobbing = Tween.of(picture);
    for (let i = 0; i < BOB.times; i++) bobbing.to({ midY: middle - BOB.high }, BOB.up).to({ midY: middle }, BOB.down);
  }
}

export const holdFlight = (images: Images): void => imagesOf(images).forEach(Tween.hold);
export const resumeFlight = (images: Images): void => imagesOf(images).forEach(Tween.go);
export const endFlight = (images: Images): void => imagesOf(images).forEach(Tween.stop);
