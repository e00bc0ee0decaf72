import { line, sign } from '../../components/icons/drawing';

export const bin = sign(line('M4 6h16M9 6v-2h6v2M6 6l1 15h10l1-15M10 10v7M14 10v7'));

export const parcel = sign(line('M4 7.5l8-4.5 8 4.5v9l-8 4.5-8-4.5zM4 7.5l8 4.5 8-4.5M12 12v9M8 5.25l8 4.5'));

export const history = sign(line('M3.5 4v5h5M3.8 9a8.7 8.7 0 1 1-.5 5M12 7.5v5l3.5 2'));

export const basket = sign(line('M3 9h18l-2 11h-14zM8 9l3-6M16 9l-3-6M9 13v3.5M15 13v3.5'));
