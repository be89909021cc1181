import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ImagesGallery } from '@/components/gallery/ImagesGallery';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { ScrollView } from '@/components/ScrollView';
import { COLOR_GREY_300 } from '@/components/theme/tokens';
import { selectBuildingFeedFlags, useZone } from '@/core/building/state';
import { getNotificationImageLink } from '@/core/links/fileLinks';
import type { ScreenProps } from '@/core/navigation';
import { isTeam } from '@/core/session/roles';
import { selectUserRole } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { isInPackageRoom, isReceived } from '../data/packageTexts';
import type { PackageRecord } from '../records';
import { PackageFacts } from './PackageFacts';
import { PackagePhoto } from './PackagePhoto';
import { ResidentActions, StaffActions } from './PreviewActions';
import { TimelineComponent } from './TimelineComponent';
import { usePreview } from './usePreview';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    /** Without the package itself, as from a notice, its id is enough. */
    PreviewPackage: {
      packageData?: PackageRecord;
      packageId?: number | string;
      clientId?: number;
    };
  }
}

/** One package in full, for its resident and for the staff. */
export function PreviewPackage({ route }: ScreenProps<'PreviewPackage'>) {
  const isStaff = isTeam(useAppSelector(selectUserRole));
  const timezone = useZone();
  const { packageRoomAvailable } = useAppSelector(selectBuildingFeedFlags);
  const { shown, settings, delivers, ...preview } = usePreview(route.params);
  const [picture, setPicture] = useState('');

  if (preview.isLoading) return <Loading />;
  if (!shown) return <LoadFailure error={preview.error} onRetry={preview.reload} />;
  const canBeBrought = delivers && !isInPackageRoom(shown);
  return (
    <View style={styles.page}>
      <ScrollView ignoreContentSize contentContainerStyle={styles.content}>
        <PackagePhoto image={shown.image} onPress={setPicture} />
        {(settings?.d2dMode || packageRoomAvailable) && (
          <TimelineComponent previewPackage={shown} timezone={timezone} />
        )}
        <PackageFacts
          packageData={shown}
          settings={settings}
          timezone={timezone}
          hasHeading={!isStaff}
          onPicturePress={setPicture}
        />
        {preview.settingsError !== '' && (
          <LoadFailure
            error={preview.settingsError}
            onRetry={preview.reloadSettings}
            isRetrying={preview.isRetrying}
          />
        )}
      </ScrollView>
      {isReceived(shown) ? null : isStaff ? (
        <StaffActions shown={shown} />
      ) : (
        canBeBrought && <ResidentActions shown={shown} />
      )}
      <ImagesGallery
        images={[{ id: picture, image: getNotificationImageLink(picture) }]}
        isModalOpen={picture !== ''}
        onCloseModal={() => setPicture('')}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: 8, paddingBottom: 16, backgroundColor: COLOR_GREY_300 },
});
