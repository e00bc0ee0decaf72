import { makeStore } from '../../../core/stores/store';
import type { SliderGoods } from '../slider.model';

/** What a pile opens the slider with. Later changes of the pile do not reach it. */
export type SliderOpening = SliderGoods & { routeName: string };

export type SliderState = {
  modalValue: SliderOpening | null;
  /** The route that the open slider belongs to: two lists of one name are two places. */
  openedOn: string | undefined;
  /** Where the slider stands when it shows again. */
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
