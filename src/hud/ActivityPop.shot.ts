export default 'hd_huwang';
