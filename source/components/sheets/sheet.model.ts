/** Where an open sheet rests: at its stop on the way, or as high as it goes. */
export const MODAL_POSITIONS = { initial: 'initial', top: 'top' } as const;
export type ModalPosition = keyof typeof MODAL_POSITIONS;

export type SheetPhase = ModalPosition | 'closing' | 'closed';
export type SheetEvent = 'open' | 'close' | 'hasClosed' | ModalPosition;

export const isOpenPhase = (phase: SheetPhase): phase is ModalPosition => phase !== 'closing' && phase !== 'closed';

/** Everything that opens, moves or ends a sheet goes through here, so causes that overlap count once. */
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

/** How much of the sheet shows at each position. Without a stop on the way both are the same. */
export type SheetStops = Record<ModalPosition, number>;

/** A fling counts as the way that it would go on in this many seconds. */
const FLING_TIME = 0.15;
/** A drag this long leaves a stop, however far the next one is. */
const LEAVING_WAY = 120;

type Release = {
  from: ModalPosition;
  /** How much of the sheet shows as the finger leaves it. */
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
    // A fling from the top does not skip the stop on the way.
    if (from === 'top' && lift >= stops.initial) return 'initial';
  }
  return aim < stops.initial - Math.min(LEAVING_WAY, stops.initial / 2) ? 'close' : 'initial';
}
