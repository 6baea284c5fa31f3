/** At each of these levels a piece gains an attribute besides, until it has so many; then one of them grows. */
export const EXTRA_STEP = 5;
export const EXTRA_PLACES = 4;
