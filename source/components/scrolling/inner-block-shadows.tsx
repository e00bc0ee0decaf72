import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import {
  DARK_GRAY_GRADIENT,
  DARK_PRIMARY_GRADIENT_SET,
  GRADIENT_PRESETS,
  indent,
  LIGHT_GRAY_GRADIENT,
  VERTICAL_GRADIENT_PRESETS,
  WHITE_GRADIENT,
} from '../theme/style.constants';
import { useColorValue } from '../theme/theme.provider';

type Colors = readonly string[] | string;
type Point = { x: number; y: number };
type EdgeProps = {
  /** How far the fade reaches into the block. */
  value?: number;
};

type CustomProps = {
  darkThemeColor?: Colors;
  lightThemeColor?: Colors;
  startPreset?: Point;
  endPreset?: Point;
  customStyles?: StyleProp<ViewStyle>;
};

/** A single fade over the parent view, opaque at `startPreset`. By default, the fade is at the right edge. */
export function Custom({
  darkThemeColor = DARK_PRIMARY_GRADIENT_SET,
  lightThemeColor = WHITE_GRADIENT,
  startPreset = GRADIENT_PRESETS.transparent,
  endPreset = GRADIENT_PRESETS.opaque,
  customStyles = styles.right,
}: CustomProps) {
  const colors = useColorValue(lightThemeColor, darkThemeColor);
  const [first = 'transparent', second = first, ...others] = typeof colors === 'string' ? [colors] : colors;
  return (
    <LinearGradient
      colors={[first, second, ...others]}
      start={startPreset}
      end={endPreset}
      style={[styles.fade, customStyles]}
    />
  );
}

function Left({
  value = indent.doubleMiddle,
  ...colors
}: EdgeProps & Pick<CustomProps, 'darkThemeColor' | 'lightThemeColor'>) {
  return (
    <Custom
      {...colors}
      startPreset={GRADIENT_PRESETS.opaque}
      endPreset={GRADIENT_PRESETS.transparent}
      customStyles={[styles.left, { width: value }]}
    />
  );
}

function Right({
  value = indent.doubleMiddle,
  ...colors
}: EdgeProps & Pick<CustomProps, 'darkThemeColor' | 'lightThemeColor'>) {
  return <Custom {...colors} customStyles={[styles.right, { width: value }]} />;
}

function Horizontal({
  value,
  darkColorPreset,
  lightColorPreset,
}: EdgeProps & { darkColorPreset?: Colors; lightColorPreset?: Colors }) {
  const colors = { darkThemeColor: darkColorPreset, lightThemeColor: lightColorPreset };
  return (
    <>
      <Left value={value} {...colors} />
      <Right value={value} {...colors} />
    </>
  );
}

function Bottom({ value = indent.extraLarge }: EdgeProps) {
  return (
    <Custom
      darkThemeColor={DARK_GRAY_GRADIENT}
      lightThemeColor={LIGHT_GRAY_GRADIENT}
      startPreset={VERTICAL_GRADIENT_PRESETS.transparent}
      endPreset={VERTICAL_GRADIENT_PRESETS.opaque}
      customStyles={[styles.bottom, { height: value }]}
    />
  );
}

/** Fades at the edges of scrolling content. */
export const InnerBlockShadows = { Horizontal, Left, Right, Bottom, Custom };

const styles = StyleSheet.create({
  fade: { position: 'absolute', top: 0, bottom: 0, zIndex: 10, width: indent.doubleMiddle, pointerEvents: 'none' },
  left: { left: 0 },
  right: { right: 0 },
  bottom: { top: 'auto', left: 0, right: 0, width: 'auto' },
});
