import { EnvelopeSimpleIcon } from 'phosphor-react-native/src/icons/EnvelopeSimple';
import { PhoneIcon } from 'phosphor-react-native/src/icons/Phone';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '@/components/Avatar';
import { ContactButton } from '@/components/ContactButton';
import { Email } from '@/components/icons/contacts/Email';
import { Phone } from '@/components/icons/contacts/Phone';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_500,
  COLOR_BLACK_800,
  RADIUS,
} from '@/components/theme/tokens';
import { getAvatarLink } from '@/core/links/fileLinks';
import { openContact } from '@/core/links/openContact';
import type { ScreenProps } from '@/core/navigation';
import { useRequest } from '@/core/requests/useRequest';
import { selectUserRole } from '@/core/session/state';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { getTrimmedString, nameOf } from '@/core/utils/text';
import { loadContacts } from '../data/contacts';
import { selectPeople } from '../data/enrichConversation';
import { ChatResidentRequests } from './ChatResidentRequests';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    /** The account's id. */
    APP_CHAT_RESIDENT_PROFILE: { chatId: string };
  }
}

/** Somebody who takes part in a chat. The staff also finds a resident's maintenance requests. */
export function ChatResidentProfile({ route }: ScreenProps<'APP_CHAT_RESIDENT_PROFILE'>) {
  const { chatId } = route.params;
  const dispatch = useAppDispatch();
  const isResident = useAppSelector(selectUserRole) === 'Client';
  const person = useAppSelector((state) => selectPeople(state).getResidentContact(chatId));
  const { error, isLoading, reload } = useRequest(
    () => dispatch(loadContacts([chatId])),
    person ? null : chatId,
  );

  if (!person) {
    if (isLoading) return <Loading />;
    return <LoadFailure error={error || 'This profile is not available.'} onRetry={reload} />;
  }
  const { avatar, street, apartment, email, phone } = person;
  const address = [street, apartment && `#${apartment}`].filter(Boolean).join(' ');
  return (
    <View style={styles.page}>
      <View style={styles.row}>
        <Avatar uri={getAvatarLink(avatar ?? 'avatar.png')} style={styles.picture} />
        <View style={styles.texts}>
          <Text size="large" accessibilityRole="header" style={styles.name}>
            {getTrimmedString(nameOf(person))}
          </Text>
          {address !== '' && <Text style={styles.grey}>{address}</Text>}
        </View>
        {email && (
          <ContactButton Icon={Email} label="Email" onPress={() => openContact('mailto', email)} />
        )}
        {phone && (
          <ContactButton
            Icon={Phone}
            label="Call"
            onPress={() => openContact('tel', String(phone))}
          />
        )}
      </View>
      <Text size="heading" accessibilityRole="header" style={styles.heading}>
        Info
      </Text>
      <View style={styles.fact}>
        <PhoneIcon size={20} color={COLOR_BLACK_800} />
        <Text selectable>{phone || '-'}</Text>
      </View>
      <View style={styles.fact}>
        <EnvelopeSimpleIcon size={20} color={COLOR_BLACK_800} />
        <Text selectable style={styles.texts}>
          {email || '-'}
        </Text>
      </View>
      {!isResident && <ChatResidentRequests resident={person} />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: 16, paddingHorizontal: 16, backgroundColor: COLOR_BASE_WHITE },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  picture: { width: 40, height: 40, borderRadius: RADIUS.round, borderWidth: 0 },
  texts: { flex: 1 },
  name: { fontWeight: '500' },
  grey: { color: COLOR_BLACK_500 },
  heading: { marginTop: 16, fontWeight: '600' },
  fact: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 36 },
});
