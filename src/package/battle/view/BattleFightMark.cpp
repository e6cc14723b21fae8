/*
 * Turns the outcome of a fight into a text, a colour and a ring by using it as an index into a
 * table.
 */
#include "package/battle/view/BattleFightMark.h"

#include "core/mvc/ViewKit.h"

namespace {

struct MarkLook {
    TextId text;
    Color color;
    std::string_view ring;
};
constexpr MarkLook kLooks[]{{TextId{609026}, ColorUtil::YELLOW2, "battle_jz_cir_red.png"},
                            {TextId{609027}, ColorUtil::GRAY5, "battle_jz_cir_gray.png"},
                            {TextId{609028}, ColorUtil::GREEN2, "battle_jz_cir_gree.png"}};

}  // namespace

void showFightMark(const Widget& mark, Amount outcome) {
    // An outcome past the table, such as 3, gives null; picture and text are then emptied, so a
    // reused mark keeps nothing old.
    const MarkLook* look = tryAt(kLooks, outcome);
    mark.find("img_cirIn")->setPicture(look ? look->ring : "");
    const auto label = mark.find<Label>("lab_result");
    label->setText(look ? lang(look->text) : "");
    if (look) label->setTextColor(look->color);
}
