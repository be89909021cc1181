import { AppState } from 'react-native';

export type AppStateName = 'active' | 'inactive' | 'background';

const named = (state: string | null | undefined): AppStateName =>
  state === 'inactive' || state === 'background' ? state : 'active';

/** Works in a browser too, where a hidden page counts as the background. */
export const appState = {
  current: (): AppStateName => named(AppState.currentState),
  onChange(handler: (state: AppStateName) => void): () => void {
    const subscription = AppState.addEventListener('change', (state) => handler(named(state)));
    return () => subscription.remove();
  },
};
