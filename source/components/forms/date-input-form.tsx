import type { ReactNode } from 'react';
import { Pressable, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { Icon } from '../icons/icon';
import { color, pressableStyle } from '../theme/style.constants';
import { useThemeContext } from '../theme/theme.provider';
import { useBoolean } from '../use-boolean';
import { DatePickerBlock } from './date-picker.block';
import { navItemStyles } from './nav-item.styles';

type DateInputFormProps = {
  title: string;
  /** A date as "dd.mm.yyyy". `onChange` gets this format too. */
  text?: string;
  onChange: (date: string) => void;
  /** Shown at the start of the row. */
  children?: ReactNode;
  hideArrowRight?: boolean;
  style?: StyleProp<ViewStyle>;
};

export function DateInputForm({ title, text = '', onChange, children, hideArrowRight, style }: DateInputFormProps) {
  const isDark = useThemeContext((theme) => theme.isDark);
  const [isPickerShown, picker] = useBoolean();

  return (
    <Pressable
      role="button"
      onPress={picker.on}
      style={(state) => [navItemStyles.navItem, isDark && navItemStyles.navItemDARK, style, pressableStyle(state)]}
    >
      {children && <View style={navItemStyles.navItemChildren}>{children}</View>}
      <View style={navItemStyles.navItemTextWrap}>
        <Text
          numberOfLines={1}
          style={[
            navItemStyles.navItemTitle,
            isDark && navItemStyles.navItemTitleDARK,
            !text && navItemStyles.navItemTitleSingle,
            !text && Boolean(children) && isDark && navItemStyles.navItemTitleDarkSingle,
          ]}
        >
          {title}
        </Text>
        {text !== '' && (
          <Text numberOfLines={1} style={[navItemStyles.navItemText, isDark && navItemStyles.navItemTextDARK]}>
            {text}
          </Text>
        )}
      </View>
      <DatePickerBlock
        date={text}
        onDateChange={onChange}
        showDatePicker={isPickerShown}
        setShowDatePicker={picker.set}
      />
      {!hideArrowRight && (
        <Icon
          name="arrowRightRounded"
          width={13}
          height={13}
          fill={isDark ? color.colorBlockGrayMiddle : color.dark}
          style={navItemStyles.icon}
        />
      )}
    </Pressable>
  );
}
