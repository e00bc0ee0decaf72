import { useEffect, type ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';
import { TurningArrow } from '../icons/turning-arrow';
import { font, indent, pressableStyle } from '../theme/style.constants';
import { createStyle } from '../theme/theme.provider';
import { useBoolean } from '../use-boolean';
import { Collapsible } from './collapsible';

type AccordionBlockProps = {
  /** A string is shown in bold, anything else unchanged. */
  title: ReactNode;
  children: ReactNode;
  isInitialOpened?: boolean;
  /**
   * Identifies something in the body that the customer must not overlook. If set, the accordion starts open, and each
   * new value opens it again.
   */
  openFor?: string | null;
  /** A tap doesn't open or close the accordion, and there is no arrow. */
  isDisabled?: boolean;
  animatedOptions?: { duration: number };
};

/** A heading and a body. A tap on the heading opens or closes the body. */
export function AccordionBlock({
  title,
  children,
  isInitialOpened,
  openFor,
  isDisabled,
  animatedOptions,
}: AccordionBlockProps) {
  const [isOpened, { on, toggle }] = useBoolean(isInitialOpened || openFor);
  useEffect(() => {
    if (openFor) on();
  }, [openFor, on]);
  return (
    <View>
      <AccordionHeading title={title} isOpened={isOpened} isDisabled={isDisabled} onToggle={toggle} />
      <Collapsible isOpen={isOpened} {...animatedOptions}>
        {children}
      </Collapsible>
    </View>
  );
}

type AccordionHeadingProps = Pick<AccordionBlockProps, 'title' | 'isDisabled'> & {
  isOpened: boolean;
  onToggle: () => void;
};

function AccordionHeading({ title, isOpened, isDisabled, onToggle }: AccordionHeadingProps) {
  const styles = useStyles();
  const face = (
    <View style={styles.title}>{typeof title === 'string' ? <Text style={styles.text}>{title}</Text> : title}</View>
  );
  if (isDisabled) return <View style={styles.heading}>{face}</View>;
  return (
    <Pressable
      role="button"
      aria-expanded={isOpened}
      onPress={onToggle}
      style={(state) => [styles.heading, pressableStyle(state)]}
    >
      {face}
      <TurningArrow isOpen={isOpened} size={20} />
    </Pressable>
  );
}

const useStyles = createStyle(({ tone }) => ({
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: indent.doubleMiddle,
    minHeight: 56,
    borderBottomWidth: 1,
    borderColor: tone.rule,
  },
  title: { flex: 1 },
  text: { fontSize: font.bigFont, fontWeight: '700', color: tone.ink },
}));
