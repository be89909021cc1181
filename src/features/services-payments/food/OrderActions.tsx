import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { COLOR_BLACK_600 } from '@/components/theme/tokens';

type Props = {
  primaryText: string;
  secondaryText?: string;
  onConfirm: () => void;
  onCancel?: () => void;
};

export const OrderActions = ({ primaryText, secondaryText, onConfirm, onCancel }: Props) => (
  <View style={styles.actions}>
    <Button size="large" onPress={onConfirm}>
      {primaryText}
    </Button>
    {secondaryText && onCancel && (
      <Button transparent size="medium" placeholderStyle={styles.secondary} onPress={onCancel}>
        {secondaryText}
      </Button>
    )}
  </View>
);

const styles = StyleSheet.create({
  actions: { gap: 8 },
  secondary: { fontSize: 18, fontWeight: '500', color: COLOR_BLACK_600 },
});
