/** The system's status bar: its style, and whether it is shown. Browsers have none. */
export { StatusBar } from 'expo-status-bar';
