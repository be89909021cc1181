import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { FormPage } from '@/components/forms/FormPage';
import { Text } from '@/components/Text';
import { COLOR_GREY_600, COLOR_PRIMARY } from '@/components/theme/tokens';
import { showMessage } from '@/core/flashMessage';
import { useForm } from '@/core/forms/useForm';
import { NavigationService, type ScreenProps } from '@/core/navigation';
import { useLatest } from '@/core/requests/useRequest';
import { NOTIFICATIONS } from '@/core/utils/notifications';
import type { Picture } from '@/platform/photos';
import { markCompleted } from '../data/completedActivities';
import { congratulationFor } from '../data/completeRewardActivity';
import { DialogNotification } from '../DialogNotification';
import type { LoyaltyActivityRecord } from '../records';
import { ActivityDescription } from './ActivityDescription';
import { getScreenNameByActivityAlias } from './activityScreens';
import { ImageActivityForm } from './ImageActivityForm';
import { LinkActivityForm } from './LinkActivityForm';
import { submitProof } from './submitProof';
import { TextActivityForm } from './TextActivityForm';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    APP_LOYALTY_ACTIVITY: { activity: LoyaltyActivityRecord };
  }
}

/** One activity: the way to where it is done, or the proof that it was. */
export function LoyaltyActivity({ navigation, route }: ScreenProps<'APP_LOYALTY_ACTIVITY'>) {
  const { activity } = route.params;
  const { type, alias, verificationMethod: method, requiresApproval } = activity;
  const [images, setImages] = useState<Picture[]>([]);
  const [news, setNews] = useState('');
  const run = useLatest();

  const sendProof = (proof: string) =>
    run(
      () => submitProof(activity, images, proof),
      () => {
        setNews(
          requiresApproval ? 'Your activity was sent for review!' : congratulationFor(activity),
        );
        // Whoever has left is congratulated by the dashboard.
        if (!requiresApproval) void markCompleted(activity.id);
      },
      () => showMessage({ type: 'warning', message: NOTIFICATIONS.WARNING }),
    );

  const explore = () => {
    const screen = getScreenNameByActivityAlias(alias);
    if (screen) NavigationService.navigate(screen);
    else navigation.goBack();
  };

  const form = useForm({
    initialValues: { proof: '' },
    onSubmit: async ({ proof }) => {
      if (type === 'custom') await sendProof(proof);
      if (type === 'app') explore();
    },
  });
  const isProofMissing = method === 'image' ? images.length === 0 : method && !form.values.proof;
  const label = alias === 'survey:complete' ? 'Back' : 'Explore';

  return (
    <FormPage
      contentStyle={styles.content}
      footer={
        <Button
          size="large"
          disabled={Boolean(isProofMissing)}
          loading={form.isSubmitting}
          onPress={form.handleSubmit}
        >
          {type === 'custom' ? 'Send' : label}
        </Button>
      }
    >
      <Text accessibilityRole="header" size="title" style={styles.title}>
        {activity.name}
      </Text>
      <Text size="large">
        You will get <Text style={styles.points}>{activity.points} points</Text> for completing the
        activity
      </Text>
      <View style={styles.rule} />
      <Text accessibilityRole="header" size="large" style={styles.title}>
        Description
      </Text>
      <ActivityDescription html={activity.description} />
      <View style={styles.rule} />
      {method === 'image' && <ImageActivityForm images={images} setImages={setImages} />}
      {method === 'text' && <TextActivityForm form={form} />}
      {method === 'link' && <LinkActivityForm form={form} />}
      <DialogNotification
        text={news}
        onClose={() => {
          setNews('');
          navigation.goBack();
        }}
      />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  content: { gap: 12 },
  title: { fontWeight: '600' },
  points: { color: COLOR_PRIMARY, fontWeight: 'bold' },
  rule: { height: 1, backgroundColor: COLOR_GREY_600 },
});
