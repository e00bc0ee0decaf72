import type { ComponentProps } from 'react';
import { Pressable, Text, View } from 'react-native';
import { TextField } from '../../components/forms/text-field';
import { pressableStyle } from '../../components/theme/style.constants';
import { useThemeContext } from '../../components/theme/theme.provider';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { authByPhoneStyles } from './auth-by-phone.styles';

type ContactFieldProps = Omit<ComponentProps<typeof TextField>, 'isBorderHidden'> & {
  /** Given, it makes an edit link at the right end of the field. */
  onEdit?: () => void;
  isEditDisabled?: boolean;
};

/** The phone number or e-mail that is proved by a code. */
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
