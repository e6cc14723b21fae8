#pragma once

#include <optional>

#include "base/Callback.h"
#include "package/common/Figures.h"
#include "package/common/GameTypes.h"
#include "package/common/ViewPart.h"

struct PodiumPlayer {
    std::string name;
    /// Below the name; the guild, say.
    std::string note;
    int imageId = 0;
    WornSkin skin;
    /// An animation that stands there in place of his figure.
    std::string statue;
    Amount likes = 0;
    bool canLike = true;
    Callback<> onLike;
    /// A tap on the figure.
    Callback<> onLook;
};

/// One of the first places of a ranking: the player's figure, and a button that likes him. A place that nobody holds
/// says so.
class PodiumPlace : public ViewPart {
public:
    using ViewPart::ViewPart;
    void setUp() override { show({}); }

    void show(const std::optional<PodiumPlayer>& player);
    /// A like that the server has not answered yet.
    void showLikes(Amount likes, bool canLike) const;
    /// For the closing of the screen: the figure goes.
    void clear() { _figure.destroy(); }

private:
    HeroFigure _figure;
};
