/*
 * Lays out the button components in their looks and states, with one counter of presses at the
 * top. Each face gets a row of three buttons, made by crossing the list of faces with the list of
 * states. The block button and AnimatedPressable follow in samples of their own. All of them call
 * the same countPress, so the counter tells whether a press got through, also on a disabled or
 * busy button.
 */
import { useReducer } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { AnimatedPressable } from '../../components/buttons/animated-pressable';
import { Button, buttonStyles } from '../../components/buttons/button';
import { ButtonText } from '../../components/buttons/button-text';
import { color, GLOBAL_STYLES, indent } from '../../components/theme/style.constants';
import { useThemeContext } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { NoteText } from '../note-text';
import { Sample } from '../sample';

/**
 * Each entry is the name of a boolean prop of Button, set below through a computed key: 'orange'
 * becomes orange={true}. A misspelt name would not be caught there by the type of this list, which
 * is plain string[].
 */
const FACES = ['primary', 'secondary', 'orange', 'success', 'whiteBordered', 'black', 'plain'];
const STATES = [{}, { disabled: true }, { isProgress: true }];

export default function ButtonsPage() {
  const caption = useLocalesContext().i18n._('nuijKr'); // Оновити
  const isDark = useThemeContext((theme) => theme.isDark);
  // The reducer takes no action, so whatever a press handler is called with is ignored and the
  // count just grows by one.
  const [presses, countPress] = useReducer((count: number) => count + 1, 0);

  return (
    <>
      <NoteText>presses: {presses}</NoteText>
      {FACES.map((face) => (
        <Sample key={face} title={`${face}: ready, disabled, busy`} row>
          {STATES.map((state, index) => (
            <Button key={index} {...{ [face]: true }} {...state} onPress={countPress} style={GLOBAL_STYLES.flex}>
              <ButtonText>{caption}</ButtonText>
            </Button>
          ))}
        </Sample>
      ))}
      <Sample title="block button">
        <View style={[buttonStyles.blockBtnWrap, isDark && buttonStyles.blockBtnWrapDARK]}>
          <Button onPress={countPress} style={[buttonStyles.blockBtn, isDark && buttonStyles.blockBtnDARK]}>
            <Text style={[buttonStyles.blockText, isDark && buttonStyles.blockTextDARK]}>{caption}</Text>
          </Button>
        </View>
      </Sample>
      <Sample title="AnimatedPressable">
        <AnimatedPressable onPress={countPress} style={styles.tile}>
          <NoteText>springs, then acts</NoteText>
        </AnimatedPressable>
      </Sample>
    </>
  );
}

const styles = StyleSheet.create({
  tile: { alignItems: 'center', padding: indent.large, borderRadius: indent.medial, backgroundColor: color.greyBorder },
});
