import { StyleSheet, View } from 'react-native';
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
      style={styles.field}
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
  field: { height: 120 },
});
