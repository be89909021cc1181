import { StyleSheet, View } from 'react-native';
import { shallowEqual } from 'react-redux';
import { FormField } from '@/components/forms/FormField';
import { FormPage } from '@/components/forms/FormPage';
import { PhotoRow } from '@/components/forms/PhotoRow';
import { SendButton } from '@/components/forms/SendButton';
import { Text } from '@/components/Text';
import { useForm } from '@/core/forms/useForm';
import { getGroupsImageLink } from '@/core/links/fileLinks';
import type { ScreenProps } from '@/core/navigation';
import { selectProfileData } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { nameOf } from '@/core/utils/text';
import { RewardPoints, useReward } from '@/features/loyalty-rewards';
import { Portrait } from '../Portrait';
import type { GroupPost } from '../records';
import { GroupPicker } from './GroupPicker';
import { useSendPost, type PostValues } from './useSendPost';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    GroupNewPost: {
      /** The group to post into; null for an announcement that belongs to none. */
      groupId?: number | null;
      /** The post to change. */
      post?: GroupPost;
      /** Residents post into this one group; everybody else picks some. */
      role?: string;
      headerText?: string;
    };
  }
}

/** A new post for a group or for several, or a change of one. */
export function GroupNewPost({ navigation, route }: ScreenProps<'GroupNewPost'>) {
  const { groupId, post, role } = route.params ?? {};
  const isResident = role === 'Client';
  const profile = useAppSelector(selectProfileData, shallowEqual);
  const reward = useReward('groups:create-post:first');
  const { draft, send, leadOn } = useSendPost({ navigation, route });

  const form = useForm<PostValues>({
    initialValues: {
      title: post?.title ?? '',
      message: post?.message ?? '',
      images: post?.images ?? [],
      groupIds: groupId ? [groupId] : [],
    },
    isUnsaved: ({ isChanged, values: { title, message, images } }) =>
      isChanged && (title !== '' || message !== '' || images.length > 0),
    onSubmit: async (values) => {
      await send(values);
      if (post) leadOn();
      else reward.complete(leadOn);
    },
    draft,
    canSend: ({ values: { title, message, images, groupIds } }) =>
      title !== '' &&
      (message !== '' || images.length > 0) &&
      (Boolean(post) || groupIds.length > 0),
  });
  const { values, isSubmitting } = form;

  return (
    <FormPage
      returnsToTop
      footer={
        <SendButton form={form} loading={isSubmitting}>
          {post ? 'Save' : 'Post'}
        </SendButton>
      }
    >
      {reward.isAvailableRewardPoints && (
        <View style={styles.reward}>
          <RewardPoints {...reward.isAvailableRewardPoints.activity} />
        </View>
      )}
      {isResident ? (
        <View style={styles.person}>
          <Portrait of={profile} size={40} />
          <Text size="large">{nameOf(profile)}</Text>
        </View>
      ) : (
        <GroupPicker
          selectedGroupIds={values.groupIds}
          onChange={post ? undefined : (groupIds) => form.setFieldValue('groupIds', groupIds)}
        />
      )}
      <FormField form={form} name="title" next="message" placeholder="Title" />
      <FormField
        form={form}
        name="message"
        inputType="textarea"
        numberOfLines={5}
        placeholder="What do you want to say"
        style={styles.message}
      />
      <Text>Image</Text>
      <PhotoRow
        value={values.images}
        onInputChange={(images) => form.setFieldValue('images', images)}
        maxImagesNumber={5}
        isBusy={isSubmitting}
        dimension={{ width: 800, height: 800 }}
        placeholder={
          <Text size="caption" maxFontSizeMultiplier={1.5}>
            + Photos
          </Text>
        }
        linkOf={getGroupsImageLink}
      />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  reward: { alignItems: 'flex-end', marginBottom: 8 },
  person: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 12 },
  message: { height: 120 },
});
