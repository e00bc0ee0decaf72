import type { EdgeInsets } from 'react-native-safe-area-context';
import { getSafeAreaIndents } from '../../components/frame/use-safe-area-indents';
import type { Api } from '../../core/requests/api';
import { prefetchPicture } from '../../platform/views/cached-image';
import { bannersSchema, type Banner } from '../home.schema';
import { getUsualHeight, toBannerPage } from './banner-page.model';

// Written out, so that the start need not run what makes queries.
const API_URL_SLIDERS = '/banners/?location=mobile';

const ask = (api: Api) => api(API_URL_SLIDERS, {}, bannersSchema);

type Prefetch = { answer: ReturnType<typeof ask>; banners?: Banner[] };
let prefetch: Prefetch | null = null;

/**
 * Asks for the banners, and then for the first picture, before there is a screen to show them. Whoever requests the
 * banners first gets this answer.
 */
export function prefetchBanners(api: Api) {
  const own: Prefetch = { answer: ask(api) };
  prefetch = own;
  own.answer.then(
    ({ data }) => {
      own.banners = data;
      loadFirstPicture(data);
    },
    () => {}, // told to whoever takes the answer
  );
}

let insets: EdgeInsets | null = null;

/** What the phone's bars take is known only once the root has been drawn, which is before any answer comes. */
export const setPrefetchInsets = (drawn: EdgeInsets) => void (insets = drawn);

function loadFirstPicture([banner]: Banner[]) {
  if (!banner || !insets) return;
  const { screenAvailableAreaHeight } = getSafeAreaIndents(insets);
  const { isVideo, uri } = toBannerPage(banner, getUsualHeight(screenAvailableAreaHeight));
  if (!isVideo) prefetchPicture(uri);
}

/** What was asked for early, if it has come. */
export const getPrefetchedBanners = () => prefetch?.banners ?? [];

export function requestBanners(api: Api) {
  const answer = prefetch?.answer ?? ask(api);
  prefetch = null;
  return answer;
}
