import { memo, useState } from 'react';
import { Text, View } from 'react-native';
import { FormSwitch } from '../components/forms/form-switch';
import { font, HEIGHT_TOUCH_FORM_ELEMENT, indent, lineHeight } from '../components/theme/style.constants';
import { createStyle } from '../components/theme/theme.provider';

type SwitchOptionBlockProps = {
  title: string;
  value: boolean;
  onValueChange: (value: boolean) => void;
  /** Set this also while the parent component is saving the new value. */
  disabled?: boolean;
};

/**
 * A switch that moves immediately when tapped. It shows `value` again as soon as `disabled` becomes false, so it moves
 * back after a failed save. While the switch is enabled, it also follows each change of `value`.
 */
export const SwitchOptionBlock = memo(function SwitchOptionBlock({
  title,
  value,
  onValueChange,
  disabled = false,
}: SwitchOptionBlockProps) {
  const styles = useStyles();
  const [given, setGiven] = useState({ value, disabled });
  const [shown, setShown] = useState(value);
  if (given.value !== value || given.disabled !== disabled) {
    setGiven({ value, disabled });
    if (!disabled) setShown(value);
  }

  return (
    <View style={styles.row}>
      <Text style={styles.title}>{title}</Text>
      <FormSwitch
        aria-label={title}
        value={shown}
        isDisabled={disabled}
        setValue={(next) => {
          setShown(next);
          onValueChange(next);
        }}
      />
    </View>
  );
});

const useStyles = createStyle(({ tone }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: HEIGHT_TOUCH_FORM_ELEMENT,
    paddingVertical: indent.medial,
  },
  title: {
    flex: 1,
    marginRight: indent.doubleMiddle,
    fontSize: font.defaultFont,
    lineHeight: lineHeight.default,
    color: tone.ink,
  },
}));
