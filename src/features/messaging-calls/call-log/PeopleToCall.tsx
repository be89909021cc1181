import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '@/components/Avatar';
import { Button } from '@/components/Button';
import { EmptyNote } from '@/components/EmptyNote';
import { LongList } from '@/components/lists/LongList';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_500,
  COLOR_GREY_500,
  RADIUS,
  SPACE,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { useHasLargeText } from '@/components/useHasLargeText';
import { getAvatarLink } from '@/core/links/fileLinks';
import { useFailureMessage } from '@/core/requests/useFailureMessage';
import type { PagedItems } from '@/core/requests/usePagedList';
import { OutgoingCallOptionsModal } from '../calls/OutgoingCallOptionsModal';
import type { CallClientData } from '../records';

export const PAGE_SIZE = 15;

type PersonToCall = {
  key: string;
  name: string;
  /** Phone, apartment and so on. */
  details?: string;
  avatar?: string | null;
  /** Whom a press on the row calls. */
  clientData?: CallClientData;
  /** Before the picture. */
  icon?: ReactNode;
  /** At the end of the row. */
  end?: ReactNode;
};

type Props<Item> = {
  list: PagedItems<Item>;
  toPerson: (item: Item) => PersonToCall;
  emptyText: string;
};

/** A list of people, page by page. A press on one of them asks how to call. */
export function PeopleToCall<Item>({ list, toPerson, emptyText }: Props<Item>) {
  const { items, error, loading, isAtEnd, loadMore, retry } = list;
  const [callee, setCallee] = useState<CallClientData>();
  useFailureMessage(error, items.length > 0);

  return (
    <View style={styles.page}>
      <LongList
        data={items.map(toPerson)}
        keyExtractor={({ key }) => key}
        renderItem={({ item }) => <PersonRow person={item} onCall={setCallee} />}
        ItemSeparatorComponent={Line}
        ListEmptyComponent={
          loading ? (
            <Loading />
          ) : error ? (
            <LoadFailure error={error} onRetry={retry} />
          ) : (
            <EmptyNote title={emptyText} />
          )
        }
        ListFooterComponent={
          items.length === 0 || (isAtEnd && !loading) ? undefined : loading ? (
            <Loading isSmall />
          ) : (
            <View style={styles.more}>
              <Button light size="medium" onPress={error ? retry : loadMore}>
                Load more
              </Button>
            </View>
          )
        }
        contentContainerStyle={styles.list}
        style={styles.page}
      />
      <OutgoingCallOptionsModal
        isVisible={callee !== undefined}
        onClose={() => setCallee(undefined)}
        clientData={callee}
      />
    </View>
  );
}

const Line = () => <View style={styles.line} />;

type RowProps = { person: PersonToCall; onCall: (clientData: CallClientData) => void };

function PersonRow({ person, onCall }: RowProps) {
  const { name, details, avatar, clientData, icon, end } = person;
  return (
    <Touchable
      accessibilityRole={clientData && 'button'}
      disabled={!clientData}
      onPress={() => clientData && onCall(clientData)}
      style={styles.row}
    >
      {icon}
      <Avatar uri={getAvatarLink(avatar || 'avatar.png')} style={styles.avatar} />
      <View style={[styles.texts, useHasLargeText() && styles.wide]}>
        <Text size="large" style={styles.name}>
          {name}
        </Text>
        {details && <Text style={styles.details}>{details}</Text>}
      </View>
      {end}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR_BASE_WHITE },
  list: { flexGrow: 1 },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    alignItems: 'center',
    gap: SPACE.small,
    minHeight: 68,
    paddingVertical: SPACE.small,
    paddingHorizontal: SPACE.medium,
  },
  avatar: { width: 40, height: 40, borderRadius: RADIUS.round },
  texts: { flex: 1, minWidth: 128 },
  // What stands at the end goes below.
  wide: { minWidth: 180 },
  name: { fontWeight: '500' },
  details: { color: COLOR_BLACK_500 },
  line: { height: 1, backgroundColor: COLOR_GREY_500 },
  more: { margin: 16 },
});
