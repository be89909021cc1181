import { ImageIcon } from 'phosphor-react-native/src/icons/Image';
import {
  StyleSheet,
  useWindowDimensions,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500 } from '@/components/theme/tokens';
import { PhotoRow, type FormPhoto as Picture } from '@/components/forms/PhotoRow';

type Props<Question, Answer> = {
  question: Question;
  answer: Answer;
  /** Gets the whole list after every change, in the order shown. */
  onInputChange: (question: Question, answer: Answer, pictures: Picture[]) => void;
  /** Pictures from the phone, and the names of those that the server has stored. */
  value?: Picture[];
  /** The address of a stored picture. */
  methodForImagesExtension: (name: string) => string;
  /** The size that new pictures are scaled to. */
  dimension?: { width: number; height: number };
  label?: string;
  /** The tile that adds a picture says so in words. */
  bigPhotoPlaceholder?: boolean;
  thumbnailStyle?: StyleProp<ViewStyle>;
};

/** Pictures as an answer, or those of a post. */
export function AnswerImagePicker<
  Question extends { imageLimit?: number | null },
  Answer extends { id: number | string },
>({
  question,
  answer,
  onInputChange,
  value,
  methodForImagesExtension,
  dimension,
  label,
  bigPhotoPlaceholder = false,
  thumbnailStyle,
}: Props<Question, Answer>) {
  const side = useWindowDimensions().width / 3 - 30;
  const size = { width: side, height: side };
  return (
    <View>
      {label ? <Text style={styles.label}>{label}</Text> : null}
      <PhotoRow
        key={answer.id}
        value={value}
        onInputChange={(pictures) => onInputChange(question, answer, pictures)}
        maxImagesNumber={question.imageLimit ?? undefined}
        dimension={dimension}
        linkOf={methodForImagesExtension}
        thumbnailStyle={thumbnailStyle}
        imageStyle={size}
        placeholderImageStyle={size}
        placeholder={
          bigPhotoPlaceholder ? (
            <Text>+ Photos</Text>
          ) : (
            <ImageIcon size={32} color={COLOR_BLACK_500} />
          )
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({ label: { marginBottom: 4 } });
