import { ApiService } from '@/core/api/ApiService';
import { listOf, withLists } from '@/core/api/lists';
import { path, query } from '@/core/links/paths';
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

/** Their items are places for a record, which may have been deleted since. */
const WITH_PLACES: WidgetType[] = [
  'amenities',
  'services',
  'buildingEssentials',
  'neighborhoodPerks',
];

export async function getHomepage(buildingId: number): Promise<HomePageRecord> {
  const { data } = await ApiService.get<HomePageRecord>(`/homepage${query({ buildingId })}`);
  type Item = { data?: unknown } | null;
  const positions = listOf(data.positions);
  const widgets = positions.map(({ widget }) => {
    const items = Object.entries((data[widget] ?? {}) as Record<string, Item>);
    const hasPlaces = WITH_PLACES.includes(widget);
    return [
      widget,
      Object.fromEntries(items.filter(([, item]) => (hasPlaces ? item?.data : item))),
    ];
  });
  return { ...data, positions, ...Object.fromEntries(widgets) };
}

/** The body is empty when there is nothing to answer. */
export const getAvailableSurvey = () => ApiService.get<SurveyRecord | ''>('/survey');

export const getSurveyData = (id: number | string) =>
  ApiService.get<SurveyRecord>(path`/survey/${id}`);

export const postSurveyResponse = (id: number, response: SurveyResponse) =>
  ApiService.post(path`/survey/${id}/answer`, response);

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

export const getBuildingEssentials = (buildingId: number) =>
  withLists(
    ApiService.get<(BuildingEssentialItem & { position: number })[]>(
      path`/building-essential/${buildingId}`,
    ),
  );

export const getNeighbourhoodPerks = () =>
  withLists(ApiService.get<PerkRecord[]>('/neighbourhood'));

export const getNeighbourhoodPerksByBuildingId = (buildingId: number) =>
  withLists(ApiService.get<PerkRecord[]>(path`/neighbourhood/building/${buildingId}`));
