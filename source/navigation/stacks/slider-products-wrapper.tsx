import type { ComponentType } from 'react';
import { SliderProductsProvider } from '../../product/piles/slider/slider-products.provider';

/**
 * Wraps a screen or a navigator, so that the piles of product cards inside it can open the full-screen slider over it.
 */
export const sliderProductsWrapper = <Props extends object>(Screen: ComponentType<Props>) =>
  function ScreenWithSlider(props: Props) {
    return (
      <SliderProductsProvider>
        <Screen {...props} />
      </SliderProductsProvider>
    );
  };
