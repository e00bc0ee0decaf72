import { Pressable, StyleSheet, View } from 'react-native';
import { TextField } from '../../components/forms/text-field';
import { GLOBAL_STYLES, indent, pressableStyle } from '../../components/theme/style.constants';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { REGEX_PROMOCODE } from '../summary/promocodes.model';
import { AnimatedCheckbox } from './animated-checkbox';
import { ChoiceFrame, FRAME_PADDING } from './choice-frame';
import { getErrorsOf, getField } from './promocode-choice.model';
import { getPromocodeMessages } from './promocode-messages';
import { useChoice, type ChoiceStore } from './use-promocode-choice';

const INPUT_ERRORS = {
  empty: 'eF5n6f', // Введіть промокод
  malformed: 'JxaTpo', // Промокод може містити тільки літери (в тому рахунку великі) та цифри
} as const;

/** The text field for a promocode. `listedCodes` are the codes that have their own row in the sheet. */
export function TypedPromocode({ choice, listedCodes }: { choice: ChoiceStore; listedCodes: string[] }) {
  const { i18n } = useLocalesContext();
  const latest = useChoice(choice, (latest) => latest);
  const { isActive, text } = getField(latest, listedCodes);
  const { inputError } = latest;
  const error = inputError ? i18n._(INPUT_ERRORS[inputError]) : getPromocodeMessages(getErrorsOf(latest, text), i18n);
  const label = i18n._('1creR8'); // Ввести промокод
  const choose = () => choice.send({ type: 'fieldChosen', text });

  return (
    <ChoiceFrame isActive={isActive} error={error}>
      <View style={GLOBAL_STYLES.flex}>
        <TextField
          label={label}
          value={text}
          onChangeText={(text) => choice.send({ type: 'typed', text })}
          onFocus={choose}
          showValidation
          pattern={REGEX_PROMOCODE}
          isBorderHidden
          autoCapitalize="none"
          autoCorrect={false}
        />
      </View>
      <Pressable
        role="radio"
        aria-label={label}
        aria-checked={isActive}
        onPress={choose}
        style={(state) => [styles.tick, pressableStyle(state)]}
      >
        <AnimatedCheckbox isChecked={isActive} />
      </Pressable>
    </ChoiceFrame>
  );
}

const styles = StyleSheet.create({
  tick: { justifyContent: 'center', paddingLeft: indent.default, paddingRight: FRAME_PADDING },
});
