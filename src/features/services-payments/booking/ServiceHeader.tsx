import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import {
  COLOR_BASE_BLACK,
  COLOR_BASE_WHITE,
  COLOR_GREY_500,
  RADIUS,
} from '@/components/theme/tokens';
import { UriImage } from '@/components/UriImage';
import { useHasLargeText } from '@/components/useHasLargeText';
import { selectBuildingIdFromSession } from '@/core/building/state';
import { getServiceImageLink } from '@/core/links/fileLinks';
import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { useBackgroundLoad } from '@/core/requests/useBackgroundLoad';
import { useAppSelector } from '@/core/store';
import { getBuildingEssentials } from '@/features/home-building/api';
import type { ServiceRecord } from '../records';
import { ServiceIcon } from '../services/ServiceIcon';
import { SupportModal } from './SupportModal';

/** The picture of a service, with the ways to help. */
export function ServiceHeader({ service }: { service: ServiceRecord }) {
  const buildingId = useAppSelector(selectBuildingIdFromSession);
  const hasLargeText = useHasLargeText();
  const [isSupportOpen, setIsSupportOpen] = useState(false);
  const [faq, setFaq] = useState('');
  useBackgroundLoad({
    key: buildingId,
    load: getBuildingEssentials,
    onAnswer: ({ data }) => setFaq(data.find(({ name }) => name === 'Services FAQ')?.value ?? ''),
  });

  return (
    <View style={styles.place}>
      {service.image ? (
        <UriImage
          uri={getServiceImageLink(service.image)}
          resizeMode="cover"
          style={StyleSheet.absoluteFill}
        />
      ) : null}
      <View style={[styles.icon, hasLargeText && styles.raised]}>
        <ServiceIcon service={service} />
      </View>
      <View style={styles.buttons}>
        {faq ? (
          <Button
            style={styles.button}
            placeholderStyle={styles.label}
            onPress={() =>
              NavigationService.navigate(SCREEN_NAMES.APP_WEB_VIEWER, { link: faq, name: 'FAQ' })
            }
          >
            FAQ
          </Button>
        ) : null}
        <Button
          style={styles.button}
          placeholderStyle={styles.label}
          onPress={() => setIsSupportOpen(true)}
        >
          Contact Support
        </Button>
      </View>
      <SupportModal isVisible={isSupportOpen} onClose={() => setIsSupportOpen(false)} />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { height: 140, backgroundColor: COLOR_GREY_500 },
  icon: {
    position: 'absolute',
    left: 15,
    bottom: 12,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS.round,
    backgroundColor: COLOR_BASE_WHITE,
  },
  // Beside the buttons there is no room.
  raised: { bottom: 84 },
  buttons: { position: 'absolute', right: 15, bottom: 12, flexDirection: 'row', gap: 8 },
  button: { minHeight: 44, paddingHorizontal: 12, backgroundColor: `${COLOR_BASE_BLACK}99` },
  label: { fontSize: 14, color: COLOR_BASE_WHITE },
});
