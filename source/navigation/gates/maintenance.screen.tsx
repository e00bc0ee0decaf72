import { StyleSheet, Text, View } from 'react-native';
import Svg, { Circle, G, Path } from 'react-native-svg';
import { Button } from '../../components/buttons/button';
import { ButtonText } from '../../components/buttons/button-text';
import { color } from '../../components/theme/style.constants';
import { useColorValue } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { restartApp } from '../../core/lifecycle/restart-app';
import { useGateStyles } from './gate.styles';

export function MaintenanceScreen() {
  const { i18n } = useLocalesContext();
  const gate = useGateStyles();

  return (
    <View style={gate.screen}>
      <View style={gate.middle}>
        <Gears />
        <Text role="heading" style={gate.heading}>
          {i18n._('FFcVgd') /* Ми покращуємо додаток, це може зайняти деякий час */}
        </Text>
        <Button primary style={styles.button} onPress={() => void restartApp()}>
          <ButtonText>{i18n._('JJrqZD') /* Перезапустіть додаток */}</ButtonText>
        </Button>
      </View>
    </View>
  );
}

/** The outline of a gear with eight teeth. */
function drawGear(x: number, y: number, radius: number, turn = 0) {
  const root = radius * 0.76;
  const tooth = [
    [-14, root],
    [-8, radius],
    [8, radius],
    [14, root],
  ] as const;
  const corners = Array.from({ length: 8 }, (_, i) =>
    tooth.map(([degrees, distance]) => {
      const angle = ((turn + i * 45 + degrees) * Math.PI) / 180;
      return `${(x + distance * Math.cos(angle)).toFixed(1)} ${(y + distance * Math.sin(angle)).toFixed(1)}`;
    }),
  );
  return `M${corners.flat().join('L')}z`;
}

function Gears() {
  const stroke = useColorValue(color.dark, color.colorBlockGrayMiddle);
  return (
    <Svg aria-hidden width={136} height={136} viewBox="0 0 136 136">
      <G fill="none" stroke={stroke} strokeWidth={4} strokeLinejoin="round">
        <Path d={drawGear(50, 86, 46) + drawGear(105, 31, 28, 22.5)} />
        <Circle cx={50} cy={86} r={15} />
        <Circle cx={105} cy={31} r={9} />
      </G>
    </Svg>
  );
}

const styles = StyleSheet.create({ button: { alignSelf: 'stretch' } });
