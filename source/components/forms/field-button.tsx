import { memo, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '../icons/icon';
import { indent, pressableStyle } from '../theme/style.constants';
import { TextField } from './text-field';

type FieldButtonProps = {
  label: string;
  value: string;
  onPress: () => void;
  isDisabled?: boolean;
  hideArrow?: boolean;
  isBorderHidden?: boolean;
  /** Another field to show instead of the usual text field. */
  children?: ReactNode;
};

/** Looks like the fields around it, but is a button. */
export const FieldButton = memo(function FieldButton({
  label,
  value,
  onPress,
  isDisabled,
  hideArrow = false,
  isBorderHidden,
  children,
}: FieldButtonProps) {
  return (
    <View>
      <View aria-hidden>
        {children ?? (
          <TextField
            label={label}
            value={value}
            editable={false}
            focusable={false}
            tabIndex={-1}
            isBorderHidden={isBorderHidden}
          />
        )}
      </View>
      <Pressable
        role="button"
        aria-label={`${label} ${value}`.trim()}
        disabled={isDisabled}
        onPress={onPress}
        style={(state) => [StyleSheet.absoluteFill, styles.button, pressableStyle(state)]}
      >
        {!hideArrow && <Icon name="arrowRightRounded" width={15} height={15} />}
      </Pressable>
    </View>
  );
});

const styles = StyleSheet.create({
  button: { alignItems: 'flex-end', justifyContent: 'center', paddingRight: indent.default + indent.mini },
});
