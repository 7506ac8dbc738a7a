/** What the app calls itself, and what the stores know it by. Stores take each version once. */
export const versions = { android: '1.4.3', ios: '4.2' };
