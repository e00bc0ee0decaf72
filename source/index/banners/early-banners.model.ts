import { initialWindowMetrics } from 'react-native-safe-area-context';
import { getSafeAreaIndents } from '../../components/frame/use-safe-area-indents';
import type { Api } from '../../core/requests/api';
import { loadPictureAhead } from '../../platform/views/cached-image';
import { bannersSchema, type Banner } from '../home.schema';
import { getUsualHeight, toBannerPage } from './banner-page.model';

// Written out, so that the start need not run what makes queries.
const API_URL_SLIDERS = '/banners/?location=mobile';

const ask = (api: Api, signal?: AbortSignal) => api(API_URL_SLIDERS, { signal }, bannersSchema);

type Early = { answer: ReturnType<typeof ask>; controller: AbortController; banners?: Banner[] };
let early: Early | null = null;

/**
 * Asks for the banners, and then for the first picture, before there is a screen to show them. Whoever requests the
 * banners first gets this answer.
 */
export function requestBannersEarly(api: Api) {
  const controller = new AbortController();
  const own: Early = { answer: ask(api, controller.signal), controller };
  early = own;
  own.answer.then(
    ({ data }) => {
      own.banners = data;
      loadFirstPicture(data);
    },
    () => {}, // told to whoever takes the answer
  );
}

const NO_INSETS = { top: 0, right: 0, bottom: 0, left: 0 };

function loadFirstPicture([banner]: Banner[]) {
  if (!banner) return;
  const { screenAvailableAreaHeight } = getSafeAreaIndents(initialWindowMetrics?.insets ?? NO_INSETS);
  const { isVideo, uri } = toBannerPage(banner, getUsualHeight(screenAvailableAreaHeight));
  if (!isVideo) loadPictureAhead(uri);
}

/** What was asked for early, if it has come. */
export const getEarlyBanners = () => early?.banners ?? [];

/** Who gives up on the answer ends its request as well, so that the next one is not joined to it. */
export function requestBanners(api: Api, signal?: AbortSignal) {
  const begun = early;
  early = null;
  if (!begun) return ask(api, signal);
  signal?.addEventListener('abort', () => begun.controller.abort());
  return begun.answer;
}
