/*
 * Moves the clock to START as soon as it is loaded.
 */
import { START, shiftClock } from '../../clock';

// The shift is negative if START has passed.
shiftClock(START - Date.now());
