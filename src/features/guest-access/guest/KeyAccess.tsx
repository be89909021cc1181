import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SwitchRow } from '@/components/forms/SwitchRow';
import { Info } from '@/components/icons/controls/Info';
import { ROW_LINE } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { CustomToolTip } from '@/features/loyalty-rewards';

type Props = { isOn: boolean; isDisabled: boolean; onChange: (isOn: boolean) => void };

/** Whether a guest opens the doors with the visitors' edition of the app. */
export function KeyAccess({ isOn, isDisabled, onChange }: Props) {
  const [isExplained, setIsExplained] = useState(false);
  return (
    <View style={styles.row}>
      <CustomToolTip
        actionDescription="By enabling this toggle the guest will get access to the property via Visitor Access App."
        customToolTipVisible={isExplained}
        onClose={() => setIsExplained(false)}
      >
        <Touchable
          accessibilityLabel="What is key access?"
          hitSlop={10}
          onPress={() => setIsExplained(true)}
        >
          <Info />
        </Touchable>
      </CustomToolTip>
      <View style={styles.setting}>
        <SwitchRow label="Key access" isOn={isOn} isDisabled={isDisabled} onChange={onChange} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { ...ROW_LINE, flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 12 },
  // Its own line lies on that of the row.
  setting: { flex: 1, marginBottom: -1 },
});
