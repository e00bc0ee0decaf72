import { memo } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

export type IconProps = {
  name?: string;
  fill?: string;
  stroke?: string;
  width?: number;
  height?: number;
  style?: StyleProp<ViewStyle>;
};

/** Holds the place of a drawing. */
export const Icon = memo(function Icon({ width, height, style }: IconProps) {
  return <View style={[{ width, height }, style]} />;
});
