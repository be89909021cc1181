import { StyleSheet } from 'react-native';
import { Note } from '@/components/Note';
import { ScrollView } from '@/components/ScrollView';
import { SPACE } from '@/components/theme/tokens';
import { AirConditioner } from './AirConditioner';
import { useUnits } from './changeUnit';
import { SmartHomeAuth } from './SmartHomeAuth';

/** The air conditioning at home, once its account is signed in. */
export function SmartHome() {
  const { isSignedIn, units } = useUnits();

  if (!isSignedIn) return <SmartHomeAuth />;
  if (units.length === 0) return <Note text="There are no thermostats in this account" />;
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      {units.map(({ id, name }, index) => (
        <AirConditioner key={id} name={name} index={index} />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { padding: SPACE.large, gap: SPACE.large },
});
