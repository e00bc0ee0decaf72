import { StyleSheet, Text, View, type TextProps } from 'react-native';
import { Button } from '../../components/buttons/button';
import { ButtonText } from '../../components/buttons/button-text';
import { color, font, indent } from '../../components/theme/style.constants';
import { useColorValue } from '../../components/theme/theme.provider';
import { useToaster } from '../../core/toaster/toaster.provider';

export function PlainText({ style, ...props }: TextProps) {
  return <Text {...props} style={[styles.text, { color: useColorValue(color.dark, color.grayLighter) }, style]} />;
}

/** One line for each fact; a check finds its value by the name. */
export function Facts({ facts }: { facts: Record<string, string | number | undefined> }) {
  return (
    <View>
      {Object.entries(facts).map(([name, value]) => (
        <PlainText key={name}>
          {name}:{' '}
          <Text testID={name} style={styles.value}>
            {value === 0 ? 0 : value || '–'}
          </Text>
        </PlainText>
      ))}
    </View>
  );
}

/** One button for each action. They may overlap, and a failure is shown as screens show it. */
export function Actions({ actions }: { actions: Record<string, () => unknown> }) {
  const bug = useToaster((toaster) => toaster.bug);
  return (
    <View style={styles.actions}>
      {Object.entries(actions).map(([name, action]) => (
        <Button
          key={name}
          whiteBordered
          style={styles.action}
          onPress={() => Promise.resolve().then(action).catch(bug)}
        >
          <ButtonText style={styles.text}>{name}</ButtonText>
        </Button>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  text: { fontSize: font.middleFont },
  value: { fontWeight: 'bold' },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: indent.medial },
  action: { height: 36, paddingHorizontal: indent.doubleMiddle },
});
