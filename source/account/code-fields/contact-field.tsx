import type { ComponentProps } from 'react';
import { Pressable, Text, View } from 'react-native';
import { TextField } from '../../components/forms/text-field';
import { pressableStyle } from '../../components/theme/style.constants';
import { useThemeContext } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { authByPhoneStyles } from './auth-by-phone.styles';

type ContactFieldProps = Omit<ComponentProps<typeof TextField>, 'isBorderHidden'> & {
  /** If set, the field has an edit link at its right end. */
  onEdit?: () => void;
  isEditDisabled?: boolean;
};

/** The field for the phone number or e-mail that is confirmed with a code. */
export function ContactField({ onEdit, isEditDisabled, ...field }: ContactFieldProps) {
  const { i18n } = useLocalesContext();
  const isDark = useThemeContext((theme) => theme.isDark);

  return (
    <View style={[authByPhoneStyles.inputBackground, isDark && authByPhoneStyles.inputBackgroundDARK]}>
      <View style={authByPhoneStyles.phoneInputWrap}>
        <TextField autoCapitalize="none" autoCorrect={false} {...field} isBorderHidden />
      </View>
      {onEdit && (
        <Pressable
          role="button"
          disabled={isEditDisabled}
          onPress={onEdit}
          style={(state) => [
            authByPhoneStyles.editBtn,
            isEditDisabled && authByPhoneStyles.disabled,
            pressableStyle(state),
          ]}
        >
          <Text style={[authByPhoneStyles.smallText, isDark && authByPhoneStyles.smallTextDARK]}>
            {i18n._('6x9mrt') /* Редагувати */}
          </Text>
        </Pressable>
      )}
    </View>
  );
}
