import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { FormPage } from '@/components/forms/FormPage';
import { Text } from '@/components/Text';
import { COLOR_GREY_600, COLOR_PRIMARY } from '@/components/theme/tokens';
import { useForm } from '@/core/forms/useForm';
import { leave, NavigationService, type ScreenProps } from '@/core/navigation';
import { whenLost, whenRefused } from '@/core/requests/failures';
import { NOTIFICATIONS } from '@/core/utils/notifications';
import { congratulationFor } from '../data/completeRewardActivity';
import { congratulate } from '../data/congratulations';
import type { LoyaltyActivityRecord } from '../records';
import { ActivityDescription } from './ActivityDescription';
import { getScreenNameByActivityAlias } from './activityScreens';
import { ImageActivityForm } from './ImageActivityForm';
import { LinkActivityForm } from './LinkActivityForm';
import { proofDraft, proofOf, submitProof, type Proof } from './submitProof';
import { TextActivityForm } from './TextActivityForm';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    APP_LOYALTY_ACTIVITY: { activity: LoyaltyActivityRecord };
  }
}

/** One activity: the way to where it is done, or the proof that it was. */
export function LoyaltyActivity({ navigation, route }: ScreenProps<'APP_LOYALTY_ACTIVITY'>) {
  const { activity } = route.params;
  const { id, name, type, alias, description, requiresApproval } = activity;
  const proof = proofOf(activity);
  const evidenceIn = ({ images, text }: Proof) => (proof?.method === 'image' ? images : text);

  const form = useForm<Proof>({
    initialValues: { images: [], text: '' },
    onSubmit: (values) =>
      submitProof(activity, evidenceIn(values))
        .catch(
          whenLost(
            `We don't know whether your proof for “${name}” has arrived. Please look at your activities before you send it again.`,
          ),
        )
        .catch((failure) => {
          const notSent = `Your proof for “${name}” was not sent`;
          return whenRefused(navigation.isFocused() ? NOTIFICATIONS.WARNING : notSent)(failure);
        }),
    isUnsaved: ({ isChanged }) => isChanged,
    draft: proofDraft(id),
  });

  const goBack = () => leave(navigation);
  const send = async () => {
    if (!(await form.handleSubmit())) return;
    congratulate(
      requiresApproval
        ? { text: 'Your activity was sent for review!', next: goBack }
        : { activityId: id, text: congratulationFor(activity), next: goBack },
    );
  };
  const explore = () => {
    const screen = getScreenNameByActivityAlias(alias);
    if (screen) NavigationService.returnTo(screen);
    else goBack();
  };
  const label = alias === 'survey:complete' ? 'Back' : 'Explore';

  return (
    <FormPage
      contentStyle={styles.content}
      footer={
        <Button
          size="large"
          disabled={proof && evidenceIn(form.values).length === 0}
          loading={form.isSubmitting}
          onPress={type === 'custom' ? send : explore}
        >
          {type === 'custom' ? 'Send' : label}
        </Button>
      }
    >
      <Text accessibilityRole="header" size="title" style={styles.title}>
        {name}
      </Text>
      <Text size="large">
        You will get <Text style={styles.points}>{activity.points} points</Text> for completing the
        activity
      </Text>
      <View style={styles.rule} />
      {description ? (
        <>
          <Heading>Description</Heading>
          <ActivityDescription html={description} />
          <View style={styles.rule} />
        </>
      ) : null}
      {proof && <Heading>{proof.title}</Heading>}
      {proof?.method === 'image' && <ImageActivityForm form={form} />}
      {proof?.method === 'text' && <TextActivityForm form={form} />}
      {proof?.method === 'link' && <LinkActivityForm form={form} />}
    </FormPage>
  );
}

const Heading = ({ children }: { children: string }) => (
  <Text accessibilityRole="header" size="large" style={styles.title}>
    {children}
  </Text>
);

const styles = StyleSheet.create({
  content: { gap: 12 },
  title: { fontWeight: '600' },
  points: { color: COLOR_PRIMARY, fontWeight: 'bold' },
  rule: { height: 1, backgroundColor: COLOR_GREY_600 },
});
