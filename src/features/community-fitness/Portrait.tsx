import { Avatar } from '@/components/Avatar';
import { getAvatarLink } from '@/core/links/fileLinks';
import type { Person } from './records';

type Props = { of: Partial<Person> | null | undefined; size: number };

/** Somebody's round picture, or the one that stands for anybody. */
export const Portrait = ({ of, size }: Props) => (
  <Avatar
    uri={getAvatarLink(of?.avatar || 'avatar.png')}
    style={{ width: size, height: size, borderRadius: size / 2, borderWidth: 0 }}
  />
);
