import type { RefundDelivery } from '../../source/orders/refund.schema';
import { text, type Kept } from '../texts';

/** The places to which customers return products. */
export const createRefundPoints = (): Kept<Omit<RefundDelivery, 'groupId'>>[] => [
  {
    storePoint: 301,
    llc: text('ТОВ «Зелвора Трейд»', 'ООО «Зелвора Трейд»'),
    edrpou: 41234567,
    phone: '+380443905010',
    contact_phone: '+380503905010',
    fullname: text('Савчук Марія Олегівна', 'Савчук Мария Олеговна'),
    city: text('Київ', 'Киев'),
    address: text('Київ, вул. Складська, 8, відділення №12', 'Киев, ул. Складская, 8, отделение №12'),
    payer: text('Отримувач', 'Получатель'),
    postcode: '02000',
  },
  {
    storePoint: 302,
    llc: text('ТОВ «Зелвора Схід»', 'ООО «Зелвора Восток»'),
    edrpou: 42345678,
    phone: '+380573905010',
    contact_phone: '+380673905010',
    fullname: text('Гончар Павло Ігорович', 'Гончар Павел Игоревич'),
    city: text('Харків', 'Харьков'),
    address: text('Харків, просп. Науки, 9, відділення №3', 'Харьков, просп. Науки, 9, отделение №3'),
    payer: text('Відправник', 'Отправитель'),
    postcode: '61000',
  },
];
