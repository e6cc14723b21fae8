#pragma once

#include <string_view>

#include "base/Ids.h"

/// How the gift boxes of the rich flowers look. The flower, the card and the box of one number belong together.
struct RichFlowerBoxLook {
    std::string_view card, box, title;
    TextId name;
};

inline constexpr RichFlowerBoxLook kRichFlowerBoxes[] = {
    {"yuan", "BlossomWithRiches_Box6.png", "BlossomWithRiches_BoxTitle2.png", TextId{615916}},
    {"fu", "BlossomWithRiches_Box5.png", "BlossomWithRiches_BoxTitle3.png", TextId{615917}},
    {"lv", "BlossomWithRiches_Box4.png", "BlossomWithRiches_BoxTitle4.png", TextId{615918}},
    {"shou", "BlossomWithRiches_Box3.png", "BlossomWithRiches_BoxTitle1.png", TextId{615919}},
    {"xi", "BlossomWithRiches_Box2.png", "BlossomWithRiches_BoxTitle5.png", TextId{615920}},
    {"cai", "BlossomWithRiches_Box1.png", "BlossomWithRiches_BoxTitle6.png", TextId{615921}}};
