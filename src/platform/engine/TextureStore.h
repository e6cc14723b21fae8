#pragma once

#include <deque>
#include <filesystem>
#include <functional>
#include <optional>
#include <string_view>
#include <unordered_map>

#include "base/Context.h"
#include "platform/engine/Texture.h"

/// Lets a map with string keys be searched by a `string_view`.
struct PathHash : std::hash<std::string_view> {
    using is_transparent = void;
};
template <class Value>
using PathMap = std::unordered_map<std::string, Value, PathHash, std::equal_to<>>;

/// The engine's textures, by path. A picture file always wins; without one, the sample-art rules are asked.
class TextureStore : public LazyService<TextureStore> {
public:
    /// Null for an empty path; null and a warning when neither a file nor a rule gives a picture.
    Ref<Texture> load(std::string_view path);
    /// Makes a later `load` cheap, and begins the pixels of a small picture or of a large one's sketch, up to a limit
    /// on their memory. Logs nothing.
    void loadAhead(std::string_view path);
    /// Begins the pixels of what was loaded since the last call. It is called at the end of a frame, so that the loader
    /// threads neither disturb the opening of a screen nor take hidden pictures before those that show. Then lets go
    /// of pictures that nothing has shown for a while.
    void prepareLoaded();
    /// Offers the pictures that were begun, the oldest first, until `take` refuses one; that is offered again.
    void offerPrepared(const std::function<bool(Texture&)>& take);
    /// Only one that is already held.
    Ref<Texture> find(std::string_view path) const;
    /// Whether `load` gives a texture, which it then already holds. Logs nothing.
    bool exists(std::string_view path);

    /// Whatever shows the texture keeps it.
    void remove(std::string_view path);
    void removeUnused();
    std::size_t count() const { return _textures.size(); }
    std::size_t getMemoryBytes() const;

private:
    struct Ahead {
        Ref<Texture> texture;
        /// Its file and the date of that; empty for sample art.
        std::string version;
    };

    using File = std::optional<std::filesystem::path>;

    /// `problem` tells why there is none.
    Ref<Texture> tryLoad(std::string_view path, std::string& problem);
    std::shared_ptr<const PictureSource> findSource(std::string_view path, const File& file, std::string& problem);
    Ref<Texture> takeLoadedAhead(std::string_view path, const File& file);
    void prepare(const Ref<Texture>& texture);
    Ref<Texture> hold(Ref<Texture> texture);

    PathMap<Ref<Texture>> _textures;
    std::vector<WeakRef<Texture>> _unprepared;
    std::deque<WeakRef<Texture>> _untaken;
    PathMap<Ahead> _ahead;
    std::size_t _bytesAhead = 0;
    std::shared_ptr<const class ArtRules> _artRules;
};
