import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { AvatarField } from '@/components/forms/AvatarField';
import { Edit } from '@/components/icons/controls/Edit';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, COLOR_PRIMARY, RADIUS } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { getGuestAvatarLink } from '@/core/links/fileLinks';
import type { Picture } from '@/platform/photos';
import type { GuestValues } from '../data/guestValues';

type Props = {
  values: GuestValues;
  isDisabled: boolean;
  onPicture: (picture: Picture) => void;
  onEdit: () => void;
};

/** Who the guest is. */
export function GuestInfoCard({ values, isDisabled, onPicture, onEdit }: Props) {
  const { avatar } = values;
  const need = values.keyAccess ? '(required)' : '(optional)';
  return (
    <Card style={styles.card}>
      <AvatarField
        avatarSize={56}
        placeholder="Change avatar"
        value={typeof avatar === 'string' ? getGuestAvatarLink(avatar) : avatar.uri}
        disabled={isDisabled}
        onChange={onPicture}
      />
      <Touchable disabled={isDisabled} onPress={onEdit} style={styles.facts}>
        <View style={styles.heading}>
          <Text size="heading" style={styles.title}>
            Guest Information
          </Text>
          <Edit style={styles.pencil} />
        </View>
        <Fact label="Name" value={values.name} />
        <Fact label={`Email ${need}`} value={values.email} />
        <Fact label={`Phone ${need}`} value={values.phone} />
        <Fact label="Company (optional)" value={values.company} />
      </Touchable>
    </Card>
  );
}

const Fact = ({ label, value }: { label: string; value: string }) => (
  <View>
    <Text size="body" style={styles.label}>
      {label}
    </Text>
    {value !== '' && <Text size="large">{value}</Text>}
  </View>
);

const styles = StyleSheet.create({
  card: { gap: 12, paddingVertical: 16, paddingHorizontal: 16 },
  facts: { gap: 12 },
  heading: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  title: { flex: 1, fontWeight: '600' },
  pencil: {
    width: 28,
    height: 28,
    borderRadius: RADIUS.round,
    marginRight: 0,
    backgroundColor: COLOR_PRIMARY,
  },
  label: { color: COLOR_BLACK_500 },
});
