export default { id: '310007', realId: '1', count: 30 };
