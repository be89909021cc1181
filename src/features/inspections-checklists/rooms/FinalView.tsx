import { Image, StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { FormPage } from '@/components/forms/FormPage';
import { Text } from '@/components/Text';
import { COLOR_BLACK_700, SPACE } from '@/components/theme/tokens';
import picture from '@/Resources/Img/inspectionComplete.png';

type Props = { title: string; description?: string; onClose: () => void };

/** The good end of a checklist or an inspection. */
export const FinalView = ({ title, description, onClose }: Props) => (
  <FormPage
    contentStyle={styles.content}
    footer={
      <Button size="large" onPress={onClose}>
        Close
      </Button>
    }
  >
    <Text size="title" accessibilityRole="header" style={styles.title}>
      {title}
    </Text>
    <Image source={picture} resizeMode="contain" style={styles.picture} />
    {description ? (
      <Text size="large" style={styles.description}>
        {description}
      </Text>
    ) : null}
  </FormPage>
);

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: SPACE.huge },
  title: { fontWeight: '600', textAlign: 'center' },
  picture: { width: '90%', height: 180 },
  description: { color: COLOR_BLACK_700, textAlign: 'center' },
});
