import { useEffect, useEffectEvent } from 'react';
import { askPhone } from '../page/phone-records';
import type { BotCheckProps } from './bot-check.types';

const USUAL_DELAY = 300;

// A new token each time, because the server accepts each one only once.
const pass = () => JSON.stringify({ status: 'token', data: `browser-${Math.random().toString(36).slice(2)}` });
const fail = ({ message }: Error) => JSON.stringify({ status: 'error', data: message });

export function BotCheck({ onMessage }: BotCheckProps) {
  const post = useEffectEvent(onMessage);
  useEffect(() => {
    const timer = setTimeout(async () => {
      const text = await askPhone('botCheck', pass()).catch(fail);
      if (text !== null) post(text);
    }, USUAL_DELAY);
    return () => clearTimeout(timer);
  }, []);
  return null;
}
