import { StyleSheet } from 'react-native';
import { DateInputForm } from '../../components/forms/date-input-form';
import { passport } from '../../components/forms/identity-document.constants';
import { TextField } from '../../components/forms/text-field';
import { indent } from '../../components/theme/style.constants';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { REGEX_ID_CARD_NUMBER, REGEX_PASSPORT_NUMBER, REGEX_SERIES } from '../../core/user/user.constants';
import type { DocumentField, RefundForm } from './refund-form.model';
import { SwitchRow } from './switch-row';

type DocumentFieldsProps = { form: RefundForm; onChange: (part: Partial<RefundForm>) => void };

/**
 * The fields of the chosen identity document. Fields that both kinds of document have keep their text when the customer
 * switches to the other kind.
 */
export function DocumentFields({ form, onChange }: DocumentFieldsProps) {
  const { i18n } = useLocalesContext();
  const bind = (name: DocumentField) => ({
    showValidation: true,
    value: form[name],
    onChangeText: (text: string) => onChange({ [name]: text }),
    autoComplete: 'off' as const,
    autoCorrect: false,
  });

  const issuer = <TextField {...bind('issuedBy')} label={i18n._('Q/J9b1') /* Виданий */} />;
  return (
    <>
      {form.documentType === passport ? (
        <>
          <TextField
            {...bind('series')}
            label={i18n._('3qD9Xc') /* Серія */}
            pattern={REGEX_SERIES}
            autoCapitalize="characters"
          />
          {issuer}
          <TextField
            {...bind('number')}
            label={i18n._('fv+dGp') /* Номер */}
            pattern={REGEX_PASSPORT_NUMBER}
            keyboardType="numeric"
          />
        </>
      ) : (
        <>
          <TextField
            {...bind('number')}
            label={i18n._('2izsh9') /* Номер документу */}
            pattern={REGEX_ID_CARD_NUMBER}
            keyboardType="numeric"
          />
          {issuer}
        </>
      )}
      <DateInputForm
        title={i18n._('A0CDgm') /* Дата видачі */}
        text={form.date}
        onChange={(date) => onChange({ date })}
        style={styles.date}
      />
      <SwitchRow
        text={i18n._('rcOaUk') /* Дані введені коректно */}
        value={form.enteredCorrectly}
        onChange={(enteredCorrectly) => onChange({ enteredCorrectly })}
      />
    </>
  );
}

// The date field has the size of the text fields above it.
const styles = StyleSheet.create({
  date: { height: 62, paddingHorizontal: indent.default + indent.mini, borderBottomWidth: 0 },
});
