#include "FuzzContext.h"
#include "platform/engine/TextureStore.h"
#include "platform/engine/tilemap/TileMap.h"

/// The input is a map and the tile set that it may name, with "|" between them. They are either refused with an
/// `Error`, or draw.
extern "C" int LLVMFuzzerTestOneInput(const std::uint8_t* bytes, std::size_t size) {
    static FuzzContext context;
    const std::string_view text(reinterpret_cast<const char*>(bytes), size);
    const std::size_t end = std::min(size, text.find('|'));
    const std::string tileSet(text.substr(std::min(size, end + 1)));
    try {
        const auto data = TileMapData::parse(text.substr(0, end), "fuzz", [&](const std::string&) { return tileSet; });
        const auto map = make<TileMap>(std::make_shared<const TileMapData>(data));
        Director::get().getRunningScene()->addChild(map);
        Director::get().frame(0.1);
        for (const Ref<Node>& layer : map->getChildren()) layer.as<TileLayer>()->setTileScale({0, 0}, 0.5);
        map->setPosition(-300, -300);
        Director::get().frame(0.1);
    } catch (const Error&) {
    }
    Director::get().getRunningScene()->destroyChildren();
    TextureStore::get().removeUnused();
    return 0;
}
