import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg from 'react-native-svg';
import { color, DEVICE_WIDTH, indent } from '../../../components/theme/style.constants';
import { useColorValue, useTone } from '../../../components/theme/theme.provider';

/** The width of every drawing, in the drawing's own units. `height` is in the same units. */
const DRAWING_WIDTH = 324;
const WIDTH = DEVICE_WIDTH - 2 * indent.doubleMiddle;
/** Points per unit of the drawing. */
export const SCALE = WIDTH / DRAWING_WIDTH;

type PictureFrameProps = {
  label: string;
  height: number;
  /** The SVG elements of the drawing. */
  children: ReactNode;
  /** Texts over the drawing. They set their own positions. */
  texts: ReactNode;
};

export function PictureFrame({ label, height, children, texts }: PictureFrameProps) {
  const backgroundColor = useTone().block;
  return (
    <View role="img" aria-label={label} style={[styles.frame, { height: height * SCALE, backgroundColor }]}>
      <Svg width={WIDTH} height={height * SCALE} viewBox={`0 0 ${DRAWING_WIDTH} ${height}`}>
        {children}
      </Svg>
      {texts}
    </View>
  );
}

/** The colours of skin, hair and measuring lines. */
export const usePictureColors = () => ({
  skin: useColorValue(color.grayIcon, color.grayMedial),
  hair: useColorValue(color.colorBlockGrayMiddle, color.colorBlockWhite),
  line: useColorValue(color.primary, color.colorDiscountsDarkBlue),
});

const styles = StyleSheet.create({ frame: { width: WIDTH, borderRadius: indent.medial, overflow: 'hidden' } });
