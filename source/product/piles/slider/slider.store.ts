import { makeStore } from '../../../core/stores/store';
import type { SliderGoods } from '../slider.model';

/** The data with which a pile opens the slider. Later changes of the pile don't affect the open slider. */
export type SliderOpening = SliderGoods & { routeName: string };

export type SliderState = {
  modalValue: SliderOpening | null;
  /**
   * The key of the route on which the slider was opened. The route's name is not enough, because two open lists may
   * share it.
   */
  openedOn: string | undefined;
  /** The slide to start with when the slider opens or appears again. */
  startSlide: number;
  onOpen: (opening: SliderOpening) => void;
  onChange: (slide: number) => void;
  onClose: () => void;
};

const CLOSED = { modalValue: null, openedOn: undefined, startSlide: 0 };

export const createSliderStore = (getRouteKey: () => string | undefined) =>
  makeStore<SliderState, null>(null, ({ setState }) => ({
    ...CLOSED,
    onOpen: (modalValue) => setState({ modalValue, openedOn: getRouteKey(), startSlide: 0 }),
    onChange: (startSlide) => setState({ startSlide }),
    onClose: () => setState(CLOSED),
  }));
