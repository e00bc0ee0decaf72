import { PixelRatio } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { color } from '../../components/theme/style.constants';
import type { Bars } from './bars.model';

/** Draws the bars. All their edges are sharp, because each one is exactly between two pixels of the screen. */
export function CardBars({ bars: { width, bars }, height }: { bars: Bars; height: number }) {
  const toPoints = (pixels: number) => pixels / PixelRatio.get();
  const drawing = bars
    .map((bar) => `M${toPoints(bar.start)} 0V${height}H${toPoints(bar.start + bar.width)}V0z`)
    .join('');
  return (
    <Svg testID="card-barcode" width={toPoints(width)} height={height}>
      <Path d={drawing} fill={color.dark} />
    </Svg>
  );
}
