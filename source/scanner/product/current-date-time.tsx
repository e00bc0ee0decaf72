import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { font, indent } from '../../components/theme/style.constants';
import { useTone } from '../../components/theme/theme.provider';
import { transformDateToString } from '../../core/dates/date.helpers';

const HEIGHT = 40;

/** Shows when the screen was opened, because the stock may have changed since then. */
export function CurrentDateTimeBlock() {
  const [now] = useState(() => new Date());
  const { paleInk } = useTone();
  return (
    <Text style={[styles.text, { color: paleInk }]}>
      {`${transformDateToString(now)} ${now.toTimeString().slice(0, 'HH:MM'.length)}`}
    </Text>
  );
}

const styles = StyleSheet.create({
  text: { height: HEIGHT, marginHorizontal: indent.medial, fontSize: font.middleFont, lineHeight: HEIGHT },
});
