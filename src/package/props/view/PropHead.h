#pragma once

#include "package/common/GameTypes.h"
#include "package/friend/model/FriendDefine.h"
#include "package/props/view/PropCell.h"

struct PropHeadOptions {
    int frameId = 0;
    /// Each has a badge when it is given.
    std::optional<int> lv, sex;
    /// The head id is a hero's picture id.
    bool isHero = false;

    /// A tap asks for this player's card, passing on `source` and `funType`.
    PlayerId playerId;
    Player_Source source = Player_Source::General;
    CardFunType funType = CardFunType::General;
    /// Runs on a tap instead.
    Callback<> onTap;

    /// Left out, 1: a square of `PropHead::kSize`.
    double scale = 1;
    /// Scales it to the placeholder's width instead.
    bool fit = false;
    CellPlace place;
};

/// A player's round head in its frame.
///
///     PropHead::createHead(row.find("wt_head"), entry.head, {.frameId = entry.frame, .playerId = entry.id});
class PropHead : public PropCell {
public:
    static constexpr Size kSize{138, 138};

    static PropHead createHead(const Ref<Widget>& parent, int headId, const PropHeadOptions& options = {});
    /// A frame alone, on a square of `kSize`. All but the plainest have an animated effect.
    static void showFrame(Widget& border, int frameId, bool withEffect = true);

private:
    using PropCell::PropCell;

    void createIcon(const std::string& picture);
    void createLv(std::optional<int> level);
    void createSex(std::optional<int> sex);
    void bindEvent(const PropHeadOptions& options);
};
