import { ApiService } from '@/core/api/ApiService';
import { listOf, withLists } from '@/core/api/lists';
import { path, query } from '@/core/links/paths';
import { whenLost } from '@/core/requests/failures';
import { completeAmenity } from '@/features/reservations-events/api/reservations';
import type { AmenityRecord } from '@/features/reservations-events/records';
import type {
  BuildingEssentialItem,
  HomePageRecord,
  NotificationRecord,
  PerkRecord,
  SurveyRecord,
  SurveyResponse,
  TransitBoard,
  TransitData,
  WidgetType,
} from './records';

export const getNotifications = (skip = 0) =>
  withLists(ApiService.get<NotificationRecord[]>(path`/notification/${skip}/All`));

type Item = { data?: unknown; groupId?: number | null } | null;

/** Null where the record in this place has been deleted since, or leads nowhere. */
function itemOf(widget: WidgetType, item: Item): Item {
  switch (widget) {
    case 'amenities':
      return item?.data ? { ...item, data: completeAmenity(item.data as AmenityRecord) } : null;
    case 'buildingEssentials':
      return (item?.data as BuildingEssentialItem | null)?.value ? item : null;
    case 'services':
    case 'neighborhoodPerks':
      return item?.data ? item : null;
    case 'announcements':
      // What is for the whole building belongs to no group.
      return item && { ...item, groupId: item.groupId ?? null };
    default:
      return item;
  }
}

export async function getHomepage(buildingId: number): Promise<HomePageRecord> {
  const { data } = await ApiService.get<HomePageRecord>(`/homepage${query({ buildingId })}`);
  const positions = listOf(data.positions);
  const widgets = positions.map(({ widget }) => {
    const items = Object.entries((data[widget] ?? {}) as Record<string, Item>)
      .map(([id, item]) => [id, itemOf(widget, item)])
      .filter(([, item]) => item);
    return [widget, Object.fromEntries(items)];
  });
  return { ...data, positions, ...Object.fromEntries(widgets) };
}

/** The body is empty when there is nothing to answer. */
export const getAvailableSurvey = () => ApiService.get<SurveyRecord | ''>('/survey');

export const getSurveyData = (id: number | string) =>
  ApiService.get<SurveyRecord>(path`/survey/${id}`);

export const postSurveyResponse = (id: number, response: SurveyResponse) =>
  ApiService.post(path`/survey/${id}/answer`, response).catch(
    whenLost("We don't know whether your answers have arrived. Please send them again."),
  );

/** Null where nothing stops nearby: the body is empty then. */
export async function getTransitData(buildingId: number): Promise<TransitData | null> {
  const { data } = await ApiService.get<TransitData | ''>(
    path`/tv-app/buildingId/${buildingId}/transit`,
  );
  if (!data) return null;
  const withDepartures = (board: TransitBoard) => ({
    ...board,
    departures: listOf(board.departures).filter(({ transport }) => transport),
  });
  return {
    boards: listOf(data.boards)
      .filter(({ place }) => place)
      .map(withDepartures),
  };
}

/** What has lost its address or its file leads nowhere. */
export async function getBuildingEssentials(buildingId: number) {
  const answer = await withLists(
    ApiService.get<(BuildingEssentialItem & { position: number })[]>(
      path`/building-essential/${buildingId}`,
    ),
  );
  return { ...answer, data: answer.data.filter(({ value }) => value) };
}

export const getNeighbourhoodPerks = () =>
  withLists(ApiService.get<PerkRecord[]>('/neighbourhood'));

export const getNeighbourhoodPerksByBuildingId = (buildingId: number) =>
  withLists(ApiService.get<PerkRecord[]>(path`/neighbourhood/building/${buildingId}`));
