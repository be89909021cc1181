import { useEffect, useEffectEvent, useState, type CSSProperties } from 'react';
import { StyleSheet, View } from 'react-native';
import defaultPicture from '@/Resources/Img/avatar.png';
import type { AvatarProps } from './Avatar';
import { COLOR_BASE_WHITE } from './theme/tokens';

/** A plain picture of the browser: in a long list it costs a fraction of React Native's. */
export function Avatar({ uri, style, testID, onLoadStart, onLoadEnd }: AvatarProps) {
  const [missing, setMissing] = useState<string>();
  const address = uri && uri === missing ? String(defaultPicture) : uri;

  const start = useEffectEvent(() => onLoadStart?.());
  useEffect(() => {
    if (uri) start();
  }, [uri]);

  return (
    <View testID={testID} style={[styles.rim, style as object]}>
      {address ? (
        <img
          src={address}
          alt=""
          draggable={false}
          onLoad={onLoadEnd}
          onError={() => setMissing(uri)}
          style={picture}
        />
      ) : null}
    </View>
  );
}

const picture: CSSProperties = {
  width: '100%',
  height: '100%',
  borderRadius: 'inherit',
  objectFit: 'cover',
};

const styles = StyleSheet.create({
  rim: {
    width: 23,
    height: 23,
    borderRadius: 11.5,
    borderWidth: 2,
    borderColor: COLOR_BASE_WHITE,
  },
});
