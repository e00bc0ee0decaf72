/** Where an open sheet rests: at its intermediate stop, or fully open. */
export const MODAL_POSITIONS = { initial: 'initial', top: 'top' } as const;
export type ModalPosition = keyof typeof MODAL_POSITIONS;

export type SheetPhase = ModalPosition | 'closing' | 'closed';
export type SheetEvent = 'open' | 'close' | 'hasClosed' | ModalPosition;

export const isOpenPhase = (phase: SheetPhase): phase is ModalPosition => phase !== 'closing' && phase !== 'closed';

/**
 * All events that open, move or close a sheet go through this function, so overlapping events take effect only once.
 */
export function getNextPhase(phase: SheetPhase, event: SheetEvent): SheetPhase {
  switch (event) {
    case 'open':
      return isOpenPhase(phase) ? phase : 'initial';
    case 'close':
      return isOpenPhase(phase) ? 'closing' : phase;
    case 'hasClosed':
      return phase === 'closing' ? 'closed' : phase;
    default:
      return isOpenPhase(phase) ? event : phase;
  }
}

/** How much of the sheet is visible at each position. Without an intermediate stop, both values are equal. */
export type SheetStops = Record<ModalPosition, number>;

/** In seconds. A fling counts as if the sheet had moved on at the same speed for this long. */
const FLING_TIME = 0.15;
/** In points. A drag that is longer than this leaves a stop, however far away the next stop is. */
const LEAVING_WAY = 120;

type Release = {
  from: ModalPosition;
  /** How much of the sheet is visible when the finger lets go. */
  lift: number;
  /** Points a second, positive downwards. */
  velocity: number;
};

/** Where a sheet goes when the finger lets go of it. */
export function chooseStop(stops: SheetStops, { from, lift, velocity }: Release): ModalPosition | 'close' {
  'worklet';
  const aim = lift - velocity * FLING_TIME;
  const between = Math.min(LEAVING_WAY, (stops.top - stops.initial) / 2);

  if (between > 0) {
    if (aim > (from === 'top' ? stops.top - between : stops.initial + between)) return 'top';
    // A fling from the top does not skip the intermediate stop.
    if (from === 'top' && lift >= stops.initial) return 'initial';
  }
  return aim < stops.initial - Math.min(LEAVING_WAY, stops.initial / 2) ? 'close' : 'initial';
}
