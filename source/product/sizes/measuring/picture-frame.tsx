import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg from 'react-native-svg';
import { color, DEVICE_WIDTH, indent } from '../../../components/theme/style.constants';
import { useColorValue, useTone } from '../../../components/theme/theme.provider';

/** Of every picture; its height is in the same units. */
const DRAWING_WIDTH = 324;
const WIDTH = DEVICE_WIDTH - 2 * indent.doubleMiddle;
/** Points to a unit. */
export const SCALE = WIDTH / DRAWING_WIDTH;

type PictureFrameProps = {
  label: string;
  height: number;
  /** What is drawn. */
  children: ReactNode;
  /** Texts, which place themselves over the drawing. */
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

/** Skin, hair and the lines that measure. */
export const usePictureColors = () => ({
  skin: useColorValue(color.grayIcon, color.grayMedial),
  hair: useColorValue(color.colorBlockGrayMiddle, color.colorBlockWhite),
  line: useColorValue(color.primary, color.colorDiscountsDarkBlue),
});

const styles = StyleSheet.create({ frame: { width: WIDTH, borderRadius: indent.medial, overflow: 'hidden' } });
