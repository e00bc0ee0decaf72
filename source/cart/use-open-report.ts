import { useEffect, useEffectEvent } from 'react';

export type ReportOpen = (isOpen: boolean) => void;

/** Tells a screen while a sheet is open that one of its blocks keeps. The sheet is closed too when the block goes. */
export function useOpenReport(isOpen: boolean, onOpenChange?: ReportOpen) {
  const report = useEffectEvent((isOpen: boolean) => onOpenChange?.(isOpen));
  useEffect(() => {
    if (!isOpen) return;
    report(true);
    return () => report(false);
  }, [isOpen]);
}
