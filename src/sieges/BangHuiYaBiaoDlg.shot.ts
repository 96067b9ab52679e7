import { STATIONS } from './escort';

export default { par2: STATIONS[0] };
