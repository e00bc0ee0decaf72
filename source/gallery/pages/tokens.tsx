/*
 * Draws the design tokens as they are: font sizes as text in that size, indents as bars of that
 * width, and colours as patches. Everything is read from the theme's objects by their entries, so
 * a new token appears here without a change to the page. The current tone and the fixed colours
 * share one layout.
 */
import { StyleSheet, Text, View } from 'react-native';
import styleConstants, { color, font, indent } from '../../components/theme/style.constants';
import { useTone } from '../../components/theme/theme.provider';
import { Sample } from '../sample';

export default function TokensPage() {
  const tone = useTone();
  // The text colour comes from the current theme, so it is made during render; the stylesheet
  // below is created once and could not follow a change of tone.
  const ink = { color: tone.ink };
  return (
    <>
      <Sample title="font">
        {Object.entries(font).map(([name, fontSize]) => (
          <Text key={name} style={[ink, { fontSize }]}>
            {name} {fontSize}
          </Text>
        ))}
      </Sample>
      <Sample title="indent">
        {Object.entries(indent).map(([name, width]) => (
          <View key={name} style={styles.token}>
            <View style={[styles.bar, { width }]} />
            <Text style={[ink, styles.name]}>
              {name} {width}
            </Text>
          </View>
        ))}
      </Sample>
      {Object.entries({ tone, color: styleConstants.color }).map(([title, colors]) => (
        <Sample key={title} title={title} style={styles.colors}>
          {Object.entries(colors).map(([name, backgroundColor]) => (
            <View key={name} style={styles.token}>
              <View style={[styles.patch, { backgroundColor }]} />
              <Text style={[ink, styles.name]}>{name}</Text>
            </View>
          ))}
        </Sample>
      ))}
    </>
  );
}

/**
 * The border keeps a patch visible when its colour matches the background.
 */
const styles = StyleSheet.create({
  token: { flexDirection: 'row', alignItems: 'center', gap: indent.medial },
  bar: { height: indent.default, backgroundColor: color.orange },
  colors: { gap: indent.small },
  patch: { width: 96, height: indent.large, borderRadius: indent.small, borderWidth: 1, borderColor: color.greyBorder },
  name: { fontSize: font.smallFont },
});
