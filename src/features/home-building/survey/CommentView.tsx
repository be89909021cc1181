import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Button } from '@/components/Button';
import { Input } from '@/components/forms/Input';
import { Text } from '@/components/Text';

type Props = {
  value: string;
  onChange: (text: string) => void;
  onSubmit: () => void;
  onSkip: () => void;
  isLoading: boolean;
};

/** Lower than this. */
export const SMALL_PHONE = 600;

/** Asks whoever wasn't satisfied. */
export const CommentView = ({ value, onChange, onSubmit, onSkip, isLoading }: Props) => (
  <View style={styles.view}>
    <Text accessibilityRole="header" size="heading" style={styles.title}>
      How can we improve?
    </Text>
    <Input
      inputType="textarea"
      placeholder="Enter your comment"
      accessibilityLabel="How can we improve?"
      numberOfLines={5}
      maxLength={500}
      value={value}
      onChangeText={onChange}
      // The keyboard leaves a small phone no room for more, or the buttons would be out of sight.
      style={{ height: useWindowDimensions().height < SMALL_PHONE ? 60 : 120 }}
    />
    <View>
      <Button size="large" loading={isLoading} onPress={onSubmit}>
        Submit
      </Button>
      <Button transparent size="large" loading={isLoading} onPress={onSkip}>
        Skip
      </Button>
    </View>
  </View>
);

const styles = StyleSheet.create({
  view: { gap: 16 },
  title: { textAlign: 'center', fontWeight: '600' },
});
