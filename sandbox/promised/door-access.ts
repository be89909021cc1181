/*
 * Lists what the calls to the various door systems may answer, mostly as flat strings of field
 * names, with one nested level where a list sits under a key.
 */
import type { Promised } from './promised.ts';

/**
 * Shared by the first fetch and the refresh, so both answers keep the same pair.
 */
const TOKENS = 'access_token refresh_token';
/** It has one of the two ids. */
const ACCESS_POINT = 'id id_str short_name';

/**
 * The method is part of the pattern and is compared literally: "POST /swiftlane/resident" has a
 * shape here, but a GET of that path doesn't fit it.
 */
export const doorAccess: Promised = {
  'GET /keyless/auth': 'provider refreshToken',
  'POST /keyless/openpath/init': 'openpathId',
  'GET /keyless/openpath/entry': ['', { data: 'id name' }],
  'POST /swiftlane/resident': ACCESS_POINT,
  'GET /swiftlane/resident/access-point': ACCESS_POINT,
  'GET /building/:buildingId/2n-integration/doors': ['', { doors: 'doorId doorName' }],
  'GET /salto-space/key-binary': 'BinaryData',
  'POST /dormakaba/check-user-device': 'deviceFound',
  'GET /brivo/building/:buildingId/client': 'clientId clientSecret',
  'GET /brivo/code': 'code',
  'GET /latch/token': TOKENS,
  'POST /latch/refresh-token': TOKENS,
  'POST /remote-lock/login': 'idToken accessRightsToken',
};
