import { StyleSheet, useWindowDimensions } from 'react-native';
import { PhotoRow, type FormPhoto } from '@/components/forms/PhotoRow';
import { Text } from '@/components/Text';
import { SPACE } from '@/components/theme/tokens';
import { getServiceImageLink } from '@/core/links/fileLinks';
import type { ServiceAnswer, ServiceQuestion } from '../../records';

type Props = {
  question: ServiceQuestion;
  answer: ServiceAnswer;
  value?: FormPhoto[];
  /** Gets the whole list after every change, in the order shown. */
  onInputChange: (question: ServiceQuestion, answer: ServiceAnswer, pictures: FormPhoto[]) => void;
};

/** Pictures as an answer. */
export function AnswerImagePicker({ question, answer, value, onInputChange }: Props) {
  const side = useWindowDimensions().width / 3 - 30;
  const size = { width: side, height: side };
  return (
    <PhotoRow
      value={value}
      onInputChange={(pictures) => onInputChange(question, answer, pictures)}
      maxImagesNumber={question.imageLimit ?? undefined}
      of={question.id}
      linkOf={getServiceImageLink}
      containerStyle={styles.row}
      imageStyle={size}
      placeholderImageStyle={size}
      placeholder={
        <Text size="caption" maxFontSizeMultiplier={1.5}>
          + Photos
        </Text>
      }
    />
  );
}

// Each photo has room above it for its cross. With that, the row is as far from its question as others.
const styles = StyleSheet.create({ row: { marginTop: -SPACE.huge } });
