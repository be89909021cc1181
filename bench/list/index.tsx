import { registerRootComponent } from 'expo';
import { StyleSheet, View } from 'react-native';
import { Provider } from 'react-redux';
import { Avatar } from '@/components/Avatar';
import { Badge } from '@/components/Badge';
import { ListItem } from '@/components/lists/ListItem';
import { LongList } from '@/components/lists/LongList';
import { getAvatarLink } from '@/core/links/fileLinks';
import { configureStore } from '@/core/store/configureStore';

const PEOPLE = ['Alma', 'Hana', 'Luis', 'Maya', 'Noah', 'Omar', 'Sam'];
const COLORS = ['green', 'red', 'orange', 'blue', 'purple'];
const rows = Array.from({ length: 1000 }, (_, position) => position);
const { store } = configureStore();

/** A thousand rows of the app's own components. */
registerRootComponent(() => (
  <Provider store={store}>
    <LongList
      data={rows}
      keyExtractor={String}
      renderItem={({ item }) => <Row position={item} />}
    />
  </Provider>
));

function Row({ position }: { position: number }) {
  const name = PEOPLE[position % PEOPLE.length];
  return (
    <View style={styles.row}>
      <ListItem
        label={`Apartment ${position}`}
        text={name}
        leftIcon={<Avatar uri={getAvatarLink(`${name.toLowerCase()}.png`)} style={styles.photo} />}
        onPress={() => {}}
        containerStyle={styles.item}
      />
      <Badge isLight color={COLORS[position % COLORS.length]} style={styles.badge}>
        At home
      </Badge>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingRight: 16 },
  item: { flex: 1 },
  photo: { width: 40, height: 40, borderRadius: 20 },
  badge: { alignSelf: 'center' },
});
