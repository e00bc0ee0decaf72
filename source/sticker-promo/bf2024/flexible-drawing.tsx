import { StyleSheet } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import type { Drawing } from '../../components/icons/drawing';
import { color } from '../../components/theme/style.constants';

/** Fills its parent as far as the proportions of the drawing allow. */
export const FlexibleDrawing = ({ drawing: { viewBox, shapes } }: { drawing: Drawing }) => (
  <Svg width="100%" height="100%" viewBox={viewBox} aria-hidden style={[StyleSheet.absoluteFill]}>
    {shapes.map(({ path, color: own }, index) => (
      <Path key={index} d={path} fill={own ?? color.white} />
    ))}
  </Svg>
);
