import type company from './company.json';
import sandbox from './sandbox.json';

export default sandbox satisfies typeof company;
