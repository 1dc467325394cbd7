import { registerRootComponent } from 'expo';
import { App } from './App';
import { startApp } from './startUp';

registerRootComponent(App);
void startApp();
