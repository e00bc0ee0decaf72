import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { boxed, line } from '../../components/icons/drawing';
import { Icon } from '../../components/icons/icon';
import { color } from '../../components/theme/style.constants';

type ScannerFrameContainerProps = { children: ReactNode; style?: StyleProp<ViewStyle>; isLoading: boolean };

/** Draws marks at the corners of its children, except while `isLoading` is true. */
export const ScannerFrameContainer = ({ children, style, isLoading }: ScannerFrameContainerProps) => (
  <View style={style}>
    {children}
    {!isLoading &&
      corners.map((corner, index) => (
        <Icon key={index} drawing={mark} width={MARK_SIZE} fill={color.yellowAccent} style={[styles.mark, corner]} />
      ))}
  </View>
);

const MARK_SIZE = 32;
const mark = boxed(MARK_SIZE, MARK_SIZE, { ...line('M2 30V8a6 6 0 0 1 6-6h22'), weight: 2.5 });

const styles = StyleSheet.create({ mark: { position: 'absolute' } });
const corners: ViewStyle[] = [
  { top: 0, left: 0 },
  { top: 0, right: 0, transform: [{ scaleX: -1 }] },
  { bottom: 0, left: 0, transform: [{ scaleY: -1 }] },
  { bottom: 0, right: 0, transform: [{ rotate: '180deg' }] },
];
