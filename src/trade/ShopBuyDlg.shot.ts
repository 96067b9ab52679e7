export default { shopId: 'S2_243001', count: 5 };
