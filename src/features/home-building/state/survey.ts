import { addSlice, type AsyncAction, type RootState } from '@/core/store';
import * as api from '../api';
import type { SurveyRecord } from '../records';

/** `surveyData` waits here until the app has taken it over to show it. */
type SurveyState = { surveyData: SurveyRecord | null; loading: boolean };

export const surveyInitialState: SurveyState = { surveyData: null, loading: false };

/** Events, reservations, transit and guest passes share "SET_LOADING". */
export const SURVEY_ACTION_TYPES = {
  SET_SURVEY: 'SET_SURVEY',
  SET_LOADING: 'SET_LOADING',
  CLEAR_SURVEY: 'CLEAR_SURVEY',
} as const;

const TYPES = SURVEY_ACTION_TYPES;

export const setSurvey = (data: SurveyRecord) => ({ type: TYPES.SET_SURVEY, data });
export const setLoading = (loading: boolean) => ({ type: TYPES.SET_LOADING, loading });
export const clearSurvey = () => ({ type: TYPES.CLEAR_SURVEY });

type SurveyAction = ReturnType<typeof setSurvey | typeof setLoading | typeof clearSurvey>;

export function surveyReducer(
  state: SurveyState = surveyInitialState,
  action: SurveyAction,
): SurveyState {
  switch (action.type) {
    case TYPES.SET_SURVEY:
      return { ...state, surveyData: action.data };
    case TYPES.CLEAR_SURVEY:
      return { ...state, surveyData: null };
    case TYPES.SET_LOADING:
      return { ...state, loading: action.loading };
    default:
      return state;
  }
}

declare module '@/core/store/rootReducer' {
  interface RootState {
    survey: SurveyState;
  }
}
addSlice('survey', surveyReducer);

export const selectSurveyToDisplay = (state: RootState) => state.survey.surveyData;

export const getSurveyData =
  (id: number | string): AsyncAction =>
  async (dispatch) => {
    dispatch(setLoading(true));
    try {
      const { data } = await api.getSurveyData(id);
      dispatch(setSurvey(data));
    } finally {
      // Other features wait for the same mark, so it must not stay after a failure.
      dispatch(setLoading(false));
    }
  };
