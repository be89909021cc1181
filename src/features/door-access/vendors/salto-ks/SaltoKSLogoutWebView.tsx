import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { doorPhone } from '@/platform/doorModules/doorModule';
import { WebPage } from '@/platform/webPage';
import {
  selectKeylessAccessSaltoShowLogoutWebView,
  setShowSaltoKSLogoutWebView,
} from '../../state/keylessAccess';
import { getSaltoKSLogoutUrl } from './api';

/** So long it takes the vendor to forget who was signed in. */
const DURATION = 1000;

/** An iPhone shares its pages' memory, so after a sign-out the vendor's own page has to sign out, too. */
export function SaltoKSLogoutWebView() {
  const dispatch = useAppDispatch();
  const isWanted = useAppSelector(selectKeylessAccessSaltoShowLogoutWebView);

  useEffect(() => {
    if (!isWanted) return;
    const timer = setTimeout(() => dispatch(setShowSaltoKSLogoutWebView(false)), DURATION);
    return () => clearTimeout(timer);
  }, [isWanted, dispatch]);

  if (!isWanted || doorPhone() !== 'ios') return null;
  return (
    <View style={styles.unseen} aria-hidden>
      <WebPage uri={getSaltoKSLogoutUrl()} />
    </View>
  );
}

const styles = StyleSheet.create({
  unseen: { position: 'absolute', top: 0, right: 0, width: 0, height: 0, overflow: 'hidden' },
});
