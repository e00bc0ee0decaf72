import { StyleSheet, Text, View } from 'react-native';
import { Ellipse, G, Path } from 'react-native-svg';
import { font, indent } from '../../../components/theme/style.constants';
import { useTone } from '../../../components/theme/theme.provider';
import type { Figure } from './figures';
import { PictureFrame, SCALE, usePictureColors } from './picture-frame';
import { STEP_NUMBER_SIZE, StepNumber } from './step-number';

const HEIGHT = 324;
const TOP = 12;
const SOLES = TOP + 300;
const MIDDLE = 128;
/** The vertical line for the height is at x = `LEFT`. The lines from the measuring tapes end at x = `RIGHT`. */
const LEFT = 56;
const RIGHT = 200;

type BodyPictureProps = {
  figure: Figure;
  label: string;
  /** The names of the height and of the four tape measurements. */
  names: string[];
};

/** A person with a numbered line for each measurement. */
export function BodyPicture({ figure, label, names: [heightName, ...tapeNames] }: BodyPictureProps) {
  const { skin, hair, line } = usePictureColors();
  const ink = { color: useTone().ink };
  const { body, head, longHair, tapes } = figure;

  const texts = (
    <>
      <View style={[styles.name, { top: toTop(TOP + 200), right: 0, left: 0 }]}>
        <Text style={[styles.heightName, styles.text, ink]}>{heightName}</Text>
        <StepNumber value={1} />
      </View>
      {tapes.map(([y], place) => (
        <View key={y} style={[styles.name, { top: toTop(TOP + y), left: RIGHT * SCALE }]}>
          <StepNumber value={place + 2} />
          <Text style={[styles.text, ink]}>{tapeNames[place]}</Text>
        </View>
      ))}
    </>
  );

  return (
    <PictureFrame label={label} height={HEIGHT} texts={texts}>
      <G transform={`translate(${MIDDLE} ${TOP})`}>
        {longHair && <Path d={longHair} fill={hair} />}
        <Path d={body} fill={skin} />
        <Ellipse cy={head.ry} {...head} fill={skin} />
        <Path d={figure.hair} fill={hair} />
        {tapes.map(([y, reach]) => (
          <G key={y} fill="none" stroke={line}>
            <Path d={`M${-reach} ${y}Q0 ${y + reach / 3} ${reach} ${y}`} strokeWidth={2} />
            <Path d={`M${reach} ${y}H${RIGHT - MIDDLE}`} strokeWidth={1} strokeDasharray={[2, 3]} />
          </G>
        ))}
      </G>
      <Path
        d={`M${LEFT} ${TOP}V${SOLES}M${LEFT - 6} ${TOP}h12M${LEFT - 6} ${SOLES}h12`}
        stroke={line}
        strokeWidth={2}
      />
      <Path
        d={`M${LEFT + 6} ${TOP}H${MIDDLE}M${LEFT + 6} ${SOLES}H${MIDDLE - 22}`}
        stroke={line}
        strokeWidth={1}
        strokeDasharray={[2, 3]}
      />
    </PictureFrame>
  );
}

const toTop = (middle: number) => middle * SCALE - STEP_NUMBER_SIZE / 2;

const styles = StyleSheet.create({
  name: {
    position: 'absolute',
    flexDirection: 'row',
    alignItems: 'center',
    gap: indent.small,
    height: STEP_NUMBER_SIZE,
  },
  heightName: { width: LEFT * SCALE - STEP_NUMBER_SIZE / 2 - indent.small, textAlign: 'right' },
  text: { fontSize: font.smallFont },
});
