import { StyleSheet, View } from 'react-native';
import { Avatar } from '@/components/Avatar';
import { Header, type HeaderProps } from '@/components/Header';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE, RADIUS } from '@/components/theme/tokens';
import { selectBuildingIdFromSession } from '@/core/building/state';
import { getAvatarLink } from '@/core/links/fileLinks';
import { useRequest } from '@/core/requests/useRequest';
import type { UserRole } from '@/core/session/records';
import { useAppSelector } from '@/core/store';
import { getTrimmedString, nameOf } from '@/core/utils/text';
import { getConversationData } from '../data/chatMirror';
import { usePeople } from '../data/enrichConversation';
import { selectConversationUser } from '../state';

type Props = Omit<HeaderProps, 'iconName'> & { iconName?: string; userRole: UserRole | null };
type RoomParams = { conversationUniqueName?: string };

/** "close" and "back" lead back, too. */
const ICONS: Partial<Record<string, HeaderProps['iconName']>> = { menu: 'menu', home: 'close' };

/**
 * Whoever works in the building sees the resident. Residents see who of the maintenance team takes
 * care of it, once that is known, and of the other teams nobody.
 */
function useOtherParty(name: string | undefined, userRole: UserRole | null) {
  const open = useAppSelector(selectConversationUser);
  const people = usePeople();
  const buildingId = useAppSelector(selectBuildingIdFromSession);
  const isResident = userRole === 'Client';
  const hasAssignee = isResident && (open?.name === 'MT' || open?.name === 'MTRQ');
  const { data } = useRequest(
    () => getConversationData(buildingId ?? 0, name ?? ''),
    hasAssignee && name ? name : null,
  );
  if (!isResident && open?.clientData) {
    const { avatar, apartment } = open.clientData;
    return { name: nameOf(open.clientData), avatar: getAvatarLink(avatar), apartment };
  }
  const assignee = people.getNameById(data?.assignee);
  return assignee ? { name: assignee, avatar: people.getAvatarById(data?.assignee) } : null;
}

/** The left part of a chat's header: the way back and the other party, or else the title. */
export function ChatHeader({ iconName = 'close', userRole, route, title, ...rest }: Props) {
  const { conversationUniqueName }: RoomParams = route?.params ?? {};
  const person = useOtherParty(conversationUniqueName, userRole);
  const isMenu = iconName === 'menu';
  const header = { ...rest, iconName: ICONS[iconName] ?? 'arrow-back', iconDot: isMenu };

  return (
    <View style={styles.row}>
      {/* It stays in its place when somebody takes over: a new one would take the screen reader away. */}
      <Header {...header} title={person ? undefined : title} />
      {person && (
        <>
          <Avatar uri={person.avatar || getAvatarLink('avatar.png')} style={styles.picture} />
          <View style={styles.texts}>
            <Text accessibilityRole="header" numberOfLines={1} style={styles.text}>
              {getTrimmedString(person.name)}
            </Text>
            {person.apartment && (
              <Text numberOfLines={1} style={[styles.text, styles.apartment]}>
                #{person.apartment}
              </Text>
            )}
          </View>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  picture: { width: 40, height: 40, marginLeft: 6, borderRadius: RADIUS.round, borderWidth: 0 },
  texts: { flexShrink: 1, marginLeft: 8 },
  text: { color: COLOR_BASE_WHITE },
  apartment: { opacity: 0.6 },
});
