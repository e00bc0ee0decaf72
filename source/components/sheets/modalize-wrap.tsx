import type { ReactNode } from 'react';
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { color, GLOBAL_STYLES } from '../theme/style.constants';
import { useColorValue } from '../theme/theme.provider';
import { BottomSheet, type BottomSheetOptions } from './bottom-sheet';
import { ModalizeEasyHeader } from './modalize-easy-header';
import { useRouteSheet } from './use-route-sheet';

type ModalizeWrapProps = Pick<
  BottomSheetOptions,
  | 'adjustToContentHeight'
  | 'contentRef'
  | 'HeaderComponent'
  | 'FooterComponent'
  | 'modalHeight'
  | 'modalTopOffset'
  | 'modalStyle'
  | 'overlayStyle'
> & {
  /**
   * The content, or a function that gets `close` and returns the content. Close the sheet with `close`: navigating back
   * would remove it without its closing animation.
   */
  children: ReactNode | ((close: () => void) => ReactNode);
  /** Called when the sheet has closed, instead of the default, which removes the route. */
  onClosed?: () => void;
  headingTitle?: string;
  titleStyles?: StyleProp<TextStyle>;
  customContainerStyle?: StyleProp<ViewStyle>;
};

/** The content of a route that consists only of a sheet over the previous screen. */
export function ModalizeWrap({
  children,
  onClosed,
  headingTitle,
  titleStyles,
  customContainerStyle,
  HeaderComponent,
  modalStyle,
  ...options
}: ModalizeWrapProps) {
  const sheet = useRouteSheet(onClosed);
  const backgroundColor = useColorValue(color.modalGrayBackground, color.darkCartBackground);
  const header = HeaderComponent ?? (
    <ModalizeEasyHeader
      title={headingTitle}
      titleStyles={titleStyles}
      containerStyles={customContainerStyle}
      closeAction={sheet.close}
    />
  );

  return (
    <View style={GLOBAL_STYLES.flex}>
      <BottomSheet
        {...options}
        sheet={sheet}
        label={headingTitle}
        HeaderComponent={header}
        modalStyle={[{ backgroundColor }, modalStyle]}
      >
        {typeof children === 'function' ? children(sheet.close) : children}
      </BottomSheet>
    </View>
  );
}
