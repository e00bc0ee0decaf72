import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createPlayback } from './playback';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

function start() {
  const playback = createPlayback();
  const { show, press } = playback.getState();
  return { show, press, getPlaying: () => playback.getState().playing };
}

it('autoplays a video after two seconds in view, and stops it when it is no longer in view', () => {
  const { show, getPlaying } = start();
  show('overview');
  vi.advanceTimersByTime(1999);
  expect(getPlaying()).toBeNull();
  vi.advanceTimersByTime(1);
  expect(getPlaying()).toBe('overview');
  show(null);
  expect(getPlaying()).toBeNull();
});

it('does not autoplay pictures, video reviews or a slide that is left within two seconds', () => {
  const { show, getPlaying } = start();
  for (const type of ['360', 'images', 'video'] as const) {
    show(type);
    vi.advanceTimersByTime(1000);
  }
  vi.runAllTimers();
  expect(getPlaying()).toBeNull();
});

it('does not autoplay a slide that the customer has paused, until they press play again', () => {
  const { show, press, getPlaying } = start();
  const comeBack = () => {
    show('images');
    show('360');
    vi.runAllTimers();
    return getPlaying();
  };
  show('360');
  press('360');
  press('360');
  expect(getPlaying()).toBeNull();
  expect(comeBack()).toBeNull();
  press('360');
  expect(getPlaying()).toBe('360');
  expect(comeBack()).toBe('360');
});

it('still autoplays the overview video after the customer has paused the 360° view', () => {
  const { show, press, getPlaying } = start();
  show('360');
  vi.runAllTimers();
  press('360');
  show('overview');
  vi.runAllTimers();
  expect(getPlaying()).toBe('overview');
});

it('plays as soon as the customer presses play, and keeps playing when the autoplay delay ends', () => {
  const { show, press, getPlaying } = start();
  show('overview');
  press('overview');
  expect(getPlaying()).toBe('overview');
  vi.runAllTimers();
  expect(getPlaying()).toBe('overview');
});
