import { ClockIcon } from 'phosphor-react-native/src/icons/Clock';
import { InfoIcon } from 'phosphor-react-native/src/icons/Info';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import {
  BORDER_COLOR,
  COLOR_BASE_WHITE,
  COLOR_BLACK_500,
  COLOR_GREEN_500,
  RADIUS,
  SPACE,
} from '@/components/theme/tokens';
import { dollars, splitPrice } from '../../data/amenityPrices';
import { getStartAndEnd, type ReservationData } from '../../data/reservationRequest';

type Props = { data: ReservationData; price: ReturnType<typeof splitPrice>; discount: number };

/** When, with which answers and for how much. */
export function ReservationFacts({ data, price, discount }: Props) {
  const { extraFee, extraFeeName, questions } = data.amenity;
  const { start, end } = getStartAndEnd(data);
  const isReduced = discount > 0;
  return (
    <View>
      <Fact icon={<ClockIcon size={20} color={COLOR_BLACK_500} />}>
        <Text>{`Start: ${start}`}</Text>
      </Fact>
      <Fact icon={<ClockIcon size={20} color={COLOR_BLACK_500} />}>
        <Text>{`End: ${end}`}</Text>
      </Fact>
      {questions.length > 0 && (
        <Fact icon={<InfoIcon size={20} color={COLOR_BLACK_500} />}>
          {questions.map(({ question, answer }, index) => (
            <View key={index}>
              <Text>{question}</Text>
              <Text size="caption" style={styles.answer}>
                {answer}
              </Text>
            </View>
          ))}
        </Fact>
      )}
      <Amount title="Reservation fee">
        <Text style={isReduced && styles.reduced}>
          {price.fee > 0 ? dollars(price.fee) : 'Free'}
        </Text>
        {isReduced && <Text style={styles.discount}>{`-${dollars(discount)}`}</Text>}
      </Amount>
      {extraFee ? (
        <Amount title={extraFeeName || 'Extra fee'}>
          <Text>{dollars(extraFee)}</Text>
        </Amount>
      ) : null}
      <Amount title="Total" isBold>
        <Text style={styles.bold}>{dollars(price.total)}</Text>
      </Amount>
    </View>
  );
}

const Fact = ({ icon, children }: { icon: ReactNode; children: ReactNode }) => (
  <View style={styles.line}>
    {icon}
    <View style={styles.texts}>{children}</View>
  </View>
);

type AmountProps = { title: string; isBold?: boolean; children: ReactNode };

const Amount = ({ title, isBold = false, children }: AmountProps) => (
  <View style={styles.line}>
    <Text style={[styles.texts, isBold && styles.bold]}>{title}</Text>
    {children}
  </View>
);

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.small,
    paddingVertical: SPACE.medium,
    borderTopWidth: 1,
    borderTopColor: BORDER_COLOR,
  },
  texts: { flex: 1, gap: SPACE.small },
  answer: { color: COLOR_BLACK_500 },
  reduced: { color: COLOR_GREEN_500 },
  discount: {
    paddingVertical: 2,
    paddingHorizontal: SPACE.small,
    borderRadius: RADIUS.medium,
    overflow: 'hidden',
    color: COLOR_BASE_WHITE,
    backgroundColor: COLOR_GREEN_500,
  },
  bold: { fontWeight: 'bold' },
});
