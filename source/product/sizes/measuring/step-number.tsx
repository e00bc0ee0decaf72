import { Text, View } from 'react-native';
import { color } from '../../../components/theme/style.constants';
import { createStyle } from '../../../components/theme/theme.provider';

export const STEP_NUMBER_SIZE = 16;

/** The number that links a step of the instructions to its line in the picture. */
export function StepNumber({ value }: { value: number }) {
  const styles = useStyles();
  return (
    <View style={styles.circle}>
      <Text allowFontScaling={false} style={styles.number}>
        {value}
      </Text>
    </View>
  );
}

const useStyles = createStyle(({ colorValue, tone }) => ({
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: STEP_NUMBER_SIZE,
    height: STEP_NUMBER_SIZE,
    borderRadius: STEP_NUMBER_SIZE / 2,
    backgroundColor: tone.ink,
  },
  number: { fontSize: 11, lineHeight: 16, fontWeight: '700', color: colorValue(color.white, color.dark) },
}));
