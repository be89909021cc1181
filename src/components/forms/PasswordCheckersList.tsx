import { StyleSheet, View } from 'react-native';
import { PASSWORD_SYMBOLS_AT_LEAST } from '@/core/utils/constants';
import { getPasswordInfo } from '@/core/utils/validators';
import { Text } from '../Text';
import { COLOR_BLACK_600 } from '../theme/tokens';
import { PasswordChecker } from './PasswordChecker';

/** Ticks off the rules while a new password is typed. It only informs; the form decides. */
export function PasswordCheckersList({ values }: { values: { password: string } }) {
  const { symbolsAtLeast, upperCase, lowerCase, oneNumber } = getPasswordInfo(values.password);
  const rules = [
    { name: `at least ${PASSWORD_SYMBOLS_AT_LEAST} letters`, value: symbolsAtLeast },
    { name: '1 upper case', value: upperCase },
    { name: '1 lower case', value: lowerCase },
    { name: '1 number', value: oneNumber },
  ];

  return (
    <View>
      <Text size="caption" style={styles.title}>
        Password must contain:
      </Text>
      <View style={styles.rules}>
        {rules.map((rule) => (
          <View key={rule.name} style={styles.rule}>
            <PasswordChecker item={rule} />
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { color: COLOR_BLACK_600, marginBottom: 4 },
  rules: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 4 },
  rule: { width: '50%' },
});
