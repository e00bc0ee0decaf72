import type { ComponentType } from 'react';
import { SliderProductsProvider } from '../../product/piles/slider/slider-products.provider';

/** Lets the piles of a screen, or of all screens inside a navigator, open the full-screen slider over it. */
export const sliderProductsWrapper = <Props extends object>(Screen: ComponentType<Props>) =>
  function ScreenWithSlider(props: Props) {
    return (
      <SliderProductsProvider>
        <Screen {...props} />
      </SliderProductsProvider>
    );
  };
