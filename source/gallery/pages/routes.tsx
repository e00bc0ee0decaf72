/*
 * Turns the route table into buttons, grouped by where each route is shown, and adds one that asks
 * for a store review. The groups are worked out once, when the module loads, and a tap sends the
 * same params to whichever route was chosen.
 */
import { useAppReview } from '../../account/use-app-review';
import { routes } from '../../navigation/routes';
import { DEFAULT_FILTER_PARAMS } from '../../routing/filter-params.model';
import { useNavigation } from '../../routing/navigation.model';
import type { Destination } from '../../routing/route.types';
import { Sample } from '../sample';
import { SampleButton } from '../sample-button';

// Enough for the placeholder and for the lists; any other screen that needs more is best reached as a customer would.
const params = { filterParams: DEFAULT_FILTER_PARAMS };

/**
 * The tab wins over the presentation, so a route that has both is listed under its tab.
 */
const entries = Object.entries(routes).map(([name, route]) => ({ name, place: route.tab ?? route.presentation }));
/**
 * A Set keeps the order of first appearance, so the groups follow the route table.
 */
const places = [...new Set(entries.map(({ place }) => place))];

export default function RoutesPage() {
  const { navigate } = useNavigation();
  const { requestReview } = useAppReview();

  return (
    <>
      {places.map((place) => (
        <Sample key={place} title={place} row>
          {entries
            .filter((entry) => entry.place === place)
            .map(({ name }) => (
              <SampleButton key={name} name={name} onPress={() => navigate(...([name, params] as Destination))} />
            ))}
        </Sample>
      ))}
      <Sample title="The store's review prompt">
        <SampleButton name="Ask for a review" onPress={requestReview} />
      </Sample>
    </>
  );
}
