import { Text } from '@/components/Text';
import { LABEL_COLOR } from '@/components/theme/tokens';

type Props = { children: string; isOptional?: boolean };

/** Names a field of a car. Most may stay empty, and say so. */
export const FieldLabel = ({ children, isOptional = true }: Props) => (
  <Text size="body" style={{ color: LABEL_COLOR }}>
    {children}
    {isOptional && <Text size="caption"> (optional)</Text>}
  </Text>
);
