// FlashList measures its rows, which only a real browser can do.
const { FlatList } = require('react-native-web');
module.exports = { FlashList: FlatList };
