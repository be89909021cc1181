import { ApiService } from '@/core/api/ApiService';
import { path } from '@/core/links/paths';
import { textOf } from '@/core/requests/failures';

type Credentials = { clientId?: string; clientSecret?: string };

/** What the building has of its own; nothing when there is none, or nobody can tell. */
export const getBrivoClientCredentials = (buildingId: number | null) =>
  ApiService.get<Credentials | null>(path`/brivo/building/${buildingId}/client`).then(
    ({ data }) => (data?.clientId && data.clientSecret ? data : null),
    () => null,
  );

const HAS_PASS = ['Active invitation already exists!', 'Mobile credential already exists!'];

/** The pass code for the resident, or whether there is a pass on another device. */
export const getBrivoInvitation = (
  buildingId: number | null,
  residentEmail: string,
  revoke?: true,
) =>
  ApiService.get<{ code?: string | number }>('/brivo/code', {
    params: { buildingId, residentEmail, revoke },
  }).then(
    ({ data }) => data.code ?? false,
    (failure) => HAS_PASS.includes(textOf(failure)),
  );
