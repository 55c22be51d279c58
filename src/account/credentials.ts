import { secureStore } from '../platform/secureStore';
