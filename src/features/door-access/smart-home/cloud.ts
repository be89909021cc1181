import type { Answer } from '@/core/api/HttpClient';
import { config } from '@/core/config';
import { path } from '@/core/links/paths';
import { RequestFailure } from '@/core/requests/failures';
import { cloud } from '../vendors/cloud';
import type { CloudUnit } from './codes';

/** The thermostat cloud. It gets no token of ours. */
const thermostats = cloud(() => config.COOLAUTOMATION_API_URL);
const withToken = (accessToken: string) => ({ headers: { 'x-access-token': accessToken } });

/** Its own texts are for its own people. */
async function ask<Data, Result>(request: Promise<Answer<Data>>, read: (data: Data) => Result) {
  try {
    return read((await request).data);
  } catch (cause) {
    const { status, outcome } = cause instanceof RequestFailure ? cause : {};
    if (outcome === 'unsent') throw cause;
    const message = status ? `HTTP error! status: ${status}` : 'An unexpected error occurred';
    throw new RequestFailure(outcome ?? 'failed', { status, message, cause });
  }
}

export const loginCA = (username: string, password: string) =>
  ask(
    thermostats().post<{ data: { token: string } }>('users/authenticate', { username, password }),
    ({ data }) => data.token,
  );

export const getUnitsCA = (accessToken: string) =>
  ask(
    thermostats().get<{ data: Record<string, CloudUnit> }>('units', withToken(accessToken)),
    ({ data }) => data,
  );

export const getAmbientTempCA = (accessToken: string, unitId: string) =>
  ask(
    thermostats().get<{ data: { ambientTemperature: number } }>(
      path`units/${unitId}`,
      withToken(accessToken),
    ),
    ({ data }) => data.ambientTemperature,
  );

const control =
  (name: string, field: string) => (value: number, accessToken: string, unitId: string) =>
    ask(
      thermostats().put(
        path`units/${unitId}/controls/${name}`,
        { [field]: value },
        withToken(accessToken),
      ),
      () => {},
    );

export const setStatusRequestCA = control('operation-statuses', 'operationStatus');
export const setTemperatureRequestCA = control('setpoints', 'setpoint');
export const setModeRequestCA = control('operation-modes', 'operationMode');
export const setAirFlowCA = control('swing-modes', 'swingMode');
export const setFanSpeedCA = control('fan-modes', 'fanMode');
