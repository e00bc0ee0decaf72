import { StyleSheet, View } from 'react-native';
import Svg, { Defs, LinearGradient, Path, Stop } from 'react-native-svg';
import { color } from '../../components/theme/style.constants';

const BEAMS = 'M30 0h82L28 400h-82zM132 0h26L74 400H48zM262 0h38l-84 400h-38zM320 0h90l-84 400h-90z';
const LANES = 'M156.5 150L-211 594h150L159.5 150zM162.5 150L89 594h150L165.5 150zM168.5 150L389 594h150L171.5 150z';
const LINES =
  'M153.5 150L-362.6 594h3.2zM156.5 150L-212.6 594h3.2zM159.5 150L-62.6 594h3.2zM162.5 150L87.4 594h3.2zM165.5 150L237.4 594h3.2zM168.5 150L387.4 594h3.2zM171.5 150L537.4 594h3.2zM174.5 150L687.4 594h3.2z';

/** A running track at night, under floodlights. It fills its parent, with the track at the lower edge. */
export const BlackFridayBackground = () => (
  <View style={[StyleSheet.absoluteFill, styles.night]}>
    <Svg aria-hidden width="100%" height="100%" viewBox="0 0 328 594" preserveAspectRatio="xMidYMax slice">
      <Defs>
        <LinearGradient id="bf-night" x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor={color.colorBlockWhite} />
          <Stop offset="0.36" stopColor={color.colorBlockWhite} stopOpacity="0.28" />
          <Stop offset="1" stopColor={color.colorBlockWhite} stopOpacity="0.6" />
        </LinearGradient>
        <LinearGradient id="bf-beam" gradientUnits="userSpaceOnUse" x1="0" y1="0" x2="0" y2="400">
          <Stop offset="0" stopColor={color.white} stopOpacity="0.11" />
          <Stop offset="1" stopColor={color.white} stopOpacity="0" />
        </LinearGradient>
        <LinearGradient id="bf-track" gradientUnits="userSpaceOnUse" x1="0" y1="170" x2="0" y2="594">
          <Stop offset="0" stopColor={color.white} stopOpacity="0" />
          <Stop offset="1" stopColor={color.white} stopOpacity="0.5" />
        </LinearGradient>
      </Defs>
      <Path d="M-400 0H728v594H-400z" fill="url(#bf-night)" />
      <Path d={BEAMS} fill="url(#bf-beam)" />
      <Path d={LANES} fill="url(#bf-track)" opacity={0.16} />
      <Path d={LINES} fill="url(#bf-track)" />
    </Svg>
  </View>
);

const styles = StyleSheet.create({ night: { backgroundColor: color.black } });
