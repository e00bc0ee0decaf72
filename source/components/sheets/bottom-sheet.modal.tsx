import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { memo, use, useEffect, useEffectEvent, type ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { ScreenBoundary } from '../../core/errors/screen.boundary';
import { MAIN_HOST, Portal } from '../frame/portal';
import { useIsScreenFocused } from '../frame/use-is-screen-focused';
import { useTone } from '../theme/theme.provider';
import { BottomSheet, type BottomSheetOptions } from './bottom-sheet';
import { ModalizeEasyHeader } from './modalize-easy-header';
import { isOpenPhase, type ModalPosition } from './sheet.model';
import { useSheet } from './use-sheet';

type BottomSheetModalProps = Pick<
  BottomSheetOptions,
  'adjustToContentHeight' | 'modalTopOffset' | 'snapPoint' | 'FooterComponent' | 'FloatingComponent'
> & {
  children: ReactNode;
  isOpen: boolean;
  /** Called once when the sheet has gone, whatever closed it. The owner drops his flag here. */
  onClosed: () => void;
  /** Told when the sheet comes and when it has gone, for an owner who opens one at a time. */
  onOpenChange?: (isOpen: boolean) => void;
  title?: string;
  customHeadingStyle?: StyleProp<ViewStyle>;
  customHeadingTextStyle?: StyleProp<TextStyle>;
  /** Stands below the standard header. */
  headerComponent?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  setModalPosition?: (position: ModalPosition) => void;
  /** A bare sheet: no header, and content in a row that does not scroll. */
  clear?: boolean;
  /** They override all of the above. */
  otherProps?: BottomSheetOptions;
};

const SCROLLING = { showsVerticalScrollIndicator: false };
const BARE = { ...SCROLLING, scrollEnabled: false, contentContainerStyle: { flexDirection: 'row' } } as const;

/**
 * A sheet that a screen keeps among its content and that is drawn above all screens. Its content sees the app's stores
 * and its screen's route, but no other provider that stands inside the screen.
 */
export const BottomSheetModal = memo(function BottomSheetModal({
  children,
  isOpen,
  onClosed,
  onOpenChange,
  title = '',
  customHeadingStyle,
  customHeadingTextStyle,
  headerComponent,
  containerStyle,
  setModalPosition,
  clear = false,
  otherProps,
  ...options
}: BottomSheetModalProps) {
  const sheet = useSheet(isOpen, onClosed);
  const isThere = sheet.phase !== 'closed';
  const reportOpen = useEffectEvent((isOpen: boolean) => onOpenChange?.(isOpen));
  useEffect(() => {
    if (!isThere) return;
    reportOpen(true);
    return () => reportOpen(false);
  }, [isThere]);

  const backgroundColor = useTone().sheet;
  const navigation = use(NavigationContext);
  const route = use(NavigationRouteContext);
  // A link or a push may open another screen meanwhile: the sheet waits with its own instead of lying over that one.
  const isWaiting = !useIsScreenFocused() && isOpenPhase(sheet.phase);
  if (!isThere || isWaiting) return null;

  const header = !clear && (
    <>
      <ModalizeEasyHeader
        title={title}
        closeAction={sheet.close}
        containerStyles={customHeadingStyle}
        titleStyles={customHeadingTextStyle}
      />
      {headerComponent}
    </>
  );

  return (
    <Portal hostName={MAIN_HOST}>
      <NavigationContext.Provider value={navigation}>
        <NavigationRouteContext.Provider value={route}>
          {/* The host lies outside the screen's own boundary. */}
          <ScreenBoundary>
            <BottomSheet
              sheet={sheet}
              label={title}
              HeaderComponent={header}
              modalStyle={[{ backgroundColor }, containerStyle]}
              scrollViewProps={clear ? BARE : SCROLLING}
              onPositionChange={setModalPosition}
              {...options}
              {...otherProps}
            >
              {children}
            </BottomSheet>
          </ScreenBoundary>
        </NavigationRouteContext.Provider>
      </NavigationContext.Provider>
    </Portal>
  );
});
