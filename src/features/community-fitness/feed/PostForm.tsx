import { StyleSheet, View } from 'react-native';
import { FormField } from '@/components/forms/FormField';
import { FormPage } from '@/components/forms/FormPage';
import { PhotoRow } from '@/components/forms/PhotoRow';
import { SendButton } from '@/components/forms/SendButton';
import { Selector } from '@/components/pickers/Selector';
import { Text } from '@/components/Text';
import { required } from '@/core/forms/rules';
import { useForm } from '@/core/forms/useForm';
import { getServiceImageLink } from '@/core/links/fileLinks';
import type { ScreenProps } from '@/core/navigation';
import { withPoint } from '@/core/utils/cents';
import { nameOf } from '@/core/utils/text';
import { Portrait } from '../Portrait';
import type { FeedPost, Person } from '../records';
import { useSendPost, type PostValues } from './useSendPost';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    PostForm: {
      /** Who writes. */
      profile: Person;
      /** Which feed a new post is for. */
      isMarketing?: boolean;
      /** The post to change. */
      post?: FeedPost;
      headerText?: string;
    };
  }
}

const KINDS = [
  { id: 1, title: 'Social' },
  { id: 2, title: 'Marketplace' },
];

const isNumber = (text: string) => text.trim() !== '' && Number.isFinite(Number(withPoint(text)));

/** A new post or listing, or a change of one. */
export function PostForm({ navigation, route }: ScreenProps<'PostForm'>) {
  const { profile, post, isMarketing = post?.isMarketing ?? false } = route.params;
  const { draft, send, leadOn, hasBoth } = useSendPost({ navigation, route });

  const form = useForm<PostValues>({
    initialValues: {
      title: post?.title ?? '',
      message: post?.message ?? '',
      price: String(post?.price || '0'),
      images: post?.images ?? [],
      isMarketing,
    },
    schema: {
      title: [required('Title is required')],
      message: [required('Message is required')],
      price: [
        (price, values) => values.isMarketing && price.trim() === '' && 'Price is required',
        (price, values) => values.isMarketing && !isNumber(price) && 'Price must be a number',
        (price, values) => values.isMarketing && Number(price) < 0 && "Price can't be below 0",
      ],
    },
    isUnsaved: ({ isChanged, values: { title, message, images } }) =>
      isChanged && (title !== '' || message !== '' || images.length > 0),
    onSubmit: async (sent) => {
      await send({ ...sent, price: withPoint(sent.price) });
      leadOn(sent.isMarketing);
    },
    draft,
  });
  const { values, isSubmitting } = form;

  return (
    <FormPage
      header={
        <View style={styles.head}>
          <Text size="heading" accessibilityRole="header" style={styles.heading}>
            {post ? 'Apply changes' : 'New post'}
          </Text>
          <SendButton form={form} transparent size="medium" loading={isSubmitting}>
            {post ? 'Save' : 'Done'}
          </SendButton>
        </View>
      }
      contentStyle={styles.content}
    >
      <View style={styles.row}>
        <Portrait of={profile} size={32} />
        <Text size="large" style={styles.name}>
          {nameOf(profile)}
        </Text>
        {hasBoth && (
          <Selector
            isField
            itemsToSelect={KINDS}
            value={KINDS[values.isMarketing ? 1 : 0]}
            handleSelectValue={({ id }) => form.setFieldValue('isMarketing', id === 2)}
          />
        )}
      </View>
      <FormField form={form} name="title" next="message" label="Title" placeholder="Enter title" />
      <FormField
        form={form}
        name="message"
        inputType="textarea"
        label="Message"
        placeholder="Enter message"
        numberOfLines={5}
        style={styles.message}
      />
      {values.isMarketing && (
        <FormField
          form={form}
          name="price"
          label="Price"
          placeholder="Enter price"
          inputMode="decimal"
          // Whoever types takes the place of the "0".
          selectTextOnFocus={values.price === '0'}
        />
      )}
      <PhotoRow
        value={values.images}
        onInputChange={(images) => form.setFieldValue('images', images)}
        maxImagesNumber={5}
        isBusy={isSubmitting}
        dimension={{ width: 800, height: 800 }}
        linkOf={getServiceImageLink}
      />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    paddingHorizontal: 15,
  },
  heading: { flex: 1 },
  content: { paddingTop: 0 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44, marginBottom: 12 },
  name: { flex: 1 },
  message: { height: 120 },
});
