import { useEffect, useEffectEvent, useState, type ComponentType } from 'react';
import { OFFLINE } from '@/core/requests/failures';
import { network } from '@/platform/network';
import { pageBuild } from '@/platform/pageBuild';
import { LoadFailure } from './LoadFailure';
import { Loading } from './Loading';

const NEXT_TRY = 3000;

const reason = async () =>
  (await network.getStatus()).isConnected ? 'This page could not be loaded.' : OFFLINE;

/**
 * A screen whose code loads on its first visit. Code that can't be loaded now, as on a bad
 * connection, can be asked for again. A small part of a screen shows nothing meanwhile and has no
 * place for a question, so it tries again by itself.
 */
export function lazyComponent<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  { isPart = false } = {},
) {
  const loaded: { Component?: ComponentType<Props> } = {};

  const getComponent = async () => (loaded.Component ??= await load());

  function Lazy(props: Props) {
    const [Component, setComponent] = useState(() => loaded.Component);
    const [failure, setFailure] = useState('');

    const start = useEffectEvent(() => {
      getComponent().then(
        (component) => setComponent(() => component),
        async () => setFailure(await reason()),
      );
    });
    useEffect(() => {
      if (!failure) return start();
      if (!isPart) return;
      const timer = setTimeout(() => setFailure(''), NEXT_TRY);
      return () => clearTimeout(timer);
    }, [failure]);

    const [isRetrying, setIsRetrying] = useState(false);
    const tryAgain = async () => {
      setIsRetrying(true);
      const isRenewed = await pageBuild.renew().catch(() => false);
      setIsRetrying(false);
      if (!isRenewed) setFailure('');
    };

    if (Component) return <Component {...props} />;
    if (isPart) return null;
    if (!failure) return <Loading />;
    return <LoadFailure error={failure} onRetry={tryAgain} isRetrying={isRetrying} />;
  }

  /** Loads the code ahead of the first visit. */
  Lazy.preload = () => getComponent().catch(() => {});
  return Lazy;
}

/** A page whose code loads on the first visit. */
export const page = <Name extends string, Props extends object>(
  load: () => Promise<Record<Name, ComponentType<Props>>>,
  name: Name,
) => lazyComponent(() => load().then((module) => module[name]));
