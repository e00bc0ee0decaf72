import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createPlayback } from './playback';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

function start() {
  const playback = createPlayback();
  const { show, press } = playback.getState();
  return { show, press, getPlaying: () => playback.getState().playing };
}

it('plays a film by itself after two seconds in view, and stops it with the slide or the screen', () => {
  const { show, getPlaying } = start();
  show('overview');
  vi.advanceTimersByTime(1999);
  expect(getPlaying()).toBeNull();
  vi.advanceTimersByTime(1);
  expect(getPlaying()).toBe('overview');
  show(null);
  expect(getPlaying()).toBeNull();
});

it('starts nothing that was left before its time, and no picture or video review', () => {
  const { show, getPlaying } = start();
  for (const type of ['360', 'images', 'video'] as const) {
    show(type);
    vi.advanceTimersByTime(1000);
  }
  vi.runAllTimers();
  expect(getPlaying()).toBeNull();
});

it('leaves paused what the customer paused, until he plays it', () => {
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

it('pauses one film and not the other', () => {
  const { show, press, getPlaying } = start();
  show('360');
  vi.runAllTimers();
  press('360');
  show('overview');
  vi.runAllTimers();
  expect(getPlaying()).toBe('overview');
});

it('plays at once when the customer does not wait, and goes on playing', () => {
  const { show, press, getPlaying } = start();
  show('overview');
  press('overview');
  expect(getPlaying()).toBe('overview');
  vi.runAllTimers();
  expect(getPlaying()).toBe('overview');
});
