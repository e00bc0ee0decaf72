import { memo } from 'react';

type SaleSetsProps = {
  /** Whether any part of the block can be seen: only then do its films play. */
  isVisible: boolean;
  /** A section's slug: only its tiles. */
  section?: string;
  /** For every audience, as the server lists them. */
  shouldShowAll?: boolean;
};

/** The tiles of the home page. Without `shouldShowAll` those for the gender whose catalogue is shown. */
export const SaleSets = memo(function SaleSets(_props: SaleSetsProps) {
  return null;
});
