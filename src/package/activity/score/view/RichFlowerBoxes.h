#pragma once

#include <string_view>

#include "base/Ids.h"

/// How the gift boxes of the rich flowers look. The flower, the card and the box of one number belong together.
struct RichFlowerBoxLook {
    std::string_view card, box, title;
    TextId name;
};

inline constexpr RichFlowerBoxLook kRichFlowerBoxes[] = {
    {"yuan", "BlossomWithRiches_Box6", "BlossomWithRiches_BoxTitle2", TextId{615916}},
    {"fu", "BlossomWithRiches_Box5", "BlossomWithRiches_BoxTitle3", TextId{615917}},
    {"lv", "BlossomWithRiches_Box4", "BlossomWithRiches_BoxTitle4", TextId{615918}},
    {"shou", "BlossomWithRiches_Box3", "BlossomWithRiches_BoxTitle1", TextId{615919}},
    {"xi", "BlossomWithRiches_Box2", "BlossomWithRiches_BoxTitle5", TextId{615920}},
    {"cai", "BlossomWithRiches_Box1", "BlossomWithRiches_BoxTitle6", TextId{615921}}};
