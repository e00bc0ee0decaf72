/** A tap that follows another one sooner, in milliseconds, is the second half of a double tap. */
export const DOUBLE_TAP = 300;
